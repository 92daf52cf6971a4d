// The advertising service: a banner at the edge of play rooms, a full-screen advert on some ways back to a menu, and
// the switches that a remote configuration sets.
#pragma once

#include "core/record.h"
#include "core/rooms.h"
#include "engine/world/world.h"

/// While this rule is on, children who did not come back from an advert in time see no more of them.
struct LoyalMap {
    double show_time = 0; // when the last advert was asked for; 0 when none is pending
    bool inter_disable = false;
    void fields(auto& f) { f("show_time", show_time, 0, 1e6), f("inter_disable", inter_disable); }
};

namespace global {
inline Record<LoyalMap> inter_loyal_map{"inter_loyal_map.json"};
/// Full-screen adverts of this run.
inline int inter_number_for_event_ab = 0;
}

/// From now on, everything that has to stay clear of this banner does so.
void make_room_for_banner(Banner);
/// Draws the frame around the visible banner, on the screen layer.
void draw_banner_frame();

struct obj_mediation : Object<obj_mediation> {
    /// Whether a full-screen advert belongs to this room change.
    bool interstitial_due(const Room& to, const Room& from) const;

    void place_banner();
    /// For games that need the banner out of the way for a while.
    void hide_banner();
    void show_banner();

    void create() override;
    void message(const device::Message&) override;
    void on_alarm(int which) override;
    void step() override;
    void key(input::Key) override;
    void room_start(bool resumed) override;
    void room_end(bool held) override;
    void draw() const override {}
    void draw_screen() const override { draw_banner_frame(); }

  private:
    enum { add_banner, spacing_over, load_inter, place_again, read_remote, remove_banner, give_up };

    void read_remote_switches(bool as_defaults);
    void wait_for_defaults();
    void banner_loaded(bool success);
    void report_banner();
    void start_interstitial();
    void interstitial_loaded(bool success);
    void interstitial_over(bool shown);
    void check_loyalty();
    void network_report(const device::Message&);

    bool int_loaded_ = false, int_timer_ = true;
    const Room* room_pre_ = nullptr; // the last room that was left for good
    int inter_number_ = 1;           // in reports
    bool banner_hidden_ = false;     // until the game shows the banner again or ends
    bool banner_reported_ = true;
    int banner_number_ = 1;
    int banner_steps_ = 0; // steps that a banner was visible in this run
    int places_left_ = 0;
    int default_countdown_ = -1; // steps until the defaults are reported, after a failed fetch
};
