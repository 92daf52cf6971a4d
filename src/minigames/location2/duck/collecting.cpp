// Ducks lay eggs beside their nests, and the child puts them into the basket.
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
// Gives the ducks turns on a timer; a duck whose last egg is out of the way plays its laying
// animation, and at the end of it a real egg takes the place of the drawn one. Dragged against the
// basket, the egg hops to a spot picked away from the others and counts when it lands. A duck
// keeps a reference to its egg, whose flags decide whether it may lay again.
constexpr Point nst_addr[] = {{372, 300}, {241, 472}, {600, 264}, {834, 368}};
constexpr Point basket_place{528, 484};

struct obj_duck_basket : Object<obj_duck_basket, obj_decor> {}; // its back
struct obj_duck_basket_top : Object<obj_duck_basket_top, obj_decor> {};

struct obj_duck_egg : Object<obj_duck_egg, obj_dragable> {
    bool in_basket = false, disapear = false;
    std::optional<Point> lies_at; // its place in the basket, also on the way there

    void create() override;
    void step() override;
    void drag() override;
};

/// Sits on its nest, and lays the next egg once the last one is in the basket.
struct obj_duck : Object<obj_duck> {
    Ref<obj_duck_egg> egg;

    bool may_lay() const { return !egg || egg->in_basket || egg->disapear; }
    void lay();
    void create() override;
    void step() override { appear_obj(*this); }
    void pose_ready() override;
};

struct obj_controller_duck_game3 : Object<obj_controller_duck_game3, obj_parrent_game_controller> {
    Ref<obj_duck> pre_duck; // the last one to have its turn

    void create() override;
    void on_alarm(int) override;
    void fresh_start() override {
        // Eggs are only marked here, and destroyed by their own step() once they have faded. A
        // marked egg no longer keeps its duck from laying.
        for (auto& egg : all<obj_duck_egg>()) egg.disapear = true;
    }
    Hint idle_hint() override {
        std::vector<obj_duck_egg*> lying;
        for (auto& egg : all<obj_duck_egg>())
            if (egg.can_drag) lying.push_back(&egg);
        if (lying.empty()) return {};
        auto* egg = touched_one<obj_duck_egg>();
        if (!egg || !egg->can_drag) egg = choose_from(lying);
        return {.gesture = Hint::drag, .from = egg, .to = basket_place, .carries = true};
    }
};
const MinigameRoom rm_duck_game3{"rm_duck_game3", "duck", 3, [] { create<obj_controller_duck_game3>(0, 0); }};

void obj_controller_duck_game3::create() {
    Base::create();
    max_progress = 8;
    for (const Point nest : nst_addr) ::create<obj_duck>(nest.x, nest.y, -nest.y);

    const auto add = [](Instance& part, std::string_view picture) {
        part.set_picture(load_sprite(picture));
        part.xscale = part.yscale = 0.9;
        part.alpha = 0;
    };
    // A held egg is at 33, between the back at 35 and the front at 30, so these numbers have to
    // keep their order.
    add(::create<obj_duck_basket>(basket_place.x, basket_place.y, buttons_depth + 35), "sprites/obj_duck_basket.png");
    add(::create<obj_duck_basket_top>(basket_place.x, basket_place.y, buttons_depth + 30),
        "sprites/obj_duck_basket_top.png");
    alarm[0] = 2 * second;
    say("duck_g3");
}

/// It is another duck's turn. If its last egg is still lying there, it lays none.
void obj_controller_duck_game3::on_alarm(int) {
    alarm[0] = 3 * second;
    std::vector<obj_duck*> others;
    for (auto& duck : all<obj_duck>())
        if (pre_duck != &duck) others.push_back(&duck);
    // The turn passes on even when this duck can't lay, so the next one goes to another duck. At
    // first there is no last duck and all four can be chosen, later three.
    pre_duck = *choose_from(others);
    if (pre_duck->may_lay()) pre_duck->lay();
}

// --- ducks ------------------------------------------------------------------------------------------------------
void obj_duck::create() {
    set_picture(load_sprite("games/tesk_2/duck/mini3/spr_duck_mini3_sit_duck.json"));
    skeleton().set_skin(worn_skin("duck"));
    skeleton().set_attachment("eggs", "");
    skeleton().play("idle");
    xscale = count<obj_duck>() == 1 || one_in(2) ? -1 : 1;
    alpha = 0;
}
void obj_duck::lay() {
    // One number picks both the drawn egg and the sprite of the real one, so that they match; the
    // callback keeps its own copy, since it runs after lay() has returned.
    const std::string number = std::to_string(random_int(0, 3));
    skeleton().set_attachment("eggs", "egg_" + number);
    global::sm->play_file("game/tesk_2/duck/kollekshen_egg");
    play_then("action", [this, number] {
        // The bone is read before idle starts, while it is still where the laying animation left
        // it.
        const Point there = bone_place(*this, "bone3");
        egg = ::create<obj_duck_egg>(there.x, there.y, depth - 1);
        egg->set_picture(load_sprite("sprites/spr_duck_mini3_egg" + number + ".png"));
        egg->xscale = xscale;
        egg->angle = 110 * xscale;
        skeleton().set_attachment("eggs", "");
        skeleton().play("idle");
    });
}
/// Turns the egg onto its side.
void obj_duck::pose_ready() {
    auto egg_bone = skeleton().bone_in_parent("bone3");
    if (skeleton().animation() != "action" || !egg_bone) return;
    egg_bone->angle = 200;
    skeleton().set_bone("bone3", *egg_bone);
}

// --- eggs -------------------------------------------------------------------------------------------------------
void obj_duck_egg::create() {
    hit_box = {-45, -45, 45, 45};
    held_depth = buttons_depth + 33; // it goes in behind the front of the basket
    spd = a_step(35);
}
void obj_duck_egg::step() {
    Base::step();
    if (disapear && obj_disapear(*this, 0.05)) destroy(*this);
}
/// As far as can be from the other eggs, so that each is seen.
Point free_place_in(const obj_duck_basket& basket) {
    const auto nearest_egg = [](Point p) {
        // Only the distance along x counts. In an empty basket every spot scores room_width, so
        // the first try stays.
        double nearest = room_width;
        for (const auto& egg : all<obj_duck_egg>())
            if (egg.lies_at) nearest = std::min(nearest, std::abs(egg.lies_at->x - p.x));
        return nearest;
    };
    Point best;
    // Takes the best of twelve random spots. With eggs at 480 and 560, 500 scores 20 and 520
    // scores 40, so 520 wins. The first try is accepted as it is, because `best` holds no spot
    // yet.
    for (int tries = 0; tries < 12; ++tries) {
        const Point there{double(random_int(476, 575)), basket.y + random_int(0, 15)};
        if (tries == 0 || nearest_egg(there) > nearest_egg(best)) best = there;
    }
    return best;
}
void obj_duck_egg::drag() {
    auto& basket = *first<obj_duck_basket>();
    if (!touches(*this, basket)) return;
    spd = a_step(15);
    // Set before the hop, so that an egg brought in meanwhile already keeps away from this spot.
    lies_at = free_place_in(basket);
    hop_into(basket, *lies_at, [this] {
        // Set on landing and not on the first touch, so the duck waits until its egg has arrived.
        in_basket = true;
        minigame()->success();
    });
}
}
