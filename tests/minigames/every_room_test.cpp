// What every minigame must withstand, whoever made it: the rooms are taken from the game's own table.
#include "core/animals.h"
#include "core/records.h"
#include "core/remote.h"
#include "core/settings.h"
#include "core/view.h"
#include "engine/world/hits.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "framework/pause.h"
#include "menus/animal_house.h"
#include "minigames/try_out.h"
#include "witness.h"

#include <cstdlib>
#include <deque>

namespace {
bool is_long() { return std::getenv("LONG_CHECK") != nullptr; }

/// How a room is visited.
struct Visit {
    std::string_view room, manner;
    bool home = false;    // Home is held down on the way in, and the window is resized
    bool palm = false;    // a palm rests on the screen
    bool sibling = false; // somebody else taps here and there
    bool copies = false;  // watches, and presses where the hand began while that is still demonstrating
    bool clumsy = false;  // takes its time to follow the hand, moves slowly and misses the mark
    int seed = 1;

    friend std::ostream& operator<<(std::ostream& out, const Visit& one) { return out << one.room; }
};

/// One visit with everything at once; a long check also tells which part does the harm.
std::vector<Visit> visits() {
    std::vector<Visit> all;
    for (const auto room : minigames()) {
        all.push_back({room, "", true, true, true, true});
        for (int seed = 1; is_long() && seed <= 5; ++seed) {
            all.push_back({.room = room, .manner = "hand", .seed = seed});
            all.push_back({.room = room, .manner = "home", .home = true, .seed = seed});
            all.push_back({.room = room, .manner = "palm", .palm = true, .seed = seed});
            all.push_back({.room = room, .manner = "sibling", .sibling = true, .seed = seed});
            all.push_back({.room = room, .manner = "copies", .copies = true, .seed = seed});
            all.push_back({.room = room, .manner = "clumsy", .clumsy = true, .seed = seed});
        }
    }
    return all;
}

struct Minigame : testing::TestWithParam<Visit> {
    GameGround game{
        {.glances = GetParam().manner.empty(), .width = 1024, .height = 768, .seed = std::uint64_t(GetParam().seed)}};

    void SetUp() override { game.begin(); }
    bool hand_comes() {
        return game.until([] { return first<obj_all_help>()->hint() != nullptr; }, 30 * 60);
    }

    void hold_home_and_come_back() {
        const Box view = view_box();
        game.resize(1280, 720);
        game.press(first<obj_home>()->place());
        game.steps(30);
        game.release();
        ASSERT_TRUE(game.until([] { return exists<obj_pause_btn>(); }, 60)) << "Home opens no pause";
        game.resize(1720, 720);
        game.steps(10);
        for (const auto& button : all<obj_pause_btn>())
            if (button.type == obj_pause_btn::play) game.tap(button.place());
        ASSERT_TRUE(game.until([] { return minigame() != nullptr; }, 60)) << "no way back from the pause";
        EXPECT_EQ(view_box().left, view.left);
        EXPECT_EQ(view_box().top, view.top);
        EXPECT_TRUE(view_box().has(first<obj_home>()->place())) << "Home is out of sight";
        EXPECT_TRUE(hand_comes()) << "no hand after Home was held";
    }

    void rest_palm() {
        const auto is_free = [](Point p) {
            for (const auto& one : all<mtObj>())
                if (one.mt_enable && !one.mt_global && one.bounds().has(p)) return false;
            return true;
        };
        for (double share = 2; share < 100; share += 4)
            for (const Point edge : {view_point(share, 99), view_point(1, share), view_point(99, share)})
                if (is_free(edge)) return game.press(edge, 4);
        game.press(view_point(99, 50), 4); // everything there responds, so the palm rests on whatever it finds
    }

