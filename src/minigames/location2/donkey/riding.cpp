// Rides at the fair: the first child in line is lifted onto the donkey, and queues up again afterwards.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/lists.h"
#include "core/rooms.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "framework/props.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/tesk_2/donkey/mini3/", "game/tesk_2/donkey/mini_game3/donkey_yarmarka_"};
constexpr int children = 4;
constexpr double hurry = 1.6;     // how much faster the donkey goes with a rider
constexpr int out_of_sight = 111; // the frame in which it turns round
constexpr Point saddle{11, 35};   // where a rider's feet are, from the donkey's middle

struct obj_kid : Object<obj_kid, obj_dragable> {
    int queue_place = 0; // 0 is the front of the line

    void stand_in(int place);
    void move_up();
    /// Jumps out of the saddle and goes to its place in the line; `then` is called when it is there.
    void hop_off(const Instance& donkey, std::function<void()> then);

    void create() override;
    void step() override;
    /// Children who still have to wait answer, too.
    void press() override;
    void global_release() override;
    bool may_take() const override;
    void pressed() override { skeleton().play("action"); }
    bool released() override;
    void came_home() override { rest(); }
    void path_end() override;

  private:
    bool jumps_ = false;
    std::function<void()> queued_; // what follows once a rider is in the line again
    void walk_home(double speed);
    void hop();
    static Point spot(int place) { return {398 - 73.0 * place, 500 - 12.0 * place}; }
    void rest();
};

struct obj_donkey : Object<obj_donkey> {
    bool is_free() const { return skeleton().animation() == "idle"; }
    void carry(const obj_kid&);

    void create() override { set_picture(folder.picture("donkey_yarmarka")); }
    void step() override;

  private:
    void set_off();
    void come_back();
    LastingSound breath_{folder.sound("skin_0_idle")};
};

struct obj_donkey_mini3_flags : Object<obj_donkey_mini3_flags> {};

struct obj_controller_donkey_game3 : Object<obj_controller_donkey_game3, obj_parrent_game_controller> {
    Ref<obj_donkey> donkey;

    obj_kid& queue_up(std::string_view look);

    void create() override;
    void step() override { fair_.play(true); }
    Hint idle_hint() override;

  private:
    LastingSound fair_{folder.sound("bg_idle")};
};
const MinigameRoom rm_donkey_game3{"rm_donkey_game3", "donkey", 3, [] { create<obj_controller_donkey_game3>(0, 0); }};

// --- the fair ---------------------------------------------------------------------------------------------------
void obj_controller_donkey_game3::create() {
    Base::create();
    max_progress = 4;
    holds_win = true;
    donkey = ::create<obj_donkey>(room_middle.x + 125, room_middle.y, 1 - room_middle.y);
    ::create<obj_donkey_mini3_flags>(room_middle.x, view_box().top + room_middle.y, buttons_depth + 6)
        .set_picture(folder.picture("spr_donkey_mini3_flags"));
    Bag<int> looks;
    looks.fill({1, 2, 3, 4, 5});
    for (int n = 0; n < children; ++n) queue_up(fmt::format("skin_{}", *looks.draw()));
    say("donkey_g3");
}

obj_kid& obj_controller_donkey_game3::queue_up(std::string_view look) {
    const int place = count<obj_kid>();
    auto& kid = ::create<obj_kid>(0, 0);
    kid.skeleton().set_skin(look);
    kid.stand_in(place);
    return kid;
}

Hint obj_controller_donkey_game3::idle_hint() {
    auto* kid = first<obj_kid>(); // the first one created is the first in line
    if (!kid || !kid->can_drag || !kid->may_take()) return {};
    return {.gesture = Hint::drag, .from = {kid, {0, -90}}, .to = {*donkey, {20, 0}}, .carries = true};
}

// --- children ---------------------------------------------------------------------------------------------------
void obj_kid::create() {
    alpha = 0;
    held_depth = buttons_depth + 5;
    set_picture(load_sprite("sprites/obj_kid.json"));
}
void obj_kid::stand_in(int place) {
    queue_place = place;
    set_home(spot(place));
    move_to(home());
    rest();
}
void obj_kid::rest() {
    skeleton().play("idle");
    can_drag = queue_place == 0;
}
void obj_kid::move_up() {
    set_home(spot(--queue_place));
    if (!jumps_) walk_home(queued_ ? 5 : 1);
}
void obj_kid::walk_home(double speed) {
    spd = a_step(speed);
    skeleton().play("action");
    fly_to(home(), [this] {
        rest();
        if (const auto then = std::exchange(queued_, {})) then();
    });
}

void obj_kid::hop_off(const Instance& donkey, std::function<void()> then) {
    queued_ = std::move(then);
    jumps_ = true;
    can_drag = false;
    alpha = 1;
    depth = donkey.depth - 1;
    skeleton().play("action");
    const Point from = donkey.place() + saddle, ground{donkey.x - 50, 520};
    follow(Path({{from}, {from - Point{30, 40}}, {ground}}, true), 8);
}
void obj_kid::path_end() {
    jumps_ = false;
    walk_home(5);
}

void obj_kid::step() {
    Base::step();
    appear_obj(*this);
    if (!mouse_down && !is_flying() && !jumps_) depth = -y;
    if (skeleton().animation() == "action") folder.play("kids_skin_1_action");
}

bool obj_kid::may_take() const { return first<obj_donkey>()->is_free() && !minigame()->level_done(); }
void obj_kid::press() {
    Base::press();
    if (mouse_down || is_flying() || jumps_) return;
    hop();
    if (queue_place == 0 || !may_take()) return;
    for (auto& kid : all<obj_kid>())
        if (kid.can_drag) kid.hop(); // this one is next
}
/// Where a child who has to wait was pulled along in vain, the hand shows who rides next.
void obj_kid::global_release() {
    const bool in_vain = !mouse_down && queue_place > 0 && distance(finger(), place()) > 150;
    Base::global_release();
    if (in_vain) first<obj_all_help>()->hurry(second / 2);
}
void obj_kid::hop() {
    play_then("action", [this] { skeleton().play("idle"); });
}
bool obj_kid::released() {
    auto& donkey = *first<obj_donkey>();
    if (!touches_exactly(*this, donkey)) {
        spd = a_step(35);
        return false;
    }
    donkey.carry(*this);
    destroy(*this);
    return true;
}

// --- the donkey -------------------------------------------------------------------------------------------------
void obj_donkey::carry(const obj_kid& kid) {
    skeleton().set_skin(kid.skeleton().skin());
    play_then("action_0", [this] { set_off(); });
    folder.play_again("skin_0_action_0");
}
/// It leaves to the right, away from the children, and comes back from there.
void obj_donkey::set_off() {
    skeleton().speed = hurry;
    xscale = -1;
    play_then("action_1", [this] { come_back(); });
    for (auto& kid : all<obj_kid>()) kid.move_up();
    minigame()->success();
}
void obj_donkey::come_back() {
    skeleton().speed = 1;
    skeleton().play("idle");
    const bool was_last = minigame()->level_done(); // the rider before may get into line only now
    auto& rider = first<obj_controller_donkey_game3>()->queue_up(skeleton().skin());
    rider.hop_off(*this, [was_last] {
        if (was_last) minigame()->win_now();
    });
}
void obj_donkey::step() {
    breath_.play(is_free());
    if (skeleton().animation() != "action_1") return;
    if (skeleton().passed(out_of_sight)) xscale = 1;
    const auto hooves = folder.play("skin_0_action_1");
    sound::set_pitch(hooves, hurry);
}
}
