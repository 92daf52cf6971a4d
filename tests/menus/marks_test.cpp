// What shines, calls or weeps on the menus belongs to a house, a stable or a sign: a touch there is a touch on that.
#include "core/records.h"
#include "daily_rewards/model/catalogue.h"
#include "engine/world/hits.h"
#include "menu_ground.h"
#include "menus/animal_house.h"
#include "menus/main_menu.h"
#include "menus/mark.h"
#include "menus/yard/yard.h"

#include <gtest/gtest.h>

#include <map>

namespace {
struct Marks : testing::TestWithParam<std::string_view> {
    MenuGround game;
    const AnimalHooks animals = animal_hooks;
    const MenuHooks menus = menu_hooks;
    std::string refused; // the animal that is still locked

    void SetUp() override {
        animal_hooks.unlocked = [](const Animal& animal) { return animal.id_game % 2 > 0; };
        menu_hooks.show_locked = [this](const Animal& animal) { refused = animal.name; };
        for (RewardGroup& group : reward_groups())
            for (auto& part : group.parts) part.taked = part.is_new = true;
    }
    void TearDown() override { animal_hooks = animals, menu_hooks = menus; }

    /// Whoever is not locked is sad, and everything is new.
    void enter() {
        for (const std::string_view animal : {"horse", "dog", "duck"}) {
            auto& timer = *global::timer_anim.data.of(animal);
            timer.ended = true, timer.view = false;
        }
        game.go_to(GetParam());
        game.until([] { return !first<obj_screan_switcher>()->swetching(); });
        for (auto& house : all<obj_anim_house>())
            house.sad_indicator = true, house.new_game = house.has_skeleton() && !house.closed;
        for (auto& stable : all<obj_btn_game>()) stable.new_game = !stable.closed;
        for (auto& sign : all<obj_main_menu_item_>()) sign.new_game = true;
        game.steps(2);
    }
    static bool is_seen(const obj_mark& mark, Point there) {
        for (const auto& one : all<Instance>())
            if (one.visible && &one != &mark && one.depth <= mark.depth && shows(one, there)) return false;
        return mark.hit_box || shows(mark, there);
    }
    static Point door_of(mtObj& marked) {
        if (const auto* house = marked.as<obj_anim_house>(); house && house->has_skeleton()) return house->tap_point;
        if (const auto* thought = marked.as<obj_think>()) return thought->stable->place();
        return marked.place();
    }
    /// The room that the touch leads to, the animal that is still locked, or the last thing that it has put on the
    /// screen.
    std::string answer_to(Point touch) {
        refused.clear();
        game.tap(touch);
        const std::string_view here = current_room()->name;
        game.until([&] { return current_room()->name != here || !refused.empty(); }, 90);
        if (!refused.empty()) return refused;
        return std::string(current_room()->name == here ? last<Instance>()->name() : current_room()->name);
    }
};

TEST_P(Marks, BelongToWhatTheyMark) {
    enter();
    const int marks = count<obj_mark>();
    std::map<double, std::string> behind; // the doors, by where they are
    int seen = 0;
    for (int n = 0; n < marks; ++n)
        for (const Point part : {Point{-0.3, 0}, {0.3, 0}, {0, -0.3}, {0, 0.3}}) {
            const obj_mark& mark = *nth<obj_mark>(n);
            const Point there = mark.bounds().middle() + Point{part.x * mark.width(), part.y * mark.height()};
            if (!mark.visible || !is_seen(mark, there)) continue;
            ++seen;
            const Point door = door_of(*mark.marked);
            const std::string answer = answer_to(there);
            enter();
            if (!behind.contains(door.x)) behind[door.x] = answer_to(door), enter();
            EXPECT_EQ(answer, behind[door.x]) << "mark " << n << " at " << there.x << ", " << there.y;
        }
    EXPECT_GT(seen, 3 * count<obj_anim_house>());
}
INSTANTIATE_TEST_SUITE_P(Every, Marks,
                         testing::Values("rm_main_menu", "rm_menu_1", "rm_menu_2", "rm_menu_3", "rm_menu_4"),
                         [](const auto& one) { return std::string(one.param); });
}
