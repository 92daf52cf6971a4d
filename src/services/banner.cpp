// Where the banner lies, how it is framed, and how long it was visible.
#include "core/events.h"
#include "core/platform.h"
#include "core/settings.h"
#include "engine/graphics/draw.h"
#include "framework/screen_space.h"
#include "services/mediation.h"

namespace {}

void make_room_for_banner(Banner place) {
    const auto& ads = platform<AdService>();
    global::baner_pos = place;
    global::baner_w = ads.banner_width(), global::baner_h = ads.banner_height();
}

void obj_mediation::place_banner() {
    auto& ads = platform<AdService>();
    const Banner place = room_facts().banner;
    make_room_for_banner(place);
    if (!global::ad) return ads.remove_banner();
    if (place == Banner::none) return hide_banner();
    if (!ads.has_banner()) {
        if (alarm[add_banner] < 0) alarm[add_banner] = 1; // the result of loading it puts it back in place
        return;
    }
    ads.place_banner(place);
    report_banner();
    show_banner();
}

void obj_mediation::hide_banner() {
    banner_hidden_ = true;
    platform<AdService>().show_banner(false);
    alarm[remove_banner] = 15 * second;
}
void obj_mediation::show_banner() {
    banner_hidden_ = false;
    platform<AdService>().show_banner(true);
    alarm[remove_banner] = -1;
}

void obj_mediation::banner_loaded(bool success) {
    if (success) {
        banner_reported_ = false;
        if (banner_hidden_) return platform<AdService>().show_banner(false);
        return place_banner();
    }
    // Reports know the name with its blank.
    if (device::facts().online && room_facts().banner != Banner::none) send_event("ads_counter", "no_fill ", "banner");
    alarm[add_banner] = 15 * second;
}

void obj_mediation::report_banner() {
    if (std::exchange(banner_reported_, true)) return;
    send_event("ads_counter", "show_banner", banner_number_++);
    send_event("ads_counter", "show_banner", "tick");
}

void draw_banner_frame() {
    const auto in_room = banner_rect();
    if (!in_room || !platform<AdService>().banner_visible()) return;
    const Box banner = in_room->moved(-global::view_delta_w, -global::view_delta_h);
    const double unit = banner.width() / 320, soft = 5 * unit;
    const Color frame = 0xe9ffa6;
    const Box hard = banner.grown(unit);
    draw_box(hard, {frame});

    // The soft rim runs around the box, with its corners cut.
    const Point inner[] = {
        {hard.left, hard.top}, {hard.right, hard.top}, {hard.right, hard.bottom}, {hard.left, hard.bottom}};
    const Point out[] = {{-1, -0.5}, {-0.5, -1}, {0.5, -1}, {1, -0.5}, {1, 0.5}, {0.5, 1}, {-0.5, 1}, {-1, 0.5}};
    std::vector<Corner> rim;
    for (int i = 0; i <= 8; ++i) {
        const Point at = inner[i % 8 / 2];
        rim.push_back({at, {}, {frame, 1}});
        rim.push_back({at + out[i % 8] * soft, {}, {frame, 0.2}});
    }
    draw_strip(pixel_picture(), 0, rim);
}
