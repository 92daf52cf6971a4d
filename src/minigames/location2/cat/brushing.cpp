// A cat with tangled fur: each tangle takes three or four strokes of the brush.
#include "assets/game_folder.h"
#include "core/navigation.h"
#include "core/rooms.h"
#include "framework/controller.h"
#include "framework/looks.h"
#include "framework/tool.h"
#include "minigames/location2/cat/cat.h"

#include <fmt/format.h>

namespace global {
/// How often the brushed cat has failed to load since the game was started.
static int obj_cat_error_cnt = 0;
}

namespace {
constexpr GameFolder folder{"games/tesk_2/cat/mini1/", "game/tesk_2/cat/mini_game1/"};
constexpr double lying = -24; // the angle of the brush when it lies flat on its stool

/// Moves with one of the cat's bones, and gets smaller with each stroke.
struct obj_wool_ball : Object<obj_wool_ball> {
    int this_id = 0;
    int cnt = 0;                          // strokes so far
    const int max_cnt = random_int(3, 4); // how many it takes
    bool can_action = false;              // the brush has been away, so its next touch is a stroke
    bool is_out() const { return cnt >= max_cnt; }

    void stroke();
    void create() override;
    void step() override;
};

struct obj_brush : Object<obj_brush, obj_tool> {
    LastingSound purring{folder.sound("vuchesuvaem_kisu_idle")};

    void create() override;
    void step() override;
    void drag() override;

  private:
    bool passes(const obj_wool_ball&) const;
};

struct obj_brushed_cat : Object<obj_brushed_cat, obj_cat> {
    void be_glad();
    void create() override;
    void step() override;
    void pose_ready() override;

  private:
    void try_again();
};

struct obj_controller_cat_game1 : Object<obj_controller_cat_game1, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 7;
        holds_win = true; // until the cat has shown how happy she is
        ::create<obj_brushed_cat>(0.45 * room_width, 0.5 * room_height, buttons_depth + 50);
        ::create<obj_brush>(875, 330, buttons_depth + 40);
        fresh_start();
        say("cat_g1");
    }
    void fresh_start() override {
        for (int n = 0; n < int(max_progress); ++n) {
            auto& tangle = ::create<obj_wool_ball>(0, 0, buttons_depth + 45);
            tangle.this_id = n;
            tangle.angle = 80 * n; // so that no two look alike
        }
    }
    void success() override {
        Base::success();
        if (level_done()) first<obj_brushed_cat>()->be_glad();
    }
    Hint idle_hint() override {
        std::vector<Point> tangles;
        for (const auto& tangle : all<obj_wool_ball>())
            if (!tangle.is_out()) tangles.push_back(tangle.place());
        return first<obj_brush>()->shows(tangles);
    }
};
const MinigameRoom rm_cat_game1{"rm_cat_game1", "cat", 1, [] { create<obj_controller_cat_game1>(0, 0); }};

// --- tangles ----------------------------------------------------------------------------------------------------
void obj_wool_ball::create() {
    set_picture(folder.picture("spr_cat_mini1_wool_ball"));
    alpha = 0;
}
void obj_wool_ball::step() {
    constexpr double away = 177;
    if (distance(place(), first<obj_brush>()->place()) > away) can_action = true;
    const double size = is_out() ? 0.4 : 1 - 0.14 * cnt;
    xscale = yscale = mix(xscale, size, 0.2);
    if (!is_out()) {
        appear_obj(*this);
    } else if (obj_disapear(*this)) {
        destroy(*this);
    }
}
void obj_wool_ball::stroke() {
    can_action = false;
    minigame()->helped();
    xscale = yscale = xscale * 1.25; // it bulges under the brush
    if (++cnt < max_cnt) return sound::set_pitch(folder.play_again("stroke"), 0.9 + 0.1 * cnt);
    folder.play("brush");
    minigame()->success();
}

// --- the brush --------------------------------------------------------------------------------------------------
void obj_brush::create() {
    Base::create();
    set_picture(folder.picture("hairbrush"));
    angle = lying;
    spd = a_step(35);
}
void obj_brush::step() {
    Base::step();
    angle = toward_by(angle, mouse_down ? 0 : lying, 4);
    purring.play(true);
}
/// Touches the tangle now, or swept over it since the last step.
bool obj_brush::passes(const obj_wool_ball& tangle) const {
    return touches_exactly(*this, tangle) || touches(tangle.bounds(), {xprevious, yprevious}, place());
}
void obj_brush::drag() {
    const auto met = [this](auto& tangle) { return !tangle.is_out() && tangle.can_action && passes(tangle); };
    for (auto* tangle : nearest_first<obj_wool_ball>(place(), met)) tangle->stroke();
}

// --- the cat ----------------------------------------------------------------------------------------------------
void obj_brushed_cat::create() {
    Base::create();
    set_picture(folder.picture("spr_cat_mini1_cat"));
    skeleton().play("idle");
}
void obj_brushed_cat::step() {
    Base::step();
    if (!has_skeleton()) return try_again();
    const auto& brush = *first<obj_brush>();
    const std::string_view mood = brush.mouse_down && touches(*this, brush) ? "idle_1" : "idle";
    if (!skeleton().animation().starts_with("idle") || skeleton().animation() == mood) return;
    const double frame = skeleton().frame();
    skeleton().play(mood);
    skeleton().set_frame(frame);
}
/// The cat failed to load, and there is nothing to brush without her.
void obj_brushed_cat::try_again() {
    if (global::obj_cat_error_cnt++ < 3) return restart_room();
    global::obj_cat_error_cnt = 0;
    if (const Room* pond = find_room("rm_menu_2")) room_goto_ext(*pond);
}
void obj_brushed_cat::pose_ready() {
    for (auto& tangle : all<obj_wool_ball>())
        tangle.move_to(bone_place(*this, fmt::format("wool_{}", tangle.this_id + 1)));
}
void obj_brushed_cat::be_glad() {
    const std::string how = fmt::format("action_{}", random_int(0, 2));
    folder.play("vuchesuvaem_kisu_{}", how);
    play_then(how, [this] {
        skeleton().play("idle");
        minigame()->win_now();
    });
}
}
