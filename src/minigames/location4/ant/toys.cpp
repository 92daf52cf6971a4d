// Toys for the ants: five outlines on the sand, and the toys in the strip. The ants walk around toys that stand there.
#include "assets/game_folder.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/props.h"
#include "minigames/location4/ant/colony.h"

#include <fmt/format.h>

namespace {
// Runs a game in which toys are dragged from the strip onto their outlines on the sand. Each item
// knows its own outline; use() swaps the two for a standing toy, blocks the grid under it and
// calls up to three ants. The toy counts as progress when its show has ended. From then on the
// ants on the sand stroll along grid paths instead of straight lines, so that they get around the
// toys.
constexpr GameFolder folder{"games/tesk_4/ant/mini3/"};
constexpr int toys = 5;
constexpr double size = 0.75;
constexpr Point places[toys] = {{259, 475.5}, {361, 463}, {468, 489.3}, {630, 478.8}, {780, 476.2}};
constexpr Point around_a_toy[] = {{66, 30}, {-66, 32}, {126, 24}}; // where ants come to play

Picture picture_of(int toy, std::string_view ending = "") { return folder.picture("item_{}{}", toy, ending); }

/// The outline of a toy in its place.
struct obj_ant_mini3_toy_siluet : Object<obj_ant_mini3_toy_siluet> {
    void step() override;
};

struct obj_ant_mini3_toy : Object<obj_ant_mini3_toy> {
    bool ended = false; // it has finished its show
    void play(int toy);
};

struct obj_ant_3_panel_item : Object<obj_ant_3_panel_item, obj_panel_item> {
    int item_ind = 0;
    Ref<obj_ant_mini3_toy_siluet> target;

    bool use() override;
};

struct obj_ant_mini3 : Object<obj_ant_mini3, obj_ant_parent> {
    /// Runs to a place beside a new toy and jumps for joy.
    void come_to(Point there);
    bool is_glad() const { return jumps_ > 0; }

    void step() override;
    void path_end() override;

  private:
    void jump();
    int jumps_ = 0; // jumps left
};

struct obj_controller_ant_game3 : Object<obj_controller_ant_game3, obj_parrent_game_controller> {
    void create() override;
    void fresh_start() override;
    void key(input::Key) override;
    Hint idle_hint() override;

