// How the gallery is arranged, and what a tap on a page does.
#include "collections/gallery/gallery.h"

#include "assets/loaders.h"
#include "collections/colouring/book.h"
#include "core/events.h"
#include "core/navigation.h"
#include "core/rooms.h"
#include "core/view.h"
#include "daily_rewards/dialogs/closed_panel.h"
#include "daily_rewards/model/catalogue.h"
#include "daily_rewards/model/pools.h"
#include "engine/graphics/draw.h"
#include "engine/system/files.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "menus/menu_screen.h"

#include <fmt/format.h>

namespace {
using Page = obj_rewards_gallery_button;

constexpr Box window{120, 65, 900, 470}; // the frame through which the pages are seen
constexpr double size = 0.85;
constexpr double page_width = 300, page_height = 165;
constexpr double first_row = 165.125, between_rows = 163.625;
constexpr double pages_depth = -50, in_front = -100;
constexpr double steady = 7.5; // a finger that moves farther than this is not tapping
constexpr int between_pulses = 128;

Picture image(std::string_view name) { return load_sprite(fmt::format("games/zuvantic/imgs/{}.png", name)); }

template <class... Words> void report(const Words&... words) {
    send_event("daily_rewards_folder", "coloring_book", words...);
}

/// Pages in the order in which they hang: new, opened but white, begun, not won yet.
struct Entry {
    std::string name;
    RewardParts parts;

    bool is_open() const { return daily_rewards_check_reward_comlete(parts); }
    bool is_new() const { return daily_rewards_get_group_is_new(parts); }
    int rank() const {
        if (is_new()) return 0;
        if (files::save_exists(coloring_preview(name))) return 2;
        return is_open() ? 1 : 3;
    }
};
std::vector<Entry> entries() {
    std::vector<Entry> found;
    for (const int n : global::allowed_colorings) {
        const std::string name = fmt::format("coloring_{}", n);
        const RewardParts parts = daily_rewards_get_array_by_group_id("colorings_" + name);
        if (parts.empty()) continue;
        make_missing_preview(name);
        found.push_back({name, parts});
    }
    std::ranges::stable_sort(found, {}, &Entry::rank);
    return found;
}

/// Points to new pages first.
Hint next_hint() {
    std::vector<Hint> fresh, others;
    for (auto& page : all<Page>())
        if (page.help_bool()) (page.new_game ? fresh : others).push_back({.from = page});
    const auto& wanted = fresh.empty() ? others : fresh;
    return wanted.empty() ? Hint{} : choose_from(wanted);
}

const GameRoom rm_daily_reward_gallery{"rm_daily_reward_gallery",
                                       {.discovery = "colorings_gallery",
                                        .counted_as = "colorings",
                                        .music = RoomMusic::menu,
                                        .is_menu = true,
                                        .interstitial_before = true,
                                        .no_interstitial_after = true,
                                        .banner = Banner::none},
                                       [] {
                                           setup_view();
                                           create<obj_rewards_gallery_controller>(room_width / 2, room_height / 2);
                                       }};
}

// --- the room -----------------------------------------------------------------------------------------------------

void obj_rewards_gallery_controller::create() {
    set_picture(image("color_gallery_bg"));
    hang_pages();

    auto& scroller = ::create<obj_scroll_controller>(x, y);
    scroller.is_horizontal_scroll = false;
    scroller.inertion_decrese_spd = 12;
    scroller.dead_zone = 50;
    scroller.corner_pos_start = first_row;
    scroller.corner_pos_end = first_row + between_rows;

    put_decor(image("palette"), {95, 420}, in_front);
    auto& tube = put_decor(image("paint_tube"), {850, 500}, in_front);
    tube.xscale = tube.yscale = 0.6;
    auto& home = ::create<obj_menu_btn_home>(view_box().left + 49.5, view_box().top + 49.5, in_front);
    home.xscale = home.yscale = 0.9;
    ::create<obj_all_help>(0, 0, 10 * in_front).ask = next_hint;

    alarm[0] = between_pulses;
    report("enter");
    open_the_won_one();
}

