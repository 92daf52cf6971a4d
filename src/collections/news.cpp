// What is new on the menus: marks on things just won, and clouds over the animals that are still to come.
#include "assets/downloader.h"
#include "assets/loaders.h"
#include "core/at_start.h"
#include "core/remote.h"
#include "daily_rewards/dialogs/fire_show.h"
#include "daily_rewards/model/catalogue.h"
#include "daily_rewards/model/pools.h"
#include "engine/graphics/draw.h"
#include "menus/animal_house.h"
#include "menus/main_menu.h"
#include "menus/mark.h"
#include "menus/yard/yard.h"

#include <fmt/format.h>

namespace {
bool is_new(const std::string& group) {
    return daily_rewards_get_group_is_new(daily_rewards_get_array_by_group_id(group));
}
bool has_new_pages() {
    return std::ranges::any_of(global::allowed_colorings,
                               [](int n) { return is_new(fmt::format("colorings_coloring_{}", n)); });
}
bool has_new_facts() {
    return std::ranges::any_of(global::allowed_facts, [](const auto& animal) {
        return std::ranges::any_of(animal.second, [&](int n) {
            const auto parts = daily_rewards_get_array_by_group_id(fmt::format("{}_{}", animal.first, n));
            return !parts.empty() && daily_rewards_get_group_is_new(parts);
        });
    });
}
bool has_news(const Animal& animal) {
    const std::string name(animal.name);
    const bool has_looks = std::ranges::find(global::allowed_skins, name) != global::allowed_skins.end();
    return is_new("animal_parts_" + name) ||
           (has_looks && is_pack_ready("games/daily_rewards") && is_new("animal_skins_" + name));
}

/// Looks for news once: when a menu opens, or something was given in it.
struct obj_daily_rewards_check_for_new : Object<obj_daily_rewards_check_for_new> {
    void create() override {
        for (auto& item : all<obj_main_menu_item_>()) {
            if (item.game->name == "gallery") item.new_game |= has_new_pages();
            if (item.game->name == "arhive" && has_new_facts()) mark_museum(item);
        }
        if (!exists<obj_new_main_menu_controller>()) {
            for (auto& house : all<obj_anim_house>()) house.new_game |= house.is_usable() && has_news(*house.animal);
            for (auto& stable : all<obj_btn_game>()) stable.new_game |= !stable.closed && has_news(*stable.animal);
        }
        global::after_get_reward = false;
        destroy(*this);
    }

  private:
    /// A pig with a book sits down beside it.
    static void mark_museum(obj_main_menu_item_& museum) {
        museum.new_game = true;
        put_mark(museum, load_sprite("sprites/menu/pig_menu.json"), [&museum](obj_mark& pig) {
            pig.show(true, museum.place() + Point{68, 13});
        });
        if (global::after_get_reward)
            ::create<obj_main_menu_fire_show>(museum.x, museum.y, museum.depth - 1).target_obj = museum;
    }
};

/// A cloud over the house of an animal that has not been won yet: the animal shows faintly, its won parts in full.
struct obj_animals_gained_element : Object<obj_animals_gained_element, obj_mark> {
    void stand_for(const Animal& animal) {
        group_ = fmt::format("animal_parts_{}", animal.name);
        animal_ = load_sprite(fmt::format("games/daily_rewards/gift/previews/animals/{}.png", animal.name));
    }

    void create() override {
        Base::create();
        set_picture(load_sprite("sprites/cloud_for_games/oblako.json"));
        lock_ = load_sprite("sprites/spr_cloud_lock.png");
        xscale = yscale = 0.55; // so that the house behind it can be seen
        skeleton().set_attachment("cloud1", "");
        skeleton().play("idle");
        skeleton().set_frame(random_int(0, skeleton().frames() - 1)); // so that the clouds don't move in step
    }
    void draw() const override {
        draw_self();
        const Point at = bounds().middle();
        const auto parts = daily_rewards_get_array_by_group_id(group_);
        const auto won = std::ranges::count_if(parts, &daily_rewards_reward::taked);
        const double size = 150 * yscale / animal_.height();
        draw_picture(animal_, 0, {at.x, at.y, size, size}, {white, 0.25});
        if (won > 0) {
            ShaderScope sector("ring_left");
            sector.set("middle", {float(at.x), float(at.y)}).set("left", {float(won) / float(parts.size())});
            draw_picture(animal_, 0, {at.x, at.y, size, size});
        }
        draw_picture(lock_, 0, {at.x + 90 * xscale, at.y + 50 * yscale, xscale, yscale});
    }

  private:
    std::string group_;
    Picture animal_, lock_;
};

const AtStart fills_hooks{[] {
    menu_hooks.show_lock = [](mtObj& house, const Animal& animal, Point at, double depth) {
        auto& cloud = create<obj_animals_gained_element>(at.x, at.y, depth);
        cloud.marked = house;
        cloud.stand_for(animal);
    };
    menu_hooks.entered = [](const Animal& animal) {
        if (!global::daily_rewards_on) return;
        for (const auto group : {"animal_parts_", "animal_skins_"})
            if (const auto parts = daily_rewards_get_array_by_group_id(group + std::string(animal.name));
                !parts.empty())
                daily_rewards_set_group_is_new(parts, false);
    };
}};
}