    /// A child presses the thing that the hand is seen to take.
    static void expect_on_the_thing(const Hint& hint) {
        const auto* thing = hint.from.object();
        if (!thing || !thing->visible) return;
        for (const double away : {0, 12})
            for (int turn = 0; turn < 360; turn += 45)
                if (!thing->picture() || shows(*thing, hint.from.now() + toward(turn, away))) return;
        const Point off = hint.from.now() - thing->place();
        ADD_FAILURE() << "the hand begins beside " << thing->picture().file() << " at " << off.x << ", " << off.y;
    }
    void tap_somewhere() {
        const Point here = view_point(random_real(0, 100), random_real(0, 100));
        if (one_in(4) && !is_on_frame_button(here)) game.tap(here, 1);
    }
};

TEST_P(Minigame, IsFinishedAndWonByFollowingTheHand) {
    const Visit& visit = GetParam();
    Witness witness;
    game.go_to(visit.room);
    if (visit.home) {
        EXPECT_TRUE(hand_comes()) << "no hint";
        ASSERT_NO_FATAL_FAILURE(hold_home_and_come_back());
    }
    if (visit.palm) rest_palm();

    Player::Manner manner;
    if (visit.clumsy) manner = {.waits = true, .slowness = 4, .slips = 12};
    if (visit.sibling) manner.meanwhile = [this] { tap_somewhere(); };
    manner.copies = visit.copies;
    manner.means = [means = Means::in(visit.room)](const Hint& shown) {
        expect_on_the_thing(shown);
        return means(shown);
    };
    EXPECT_TRUE(Player(game, manner).win(10 * 60 * 60, [&] { witness.look(); })) << "not won";

    for (int n = 0; n < 60 && current_room()->name == visit.room; ++n) game.steps(10), witness.look();
    witness.expect_finished();
    EXPECT_EQ(game.faults(), 0);
}
INSTANTIATE_TEST_SUITE_P(Every, Minigame, testing::ValuesIn(visits()), [](const auto& one) {
    const Visit& visit = one.param;
    std::string name(visit.room);
    if (!visit.manner.empty()) name += "_" + std::string(visit.manner) + "_" + std::to_string(visit.seed);
    return name;
});

// --- a quick child ----------------------------------------------------------------------------------------------

struct QuickChild : testing::TestWithParam<std::string_view> {};
TEST_P(QuickChild, IsNotTaughtWhatItDoesRight) {
    GameGround game;
    game.go_to(GetParam());
    game.steps(60);
    const auto means = Means::in(GetParam());
    Player player(game);
    for (int n = 0; n < 40 * 60 && !minigame()->level_done(); ++n) {
        if (const Hint due = first<obj_all_help>()->due_hint()) {
            player.act(means(due));
            game.steps(10);
        }
        game.steps();
        ASSERT_FALSE(first<obj_all_help>()->insists()) << "at " << global::progress;
    }
}
INSTANTIATE_TEST_SUITE_P(Every, QuickChild, testing::ValuesIn(minigames()),
                         [](const auto& one) { return std::string(one.param); });

/// The child may take it from the hand and let go at once.
TEST(HelpHand, WhatIsTakenFromItAtTheGoalIsBrought) {
    for (const std::string_view room : {"rm_rabbit_game1", "rm_goat_game1", "rm_lama_game2", "rm_fish_game1"}) {
        GameGround game;
        game.go_to(room);
        auto& hand = *first<obj_all_help>();
        const auto is_there = [&] {
            const Hint* shown = hand.hint();
            return shown && shown->to && hand.mt_enable && distance(hand.place(), shown->to.now()) < 50;
        };
        int brought = 0;
        for (int n = 0; n < 4; ++n) {
            ASSERT_TRUE(game.until(is_there, 60 * 60)) << room;
            const double before = global::progress;
            game.tap(hand.place());
            brought += game.until([&] { return global::progress > before; }, 600);
        }
        EXPECT_GE(brought, 3) << room; // an animal may have changed its mind
    }
}

/// In these games a touch takes some seconds to become a success.
TEST(QuickTaps, AreNoMissesWhileTheirWorkIsDone) {
    const std::pair<std::string_view, std::string_view> games[] = {
        {"rm_chicken_game1", ""},         {"rm_sheep_game1", ""},          {"rm_duck_game1", ""},
        {"rm_cow_game3", "obj_seedling"}, {"rm_dog_game3", "obj_hillock"}, {"rm_bee_game2", "obj_bee_flower"}};
    for (const auto& [room, to_tap] : games) {
        GameGround game;
        game.go_to(room);
        game.steps(60);
        for (int taps = 1; taps <= 20 && !minigame()->level_done(); ++taps) {
            auto things = all_named(to_tap);
            std::erase_if(things, [](const Instance* one) { return one->alpha < 1; });
            if (to_tap.empty()) game.tap({random_real(300, 750), random_real(250, 420)});
            if (!things.empty()) game.tap(choose_from(things)->bounds().middle());
            if (game.until([] { return first<obj_all_help>()->insists(); }, 20)) {
                ADD_FAILURE() << room << " teaches at tap " << taps;
                break;
            }
        }
    }
}

// --- two rounds -------------------------------------------------------------------------------------------------

/// A tap is what the hand shows for these, or a proper way to play; and honey drips into a jar left standing.
bool is_meant_for_taps(const Instance& thing) {
    constexpr std::string_view kinds[] = {"obj_duck_mini4_feather", "obj_jug",
                                          "obj_goat3_item",         "obj_ostrich1_drop_egg",
                                          "obj_ostrich1_stylus",    "obj_turtle_3_trash"};
    return std::ranges::count(kinds, thing.name()) > 0;
}

struct TwoRounds : testing::TestWithParam<std::string_view> {
    GameGround game{{.width = 1560, .height = 720}}; // as wide as many phones, where presents are further in
    std::map<std::string_view, bool> needs_leading;  // by kind
    double tapped_at = 0;                            // this much progress

