// Where everything stands in the panorama, how it scrolls, and how it introduces a new place.
#include "older/panorama/panorama.h"

#include "assets/download_panels.h"
#include "assets/downloader.h"
#include "assets/loaders.h"
#include "core/at_start.h"
#include "core/build_rules.h"
#include "core/dialogs.h"
#include "core/events.h"
#include "core/housekeeping.h"
#include "core/navigation.h"
#include "core/records.h"
#include "core/remote.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "daily_rewards/gift/button_row.h"
#include "daily_rewards/model/catalogue.h"
#include "engine/graphics/draw.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "framework/screen_frame.h"
#include "framework/win_show/win_show.h"
#include "menus/exit/exit_overlay.h"
#include "menus/mark.h"
#include "older/older_room.h"

#include <fmt/format.h>

namespace {
// Builds a wide menu that the child drags sideways and that can introduce a new place by itself.
// The controller creates the landscape first and then puts the signs at offsets from it. From then
// on the landscape owns the movement: its step works out a new x from the finger or a glide, keeps
// it within the view, and shifts the signs by the same amount. The signs hold pointers into the
// constant tables below, so those tables have to outlive them. A sign with location 0 is a special
// game; another number means a place with several animals, whose state is asked of the animals
// themselves.
const GameRoom rm_older_panorama{"rm_older_panorama", older_facts(), [] { create<obj_main_menu_controller_>(0, 0); }};

// In units of the landscape's picture.
constexpr double unseen = 175; // hidden at its left end
// The picture is drawn unscaled, so these units are screen units too. The part to the right of
// this point has to join up with the picture's right end.
constexpr double start = 522;  // from here on it is repeated if the landscape is wider than the picture

/// Positions are measured from the landscape's own.
constexpr PanoramaSign places[] = {
    {{"menu_4", "menu_part_4", {1662.8, -0.2}, {-84, -12}, "tesk_4", "rm_menu_4"}, {140, 60}, 4, {-40, 50}},
    {{"menu_3", "menu_part_3", {1224, 27}, {163, -167}, "tesk_3", "rm_menu_3"}, {164, -86}, 3, {0, -150}},
    {{"menu_2", "menu_part_2", {836, 222}, {-140, -150}, "tesk_2", "rm_menu_2"}, {156, -112}, 2, {0, -150}},
    {{"menu_1", "menu_part_1", {464, 29}, {-133, -152}, "tesk_1", "rm_menu_1"}, {160, -112}, 1, {0, -150}},
};

constexpr PanoramaSign gallery{
    {"gallery", "paiting_icon", {447.2, 159.4}, {61, -75}, "gallery", "rm_daily_reward_gallery"}, {}};
constexpr PanoramaSign shooting_pigs{{"shooting_pigs",
                                      "shooting_pigs",
                                      {1252, 126},
                                      {106, -23},
                                      "shoting_pigs",
                                      "rm_shooting_pigs1",
                                      "games/shooting_pigs"},
                                     {83, 0}};
constexpr PanoramaSign pig_race{{"pig_race", "hippodrome", {2004.7, 73.6}, {99, 97}, "pig_runner", "rm_pig_race"},
                                {92, 42}};
// The position is a parameter because it differs between the usual table and the winter one.
constexpr PanoramaSign cat_water_at(Point at) {
    return {{"cat_water", "cat_water", at, {61, -75}, "cat_water", "rm_endelles_cat"}, {73, -6}};
}
constexpr PanoramaSign archive_at(Point at) {
    return {{"arhive", "tesk_arhive_facts_original_size", at, {37, -68}, "arhive", "rm_archive", "games/archive", 0.92},
            {}};
}
constexpr PanoramaSign games[] = {gallery, cat_water_at({1604, -90}), archive_at({851, -107}), shooting_pigs, pig_race};
constexpr PanoramaSign games_in_winter[] = {
    gallery,
    cat_water_at({1990.8, -44.3}),
    archive_at({1598.9, -119.3}),
    shooting_pigs,
    {{"new_year_race", "new_year_menu", {847.4, -119.2}, {}, "new_year", "rm_new_year", "games/new_year"}, {90, 0}},
    pig_race};

bool can_enter(const Animal& animal) { return can_play(animal) && !is_closed(animal); }

// The group's id is made from the animal's name, so "spider" asks for "animal_parts_spider".
bool was_just_won(const Animal& animal) {
    return daily_rewards_get_group_is_new(
        daily_rewards_get_array_by_group_id(fmt::format("animal_parts_{}", animal.name)));
}

/// The fourth place arrived with the spider. A child who has won the spider but not met it yet is shown the way.
bool is_new_place(int location) {
    const double update = global::setting.number("is_update_0004");
    // The conditions hold together: the spider is not yet discovered, and the flag for this update
    // is not set. A completed card group is asked for only in builds that deal cards.
    return location == 4 && !global::discovered_struct.check_discover("spider", false) &&
           (!global::build.deals_cards || is_group_complete("animal_parts_spider")) && (update == 1 || update == 2) &&
           !global::setting.flag("what_new__update_0004");
}

/// Presents arrive in a content pack of their own.
const AtStart told_of_packs{[] {
    // This only raises a flag; the menu makes its buttons in its own next step. If no such menu
    // exists when the pack arrives, the loop does nothing.
    when_pack_arrives.emplace_back([](const ContentPack& pack) {
        if (pack.path != "games/daily_rewards") return;
        for (auto& menu : all<obj_main_menu_controller_>()) menu.recheck_progress = true;
    });
}};
}

