// A soft nest for the ducklings: the child drags hay and cloths into it until they are happy.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/props.h"

namespace {
constexpr double nest_depth = buttons_depth + 20;
constexpr int hay = 6, rags = 2;

/// The ducklings in it wait until everything is there.
struct obj_duck_mini2_nest : Object<obj_duck_mini2_nest> {
    void empty_it();
    /// Each piece makes them happy for a moment, the last one for good.
    void be_pleased();
    void rejoice();

    void create() override;
    void step() override { peeping_.play(skeleton().animation().starts_with("idle")); }
    void on_alarm(int) override { minigame()->win_now(); }

  private:
    LastingSound peeping_{"game/tesk_2/duck/duckling_idle"};
};

/// Something soft. As soon as it touches the nest it flies in by itself, and then shows as a part of the nest.
struct obj_nest_lining : Object<obj_nest_lining, obj_dragable> {
    void create() override { spd = a_step(35); }
    void drag() override;
    bool released() override;
    void step() override;

  private:
    void go_in();
    virtual void lie_in(Skeleton& nest) = 0;
    virtual double growth() const = 0; // per step, on its way in
    bool goes_in_ = false;
};

struct obj_duck_hey : Object<obj_duck_hey, obj_nest_lining> {
    void create() override;
    bool may_take() const override;

  private:
    void lie_in(Skeleton& nest) override;
    double growth() const override { return 0.05; }
};

struct obj_rag : Object<obj_rag, obj_nest_lining> {
    std::string_view color = "red";

    void create() override;
    bool may_take() const override;

  private:
    void lie_in(Skeleton& nest) override;
    double growth() const override { return 0.02; }
};

struct obj_controller_duck_game2 : Object<obj_controller_duck_game2, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = hay + rags;
        holds_win = true; // until the ducklings have rejoiced
        ::create<obj_duck_mini2_nest>(room_width / 2, room_height / 2 - 33, nest_depth);
        fresh_start();
        say("duck_g2");
    }
    void fresh_start() override {
        first<obj_duck_mini2_nest>()->empty_it();
        int laid = 0;
        for (const Point there : places()) {
            if (laid++ < hay)
                lay<obj_duck_hey>(there);
            else
                lay<obj_rag>(there);
        }
    }
    void success() override {
        Base::success();
        auto& nest = *first<obj_duck_mini2_nest>();
        if (exists<obj_nest_lining>())
            nest.be_pleased();
        else
            nest.rejoice();
    }
    Hint idle_hint() override {
        obj_nest_lining* piece = touched_one<obj_nest_lining>();
        if (!piece) piece = any_one<obj_duck_hey>();
        if (!piece) piece = any_one<obj_rag>();
        if (!piece || !piece->can_drag) return {};
        return {.gesture = Hint::drag,
                .from = piece,
                .to = first<obj_duck_mini2_nest>()->bounds().middle(),
                .carries = true};
    }

  private:
    static std::vector<Point> places();
    template <class T> static void lay(Point there) { ::create<T>(there.x, there.y, nest_depth - 1); }
};
const MinigameRoom rm_duck_game2{"rm_duck_game2", "duck", 2, [] { create<obj_controller_duck_game2>(0, 0); }};

/// On the grass in front of the nest, in two loose rows: no piece covers another, and none is under the Next button.
std::vector<Point> obj_controller_duck_game2::places() {
    constexpr int in_a_row = 4;
    const Box view = view_box();
    std::vector<Point> all;
    for (int n = 0; n < hay + rags; ++n)
        all.push_back({mix(view.left + 180, room_width - 230, n % in_a_row / (in_a_row - 1.0)) + random_real(-15, 15),
                       mix(448, view.bottom - 45, n / in_a_row) + random_real(-6, 6)});
    shuffle(all);
    return all;
}

