// Cleaning the pond: the fish move to an aquarium, the water and the rubbish come out, and then everything is put back.
#include "assets/game_folder.h"
#include "core/developer.h"
#include "core/remote.h"
#include "core/rooms.h"
#include "engine/math/polygon.h"
#include "engine/world/hits.h"
#include "framework/points.h"
#include "framework/props.h"
#include "framework/tool.h"
#include "minigames/location3/fish/pond.h"

namespace {
constexpr GameFolder folder{"games/fish/mini3/sprites/", "games/fish/mini3/sounds/"};
constexpr int fish = 5, strokes = 5; // this many strokes of the pump empty the lake or fill it
constexpr Point aquarium{352, 448};
constexpr Box glass = Box::around(aquarium, 310, 210); // as it is drawn
/// All of these places can be seen behind the aquarium.
constexpr Point walk_arr_in_lake[] = {{375, 271}, {573, 206}, {752, 180}, {816, 275}, {643, 315},
                                      {553, 345}, {436, 345}, {290, 345}, {223, 305}};
/// Open water: a fish that the net lets go over one of these drops in right there.
constexpr Point arr_throw_fish[] = {{346, 249}, {547, 183}, {761, 179}, {836, 316}, {656, 292},
                                    {564, 294}, {485, 307}, {391, 334}, {325, 351}, {280, 296}};

/// Things that just stand there.
struct obj_fish3_thing : Object<obj_fish3_thing> {};

struct obj_fish_character_mini3 : Object<obj_fish_character_mini3, obj_pond_fish> {
    bool is_need_position = false; // it is where the child should bring it

    void create() override;
    void step() override;
    void live_in_lake();
    void live_in_aquarium();
};

/// Catches the fish nearest to its hoop, and releases it where the child lets go.
struct obj_butterfly_naet : Object<obj_butterfly_naet, obj_dragable> {
    bool fish_need_in_lake = false; // true: into the lake; false: into the aquarium

    void create() override;
    bool may_take() const override { return at_least(alpha, 1); }
    void drag() override;
    bool released() override;
    void end_step() override;

  private:
    /// The middle of its bag: there it catches, and there the fish lies.
    Point hoop() const { return {x - 90, y}; }
    void let_out(bool into_lake);
    Ref<obj_fish_character_mini3> current_fish_;
};

/// Pumps the water out of the lake, or in through its hose.
struct obj_fish3_pump : Object<obj_fish3_pump, mtObj> {
    bool fills = false;
    int count_pressed = 0;

    void start(bool to_fill);
    bool is_ready() const;
    void press() override;
    void animation_event(std::string_view, int) override;
    Point handle() const { return fills ? Point{275, -76} : Point{340, 82}; }
};

/// A piece of rubbish and its place in the crate.
struct Rubbish {
    Point mud, at;
    std::string_view sound;
    Point slot;
    double angle, nearer;
};
constexpr Rubbish garbage_arr[] = {
    {{288, 370}, {265, 367}, "snd_tire_in_the_trash", {5, -10}, 308, 13},
    {{326, 190}, {326, 165}, "snd_plastic_bottle_in_the_trash", {-23, -11}, -16, 20},
    {{560, 165}, {560, 145}, "snd_tin_in_the_trash", {35, -19}, 0, 15},
    {{716, 222}, {716, 200}, "snd_glass_bottle_in_the_trash", {50, -2}, -166, 18},
    {{592, 384}, {597, 342}, "snd_bag_in_the_trash", {15, 0}, -8, 10},
};
struct obj_fish3_garbage : Object<obj_fish3_garbage, obj_dragable> {
    const Rubbish* row = nullptr;
    Ref<Instance> container;
    bool is_in_container = false;

    bool may_take() const override { return at_least(alpha, 1); }
    bool released() override;
};

/// Five steps, each with things of its own that fade in before it and out after it.
struct obj_controller_fish_game3 : Object<obj_controller_fish_game3, obj_fish_pond> {
    void create() override;
    void step() override;
    void fresh_start() override;
    void key(input::Key) override;
    Hint idle_hint() override { return (this->*now_->hint)(); }

  private:
    struct Step {
        std::string_view voice;
        void (obj_controller_fish_game3::*set_up)();
        bool (obj_controller_fish_game3::*done)() const;
        Hint (obj_controller_fish_game3::*hint)();
    };
    static const Step steps[5];
    void begin(const Step&);
    void leave();
    template <class T> T& add(Point, double depth, const Picture&);

    void catch_fish() { add_net(false); }
    void free_fish() { add_net(true); }
    void add_net(bool fish_need_in_lake);
    bool fish_are_there() const;
    Hint hint_net();

    void pump_out() { add_pump(false); }
    void pump_in() { add_pump(true); }
    void add_pump(bool fills);
    bool pumped() const;
    Hint hint_pump();

    void create_garbage();
    bool all_in_container() const;
    Hint hint_garbage();

