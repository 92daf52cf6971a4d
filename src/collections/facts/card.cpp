// A card: on its board, on the way to the middle, playing there, and on the way back.
#include "assets/loaders.h"
#include "collections/facts/facts.h"
#include "core/blur.h"
#include "core/events.h"
#include "core/sounds.h"
#include "core/view.h"
#include "daily_rewards/dialogs/closed_panel.h"
#include "daily_rewards/model/catalogue.h"
#include "engine/graphics/draw.h"
#include "framework/screen_space.h"
#include "menus/menu_screen.h"

#include <fmt/format.h>

namespace {
constexpr double opens_by = 0.1125, closes_by = 0.075; // per step
constexpr double steady = 7.5;                         // a finger that moves farther than this is not tapping
/// The card's window, measured from its middle.
constexpr Box window{-296, -192.5, 294, 185};
constexpr double round_corner = 15;

template <class... Parts> Picture museum(fmt::format_string<Parts...> name, Parts&&... parts) {
    return load_sprite("games/archive/" + fmt::format(name, std::forward<Parts>(parts)...));
}
}

void obj_animal_facts_fact::settle() {
    set_picture(museum("fact_bg.png"));
    cover_ = museum("closed.png");
    padlock_ = museum("padlock.png");
    badge_ = load_sprite("ui/icon_daily/spr_archive_r.png");
    new_mark_ = load_sprite("sprites/spr_new_game.png");
    preview_ = load_sprite(fmt::format("games/daily_rewards/gift/previews/pr_facts/{}_{}.png", animal, value));
    xscale = yscale = rest_scale;
}

Point obj_animal_facts_fact::home() const { return board ? board->place() + on_board : place(); }

bool obj_animal_facts_fact::all_rest() {
    for (auto& card : all<obj_animal_facts_fact>())
        if (!card.rests()) return false;
    return true;
}

void obj_animal_facts_fact::report(std::string_view what) const {
    send_event("daily_rewards_folder", "interesting_facts", "animal_" + animal, fmt::format("tap_opened_{}", value + 1),
               what);
}

// --- a tap --------------------------------------------------------------------------------------------------------

void obj_animal_facts_fact::release() {
    if (distance(finger(), pressed_at_) > steady || !all_rest() || exists<obj_closed_panel>()) return;
    if (!first<obj_scroll_controller>()->can_click()) return;
    play_click();
    if (closed())
        show_locked(Locked::fact, animal);
    else
        show();
}
void obj_animal_facts_fact::show() {
    if (std::exchange(is_new, false)) {
        const std::string group = fmt::format("animal_facts_{}_{}", animal, value);
        daily_rewards_set_group_is_new(daily_rewards_get_array_by_group_id(group), false);
        daily_rewards_save_rewards();
    }
    scr_fact_open_close();
}
void obj_animal_facts_fact::scr_fact_open_close() {
    if (state_ == resting) open();
    if (state_ == playing) close();
}

// --- there and back -----------------------------------------------------------------------------------------------

void obj_animal_facts_fact::open() {
    report("start");
    state_ = opening;
    play_cf_ = 0;
    from_ = place();
    find_room_for_it();
    depth -= 1;
    behind_ = get_blur_back(int(global::view_width / 4));
    auto& scroller = *first<obj_scroll_controller>();
    scroller.block = true;
    scroller.let_go();
    moving_ = load_sprite(png_or_json(fmt::format("games/archive/{}/preview_{}", animal, value)));
}

/// As large as it can be without touching an advert.
void obj_animal_facts_fact::find_room_for_it() {
    Box free = view_box();
    if (const auto banner = banner_rect()) free.top = banner->bottom + 10;
    targ_ = {room_width / 2, free.middle().y};
    targ_sc_ = std::clamp(0.95 * free.height() / picture().height(), 0.0, 1.0);
}

/// Everything else shrinks away while the card opens, and comes back when it closes.
void obj_animal_facts_fact::make_way(bool for_it) {
    const auto bring = [this](Instance& one, double scale, double strength) {
        one.xscale = one.yscale = mix(one.xscale, scale, play_cf_);
        one.alpha = mix(one.alpha, strength, play_cf_);
    };
    for (auto& card : all<obj_animal_facts_fact>())
        if (&card != this) bring(card, for_it ? 0 : rest_scale, 1);
    for (auto& arrow : all<obj_animal_facts_scroll_arrow>()) {
        arrow.no_act = true;
        if (!arrow.no_back) arrow.alpha = mix(arrow.alpha, for_it ? 0 : 1, play_cf_);
    }
    // A press would make these two remember their current size, so they are deaf while they shrink or grow.
    auto& home_button = *first<obj_menu_btn_home>();
    auto& close_button = *first<obj_closed_btn_exit>();
    home_button.mt_enable = close_button.mt_enable = false;
    bring(home_button, for_it ? 0 : 1, for_it ? 0 : 1);
    bring(close_button, for_it ? 1 : 0, for_it ? 1 : 0);
}

