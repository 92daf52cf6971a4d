// Where the remote configuration asks for it, a game that is entered from a menu looks for a connection first.
#pragma once

#include "core/dialogs.h"

namespace global {
/// Gates of this run. Each later one is less ready to open without a connection.
inline int game_internet_requirer_chance_cnt = 0;
}

/// A bar fills over the waiting game. It may stop for want of a connection, and goes on by itself once there is one.
struct obj_game_internet_requirer : Object<obj_game_internet_requirer, mtObj> {
    bool loading = true, error = false;
    double prg = 0;

    void create() override;
    void global_press() override; // beside the panel it is closed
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