  private:
    void put_toys();
    int next_toy_ = 0; // the next one that a developer puts down
    Ref<obj_items_panel> panel_;
};
const MinigameRoom rm_ant_game3{
    "rm_ant_game3", "ant", 3, [] { create<obj_controller_ant_game3>(0, 0); }, Banner::left_top, Gifts::below_home};

// --- the game ---------------------------------------------------------------------------------------------------

void obj_controller_ant_game3::create() {
    Base::create();
    max_progress = toys;
    ::create<obj_shared_objects_creator>(0, 0, grid_depth);
    put_flasks();
    put_ants<obj_ant_mini3>();
    panel_ = put_strip();
    put_toys();
    say("ants_g3");
}

void obj_controller_ant_game3::put_toys() {
    std::vector<int> order;
    for (int toy = 1; toy <= toys; ++toy) order.push_back(toy);
    shuffle(order);
    for (const int toy : order) {
        // Toys are numbered from 1, as in their picture names, so toy 1 stands at places[0].
        const Point there = places[toy - 1];
        auto& outline = ::create<obj_ant_mini3_toy_siluet>(there.x, there.y, -there.y);
        outline.set_picture(picture_of(toy, "_c"));
        outline.xscale = outline.yscale = size;
        auto& item = ::create<obj_ant_3_panel_item>(0, 0, strip_depth - toy);
        item.set_picture(picture_of(toy));
        item.item_ind = toy;
        item.target = outline;
        add_to(*panel_, item, size);
    }
}

void obj_controller_ant_game3::fresh_start() {
    destroy_all<obj_ant_mini3_toy_siluet>();
    destroy_all<obj_ant_mini3_toy>();
    destroy_all<obj_ant_3_panel_item>();
    put_toys();
    // use() hides the strip with its last item, so it is called back once it is filled again.
    panel_->come_back();
}

Hint obj_controller_ant_game3::idle_hint() {
    auto* item = panel_->offered();
    if (!item) return {};
    return {.gesture = Hint::drag, .from = item, .to = item->as<obj_ant_3_panel_item>()->target.get(), .carries = true};
}

void obj_controller_ant_game3::key(input::Key key) {
    const Point mouse = developer_mouse();
    if (developer_key(key) == 'a') ::create<obj_ant_mini3>(mouse.x, mouse.y);
    // Runs through toys 1 to 5 and then begins again at 1.
    if (developer_key(key) == 't') ::create<obj_ant_mini3_toy>(mouse.x, mouse.y, -mouse.y).play(next_toy_++ % toys + 1);
}

// --- toys -------------------------------------------------------------------------------------------------------

void obj_ant_mini3_toy_siluet::step() {
    const double beat = 57;
    // Fades between 0.35 and 1 once in 57 steps. The shared clock keeps all the outlines in time
    // with each other.
    alpha = 0.675 + 0.325 * std::cos(2 * std::numbers::pi * double(world::now()) / beat);
}

bool obj_ant_3_panel_item::use() {
    // Just its own outline counts, so a toy dropped on the outline of another is refused unless
    // its own is nearer than 125.
    if (!target || distance(place(), target->place()) >= 125) return false;
    const Point there = target->place();
    const double foot = 34; // how far its foot is below its middle
    ::create<obj_ant_mini3_toy>(there.x, there.y, -there.y - foot).play(item_ind);
    // Blocked before the ants are called, so the ways they find already lead around the new toy.
    colony().move_grid.block(Box::around(there + Point{0, foot}, 78, 28));
    folder.play_again("snd_ants_game3_toy");
    // Ants that are still running to a toy or jumping beside one are left out. The nearest free
    // ant gets the first place.
    const auto free = nearest_first<obj_ant_mini3>(there, [](const auto& ant) { return !ant.is_glad(); });
    for (std::size_t n = 0; n < std::min(free.size(), std::size(around_a_toy)); ++n)
        free[n]->come_to(there + around_a_toy[n]);
    // This item still counts itself, so 1 means that it is the last.
    if (count<obj_ant_3_panel_item>() == 1) panel->hide();
    destroy(*target);
    destroy(*this);
    return true;
}

void obj_ant_mini3_toy::play(int toy) {
    set_picture(folder.picture("ant_toys"));
    xscale = yscale = size;
    skeleton().hold_at_end(true);
    const std::string show = fmt::format("items{}", toy);
    play_then(show, [this, show] {
        ended = true;
        minigame()->success();
        // Set after the show, and it replays with a plain play(), so touching a toy cannot count
        // as success twice.
        has_manners(*this, {.touched = [this, show] {
            folder.play_again("snd_ants_game3_toy");
            skeleton().play(show);
        }});
    });
}

// --- ants -------------------------------------------------------------------------------------------------------

bool a_toy_stands() {
    // A toy in the middle of its show does not count yet, though its place on the grid is already
    // blocked.
    for (const auto& toy : all<obj_ant_mini3_toy>())
        if (toy.ended) return true;
    return false;
}

void obj_ant_mini3::come_to(Point there) {
    constexpr int arena = obj_shared_objects_creator::arena_zone_ind;
    // Keeps the goal on the sand: beside the toy at x = 780 the third place would be 906 and
    // becomes 835. Without a way the ant carries on as before.
    if (!walk_path_to({std::clamp(there.x, 245.0, 835.0), there.y}, 4)) return;
    // walk_path_to() does not touch the zone, so it is set here together with its places.
    zone = arena;
    walk_pos = colony().zones[arena].walk_pos;
    jumps_ = 6;
}
void obj_ant_mini3::jump() {
    // From 6 this makes five hops, right first and then left and right in turn, so the ant ends 12
    // to the right of where it began. At 0 it is free for the next toy.
    if (--jumps_ <= 0) return stroll_after(random_int(30, 60));
    hop_to(place() + Point{jumps_ % 2 ? 12.0 : -12.0, 0}, 0.35, 26, [this] { jump(); });
}

/// Among toys they stroll along the grid. An ant that finds no way there walks straight on.
void obj_ant_mini3::step() {
    // True in the step in which the ant is about to stroll off; it must be worked out before
    // Base::step() can start a straight walk.
    const bool sets_off = need_move && !walks() && rest_left() <= 1;
    if (sets_off && is_in_arena() && a_toy_stands()) {
        // walk_path_to() clears the countdown through wait(), so it is saved and put back;
        // otherwise a stroll would cancel the trip to another zone.
        const int until_next_zone = search_new_zone_time;
        for (int tries = 20; tries > 0 && !on_path(); --tries) walk_path_to(select_coord(walk_pos, place()));
        search_new_zone_time = until_next_zone;
    }
    Base::step();
}
void obj_ant_mini3::path_end() {
    // Arriving at a new toy comes first. A stroll among toys ends in a short rest that leaves the
    // countdown running, whereas the base would start it afresh.
    if (is_glad()) return jump();
    if (!is_in_arena() || !a_toy_stands()) return Base::path_end();
    stroll_after(random_int(30, 60));
}
}
