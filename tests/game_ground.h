// A started game: the services that every room needs, and the small minigame of apple_game.cpp.
#pragma once

#include "assets/music.h"
#include "core/housekeeping.h"
#include "core/navigation.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "daily_rewards/wheel/fish.h"
#include "framework/controller.h"
#include "framework/win_show/win_show.h"
#include "headless.h"

struct GameGround : Headless {
    explicit GameGround(How how = {}) : Headless(std::move(how)) {
        global::last_pause_room = nullptr; // an earlier game may have ended in the pause
        create<obj_music_new>(0, 0);
        create<obj_mtPool>(0, 0);
        create<obj_screan_switcher>(0, 0, -14999);
    }
    /// Sets the game up for a child that returns: with presents, stars and hidden fish, and most houses closed.
    void begin() {
        startup_set();
        global::setting.set("menu_enter_cnt", 2);
        global::screen_switch_end = true;
        create<obj_variable_stash>(0, 0);
        create<obj_cookie_controller>(0, 0);
    }
};
