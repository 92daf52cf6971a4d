// The race itself: what is put on the road, and the finish that comes when the bar is full.
#include "special_games/pig_race/race.h"

#include "assets/loaders.h"
#include "core/developer.h"
#include "core/records.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "core/view.h"
#include "framework/answers.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "special_games/shared/gifts.h"

#include <fmt/format.h>

#include <array>

namespace {
const GameRoom rm_pig_race{
    "rm_pig_race", {.event_number = 4, .discovery = "pig_race", .banner = Banner::middle_top}, [] {
        setup_view();
        global::action_counter_lifetime.enter_endless_game("pig_runner_launch_cnt");
        create<obj_pigRaceMain>(room_width / 2, room_height / 2);
    }};

constexpr int hilly_parts = 30, parts_ahead = 45;
constexpr std::array<std::string_view, 6> in_the_way{"spr_fences",    "spr_smola", "spr_dry",
                                                     "spr_treeProps", "spr_ball",  "spr_banan"};
constexpr std::array<std::string_view, 6> below_vegetables{"spr_stone",   "spr_cactus",   "spr_watermelon",
                                                           "spr_pumpkin", "spr_hayProps", "spr_flour"};
constexpr std::array<std::string_view, 3> voices{"pig_runner_enter", "tesk_pig_runner_task1", "tesk_pig_runner_task2"};
}

void obj_pigRaceMain::create() {
    ::create<obj_answers>(0, 0);
    road = ::create<obj_road>(x, y, race_depth::road);
    for (int n = 0; n < 3; ++n) road->tops.push_back(load_sprite(fmt::format("sprites/spr_pig_race_road_{}.png", n)));
    road->front = pig_race.picture("spr_grass_front");
    road->earth = Color(0x6fba42);
    road->lay_start(10, std::uint64_t(random_real(0, 1e11)));
    auto& start = ::create<obj_decor>(road->x_of(6), road->height(road->x_of(6)) + 12, race_depth::things);
    start.set_picture(load_sprite("sprites/spr_pig_race_start.png"));
    road->carry(start);
    lay_block();

    ::create<obj_prog_race>(190, 100);
    ::create<obj_race_dust>(0, 0, race_depth::before_pig);
    pig = ::create<obj_pigRacer>(x + 1024, y, race_depth::pig);
    make_land();

    ::create<obj_btnHome>(global::view_width - 55, 55, buttons_depth);
    if (special_game_gifts.add_button) special_game_gifts.add_button();
    ::create<obj_tap_place>(global::view_width / 2, 300);
    auto& help = ::create<obj_all_help>(0, 0);
    help.time_for_prompt = 10; // obstacles may be less than a second apart
    help.stands_still = 8;
    help.ask = [this] { return hint(); };
}

void obj_pigRaceMain::room_start(bool resumed) {
    if (!resumed) speak();
}

void obj_pigRaceMain::step() {
    road->take_up_behind(pig->x - 1024);
    if (road->parts() < parts_ahead) lay_block();
    speak();
}

void obj_pigRaceMain::key(input::Key key) {
    if (developer_key(key) == 'd') build_finish();
}

/// Says one line after another. While the sound is off, they wait.
void obj_pigRaceMain::speak() {
    if (!global::sound || said_ == int(voices.size()) || global::sm->is_speaking()) return;
    global::sm->play_file(voices[said_++], {.voice = true});
}

/// The hand has to tap at the moment when the pig must jump, so it starts early. Obstacles come before vegetables.
Hint obj_pigRaceMain::hint() const {
    constexpr double until_tap = 26, a_jump = 400;
    const Hint tap{.from = first<obj_tap_place>()};
    if (pig->state == obj_pigRacer::State::floating) return tap;
    const double jumps_at = pig->x + until_tap * pig->move;
    const auto is_due = [&](const Instance& thing, double before) {
        return thing.x > jumps_at + before && thing.x < jumps_at + before + 40;
    };
    if (pig->on_road() && pig->move > 12 && !pig->nearly_there()) {
        bool saves_breath = false;
        for (const auto& thing : all<obj_barrier>()) {
            if (is_due(thing, 135)) return tap;
            saves_breath |= thing.x > pig->x && thing.x < jumps_at + 2 * a_jump;
        }
        for (const auto& item : all<obj_pigItem>())
            if (!saves_breath && is_due(item, 160) && item.y < road->height(item.x)) return tap;
    }
    first<obj_all_help>()->hurry(0); // the hand waits until something comes
    return {};
}

// --- laying the road --------------------------------------------------------------------------------------------

/// Hills with plenty on them, then level ground with a lake.
void obj_pigRaceMain::lay_block() {
    const int from = road->next_part();
    for (int part = from; part < from + hilly_parts; ++part) {
        if (part >= from + 3) put_things(part);
        road->lay();
    }
    for (int n = 0; n < 4; ++n) road->lay(true);
    const Point shore{road->x_of(road->next_part() - 2), road->end_height()};
    road->carry(::create<obj_lake>(shore.x, shore.y, race_depth::things));
    road->carry(::create<obj_lakeUp>(shore.x, shore.y, race_depth::before_pig));
    auto& shell = ::create<obj_pigItem>(shore.x, shore.y + 170, race_depth::seashell);
    shell.set_picture(load_sprite("sprites/spr_seashell.png"));
    road->carry(shell);
}

void obj_pigRaceMain::put_things(int part) {
    const Point here{road->x_of(part), road->end_height()};
    const double lean = std::sin(radians(road->end_angle()));
    const Picture kind = vegetable(random_int(0, vegetables - 1));
    const auto hang = [&](double dx, double height) {
        auto& one = ::create<obj_pigItem>(here.x + dx, here.y - height, race_depth::things);
        one.set_picture(kind);
        road->carry(one);
    };
    const auto stand = [&](std::string_view what) {
        auto& one = ::create<obj_barrier>(here.x, here.y + 36, race_depth::things);
        one.be(what);
        if (what != "spr_cactus") one.angle = road->end_angle();
        road->carry(one);
    };
    if (part % 3 == 0) hang(0, 210 + 50 * lean);
    if (part % 9 == 0) {
        hang(-50, 170);
        hang(60, 170 + 100 * lean);
        stand(choose_from(below_vegetables));
    } else if (part % 11 == 0) {
        stand(choose_from(in_the_way));
    }
}

/// Far enough ahead that it does not pop into view. Behind the finish the hills go on as if it were not there.
void obj_pigRaceMain::build_finish() {
    road->rewind(road->first_part() + 14);
    for (int n = 1; n <= 10; ++n) {
        road->lay(true);
        if (n == 5)
            road->carry(::create<obj_pigFinish>(road->x_of(road->next_part() - 1), road->end_height() + 84,
                                                race_depth::before_pig));
    }
    pig->finish_ahead = true;
    lay_block();
}

// --- the bar ----------------------------------------------------------------------------------------------------

void obj_prog_race::create() {
    Base::create();
    xscale = yscale = 0.75;
    icon = load_sprite("sprites/spr_pig_race_bar_icon.png");
}
void obj_prog_race::full() {
    lock = true;
    first<obj_pigRaceMain>()->build_finish();
}
