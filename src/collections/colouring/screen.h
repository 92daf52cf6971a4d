// What stands around a page: colours, brush, progress, and the buttons.
#pragma once

#include "core/buttons.h"

/// Turns the room's music down so that the page's own sounds can be heard.
void soften_music(bool);

/// The paints. One is always chosen, at first a random one.
struct obj_palette : Object<obj_palette> {
    int ind = 0;
    Color color() const;

    void create() override;
};

struct obj_color_sel : Object<obj_color_sel, mtObj> {
    int ind = 0;

    void create() override;
    void press() override;
    void draw() const override;

  private:
    Picture chosen_, at_rest_; // what is drawn over the paint
};

/// Shows the chosen colour.
struct obj_brushe : Object<obj_brushe> {
    void create() override;
    void draw() const override;

  private:
    Picture hair_;
};

struct obj_coloring_progress : Object<obj_coloring_progress> {
    double current_prg = 0;

    void create() override;
    void step() override;
    void draw() const override;

  private:
    Picture front_;
    double from_ = 0, to_ = 0, way_ = 1; // `way_` is 1 when it has arrived
};

/// Plays a page that is nearly done, and stops it again.
struct obj_bntPlayStop : Object<obj_bntPlayStop, obj_btn_2> {
    bool is_shown() const { return at_least(alpha, 1); }
    /// Whether Play still has to be pressed for the first time on this page.
    bool needs_hint() const { return needs_hint_; }
    void stop();

    void create() override;
    void step() override;
    void act() override;

  private:
    Picture play_, stop_;
    bool needs_hint_ = true;
};

/// Undoes one region, or while held, one after another.
struct obj_paint_btn_clear : Object<obj_paint_btn_clear, mtObj> {
    /// A finger that taps it twice may slip off, and would colour the region again that was just undone.
    bool bars_taps() const;

    void create() override;
    void press() override;
    void step() override;
    void global_release() override;
    void draw() const override;

  private:
    void take_back();
    int count_clear_ = -1; // steps it has been held, or -1
    std::optional<std::uint64_t> used_at_;
};

/// Leads to another page once this one has come alive.
struct obj_next_coloring_btn : Object<obj_next_coloring_btn, obj_btn_2> {
    bool offered = false;

    void create() override;
    void step() override;
    void act() override;
    void draw() const override;

  private:
    int shown_for_ = 0; // steps
};

struct obj_goto_gallery_btn : Object<obj_goto_gallery_btn, obj_btn_2> {
    void create() override;
    void act() override;
    void key(input::Key) override;
};

/// Puts everything in its place.
struct obj_coloring_controller : Object<obj_coloring_controller> {
    void create() override;
    void key(input::Key) override;
};
