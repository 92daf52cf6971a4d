// Making a toy: which toy it is, and how the stages follow one another.
#include "minigames/location3/lama/toy/toy.h"

#include "assets/loaders.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "core/sounds.h"

#include <fmt/format.h>

namespace {
const MinigameRoom rm_lama_game4{"rm_lama_game4", "lama", 4, [] { create<obj_controller_lama_game4>(0, 0); },
                                 Banner::middle_top};

constexpr std::string_view record_key = "lama_4_st_4_toys_open";
constexpr struct {
    std::string_view name;
    int parts;
} toys[] = {{"lama", 6}, {"rabbit", 8}, {"goat", 10}};
constexpr int most_toys = std::size(toys);

const GameStage& stage_of(int number) {
    static const GameStage all[] = {cleaning_stage(), washing_stage(), drying_stage(), dyeing_stage(), toy_stage()};
    return all[number];
}
constexpr int stages = 5;

/// Where the lama looks in, or over a bush.
constexpr struct {
    Point at;
    std::string_view front;
} lookouts[stages] = {
    {{540, 266}, "window"}, {{610, 336}, "meadow"}, {{565, 290}, "window"},
    {{520, 330}, "meadow"}, {{303, 280}, "window"},
};
void put_lama(int stage) {
    const auto& [at, front] = lookouts[stage];
    auto& lama = put_decor<obj_onlooker>(load_sprite("games/lama/mini4/sprites/onlooker.json"), at, -100);
    lama.skeleton().set_skin(front);
    lama.skeleton().play("idle");
    lama.call = "games/lama/mini2/sounds/lama_game2_lama";
}

/// Whether each toy has been made before. Anything unreadable counts as none.
std::array<bool, most_toys> made_toys() {
    const Json record = parse_json(global::setting.text(record_key)).value_or(Json{});
    std::array<bool, most_toys> made{};
    for (int n = 0; n < most_toys; ++n) made[n] = record["toys"][n][1].number() > 0.5;
    return made;
}
void remember_toy(int number) {
    auto made = made_toys();
    made[number] = true;
    Json all(Json::List{});
    for (int n = 0; n < most_toys; ++n) all.push(Json::List{toys[n].name, int(made[n])});
    global::setting.set(record_key, Json(Json::Fields{{"toys", all}}).dump());
}
}

obj_decor& put(int stage, std::string_view picture, Point at, double depth) {
    return put_decor(wool_folder.picture("{}/{}", stage, picture), at, depth);
}

void obj_controller_lama_game4::create() {
    Base::create();
    win_delay = 2.2 * second;
    choose_toy();
    curtain_ = ::create<obj_stage_curtain>(room_middle.x, room_middle.y, buttons_depth + 1);
    curtain_->set_picture(load_sprite("games/lama/mini4/sprites/hay.json"));
    curtain_->covers_at = 14;
    curtain_->show([this] { show_stage(0); });
}

/// The first toy that has never been made; after that, any.
void obj_controller_lama_game4::choose_toy() {
    const auto made = made_toys();
    const auto next = std::ranges::find(made, false);
    toy_ind = next == made.end() ? random_int(0, most_toys - 1) : int(next - made.begin());
    max_progress = 4 * tufts_of_wool + toys[toy_ind].parts;
}

void obj_controller_lama_game4::show_stage(int number) {
    free_res(); // pictures that are still in use stay loaded
    stage = number;
    ready_wool_ = done_here_ = 0;
    first<obj_menu_bg>()->load_include_bg(fmt::format("games/lama/mini4/sprites/stage_{0}/bg_stage_{0}.png", stage));
    put_lama(stage);
    stage_of(stage).build();
    say_once(stage_of(stage).voice);
}
void obj_controller_lama_game4::next_stage() {
    curtain_->change([this] { show_stage((stage + 1) % stages); });
}
void obj_controller_lama_game4::wool_is_ready() {
    success();
    if (++ready_wool_ == tufts_of_wool) alarm[0] = 50; // until the lama has been glad
}
void obj_controller_lama_game4::success() {
    Base::success();
    const int goal = stage == stages - 1 ? toys[toy_ind].parts : tufts_of_wool;
    const double joy = double(++done_here_) / goal;
    if (auto* lama = first<obj_onlooker>()) lama->cheer(joy, stage < stages - 1 || joy >= 1);
}

void obj_controller_lama_game4::fresh_start() {
    remember_toy(toy_ind);
    choose_toy();
    next_stage();
}
/// Developers can leaf through the stages.
void obj_controller_lama_game4::key(input::Key key) {
    const int number = developer_key(key) - '0';
    if (number < 0 || number >= stages) return;
    curtain_->show([&] { show_stage(number); });
}
Hint obj_controller_lama_game4::idle_hint() { return curtain_->is_moving() ? Hint{} : stage_of(stage).hint(); }
