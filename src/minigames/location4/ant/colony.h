// What all the ant games share: the ants' home of earth, glass and sand, its flasks and its lid, and ants that walk
// through it from chamber to chamber.
#pragma once

#include "core/touch.h"
#include "framework/items_panel.h"
#include "framework/points.h"
#include "framework/walkers.h"
#include "minigames/location4/ant/ways.h"

#include <functional>
#include <optional>
#include <string_view>

constexpr double flask_depth = -1500, lid_depth = -1990, strip_depth = -1960,
                 grid_depth = -1950; // behind the buttons of the screen

/// A chamber, or the sand.
struct walk_zone {
    std::vector<Point> walk_pos;
    Point pxy; // where the path enters it
};

struct obj_shared_objects_creator : Object<obj_shared_objects_creator> {
    static constexpr int arena_zone_ind = 3;
    static constexpr Box arena{206, 457, 863, 519}; // the area of the sand
    static constexpr Point flask_places[] = {{275, 275.2}, {797.2, 270.4}};

    std::vector<walk_zone> zones;
    WayGrid move_grid{{197, 131, 877, 531}};

    void create() override;
    void key(input::Key) override;
    void draw() const override;

  private:
    bool shows_grid_ = false; // for developers
};
inline obj_shared_objects_creator& colony() { return *first<obj_shared_objects_creator>(); }

/// Strolls in its zone, and now and then walks to another one.
struct obj_ant_parent : Object<obj_ant_parent, obj_default_walking_animal> {
    int zone = -1;

    /// Sets off for this zone, or for another one at random. If there is no way there, it stays where it is for now.
    void search_zone(int wanted = -1, double speed = 2);
    /// Sets off along the grid; returns false if there is no way.
    bool walk_path_to(Point, double speed = 2);
    bool is_in_arena() const { return zone == colony().arena_zone_ind; }
    /// Stands still until it is told otherwise.
    void wait();
    /// Rests for this many steps, then strolls on.
    void stroll_after(int steps);
    void stay_for_now(); // 25 to 35 seconds

    void create() override;
    void step() override;
    void path_end() override;
    void end_step() override;

  protected:
    int search_new_zone_time = -1; // in steps; -1 while it has no plans to move
};

/// A flask with water for the ants.
struct obj_ant_colb : Object<obj_ant_colb> {
    /// Its water is old: it swells a few times to catch the child's eye.
    void grow_stale();
    void lift(std::function<void()> then);
    void set_in(std::function<void()> then);

    void create() override;
    void step() override;

  private:
    int swelling_ = 0; // steps left
};

struct obj_ant_mini1_roof : Object<obj_ant_mini1_roof, mtObj> {
    /// Until this is called, nobody can open the lid.
    void may_open(std::function<void()> then);

    void create() override;
    void press() override;

  private:
    std::function<void()> opened_;
};

/// Puts the lid in its place.
obj_ant_mini1_roof& put_lid();
void put_flasks();
/// The strip between the left edge of the screen and the ants' home. Its things lie beside the progress bar, and it
/// stays out until the last of them has been used.
obj_items_panel& put_strip();
void add_to(obj_items_panel&, obj_panel_item&, double size);
/// Places well inside the sand where things may lie.
std::vector<Point> places_on_sand();
/// One for each ant that lives there, scattered over the sand.
constexpr int ants = 8;
template <class Ant> void put_ants() {
    for (const Point at : get_unique_rand_coords(places_on_sand(), ants, 10)) create<Ant>(at.x, at.y);
}