    void SetUp() override {
        game.begin();
        global::auto_next = 0;
    }
    void TearDown() override { global::auto_next = 1; }

    /// Of a thing's size, from its middle.
    static constexpr Point parts[] = {{}, {-0.4, -0.4}, {0.4, -0.4}, {-0.4, 0.4}, {0.4, 0.4}};

    static bool is_at_rest(mtObj& one) {
        const auto* item = one.as<obj_dragable>();
        const Point middle = one.bounds().middle();
        return one.mt_enable && !one.mt_global && one.visible && at_least(one.alpha, 1) && view_box().has(middle) &&
               !is_on_frame_button(middle) && (!item || (item->can_drag && !item->is_flying()));
    }
    /// Whether a finger there finds this thing, and nothing in front of it.
    static bool is_met(const mtObj& thing, Point there) {
        if (is_on_frame_button(there)) return false;
        for (const auto& one : all<mtObj>())
            if (&one != &thing && one.depth <= thing.depth && one.mt_enable && !one.mt_global &&
                one.bounds().has(there))
                return false;
        return thing.mt_prec ? covers(thing, there) : thing.bounds().has(there);
    }
    /// True if that put something into the hand.
    bool tap(mtObj& thing, Point part) {
        const Box box = thing.bounds();
        const Point there = box.middle() + Point{part.x * box.width(), part.y * box.height()};
        if (!is_at_rest(thing) || !is_met(thing, there)) return false;
        game.press(there);
        game.steps(2);
        bool holds = false;
        for (const auto& one : all<obj_dragable>()) holds |= one.mouse_down && !is_meant_for_taps(one);
        game.release();
        game.steps(20);
        return holds;
    }
    /// What a child drags needs to be led, and so does what a heap, a sack or a vessel puts into its hand. All of that
    /// is tapped all over when the first of its kind lies there, and again after each success, when others stand near.
    void tap_things() {
        bool is_due = global::progress > std::exchange(tapped_at, global::progress);
        std::vector<Ref<mtObj>> things, to_lead;
        for (auto& one : all<mtObj>())
            if (!is_meant_for_taps(one)) things.push_back(one);
        for (const auto& thing : things) {
            if (!thing || !is_at_rest(*thing)) continue;
            const auto [kind, is_new] = needs_leading.try_emplace(thing->name(), thing->as<obj_dragable>());
            for (const Point part : parts)
                if (is_new && !kind->second && thing) kind->second = tap(*thing, part);
            is_due |= is_new && kind->second;
            if (kind->second) to_lead.push_back(thing);
        }
        if (!is_due || to_lead.empty() || !settles()) return;
        const double before = global::progress;
        for (const Point part : parts)
            for (const auto& thing : to_lead)
                if (thing) tap(*thing, part);
        shows_win_within(300);
        EXPECT_LE(global::progress, before) << "a tap was enough";
    }
    /// Earlier actions may take a while to count. False when they win.
    bool settles() {
        for (double before = -1; std::exchange(before, global::progress) != global::progress;)
            if (shows_win_within(660)) return false;
        return true;
    }
    bool shows_win_within(int steps) {
        const auto shows = [] {
            if (auto* hand = first<obj_all_help>()) hand->reset_timer(); // or it would take things away
            return exists<obj_controller_reward_show>();
        };
        return game.until(shows, steps);
    }
    void play(const std::function<void()>& after_each) {
        Player::Manner manner;
        manner.means = [means = Means::in(GetParam())](const Hint& shown) {
            const Hint due = means(shown);
            const auto* next = first<obj_next>();
            if (!next || !due) return due;
            if (shown.from.object() == next) { // not yet
                first<obj_all_help>()->cancel();
                return Hint{};
            }
            EXPECT_FALSE(next->bounds().has(due.from.now())) << "Next lies on what the hand takes";
            return due;
        };
        EXPECT_TRUE(Player(game, manner).win(10 * 60 * 60, after_each)) << "not won";
    }
};

TEST_P(TwoRounds, TapsMoveNothingAndNextIsInNobodysWay) {
    game.go_to(GetParam());
    const auto tap = [&] {
        if (!exists<obj_controller_reward_show>()) tap_things();
    };
    game.steps(120);
    tap();
    play(tap);
    ASSERT_TRUE(game.until([] { return !exists<obj_controller_reward_show>(); }, 60 * 60));
    ASSERT_TRUE(exists<obj_next>());
    play({});
    EXPECT_EQ(current_room()->name, GetParam()) << "who follows the hand leaves the game";
}
INSTANTIATE_TEST_SUITE_P(Every, TwoRounds, testing::ValuesIn(minigames()),
                         [](const auto& one) { return std::string(one.param); });

// --- the monkey -------------------------------------------------------------------------------------------------

struct Monkey : testing::TestWithParam<std::string_view> {};
TEST_P(Monkey, DoesNoHarm) {
    GameGround game;
    game.begin();
    game.go_to(GetParam());
    play_like_a_monkey(game, GetParam(), (is_long() ? 600 : 30) * 60);
    EXPECT_EQ(game.faults(), 0);
}
INSTANTIATE_TEST_SUITE_P(Every, Monkey, testing::ValuesIn(minigames()),
                         [](const auto& one) { return std::string(one.param); });

// --- a child with ideas of its own ------------------------------------------------------------------------------

/// A finger that minds no other. It taps things, drags them to other things, or does more or less what the hand would
/// show. It never steps the game, so several of them move side by side.
class OwnFinger {
  public:
    /// `pace`: steps that a movement or a rest takes, at most.
    OwnFinger(Headless& game, int number, int pace) : game_(game), number_(number), pace_(pace) {}

