// A colouring page as the game sees it: each region in its own colour, with the spot where the hand would point. Paint
// thrown at the page dissolves again.
#include "older/colouring/help_map.h"
#include "assets/loaders.h"
#include "collections/colouring/page.h"
#include "core/buttons.h"
#include "core/dialogs.h"
#include "daily_rewards/model/pools.h"
#include "engine/graphics/draw.h"
#include "framework/screen_frame.h"
#include "older/older_room.h"

#include <fmt/format.h>

// --- the broadest place of a region -----------------------------------------------------------------------------

namespace {
// Finds a spot well inside a region of a colouring page and shows these spots over the page in a
// room. gen_help_map() searches the map by rows and by columns for the longest run of cells, then
// looks along it for the greatest breadth. In the room, show_next() loads a page and empties the
// map; step() waits for the pictures, then has the map made and the spots worked out; draw()
// paints page and spots, and press() looks up the region under the finger to colour a splash.
struct Run {
    int first = 0, length = 0;
    int last() const { return first + length - 1; }
};
/// The longest run of cells in a line.
template <class Test> Run longest_run(int cells, Test is_set) {
    Run best, run;
    for (int at = 0; at < cells; ++at) {
        // Extends the run or starts a new one; an unset cell resets it. For 0 1 1 0 1 1 1 the best
        // run is first cells 1 to 2, then 4 to 6.
        run = is_set(at) ? Run{run.length ? run.first : at, run.length + 1} : Run{};
        if (run.length > best.length) best = run;
    }
    return best;
}
/// The run that contains a given cell.
template <class Test> Run run_through(int cell, int cells, Test is_set) {
    // The given cell is taken to be set and is not tested; the search spreads from it in both
    // directions up to the edges.
    int first = cell, last = cell;
    while (first > 0 && is_set(first - 1)) --first;
    while (last < cells - 1 && is_set(last + 1)) ++last;
    return {first, last - first + 1};
}

/// In the middle half of a line's longest run, the place where the region is broadest across the line.
struct Broadest {
    int along = 0, across = 0, length = 0;
};
template <class Test> Broadest broadest(int lines, int cells, Test is_set) {
    Run best;
    int line = 0;
    for (int at = 0; at < lines; ++at)
        if (const Run run = longest_run(cells, [&](int cell) { return is_set(at, cell); }); run.length > best.length)
            best = run, line = at;
    Broadest found{best.first, line, best.length};
    int most = 0;
    // Leaves out a quarter at either end. A run from 10 of length 8 is searched from 12 to 15; an
    // empty run has last() at -1 and skips the loop.
    for (int cell = best.first + best.length / 4; cell <= best.last() - best.length / 4; ++cell) {
        const Run across = run_through(line, lines, [&](int at) { return is_set(at, cell); });
        if (across.length > most) most = across.length, found.along = cell, found.across = across.first + most / 2;
    }
    return found;
}
}

std::optional<Point> gen_help_map(int region, const RegionMap& map) {
    const auto by_rows =
        broadest(map.height, map.width, [&](int row, int column) { return map.at(column, row) == region; });
    const auto by_columns =
        broadest(map.width, map.height, [&](int column, int row) { return map.at(column, row) == region; });
    if (by_rows.length == 0) return {};
    // along and across swap meaning between the two searches: by rows along is x, by columns it is
    // y. Equal lengths go to the columns.
    if (by_rows.length > by_columns.length) return Point{double(by_rows.along), double(by_rows.across)};
    return Point{double(by_columns.across), double(by_columns.along)};
}

// --- the room ---------------------------------------------------------------------------------------------------

