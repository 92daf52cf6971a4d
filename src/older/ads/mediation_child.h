// An earlier advertising service, for two rooms of its own. It sees to both while today's service rests.
#pragma once

#include "engine/world/world.h"

#include <functional>

struct mediation_child : Object<mediation_child> {
    /// Does `then` when the advert is over, or at once when there is none to show.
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

    bool time_inter_ = true; // the last one is long enough ago
    bool int_load_ = false;  // there is one to show
    std::function<void()> callback_;
};