// --- the menu ---------------------------------------------------------------------------------------------------

void obj_main_menu_controller_::create() {
    Base::create();
    if (auto* parents = create_named("obj_btn_pc", view_box().left + 55, view_box().top + 55, buttons_depth))
        parents->xscale = parents->yscale = 0.2125;
    // The landscape has to come before the signs, because its create() sets the x they are
    // measured from. The leading :: is needed since the member create() hides the free function.
    auto& landscape = ::create<obj_main_menu_corner_>(0, room_height / 2);
    make_signs(landscape);
    if (global::new_year_lvl) create_named("obj_menu_snow", 0, 0, -70);
    global::setting.add("menu_enter_cnt");
    make_reward_buttons();
}

void obj_main_menu_controller_::make_signs(const obj_main_menu_corner_& landscape) {
    const auto put = [&](const PanoramaSign& sign) -> auto& {
        const Point at = landscape.place() + sign.game.at;
        auto& one = ::create<obj_panorama_sign>(at.x, at.y, -1 - at.y / 100); // what stands lower is nearer
        one.stand_for(sign);
        return one;
    };
    // Taken by reference, because stand_for() keeps the address of the sign. A copy would leave it
    // pointing at a dead loop variable.
    for (const PanoramaSign& sign : places) {
        auto& place = put(sign);
        if (!is_new_place(sign.location)) continue;
        // Set after stand_for(), which assigns new_game itself and would overwrite this.
        place.new_game = place.call_help_and_new_game_voice = true;
        // At 1.75 hundredths per step the way takes 58 steps: 57 steps reach 0.9975, and the next
        // is capped at 1.
        first<obj_main_menu_corner_>()->glide_to(place, 1.75);
        global::hello = true;
    }
    // The tables have 5 and 6 entries and so are different types. Making one a span lets the other
    // convert to it.
    for (const PanoramaSign& sign : global::new_year_lvl ? std::span<const PanoramaSign>(games_in_winter) : games)
        if (sign.game.name != "arhive" || global::daily_rewards_on) put(sign);
}

void obj_main_menu_controller_::step() {
    // The request is cleared even when the rewards controller already exists, so one arrival leads
    // to at most one attempt.
    if (std::exchange(recheck_progress, false) && !exists<obj_daily_rewards_v2_menu_controller>())
        make_reward_buttons();
    if (global::screen_switch_end) say_hello(global::start == 1);
}

void obj_main_menu_controller_::key(input::Key key) {
    if (key == input::Key::back) step_back_from_menu();
}

