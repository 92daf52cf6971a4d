// A page of the colouring book: a drawing that stands still until it is coloured, and then comes alive.
#pragma once

#include "collections/colouring/saves.h"
#include "core/touch.h"

#include <future>
#include <string>
#include <vector>

/// Writes each region's number into the colours of its slots, for the shaders, and tells which regions the page has.
std::array<bool, most_regions> mark_regions(Instance& page);
/// What lies in a part of the room where such a page is drawn; `density` is in cells per unit.
RegionMap look_at(const Instance& page, const Box& part, double density = 1);

/// A colour that spreads from the finger over a region.
struct Ripple {
    int region = no_region;
    Color before;
    Point middle;
    double radius = 0;
};

/// Everything about the page's colours. How the child gets to the page and away from it is up to the screen.
struct obj_scene : Object<obj_scene> {
    int scene_col_cnt = 0; // regions
    int scene_hit_cnt = 0; // how many of them are coloured

    double share() const { return scene_col_cnt ? double(scene_hit_cnt) / scene_col_cnt : 0; }
    bool may_play() const { return share() > 0.7; }
    bool lives() const { return skeleton().speed != 0; }
    bool ripples() const { return ripple_.region != no_region; }
    const std::string& page() const { return page_; }

    void tap(Point);
    void color_chosen();
    /// Takes back the colour of the region that was coloured last.
    void undo();
    /// Plays "start" once and then "idle" again and again.
    void come_alive();
    void stand_still();
    void report(std::string_view action) const;

    /// Where to tap the next white region; nothing if all are coloured.
    std::optional<Point> next_white_spot() const;
    int region_at(Point) const;

    void create() override;
    void step() override;
    void on_alarm(int which) override;
    void animation_end(std::string_view name, int track) override;
    void draw() const override;
    void room_end(bool held) override;

  private:
    enum { comes_alive, makes_preview, was_looked_at };
    struct Fading {
        int region, steps;
        Color before;
    };

    void put_colors_back();
    void give_color(int region, Color, Point finger);
    void take_preview();
    void save_preview();
    Color shown_color(int region) const;
    const RegionSizes& whole_sizes() const;
    std::optional<Point> spot_of(int region, const RegionMap&) const;

    std::string page_;
    std::array<bool, most_regions> is_there_{};
    PageColors colors_;
    std::vector<int> history_; // regions in the order they were coloured
    Ripple ripple_;
    std::vector<Fading> fading_;
    Box window_; // the part of the room that shows the page
    mutable std::optional<RegionSizes> whole_sizes_;
    std::future<std::string> preview_; // being turned into a file
    bool was_tapped_ = false, was_color_chosen_ = false;
};

/// The frame around the page. It receives the taps on the page.
struct obj_zuvantic_frame : Object<obj_zuvantic_frame, mtObj> {
    /// The hole in it.
    Box window() const;

    void create() override;
    void press() override;

  private:
    std::uint64_t made_at_ = world::now();
};
