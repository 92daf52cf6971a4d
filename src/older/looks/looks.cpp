// When the earlier strips appear, what a choice does, and a room with the three animals that have two looks.
#include "older/looks/looks.h"

#include "assets/loaders.h"
#include "core/developer.h"
#include "core/housekeeping.h"
#include "core/records.h"
#include "daily_rewards/model/catalogue.h"
#include "engine/graphics/draw.h"
#include "framework/help_hand.h"
#include "menus/main_menu.h"
#include "older/older_room.h"

#include <fmt/format.h>

namespace {
// Offers a choice between two looks, either beside the animals or when one is tapped. One
// controller puts a small strip at each suitable house as soon as it is created and then removes
// itself. The other steps in on a tap, showing a large strip over a darkened room and holding back
// the entry. When a panel's alarm goes off, it marks the animal's timer, asks for the timers to be
// saved and, after a tap, enters the animal.
constexpr double panel_depth = -3000, strip_width = 115, large = 2.4;
constexpr std::string_view with_two_looks[] = {"horse", "dog", "duck"};

/// Developers don't have to win them first.
bool has_two_looks(const Animal& animal) {
    return std::ranges::count(with_two_looks, animal.name) &&
           (is_developer() || is_group_complete(fmt::format("animal_skins_{}", animal.name)));
}

struct obj_look_house : Object<obj_look_house, obj_anim_house> {
    void press() override {
        if (daily_rewards_click_skin_controller::check_go(*this)) tap();
    }
};

Hint next_tap() {
    // While a large strip is open, the hint goes to one of its two places, otherwise to a house.
    if (exists<daily_rewards_click_skin_controller>())
        return {.from = last<daily_rewards_menu_skin_panel>()->place_of(random_int(0, 1))};
    return {.from = any_one<obj_look_house>()};
}

const GameRoom rm_older_looks{"rm_older_looks", older_facts(), [] {
                                  set_older_scene();
                                  double x = 200;
                                  for (const auto name : with_two_looks) {
                                      // exchange returns the old x and stores the next, so the
                                      // houses stand at 200, 510 and 820.
                                      auto& house = create<obj_look_house>(std::exchange(x, x + 310), 390);
                                      house.animal = get_stc_by_animal_name(name);
                                      house.is_downloaded = can_play(*house.animal);
                                      house.set_picture(main_menu_picture(*house.animal, false));
                                      house.xscale = house.yscale = 1.6;
                                      // Uses the height, so the picture and the scale have to be
                                      // set first.
                                      house.skin_panel_off = {-strip_width / 2, -house.height() / 2 - 40};
                                      house.update_skin();
                                  }
                                  // Comes after the loop because it looks only once, at the houses
                                  // that exist by then.
                                  create<daily_rewards_menu_skin_controller>(0, 0);
                                  create<obj_all_help>(0, 0).ask = next_tap;
                              }};
}

void daily_rewards_menu_skin_panel::on_alarm(int) {
    if (SkinTimer* timer = global::timer_anim.data.of(animal->name)) timer->click_panel = true;
    if (auto* stash = first<obj_variable_stash>()) stash->save_timers_soon();
    // Set by check_go alone in this file; the small strips leave it empty and so only record the
    // choice.
    if (go_on_click) enter_animal(*animal, animal->end_game);
}

void daily_rewards_menu_skin_controller::create() {
    for (auto& house : all<obj_anim_house>()) {
        // Asks whether the house is usable before looking at its animal.
        if (!house.is_usable() || !has_two_looks(*house.animal)) continue;
        const Point at = house.place() + house.skin_panel_off;
        ::create<daily_rewards_menu_skin_panel>(at.x, at.y, house.depth - 1).settle(*house.animal);
    }
    destroy(*this);
}

// True means that the caller may go in at once. False means that a strip has opened and the entry
// waits for the choice.
bool daily_rewards_click_skin_controller::check_go(obj_anim_house& house) {
    if (!house.is_usable() || !has_two_looks(*house.animal)) return true;
    auto& backdrop = ::create<daily_rewards_click_skin_controller>(0, 0, panel_depth);
    // Half of the enlarged strip is 57.5 * 2.4 = 138, so starting this far left of the middle
    // centres it.
    const double left = room_width / 2 - strip_width / 2 * large;
    auto& panel = ::create<daily_rewards_menu_skin_panel>(left, room_height / 2, panel_depth - 1);
    panel.xscale = panel.yscale = large;
    panel.settle(*house.animal);
    panel.go_on_click = house;
    // Lets a tap on the backdrop close the strip too; press() relies on it being set.
    backdrop.panel_ = panel;
    return false;
}

void daily_rewards_click_skin_controller::create() {
    hit_box = view_box();
    alpha = 0.01; // fully transparent things cannot be touched
}
// Full after nine steps, as 0.01 + 8 * 0.12 is still 0.97.
void daily_rewards_click_skin_controller::step() { alpha = std::min(alpha + 0.12, 1.0); }
void daily_rewards_click_skin_controller::press() {
    destroy(*panel_);
    destroy(*this);
}
void daily_rewards_click_skin_controller::draw() const { draw_box(view_box(), {black, 0.5 * alpha}); }
