// The museum of the animals: a board for each, with cards that tell a secret once their three parts have been won.
#pragma once

#include "collections/scroller.h"
#include "core/buttons.h"
#include "engine/sound/sound.h"

#include <array>
#include <string>
#include <vector>

struct obj_animal_facts_board;

/// One secret. A tap brings the card to the middle, where it plays and speaks; then it goes back by itself.
struct obj_animal_facts_fact : Object<obj_animal_facts_fact, mtObj> {
    static constexpr double rest_scale = 282.0 / 654;

    std::string animal;
    int value = 0;               // number of the secret, among those of its animal
    std::array<bool, 3> parts{}; // which parts have been won
    bool exsist = true;          // this version of the game has it
    bool is_new = false;         // the child has not seen it yet
    Ref<obj_animal_facts_board> board;
    Point on_board; // measured from the board's middle

    /// Loads its pictures. Call it when all of the above is set.
    void settle();
    int won() const { return int(std::ranges::count(parts, true)); }
    bool closed() const { return won() < 3 || !exsist; }
    bool rests() const { return state_ == resting; }
    bool plays() const { return state_ == playing; }
    static bool all_rest();
    /// Opens it for the child, who now knows it.
    void show();
    /// Brings the card to the middle, or back.
    void scr_fact_open_close();

    void press() override { pressed_at_ = finger(); }
    void release() override;
    void step() override;
    void end_step() override;
    void draw() const override;
    void room_end(bool held) override;

  private:
    enum State { resting, opening, playing, closing } state_ = resting;
    Point home() const;
    void open();
    void find_room_for_it();
    void tell();
    void close();
    void make_way(bool for_it);
    void report(std::string_view what) const;
    void draw_picture_in_frame() const;
    void draw_cover() const;

    double play_cf_ = 0; // how far it has moved on its way there or back
    Point from_, pressed_at_;
    Point targ_; // its place when open, and its size there
    double targ_sc_ = 1;
    double shown_frame_ = 0;
    sound::Handle voice_;
    std::string effect_;
    std::vector<sound::Handle> hushed_; // sounds that were playing before
    Picture preview_, moving_, cover_, badge_, padlock_, new_mark_, behind_;
};

struct obj_animal_facts_board : Object<obj_animal_facts_board, obj_scroll_item> {
    std::string animal;
    std::vector<Ref<obj_animal_facts_fact>> facts;

    /// Boards with more to see come first.
    int weight() const;
    void draw() const override {} // its portrait and its cards are seen
};

/// Leads to the next board. The picture is mirrored for the right one.
struct obj_animal_facts_scroll_arrow : Object<obj_animal_facts_scroll_arrow, obj_btn> {
    bool no_act = false;  // an open card has the screen
    bool no_back = false; // the row ends here

    /// Whether any board in this direction has a card for which `holds` is true.
    bool any_beyond(bool (*holds)(const obj_animal_facts_fact&)) const;

    void create() override;
    void act() override;
    void step() override;
    void draw() const override;

  private:
    Picture new_mark_;
};

/// Closes the open card. It takes the place of Home.
struct obj_closed_btn_exit : Object<obj_closed_btn_exit, obj_btn> {
    void create() override;
    void act() override;
    void key(input::Key) override;
};