    const Step* now_ = steps;
    bool leaving_ = false, is_play_again_ = false;
    std::vector<Ref<Instance>> things_;
};
const MinigameRoom rm_fish_game3{"rm_fish_game3", "fish", 3, [] { create<obj_controller_fish_game3>(0, 0); }};

using Game = obj_controller_fish_game3;
const Game::Step Game::steps[5] = {
    {"fish_g3_clean1", &Game::catch_fish, &Game::fish_are_there, &Game::hint_net},
    {"fish_g3_clean2", &Game::pump_out, &Game::pumped, &Game::hint_pump},
    {"fish_g3_clean3", &Game::create_garbage, &Game::all_in_container, &Game::hint_garbage},
    {"fish_g3_clean4", &Game::pump_in, &Game::pumped, &Game::hint_pump},
    // By now the child knows the net, so nobody says anything.
    {"", &Game::free_fish, &Game::fish_are_there, &Game::hint_net},
};

// --- one step after the other -----------------------------------------------------------------------------------
void Game::create() {
    Base::create();
    max_progress = std::size(steps);
    ::create<obj_fish3_thing>(512, 291, layer::lake_bottom).set_picture(folder.picture("dno"));
    last<obj_fish3_thing>()->xscale = last<obj_fish3_thing>()->yscale = 1.05;
    begin(steps[0]);
}
void Game::fresh_start() {
    is_play_again_ = true;
    leave();
    begin(steps[0]);
}

void Game::begin(const Step& step) {
    now_ = &step;
    leaving_ = false;
    (this->*step.set_up)();
    if (!step.voice.empty()) say_once(step.voice);
}
void Game::leave() {
    for (auto& thing : things_)
        if (thing) destroy(*thing);
    things_.clear();
}

void Game::step() {
    if (!leaving_) {
        for (auto& thing : things_) appear_obj(*thing, 0.025);
        if (level_done() || !(this->*now_->done)()) return;
        if (now_ + 1 == std::end(steps)) return success();
        leaving_ = true;
    }
    bool gone = true;
    for (auto& thing : things_) gone = obj_disapear(*thing, 0.05) && gone;
    if (!gone) return;
    leave();
    success();
    begin(now_[1]);
}

/// Developers skip the net with A and the rubbish with S.
void Game::key(input::Key pressed) {
    const char sign = developer_key(pressed);
    leaving_ |= (sign == 'a' && now_ == &steps[0]) || (sign == 's' && now_ == &steps[2]);
}

template <class T> T& Game::add(Point at, double depth, const Picture& picture) {
    T& thing = ::create<T>(at.x, at.y, depth);
    if (picture) thing.set_picture(picture);
    thing.alpha = 0;
    things_.emplace_back(thing);
    return thing;
}

// --- net and fish -----------------------------------------------------------------------------------------------
void Game::add_net(bool fish_need_in_lake) {
    add<obj_fish3_thing>(aquarium, layer::shore, pond_folder.picture("aquarium_fish"));
    add<obj_fish3_thing>(aquarium, layer::glass, pond_folder.picture("opacity_layer_aquarium"));
    const bool next_shows = is_play_again_ && global::auto_next == 0;
    const Point place = next_shows ? Point{724, 478} : Point{850, 471};
    auto& net = add<obj_butterfly_naet>(place, layer::shore, folder.picture("butterfly_naet"));
    net.fish_need_in_lake = fish_need_in_lake;
    for (int n = 0; n < fish; ++n) {
        auto& one = add<obj_fish_character_mini3>({310.0 + 110 * n, n % 2 ? 340.0 : 230.0}, layer::in_lake, {});
        if (fish_need_in_lake)
            one.live_in_aquarium();
        else
            one.live_in_lake();
        if (fish_need_in_lake) one.move_to(one.walk_pos[1]);
    }
}
bool Game::fish_are_there() const {
    for (const auto& one : all<obj_fish_character_mini3>())
        if (!one.is_need_position) return false;
    return true;
}
Hint Game::hint_net() {
    auto* net = first<obj_butterfly_naet>();
    const auto left =
        nearest_first<obj_fish_character_mini3>(net->place(), [](auto& one) { return !one.is_need_position; });
    if (left.empty() || !net->can_drag || !net->may_take()) return {};
    constexpr Point handle{0, -46};
    return {.gesture = Hint::drag,
            .from = {net, handle},
            .to = (net->fish_need_in_lake ? Point{700, 278.5} : Point{450, 448}) + handle,
            .by_way_of = {left.front()->place() + Point{90, 0} + handle},
            .carries = true};
}

void obj_fish_character_mini3::create() {
    Base::create();
    mt_enable = blows_bubbles = false;
    diving_sound = "games/fish/mini3/sounds/snd_fish_drop_in_lake";
}
void obj_fish_character_mini3::step() {
    Base::step();
    grow_to(depth == layer::in_aquarium ? size_in_aquarium : fish_size);
}
void obj_fish_character_mini3::live_in_lake() {
    walk_pos = create_coords(walk_arr_in_lake);
    lie_at(layer::in_lake);
    need_move = true;
}
void obj_fish_character_mini3::live_in_aquarium() {
    walk_pos = own_corner(aquarium);
    lie_at(layer::in_aquarium);
    need_move = true;
}

void obj_butterfly_naet::create() { xscale = yscale = 0.9; }
void obj_butterfly_naet::drag() {
    auto* nearest_fish = nearest<obj_fish_character_mini3>(hoop());
    if (current_fish_ || !nearest_fish || nearest_fish->is_need_position) return;
    if (distance(nearest_fish->place(), hoop()) >= 100) return;
    current_fish_ = *nearest_fish;
    current_fish_->stay();
    folder.play("snd_fish_net");
}
void obj_butterfly_naet::end_step() {
    if (!current_fish_) return await_at_home(*this);
    current_fish_->move_to(hoop());
    current_fish_->lie_at(depth + 1); // behind the mesh of the net
}
bool obj_butterfly_naet::released() {
    if (!current_fish_) return false;
    const bool is_over_lake = distance(hoop(), lake_middle) < 270 || water_below(hoop(), arr_throw_fish);
    const bool into_lake = fish_need_in_lake ? is_over_lake : !glass.has(hoop());
    const Point water = inside(arr_throw_fish, hoop()) ? place() : Point(random_int(512, 612), random_int(180, 230));
    fly_to(into_lake ? water : aquarium + Point{68, 0}, [this, into_lake] { let_out(into_lake); });
    return true;
}
void obj_butterfly_naet::let_out(bool into_lake) {
    auto& one = *current_fish_;
    current_fish_ = {};
    one.is_need_position = into_lake == fish_need_in_lake;
    if (into_lake) {
        one.dive(create_coords(walk_arr_in_lake));
    } else {
        one.move_to(aquarium);
        one.live_in_aquarium();
        folder.play_again("snd_fish_drop_aquarium");
    }
    move_back();
}

// --- pump and hose ----------------------------------------------------------------------------------------------
void Game::add_pump(bool fills) {
    add<obj_fish3_pump>({550, 297.5}, layer::shore, folder.picture("pump")).start(fills);
}
bool Game::pumped() const {
    const auto* pump = first<obj_fish3_pump>();
    return pump->count_pressed == strokes && pump->is_ready();
}
Hint Game::hint_pump() {
    auto* pump = first<obj_fish3_pump>();
    return pump->is_ready() ? Hint{.from = {pump, pump->handle()}} : Hint{};
}

void obj_fish3_pump::start(bool to_fill) {
    fills = to_fill;
    skeleton().set_attachment(fills ? "spout" : "drops", ""); // water comes out of the other one
    if (fills) skeleton().set_attachment("intake", "");
    hit_box = Box{256, -146.8, 461.3, 184.5}; // without the intake, which lies across the lake
}
bool obj_fish3_pump::is_ready() const {
    for (const auto& water : all<obj_fish_layer>())
        if (!water.is_idle()) return false;
    return alpha >= 0.75 && skeleton().animation() == "idle";
}
void obj_fish3_pump::press() {
    if (!is_ready() || count_pressed == strokes) return;
    minigame()->helped();
    folder.play(fills ? "snd_pour_water" : "snd_pumping_out");
    play_then("action", [this] { skeleton().play("idle"); });
}
void obj_fish3_pump::animation_event(std::string_view, int) { // the water starts to flow
    for (auto& water : all<obj_fish_layer>()) {
        if (fills)
            water.rise(strokes - 1 - count_pressed);
        else
            water.fall(count_pressed);
    }
    ++count_pressed;
}

// --- rubbish ----------------------------------------------------------------------------------------------------
void Game::create_garbage() {
    auto& container = add<obj_fish3_thing>({333, 455.5}, layer::shore, folder.picture("container_garbage"));
    add<obj_fish3_thing>(container.place(), layer::flowers + 5, folder.picture("container_garbage_front"));
    for (const Rubbish& row : garbage_arr) {
        const std::string name = "item_" + std::to_string(&row - garbage_arr);
        add<obj_fish3_thing>(row.mud, layer::water, folder.picture("{}_0", name));
        auto& piece = add<obj_fish3_garbage>(row.at, layer::water, folder.picture("{}_1", name));
        piece.row = &row;
        piece.container = container;
    }
}
bool Game::all_in_container() const {
    for (const auto& piece : all<obj_fish3_garbage>())
        if (!piece.is_in_container) return false;
    return true;
}
Hint Game::hint_garbage() {
    std::vector<Hint> useful;
    for (auto& piece : all<obj_fish3_garbage>())
        if (piece.can_drag && piece.may_take())
            useful.push_back({Hint::drag, piece, piece.container->place(), {}, true});
    return useful.empty() ? Hint{} : choose_from(useful);
}

bool obj_fish3_garbage::released() {
    if (distance(place(), container->place()) >= 140 || container->alpha < 0.75) return false;
    angle = row->angle;
    hop_into(*container, container->place() + row->slot, [this] {
        depth = container->depth - row->nearer;
        is_in_container = true;
        folder.play(row->sound);
    });
    return true;
}
}
