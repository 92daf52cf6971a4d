// The transition, and the pause.
#include "core/navigation.h"

#include "core/at_start.h"
#include "core/blur.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "engine/system/log.h"

#include <optional>

namespace {
constexpr int covered_at = 15;            // the bushes are closed
constexpr int longest_wait = 60 * second; // no advert may keep the screen covered
constexpr auto rustle_sound = "sprites/screan_switch/snd_screan_bushes";

/// What the waiting room gets back, and what happens then.
struct Pause {
    KeptView view;
    const Room* next = nullptr; // a room that was asked for while the pause was opening
    std::function<void()> then;
};
std::optional<Pause> open_pause;

// True at two moments: right after pause_window(), while the room has not been left yet, and when
// play has returned to that room.
bool is_back() { return open_pause && global::last_pause_room && current_room() == global::last_pause_room; }

const AtStart pause_ends{[] {
    world::before_rooms([] {
        // Only the view is given back here; open_pause stays set, so that the second hook still
        // recognises the return.
        if (is_back()) open_pause->view.give_back();
    });
    world::after_rooms([] {
        const Room* kept = global::last_pause_room;
        if (kept && current_room() != kept && !is_held(*kept)) global::last_pause_room = nullptr; // left for good
        if (!is_back()) return;
        // Both markers are cleared before anything runs. Otherwise is_back() would still hold, and
        // room_goto_ext() would merely note the target again instead of going there.
        const Pause over = *std::exchange(open_pause, {});
        global::last_pause_room = nullptr;
        if (auto* pool = first<obj_mtPool>()) pool->enable = true;
        // A callback wins over a noted room, which is then dropped.
        if (over.then)
            over.then();
        else if (over.next)
            room_goto_ext(*over.next);
    });
}};

bool plain_changes() { return is_developer() && input::key_down(input::Key::alt); }
}

bool room_goto_ext(const Room& to) {
    if (is_back()) { // it has not been left yet
        // The latest request wins; pause_ends carries it out on return.
        open_pause->next = &to;
        return true;
    }
    auto* switcher = first<obj_screan_switcher>();
    // Changes out of a pause skip the bushes, as do those without a switcher.
    if (global::last_pause_room || !switcher || plain_changes()) {
        go_to_room(to);
        return true;
    }
    const bool wait = current_room() && interstitials.due(to, *current_room());
    return switcher->switch_screen(to, wait);
}
void go_back_to_menu() {
    const Room* menu = global::last_menu ? global::last_menu : &main_menu();
    if (menu) room_goto_ext(*menu);
}

bool pause_window(const Room* to) {
    const auto* switcher = first<obj_screan_switcher>();
    if (switcher && switcher->swetching()) {
        log_book::note("CANT PAUSE - SWITCH SCREEN");
        return false;
    }
    if (!to) to = find_room("room_pause");
    if (!to || !current_room()) return false;
    if (auto* pool = first<obj_mtPool>()) pool->let_go_of_all();
    global::bg_ads = get_blur_back(128);
    open_pause.emplace();
    global::last_pause_room = current_room();
    hold_and_go_to_room(*to);
    return true;
}

void leave_pause(std::function<void()> then) {
    if (!global::last_pause_room) return;
    // Only noted here: pause_ends runs it once the waiting room is current again.
    if (open_pause) open_pause->then = std::move(then);
    go_to_room(*global::last_pause_room);
}

void obj_screan_switcher::create() {
    persistent = true;
    visible = false;
    set_picture(load_picture("sprites/screan_switch/screan_switch.json"));
}

bool obj_screan_switcher::switch_screen(const Room& to, bool wait) {
    if (state_ == idle) {
        to_ = &to;
        stage_only_ = false;
        wait_ = wait;
        global::screen_switch_end = false;
        interstitials.show_banner(false);
        begin();
        return true;
    }
    if (!global::daily_goto_name.empty()) {
        // Until the screen is covered, a new target replaces the old one; after that it can follow at once.
        if (state_ == covering && to_)
            to_ = &to;
        else
            go_to_room(to);
        return true;
    }
    // A running transition takes one follower, and only when it changes no room itself or the
    // current room allows queueing; otherwise the caller gets false. A later request replaces the
    // earlier one, and its `wait` is lost, since finish() passes false.
    if (!stage_only_ && !room_facts().queues_changes) return false;
    next_ = &to;
    return true;
}

void obj_screan_switcher::fake_switch(std::function<void()> callback) {
    // During a transition the call is ignored, and its callback never runs.
    if (state_ != idle) return;
    // Null tells cover() to open again without a room change.
    to_ = nullptr;
    stage_only_ = true;
    covered_ = std::move(callback);
    begin();
}

void obj_screan_switcher::begin() {
    state_ = covering;
    next_ = nullptr;
    at_ = waited_ = 0;
    visible = true;
    skeleton().speed = 1;
    skeleton().play("action");
    skeleton().hold_at_end(true);
    rustle_ = global::sm->play_file(rustle_sound);
    if (auto* pool = first<obj_mtPool>()) pool->shield(true);
}

void obj_screan_switcher::cover() {
    // Moved out first, so that no later transition runs it again.
    if (const auto callback = std::exchange(covered_, {})) callback();
    state_ = uncovering;
    if (!to_) return;
    if (auto* pool = first<obj_mtPool>()) pool->enable = true;
    go_to_room(*std::exchange(to_, nullptr));
    let_pictures_come_late(true);
    // In this state at_ stands still, and speed 0 freezes the closed bushes until uncover() lets
    // them go on.
    state_ = waiting;
    skeleton().speed = 0;
}

void obj_screan_switcher::room_start(bool) {
    if (!wait_) uncover();
}

void obj_screan_switcher::uncover() {
    if (state_ != waiting) return;
    // Cleared before the check for pictures, so that end_step() keeps trying from now on.
    wait_ = false;
    if (!all_pictures_came() && waited_ < longest_wait) return; // checked again in each step
    let_pictures_come_late(false);
    state_ = uncovering;
    skeleton().speed = 1;
}

void obj_screan_switcher::end_step() {
    if (state_ == idle) return;
    if (sound::playing(rustle_)) sound::resume(rustle_); // even while everything else is paused
    if (state_ == waiting) {
        // After longest_wait steps the screen opens even if pictures are missing or nobody called
        // uncover().
        if (++waited_ < longest_wait) {
            if (!wait_) uncover();
            return;
        }
        uncover();
        sound::resume_all();
    }
    ++at_;
    if (state_ == covering && at_ >= covered_at) cover();
    // At least 30 steps, so that a short animation still leaves as many for opening as for
    // closing: 20 frames end at step 30, 50 frames at step 50.
    const int length = std::max(skeleton().frames(), 2 * covered_at);
    if (state_ == uncovering && at_ >= length) finish();
}

void obj_screan_switcher::finish() {
    // Idle must come first: switch_screen() below starts a new transition only from that state,
    // and begin() then raises the shield again.
    state_ = idle;
    visible = false;
    global::screen_switch_end = true;
    if (auto* pool = first<obj_mtPool>()) pool->shield(false);
    if (next_) switch_screen(*std::exchange(next_, nullptr), false);
}

void obj_screan_switcher::draw_screen() const {
    draw_skeleton(skeleton(), {global::view_width / 2, global::view_height / 2});
}
