// What the older games are built on: each has its own room, but no animal, so no stars, no reports and no next game.
#pragma once

#include "framework/controller.h"
#include "older/older_room.h"

/// The bare controller that games used to be copied from. It builds nothing, and starts again when everything is done.
struct obj_controller_rabbit_game1537 : Object<obj_controller_rabbit_game1537, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 9;
        holds_win = true;
    }
    void step() override {
        if (!level_done()) rest_ = 3 * second;
        if (--rest_ > 0) return;
        global::progress = 0;
        fresh_start();
    }
    std::string background() const override { return "sprites/bg/rm_pc.png"; }

  protected:
    /// For tools that are not really games.
    void win_nothing() {
        max_progress = 0;
        destroy_all<obj_progress_bar>();
    }

  private:
    int rest_ = 1; // steps until it starts again
};

/// `const OlderRoom<obj_controller_sand> rm_older_sand{"rm_older_sand"};`
template <class Controller> struct OlderRoom : GameRoom {
    explicit OlderRoom(std::string_view name)
        : GameRoom(name, older_facts(RoomMusic::gameplay), [] { create<Controller>(0, 0); }) {}
};
