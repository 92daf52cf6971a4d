// Things that are built part by part out of the strip: a shelter, a cage, a fountain.
#pragma once

#include "framework/items_panel.h"

#include <string>

struct obj_building_part;

/// The place of the next part blinks; a part that is dropped there is put in; the building rests for a moment, and the
/// next place blinks. Each part is a success. A kind says what the parts are, and what else is heard and seen:
///
///     struct obj_fountain : Object<obj_fountain, obj_building> {
///         void create() override {
///             set_picture(load_sprite("games/fountain.json"));    // blink_0, install_0, idle_0, blink_1 ... action
///             build(0, 5);
///         }
///         Part part(int n) const override { return {fmt::format("games/part_{}", n), places[n]}; }
///         void installs(int n) override { global::sm->play_file(fmt::format("games/snd_part_{}", n)); }
///     };
///
/// The minigame creates it, answers idle_hint() with next_part(), and fresh_start() with clear().
struct obj_building : Object<obj_building> {
    struct Part {
        std::string picture; // or a skeleton, without the ending
        Point place;         // where the child lets it go
        double fin_scale = 1;
        std::string behind = {}; // shows under it while it lies in the strip
    };
    std::string_view stage;     // before the names of the animations: "stage_" for "stage_blink_0"
    double reach = 200;         // how far from its place a part may be let go
    int ind = 0;                // the part that comes next, whichever is dropped
    Ref<obj_items_panel> panel; // a kind may make its own before build()

    // --- called by the kind and its minigame --------------------------------------------------------------------
    /// From create(): the strip slides in with these parts, one at a time.
    void build(int first, int last);
    /// Starts over: it stands still until the strip is back, after the win show.
    void clear();
    bool can_install() const { return state_ == blinking; }
    /// The hand carries the part that is offered now to its place.
    Hint next_part() const;

    // --- answered by the kind -----------------------------------------------------------------------------------
    virtual Part part(int n) const = 0;
    virtual bool fits(const obj_building_part&) const;
    /// It was let go. True when it is used up. A kind that allows any order overrides this, and ends with installed().
    virtual bool take(obj_building_part&);
    virtual void installs(int /*n*/) {}
    /// All parts are in. The closing animation ends on its last frame.
    virtual void complete() { play_closing(); }
    /// The strip is back, for the first part after clear().
    virtual void wakes() { skeleton().speed = 1; }

  protected:
    void play_closing(std::function<void()> then = {});
    /// One more is in: that is a success, and the strip brings the next part or goes.
    void installed();

  private:
    void offer_parts();
    void install();
    void blink();
    void on_alarm(int) override { blink(); }
    std::string named(std::string_view what) const;

    enum { blinking, installing, resting, done } state_ = blinking;
    int first_ = 0, last_ = 0;
};

struct obj_building_part : Object<obj_building_part, obj_panel_item> {
    int item_ind = 0;
    Point my_place;
    Ref<obj_building> building;
    Picture behind;

    bool use() override { return building && building->take(*this); }
    void draw() const override;
};
