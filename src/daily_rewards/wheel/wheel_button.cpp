// The buttons that lead to the wheel and to the pig's presents.
#include "assets/loaders.h"
#include "core/navigation.h"
#include "core/records.h"
#include "daily_rewards/cards/dealer.h"
#include "daily_rewards/gift/reward_button.h"
#include "daily_rewards/wheel/fish.h"

namespace {
constexpr Point fish_places[] = {{16, -43}, {-15, -29}, {-34, -42}, {-22, -57}, {-1, -64}};
constexpr int many = std::size(fish_places) + 1; // from this number on, fish come in a box

Picture icon(const std::string& name) { return load_sprite("ui/icon_daily/" + name + ".png"); }

struct obj_daily_rewards_v2_roulette_button : Object<obj_daily_rewards_v2_roulette_button, obj_reward_button> {
    void create() override {
        Base::create();
        elements = {{icon("icon_cat"), {-6, 44}}};
        const int fish = fish_count();
        if (fish >= many) elements.push_back({icon("spr_fish_box"), {-3, -58}});
        for (int i = 0; fish < many && i < fish; ++i)
            elements.push_back({icon("fish_" + std::to_string(i)), fish_places[i]});
    }
    bool is_active() const override { return fish_count() > 0 && Base::is_active(); }
    void open() override { room_goto_ext(*find_room("rm_dr_roulette")); }
};

struct obj_daily_rewards_v2_pig_gift_button : Object<obj_daily_rewards_v2_pig_gift_button, obj_reward_button> {
    void create() override {
        Base::create();
        elements = {{icon("icon_pig"), {5, -3}}};
    }
    bool is_active() const override {
        return !global::pig_gift_button_time_struct.data.taked_today && Base::is_active();
    }
    void open() override { room_goto_ext(*find_room("rm_dr_run_gift")); }
};
}