void obj_animal_facts_fact::step() {
    if (state_ == opening) {
        move_to(mix(from_, targ_, play_cf_));
        xscale = yscale = mix(rest_scale, targ_sc_, play_cf_);
        make_way(true);
        if (at_least(play_cf_, 1)) return tell();
        play_cf_ = std::min(play_cf_ + opens_by, 1.0);
    } else if (state_ == playing) {
        shown_frame_ = std::min(shown_frame_ + 1, double(moving_.frames()));
        if (shown_frame_ < moving_.frames() || sound::playing(voice_)) return;
        close();
        report("finish");
    } else if (state_ == closing) {
        move_to(mix(place(), home(), play_cf_));
        xscale = yscale = mix(xscale, rest_scale, play_cf_);
        make_way(false);
        if (at_least(play_cf_, 1)) {
            state_ = resting;
            depth += 1;
            behind_ = {};
            first<obj_scroll_controller>()->block = false;
            first<obj_menu_btn_home>()->mt_enable = true;
            for (auto& arrow : all<obj_animal_facts_scroll_arrow>()) arrow.no_act = false;
        }
        play_cf_ = std::min(play_cf_ + closes_by, 1.0);
    }
}

void obj_animal_facts_fact::tell() {
    state_ = playing;
    shown_frame_ = 0;
    first<obj_closed_btn_exit>()->mt_enable = true;
    global::sm->_stop_voice();
    hushed_ = sound::freeze();
    voice_ = global::sm->play_file(fmt::format("museum_{}_fact_{}", animal, value + 1), {.voice = true});
    effect_ = fmt::format("games/archive/{}/sound_effect_{}", animal, value);
    global::sm->play_file(effect_);
}

void obj_animal_facts_fact::close() {
    report("exit");
    state_ = closing;
    play_cf_ = 0;
    shown_frame_ = 0;
    global::sm->_stop(effect_, true);
    global::sm->_stop_voice();
    sound::thaw(std::exchange(hushed_, {}));
    delete_sprite(moving_);
}
void obj_animal_facts_fact::room_end(bool held) {
    if (!held) sound::thaw(std::exchange(hushed_, {}));
}

void obj_animal_facts_fact::end_step() {
    if (rests()) move_to(home());
    const Box box = bounds(), view = view_box();
    visible = box.left < view.right && box.right > view.left;
}

// --- how it looks -------------------------------------------------------------------------------------------------

void obj_animal_facts_fact::draw() const {
    if (behind_) {
        const double share = state_ == opening ? 2 * play_cf_ : state_ == closing ? 1 - 2 * play_cf_ : 1;
        draw_stretched(behind_, 0, view_box(), {white, std::clamp(share, 0.0, 1.0)});
    }
    draw_self();
    draw_picture_in_frame();
    if (closed()) return draw_cover();
    const double f = xscale / rest_scale;
    if (is_new) draw_picture(new_mark_, 0, {x + 122 * f, y - 76 * f, f, f, -45});
}

void obj_animal_facts_fact::draw_picture_in_frame() const {
    const Box shown{x + window.left * xscale, y + window.top * yscale, x + window.right * xscale,
                    y + window.bottom * yscale};
    ShaderScope round_window("shd_round_rect_mask");
    round_window.set("v_rect", {float(shown.left), float(shown.top), float(shown.right), float(shown.bottom)});
    round_window.set("radius", {float(round_corner * xscale)});
    round_window.set("softness", {1});
    if (moving_) return draw_pose(moving_, "action", shown_frame_, "default", placement());
    const double fills = xscale * window.height() / preview_.height();
    const Point middle = shown.middle();
    draw_picture(preview_, 0, {middle.x, middle.y, fills, fills});
}

/// The parts that were won already show: left, right and lower part, in the shapes in which they flew together.
void obj_animal_facts_fact::draw_cover() const {
    constexpr Point left_top{0, 0}, top{0.5, 0}, right_top{1, 0}, middle{0.5, 0.5}, left_low{0, 1}, right_low{1, 1};
    constexpr std::array<std::array<Point, 4>, 3> cuts{{{left_top, top, left_low, middle},
                                                        {top, right_top, middle, right_low},
                                                        {middle, right_low, left_low, left_low}}};
    const Box all = Box::around(place(), cover_.width() * xscale, cover_.height() * yscale);
    for (std::size_t n = 0; n < cuts.size(); ++n) {
        if (parts[n] && exsist) continue;
        std::array<Corner, 4> corners;
        std::ranges::transform(cuts[n], corners.begin(), [&](Point p) {
            return Corner{{mix(all.left, all.right, p.x), mix(all.top, all.bottom, p.y)}, p, {}};
        });
        draw_strip(cover_, 0, corners);
    }
    const double f = xscale / rest_scale;
    draw_picture(badge_, 0, placement());
    draw_picture(padlock_, 0, {x, y - 15 * f, f, f});
}
