// How play feels to a child who does what the hand shows: how long there is nothing to do, and how many of the large
// things on the screen respond to a touch. `bench/feel` prints it for each game.
#include "core/remote.h"
#include "core/view.h"
#include "ear.h"
#include "engine/world/hits.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "minigames/try_out.h"

#include <fmt/format.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>
#include <map>
#include <random>

namespace {
constexpr double seconds = 1.0 / second; // of one step

/// Everything seen and heard, as one number. The helping hand does not count, because it leaves at every touch.
class Impression {
  public:
    void look() {
        for (const auto& one : all<Instance>()) {
            if (!one.visible || at_most(one.alpha, 0) || !one.picture()) continue;
            if (one.name() == "obj_all_help" || one.name() == "obj_vacated_place") continue;
            add(one.serial(), one.x, one.y, one.xscale, one.yscale, one.angle, one.alpha, one.depth, one.frame,
                one.picture().file());
            if (one.has_skeleton()) add(one.skeleton().animation(), one.skeleton().frame(), one.skeleton().speed);
        }
    }
    template <class... Values> void add(const Values&... values) {
        ((sum_ = sum_ * 1099511628211U + std::hash<Values>()(values)), ...);
    }
    std::uint64_t sum() const { return sum_; }

  private:
    std::uint64_t sum_ = 0;
};

/// Notes the sounds that really start.
struct SharpEar : Ear {
    Impression& heard;
    explicit SharpEar(Impression& heard) : heard(heard) {}
    sound::Handle play_file(std::string_view name, const PlayFlags& how) override {
        const auto handle = real.play_file(name, how);
        if (handle) heard.add(name);
        return handle;
    }
};

const Instance* seen_at(Point p) {
    const Instance* top = nullptr;
    for (const auto& one : all<Instance>())
        if (one.name() != "obj_all_help" && (!top || one.depth <= top->depth) && at_least(one.alpha, 0.4) &&
            shows(one, p))
            top = &one;
    return top;
}
/// Whoever looks at the child.
bool has_eyes(const Instance& one) {
    return one.has_skeleton() &&
           std::ranges::any_of(one.skeleton().slots(), [](const auto& slot) { return slot.name.ends_with("eyes"); });
}
/// An animal, however near it is, or a thing as large as one, but no ground, wall or button.
bool is_big(const Instance& one) {
    const Box box = one.bounds();
    if (has_eyes(one) && std::min(box.width(), box.height()) >= 70) return true;
    return one.depth > buttons_depth && box.width() >= 70 && box.height() >= 70 &&
           box.width() * box.height() >= 100 * 100 && box.width() < 0.6 * view_box().width() &&
           one.name() != "obj_menu_bg" && one.name() != "obj_shrub";
}

class Feel {
  public:
    Feel(Headless& game, int seed) : game_(game), chance_(unsigned(seed)) {}

    /// Called after each step of play.
    void watch() {
        if (exists<obj_controller_reward_show>() || !minigame()) return;
        ++steps_;
        const bool insists = first<obj_all_help>() && first<obj_all_help>()->insists();
        insisted_ += insists && !std::exchange(insists_, insists);
        insists_ = insists;
        const bool busy = input::finger(0).down;
        if (steps_ % look_again == 0 || busy) waits_ = !busy && !can_do_something();
        if (waits_) {
            ++waited_, ++wait_;
            if (wait_ > longest_) longest_ = wait_, longest_at_ = steps_, progress_then_ = global::progress;
        } else {
            wait_ = 0;
        }
        if (steps_ % touch_again == 0 && !busy) touch_something_big();
    }

    int insisted_ = 0; // how often help came as if the child had failed
    int steps_ = 0, waited_ = 0, longest_ = 0, longest_at_ = 0;
    double progress_then_ = 0;
    struct Count {
        int answered = 0, touched = 0;
    };
    std::map<std::string, Count> touched_;

  private:
    static constexpr int look_again = 6, touch_again = 45; // in steps

    static bool can_do_something() {
        const auto* hand = first<obj_all_help>();
        return hand && (hand->hint() || hand->due_hint());
    }

