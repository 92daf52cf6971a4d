// Feeding the horse: hay from the heap goes straight into its mouth, or into the manger, where it helps itself.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"
#include "engine/world/hits.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/props.h"

#include <fmt/format.h>

namespace {
constexpr auto handful_file = "sprites/spr_horse_mini1_handful.png";

struct obj_horse_feeder : Object<obj_horse_feeder> {
    int feeder_full = 0; // handfuls in it

    void create() override;
    void draw() const override;
    Point opening() const { return {x, bounds().top + 25}; }
    /// Number of the picture that shows this much hay.
    static int heap(int handfuls) { return handfuls < 3 ? 0 : handfuls < 6 ? 1 : 2; }

  private:
    Picture hay_;
};

struct obj_horse : Object<obj_horse> {
    void create() override;
    void step() override;
    void pose_ready() override;
    Point mouth() const { return place() + Point{-190, -320}; }
    void eat_from_hand();

  private:
    void bend();
    void chew(std::function<void()> then);
    void eat_anim_end();
    void lean();

    enum { idle, tilt, eating } state_ = idle;
    bool has_hay_ = false; // in its mouth, from the manger
    Point last_coef_;      // how far its head leans toward the hay in the child's hand
    double last_coef_lerp_ = 0;
};

struct obj_anvil : Object<obj_anvil, obj_decor> {
    void create() override;
};

/// Appears in the child's hand, and flies back to the heap when it is let go where nobody wants it.
struct obj_handful : Object<obj_handful, obj_dragable> {
    void create() override;
    void drag() override;
    bool released() override;
    void came_home() override;
    bool is_wanted() const { return mouse_down || (is_flying() && !dropped_); }
    void draw() const override;

  private:
    void fall_into(obj_horse_feeder&);
    bool dropped_ = false;
};

struct obj_hay : Object<obj_hay, mtObj> {
    void create() override { set_picture(load_sprite("games/horse/mini1/spr_horse_mini1_hay.png")); }
    void press() override;
    void step() override;
    void rustle() { rustles_ = 20; }

  private:
    int rustles_ = 0;   // steps left
    double height_ = 1; // the horse eats a good part of it
};

struct obj_controller_horse_game1 : Object<obj_controller_horse_game1, obj_parrent_game_controller> {
    Ref<obj_horse> horse;
    Ref<obj_horse_feeder> feeder;
    Ref<obj_hay> hay;

    void create() override {
        Base::create();
        max_progress = 12;
        put_decor<obj_anvil>(load_sprite("games/horse/mini1/spr_horse_mini1_anvil.png"), {935, 510}, -35);
        // The horse bends down to the manger, and its face must stay clear of the progress bar.
        feeder = ::create<obj_horse_feeder>(265, 505, -50);
        hay = ::create<obj_hay>(840, 350, -30);
        horse = ::create<obj_horse>(538, 540, -40);
        say("g2_horse_feed");
    }

    void fresh_start() override { feeder->feeder_full = 0; }

