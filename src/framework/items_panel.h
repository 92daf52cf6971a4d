// The tray at the left edge, from which the child takes parts to build with or things to hand out.
#pragma once

#include "framework/drag.h"

#include <functional>
#include <vector>

struct obj_items_panel;

/// Lives in the strip until it is used. Dropped where it is of no use, it flies back into its row.
struct obj_panel_item : Object<obj_panel_item, obj_dragable> {
    double fin_scale = 1; // while it is carried
    double s_scale = 1;   // in the strip, which may be too narrow for it
    Ref<obj_items_panel> panel;

    /// It was let go outside the strip. True when this is the place for it: then it leaves the strip and does its job.
    virtual bool use() = 0;

    void drag() override;
    bool released() final;
};

///     auto& panel = create<obj_items_panel>(0, 0, depth);
///     panel.place_full = true;
///     for (int n = 1; n <= 12; ++n) panel.add(create<obj_cage_part>(0, 0, depth - n));
///
/// For things that are built step by step, building.h has all of this ready made.
struct obj_items_panel : Object<obj_items_panel, mtObj> {
    double panel_width = 200;
    double delta_x = 0;              // of it, left free at the left edge: for the progress bar
    double delta_y = 50;             // left free above the first item
    double delta_yy = 0;             // taken from each item's row above and below; below 0 it spreads them
    bool place_full = false;         // one item shows at a time, in the middle
    double panel_alpha = 0.4;        // of the shade under the tray
    double carried_away = 250;       // from its left edge: an item led this far no longer needs it, and it goes
    bool goes_when_used = true;      // with each item that found its use; otherwise only when one is carried away
    std::function<void()> came_back; // after come_back(): it slides in

    void add(obj_panel_item&);
    void pop_my_item(obj_panel_item&);
    bool has_items() const { return !items_.empty(); }
    /// The first item that can be taken now, for a hint.
    obj_panel_item* offered() const;

    // It slides in by itself at the start.
    void show() { hidden_ = false; }
    void hide() { hidden_ = true; }
    bool is_hidden() const { return hidden_; }
    bool is_out_of_sight() const; // once it has slid all the way
    /// Slides in later, and not before the win show is over.
    void come_back(int steps = 3 * second);
    Box strip() const; // as it stands now: what the finger may take from

    void create() override;
    void step() override;
    /// A touch anywhere in an item's row takes it, too.
    void global_press() override;
    void draw() const override;

  private:
    void arrange();
    void take_turns(obj_panel_item&);
    Box column() const;                      // of the strip: what the progress bar leaves free
    Box tray() const;                        // what is seen of it: around the things
    std::vector<Ref<obj_panel_item>> items_; // top first
    Picture tray_;
    double top_ = room_height / 2, bottom_ = top_; // of the things in the tray
    bool hidden_ = false;
    double shown_ = 0; // 0 out of sight, 1 there
    int time_ = 0;
};
