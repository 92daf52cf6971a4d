// Peekaboo: there are nine holes, and a spider peeps out of one after another for a moment.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"

namespace {
constexpr GameFolder folder{"games/tesk_4/spider/mini3/", "games/tesk_4/spider/mini3/snd_spider_game3_"};

/// A tap counts only while its spider is fully out. One that climbs or hides answers like any other animal.
struct obj_spider_hole : Object<obj_spider_hole, mtObj> {
    void show() { alarm[come] = second / 4; }
    bool is_free() const { return alarm[rest] < 0 && skeleton().animation() == "idle"; }
    bool is_out() const { return skeleton().animation() == "idle_spider"; }
    /// The hand is pointing at it, so it waits for the finger.
    void wait() { alarm[hide] = 3.3 * second; }

    void create() override;
    void press() override;
    void on_alarm(int) override;

  private:
    enum { come, hide, rest };
    void climb_out();
    void look_about();
    void go_down();
    void be_empty();
    const double stays_ = random_real(2, 3) / 3 * second;
};

struct obj_controller_spider_game3 : Object<obj_controller_spider_game3, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 10;
        win_delay = 3 * second;
        auto& frog = put_decor(folder.picture("frog"), {620, 186}, -1);
        has_manners(frog, {.touched = [&frog] { // it is of stone, and croaks all the same
                        nudge(frog);
                        folder.play("croak");
                    }});
        fresh_start();
        say("spider_g3");
    }

    void fresh_start() override {
        destroy_all<obj_spider_hole>();
        for (const double x : {210, 530, 860})
            for (const double y : {250, 380, 510})
                ::create<obj_spider_hole>(x + random_int(-10, 10), y + random_int(-10, 10), -y);
        search_hole();
    }

    void search_hole() {
        std::vector<obj_spider_hole*> free;
        for (auto& hole : all<obj_spider_hole>())
            if (hole.is_free()) free.push_back(&hole);
        if (!free.empty()) choose_from(free)->show();
    }

    Hint idle_hint() override {
        for (auto& hole : all<obj_spider_hole>())
            if (hole.is_out()) {
                hole.wait();
                return {.from = hole};
            }
        first<obj_all_help>()->hurry(1); // the next one comes soon
        return {};
    }
};
const MinigameRoom rm_spider_game3{"rm_spider_game3", "spider", 3, [] { create<obj_controller_spider_game3>(0, 0); },
                                   Banner::middle_top};

void obj_spider_hole::create() {
    set_picture(folder.picture("spider_nora"));
    skeleton().set_skin(choose({"1", "2", "3", "4"}));
    skeleton().play("idle");
    mt_enable = false;
}

void obj_spider_hole::on_alarm(int which) {
    if (which == come) climb_out();
    if (which == hide) go_down();
}

void obj_spider_hole::climb_out() {
    if (exists<obj_controller_reward_show>()) {
        alarm[come] = 1;
        return;
    }
    folder.play_again("look_out");
    play_then("move_up", [this] { look_about(); });
}

void obj_spider_hole::look_about() {
    mt_enable = true;
    skeleton().play("idle_spider");
    alarm[hide] = stays_;
}

void obj_spider_hole::go_down() {
    mt_enable = false;
    play_then("move_down", [this] { be_empty(); });
}

void obj_spider_hole::press() {
    first<obj_all_help>()->cancel();
    mt_enable = false;
    alarm[hide] = -1;
    depth -= 1; // it leaps in front of its neighbours
    folder.play_again("tap");
    minigame()->success();
    play_then(choose({"action_left", "action_right"}), [this] {
        depth += 1;
        be_empty();
    });
}

/// For a while nobody comes out of this hole, so the next spider always appears somewhere else.
void obj_spider_hole::be_empty() {
    skeleton().play("idle");
    alarm[rest] = 3 * second;
    static_cast<obj_controller_spider_game3*>(minigame())->search_hole();
}
}
