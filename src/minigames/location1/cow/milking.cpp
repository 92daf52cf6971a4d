// Milking the cow: each squeeze of a teat drops milk into the bowl, which slowly fills.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/view.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"
#include "minigames/location1/cow/cow.h"

namespace {
constexpr GameFolder folder{"games/cow/mini2/spr_cow_mini2_", "game/snd_cow_mini2_"};

constexpr double hurried = 2; // speed of a squeeze while another teat waits

/// Where a finger squeezes it and where its drops begin, relative to the cow.
struct Teat {
    std::string_view squeeze;
    Box zone;
    Point drop;
};
constexpr Teat teats[] = {
    {"1", {-206.75, -15, -107.5, 102}, {-157, 122}},
    {"2", {-106.5, -10, -30, 100}, {-68, 120}},
    {"3", {10, -7, 77.5, 95}, {44, 115}},
    {"4", {77.5, -10, 173.5, 100}, {126, 120}},
};

/// A tap squeezes a teat, and so does stroking onto one; a finger that stays put gives two drops and no more.
/// Quick taps are all milked, one after the other, and she hurries.
struct obj_milk_cow : Object<obj_milk_cow, obj_cow> {
    void create() override;
    void global_press() override;
    void global_release() override { mouse_down_ = false; }
    void step() override;
    bool is_ready() const { return state_ == ready; }
    /// Somebody touches her elsewhere: she looks round and moos, and her udder and tail swing.
    void greet();

  private:
    const Teat* touched() const;
    void squeeze(const Teat&);
    void on_alarm(int) override;

    enum { ready, squeezed, resting } state_ = ready;
    bool mouse_down_ = false;    // a finger that came down while she was ready
    bool on_teat_ = false;       // that finger has already milked the teat under it
    const Teat* next_ = nullptr; // tapped meanwhile
};

struct obj_milkdrop : Object<obj_milkdrop> {
    void create() override;
    void step() override;
};

struct obj_milk : Object<obj_milk> {
    int milkdrop_count = 0;

    void create() override;
    void step() override;
    void take_drop();
};

struct obj_controller_cow_game2 : Object<obj_controller_cow_game2, obj_parrent_game_controller> {
    Ref<obj_milk_cow> cow_inst;
    Ref<obj_milk> milk_inst;

    void create() override {
        Base::create();
        max_progress = 12;

        auto& cow = create_instance_percents_position<obj_milk_cow>(50, 40, -20);
        cow_inst = cow;
        cow.xscale = global::view_width / 1023; // the picture's width
        auto& shadow = put_decor(folder.picture("shadow"), cow.place() + Point{0, 163}, -19);
        shadow.xscale = global::view_width / shadow.width();
        auto& tail = put_decor(folder.picture("tail"), view_point(95, 0), -21);
        for (Instance* part : {static_cast<Instance*>(&cow), static_cast<Instance*>(&tail)})
            has_manners(*part, {.touched = [&cow, &tail] { cow.greet(), nudge(tail); }});
        const Point bowl = cow.place() + Point{0, 0.45 * global::view_height + global::view_delta_h};
        put_decor(folder.picture("washbowl"), bowl, -20);
        milk_inst = ::create<obj_milk>(bowl.x, bowl.y - 27, -21);
        say("g3_cow_milk");
    }

    void fresh_start() override {
        destroy_all<obj_milkdrop>();
        milk_inst->milkdrop_count = 0;
    }

    Hint idle_hint() override { return cow_inst->is_ready() ? Hint{.from = Spot(*cow_inst, {40, 50})} : Hint{}; }
};
const MinigameRoom rm_cow_game2{"rm_cow_game2", "cow", 2, [] { create<obj_controller_cow_game2>(0, 0); },
                                Banner::middle_top};

void obj_milk_cow::create() {
    set_picture(load_sprite("sprites/cow/mini2/spr_cow_mini2_cow.json"));
    skeleton().play("Idle");
    mt_global = true;
}

void obj_milk_cow::greet() {
    if (next_) return; // that was no greeting
    moo();
    if (is_ready()) play_then("Moo", [this] { skeleton().play("Idle"); });
}

const Teat* obj_milk_cow::touched() const {
    for (const Teat& teat : teats)
        if (teat.zone.has(finger() - place())) return &teat;
    return nullptr;
}

void obj_milk_cow::global_press() {
    mouse_down_ = is_ready();
    on_teat_ = false;
    const Teat* teat = touched();
    if (!teat) return;
    if (mouse_down_) return squeeze(*teat);
    next_ = teat;
    skeleton().speed = hurried;
    if (state_ == resting) alarm[0] = 1;
}
void obj_milk_cow::on_alarm(int) {
    state_ = ready;
    if (next_) squeeze(*std::exchange(next_, nullptr));
}

void obj_milk_cow::step() {
    if (!is_ready() || !mouse_down_) return;
    const Teat* teat = touched();
    if (teat && !on_teat_) squeeze(*teat);
    on_teat_ = teat != nullptr;
}

void obj_milk_cow::squeeze(const Teat& teat) {
    state_ = squeezed;
    first<obj_all_help>()->cancel();
    folder.play_again("milk");
    play_then(teat.squeeze, [this, &teat] {
        state_ = resting;
        alarm[0] = next_ ? 1 : int(0.2 * second);
        skeleton().speed = 1;
        skeleton().play("Idle");
        ::create<obj_milkdrop>(x + teat.drop.x, y + teat.drop.y, -22);
    });
}

void obj_milkdrop::create() {
    set_picture(folder.picture("milkdrop"));
    alpha = 0;
}
void obj_milkdrop::step() {
    y += 4;
    auto& milk = *first<obj_milk>();
    const bool lands = y > milk.y;
    if (!lands && !exists<obj_controller_reward_show>()) {
        appear_obj(*this, 0.25);
        return;
    }
    if (!obj_disapear(*this, 0.2)) return;
    if (lands) milk.take_drop();
    destroy(*this);
}

void obj_milk::create() {
    set_picture(load_sprite("sprites/spr_cow_mini2_milk.png"));
    frame_speed = 0;
    alpha = 0;
}
void obj_milk::take_drop() {
    ++milkdrop_count;
    minigame()->success();
}
/// It appears with the fourth drop and rises with the eighth and the twelfth.
void obj_milk::step() {
    const int level = std::min(milkdrop_count / 4, 3);
    if (level == 0) {
        obj_disapear(*this);
        return;
    }
    frame = level - 1;
    appear_obj(*this);
}
}
