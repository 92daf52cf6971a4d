// The buttons around a page: play, undo, next page, gallery.
#include "assets/loaders.h"
#include "collections/colouring/book.h"
#include "collections/colouring/page.h"
#include "collections/colouring/screen.h"
#include "core/build_rules.h"
#include "core/dialogs.h"
#include "core/navigation.h"
#include "core/platform.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "daily_rewards/model/catalogue.h"
#include "engine/graphics/draw.h"
#include "engine/system/files.h"
#include "framework/help_hand.h"

namespace {
// The buttons steer the room's one obj_scene, which they look up at each use, so it has to exist
// before they do. Play and stop switch its animation, the clear button takes colours back, and the
// next and gallery buttons leave the room. Taking back also stops the animation, and can withdraw
// play and next, because both depend on the coloured share. Both ways out may pass through way_to,
// which puts a promotion in between and remembers the real goal.
constexpr auto clear_sound = "games/zuvantic/snds/snd_coloring_clear";
constexpr auto clear_long_sound = "games/zuvantic/snds/snd_coloring_clear_long";
constexpr int long_press = 15, between_steps_back = 4, double_tap = 12;

/// Now and then the way to the next page leads through a promotion, if there is one.
const Room& way_to(const Room& room) {
    const Room* promotion = find_room("rm_zu_promo");
    // All conditions must hold together. The count of pages looked at must be even and above zero,
    // so the second page makes a promotion due and the third does not.
    const bool is_due = promotion && global::ad && global::build.promotes_between_pages && device::facts().online &&
                        global::paint_enter_count > 0 && global::paint_enter_count % 2 == 0 &&
                        !platform<StoreService>().is_installed("zuvantic");
    if (!is_due) return room;
    // Stored before the detour, since the promotion room is all the caller gets to see.
    global::rm_after_paint = &room;
    return *promotion;
}
}

const Room& room_of_the_gallery() {
    const Room* gallery = find_room("rm_daily_reward_gallery");
    return gallery ? *gallery : main_menu();
}

bool open_page(const coloring_struct& page, const Room& by_way_of) {
    const std::string name = page.name;
    // If the change is refused, nothing below happens: the present page stays the current one and
    // the wanted page stays new.
    if (!room_goto_ext(by_way_of)) return false;
    // obj_scene::create reads this name to know which page to load.
    global::scene = name;
    // Taking off 900 brings 1000 down to 100, below the limit of is_new, and keeps the order among
    // pages treated this way.
    for (coloring_struct& one : global::colorings_struct_arr_)
        if (one.name == name && one.is_new()) one.pripority -= 900;
    const RewardParts parts = daily_rewards_get_array_by_group_id("colorings_" + name);
    if (daily_rewards_get_group_is_new(parts)) daily_rewards_set_group_is_new(parts, false);
    return true;
}

// --- play and stop ----------------------------------------------------------------------------------------------

void obj_bntPlayStop::create() {
    play_ = load_sprite("ui/spr_btn_play.png"), stop_ = load_sprite("ui/spr_btn_stop.png");
    set_picture(play_);
    alpha = 0;
    needs_hint_ = needs_play_hint(first<obj_scene>()->page());
}
void obj_bntPlayStop::step() {
    Base::step();
    const auto& page = *first<obj_scene>();
    // Needs more than 0.7: 7 of 10 regions are too few, 8 are enough. It then fades in over 20
    // steps, but vanishes at once when undo lowers the share.
    alpha = page.may_play() ? std::min(alpha + 0.05, 1.0) : 0;
    // Asked at each step because the page can also come alive by its own alarm.
    set_picture(page.lives() ? stop_ : play_);
}
void obj_bntPlayStop::act() {
    auto& page = *first<obj_scene>();
    first<obj_all_help>()->cancel();
    // Only the first press is passed on as the discovery of the button.
    if (std::exchange(needs_hint_, false)) play_was_found(page.page());
    if (page.lives()) return stop();
    page.report("play");
    page.come_alive();
    soften_music(true);
}
void obj_bntPlayStop::stop() {
    auto& page = *first<obj_scene>();
    // take_back calls this whether or not the page lives; without the check each step back would
    // report a stop.
    if (!page.lives()) return;
    page.report("stop");
    page.stand_still();
    soften_music(false);
}

// --- take back --------------------------------------------------------------------------------------------------

void obj_paint_btn_clear::create() { set_picture(load_sprite("ui/spr_clear.png")); }

// True while the button is held and for 12 steps after, so that a finger missing it between two
// quick presses does not colour the page. After a release at 100, taps work again from 112.
bool obj_paint_btn_clear::bars_taps() const {
    return count_clear_ >= 0 || (used_at_ && world::now() < *used_at_ + double_tap);
}