    /// First into the manger. While there is enough in it, the horse is just as happy to eat from the hand.
    Hint idle_hint() override {
        const Spot to = feeder->feeder_full < 2 ? Spot(*feeder, {0, -70}) : Spot(horse->mouth());
        return {.gesture = Hint::drag, .from = *hay, .to = to, .brings = load_sprite(handful_file)};
    }
};
const MinigameRoom rm_horse_game1{"rm_horse_game1", "horse", 1, [] { create<obj_controller_horse_game1>(0, 0); }};

void obj_anvil::create() {
    Base::create();
    has_manners(*this, {.touched = [this] {
        nudge(*this);
        sound::set_gain(global::sm->play_file("game/snd_horse_mini2_hit_1", {.overlap = true}), 0.5);
    }});
}

// --- hay ----------------------------------------------------------------------------------------------------------
void obj_hay::press() {
    for (const auto& one : all<obj_handful>())
        if (one.is_wanted()) return;
    destroy_all<obj_handful>(); // one may still be on its way back
    rustle();
    auto& handful = ::create<obj_handful>(x, y, depth - 1);
    handful.frame = obj_horse_feeder::heap(first<obj_horse_feeder>()->feeder_full + 1);
    give(mt_devId_p, handful);
}
void obj_hay::step() {
    if (rustles_ > 0) --rustles_;
    xscale = 1 + 0.02 * std::sin(rustles_ * 0.9) * rustles_ / 20;
    height_ = mix(height_, 1 - 0.3 * global::progress / minigame()->max_progress, 0.05);
    yscale = height_;
    y = ystart + (1 - yscale) * 114; // it stays on the floor
}

void obj_handful::create() {
    set_picture(load_sprite(handful_file));
    frame_speed = 0;
    spd = a_step(25);
}
void obj_handful::drag() {
    auto& horse = *first<obj_horse>();
    auto& feeder = *first<obj_horse_feeder>();
    if (distance(place(), horse.mouth()) < 95) {
        horse.eat_from_hand();
        destroy(*this);
    } else if (distance(place(), feeder.opening()) < width() + 60) {
        fall_into(feeder);
    }
}
void obj_handful::fall_into(obj_horse_feeder& feeder) {
    fly_to(feeder.opening(), [this, &feeder] {
        ++feeder.feeder_full;
        global::sm->play_file("game/snd_horse_mini3_vegetables", {.overlap = true});
        destroy(*this);
    });
}
/// Brought to any part of the horse, it is as welcome as at its mouth.
bool obj_handful::released() {
    auto& horse = *first<obj_horse>();
    if (was_led() && touches_exactly(horse, place(), 45)) {
        fly_to(horse.mouth(), [this, &horse] {
            horse.eat_from_hand();
            destroy(*this);
        });
        return true;
    }
    dropped_ = true;
    spd = 10;          // slowly enough to be seen
    mt_enable = false; // the heap behind it can be touched again
    return false;
}
void obj_handful::came_home() {
    first<obj_hay>()->rustle();
    play_pick_up();
    destroy(*this);
}
void obj_handful::draw() const {
    draw_shadow(*this);
    Base::draw();
}

// --- the manger ---------------------------------------------------------------------------------------------------
void obj_horse_feeder::create() {
    set_picture(load_sprite("games/horse/mini1/spr_horse_mini1_feeder.png"));
    hay_ = load_sprite(handful_file);
}
void obj_horse_feeder::draw() const {
    if (feeder_full > 0) draw_picture(hay_, heap(feeder_full), {x + 15, y - 65});
    draw_self();
}

// --- the horse ----------------------------------------------------------------------------------------------------
void obj_horse::create() {
    set_picture(load_sprite("games/horse/mini1/spr_horse_mini1_horse.json"));
    skeleton().set_skin(worn_skin("horse"));
    for (const auto eat : {"Eat0", "Eat1", "Eat2", "Eat3"}) skeleton().set_mix(eat, "Idle", 0.5);
    skeleton().play("Idle");
    skeleton().set_frame(15);
}

void obj_horse::step() {
    if (state_ == idle && first<obj_horse_feeder>()->feeder_full > 0) bend();
}

void obj_horse::bend() {
    state_ = tilt;
    has_hay_ = false;
    // The fuller the manger, the more eagerly it eats.
    skeleton().speed = first<obj_horse_feeder>()->feeder_full > 2 ? 1.5 : 1;
    play_then("Beret", [this] {
        if (has_hay_) return chew([this] { eat_anim_end(); });
        state_ = idle; // the manger has been emptied in the meantime
        skeleton().play("Idle");
    });
}

/// The fuller it gets, the merrier it chews: first its tail swings, then it stamps, at last it leaps. Every third
/// mouthful makes it whinny, higher each time.
void obj_horse::chew(std::function<void()> then) {
    state_ = eating;
    const int eaten = int(global::progress), joy = std::min(eaten / 3, 3);
    sound::set_pitch(global::sm->play_file("game/snd_horse_mini1_eat", {.overlap = true}), 0.94 + 0.06 * (eaten % 3));
    if (eaten % 3 == 2) sound::set_pitch(global::sm->play_file("game/snd_horse_mini1_wait"), 1 + 0.07 * joy);
    play_then(fmt::format("Eat{}", joy), [this, then = std::move(then)] {
        state_ = idle;
        skeleton().play("Idle");
        if (then) then();
    });
}
void obj_horse::eat_anim_end() { minigame()->success(); }

/// Hay from the hand beats whatever it was about to eat.
void obj_horse::eat_from_hand() {
    eat_anim_end();
    chew({});
}

void obj_horse::pose_ready() {
    auto& feeder = *first<obj_horse_feeder>();
    if (state_ == tilt && skeleton().passed(18) && feeder.feeder_full > 0) --feeder.feeder_full, has_hay_ = true;
    if (state_ == idle && skeleton().passed(80)) global::sm->play_file("game/snd_horse_mini1_wait");
    lean();
}

/// Leans toward the hay in the child's hand, and back within four steps. The head hangs on the neck, so it moves more.
/// Sideways each bone takes its own share; up and down all of them move alike.
void obj_horse::lean() {
    if (const auto* hay = first<obj_handful>()) {
        last_coef_ = {std::clamp((hay->x - x - 69) / 300, -1.0, 1.0) * 1.5,
                      std::clamp((187.5 - hay->y) / 150, -1.0, 1.0) * 2.5};
        last_coef_lerp_ = 1;
    } else {
        last_coef_lerp_ = std::max(last_coef_lerp_ - 0.25, 0.0);
    }
    const Point by = last_coef_ * last_coef_lerp_;
    for (const auto& [bone, share] : {std::pair{"main47", 0.25}, {"main43", 1.0}, {"main48", 0.5}, {"main44", 1.0 / 6}})
        skeleton().shift_bone(bone, by.x * share, by.y);
}
}
