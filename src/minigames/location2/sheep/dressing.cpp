// Vain sheep: each thinks of a jewel, gets it from the bar and steps aside; in the end they all parade.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/view.h"
#include "framework/controller.h"
#include "framework/props.h"
#include "framework/slot_bar.h"

namespace {
constexpr GameFolder folder{"games/tesk_2/sheep/mini2/", "game/tesk_2/sheep/mini2/"};
constexpr int jewels = 12;

struct obj_dress_bar : Object<obj_dress_bar, obj_slot_bar> {
    void create() override;
};

struct obj_dress : Object<obj_dress, obj_dragable> { // a jewel
    bool disapear = false;                           // it has been given away

    void create() override;
    void step() override;
    bool may_take() const override;
    void drag() override;
};

struct obj_sheep_mini2 : Object<obj_sheep_mini2> {
    int wanted_item = -1; // the jewel that it thinks of, and later wears
    bool setted = false;  // it is wearing the jewel

    bool waits() const { return skeleton().animation() == "idle" && !setted && wanted_item >= 0; }
    void take(obj_dress&);
    void refuse();
    void parade(int after_steps) { alarm[0] = after_steps; }
    bool is_back() const { return state_ == back; }

    void create() override;
    void step() override;
    void on_alarm(int) override;
    void path_end() override;

  private:
    enum { here, going_aside, aside, parading, back } state_ = here;
    void walk_to(double where);
};

struct obj_controller_sheep_game2 : Object<obj_controller_sheep_game2, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 5;
        holds_win = true; // until the parade is over
        fresh_start();
        say("sheep_g2");
    }
    void fresh_start() override {
        destroy_all<obj_dress>();
        destroy_all<obj_dress_bar>();
        destroy_all<obj_sheep_mini2>();
        ::create<obj_dress_bar>(room_width / 2, room_height - 72, buttons_depth + 10);
        next_sheep();
    }
    void next_sheep() {
        const double nearest = exists<obj_sheep_mini2>() ? last<obj_sheep_mini2>()->depth : -10;
        ::create<obj_sheep_mini2>(room_width / 2, 0.55 * room_height, nearest - 1);
    }
    void success() override {
        Base::success();
        if (!level_done()) return; // the next sheep comes once this one steps aside
        int turn = 1;
        for (auto& sheep : all<obj_sheep_mini2>()) {
            sheep.parade(45 * (turn == 1 ? 6 : turn)); // the first one brings up the rear
            ++turn;
        }
    }

    Hint idle_hint() override {
        for (auto& sheep : all<obj_sheep_mini2>())
            for (auto& dress : all<obj_dress>())
                if (sheep.waits() && dress.frame == sheep.wanted_item && !dress.disapear)
                    return {.gesture = Hint::drag, .from = dress, .to = sheep.bounds().middle(), .carries = true};
        return {};
    }
};
const MinigameRoom rm_sheep_game2{"rm_sheep_game2", "sheep", 2, [] { create<obj_controller_sheep_game2>(0, 0); }};

// --- the bar ----------------------------------------------------------------------------------------------------
void obj_dress_bar::create() {
    set_picture(folder.picture("spr_sheep_mini2_dress_bar"));
    for (int n = 1; n <= 5; ++n) slots.push_back({bounds().left + 95 * n, y});
    bring = [this](int jewel, Point slot) -> obj_dragable& {
        auto& dress = ::create<obj_dress>(slot.x, slot.y, depth - 1);
        dress.frame = jewel;
        return dress;
    };
    std::vector<int> all_jewels(jewels);
    for (int n = 0; n < jewels; ++n) all_jewels[n] = n;
    fill(all_jewels);
}

void obj_dress::create() {
    set_picture(load_sprite("sprites/obj_dress.png"));
    frame_speed = 0;
    alpha = 0;
    const Box box = picture().box();
    hit_box = {box.left - 15, box.top - 7.5, box.right + 15, box.bottom + 7.5};
    spd = a_step(35);
}
void obj_dress::step() {
    if (disapear && obj_disapear(*this, 0.15)) return destroy(*this);
    if (!disapear) appear_obj(*this, 0.15);
    // A finger that was there before the sheep gets the jewel as soon as the sheep can take it.
    if (is_held() && !mouse_down && can_drag && may_take()) give(mt_devId_p, *this);
    Base::step();
}
/// Not while the sheep is walking in or enjoying its jewel.
bool obj_dress::may_take() const {
    const auto motion = last<obj_sheep_mini2>()->skeleton().animation();
    return at_least(alpha, 1) && (motion == "idle" || motion == "sadness");
}
void obj_dress::drag() {
    for (auto& sheep : all<obj_sheep_mini2>()) {
        if (!sheep.waits() || !touches(*this, sheep)) continue;
        if (frame == sheep.wanted_item) return sheep.take(*this);
        sheep.refuse();
        return move_back();
    }
}

// --- the sheep --------------------------------------------------------------------------------------------------
void obj_sheep_mini2::create() {
    set_picture(folder.picture("jewelry"));
    play_then("input", [this] { skeleton().play("idle"); });
}
void obj_sheep_mini2::step() {
    auto& bar = *first<obj_dress_bar>();
    if (wanted_item < 0 && bar.is_full()) {
        const auto offered = bar.shown();
        wanted_item = int(choose_from(offered)->frame);
    }
    if (wanted_item >= 0) skeleton().set_skin((setted ? "jewelry_" : "contour_") + std::to_string(wanted_item));
    const bool is_unseen = state_ == aside || state_ == back;
    if (!is_unseen && skeleton().passed(1)) folder.play("jewelry_{}", skeleton().animation());
}
void obj_sheep_mini2::refuse() {
    play_then("sadness", [this] { skeleton().play("idle"); });
}
void obj_sheep_mini2::take(obj_dress& dress) {
    setted = true;
    dress.let_go();
    dress.can_drag = false;
    dress.disapear = true;
    first<obj_dress_bar>()->give_away(dress);
    play_then("care", [this] {
        state_ = going_aside;
        walk_to(view_box().left - 300);
        if (!minigame()->level_done()) first<obj_controller_sheep_game2>()->next_sheep();
    });
    minigame()->success();
}

// --- the parade -------------------------------------------------------------------------------------------------
void obj_sheep_mini2::walk_to(double where) {
    xscale = where < x ? 1 : -1;
    skeleton().play("walking");
    follow(Path({{place()}, {{where, y}}}), 10);
}
void obj_sheep_mini2::on_alarm(int) {
    if (state_ == aside) {
        state_ = parading;
        walk_to(view_box().right + 300);
    } else {
        alarm[0] = 1; // it is still stepping aside
    }
}
void obj_sheep_mini2::path_end() {
    state_ = state_ == going_aside ? aside : back;
    for (const auto& sheep : all<obj_sheep_mini2>())
        if (!sheep.is_back()) return;
    minigame()->win_now();
}
}