// Sorts the usable signs into three lists and returns the first that isn't empty: never opened,
// then unplayed, then whatever is possible. A sign can be in several lists. With two never opened
// and four unplayed, the hand gets just the first two to choose from.
std::vector<Hint> obj_main_menu_controller_::hints() const {
    if (first<obj_main_menu_corner_>()->is_held()) return {};
    std::vector<Hint> never_opened, unplayed, possible;
    for (const auto& sign : all<obj_panorama_sign>()) {
        const Hint hint = sign.hint();
        // What counts is whether the point to be tapped is in view now, not the sign's own
        // position, since the landscape may have carried it off the screen.
        if (!sign.is_ready() || !view_box().has(hint.from.now())) continue;
        possible.push_back(hint);
        if (sign.sign->location && is_not_complete_mini_game(sign.sign->location)) unplayed.push_back(hint);
        // A counter that doesn't exist is not taken as zero; such a sign can still get into the
        // other lists.
        const auto counter = fmt::format("{}_launch_cnt", sign.game->launch_counter);
        if (global::setting.has(counter) && global::setting.number(counter) <= 0) never_opened.push_back(hint);
    }
    return !never_opened.empty() ? never_opened : !unplayed.empty() ? unplayed : possible;
}

// --- the landscape ----------------------------------------------------------------------------------------------

void obj_main_menu_corner_::create() {
    mt_global = true;
    set_picture(load_sprite(global::new_year_lvl ? "sprites/bg/tesk_main_menu_bg_new_year.png"
                                                 : "sprites/bg/tesk_main_menu_bg.png"));
    const Box view = view_box();
    // Only the length is stretched, by repeating the picture in draw(). With a picture 2000 wide
    // and a view of 1136, 1316 / 2000 is raised to 1, and 0.15 more makes a landscape of 2300. The
    // margin keeps it longer than the view plus the unseen part, which stay_in_view() relies on.
    xscale = std::max(1.0, (view.width() + unseen + 5) / picture().width()) + 0.15;
    // This is 50 units left of the rightmost position allowed, so there is room to drag either
    // way.
    x = view.left - unseen - 50;
}

double obj_main_menu_corner_::landscape_width() const { return picture().width() * xscale; }

void obj_main_menu_corner_::global_press() {
    // Without this the first step of a new drag would jump by the distance between the last touch
    // and this one.
    prev_mouse_x_ = finger().x;
    if (auto* hand = first<obj_all_help>()) hand->cancel();
}

void obj_main_menu_corner_::step() {
    if (!global::screen_switch_end || is_panel_open()) {
        // Still followed while nothing may move. Otherwise a finger held down as the panel closes
        // would make the landscape leap.
        prev_mouse_x_ = finger().x;
        return;
    }
    // The order matters: the distance is taken after the clamp, so the signs move exactly as far
    // as the landscape did. The glide comes after the finger and sets x outright, so it wins while
    // it lasts.
    const double before = x;
    if (is_held()) follow_finger();
    if (impuls.obj) glide();
    stay_in_view();
    const auto carry = [moved = x - before](Instance& one) { one.x += moved; };
    // A new kind of object that stands on the landscape needs a line here unless these types cover
    // it; otherwise it stays behind when the landscape moves.
    for (auto& one : all<obj_main_menu_item_>()) carry(one);
    for (auto& one : all<obj_fire_show>()) carry(one);
    for (auto& one : all<obj_decor>()) carry(one);
}

void obj_main_menu_corner_::follow_finger() {
    x += finger().x - prev_mouse_x_;
    prev_mouse_x_ = finger().x;
}

void obj_main_menu_corner_::stay_in_view() {
    // std::clamp needs its lower bound to be no greater than the upper one. The length chosen in
    // create() ensures that for the view at that time.
    x = std::clamp(x, view_box().right - landscape_width(), view_box().left - unseen);
}

void obj_main_menu_corner_::glide_to(obj_panorama_sign& sign, double speed) {
    // The landscape has to shift by as much as the sign is away from the middle. In a room 960
    // wide, with x at -225 and the sign at 1437.8, the target is -1182.8, which brings the sign to
    // 480. Near an end stay_in_view() stops it earlier. Assigning a whole new Glide also resets
    // its progress and lets the voice speak again.
    impuls = {.obj = sign, .spd = speed, .h = x, .tar_x = x + room_width / 2 - sign.x};
}

