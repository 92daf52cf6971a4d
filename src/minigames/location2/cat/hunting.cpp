// Mice peep out of their holes. The child taps one, and the cat carries it into the cage.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/touch.h"
#include "core/view.h"
#include "framework/controller.h"
#include "framework/help_hand.h"
#include "minigames/location2/cat/cat.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/tesk_2/cat/mini2/", "game/tesk_2/cat/mini_game2/"};
constexpr Point holes[] = {{165, 270}, {254, 186}, {264, 338}, {573, 185}, {795, 300}, {935, 262}};

/// Its pictures already show it at its own hole, so it always stands in the middle of the room.
struct obj_mouse : Object<obj_mouse, mtObj> {
    int this_index = 0; // number of its hole
    bool is_caught = false;
    bool goes_first = false; // it peeps out at once, to show the child what the game is about

    void live_in(int hole);
    bool is_out() const { return !is_caught && skeleton().animation() == "idle"; }
    /// In its hole or on its way in, or gone since the cat took it.
    bool hides() const { return skeleton().animation() == "action_1" || at_most(alpha, 0); }
    /// Stays out while the hand points at it.
    void stay() { alarm[hide] = -1, skeleton().play("idle"); }
    void vanish();
    void step() override;
    void press() override;
    bool touchable_unseen() const override { return true; }
    void on_alarm(int) override;
    void animation_end(std::string_view name, int) override;
    /// Steps until it peeps out; empty while it is doing something else.
    std::optional<int> hides_for() const { return alarm[peep] > 0 ? std::optional<int>(alarm[peep]) : std::nullopt; }
    void peep_soon() { alarm[peep] = std::min<int>(alarm[peep], second / 2); }

  private:
    enum { hide, peep };
    void hide_now(double from_frame = 0);
    void be_caught();
    bool is_next_ = false; // it was touched, and stays until the cat has time for it
};

struct obj_cat_mini2_cage_fr : Object<obj_cat_mini2_cage_fr> {
    void create() override;
    void close();
};
struct obj_cat_mini2_cage_bck : Object<obj_cat_mini2_cage_bck> {
    void create() override;
};
struct obj_cat_mini2_cage_mouse : Object<obj_cat_mini2_cage_mouse> {
    void come_in(int mouse);
};

struct obj_hunting_cat : Object<obj_hunting_cat, obj_cat> {
    Ref<obj_mouse> mouse_caught_ind;

    bool rests() const { return skeleton().animation() == "idle"; }
    void pounce_on(obj_mouse&);
    void rest() { skeleton().keep_playing("idle"); }
    void create() override;
    void end_step() override;
    void animation_end(std::string_view name, int) override;

  private:
    void put_into_cage();
    int carries_ = 0; // the number of the mouse
};

struct obj_controller_cat_game2 : Object<obj_controller_cat_game2, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 8;
        put_decor(folder.picture("bg_1"), room_middle);
        ::create<obj_hunting_cat>(room_middle.x, room_middle.y, buttons_depth + 10);
        ::create<obj_cat_mini2_cage_fr>(500, 300, buttons_depth + 12);
        ::create<obj_cat_mini2_cage_bck>(500, 300, buttons_depth + 14);
        for (int n = 0; n < int(std::size(holes)); ++n)
            ::create<obj_mouse>(room_middle.x, room_middle.y, -1).live_in(n);
        any_one<obj_mouse>()->goes_first = true;
        say("cat_g2");
    }
    void fresh_start() override {
        destroy_all<obj_cat_mini2_cage_mouse>();
        first<obj_hunting_cat>()->rest();
    }
    /// There is always a mouse to look at: when all of them hide, the next one hurries.
    void step() override {
        Base::step();
        obj_mouse* first_out = nullptr;
        for (auto& mouse : all<obj_mouse>()) {
            const auto wait = mouse.hides_for();
            if (!wait && !mouse.is_caught) return;
            if (wait && (!first_out || *wait < *first_out->hides_for())) first_out = &mouse;
        }
        if (first_out && !level_done()) first_out->peep_soon();
    }
    Hint idle_hint() override {
        const bool can_catch = first<obj_hunting_cat>()->rests();
        for (auto& mouse : all<obj_mouse>())
            if (can_catch && mouse.is_out()) {
                mouse.stay();
                return {.from = Spot(mouse, holes[mouse.this_index] - room_middle)};
            }
        first<obj_all_help>()->hurry(second / 4);
        return {};
    }
};
const MinigameRoom rm_cat_game2{"rm_cat_game2", "cat", 2, [] { create<obj_controller_cat_game2>(0, 0); }};

