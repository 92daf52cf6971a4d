// The cat's wheel alone with all animals around it, to try out how it turns.
#include "assets/game_folder.h"
#include "core/animals.h"
#include "core/developer.h"
#include "core/sounds.h"
#include "daily_rewards/cards/dealer.h"
#include "daily_rewards/wheel/fish.h"
#include "framework/curves.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "older/older_room.h"

namespace {
// Turns a wheel by a random number of slots and deals rewards where it comes to rest. roll() fixes
// the distance, the curve channel and the speed; step() follows the curve from the starting angle
// until its end, and stop() silences the sound, allows the next roll and hands the making of the
// cards to pay_with_fish(). Developers can also turn the wheel with the arrow keys.
constexpr GameFolder folder{"games/daily_rewards/roulette/", "games/daily_rewards/tesk_gifts_new_menu_"};
constexpr GameFolder previews{"games/daily_rewards/gift/previews/pr_animals/"};

/// A card jumps out where it stops.
struct obj_test_roulette : Object<obj_test_roulette, mtObj> {
    bool is_roll = false;

    /// Three to five turns; the farther it goes, the longer it takes.
    void roll() {
        if (std::exchange(is_roll, true)) return;
        const int slots = int(get_all_stc().size());
        roll_start_ang_ = angle;
        // A whole number of slots, so the wheel stops aligned as it started. With 20 animals it
        // moves 60 to 100 slots of 18 degrees, that is -1080 to -1800.
        roll_power_ = -random_int(3 * slots, 5 * slots) * 360.0 / slots;
        // Starts from -1, so the rolls use channels 0, 1, 2 and 0 again.
        roll_channel_ = (roll_channel_ + 1) % 3;
        curve_.clear();
        // At -1080 degrees the share is 0.6 and the speed 0.0042; at -1800 it falls to 0.003.
        curve_.curv_spd = mix(0.006, 0.003, -roll_power_ / 1800);
    }
    void create() override {
        set_picture(folder.picture("spr_roulette"));
        const auto animals = get_all_stc();
        for (const Animal& animal : animals) {
            // Ids count from 1, so the first animal sits at 0 degrees.
            const Point at = place() + toward((animal.id_game - 1) * 360.0 / double(animals.size()), 200);
            auto& preview = put_decor(previews.picture(animal.name), at, depth + 1);
            preview.xscale = preview.yscale = 0.115;
        }
    }
    void press() override { roll(); }
    void key(input::Key pressed) override {
        if (developer_key(pressed) == ' ') roll();
    }
    void step() override {
        if (is_developer()) angle += 3 * (input::key_down(input::Key::right) - input::key_down(input::Key::left));
        if (!is_roll) return;
        folder.play("feed_cat_wheel");
        // Worked out from the start, not added up step by step, so no rounding gathers; it also
        // overrides the arrow keys during a roll.
        angle = roll_start_ang_ + roll_power_ * curve_.evaluate(roll_channel_);
        if (at_least(curve_.curv_pos, 1)) return stop();
        curve_.move();
    }

  private:
    void stop() {
        is_roll = false;
        global::sm->_stop(folder.sound("feed_cat_wheel"));
        pay_with_fish([this] {
            return create_rewards({.source = CardSource::wheel,
                                   .slots = {{place()}},
                                   .from = place() + toward(angle, 200),
                                   .depth = depth - 1000});
        });
    }

    double roll_start_ang_ = 0, roll_power_ = 0; // degrees
    int roll_channel_ = -1;
    AnimationCurve curve_{"wheel"};
};

const GameRoom rm_older_wheel{"rm_older_wheel", older_facts(), [] {
                                  set_older_scene("games/daily_rewards/roulette/spr_roulette_bg.png");
                                  create<obj_test_roulette>(512, 287.5, -287.5);
                                  put_decor(folder.picture("spr_roulette_legs"), {512, 404.5}, -250);
                                  put_decor(folder.picture("spr_roulette_legs_sh"), {519, 525.5}, -230);
                                  create<obj_all_help>(0, 0).ask = [] {
                                      auto* wheel = first<obj_test_roulette>();
                                      return wheel->is_roll ? Hint{} : Hint{.from = *wheel};
                                  };
                              }};
}
