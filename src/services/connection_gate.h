// If the remote configuration asks for it, the game looks for a connection before a game from a menu may begin.
#pragma once

#include "core/dialogs.h"

namespace global {
/// Gates shown in this run. The more there were, the less likely the next one opens without a connection.
inline int game_internet_requirer_chance_cnt = 0;
}

/// A bar that fills over the waiting game. It may stop for lack of a connection, and goes on once there is one.
struct obj_game_internet_requirer : Object<obj_game_internet_requirer, mtObj> {
    bool loading = true, error = false;
    double prg = 0;

    void create() override;
    void global_press() override; // a touch beside the panel closes it
    void step() override;
    void room_end(bool held) override;
    void draw() const override;

  private:
    void fill();
    void stop();
    void retry();
    void close();
    Box panel() const;

    Picture panel_, sign_, empty_, full_;
    Caption text_;
    bool can_load_game_ = false;
    double prg_spd_ = 0, prg_stop_value_ = 0;
    int off_time_ = 0, check_off_ = 0; // steps
};
