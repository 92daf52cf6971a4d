// How the washing games count: a grid over the pig, and for each cell how often the soap was there.
#include "assets/loaders.h"
#include "framework/coverage.h"
#include "framework/tool.h"
#include "older/games/older_game.h"

#include <map>

namespace {
// Lays a grid of cells over an enlarged pig and clears them as the soap is dragged across. Each
// drag gives the soap to the grid, stores the cells that come back under their column and row, and
// reports success when none is left. The pig draws the open cells as outlines and the stored ones
// with a 1. A new round replaces the pig, and with it the grid and the marks.
constexpr double cell = 24;

struct obj_grid_pig : Object<obj_grid_pig> {
    CoverageGrid grid;
    std::map<std::pair<int, int>, CoverageGrid::Cell> covered;

    void create() override {
        set_picture(load_sprite("sprites/spr_pigs_mini2_pig_mud_front.json"));
        skeleton().speed = 0;
        xscale = yscale = 2;
        // Picture and scale are set first, because the grid is laid over the pig as it stands at
        // this call.
        grid.lay_over(*this, {.cell = cell});
    }
    void draw() const override {
        draw_self();
        for (const Point middle : grid.spots_left()) draw_box_outline(Box::around(middle, cell, cell), {black}, 2);
        for (const auto& [place, one] : covered) draw_picture(once_, 0, {one.box.middle().x, one.box.middle().y});
    }

  private:
    Picture once_ = text_picture("1", {.size = 16, .color = 0x00a000});
};

struct obj_grid_soap : Object<obj_grid_soap, obj_tool> {
    void create() override {
        Base::create();
        set_picture(load_sprite("sprites/obj_soap.png"));
    }
    void drag() override {
        auto& pig = *first<obj_grid_pig>();
        // insert() keeps the first entry for a column and row, so a cell that comes back twice is
        // still stored and drawn once.
        for (const auto& one : pig.grid.rub(*this)) pig.covered.insert({{one.column, one.row}, one});
        if (pig.grid.left() == 0) minigame()->success();
    }
};

struct obj_controller_older_grid : Object<obj_controller_older_grid, obj_controller_rabbit_game1537> {
    void create() override {
        Base::create();
        // The whole grid counts as a single success.
        max_progress = 1;
        ::create<obj_grid_soap>(880, 480, -600);
        fresh_start();
    }
    void fresh_start() override {
        destroy_all<obj_grid_pig>();
        ::create<obj_grid_pig>(480, 420, -100);
    }
    Hint idle_hint() override { return first<obj_grid_soap>()->shows(first<obj_grid_pig>()->grid.spots_left()); }
};
const OlderRoom<obj_controller_older_grid> rm_older_grid{"rm_older_grid"};
}