namespace {
constexpr Box window{177, 104, 847, 484};
// The window of 670 by 380 units thus becomes a map of 335 by 190 cells.
constexpr double density = 0.5; // cells per unit

/// Neighbouring numbers get very different colours.
Color color_of(int region) {
    // Each part lies between 0.2 and 1, with the three waves about a third of a turn apart; region
    // 0 gets 0.6, 0.95 and 0.25.
    const auto part = [&](double shift) { return to_byte(0.6 + 0.4 * std::sin(region * 2.4 + shift)); };
    return {part(0), part(2.1), part(4.2)};
}

/// Dissolves within a second.
struct obj_color_shoot_part : Object<obj_color_shoot_part> {
    void create() override {
        set_picture(load_sprite("sprites/spr_paint_splash.png"));
        noise_ = load_sprite("sprites/spr_double_gun_noise.png");
        cloud_ = random_int(0, 2);
        angle = random_real(0, 360);
    }
    void step() override {
        progress_ += 0.018;
        if (at_least(progress_, 1)) destroy(*this);
    }
    void draw() const override {
        const Box area = bounds();
        const auto all = [](auto... n) { return ShaderScope::Values{float(n)...}; };
        ShaderScope dissolve("shd_plumb");
        dissolve.set("noise", noise_).set("cloud", all(cloud_)).set("progress", all(std::pow(progress_, 3)));
        dissolve.set("area", all(area.left, area.top, area.right, area.bottom));
        draw_self();
    }

  private:
    Picture noise_;
    int cloud_ = 0;
    double progress_ = 0;
};

struct obj_help_map : Object<obj_help_map, mtObj> {
    void create() override {
        hit_box = window.moved(-x, -y);
        xscale = yscale = 0.74;
        show_next();
    }
    void show_next() {
        if (global::allowed_colorings.empty()) return;
        const int page = global::allowed_colorings[page_++ % global::allowed_colorings.size()];
        set_picture(load_sprite(fmt::format("/games/zuvantic/scenes/anim_scene_coloring_{}.json", page)));
        // The page is held still because its map is taken once and must go on matching what is
        // drawn.
        skeleton().speed = 0;
        is_there_ = mark_regions(*this);
        // A width of 0 is the sign for step() to make a new map; the old spots go as well, so they
        // do not show over the new page.
        map_ = {};
        spots_.clear();
    }
    void step() override {
        if (map_.width == 0 && all_pictures_came()) find_spots();
    }
    void press() override {
        auto& splash = ::create<obj_color_shoot_part>(finger().x, finger().y, depth - 1);
        const Point cell = (finger() - Point{window.left, window.top}) * density;
        // With an empty map the right and bottom edges are -1, so no cell is on it and at() is not
        // called.
        const bool on_map = Box{0, 0, map_.width - 1.0, map_.height - 1.0}.has(cell);
        const int region = on_map ? map_.at(int(cell.x), int(cell.y)) : no_region;
        splash.tint = mix(color_of(region), white, 0.3);
    }
    void draw() const override;

  private:
    void find_spots() {
        map_ = look_at(*this, window, density);
        for (int region = 0; region < most_regions; ++region)
            if (const auto cell = is_there_[region] ? gen_help_map(region, map_) : std::nullopt)
                spots_.push_back(Point{window.left, window.top} + *cell * (1 / density));
    }

    std::size_t page_ = 0;
    std::array<bool, most_regions> is_there_{};
    RegionMap map_;
    std::vector<Point> spots_;
};

void obj_help_map::draw() const {
    draw_box(window, {white});
    {
        // Three floats from 0 to 1 for a region, in order of number: those of region 2 begin at
        // index 6.
        ShaderScope::Values colors;
        for (int region = 0; region < most_regions; ++region)
            for (const Color color = color_of(region); const int part : {color.red, color.green, color.blue})
                colors.push_back(float(part) / 255);
        ShaderScope coloring("shd_coloring");
        coloring.set("v_colors", colors).set("i_fade_idx", {255});
        coloring.set("v_rect", {float(window.left), float(window.top), float(window.right), float(window.bottom)});
        draw_self();
    }
    for (const Point spot : spots_) {
        draw_disk(spot, 7, {white});
        draw_disk(spot, 5, {black});
    }
}

const GameRoom rm_older_help_map{
    "rm_older_help_map", older_facts(), [] {
        set_older_scene("games/zuvantic/imgs/background.png");
        auto& map = create<obj_help_map>(window.middle().x, window.middle().y);
        auto& next = create<obj_dlg_btn>(view_box().right - 55, view_box().bottom - 55, buttons_depth);
        next.set(
            {.spr = load_sprite("ui/spr_next.png"), .callback = [&map] { map.show_next(); }, .x_sc = 0.6, .y_sc = 0.6});
    }};
}
