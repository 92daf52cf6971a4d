// The drinking fountain: the child builds it from six parts out of the strip, and the chameleon drinks.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/answers.h"
#include "framework/building.h"
#include "framework/controller.h"
#include "framework/props.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/tesk_4/chameleon/mini3/", "games/tesk_4/chameleon/mini3/snd_chameleon_game3_"};
struct obj_chameleon_mini_3 : Object<obj_chameleon_mini_3> {
    void create() override {
        set_picture(folder.picture("chameleon"));
        skeleton().play("idle");
    }
};

struct obj_chameleon_fountan : Object<obj_chameleon_fountan, obj_building> {
    Ref<obj_chameleon_mini_3> chameleon;

    void create() override {
        set_picture(folder.picture("fontan"));
        reach = 150;
        build(0, 5);
    }
    Part part(int n) const override {
        // The first two are meant to share a place.
        constexpr Point places[] = {{404, 386}, {404, 386}, {379, 388}, {379, 299}, {391, 292}, {392, 297}};
        return {.picture = fmt::format("games/tesk_4/chameleon/mini3/item_{}", n), .place = places[n]};
    }
    void installs(int n) override {
        const auto sound = folder.play_again("fountain_part_{}", n);
        sound::set_pitch(sound, 2.5);
    }
    void complete() override {
        play_closing();
        chameleon->skeleton().play("action");
        folder.play("drink");
    }
};

struct obj_controller_chameleon_game3 : Object<obj_controller_chameleon_game3, obj_parrent_game_controller> {
    Ref<obj_chameleon_fountan> fountain;

    void create() override {
        Base::create();
        max_progress = 6;
        win_delay = 3 * second; // time for a drink
        auto& sign = put_decor(folder.picture("sign"), {900, 244}, -100);
        has_manners(sign, {.touched = [this, &sign] {
                        nudge(sign);
                        if (!global::sm->is_speaking() && !was_just_told()) say("chameleon_g3"); // what it shows
                    }});
        fountain = ::create<obj_chameleon_fountan>(512, 287.5, -500);
        fountain->chameleon = ::create<obj_chameleon_mini_3>(512, 287.5, -505);
        say("chameleon_g3");
    }
    void fresh_start() override {
        fountain->clear();
        fountain->chameleon->skeleton().play("idle");
    }
    Hint idle_hint() override { return fountain->next_part(); }
};
const MinigameRoom rm_chameleon_game3{"rm_chameleon_game3", "chameleon", 3,
                                      [] { create<obj_controller_chameleon_game3>(0, 0); }, Banner::middle_top};
}
