// The grape harvest: bunches go from the vine into the donkey's basket, and from the basket into a barrel in the yard.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/props.h"

#include <fmt/format.h>

#include <algorithm>

namespace {
// Plays in two halves around one donkey, whose `state` decides what a touch may do. While it is
// picking, a bunch dragged onto it flies over the basket, gives way to a picture on the skeleton
// and falls into the next free place. The landing that fills the basket sends the donkey off to
// the right, and the end of that walk swaps the vineyard for the yard. There a press turns the top
// picture back into a draggable bunch, which goes into the barrel or returns to its place.
constexpr GameFolder folder{"games/tesk_2/donkey/mini2/", "game/tesk_2/donkey/mini_game2/"};
constexpr int bunches = 5;
constexpr double fall = 110; // how far a bunch falls into the basket

struct obj_donkey : Object<obj_donkey, mtObj> {
    enum State { walking, picking, giving } state = walking;

    /// Walks this far to the right, then stops in the given state.
    void walk(double way, State then);
    /// Catches a falling bunch in the next free place of its basket.
    void catch_bunch(const Picture&);
    void carry(int place, const Picture&);
    Picture take_out(int place);
    /// The bunch to be taken next, or -1.
    int top_bunch() const;
    const Picture& bunch(int place) const { return basket_[place].picture; }
    bool is_full() const;
    Point place_of(int bunch) const;
    void rejoice();

    void create() override;
    void step() override;
    void path_end() override;
    void pose_ready() override;
    /// In the yard, a press hands out a bunch.
    void press() override;

  private:
    struct Bunch {
        Picture picture;  // empty when there is none
        double above = 0; // how far it still has to fall
    };
    void has_caught();
    std::array<Bunch, bunches> basket_;
    State then_ = picking;
    LastingSound hooves_{folder.sound("vinograd_vin4_walk")};
    LastingSound breath_{folder.sound("donkey_skin_4_idle")};
};

struct obj_grape : Object<obj_grape, obj_dragable> {
    int basket_place = -1; // where in the basket it came from; -1 for those on the vine

    void create() override;
    bool may_take() const override { return first<obj_donkey>()->state != obj_donkey::walking; }
    void drag() override;
    bool released() override;
    void came_home() override;

  private:
    void into_basket(obj_donkey&);
    void into_barrel();
};

struct obj_donkey2_leaf : Object<obj_donkey2_leaf> {}; // the vine
struct obj_barrel_b : Object<obj_barrel_b, mtObj> {
    void step() override { appear_obj(*this, 0.1); }
    void press() override; // into the mouth
};
struct obj_barrel_f : Object<obj_barrel_f, obj_decor> {};

struct obj_controller_donkey_game2 : Object<obj_controller_donkey_game2, obj_parrent_game_controller> {
    Ref<obj_donkey> donkey;

    void leave_vineyard();
    void enter_yard();

