// Hide and seek: the chameleon hides behind one of nine things in its room, and the other things respond to taps, too.
#include "assets/loaders.h"
#include "core/developer.h"
#include "core/navigation.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/controller.h"
#include "framework/help_hand.h"
#include "framework/looks.h"

#include <algorithm>
#include <fmt/format.h>
#include <vector>

namespace {
constexpr int hiding_places = 9, first_place = 9; // things 9 to 17 are good to hide behind

/// The area in which a tap means a certain thing. Some things have two.
struct Zone {
    Point at;
    double left, right, top, bottom; // relative to `at`
    int ind;

    bool has(Point p) const { return Box{at.x + left, at.y + top, at.x + right, at.y + bottom}.has(p); }
};
constexpr Zone zones[] = {
    {{271, 251}, -22, 56, -77, 58, 0},  {{737, 540}, -146, 275, -37, 30, 1},  {{217, 239}, -35, 27, -63, 70, 2},
    {{96, 525}, -30, 31, -45, 35, 3},   {{53, 139}, -55, 49, -138, 86, 4},    {{216, 515}, -37, 43, -39, 49, 5},
    {{694, 463}, -80, 78, -39, 35, 6},  {{575, 264}, -39, 50, -28, 49, 7},    {{506, 426}, -46, 54, -48, 47, 9},
    {{154, 425}, -53, 90, -36, 51, 10}, {{732, 223}, -103, 118, -38, 89, 11}, {{169, 160}, -60, 70, -127, 58, 12},
    {{414, 233}, -65, 60, -56, 63, 13}, {{876, 166}, -71, 99, -65, 23, 14},   {{735, 146}, -53, 66, -25, 35, 15},
    {{527, 186}, -43, 52, -33, 48, 17}, {{718, 344}, -85, 85, -29, 27, 11},   {{596, 346}, -58, 48, -27, 29, 8},
    {{609, 395}, -30, 33, -20, 10, 8},  {{873, 364}, -97, 93, -58, 73, 16},   {{876, 480}, -100, 126, -30, 24, 1},
    {{504, 358}, -28, 30, -10, 18, 9},
};

/// The whole room in one skeleton: the chameleon on track 1, the responses of the things on the tracks behind it.
struct obj_chameleon_mini2_room : Object<obj_chameleon_mini2_room, mtObj> {
    void search_hide_place();
    /// Called when the thing is tapped.
    void check_position(int ind);
    bool is_waiting() const { return state_ == waiting; }
    int hide_id() const { return first_place + place_now_; }

    void create() override;
    void press() override;
    void key(input::Key) override;
    void step() override { skeleton().speed = first<obj_screan_switcher>()->swetching() ? 0 : 1; }
    void animation_event(std::string_view name, int track) override;

  private:
    static constexpr int chameleon = 1, answers = 2, butterfly = answers + first_place + hiding_places;
    void be_found();
    void answer(int ind);
    bool touches_dancer() const;
    void tumble(); // the butterfly does, when a finger comes near
    sound::Handle play(std::string_view what, int n) const;

    enum { hiding, waiting, found, dancing } state_ = hiding;
    int place_now_ = -1;
    std::vector<int> last_hides_; // at most three
};

struct obj_controller_chameleon_game2 : Object<obj_controller_chameleon_game2, obj_parrent_game_controller> {
    Ref<obj_chameleon_mini2_room> scene;

    void create() override {
        Base::create();
        max_progress = 9;
        win_delay = 5 * second; // only the first win takes so long
        scene = ::create<obj_chameleon_mini2_room>(512, 287.5, -1000);
        say("chameleon_g2");
    }
    void fresh_start() override {
        win_delay = 1.5 * second;
        scene->search_hide_place();
    }
    std::string background() const override { return {}; }
    Hint idle_hint() override {
        if (scene->is_waiting())
            for (const Zone& zone : zones)
                if (zone.ind == scene->hide_id()) return {.gesture = Hint::double_tap, .from = zone.at};
        first<obj_all_help>()->hurry(1);
        return {};
    }
};
const MinigameRoom rm_chameleon_game2{"rm_chameleon_game2", "chameleon", 2,
                                      [] { create<obj_controller_chameleon_game2>(0, 0); }, Banner::middle_top};

void obj_chameleon_mini2_room::create() {
    set_picture(load_sprite("games/tesk_4/chameleon/mini2/chameleon_room.json"));
    hit_box = Box::around({}, 2110, 2110);
    skeleton().play("idle");
    search_hide_place();
}

void obj_chameleon_mini2_room::search_hide_place() {
    std::vector<int> free;
    for (int n = 0; n < hiding_places; ++n)
        if (std::find(last_hides_.begin(), last_hides_.end(), n) == last_hides_.end()) free.push_back(n);
    place_now_ = choose_from(free);
    last_hides_.push_back(place_now_);
    if (last_hides_.size() > 3) last_hides_.erase(last_hides_.begin());
    state_ = hiding;
    skeleton().hold_at_end(true, chameleon);
    skeleton().play(fmt::format("action_{}_", place_now_), chameleon);
}

void obj_chameleon_mini2_room::press() {
    if (distance(finger(), bone_place(*this, "butterfly")) < 45) tumble();
    // The shape of the skeleton is just the part of the chameleon that peeps out.
    if (state_ == waiting && skeleton().covers(placement(), finger())) return be_found();
    if (state_ == dancing && touches_dancer()) return void(play("action", place_now_));
    for (const Zone& zone : zones)
        if (zone.has(finger())) check_position(zone.ind);
}

void obj_chameleon_mini2_room::check_position(int ind) {
    if (state_ == waiting && ind == hide_id())
        be_found();
    else if (state_ == waiting || state_ == dancing)
        answer(ind);
}

/// From the top of its head down to its feet.
bool obj_chameleon_mini2_room::touches_dancer() const {
    return skeleton().bounds(placement()).with(bone_place(*this, "hider")).has(finger());
}

void obj_chameleon_mini2_room::be_found() {
    state_ = found;
    play_then(
        fmt::format("action_{}", place_now_), [this] { search_hide_place(); }, chameleon);
    play("action", place_now_);
    minigame()->success();
}

void obj_chameleon_mini2_room::answer(int ind) {
    const int track = answers + ind;
    if (!skeleton().animation(track).empty()) return void(global::sm->play_file("game/snd_thing_touched"));
    play_then(
        fmt::format("empty_{}", ind), [this, track] { skeleton().stop(track); }, track);
    play("empty", ind);
}

void obj_chameleon_mini2_room::tumble() {
    if (!skeleton().animation(butterfly).empty()) return;
    play_then(
        "tumble", [this] { skeleton().stop(butterfly); }, butterfly);
    const int like_leaves = 16;
    sound::set_pitch(play("empty", like_leaves), 1.6);
}

sound::Handle obj_chameleon_mini2_room::play(std::string_view what, int n) const {
    return global::sm->play_file(fmt::format("games/tesk_4/chameleon/mini2/snd_chameleon_game2_{}_{}", what, n),
                                 {.overlap = true});
}

/// Developers can make it hide somewhere else at once.
void obj_chameleon_mini2_room::key(input::Key key) {
    if (is_developer() && key == input::Key::alt) search_hide_place();
}

void obj_chameleon_mini2_room::animation_event(std::string_view name, int) {
    if (name == "action_") state_ = waiting;
    if (name != "action") return;
    if (!minigame()->level_done()) return;
    state_ = dancing;
    skeleton().hold_at_end(false, chameleon);
    skeleton().play(fmt::format("joy_{}", place_now_), chameleon); // it stays in view until the win is celebrated
}
}
