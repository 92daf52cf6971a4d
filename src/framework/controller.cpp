// One level after the other.
#include "framework/controller.h"

#include "core/animals.h"
#include "core/remote.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/answers.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "framework/win_show/win_show.h"

#include <fmt/format.h>

namespace {
constexpr int most_progress_sounds = 12;
constexpr int patience = 6;              // tries in vain before somebody helps
constexpr int quiet = 10 * second;       // after a task, before it is told again
constexpr double first_farm_scale = 0.9; // of its backdrops

void play_praise(int number) { global::sm->play_file(fmt::format("gc_inspiration_{}", number), {.voice = true}); }
}

void obj_parrent_game_controller::create() {
    Animal* animal = get_stc_by_animal_name(room_facts().animal);
    if (animal) set_current_animal(animal);
    setup_view();
    const Box view = view_box();

    if (!exists<obj_menu_bg>())
        ::create<obj_menu_bg>(room_width / 2, room_height / 2)
            .load_include_bg(background(), animal && animal->location == 1 ? first_farm_scale : 1);
    next_btn = ::create<obj_next>(0, 0, buttons_depth + 2);
    deactivate(*next_btn);
    const auto& home = ::create<obj_home>(view.right - 55, view.top + 55, buttons_depth);
    if (animal) minigame_hooks.add_gifts(home);
    ::create<obj_progress_bar>(view.left + 60, 150, buttons_depth);
    ::create<obj_all_help>(0, 0);
    ::create<obj_answers>(0, 0);

    global::progress = 0;
    global::lvl_restart_delay = -1;
}

void obj_parrent_game_controller::show_shrub(double depth) {
    if (shrub_inst) return;
    shrub_inst = ::create<obj_shrub>(0, 0, depth);
    const Box view = view_box();
    shrub_inst->move_to({view.right - 0.9 * shrub_inst->width(), view.top + 0.05 * shrub_inst->height()});
}

std::string obj_parrent_game_controller::background() const {
    const Animal* animal = get_stc_by_animal_name(room_facts().animal);
    const std::string folder = animal && !animal->pack_folder.empty() ? animal->pack_folder : "sprites/bg";
    return fmt::format("{}/{}.png", folder, current_room()->name);
}

void obj_parrent_game_controller::success() {
    if (exists<obj_controller_reward_show>()) return;
    if (level_done()) return;
    global::progress = std::min(global::progress + 1, max_progress);
    helped();
    praise();
    if (level_done() && global::lvl_restart_delay < 0 && !holds_win) global::lvl_restart_delay = win_delay;
}

void obj_parrent_game_controller::praise() const {
    const double share = global::progress / max_progress;
    const auto within = [share](Share part) { return less(part.from, share) && less(share, part.to); };
    if (praises_on_the_way && (within({0.25, 0.4}) || within(praise_again)))
        play_praise(one_in(2) ? random_int(1, 4) : random_int(8, 10)); // 5 to 7 are for the win
    const int step = std::clamp(int(global::progress), 1, most_progress_sounds);
    global::sm->play_file(fmt::format("progress/snd_progress_{}", step), {.overlap = true});
    if (level_done()) play_praise(random_int(5, 7));
}

void obj_parrent_game_controller::missed() {
    auto* hand = first<obj_all_help>();
    if (++misses_ < patience || !hand || level_done()) return;
    misses_ = 0;
    hand->show_task_soon();
    if (next_task_.empty() && !was_just_told() && hand->due_hint()) say_next(task_);
}
void obj_parrent_game_controller::helped() {
    misses_ = 0;
    helped_at_ = world::now();
    if (next_task_ == task_) next_task_.clear(); // nobody has to be told again
    if (auto* hand = first<obj_all_help>()) hand->relent();
}

void obj_parrent_game_controller::win_now() {
    if (level_done()) global::lvl_restart_delay = 0;
}

void obj_parrent_game_controller::begin_step() {
    if (std::exchange(known_progress_, global::progress) < global::progress) helped();
    if (just_told_ > 0) --just_told_;
    if (!next_task_.empty() && !global::sm->is_speaking()) say(std::exchange(next_task_, {}));
    if (global::lvl_restart_delay < 0 || !level_done()) return;
    if (global::lvl_restart_delay-- == 0) win();
}

void obj_parrent_game_controller::win() {
    global::sm->_stop(said_last_); // the praise is heard to its end
    next_task_.clear();
    if (can_draw()) ::create<obj_won_level>(0, 0);
    ::create<obj_controller_reward_show>(global::view_delta_w, global::view_delta_h);
    global::progress = 0;
    if (auto* bar = first<obj_progress_bar>()) bar->progress = 0;
    global::lvl_restart_delay = -1;
    fresh_start();
    minigame_hooks.won();
    if (global::auto_next != 0 || !next_btn) return;
    activate(*next_btn);
    next_btn->depth = buttons_depth; // in front of the won level's picture
    next_btn->stand_clear();
}

/// A finger has it, it flies, or it works by itself away from home, as a scoop that sows.
bool obj_parrent_game_controller::is_on_its_way(Instance& one) const {
    const auto* thing = one.as<obj_dragable>();
    if (!thing) return false;
    const bool works = !thing->can_drag && thing->depth == thing->held_depth && thing->place() != thing->home();
    return thing->mouse_down || thing->is_flying() || works;
}

int obj_parrent_game_controller::say(std::string_view voice, int unheard) {
    task_ = voice;
    const int length = say_beside(voice, unheard);
    just_told_ = length + quiet;
    return length;
}
int obj_parrent_game_controller::say_beside(std::string_view voice, int unheard) {
    said_.emplace(voice);
    next_task_.clear();
    if (said_last_ != voice) global::sm->_stop(std::exchange(said_last_, voice)); // never two voices at once
    if (!global::sm->play_file(voice, {.voice = true})) return unheard;
    return int(std::ceil(global::sm->length(voice, true) * second));
}
int obj_parrent_game_controller::say_once(std::string_view voice, int unheard) {
    return said_.contains(voice) ? 0 : say(voice, unheard);
}
