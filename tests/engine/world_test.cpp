// Objects, timers, references and rooms keep the order that every room of the game relies on.
#include "engine/world/world.h"

#include <gtest/gtest.h>

namespace {
// Objects of different tests write here, so it is emptied before each test.
std::vector<std::string> book;
void steps(int n) {
    while (n--) world::step();
}

struct obj_thing : Object<obj_thing> {
    int steps_taken = 0;
    void step() override { ++steps_taken; }
    void destroyed() override { book.push_back("gone"); }
};
struct obj_wooden_duck : Object<obj_wooden_duck, obj_thing> {
    std::vector<std::uint64_t> fired;
    void on_alarm(int) override { fired.push_back(world::now()); }
};
struct obj_domino : Object<obj_domino, obj_wooden_duck> {
    void on_alarm(int which) override {
        Base::on_alarm(which);
        // Alarm 0 sets off 1, and 1 sets off 2, where the chain stops.
        if (which < 2) alarm[which + 1] = 3;
    }
};
struct obj_clock : Object<obj_clock> {
    void begin_step() override { book.push_back("begin"); }
    void on_alarm(int) override { book.push_back("alarm"); }
    void step() override { book.push_back("step"); }
    void path_end() override { book.push_back("path end"); }
    void end_step() override { book.push_back("end"); }
    void room_start(bool resumed) override { book.push_back(resumed ? "resumed" : "start"); }
    void room_end(bool held) override { book.push_back(held ? "held" : "left"); }
};

const Room rm_pond{"rm_pond", [] {
                       create<obj_clock>(0, 0);
                       create<obj_wooden_duck>(1, 1);
                   }};
const Room rm_barn{"rm_barn", [] {}};
const Room rm_door{"rm_door", [] { go_to_room(rm_barn); }};

struct WorldTest : testing::Test {
    void SetUp() override { book.clear(); }
    void TearDown() override { world::clear(); }
};

TEST_F(WorldTest, StepsRunInOrder) {
    auto& clock = create<obj_clock>(0, 0);
    clock.alarm[0] = 1;
    // From {0, 0} to {6, 8} it is 10 units, the speed per step, so the path ends within the first
    // step.
    clock.follow(Path{{{{0, 0}}, {{6, 8}}}}, 10);
    steps(1);
    EXPECT_EQ(book, (std::vector<std::string>{"begin", "alarm", "step", "path end", "end"}));
    EXPECT_EQ(clock.place(), (Point{6, 8}));
}

TEST_F(WorldTest, AlarmsFireAfterTheirSteps) {
    auto& duck = create<obj_wooden_duck>(0, 0);
    const auto now = world::now();
    duck.alarm[0] = 0;
    duck.alarm[1] = 3;
    duck.alarm[2] = 2;
    duck.alarm[2] = -1;
    duck.alarm[3] = 22.5;
    deactivate(duck);
    steps(5);
    activate(duck);
    steps(30);
    // Five steps pass while the duck is inactive and its alarms stand still. Then alarm 0 fires at
    // the next step, alarm 1 at 5 + 3, and 22.5 counts as 22, giving 27. The one set to -1 is off.
    EXPECT_EQ(duck.fired, (std::vector<std::uint64_t>{now + 6, now + 8, now + 27}));
}

TEST_F(WorldTest, AnAlarmThatAnotherSetsFiresAfterItsStepsToo) {
    auto& domino = create<obj_domino>(0, 0);
    const auto now = world::now();
    domino.alarm[0] = 2;
    steps(20);
    // The next alarm is set while the step still deals with alarms. Were it counted down in that
    // same step, the second would fire at 4 instead of 5.
    EXPECT_EQ(domino.fired, (std::vector<std::uint64_t>{now + 2, now + 5, now + 8}));
}

TEST_F(WorldTest, QueriesFollowCreationAndDerivation) {
    auto& a = create<obj_thing>(0, 0);
    auto& b = create<obj_wooden_duck>(10, 0);
    auto& c = create<obj_thing>(20, 0);
    deactivate(a);
    EXPECT_EQ(first<obj_thing>(), &b);
    activate(a);
    // Waking up gives the object its old place in the order back, before b.
    EXPECT_EQ(first<obj_thing>(), &a);
    EXPECT_EQ(last<obj_thing>(), &c);
    EXPECT_EQ(nearest<obj_thing>({12, 0}), &b);
    EXPECT_EQ(count<obj_wooden_duck>(), 1);
    EXPECT_EQ(find_kind("obj_wooden_duck"), &obj_wooden_duck::static_kind());
    EXPECT_EQ(a.name(), "obj_thing");
    EXPECT_EQ(a.as<obj_wooden_duck>(), nullptr);
}

TEST_F(WorldTest, ListsMayChangeWhileTheyAreRead) {
    for (int i = 0; i < 6; ++i) create<obj_thing>(i, 0);
    std::vector<double> seen;
    for (auto& one : all<obj_thing>()) {
        seen.push_back(one.x);
        create<obj_thing>(one.x + 100, 0);
        // Thing 0 has been seen already, while 3 is still ahead and gets skipped. Those created on
        // the way do not appear in this loop.
        if (one.x == 1) destroy(*nth<obj_thing>(0)), destroy(*nearest<obj_thing>({3, 0}));
        if (one.x == 4) destroy(one);
    }
    EXPECT_EQ(seen, (std::vector<double>{0, 1, 2, 4, 5}));
}

TEST_F(WorldTest, ReferencesEndWithTheirObject) {
    auto& duck = create<obj_wooden_duck>(0, 0);
    Ref<obj_thing> watch = duck;
    deactivate(duck);
    EXPECT_TRUE(watch);
    destroy(duck);
    destroy(duck);
    EXPECT_FALSE(watch);
    EXPECT_EQ(duck.x, 0) << "readable until the frame ends";
    EXPECT_EQ(book, (std::vector<std::string>{"gone"}));
}

TEST_F(WorldTest, HeldRoomsStandStill) {
    go_to_room(rm_pond);
    steps(2);
    auto& duck = *first<obj_wooden_duck>();
    Ref<obj_wooden_duck> watch = duck;
    duck.alarm[0] = 2;
    hold_and_go_to_room(rm_barn);
    steps(10);
    EXPECT_FALSE(exists<obj_wooden_duck>());
    EXPECT_TRUE(watch);
    // A change of room waits for the end of its step: the first of the two steps only led into the
    // pond, and the duck took its second in the step that held the room.
    EXPECT_EQ(duck.steps_taken, 2);
    go_to_room(rm_pond);
    steps(2);
    EXPECT_EQ(duck.steps_taken, 3);
    // The alarm of 2 lost one step before the room was held and the other after the return; the
    // time in the barn does not count.
    EXPECT_EQ(duck.fired.size(), 1u);
    // Coming back does not run the set-up again, which would make a second duck.
    EXPECT_EQ(count<obj_wooden_duck>(), 1);
    EXPECT_EQ(std::count(book.begin(), book.end(), "start"), 1);
    EXPECT_EQ(std::count(book.begin(), book.end(), "resumed"), 1);
    restart_room();
    steps(1);
    EXPECT_FALSE(watch) << "a room that is left takes its objects along";
    EXPECT_EQ(std::count(book.begin(), book.end(), "gone"), 0) << "but does not destroy them";
}

TEST_F(WorldTest, PersistentObjectsTravel) {
    auto& clock = create<obj_clock>(0, 0);
    clock.persistent = true;
    go_to_room(rm_door); // its set-up leads straight on to the barn
    steps(1);
    EXPECT_EQ(current_room(), &rm_barn);
    EXPECT_EQ(first<obj_clock>(), &clock);
    EXPECT_EQ(find_room("rm_door"), &rm_door);
    EXPECT_EQ(find_room("rm_nowhere"), nullptr);
}

struct obj_apple : Object<obj_apple> {
    int hits = 0;
    void hit(obj_wooden_duck& duck) {
        ++hits;
        destroy(duck);
    }
};
// The meeting takes its two kinds from the method, and merely being defined puts it in force.
const Meeting apples_meet_ducks{&obj_apple::hit};

TEST_F(WorldTest, ThingsThatTouchMeet) {
    auto& apple = create<obj_apple>(0, 0);
    apple.hit_box = Box{-5, -5, 5, 5};
    // Boxes of 5 to each side touch at a distance of 8 but not at 30. Two ducks share a place, so
    // destroying the first must not keep the apple from meeting the second.
    for (const double x : {8.0, 8.0, 30.0}) create<obj_wooden_duck>(x, 0).hit_box = Box{-5, -5, 5, 5};
    steps(2);
    EXPECT_EQ(apple.hits, 2);
    EXPECT_EQ(count<obj_wooden_duck>(), 1);
}
}