// --- a mouse: hidden, peeping out, out, hiding --------------------------------------------------------------------
void obj_mouse::live_in(int hole) {
    this_index = hole;
    set_picture(load_sprite(fmt::format("sprites/spr_cat_mini2_mouse{}.json", hole)));
    hit_box = Box::around(holes[hole] - room_middle, 110, 124);
    constexpr double unseen = 13;
    hide_now(unseen);
}
void obj_mouse::hide_now(double from_frame) {
    skeleton().speed = 1;
    skeleton().play("action_1");
    skeleton().set_frame(from_frame);
}
void obj_mouse::animation_end(std::string_view name, int) {
    if (name == "action_0") {
        skeleton().play("idle");
    } else if (name == "idle") {
        if (!is_next_) alarm[hide] = second;
    } else {
        skeleton().speed = 0;
        alarm[peep] = std::exchange(goes_first, false) ? second : random_real(1, 14) * second;
    }
}
void obj_mouse::on_alarm(int which) {
    if (which == hide) return hide_now();
    alpha = 1;
    skeleton().speed = 1;
    skeleton().play("action_0");
    folder.play("mini_game4");
}
void obj_mouse::step() {
    if (!first<obj_hunting_cat>()->rests()) return;
    if (is_next_ && is_out()) return be_caught();
    if (!is_caught) return;
    is_caught = false;
    alarm[peep] = random_int(0, 10) * second;
}
/// Children touch it as soon as they see it, so the cat may still be busy, and the mouse on its way out.
void obj_mouse::press() {
    folder.play_again("mini_game4"); // also from inside its hole
    if (is_caught || hides() || minigame()->level_done()) return;
    is_next_ = true;
    alarm[hide] = -1;
}
void obj_mouse::be_caught() {
    is_next_ = false;
    if (minigame()->level_done()) return void(alarm[hide] = second);
    is_caught = true;
    alarm[hide] = -1;
    first<obj_hunting_cat>()->pounce_on(*this);
}
void obj_mouse::vanish() {
    alpha = 0;
    skeleton().play("action_0");
    skeleton().speed = 0;
}

// --- the cat ----------------------------------------------------------------------------------------------------
void obj_hunting_cat::create() {
    Base::create();
    set_picture(folder.picture("cat_0"));
    rest();
}
void obj_hunting_cat::pounce_on(obj_mouse& mouse) {
    mouse_caught_ind = mouse;
    carries_ = mouse.this_index;
    skeleton().speed = 2;
    play_then(fmt::format("action_{}", mouse.this_index), [this] { put_into_cage(); });
    folder.play_again("mini_game2");
}
void obj_hunting_cat::end_step() {
    constexpr double paws_on_it = 20;
    if (!mouse_caught_ind || rests() || !skeleton().passed(paws_on_it)) return;
    mouse_caught_ind->vanish();
    mouse_caught_ind = {};
}
void obj_hunting_cat::put_into_cage() {
    skeleton().speed = 1;
    folder.play("mini_game3");
    play_then("action_7", [this] { rest(); });
    const auto& cage = *first<obj_cat_mini2_cage_fr>();
    ::create<obj_cat_mini2_cage_mouse>(cage.x, cage.y, cage.depth + 1).come_in(carries_);
    first<obj_cat_mini2_cage_fr>()->close();
}
void obj_hunting_cat::animation_end(std::string_view name, int) {
    if (name == "idle" || name == "action_7") folder.play("mini_game6");
}

// --- the cage ---------------------------------------------------------------------------------------------------
void obj_cat_mini2_cage_fr::create() {
    set_picture(load_sprite("sprites/obj_cat_mini2_cage_fr.json"));
    xscale = yscale = 0.9;
    skeleton().play("idle");
}
void obj_cat_mini2_cage_fr::close() {
    folder.play("mini_game5");
    play_then("action_0", [this] {
        skeleton().play("idle");
        minigame()->success();
    });
}
void obj_cat_mini2_cage_bck::create() {
    set_picture(load_sprite("sprites/obj_cat_mini2_cage_bck.png"));
    xscale = yscale = 0.9;
}
/// Side by side in two rows, so that the child can see how many there are.
void obj_cat_mini2_cage_mouse::come_in(int mouse) {
    constexpr int kinds = 5; // the last mouse looks like the first
    set_picture(load_sprite(fmt::format("sprites/spr_cat_mini2_cage_mouse{}.json", mouse % kinds)));
    xscale = yscale = 0.9;
    const int before = count<obj_cat_mini2_cage_mouse>() - 1, row = before / 4;
    move_to(place() + Point{-81.0 + 54 * (before % 4), row ? 132.0 : 86.0});
    depth -= 0.05 * before;
    play_then("action_0", [this] { skeleton().play("idle"); });
}
}
