// The earlier parents' corner: its two switches depend on each other.
#include "core/buttons.h"
#include "menus/menu_ground.h"

#include <gtest/gtest.h>

namespace {
TEST(OlderCorner, SoundAndMusicHangTogether) {
    MenuGround game;
    global::setting.set("sound", 1);
    global::setting.set("music", 1);
    game.go_to("rm_pc");
    const auto press = [&](std::string_view name) {
        for (auto& button : all<obj_btn>())
            if (button.name() == name) game.tap(button.place());
        game.steps(25);
    };
    struct Step {
        std::string_view button;
        bool sound, music;
    };
    for (const Step& step : {Step{"obj_btnSound", false, false},
                             {"obj_btnSound", true, true},
                             {"obj_btnMusic", true, false},
                             {"obj_btnSound", false, false},
                             {"obj_btnSound", true, false},
                             {"obj_btnSound", false, false},
                             {"obj_btnMusic", true, true}}) {
        press(step.button);
        EXPECT_EQ(global::sound, step.sound) << step.button;
        EXPECT_EQ(global::music, step.music) << step.button;
        EXPECT_EQ(global::setting.flag("sound"), step.sound);
        EXPECT_EQ(global::setting.flag("music"), step.music);
        EXPECT_EQ(global::sm->_is_playing("snd_menu"), step.music);
    }
}
}