void obj_rewards_gallery_controller::hang_pages() {
    global::colorings_struct_arr_.clear();
    const auto add_row = [this](int n) -> auto& {
        auto& row = ::create<obj_rewards_gallery_corner>(x, first_row + n * between_rows);
        row.index = n;
        return row;
    };
    auto* row = &add_row(0);
    for (int n = 0; const Entry& entry : entries()) {
        const double aside = row->index % 2 ? 38 : -22;
        const Point on_row{aside + (n % 2 ? 170 : -170), 0};
        auto& page = ::create<Page>(row->x + on_row.x, row->y, pages_depth + n); // its star overlaps the next page
        page.scene = entry.name;
        page.close = !entry.is_open();
        page.new_game = entry.is_new();
        for (std::size_t part = 0; part < std::min(entry.parts.size(), page.quarters.size()); ++part)
            page.quarters[part] = entry.parts[part].taked;
        page.row = *row;
        page.on_row = on_row;
        page.settle();
        if (!page.close) global::colorings_struct_arr_.push_back({entry.name, n + (page.new_game ? 1000.0 : 100.0)});
        if (++n % 2 == 0) row = &add_row(n / 2);
    }
}

/// If a card was just won, goes straight on to its page.
void obj_rewards_gallery_controller::open_the_won_one() {
    if (global::daily_goto_group_name != "colorings") return;
    for (auto& page : all<Page>())
        if (page.scene == global::daily_goto_name) return page.act();
}

void obj_rewards_gallery_controller::on_alarm(int) {
    std::vector<Page*> fresh;
    for (auto& page : all<Page>())
        if (page.new_game) fresh.push_back(&page);
    if (!fresh.empty()) choose_from(fresh)->beckon();
    alarm[0] = between_pulses;
}

// --- a page -------------------------------------------------------------------------------------------------------

void obj_rewards_gallery_button::create() {
    set_picture(image("reward_gallery_btn"));
    xscale = yscale = size;
    padlock_ = image("locked_icon");
    play_ = load_sprite("ui/visual_play.png");
    new_mark_ = load_sprite("sprites/spr_new_game.png");
    pulse_.add_element({{0, 25, 50}, {1, 1.25, 1}});
    beckon();
}
void obj_rewards_gallery_button::settle() {
    if (auto painted = files::read_save(coloring_preview(scene))) page_ = picture_from_png(std::move(*painted));
    if (!page_) page_ = load_sprite(fmt::format("games/zuvantic/previews/spr_preview_{}.png", scene));
}
void obj_rewards_gallery_button::beckon() {
    if (!pulse_.is_playing()) pulse_.start_play();
}
bool obj_rewards_gallery_button::help_bool() const { return !close && y > 80 && y < window.bottom; }

void obj_rewards_gallery_button::release() {
    const bool taps = distance(finger(), pressed_at_) <= steady && window.has(finger());
    if (taps && first<obj_scroll_controller>()->can_click() && !exists<obj_closed_panel>()) Base::press();
}
void obj_rewards_gallery_button::act() {
    if (close) return show_locked(Locked::coloring, scene);
    for (const auto& page : global::colorings_struct_arr_)
        if (page.name == scene && open_page(page, *find_room("rm_coloring")))
            return report(scene, "tap_opened", "enter");
}

void obj_rewards_gallery_button::step() {
    Base::step();
    pulse_.play();
}
void obj_rewards_gallery_button::end_step() {
    if (row) move_to(row->place() + on_row);
    const Box box = bounds();
    visible = box.top < window.bottom && box.bottom > window.top;
}

void obj_rewards_gallery_button::draw() const {
    ShaderScope through_window("shd_round_rect_mask");
    through_window.set("v_rect", {float(window.left), float(window.top), float(window.right), float(window.bottom)});
    through_window.set("softness", {float(10 * size)});

    const Box page = Box::around(place(), page_width * xscale, page_height * yscale);
    draw_stretched(page_, 0, page);
    if (close) draw_missing(page);
    draw_self();
    const Point corner{143 * xscale, 62 * yscale};
    if (close) draw_picture(padlock_, 0, {x + corner.x, y + corner.y, xscale, yscale});
    if (!new_game) return;
    const double swell = 0.85 * xscale * pulse_.value(0);
    draw_picture(play_, 0, {x, y, swell, swell});
    draw_picture(new_mark_, 0, {x + corner.x, y - 75 * yscale, 0.65 * xscale, 0.65 * yscale, -45});
}
void obj_rewards_gallery_button::draw_missing(const Box& page) const {
    const double wide = page.width() / 2, high = page.height() / 2;
    for (int n = 0; n < int(quarters.size()); ++n) {
        if (quarters[n]) continue;
        const double left = page.left + n % 2 * wide, top = page.top + n / 2 * high;
        draw_box({left, top, left + wide - 1, top + high - 1}, {Color(0x8f7cc4), 0.9});
    }
}