    void step() {
        if (waits_ > 0)
            --waits_;
        else if (!is_down_)
            press();
        else if (!way_.empty())
            move();
        else
            lift();
    }
    void lift() {
        if (std::exchange(is_down_, false)) game_.release(number_);
        waits_ = one_in(20) ? 5 * pace_ : random_int(1, pace_);
    }

  private:
    struct Leg {
        Point to;
        int steps;
    };
    static Point aside(double most) { return {random_real(-most, most), random_real(-most, most)}; }
    /// A place that can be touched, most of the time.
    static Point any_place() {
        std::vector<Point> places;
        for (const auto& one : all<mtObj>())
            if (one.mt_enable && one.visible) places.push_back(one.bounds().middle());
        if (places.empty() || one_in(3)) return view_point(random_real(1, 99), random_real(1, 99));
        return choose_from(places) + aside(40);
    }
    /// What another finger or the hand carries lies over the scene as well, but is no way out of the game.
    static bool may_leave_the_game(Point p) {
        for (auto& one : all<mtObj>()) {
            const bool is_carried = one.as<obj_dragable>() || one.as<obj_all_help>();
            if (one.depth <= buttons_depth + 2 && !one.mt_global && !is_carried && one.bounds().has(p)) return true;
        }
        return false;
    }

    /// A child goes on with it when the game has had enough.
    void remember(const Hint& hint) {
        task_ = {hint.from.now()};
        task_.insert(task_.end(), hint.by_way_of.begin(), hint.by_way_of.end());
        if (hint.to) task_.push_back(hint.to.now());
    }
    void head_for(Point to) { way_.push_back({to, random_int(2, pace_)}); }
    void press() {
        way_.clear();
        if (const Hint due = first<obj_all_help>()->due_hint()) remember(due);
        if (!task_.empty() && !one_in(4)) {
            at_ = task_.front() + aside(15);
            for (std::size_t n = 1; n < task_.size(); ++n) {
                if (one_in(2)) head_for(mix(task_[n - 1], task_[n], random_real(0.3, 0.9)) + aside(40)); // hesitates
                if (!one_in(6)) head_for(task_[n]);
            }
        } else {
            at_ = any_place();
            if (!one_in(3)) head_for(any_place());
        }
        if (!view_box().has(at_) || may_leave_the_game(at_)) return;
        game_.press(at_, number_);
        is_down_ = true;
        linger();
    }
    void move() {
        Leg& leg = way_.front();
        at_ = mix(at_, leg.to, 1.0 / leg.steps);
        game_.press(at_, number_);
        if (--leg.steps > 0) return;
        way_.pop_front();
        linger();
    }
    void linger() { waits_ = random_int(0, one_in(4) ? 2 * pace_ : 5); }

