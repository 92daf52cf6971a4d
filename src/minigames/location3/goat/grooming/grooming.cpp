// Grooming the goat: how one job follows another.
#include "minigames/location3/goat/grooming/grooming.h"

#include "assets/loaders.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "minigames/location3/goat/grooming/udder.h"

#include <fmt/format.h>

namespace {
// Leads through the five jobs in one room, in a circle. job_is_done() raises a flag; end_step()
// then fades the present props out and calls next_job(), which starts the next udder job at once
// or any other behind the curtain. start() clears the old props, builds the new stage and lets its
// props fade in from nothing.
const MinigameRoom rm_goat_game2{
    "rm_goat_game2", "goat", 2, [] { create<obj_controller_goat_game2>(0, 0); }, Banner::middle_top, Gifts::below_home};

const GameStage& job_of(int number) {
    static const GameStage all[] = {washing(), milking(), creaming(), trimming(), combing()};
    return all[number];
}
constexpr int jobs_at_the_udder = 3, jobs = 5;
}

void obj_controller_goat_game2::create() {
    Base::create();
    max_progress = 10; // six of them are for the hoof
    curtain_ = ::create<obj_stage_curtain>(room_width / 2, room_height / 2, buttons_depth);
    curtain_->set_picture(grooming_folder.picture("hay"));
    curtain_->covers_at = 19;
    curtain_->sound = "games/goat/mini2/sounds/seno";
    curtain_->show([this] { start(0); });
    say("goat_g2_care1");
    // Said here because start() speaks only for the later jobs.
    say_next(job_of(0).voice);
}

/// The scene stays the same for the jobs at the udder, and only their tools change.
void obj_controller_goat_game2::start(int job) {
    // A prop may already be gone, which leaves its Ref empty.
    for (auto& prop : stage_objects_0_)
        if (prop) destroy(*prop);
    stage_objects_0_.clear();
    shown_ = 0;
    job_ = job;
    if (job == 0 || job >= jobs_at_the_udder) {
        free_res(); // pictures that are still in use stay loaded
        first<obj_menu_bg>()->load_include_bg(job == jobs - 1 ? "games/goat/rm_goat_game2.png"
                                                              : "games/goat/mini2/sprites/rm_goat_game3_0.png");
    }
    if (job == 0) build_udder();
    job_of(job).build();
    if (job > 0) say_once(job_of(job).voice);
}

void obj_controller_goat_game2::next_job() {
    // From 0 to 1 goes directly; from 2 to 3 and from 4 back to 0 need the curtain, since the
    // scene changes.
    const int next = (job_ + 1) % jobs;
    if (next > 0 && next < jobs_at_the_udder) return start(next);
    curtain_->change([this, next] { start(next); });
}
// Waits 180 steps; on_alarm() then moves on from the present job, so after the last one it returns
// to job 0.
void obj_controller_goat_game2::fresh_start() { alarm[0] = 180; }
void obj_controller_goat_game2::on_alarm(int) { next_job(); }

void obj_controller_goat_game2::add_prop(Instance& one) { stage_objects_0_.emplace_back(one); }

void obj_controller_goat_game2::step() {
    Base::step();
    pen_.play(true);
    bleats_.step();
}
void obj_controller_goat_game2::end_step() {
    // A full fade takes ten steps either way.
    shown_ = std::clamp(shown_ + (switch_mini_stage_ ? -0.1 : 0.1), 0.0, 1.0);
    for (auto& prop : stage_objects_0_)
        if (prop) prop->alpha = shown_;
    if (!switch_mini_stage_ || shown_ > tolerance) return;
    // Lowered before next_job(), or end_step() would advance again on the next step.
    switch_mini_stage_ = false;
    next_job();
}
/// Developers can skip a job.
void obj_controller_goat_game2::key(input::Key key) {
    if (developer_key(key) == 'q' && !is_switching()) job_is_done();
}
Hint obj_controller_goat_game2::idle_hint() { return is_switching() ? Hint{} : job_of(job_).hint(); }