void obj_paint_btn_clear::press() {
    if (first<obj_scene>()->scene_hit_cnt == 0) return;
    // Zero starts the count of held steps; -1 means not held.
    count_clear_ = 0;
    xscale = yscale = 0.95;
}
void obj_paint_btn_clear::step() {
    // A long press takes back one region at count 16, then at 20, 24 and so on: the multiples of 4
    // from 15 upwards.
    if (count_clear_ < 0 || ++count_clear_ < long_press || count_clear_ % between_steps_back != 0) return;
    global::sm->play_file(clear_long_sound, {.loop = true});
    take_back();
}
void obj_paint_btn_clear::global_release() {
    // -1 means that no press is running here, or that the last colour went while the finger was
    // down. A long press has done its work in step, so only a short one takes a region back below.
    const int held = std::exchange(count_clear_, -1);
    if (held >= 0) used_at_ = world::now();
    global::sm->_stop(clear_long_sound, true);
    xscale = yscale = 1;
    if (held < 0 || held >= long_press) return;
    global::sm->_stop(clear_sound, true);
    global::sm->play_file(clear_sound);
    take_back();
}
void obj_paint_btn_clear::take_back() {
    // The page has to stand still before it loses a colour.
    first<obj_bntPlayStop>()->stop();
    auto& page = *first<obj_scene>();
    page.undo();
    if (page.scene_hit_cnt > 0) return;
    // With nothing left the hold ends here although the finger may still be down, and
    // global_release then finds -1.
    count_clear_ = -1;
    global::sm->_stop(clear_long_sound, true);
}
void obj_paint_btn_clear::draw() const {
    if (first<obj_scene>()->scene_hit_cnt > 0) return draw_self();
    ShaderScope gray("shd_desaturateL");
    draw_self();
}

// --- the next page ----------------------------------------------------------------------------------------------

namespace {
/// New pages first, then those that were never touched, then any other.
const coloring_struct* next_page() {
    const auto& pages = global::colorings_struct_arr_;
    const auto is_other = [](const coloring_struct& one) { return one.name != global::scene; };
    for (const auto& one : pages)
        if (one.is_new() && is_other(one)) return &one;
    // A preview is written once a page was touched, so a missing one marks a page that is still
    // untouched.
    for (const auto& one : pages)
        if (is_other(one) && !files::save_exists(coloring_preview(one.name))) return &one;
    std::vector<const coloring_struct*> others;
    for (const auto& one : pages)
        if (is_other(one)) others.push_back(&one);
    if (!others.empty()) return choose_from(others);
    // Reached when no other page exists: the present one opens again, or null sends the caller to
    // the gallery.
    return pages.empty() ? nullptr : &pages.front();
}

constexpr double usual_size = 0.75;
constexpr int fading_in = 10, pulse = 20, between_pulses = 5 * second;

/// Two short swells, then a long rest.
double swell(int step) {
    const int at = step % (2 * pulse + between_pulses);
    // A triangle of 20 steps: 0 at its start, 0.1 at step 5, 0.2 at step 10, then down again. It
    // runs twice in the first 40 steps and rests for the remaining 5 seconds.
    return at < 2 * pulse ? 0.02 * (pulse / 2 - std::abs(at % pulse - pulse / 2)) : 0;
}
}

void obj_next_coloring_btn::create() {
    set_picture(load_sprite("ui/spr_next.png"));
    alpha = 0;
    xscale = yscale = usual_size;
}
void obj_next_coloring_btn::step() {
    Base::step();
    // Once undo brings the share too low the offer is gone, and colouring alone does not bring it
    // back: the page must offer it anew.
    offered &= first<obj_scene>()->may_play();
    shown_for_ = offered ? shown_for_ + 1 : 0;
    alpha = std::min(double(shown_for_) / fading_in, 1.0);
}
void obj_next_coloring_btn::draw() const {
    // The division makes the swell an addition to the scale: at its peak 0.75 becomes 0.95. The
    // pulse starts counting when the fade-in is over.
    const double size = 1 + swell(std::max(shown_for_ - fading_in, 0)) / usual_size;
    draw_at({x, y, xscale * size, yscale * size});
}
void obj_next_coloring_btn::act() {
    // A press during a ripple is ignored; the ripple is over after 15 steps at most.
    if (first<obj_scene>()->ripples()) return;
    if (const auto* page = next_page())
        open_page(*page, way_to(*current_room()));
    else
        room_goto_ext(room_of_the_gallery());
}

// --- back -------------------------------------------------------------------------------------------------------

void obj_goto_gallery_btn::create() { set_picture(load_sprite("ui/back.png")); }
void obj_goto_gallery_btn::act() {
    first<obj_scene>()->report("tap_back");
    // In Persian and Thai the promotion comes only on the way to the next page.
    const bool goes_straight = global::locale == "fa" || global::locale == "th";
    room_goto_ext(goes_straight ? room_of_the_gallery() : way_to(room_of_the_gallery()));
}
void obj_goto_gallery_btn::key(input::Key key) {
    // The back key acts like a press, except while a panel is open.
    if (key == input::Key::back && !is_panel_open()) act();
}