    /// The game itself goes on as if nothing had been touched: two copies of it try out both cases.
    void touch_something_big() {
        const auto [thing, there] = find_something_big();
        if (!thing) return;
        Count& count = touched_[std::string(thing->name()) + (thing->has_skeleton() ? "" : "'")];
        const auto still = tenth_of_a_second({}), touched = tenth_of_a_second(there);
        if (!still || !touched) return;
        ++count.touched;
        count.answered += *still != *touched;
    }
    std::pair<const Instance*, Point> find_something_big() {
        std::vector<std::pair<const Instance*, Point>> found, alive;
        const auto chance = [this](double from, double to) {
            return std::uniform_real_distribution<double>(from, to)(chance_);
        };
        for (const auto& one : all<Instance>()) {
            if (!is_big(one)) continue;
            const Box box = one.bounds();
            for (int tries = 0; tries < 12; ++tries) {
                const Point p{chance(box.left, box.right), chance(box.top, box.bottom)};
                if (!view_box().has(p) || is_on_frame_button(p) || seen_at(p) != &one) continue;
                found.emplace_back(&one, p);
                if (one.has_skeleton()) alive.push_back(found.back());
                break;
            }
        }
        if (!alive.empty() && chance(0, 3) > 1) found = alive; // a child touches these first
        if (found.empty()) return {};
        return found[std::size_t(chance(0, double(found.size())))];
    }
    std::optional<std::uint64_t> tenth_of_a_second(std::optional<Point> touch) {
        int ends[2];
        if (pipe(ends) != 0) return {};
        const pid_t copy = fork();
        if (copy == 0) {
            alarm(10);
            const auto sum = live_on(touch);
            _exit(write(ends[1], &sum, sizeof sum) == sizeof sum ? 0 : 1);
        }
        close(ends[1]);
        std::uint64_t sum = 0;
        const bool told = copy > 0 && read(ends[0], &sum, sizeof sum) == sizeof sum;
        close(ends[0]);
        if (copy > 0) waitpid(copy, nullptr, 0);
        return told ? std::optional(sum) : std::nullopt;
    }
    std::uint64_t live_on(std::optional<Point> touch) {
        game_.after_step = {};
        Impression impression;
        SharpEar ear(impression);
        for (int step = 0; step < 6; ++step) {
            if (touch && step == 0) game_.press(*touch, 1);
            if (touch && step == 3) game_.release(1);
            game_.steps();
            for (const auto& one : all<obj_dragable>())
                if (one.mouse_down) impression.add(one.serial()); // things in the hand are drawn larger
        }
        impression.look();
        return impression.sum();
    }

    Headless& game_;
    std::mt19937 chance_;
    bool waits_ = false, insists_ = false;
    int wait_ = 0;
};

struct Feeling : testing::TestWithParam<std::string_view> {};
TEST_P(Feeling, IsNeverIdleAndNobodyBigIsDeaf) {
    constexpr int seeds = 4;
    int insisted = 0;
    double longest = 0, at = 0, progress = 0, length = 0, waited = 0;
    std::map<std::string, Feel::Count> touched;
    for (int seed = 1; seed <= seeds; ++seed) {
        GameGround game{{.width = 1024, .height = 768, .seed = std::uint64_t(seed)}};
        game.begin();
        game.go_to(GetParam());
        Feel feel(game, seed);
        game.after_step = [&] { feel.watch(); };
        EXPECT_TRUE(Player(game, {.means = Means::in(GetParam())}).win());
        game.after_step = {};
        length += feel.steps_ * seconds / seeds;
        waited += feel.waited_ * seconds / seeds;
        insisted += feel.insisted_;
        if (feel.longest_ * seconds > longest)
            longest = feel.longest_ * seconds, at = feel.longest_at_ * seconds, progress = feel.progress_then_;
        for (const auto& [kind, count] : feel.touched_)
            touched[kind].touched += count.touched, touched[kind].answered += count.answered;
    }
    Feel::Count alive, things;
    std::string deaf;
    for (const auto& [kind, count] : touched) {
        Feel::Count& sum = kind.ends_with("'") ? things : alive;
        sum.answered += count.answered, sum.touched += count.touched;
        if (count.answered < count.touched) deaf += fmt::format(" {} {}/{}", kind, count.answered, count.touched);
    }
    const auto share = [](const Feel::Count& sum) {
        return sum.touched ? fmt::format("{}%", 100 * sum.answered / sum.touched) : "-";
    };
    fmt::print("FEEL {:<19} {:6.1f} {:5.1f} {:7.1f} {:3.0f} {:4.0f} {:4} {:>7} {:>6} {}\n", GetParam(), length, waited,
               longest, at, progress, insisted, share(alive), share(things), deaf);
}
INSTANTIATE_TEST_SUITE_P(Every, Feeling,
                         testing::ValuesIn(std::getenv("LONG_CHECK") ? minigames() : std::vector<std::string_view>{}),
                         [](const auto& one) { return std::string(one.param); });
GTEST_ALLOW_UNINSTANTIATED_PARAMETERIZED_TEST(Feeling);

/// Steps from the last success to the win show, in the first level of a visit and in the next.
struct Closing {
    std::string_view room;
    int first, later;
};
struct ClosingScene : testing::TestWithParam<Closing> {};
TEST_P(ClosingScene, HasItsTime) {
    GameGround game;
    game.go_to(GetParam().room);
    global::auto_next = 0;
    const auto stays = [](const Hint& shown) {
        return exists<obj_next>() && shown.from.object() == first<obj_next>() ? Hint{} : shown;
    };
    for (const int steps : {GetParam().first, GetParam().later}) {
        int waited = 0;
        game.after_step = [&] { waited += minigame()->level_done(); };
        EXPECT_TRUE(Player(game, {.means = stays}).win());
        game.after_step = {};
        EXPECT_NEAR(waited, steps, 1);
        EXPECT_TRUE(game.until([] { return !exists<obj_controller_reward_show>(); }));
    }
    global::auto_next = 1;
}
INSTANTIATE_TEST_SUITE_P(Some, ClosingScene,
                         testing::Values(Closing{"rm_lama_game1", 250, 280}, Closing{"rm_snake_game1", 60, 280},
                                         Closing{"rm_spider_game1", 240, 240}, Closing{"rm_spider_game3", 180, 180},
                                         Closing{"rm_chameleon_game2", 300, 90}),
                         [](const auto& one) { return std::string(one.param.room); });
}
