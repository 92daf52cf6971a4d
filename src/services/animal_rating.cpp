// After an animal's film the child can say how it liked the animal: five faces, asked once per animal.
#include "assets/loaders.h"
#include "core/animals.h"
#include "core/developer.h"
#include "core/dialogs.h"
#include "core/events.h"
#include "core/navigation.h"
#include "core/records.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "framework/props.h"

#include <fmt/format.h>

namespace {
struct obj_rate_mini_game_dlg : Object<obj_rate_mini_game_dlg> {
    void create() override;
    void step() override;
    void key(input::Key) override;
    void on_alarm(int) override { leave(); }

  private:
    void add_head();
    void add_faces();
    void rate(int value);
    void close();
    void leave();
    std::vector<Ref<obj_dlg_btn>> faces_;
    int shown_ = 0; // steps
};
const GameRoom rm_rate_mini_game{
    "rm_rate_mini_game",
    {.discovery = "rm_rate_mini_game", .counted_as = "rate_mini", .task = "rate_mini_task_", .banner = Banner::none},
    [] { create<obj_rate_mini_game_dlg>(room_width / 2, room_height / 2); }};

void obj_rate_mini_game_dlg::create() {
    if (!global::current_animal_struct) return leave();
    setup_view();
    set_picture(load_sprite("ui/animal_rate/bg.png"));
    send_event("other", "animal_evaluation", "show", global::current_animal_struct->name);
    add_head();
    add_faces();
    auto& cross = ::create<obj_dlg_btn>(view_box().right - 100, view_box().top + 100, -1);
    cross.set({.spr = load_sprite("ui/spr_capthca_close.png"), .callback = [this] { close(); }});
    global::sm->play_file("tesk_animal_rate2", {.voice = true});
}

/// The animal that is asked about calls when it is touched.
void obj_rate_mini_game_dlg::add_head() {
    const auto file =
        fmt::format("games/daily_rewards/gift/previews/pr_animals/{}.png", global::current_animal_struct->name);
    auto& head = ::create<obj_dlg_decor>(512, 200, -1);
    head.set({.spr = load_sprite(file), .x_sc = 0.6, .y_sc = 0.6});
    auto& touch = ::create<obj_tap_collider>(head.x, head.y, -1);
    touch.cover(head.width(), head.height());
    touch.callback = [&head] {
        nudge(head);
        global::sm->play_file(fmt::format("calls/{}", global::current_animal_struct->name));
    };
}

/// From sad to happy. A pressed one grows.
void obj_rate_mini_game_dlg::add_faces() {
    for (int k = 0; k < 5; ++k) {
        auto& face = ::create<obj_dlg_btn>(212 + 150 * k, 450, -1);
        face.set({.spr = load_sprite(fmt::format("ui/animal_rate/smile_{}.png", k)),
                  .callback = [this, k] { rate(k + 1); },
                  .x_sc = 0.4,
                  .y_sc = 0.4});
        face.var_obj_btn_spd = 0.05;
        face.var_obj_btn_pixd = -20;
        faces_.emplace_back(face);
    }
}

/// The faces hop one after another, as if each asked to be chosen. A hand would point at one of them.
void obj_rate_mini_game_dlg::step() {
    constexpr int hop = 20, between = 10, pause = 4 * second;
    ++shown_;
    for (int k = 0; k < int(faces_.size()); ++k) {
        const double done = double((shown_ + pause - k * between) % pause) / hop;
        if (faces_[k]) faces_[k]->y = faces_[k]->ystart - (done < 1 ? 64 * done * (1 - done) : 0);
    }
}

void obj_rate_mini_game_dlg::rate(int value) {
    const Animal& animal = *global::current_animal_struct;
    global::animal_rating.rate_animal(animal.id_game, value);
    send_event("other", "animal_evaluation", animal.name, value);
    for (auto& button : all<obj_dlg_btn>()) button.mt_enable = false;
    alarm[0] = 10;
}

void obj_rate_mini_game_dlg::close() {
    send_event("other", "animal_evaluation", "close");
    leave();
}
void obj_rate_mini_game_dlg::leave() {
    go_back_to_menu();
    global::sm->_stop_voice();
}

void obj_rate_mini_game_dlg::key(input::Key pressed) {
    if (pressed == input::Key::back && alarm[0] < 0) return close();
    // Developers can leaf through the animals.
    const int way = pressed == input::Key::right ? 1 : pressed == input::Key::left ? -1 : 0;
    if (way == 0 || !is_developer()) return;
    set_current_animal(get_stc_by_animal_id(std::clamp(global::current_anim + way, 1, animal_count)));
    restart_room();
}
}
