// An earlier advertising service, used in two rooms of its own. It handles both while today's service rests.
#pragma once

#include "engine/world/world.h"

#include <functional>

struct mediation_child : Object<mediation_child> {
    /// Calls `then` when the advert is over, or at once if there is none to show.
    void show_interstitial(std::function<void()> then);

    void create() override;
    void room_start(bool) override;
    void room_end(bool) override;
    void message(const device::Message&) override;
    void on_alarm(int which) override;
    void draw() const override {}
    void draw_screen() const override;

  private:
    enum { add_banner, place_banner, load_inter, spacing_over, give_up };
    void place();
    void interstitial_over();

    bool time_inter_ = true; // enough time has passed since the last one
    bool int_load_ = false;  // one is ready to show
    std::function<void()> callback_;
};
