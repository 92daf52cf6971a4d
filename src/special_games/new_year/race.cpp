// The sled race itself: the queue of animals, when the hand helps, and how it ends.
#include "special_games/new_year/race.h"

#include "assets/loaders.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "core/view.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "special_games/shared/gifts.h"

#include <fmt/format.h>

namespace {
/// The first reindeer starts at its place on the screen while the camera still shows the room's middle, so everything
/// else is placed relative to the screen, too.
constexpr Point road_start{room_width / 2 + 110 - 1024, room_height / 2};

const GameRoom rm_new_year{
    "rm_new_year",
    {.event_number = 6, .discovery = "new_year_animals", .music = RoomMusic::unchanged, .banner = Banner::middle_top},
    [] {
        setup_view();
        create<obj_new_year_race_main>(road_start.x, road_start.y);
    }};

constexpr int parts_ahead = 20, batch = 5;
constexpr std::string_view voices[]{"tesk_new_year_enter", "tesk_new_year_task"};
constexpr std::string_view reminder = "tesk_new_year_task_repeat";
}

void obj_new_year_prog_race::create() {
    shows_level = false;
    Base::create();
    xscale = yscale = 0.75;
    icon = load_sprite("sprites/spr_new_year_bar_icon.png");
    overlay = load_sprite("sprites/spr_new_year_bar_overlay.png");
}

void obj_new_year_race_main::create() {
    global::setting.add("new_year_launch_cnt");
    global::hat = false;
    all_animals = new_passengers();

    road = ::create<obj_road>(x, y, sled_depth::road);
    road->part_width = 120;
    for (int n = 0; n < 3; ++n) road->tops.push_back(load_sprite(fmt::format("sprites/spr_new_year_road_{}.png", n)));
    road->front = snow_folder.picture("spr_road_front_new_year");
    road->front_below = 50 * new_year_sc;
    road->earth = Color(0xc3dcf2);
    road->lay_start(parts_ahead, std::uint64_t(random_real(0, 1e11)));

    ::create<obj_new_year_snowfall>(0, 0, sled_depth::falling_snow);
    ::create<obj_new_year_powder>(0, 0, sled_depth::powder);
    forward = ::create<obj_new_year_racer_forward>(x + 1024, y, sled_depth::reindeer);
    ::create<obj_new_year_racer_middle>(x, y, sled_depth::reindeer - 1);
    sled = ::create<obj_new_year_racer_back>(x, y, sled_depth::sled);
    lay_batch();
    make_winter_land();

    ::create<obj_btnHome>(global::view_width - 55, 55, buttons_depth);
    if (special_game_gifts.add_button) special_game_gifts.add_button();
    ::create<obj_new_year_prog_race>(200, 100);
    auto& help = ::create<obj_all_help>(0, 0);
    help.ask = [this] { return hint(); };
}

void obj_new_year_race_main::room_start(bool resumed) {
    if (resumed) return;
    const std::string music = snow_folder.sound("tesk_new_year_bg");
    global::sm->play_file(music, {.loop = true, .music = true});
    global::sm->_set_gain(music, 0.05, 0);
    global::sm->_set_gain(music, 1, 100'000);
}

void obj_new_year_race_main::step() {
    speak();
    if (forward->end_race) return; // the land stays where the team leaves it
    const double behind = forward->x - 1024;
    if (beside_road_ && beside_road_->x < behind) leave_behind(*beside_road_);
    road->take_up_behind(behind - road->part_width); // an animal has to go before the part of the road it stands on
    if (road->parts() < parts_ahead) lay_batch();
}

/// Says one line after another, and skips lines that cannot be heard.
void obj_new_year_race_main::speak() {
    if (said_ == int(std::size(voices)) || global::sm->is_speaking()) return;
    global::sm->play_file(voices[said_++], {.voice = true});
}

// --- the queue --------------------------------------------------------------------------------------------------

/// Every twentieth part of the road is level, and the next animal waits there.
void obj_new_year_race_main::lay_batch() {
    for (int n = 0; n < batch; ++n) {
        const int part = road->next_part();
        const bool stop = part % 20 == 0;
        road->lay(stop);
        if (!stop || all_animals.empty()) continue;
        beside_road_ = ::create<obj_new_year_animal>(road->x_of(part) + 60, 0, sled_depth::beside_road);
        beside_road_->settle(all_animals.front());
    }
}

/// An animal that was not taken comes again after the others, with another look.
void obj_new_year_race_main::leave_behind(obj_new_year_animal& animal) {
    all_animals.pop_front();
    skip_first_ = true;
    if (!animal.taken) {
        all_animals.push_back(animal.who.in_other_look());
        ++skiped_animals_;
    }
    destroy(animal);
}

obj_new_year_animal* obj_new_year_race_main::waiting() const {
    return beside_road_ && !beside_road_->taken ? beside_road_.get() : nullptr;
}

void obj_new_year_race_main::was_tapped() {
    first<obj_all_help>()->cancel();
    global::sm->_stop(reminder);
    skiped_animals_ = 0;
}

void obj_new_year_race_main::sits() {
    auto& bar = *first<obj_new_year_prog_race>();
    bar.progressAdd += 1.0 / snow_animals;
    if (++taked_animals != snow_animals) return;
    if (special_game_gifts.give_star) special_game_gifts.give_star(bar.place());
    forward->run_off();
}

// --- help -------------------------------------------------------------------------------------------------------

/// The child has let an animal go by and taken none yet, or has missed two in a row.
bool obj_new_year_race_main::needs_help() const { return (skip_first_ && taked_animals == 0) || skiped_animals_ >= 2; }

void obj_new_year_race_main::comes_in() {
    if (!needs_help()) return;
    global::sm->play_file(reminder, {.voice = true});
    first<obj_all_help>()->hurry(0);
}

Hint obj_new_year_race_main::hint() const {
    const auto* animal = waiting();
    if (!animal || !animal->has_come_in() || !needs_help() || animal->x < camera().left + 100) return {};
    return {.from = Spot(beside_road_.get(), {0, -70})};
}

// --- for developers ---------------------------------------------------------------------------------------------

void obj_new_year_race_main::key(input::Key pressed) {
    const char key = developer_key(pressed);
    if (key == 'd') build_finish();
    if (key == ' ' && taked_animals < snow_animals) forward->move = 0, taked_animals = snow_animals - 1, sits();
}

/// A level stretch that leads to the decorated tree. The hills continue behind it.
void obj_new_year_race_main::build_finish() {
    road->rewind(road->part_at(forward->x + 1200));
    if (beside_road_ && beside_road_->x > road->x_of(road->next_part())) destroy(*beside_road_);
    for (int n = 1; n <= 10; ++n) {
        road->lay(true);
        if (n == 5) {
            auto& line =
                ::create<obj_decor>(road->x_of(road->next_part() - 1), road->end_height(), sled_depth::road - 1);
            line.set_picture(load_sprite("sprites/spr_new_year_road_part1.png"));
            road->carry(line);
        }
        if (n != 8) continue;
        const double at = road->x_of(road->next_part() - 1);
        road->carry(::create<obj_new_year_last_hill>(at + 19, road->end_height() + 20, sled_depth::reindeer + 1));
    }
    lay_batch();
}
