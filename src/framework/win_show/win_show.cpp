// Fireworks from left to right, four times over, and the dance.
#include "framework/win_show/win_show.h"

#include "assets/loaders.h"
#include "core/animals.h"
#include "core/navigation.h"
#include "core/progress.h"
#include "core/remote.h"
#include "core/sounds.h"
#include "core/touch.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/controller.h"
#include "framework/help_hand.h"
#include "framework/looks.h"
#include "framework/screen_frame.h"
#include "framework/screen_space.h"

#include <algorithm>
#include <fmt/format.h>

namespace {
constexpr double show_depth = -9999;
constexpr int salutes = 28, salute_pause = 0.2 * second;
constexpr int longest_dealing = 20 * second; // even if stars never land, the screen must not stay dark

/// How large an animal's dancers are and how far below the screen's edge they stand. In a film they stand in its iris,
/// which cuts off whatever reaches below it; some films are dimmed behind them.
struct Dance {
    int animal;
    double scale, dy, film_scale, film_dy = 0;
    bool veils_film = false;
};
constexpr Dance dances[] = {
    {1, 1, 30, 1},
    {2, 1, 0, 0.92},
    {3, 1, 0, 0.45, -22},
    {4, 1, 0, 1},
    {5, 1, 0, 1},
    {6, 0.5, 30, 0.5},
    {7, 0.5, 0, 0.46},
    {8, 0.5, 0, 0.5},
    {9, 0.5, 0, 0.5},
    {10, 0.5, 0, 0.5},
    {11, 0.5, 0, 0.5},
    {12, 1, 30, 0.95},
    {13, 1, 90, 0.42, 38},
    {14, 1, 30, 1, 0, true},
    {15, 1, 0, 0.9},
    {16, 1, 0, 0.7, 0, true},
    {17, 1, 40, 0.95, 0, true},
    {18, 0.5, -20, 0.6, 0, true},
    {19, 0.5, 0, 0.35, -18},
    {20, 0.5, -20, 0.4, -22, true},
    {21, 0.5, -20, 0.24, -22, true},
    {22, 0.5, -40, 0.38, -26, true},
};
constexpr double iris_ground = 78; // below its middle; there it is wide enough for two feet
constexpr std::string_view first_farm[] = {"horse", "cow", "chickens", "pigs", "dog"};

std::string dancers_file(const Animal& animal) {
    if (animal.location == 1)
        return fmt::format("sprites/animation/reward_animal/spr_reward_{}.json", first_farm[animal.id_game - 1]);
    return fmt::format("{}/reward_{}.json", animal.pack_folder, animal.id_game);
}

void bar_play(bool on) {
    if (auto* pool = first<obj_mtPool>()) pool->bar_play(on);
}
}

// --- the show ---------------------------------------------------------------------------------------------------

void obj_controller_reward_show::create() {
    depth = show_depth;
    bar_play(true);
    alarm[begin] = 1;
}
void obj_controller_reward_show::destroyed() { bar_play(false); }
void obj_controller_reward_show::room_start(bool resumed) {
    if (resumed) bar_play(true);
}
void obj_controller_reward_show::room_end(bool) { bar_play(false); }

void obj_controller_reward_show::start_fireshow() {
    if (std::exchange(started_, true)) return;
    alarm[begin] = -1;
    alarm[salute] = 1;
    const Box view = view_box();
    if (film)
        ::create<obj_dancing_animal>(view.middle().x, view.middle().y + iris_ground, film->depth - 15);
    else
        ::create<obj_dancing_animal>(room_width / 2, view.bottom + 5 - bottom_banner_height(), show_depth - 1);
}

void obj_controller_reward_show::on_alarm(int which) {
    if (which == begin) {
        const bool stars = !started_ && !film && !dealing_ && deal_stars && deal_stars(*this);
        dealing_ = stars;
        if (stars)
            alarm[begin] = longest_dealing;
        else
            start_fireshow();
        return;
    }
    if (fire_show_count_ == salutes) {
        for (auto& dancer : all<obj_dancing_animal>()) dancer.disapear = true;
        return;
    }
    const Point at = Point{room_width / 2, room_height} + toward(fire_angle_, 500);
    ::create<obj_fire_show>(at.x, at.y, show_depth - 2);
    ++fire_show_count_;
    fire_angle_ = at_most(fire_angle_, 45) ? 135 : fire_angle_ - 15;
    alarm[salute] = salute_pause;
}

void obj_controller_reward_show::draw() const {
    if (!film) draw_box(view_box(), {black, 0.65});
}

namespace {
/// The room at rest: without what is on its way, and what fades is there or not.
Picture still_room() {
    struct Look {
        Instance& who;
        bool visible;
        double alpha;
    };
    std::vector<Look> before;
    for (auto& one : all<Instance>()) {
        before.push_back({one, one.visible, one.alpha});
        one.visible = one.visible && !minigame()->is_on_its_way(one);
        one.alpha = std::round(one.alpha);
    }
    const Box view = view_box();
    Surface room(view.width(), view.height());
    {
        const TargetScope target(room, {view.left, view.top});
        world::draw(false);
    }
    for (const auto& [who, visible, alpha] : before) who.visible = visible, who.alpha = alpha;
    return room.picture();
}
}

void obj_won_level::create() {
    if (auto* hand = first<obj_all_help>()) hand->withdraw();
    set_picture(still_room());
    move_to({view_box().left, view_box().top});
    depth = buttons_depth + 0.5; // in front of the whole scene, and of what still flies there
}
void obj_won_level::step() {
    const auto* bushes = first<obj_screan_switcher>();
    if (exists<obj_controller_reward_show>() || (bushes && bushes->swetching())) return;
    alpha -= 0.1;
    if (alpha <= 0) destroy(*this);
}

// --- the dance --------------------------------------------------------------------------------------------------

void obj_dancing_animal::create() {
    const Animal* animal = global::current_animal_struct;
    if (!animal) return;
    set_picture(load_sprite(dancers_file(*animal)));
    skeleton().set_skin(worn_skin(*animal));

    const Dance& row = dances[animal->id_game - 1];
    const auto* show = first<obj_controller_reward_show>();
    if (show && show->film) {
        xscale = yscale = row.film_scale;
        y += row.film_dy;
        veil_ = row.veils_film;
    } else {
        xscale = yscale = row.scale;
        y += row.dy;
    }
}

void obj_dancing_animal::step() {
    for (const auto fanfare : {"winfanta", "snd_reward"}) global::sm->play_file(fanfare);
    if (!disapear) return;
    alpha = std::max(alpha - 0.1, 0.0);
    if (alpha > 0) return;
    destroy_all<obj_controller_reward_show>();
    destroy(*this);
    if (global::auto_next != 0) next_room();
}

void obj_dancing_animal::draw() const {
    if (veil_) draw_box(view_box(), {black, 0.7});
    draw_self();
}

void obj_fire_show::create() {
    set_picture(load_sprite("games/reward_show/spr_reward_salute.json"));
    skeleton().play(choose<std::string_view>({"1", "2", "3"}));
}
void obj_fire_show::animation_end(std::string_view, int) { destroy(*this); }