void obj_main_menu_corner_::glide() {
    obj_panorama_sign& sign = *impuls.obj;
    if (sign.call_help_and_new_game_voice && !std::exchange(impuls.voiced, true)) {
        global::sm->_stop_voice();
        global::sm->play_file("all_games_new_game", {.voice = true});
    }
    impuls.lerp_t = std::min(impuls.lerp_t + impuls.spd / 100, 1.0);
    // Worked out from the starting point, not from the current x, so neither the clamp nor a
    // finger disturbs its course.
    x = std::lerp(impuls.h, impuls.tar_x, impuls.lerp_t);
    if (less(impuls.lerp_t, 1)) return;
    // Ends the glide; otherwise step() would go on holding x at the target. The reference is to
    // the sign itself, so it can still be used below.
    impuls.obj = {};
    if (sign.call_help_and_new_game_voice) first<obj_all_help>()->show(sign.hint(Hint::double_tap));
}

void obj_main_menu_corner_::draw() const {
    const double top = y - picture().height() / 2, whole = picture().width();
    draw_part(picture(), 0, {0, 0, whole, picture().height()}, {x, top});
    // Continues with pieces cut from the repeated part. For a picture of 2000 and a length of 2300
    // there is one piece at 2000, cut from 522 to 822, which ends exactly at 2300.
    for (double at = whole; at < landscape_width(); at += whole - start)
        draw_part(picture(), 0, {start, 0, std::min(whole, start + landscape_width() - at), picture().height()},
                  {x + at, top});
}

// --- a sign in it -----------------------------------------------------------------------------------------------

void obj_panorama_sign::stand_for(const PanoramaSign& shown) {
    sign = &shown;
    game = &shown.game;
    // The mark reads sad_indicator when it runs this, so the value may be set further down. It
    // also asks for the place anew, which keeps the cloud with a sign that moves.
    put_mark(*this, load_sprite("sprites/spr_sad_mark.png"),
             [this](obj_mark& cloud) { cloud.show(sad_indicator, place() + sign->sad, 0.6); });
    set_picture(load_sprite(fmt::format("sprites/menu/{}.json", game->picture)));
    xscale = yscale = game->scale;
    if (global::new_year_lvl) skeleton().set_skin("new_year");
    // The room's name has to be a registered one, because the result of find_room() is used
    // unchecked.
    sad_indicator = shown.location ? is_not_complete_mini_game(shown.location)
                                   : global::game_launch_time_struct.check_sad(*find_room(game->room));
    if (!game->pack.empty()) show_download_under(*this, game->pack);
    if (!shown.location) return;
    new_game = std::ranges::any_of(animals_of(shown.location), was_just_won);
    mt_prec = false; // a finger may hit the gaps between the houses
    // Made relative to the sign's position, since the landscape keeps moving it. Picture and scale
    // must be set by now, as the bounds depend on them. Only the lowest 200 units react: with the
    // bottom at 150, the box runs from -50 to 150.
    const Box village = bounds().moved(-x, -y);
    hit_box = Box{village.left, village.bottom - 200, village.right, village.bottom};
}

bool obj_panorama_sign::is_ready() const {
    // One animal that can be entered is enough for a whole place.
    return sign->location ? std::ranges::any_of(animals_of(sign->location), can_enter) : game->can_open();
}

Hint obj_panorama_sign::hint(Hint::Gesture gesture) const {
    // The hint refers to the sign plus an offset rather than to a fixed point, and needs it
    // non-const, though hints() looks at the signs as const.
    return {gesture, {const_cast<obj_panorama_sign&>(*this), sign->hint}};
}

void obj_panorama_sign::press() {
    Base::press();
    // Not while a progress bar exists, so that repeated taps don't pile up bars.
    if (sign->location && device::facts().online && !exists<obj_prog_download>()) show_downloads();
}

/// For a place whose animals are all still missing. Each bar shows only while its pack is being fetched.
void obj_panorama_sign::show_downloads() {
    if (std::ranges::any_of(animals_of(sign->location), is_pack_present)) return;
    const Point above = sign->location == 3 ? Point{0, -220} : Point{-40, -30};
    for (const Animal& animal : animals_of(sign->location)) show_download_at(*this, animal.pack_folder, above);
}

void obj_panorama_sign::on_alarm(int) {
    // One pack that is present is enough to go in; special games go straight to launch().
    if (!sign->location || std::ranges::any_of(animals_of(sign->location), is_pack_present)) return launch();
    if (!device::facts().online) answer_missing("", false); // online, the bar says enough
}
