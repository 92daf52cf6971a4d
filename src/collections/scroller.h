// A row of things that follows the finger, slides on after a fling, and comes to rest with one of them in its place.
#pragma once

#include "core/touch.h"

#include <functional>
#include <vector>

/// Something the scroller moves. Whatever lies on it has to follow by itself.
struct obj_scroll_item : Object<obj_scroll_item> {
    int index = 0; // its place in the row
};

/// Moves every obj_scroll_item of the room by the same offset from where it was created. It hears touches everywhere,
/// so a tap on a button of an item counts only if can_click() says so.
struct obj_scroll_controller : Object<obj_scroll_controller, mtObj> {
    bool is_horizontal_scroll = true;
    double dead_zone = 0;              // units a finger has to move before the row scrolls
    int inertion_steps = 10;           // a fling's speed is the average of this many moves of the finger, and one more
    double inertion_decrese_spd = 7.5; // the larger, the farther the row slides
    double bordering_decrese_spd = 5;
    double corner_pos_start = 0; // where an item comes to rest,
    double corner_pos_end = 1;   // and where the last one does
    bool block = false;          // something else has the screen

    std::function<bool(Point)> is_no_grip; // true for places where a touch is not meant for the row
    std::function<void()> came_to_rest;    // called when a glide has ended

    double scroll_offset() const { return offset_; }
    /// The item that the last glide went to.
    int last_obj_n() const { return last_obj_n_; }
    /// A blocked row stands still, and taps are for what has the screen.
    bool can_click() const { return block || (!slides_ && !glides_); }
    /// Glides until the item is in its place. With `insist`, no finger can stop that.
    void impuls_to_object(obj_scroll_item&, bool insist = false);
    /// Forgets the finger that holds the row.
    void let_go() { held_ = scrolling_ = false; }

    void create() override { mt_global = mt_keeps_first = true; }
    void global_press() override;
    void global_release() override;
    void step() override;

  private:
    double along(Point p) const { return is_horizontal_scroll ? p.x : p.y; }
    std::vector<obj_scroll_item*> in_order() const;
    void follow_finger();
    void slide();
    void glide();
    void move_followers(double by);
    void border_followers();
    obj_scroll_item* find_near_scrollable() const;
    void try_fix_scroll();

    double offset_ = 0;
    bool held_ = false, scrolling_ = false;
    double press_point_ = 0, last_point_ = 0;
    std::vector<double> moves_; // of the finger, latest last
    bool slides_ = false, glides_ = false, insists_ = false;
    double speed_ = 0; // units per step
    double left_ = 0;  // how far there is still to glide
    int last_obj_n_ = 0;
};
