// A rough picture of how the game is used: minutes played, minigames begun and won, a heartbeat.
#pragma once

#include "engine/world/world.h"

struct obj_analytics : Object<obj_analytics> {
    /// A win show starts. Only the first of a visit is reported.
    void won();

    void create() override { persistent = true; }
    void room_start(bool resumed) override;

  private:
    void report(std::string_view what) const;
    bool won_ = false;
};

struct obj_send_counter : Object<obj_send_counter> {
    void create() override;
    void on_alarm(int) override;
};
