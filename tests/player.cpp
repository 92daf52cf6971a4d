// Turns hints into fingers.
#include "player.h"

#include "core/languages.h"
#include "core/navigation.h"
#include "engine/graphics/draw.h"
#include "framework/help_hand.h"
#include "framework/win_show/win_show.h"

Point Player::beside(Point p) const {
    return {p.x + random_real(-manner_.slips, manner_.slips), p.y + random_real(-manner_.slips, manner_.slips)};
}

bool Player::follow() {
    const auto* hand = first<obj_all_help>();
    const auto shows = [&] {
        hand = first<obj_all_help>();
        if (hand && !manner_.waits) first<obj_all_help>()->hurry(10);
        return (hand && hand->hint()) || exists<obj_controller_reward_show>();
    };
    if (!game_.until(shows, 20 * 60) || !hand || !hand->hint()) return false;
    const Hint hint = manner_.means ? manner_.means(*hand->hint()) : *hand->hint();
    if (manner_.waits) game_.steps(60);
    if (manner_.copies && (hint.carries || hint.brings))
        game_.until([&] { return !hand->hint() || distance(hand->place(), hint.from.now()) > 40; }, 100);
    if (hint) act(hint);
    return true;
}

void Player::lead(const Spot& to) {
    const int pace = 20 * manner_.slowness;
    if (manner_.meanwhile) manner_.meanwhile();
    game_.drag(beside(to.now()), pace);
}

void Player::act(const Hint& hint) {
    game_.press(beside(hint.from.now()));
    game_.steps(2);
    if (hint.gesture == Hint::double_tap) {
        game_.release();
        game_.steps(6);
        game_.press(beside(hint.from.now()));
        game_.steps(2);
    }
    if (hint.gesture == Hint::hold) game_.until([&] { return !hint.from; }, 3 * 60);
    const int times = hint.gesture == Hint::rub ? 6 : 1;
    for (int n = 0; n < times && (hint.gesture == Hint::drag || hint.gesture == Hint::rub); ++n) {
        if (n) lead(hint.from);
        for (const Point p : hint.by_way_of) lead(p);
        if (hint.to) lead(hint.to);
    }
    game_.release();
    game_.steps(2);
}

bool Player::win(int most_steps, const std::function<void()>& after_each) {
    const auto begin = world::now();
    while (world::now() - begin < std::uint64_t(most_steps)) {
        if (exists<obj_controller_reward_show>()) return true;
        follow();
        if (after_each) after_each();
        if (game_.until([] { return exists<obj_controller_reward_show>(); }, 60)) return true;
    }
    return false;
}

// --- in step with the hand --------------------------------------------------------------------------------------

bool Copycat::hand_presses() const {
    const auto* hand = first<obj_all_help>();
    if (!hand || !hand->hint()) return false;
    const bool taps = hand->hint()->gesture == Hint::tap || hand->hint()->gesture == Hint::double_tap;
    return taps ? hand->skeleton().frame() >= 17 : hand->skeleton().animation() != "action_2_0";
}

void Copycat::go_on() {
    constexpr int a_leg = 20; // steps
    if (doing_.gesture == Hint::hold && doing_.from && held_ < 3 * 60) return;
    if (held_ % a_leg != 0) return;
    if (way_.empty() || !way_.back()) {
        game_.release();
        held_ = -1;
        return;
    }
    game_.drag(way_.back().now(), a_leg);
    held_ += a_leg - 1;
    way_.pop_back();
}

void Copycat::step() {
    const bool presses = hand_presses();
    waits_ = waits_ && presses;
    if (held_ < 0 && presses && !waits_) {
        doing_ = *first<obj_all_help>()->hint();
        way_.assign(doing_.by_way_of.rbegin(), doing_.by_way_of.rend());
        if (doing_.to) way_.insert(way_.begin(), doing_.to);
        game_.press(first<obj_all_help>()->place());
        held_ = 0;
        waits_ = true;
    }
    game_.steps();
    if (held_ >= 0) ++held_, go_on();
}

namespace {
/// A point of the screen as the room shows now, in hundredths.
Point anywhere(double from, double to) {
    const double across = random_real(from, to), down = random_real(from, to);
    return {mix(camera().left, camera().right, across / 100), mix(camera().top, camera().bottom, down / 100)};
}
}

void play_like_a_monkey(Headless& game, std::string_view room, int steps) {
    const auto end = world::now() + steps;
    while (world::now() < end) {
        const int finger = random_int(0, 4);
        const Point here = anywhere(-2, 102);
        game.press(here, finger);
        game.steps(random_int(1, 6));
        if (one_in(2)) game.drag(anywhere(0, 100), random_int(2, 40), finger);
        if (!one_in(5)) game.release(finger); // sometimes a finger stays
        game.steps(one_in(20) ? 300 : random_int(1, 20));
        if (one_in(60)) game.back();
        if (one_in(200)) global::locale = choose_from(global::lang_list);
        if (one_in(100)) pause_window(), game.steps(30), leave_pause();
        // Through Home or Next it may get anywhere. It comes back once the bushes have opened.
        const auto* bushes = first<obj_screan_switcher>();
        if (current_room() && current_room()->name != room && (!bushes || !bushes->swetching()) && one_in(10))
            game.go_to(room);
    }
    for (int finger = 0; finger < 5; ++finger) game.release(finger);
    global::locale = "en";
    game.steps();
}
