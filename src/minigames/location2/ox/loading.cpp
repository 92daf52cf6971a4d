// The ox and its cart: four sacks are loaded, driven to the barn and carried in.
#include "assets/loaders.h"
#include "core/lists.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/props.h"

#include <fmt/format.h>

namespace {
constexpr int sacks = 4;
constexpr Box cart{199, 119, 560, 329};
constexpr Box ox_and_cart{199, 90, 930, 300}; // ends above the waiting sacks, so that a mere tap loads none
constexpr Box barn{24, 124, 292, 277};
constexpr Point in_barn[sacks]{{148, 260}, {248, 260}, {198, 264}, {198, 208}}; // from the floor up
constexpr double size_in_barn = 0.62;

/// Ox, cart and barn share one skeleton. Sacks 1 to 4 each have their place on the cart; the barn fills from the floor
/// up.
struct obj_ox : Object<obj_ox, mtObj> {
    bool on_market = false; // it stands at the barn, where sacks are taken off the cart

    void arrive();
    Point place_on_cart(int sack) const;
    std::vector<int> load() const;
    void put_on_cart(int sack, bool on = true);
    Point free_place_in_barn() const { return in_barn[stored_]; }
    void put_in_barn(int sack);
    void drive_to_barn();

    void create() override;
    void step() override;
    void press() override;

  private:
    int stored_ = 0;
    LastingSound stands_{"game/tesk_2/vol/vezet_meshki_idle_0"}, rests_{"game/tesk_2/vol/vezet_meshki_idle_1"};
};

/// It belongs on the cart, or has come from there and belongs in the barn.
struct obj_ox_mini2_bag : Object<obj_ox_mini2_bag, obj_dragable> {
    int sack = 0;
    bool to_ambar = false;

    void be(int which);
    void create() override { alpha = 0; }
    void step() override;
    void pressed() override { spd = a_step(35); }
    bool released() override;
    void came_home() override;

  private:
    bool load();
    bool store();
    bool is_stored_ = false;
};

struct obj_controller_ox_game2 : Object<obj_controller_ox_game2, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 2 * sacks; // each is loaded and stored
        ::create<obj_ox>(room_width / 2, room_height / 2);
        std::vector<int> order{1, 2, 3, 4};
        shuffle(order);
        for (int n = 0; n < sacks; ++n)
            ::create<obj_ox_mini2_bag>(room_width / 2 + 10 + 112 * n + random_int(-6, 6), random_int(384, 398), n - 400)
                .be(order[n]);
        say("ox_g2.1");
    }
    /// From now on the cart arrives full.
    void fresh_start() override {
        destroy_all<obj_ox_mini2_bag>();
        destroy_all<obj_ox>();
        ::create<obj_ox>(room_width / 2, room_height / 2).arrive();
        max_progress = sacks;
    }
    Hint idle_hint() override;
};
const MinigameRoom rm_ox_game2{"rm_ox_game2", "ox", 2, [] { create<obj_controller_ox_game2>(0, 0); }};

Hint obj_controller_ox_game2::idle_hint() {
    const auto& ox = *first<obj_ox>();
    auto* sack = touched_one<obj_ox_mini2_bag>();
    if (!sack) sack = any_one<obj_ox_mini2_bag>();
    if (sack) return {.gesture = Hint::drag, .from = *sack, .to = ox.place_on_cart(sack->sack), .carries = true};
    auto load = ox.load();
    if (!ox.on_market || load.empty()) return {};
    const int next = choose_from(load);
    return {.gesture = Hint::drag,
            .from = ox.place_on_cart(next),
            .to = barn.middle(),
            .brings = load_sprite(fmt::format("sprites/spr_ox_mini2_suck{}.png", next))};
}