    void create() override;
    void fresh_start() override;
    Hint idle_hint() override;
};
const MinigameRoom rm_donkey_game2{
    "rm_donkey_game2", "donkey",         2, [] { create<obj_controller_donkey_game2>(0, 0); },
    Banner::left_top,  Gifts::below_home};

Picture any_bunch() { return load_sprite(fmt::format("sprites/spr_donkey_mini2_grapes{}.png", random_int(0, 2))); }

// --- the vineyard, and then the yard ----------------------------------------------------------------------------
void obj_controller_donkey_game2::create() {
    Base::create();
    // A bunch counts twice, once when it lands in the basket and once when it drops into the
    // barrel: 2 * 5 = 10.
    max_progress = 2 * bunches;
    ::create<obj_donkey2_leaf>(room_width / 2, room_height / 2 + 50, buttons_depth + 13)
        .set_picture(folder.picture("vinograd"));
    // There must be as many points as `bunches`, because the donkey leaves only when all places in
    // the basket are filled; with four it would wait for ever.
    for (const Point at : {Point{165, 180}, {285, 155}, {450, 165}, {650, 150}, {840, 130}})
        ::create<obj_grape>(at.x, at.y, buttons_depth + 12).set_picture(any_bunch());
    donkey = ::create<obj_donkey>(-400, 300, buttons_depth + 10);
    donkey->walk(room_width / 2 - 50 - donkey->x, obj_donkey::picking);
    say("donkey_g2.1");
}

void obj_controller_donkey_game2::leave_vineyard() {
    say("donkey_g2.2");
    // Walking as the state to end in is the signal for path_end() to call enter_yard() instead of
    // standing still.
    donkey->walk(global::view_width, obj_donkey::walking);
}

void obj_controller_donkey_game2::enter_yard() {
    first<obj_menu_bg>()->load_include_bg("games/tesk_2/donkey/rm_donkey_game2_2.png");
    destroy_all<obj_donkey2_leaf>();
    put_decor<obj_barrel_b>(load_sprite("sprites/obj_barrel_b.png"), {730, 295}, buttons_depth + 15);
    put_decor<obj_barrel_f>(load_sprite("sprites/obj_barrel_f.png"), {730, 295}, buttons_depth + 13);
    // The donkey has just walked one view width to the right, so this jump lets it come in again
    // from the left. One width forward, two back and 0.8 forward leave it 0.2 of a view width left
    // of where it picked.
    donkey->x -= 2 * global::view_width;
    donkey->walk(0.8 * global::view_width, obj_donkey::giving);
    say_next("donkey_g2.3");
}
void obj_barrel_b::press() {
    nudge(*this);
    nudge(*first<obj_barrel_f>());
}

/// The vineyard is only for the first time: from now on the basket arrives full.
void obj_controller_donkey_game2::fresh_start() {
    // Only the way into the barrel is left to count, so 5 instead of 10. carry() puts a bunch in
    // its place without a fall, so has_caught() isn't called and filling the basket adds no
    // progress.
    max_progress = bunches;
    destroy_all<obj_grape>();
    for (int n = 0; n < bunches; ++n) donkey->carry(n, any_bunch());
}

Hint obj_controller_donkey_game2::idle_hint() {
    if (donkey->state == obj_donkey::picking) {
        auto* bunch = any_one<obj_grape>();
        if (!bunch || !bunch->can_drag) return {};
        return {.gesture = Hint::drag, .from = *bunch, .to = donkey->place_of(2), .carries = true};
    }
    const int top = donkey->top_bunch();
    if (donkey->state != obj_donkey::giving || top < 0) return {};
    return {.gesture = Hint::drag,
            .from = donkey->place_of(top),
            .to = Spot(first<obj_barrel_f>(), {0, 60}),
            .brings = donkey->bunch(top)};
}

// --- grapes -----------------------------------------------------------------------------------------------------
void obj_grape::create() {
    held_depth = buttons_depth + 5;
    spd = a_step(35);
}
void obj_grape::drag() {
    auto& donkey = *first<obj_donkey>();
    if (donkey.state == obj_donkey::picking && touches_exactly(*this, donkey)) return into_basket(donkey);
    const auto* barrel = first<obj_barrel_f>();
    if (barrel && touches_exactly(*this, *barrel)) into_barrel();
}
bool obj_grape::released() {
    constexpr double a_bit_beside = 40;
    const auto* barrel = first<obj_barrel_f>();
    // A drop counts up to 40 beside the barrel, although drag() asks for an exact touch. The null
    // test comes before bounds(), since a bunch can also be let go in the vineyard.
    if (!was_led() || !barrel || gap(bounds(), barrel->bounds()) > a_bit_beside) return false;
    into_barrel();
    return true;
}
void obj_grape::into_basket(obj_donkey& donkey) {
    spd = a_step(10);
    // The flight ends 110 above the middle place, where the falling picture takes over. The
    // callback uses the donkey by reference, so the donkey must outlive the flight, and the
    // picture is handed over before the bunch is destroyed.
    fly_to(donkey.place_of(2) - Point{0, fall}, [this, &donkey] {
        donkey.catch_bunch(picture());
        destroy(*this);
    });
}
void obj_grape::into_barrel() {
    spd = a_step(10);
    const Point mouth = first<obj_barrel_f>()->place() + Point{random_int(-25, 25) * 1.0, -15};
    hop_into(*first<obj_barrel_b>(), mouth, [] {
        minigame()->success();
        first<obj_donkey>()->rejoice();
    });
}
/// A bunch from the basket goes back into it.
void obj_grape::came_home() {
    if (basket_place < 0) return;
    first<obj_donkey>()->carry(basket_place, picture());
    destroy(*this);
}

// --- the donkey -------------------------------------------------------------------------------------------------
std::string slot_of(int bunch) { return fmt::format("vin{}", bunch + 1); }

void obj_donkey::create() { set_picture(folder.picture("osel")); }

void obj_donkey::walk(double way, State then) {
    state = walking;
    then_ = then;
    skeleton().play("walk");
    follow(Path({{place()}, {place() + Point{way, 0}}}), 7);
}
void obj_donkey::path_end() {
    state = then_;
    // enter_yard() has started the next walk by the time it returns, so going on to play idle
    // would replace the walking animation.
    if (state == walking) return first<obj_controller_donkey_game2>()->enter_yard();
    skeleton().play("idle");
}

// Searches from the top down: with places 0, 1 and 2 filled it gives 2, and with none it runs down
// to -1.
int obj_donkey::top_bunch() const {
    int top = bunches - 1;
    while (top >= 0 && !basket_[top].picture) --top;
    return top;
}
Point obj_donkey::place_of(int bunch) const { return bone_place(*this, slot_of(bunch)); }
void obj_donkey::carry(int place, const Picture& bunch) {
    // This also sets `above` back to 0, so a fall has to be set after carry(), as catch_bunch()
    // does.
    basket_[place] = {bunch};
    skeleton().set_attachment(slot_of(place), bunch);
}
Picture obj_donkey::take_out(int place) {
    skeleton().set_attachment(slot_of(place), "");
    return std::exchange(basket_[place].picture, {});
}

void obj_donkey::catch_bunch(const Picture& bunch) {
    const int place = top_bunch() + 1;
    carry(place, bunch);
    basket_[place].above = fall;
}
void obj_donkey::step() {
    hooves_.play(state == walking);
    breath_.play(state != walking);
    // From 110 in tens, a bunch lands on the 11th step. The test for > 0 comes first, so
    // has_caught() is called once for a fall, and not for bunches put in by carry() alone.
    for (Bunch& bunch : basket_)
        if (bunch.above > 0 && (bunch.above -= 10) <= 0) has_caught();
}
void obj_donkey::pose_ready() {
    for (int n = 0; n < bunches; ++n)
        if (basket_[n].above > 0) skeleton().shift_bone(slot_of(n), 0, basket_[n].above);
}
bool obj_donkey::is_full() const {
    // A picture alone isn't enough: the last bunch has its place while it is still falling, and
    // the donkey would walk off too early.
    return std::ranges::all_of(basket_, [](const Bunch& one) { return one.picture && one.above <= 0; });
}
void obj_donkey::has_caught() {
    minigame()->success();
    // A full basket skips the rejoicing, because its animation would replace the walk that has
    // just begun.
    if (is_full())
        first<obj_controller_donkey_game2>()->leave_vineyard();
    else
        rejoice();
}
void obj_donkey::rejoice() {
    const int happy = random_int(0, 2);
    folder.play("vinograd_vin4_action_{}", happy);
    play_then(fmt::format("action_{}", happy), [this] { skeleton().play("idle"); });
}

void obj_donkey::press() {
    const int top = top_bunch();
    if (state != giving || top < 0) return;
    // One bunch at a time: while another is held or flying, it may still come back to the place it
    // left.
    for (const auto& other : all<obj_grape>())
        if (other.mouse_down || other.is_flying()) return;
    const Point there = place_of(top);
    auto& bunch = ::create<obj_grape>(there.x, there.y, depth - 5);
    bunch.basket_place = top;
    bunch.set_picture(take_out(top));
    // The press that hit the donkey goes over to the new bunch, so one touch both takes it out and
    // drags it.
    give(mt_devId_p, bunch, finger() - Point{0, bunch.height() / 2});
}
}
