// The hungry donkey: it thinks of one of the five foods on the bench, and the child gives it that one.
#include "assets/game_folder.h"
#include "core/lists.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/props.h"

#include <fmt/format.h>

namespace {
// Runs a loop of wishes: the donkey rests, draws a food from a bag, shows it in a cloud and waits
// until that food is dropped on it or near its mouth. offer() is where the two sides meet: it
// answers whether the dropped food is eaten, and the food destroys itself only on a yes. A wrong
// food makes the donkey sad without changing the wish. fresh_start() lays out new foods and
// refills the bag, and the donkey must exist by then.
constexpr GameFolder folder{"games/tesk_2/donkey/mini1/", "game/tesk_2/donkey/mini_game1/donkey_"};
constexpr int foods = 5;
constexpr int tall_food = 4;

struct obj_donkey : Object<obj_donkey> {
    int want_food = -1; // kept while it wishes, and while it is sad about a wrong one

    /// Whether it eats this. Any food but the one it is thinking of makes it sad.
    bool offer(int food);
    /// Starts a new level: all five foods are back, and it will wish for each of them once.
    void begin_anew();
    // True only once the cloud has finished appearing, while offer() already takes the food before
    // that.
    bool shows_wish() const { return skeleton().animation() == "idle_1"; }
    Point mouth() const;

    void create() override;
    void step() override { appear_obj(*this); }
    void pose_ready() override;

  private:
    void rest();
    void wish();
    void think();
    void wear(int food) { skeleton().set_skin(fmt::format("skin_{}", food)); }
    enum { resting, wishing, eating, sad } state_ = resting;
    Bag<int> wishes_;
};

struct obj_donkey_food : Object<obj_donkey_food, obj_dragable> {
    int food_ind = 0;

    void is(int food);
    void create() override;
    void step() override;
    bool released() override;
};

struct obj_bench : Object<obj_bench, obj_decor> {};

struct obj_controller_donkey_game1 : Object<obj_controller_donkey_game1, obj_parrent_game_controller> {
    Ref<obj_donkey> donkey;

    void create() override;
    void fresh_start() override;
    Hint idle_hint() override;
};
const MinigameRoom rm_donkey_game1{"rm_donkey_game1", "donkey", 1, [] { create<obj_controller_donkey_game1>(0, 0); }};

// --- the scene --------------------------------------------------------------------------------------------------
void obj_controller_donkey_game1::create() {
    Base::create();
    max_progress = foods;
    donkey = ::create<obj_donkey>(700, 315, buttons_depth + 10);
    auto& bench = put_decor<obj_bench>(folder.picture("spr_lavochka"), {310, 504}, buttons_depth + 20);
    bench.alpha = 0;
    fresh_start();
    say("donkey_g1");
}

void obj_controller_donkey_game1::fresh_start() {
    destroy_all<obj_donkey_food>();
    Bag<int> kinds;
    kinds.fill({0, 1, 2, 3, 4});
    // Places run from 160 to 460 in steps of 75, centred on the bench at 310. The bag holds as
    // many kinds as there are places, so it doesn't run out here.
    for (int k = 0; k < foods; ++k)
        ::create<obj_donkey_food>(160 + 75 * k, 454, buttons_depth + 16 - k).is(*kinds.draw());
    donkey->begin_anew();
}

Hint obj_controller_donkey_game1::idle_hint() {
    if (!donkey->shows_wish()) return {};
    for (auto& food : all<obj_donkey_food>())
        if (food.food_ind == donkey->want_food && food.can_drag)
            return {.gesture = Hint::drag, .from = food, .to = donkey->mouth(), .carries = true};
    return {};
}

// --- its food ---------------------------------------------------------------------------------------------------
void obj_donkey_food::create() {
    alpha = 0;
    spd = a_step(35);
    held_depth = buttons_depth + 5;
}
void obj_donkey_food::is(int food) {
    food_ind = food;
    set_picture(folder.picture("spr_donkey_food_{}", food));
    // The tall one stands 17 higher, at 437 instead of 454. Its home moves as well, so that it
    // goes back to the right height.
    if (food == tall_food) set_home(place() - Point{0, 17}), move_to(home());
}
void obj_donkey_food::step() {
    Base::step();
    appear_obj(*this);
}
bool obj_donkey_food::released() {
    auto& donkey = *first<obj_donkey>();
    constexpr double near_its_mouth = 75;
    const bool is_offered = touches_exactly(*this, donkey) || touches(bounds(), donkey.mouth(), near_its_mouth);
    // offer() comes last because it has effects: a food dropped elsewhere must not make the donkey
    // sad.
    if (!is_offered || !donkey.offer(food_ind)) return false;
    destroy(*this);
    return true;
}

// --- the donkey -------------------------------------------------------------------------------------------------
void obj_donkey::create() {
    alpha = 0;
    set_picture(folder.picture("donkey"));
}
Point obj_donkey::mouth() const { return bone_place(*this, "muzzle"); }

void obj_donkey::begin_anew() {
    wishes_.fill({0, 1, 2, 3, 4});
    // The last food counts as soon as eating starts, so a new level can begin during the meal.
    // Then the end of the meal calls rest(), which leads on to the refilled bag.
    if (state_ != eating) rest();
}
void obj_donkey::rest() {
    state_ = resting;
    want_food = -1;
    play_then("idle_0", [this] { wish(); });
}
/// Once everything is eaten, it waits for the new level and its foods.
void obj_donkey::wish() {
    const auto next = wishes_.draw();
    if (!next) return rest();
    want_food = *next;
    state_ = wishing;
    wear(want_food);
    play_then("emergence_cloud", [this] { think(); });
    folder.play_again("skin_4_emergence_cloud");
}
void obj_donkey::think() {
    state_ = wishing;
    skeleton().play("idle_1");
}

bool obj_donkey::offer(int food) {
    // While sad it still accepts the right food: thinking of 3 and offered 1, it turns sad, and a
    // 3 given then is eaten at once.
    if (state_ != wishing && state_ != sad) {
        nudge(*this); // not now
        return false;
    }
    if (food != want_food) {
        state_ = sad;
        play_then("sadness", [this] { think(); });
        folder.play_again("skin_4_sadness");
        return false;
    }
    // This must be set before success(), since begin_anew() looks at it to leave the meal
    // undisturbed.
    state_ = eating;
    want_food = -1;
    play_then("eating", [this] { rest(); });
    folder.play_again("skin_4_eating");
    minigame()->success();
    return true;
}

void obj_donkey::pose_ready() {
    // Both idle animations breathe, at the moment they pass frame 1.
    if (skeleton().animation().starts_with("idle") && skeleton().passed(1)) folder.play("breathing");
}
}