// --- the nest ---------------------------------------------------------------------------------------------------
void obj_duck_mini2_nest::create() {
    set_picture(load_sprite("games/tesk_2/duck/mini2/duckling.json"));
    has_manners(*this, {.voice = "duckling"});
    skeleton().set_skin(worn_skin("duck"));
    hit_box = {-250, -100, 250, 140}; // none of the pieces starts out touching it
}
void obj_duck_mini2_nest::empty_it() {
    skeleton().speed = 1;
    skeleton().play("idle_0");
    for (const auto slot :
         {"grass_1_1", "grass_1_2", "grass_1_3", "grass_1_4", "grass_1_5", "grass_1_6", "flap_blu", "flap_red"})
        skeleton().set_attachment(slot, "");
}
void obj_duck_mini2_nest::be_pleased() {
    const bool half_done = 2 * global::progress >= minigame()->max_progress;
    play_then("action_1", [this, half_done] { skeleton().play(half_done ? "idle_1" : "idle_0"); });
}
void obj_duck_mini2_nest::rejoice() {
    global::sm->play_file("game/tesk_2/duck/duckling_action_0");
    play_then("action_0", [this] {
        skeleton().speed = 0;
        alarm[0] = 0.7 * second;
    });
}

// --- hay and cloths ---------------------------------------------------------------------------------------------
void obj_nest_lining::drag() {
    if (touches(*this, *first<obj_duck_mini2_nest>())) go_in();
}
/// Let go at the rim it goes in, too, but only if it was brought there from farther away.
bool obj_nest_lining::released() {
    Box rim = first<obj_duck_mini2_nest>()->bounds();
    rim.bottom += 45;
    const bool is_brought = bounds().touches(rim) && distance(place(), home()) > 60;
    if (is_brought) go_in();
    return is_brought;
}
void obj_nest_lining::go_in() {
    auto& nest = *first<obj_duck_mini2_nest>();
    goes_in_ = true;
    spd = a_step(15);
    fly_to(Point{nest.x, nest.bounds().top + 170}, [this, &nest] {
        lie_in(nest.skeleton());
        destroy(*this);
        minigame()->success();
    });
}
void obj_nest_lining::step() {
    Base::step();
    if (!goes_in_) return;
    yscale = std::min(yscale + growth(), 1.5);
    xscale = xscale < 0 ? -yscale : yscale;
}

template <class T> bool is_one_held() {
    for (const auto& one : all<T>())
        if (one.mouse_down) return true;
    return false;
}

void obj_duck_hey::create() {
    Base::create();
    set_picture(load_sprite("sprites/obj_duck_hey.png"));
    yscale = random_int(7, 9) / 10.0;
    xscale = one_in(2) ? yscale : -yscale;
}
bool obj_duck_hey::may_take() const { return !is_one_held<obj_rag>(); }
void obj_duck_hey::lie_in(Skeleton& nest) {
    struct Layer {
        std::string_view slot, attachment;
    };
    // The last three are meant to lie in each other's slots.
    constexpr Layer layers[] = {{"grass_1_1", "grass_1_1"}, {"grass_1_3", "grass_1_3"}, {"grass_1_6", "grass_1_4"},
                                {"grass_1_2", "grass_1_2"}, {"grass_1_5", "grass_1_6"}, {"grass_1_4", "grass_1_5"}};
    const Layer& layer = layers[count<obj_duck_hey>() - 1];
    nest.set_attachment(layer.slot, layer.attachment);
}

void obj_rag::create() {
    Base::create();
    if (count<obj_rag>() > 1) color = "blu";
    set_picture(load_sprite("sprites/spr_duck_mini2_rag_" + std::string(color) + ".png"));
    xscale = yscale = 0.9;
}
bool obj_rag::may_take() const { return !is_one_held<obj_duck_hey>(); }
void obj_rag::lie_in(Skeleton& nest) {
    const std::string flap = "flap_" + std::string(color);
    nest.set_attachment(flap, flap);
}
}