// --- the ox with its cart -------------------------------------------------------------------------------------------
void obj_ox::create() {
    set_picture(load_sprite("games/tesk_2/ox/mini2/vezet_meshki.json"));
    hit_box = Box{199, 90, 930, 345}.moved(-x, -y);
    depth = -y;
    has_manners(*this, {.touched = [this] {
        for (const auto slot : skeleton().slots_at(placement(), first<obj_answers>()->finger()))
            if (slot.starts_with("ox")) return answer_touch(*this);
        global::sm->play_file("game/snd_thing_touched"); // cart, barn or a tree
    }});
    for (int sack = 1; sack <= sacks; ++sack) put_on_cart(sack, false);
}
void obj_ox::put_on_cart(int sack, bool on) {
    const std::string name = fmt::format("beg_{}", sack);
    skeleton().set_attachment(name, on ? name : "");
}
void obj_ox::put_in_barn(int sack) {
    skeleton().set_attachment(fmt::format("beg_{}", sacks + ++stored_), fmt::format("beg_{}", sacks + sack));
}
void obj_ox::step() {
    stands_.play(skeleton().animation() == "idle_0");
    rests_.play(skeleton().animation() == "idle_1");
}

Point obj_ox::place_on_cart(int sack) const {
    const auto bone = skeleton().bone(fmt::format("bone{}", 147 + sack), placement());
    return bone ? Point{bone->x, bone->y} : cart.middle();
}
std::vector<int> obj_ox::load() const {
    std::vector<int> load;
    for (int sack = 1; sack <= sacks; ++sack)
        if (!skeleton().attachment(fmt::format("beg_{}", sack)).empty()) load.push_back(sack);
    return load;
}

void obj_ox::drive_to_barn() {
    minigame()->say("ox_g2.2");
    global::sm->play_file("game/tesk_2/vol/vezet_meshki_action_0");
    play_then("action_0", [this] {
        skeleton().play("idle_1");
        on_market = true;
        minigame()->say("ox_g2.3");
    });
}
void obj_ox::arrive() {
    on_market = true;
    skeleton().play("idle_1");
    for (int sack = 1; sack <= sacks; ++sack) put_on_cart(sack);
}

/// Takes the sack nearest to the finger off the cart, one at a time.
void obj_ox::press() {
    if (!on_market || !cart.has(finger()) || exists<obj_ox_mini2_bag>()) return;
    const auto there = load();
    if (there.empty()) return;
    const auto aside = [this](int sack) { return std::abs(place_on_cart(sack).x - finger().x); };
    const int nearest = *std::ranges::min_element(there, {}, aside);
    put_on_cart(nearest, false);
    auto& sack = ::create<obj_ox_mini2_bag>(finger().x, finger().y, depth - 1);
    sack.be(nearest);
    sack.to_ambar = true;
    sack.alpha = 1;
    sack.set_home(place_on_cart(nearest));
    give(mt_devId_p, sack);
}

// --- a sack ---------------------------------------------------------------------------------------------------------
void obj_ox_mini2_bag::be(int which) {
    sack = which;
    set_picture(load_sprite(fmt::format("sprites/spr_ox_mini2_suck{}.png", sack)));
    held_depth = buttons_depth + 10;
}
void obj_ox_mini2_bag::step() {
    appear_obj(*this);
    if (is_stored_) xscale = yscale = toward_by(xscale, size_in_barn, 0.03); // the barn is farther away
    Base::step();
}
bool obj_ox_mini2_bag::released() {
    if (to_ambar) return store();
    return load();
}

bool obj_ox_mini2_bag::load() {
    auto& ox = *first<obj_ox>();
    const bool comes_from_afar = distance(place(), home()) > 60; // then its wheels and legs will do, too
    if (!bounds().touches(comes_from_afar ? ox.bounds() : ox_and_cart)) return false;
    spd = a_step(14);
    fly_to(ox.place_on_cart(sack), [this, &ox] {
        ox.put_on_cart(sack);
        minigame()->success();
        destroy(*this);
        if (!exists<obj_ox_mini2_bag>()) ox.drive_to_barn();
    });
    return true;
}
bool obj_ox_mini2_bag::store() {
    if (!was_led() || !bounds().touches(barn)) return false;
    spd = a_step(14);
    is_stored_ = true;
    fly_to(first<obj_ox>()->free_place_in_barn(), [this] {
        first<obj_ox>()->put_in_barn(sack);
        minigame()->success();
        destroy(*this);
    });
    return true;
}
/// A sack from the cart goes back onto it.
void obj_ox_mini2_bag::came_home() {
    if (!to_ambar) return;
    first<obj_ox>()->put_on_cart(sack);
    destroy(*this);
}
}