    Headless& game_;
    int number_, pace_;
    std::vector<Point> task_; // the way that the hand showed last
    Point at_;
    std::deque<Leg> way_;
    bool is_down_ = false;
    int waits_ = 0; // steps
};

/// With SEEDS=60 in front, every room is played that often.
int own_ideas_seeds() {
    if (const char* wanted = std::getenv("SEEDS")) return std::atoi(wanted);
    return is_long() ? 20 : 1;
}

struct OwnIdeas : testing::TestWithParam<std::tuple<std::string_view, int>> {
    /// The shapes of window take turns, from room to room and from seed to seed.
    static Headless::How how() {
        constexpr std::pair<int, int> shapes[] = {{1024, 768}, {1280, 720}, {1560, 720}};
        const auto [room, seed] = GetParam();
        const auto rooms = minigames();
        const auto [width, height] = shapes[(std::ranges::find(rooms, room) - rooms.begin() + seed) % 3];
        return {.width = width, .height = height, .seed = std::uint64_t(seed)};
    }
    GameGround game{how()};

    void play_about(int steps) {
        std::vector<OwnFinger> fingers;
        const int pace = choose({8, 20, 50});
        for (int n = random_int(2, 3); n-- > 0;) fingers.emplace_back(game, n, pace);
        for (; steps > 0 && !exists<obj_controller_reward_show>(); --steps) {
            for (auto& finger : fingers) finger.step();
            game.steps();
        }
        for (auto& finger : fingers) finger.lift();
    }
};
TEST_P(OwnIdeas, LeaveAGameThatCanBeWon) {
    const auto room = std::get<0>(GetParam());
    game.go_to(room);
    play_about(random_int(5, 60) * 60);
    EXPECT_TRUE(Player(game, {.means = Means::in(room)}).win())
        << "stuck at " << global::progress << ", window " << how().width << " wide";
    EXPECT_EQ(game.faults(), 0);
}
INSTANTIATE_TEST_SUITE_P(Every, OwnIdeas,
                         testing::Combine(testing::ValuesIn(minigames()), testing::Range(1, own_ideas_seeds() + 1)),
                         [](const auto& one) {
                             return std::string(std::get<0>(one.param)) + "_" + std::to_string(std::get<1>(one.param));
                         });

// --- the road ---------------------------------------------------------------------------------------------------

std::vector<std::string_view> animals() {
    std::vector<std::string_view> names;
    for (const Animal& animal : get_all_stc()) names.push_back(animal.name);
    return names;
}
TEST(Rooms, LeadToEveryMinigame) {
    for (const auto name : minigames()) {
        const RoomFacts& room = facts(*find_room(name));
        EXPECT_TRUE(room.aside || room.game <= count_minigames(room.animal)) << name;
    }
}

/// From the animal's house in the main menu through its games, its film and its rating, and home again.
struct Road : testing::TestWithParam<std::string_view> {};
TEST_P(Road, LeadsThroughAllGamesAndHome) {
    Animal& animal = *get_stc_by_animal_name(GetParam());
    GameGround game;
    startup_set();
    global::animal_rating.data = {};
    start_anew(animal);
    const auto reaches = [&](const Room* room) {
        return room && game.until([&] { return current_room() == room && !first<obj_screan_switcher>()->swetching(); },
                                  2 * 60 * 60);
    };
    game.go_to("rm_main_menu");
    game.steps(30);
    for (auto& house : all<obj_anim_house>())
        if (house.animal == &animal) game.tap(house.bounds().middle());
    for (int n = 1; n <= animal.all_game(); ++n) {
        ASSERT_TRUE(reaches(minigame_room(animal.name, n))) << "game " << n;
        global::progress = minigame()->max_progress; // other tests play the games
        minigame()->win_now();
    }
    ASSERT_TRUE(reaches(find_room("rm_action")));
    ASSERT_TRUE(reaches(find_room("rm_rate_mini_game")));
    game.tap({812, 450}); // the happiest face
    ASSERT_TRUE(reaches(find_room("rm_main_menu")));
    EXPECT_TRUE(global::animal_rating.animal_rated(animal.id_game));
    EXPECT_TRUE(is_done(animal));
    EXPECT_EQ(game.faults(), 0);
}
INSTANTIATE_TEST_SUITE_P(Every, Road, testing::ValuesIn(animals()),
                         [](const auto& one) { return std::string(one.param); });
}
