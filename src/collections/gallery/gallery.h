// The gallery of colouring pages: two columns that scroll, with new pages first and those still to be won last.
#pragma once

#include "collections/scroller.h"
#include "core/buttons.h"
#include "framework/curves.h"

#include <array>
#include <string>

/// A row. It takes its two pages along.
struct obj_rewards_gallery_corner : Object<obj_rewards_gallery_corner, obj_scroll_item> {};

/// A page on the wall, as the child has coloured it. If it has not been won yet, only the quarters show that the child
/// already has.
struct obj_rewards_gallery_button : Object<obj_rewards_gallery_button, obj_btn> {
    std::string scene;              // "coloring_7"
    std::array<bool, 4> quarters{}; // which quarters have been won, row by row
    bool close = false;             // still to be won
    bool new_game = false;          // the child has not opened it yet
    Ref<obj_rewards_gallery_corner> row;
    Point on_row;

    /// Loads its picture. Call it when all of the above is set.
    void settle();
    /// Whether it has been won and is completely in view.
    bool help_bool() const;
    void beckon();

    void create() override;
    void press() override { pressed_at_ = finger(); }
    void release() override;
    void act() override;
    void step() override;
    void end_step() override;
    void draw() const override;

  private:
    void draw_missing(const Box& page) const;

    Point pressed_at_;
    Picture page_, padlock_, play_, new_mark_;
    seq_struct pulse_{50};
};

struct obj_rewards_gallery_controller : Object<obj_rewards_gallery_controller> {
    void create() override;
    void on_alarm(int) override;

  private:
    void hang_pages();
    void open_the_won_one();
};
