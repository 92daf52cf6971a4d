// Feeding the cow: the larder is full, and she eats whatever the child brings her. The lemon is sour.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/props.h"
#include "minigames/location1/cow/cow.h"

#include <fmt/format.h>

namespace {
// Food is dragged to the cow, who takes one piece at a time. A drag that reaches her while she is
// free leads to take(), which starts a count of 60 steps and sends the food to her mouth. Solid
// food shrinks away there, while the glass tips over and goes home empty. When the count runs out,
// the cow's step() removes solid food and reports one success. The lemon changes her sound and
// animation but counts like the rest.
struct obj_cow_food : Object<obj_cow_food, obj_dragable> {
    bool glass = false, lemon = false;

    void create() override;
    void step() override;
    void drag() override;
    void draw() const override;
    void be_eaten_at(const Spot& mouth);
    void drink();
    bool is_empty_glass() const { return glass && !appear_; }

  private:
    bool appear_ = true; // until the cow has it
    int drinking_ = 0;   // steps that the glass stays at her mouth
};

struct obj_hungry_cow : Object<obj_hungry_cow, obj_cow> {
    void create() override;
    void step() override;
    bool is_eating() const { return frames_ > 0; }
    /// A near miss counts: close to her is enough.
    bool reaches(const obj_cow_food& food) const { return food.bounds().right >= x - 350; }
    Spot mouth() { return {this, {-232, -46}}; }
    void take(obj_cow_food&);

  private:
    Ref<obj_cow_food> current_food_;
    int frames_ = 0; // left until she has swallowed it
    LastingSound munching_{"game/snd_cow_mini1_eat"};
};

struct obj_controller_cow_game1 : Object<obj_controller_cow_game1, obj_parrent_game_controller> {
    Ref<obj_hungry_cow> cow_inst;

    void create() override {
        Base::create();
        max_progress = 6;
        cow_inst = create_instance_percents_position<obj_hungry_cow>(85, 79, -20);
        fresh_start();
        say("g3_cow_feed");
    }

    void fresh_start() override {
        // Five solid foods and one glass match the max_progress of 6, so each must be given once.
        // Leftovers go first, the emptied glass among them, since it cannot be given again.
        destroy_all<obj_cow_food>();
        const auto lay = [](std::string_view name, Point at) -> obj_cow_food& {
            auto& food = ::create<obj_cow_food>(at.x, at.y, -21);
            food.set_picture(load_sprite(fmt::format("games/cow/mini1/spr_cow_mini1_{}.png", name)));
            return food;
        };
        lay("corn", {225, 161});
        lay("lemon", {360, 168}).lemon = true;
        lay("pumpkin", {220, 301});
        lay("beet", {380, 299});
        lay("bun", {230, 439});
        auto& glass = ::create<obj_cow_food>(380, 434, -21);
        glass.set_picture(load_sprite("sprites/spr_cow_mini1_glass.png"));
        glass.glass = true;
    }

    Hint idle_hint() override {
        if (cow_inst->is_eating()) return {};
        for (auto& food : all<obj_cow_food>())
            if (food.can_drag && !food.is_empty_glass())
                return {.gesture = Hint::drag, .from = food, .to = cow_inst->mouth(), .carries = true};
        return {};
    }
};
const MinigameRoom rm_cow_game1{"rm_cow_game1", "cow", 1, [] { create<obj_controller_cow_game1>(0, 0); }};

void obj_cow_food::create() {
    alpha = 0;
    frame_speed = 0; // its two frames are a full and an empty glass
}
// Solid food that was taken loses 0.05 of its scale per step: from 1 it is gone after 20 steps,
// well within her 60. Below 0 it would reappear mirrored, hence the floor.
void obj_cow_food::step() {
    if (appear_)
        appear_obj(*this);
    else if (glass)
        drink();
    else
        xscale = yscale = std::max(xscale - 0.05, 0.0);
    Base::step();
}

void obj_cow_food::draw() const {
    draw_shadow(*this, {2, 5});
    Base::draw();
}

void obj_cow_food::drag() {
    auto& cow = *first<obj_hungry_cow>();
    if (!cow.reaches(*this)) return;
    // Without this, an empty glass could earn a second success. Food brought while she eats is
    // left alone, so a later call can still hand it over.
    if (is_empty_glass()) return move_back();
    if (!cow.is_eating()) cow.take(*this);
}

void obj_hungry_cow::create() {
    Base::create();
    set_picture(load_sprite("sprites/cow/mini1/spr_cow_mini1_cow.json"));
}
void obj_hungry_cow::take(obj_cow_food& food) {
    current_food_ = food;
    frames_ = 60;
    if (food.lemon) moo();
    skeleton().play(food.lemon ? "Fu" : "Eat");
    food.be_eaten_at(mouth());
}

void obj_cow_food::be_eaten_at(const Spot& mouth) {
    spd = a_step(20);
    appear_ = false;
    if (!glass) return fly_to(mouth);
    fly_to(mouth.now() + Point{-42, 35}, [this] { drinking_ = 36; });
}
/// It tips over to her mouth, and goes back to the shelf empty.
void obj_cow_food::drink() {
    // The tilt goes -6, -12 and so on to -48, then -50 on the ninth step. The code after the next
    // line runs just once, when drinking_ drops from 1 to 0.
    angle = toward_by(angle, drinking_ > 0 ? -50 : 0, 6);
    if (drinking_ == 0 || --drinking_ > 0) return;
    frame = 1;
    spd = a_step(35);
    move_back();
}

void obj_hungry_cow::step() {
    munching_.play(is_eating() && !(current_food_ && current_food_->lemon));
    // The first test keeps the count from going below 0, so success is reported once per food.
    if (!is_eating() || --frames_ > 0) return;
    skeleton().play("Idle");
    if (current_food_ && !current_food_->glass) destroy(*current_food_);
    minigame()->success();
}
}
