// Mending the web: the child taps a hole, and the spider goes there and spins it shut.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/props.h"

#include <cmath>
#include <fmt/format.h>

namespace {

/// Each hole has a dashed ring around it.
constexpr Point gaps[] = {{174.8, 291.7}, {289.5, 125.6}, {466.3, 130.4}, {705.3, 165.6}, {747.3, 361}};
constexpr double ring = 160; // its width

/// The web, including the spider. She hops when she is touched, or called to a hole while she is still busy.
struct obj_spider_web : Object<obj_spider_web> {
    void tap_by_web(int gap);
    bool is_ready() const { return skeleton().animation() == "idle"; }
    bool is_open(int gap) const { return skeleton().attachment(patch(gap)).empty(); }

    void create() override {
        set_picture(load_sprite("games/tesk_4/spider/mini1/spider_web.json"));
        has_manners(*this, {.touched = [this] { answer(); }});
    }
    void pose_ready() override {
        if (hop_ > 0) skeleton().shift_bone("spider", 0, -26 * std::sin(M_PI * hop_-- / hop_time));
    }
    void animation_event(std::string_view name, int) override {
        if (name == "create_web") minigame()->success();
    }

  private:
    static constexpr int hop_time = 18;
    void answer() {
        hop_ = hop_time;
        global::sm->play_file("calls/spider");
    }
    int hop_ = 0; // steps left
    static std::string patch(int gap) { return fmt::format("web_{}", gap); }
};

struct obj_controller_spider_game1 : Object<obj_controller_spider_game1, obj_parrent_game_controller> {
    Ref<obj_spider_web> web;

    void create() override {
        Base::create();
        max_progress = std::size(gaps);
        win_delay = 4 * second; // she comes back to the middle and dances
        for (int n = 0; const Point gap : gaps) {
            auto& spot = ::create<obj_tap_collider>(gap.x, gap.y, buttons_depth + 5);
            spot.cover(ring, ring);
            spot.callback = [this, n] { web->tap_by_web(n); };
            ++n;
        }
        fresh_start();
        say("spider_g1");
    }

    void fresh_start() override {
        destroy_all<obj_spider_web>();
        web = ::create<obj_spider_web>(512, 287.5, -100);
    }

    Hint idle_hint() override {
        std::vector<Point> open;
        for (int n = 0; const Point gap : gaps)
            if (web->is_open(n++)) open.push_back(gap);
        if (open.empty() || !web->is_ready()) return {};
        return {.from = choose_from(open)};
    }
};
const MinigameRoom rm_spider_game1{"rm_spider_game1", "spider", 1, [] { create<obj_controller_spider_game1>(0, 0); },
                                   Banner::middle_bottom};

void obj_spider_web::tap_by_web(int gap) {
    if (!is_open(gap)) return;
    if (!is_ready()) return answer();
    global::sm->play_file(fmt::format("games/tesk_4/spider/mini1/snd_spider_game1_action_{}", gap));
    play_then(fmt::format("action_{}", gap), [this, gap] {
        skeleton().set_attachment(patch(gap), patch(gap));
        skeleton().set_attachment(fmt::format("gap_{}", gap), "");
        skeleton().play(minigame()->level_done() ? "joy" : "idle");
    });
}
}
