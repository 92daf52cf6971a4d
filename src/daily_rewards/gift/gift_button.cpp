// What the gift button shows, says and opens.
#include "daily_rewards/gift/gift_button.h"

#include "core/navigation.h"
#include "core/notifications.h"
#include "core/sounds.h"
#include "daily_rewards/cards/present.h"
#include "daily_rewards/gift/button_row.h"
#include "daily_rewards/gift/stars.h"
#include "daily_rewards/model/gift_records.h"
#include "engine/system/device.h"
#include "framework/screen_frame.h"

namespace {
/// Once per run, after a present, the child is told how to get the next one.
enum { not_yet, due, said } was_tesk_gift_more = not_yet;

void tick(std::string_view clock) {
    if (const auto handle = global::sm->play_file(clock, {.overlap = true})) sound::set_gain(handle, 1.5);
}
}

double minutes_to_gift() {
    return (global::gift_button_time_struct.data.next_open_time - device::now()) / device::a_minute;
}

void obj_daily_rewards_v2_gift_button::create() {
    Base::create();
    need_attention = false;
    look_at_clock();
    if (is_ready()) face_.without_clock();
}

void obj_daily_rewards_v2_gift_button::stay_by_home(Point from_there) {
    home_ = first<obj_home>();
    my_sc_new = gift_size;
    scale_me(1);
    from_home_ = from_there;
    end_step();
}

void obj_daily_rewards_v2_gift_button::look_at_clock() {
    looked_in_ = second / 2;
    auto& timer = global::gift_button_time_struct;
    timer.get_progress(); // a clock that was set back may have made the wait too long
    face_.show(minutes_to_gift(), timer.get_ready_time());
    if (is_ready() == need_attention) return;
    need_attention = is_ready();
    if (!is_ready()) return;
    global::daily_events.loot_box_ready();
    call_again();
}

void obj_daily_rewards_v2_gift_button::room_start(bool resumed) {
    Base::room_start(resumed);
    if (resumed) look_at_clock();
}

void obj_daily_rewards_v2_gift_button::step() {
    Base::step();
    if (looked_in_-- <= 0) look_at_clock();
    face_.step();
    if (home_) beckon();
    if (was_tesk_gift_more != due || is_panel_open() || !global::screen_switch_end || global::sm->is_speaking()) return;
    was_tesk_gift_more = said;
    global::sm->play_file("tesk_gift_more", {.voice = true});
}

/// In menus the row of buttons does this.
void obj_daily_rewards_v2_gift_button::beckon() {
    if (!is_ready() || is_one_btn_pressed() || pumps_in_-- > 0) return;
    scale_me(pump_.evaluate(0));
    if (at_least(pump_.curv_pos, 1)) {
        pump_.clear();
        pumps_in_ = 3 * second;
    } else {
        pump_.move();
    }
    glow_.move(true);
}

void obj_daily_rewards_v2_gift_button::end_step() {
    if (home_) move_to(home_->place() + from_home_);
    // While stars fly into the stand-in, that one shows instead.
    alpha = 1;
    for (const auto& doll : all<obj_daily_rewards_v2_gift_button_doll>()) alpha = std::min(alpha, 1 - doll.alpha);
}

void obj_daily_rewards_v2_gift_button::say() { global::sm->play_file("tesk_gift", {.voice = true}); }

void obj_daily_rewards_v2_gift_button::press() {
    if (global::screen_switch_end && !exists<obj_daily_rewards_v2_fly_star>()) Base::press();
}

/// When everything has been won, nothing may call the child to a present any more.
void obj_daily_rewards_v2_gift_button::destroyed() {
    if (!is_active()) clear_pushes();
    Base::destroyed();
}

void obj_daily_rewards_v2_gift_button::open() {
    if (is_ready()) {
        const bool opens = open_present(PresentFrom::gift, after_cards);
        if (opens && was_tesk_gift_more == not_yet) was_tesk_gift_more = due;
        return;
    }
    tick("games/daily_rewards/snd_daily_box_tup_clock");
    if (global::sm->_have_not_inspiration_voice()) return;
    global::sm->_stop_voice();
    global::sm->play_file("daily_not_ready", {.voice = true});
}

void obj_daily_rewards_v2_gift_button::draw() const {
    face_.draw(placement(), alpha, home_ && is_ready() ? glow_.evaluate(1) : 0);
    if (need_attention) draw_attention();
}
