// What all ant games are played with: the ants' home of earth, glass and sand, its flasks and its lid, and ants that
// walk through it from chamber to chamber.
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
                 grid_depth = -1950; // behind the screen's buttons

/// A chamber, or the sand.
struct walk_zone {
    std::vector<Point> walk_pos;
    Point pxy; // where the way leads in
};

struct obj_shared_objects_creator : Object<obj_shared_objects_creator> {
    static constexpr int arena_zone_ind = 3;
    static constexpr Box arena{206, 457, 863, 519}; // the sand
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

    /// Off to this zone, or to another one by chance. Where no way leads, it stays for now.
    void search_zone(int wanted = -1);
    /// Off along the grid; false when there is no way.
    bool walk_path_to(Point, double speed = 2);
    bool is_in_arena() const { return zone == colony().arena_zone_ind; }
    /// Stands still until it is told otherwise.
    void wait();
    /// Rests for so long and strolls on.
    void stroll_after(int steps);
    void stay_for_now(); // 25 to 35 seconds

    void create() override;
    void step() override;
    void path_end() override;
    void end_step() override;

  protected:
    int search_new_zone_time = -1; // steps, -1 while it does not think of that
};

/// With water for the ants.
struct obj_ant_colb : Object<obj_ant_colb> {
    /// Its water is old: it swells a few times, so that the child sees it.
    void grow_stale();
    void lift(std::function<void()> then);
    void set_in(std::function<void()> then);

    void create() override;
    void step() override;

  private:
    int swelling_ = 0; // steps that are left
};

struct obj_ant_mini1_roof : Object<obj_ant_mini1_roof, mtObj> {
    /// Before that nobody can open the lid.
    void may_open(std::function<void()> then);

    void create() override;
    void press() override;

  private:
    std::function<void()> opened_;
};

/// At the lid's place.
obj_ant_mini1_roof& put_lid();
void put_flasks();
/// The strip between the screen's left edge and the ants' home. What it holds lies beside the progress bar, and it
/// stays out until the last of that is used.
obj_items_panel& put_strip();
void add_to(obj_items_panel&, obj_panel_item&, double size);
/// Where things may lie on the sand, well inside.
std::vector<Point> places_on_sand();
/// As many as live there, strewn over the sand.
constexpr int ants = 8;
template <class Ant> void put_ants() {
    for (const Point at : get_unique_rand_coords(places_on_sand(), ants, 10)) create<Ant>(at.x, at.y);
}
