// The room of the colouring book: where everything stands, and what the hand shows.
#include "collections/colouring/screen.h"

#include "assets/loaders.h"
#include "assets/music.h"
#include "collections/colouring/book.h"
#include "collections/colouring/page.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/help_hand.h"
#include "framework/props.h"

namespace {
constexpr double scenery = 100, on_the_wall = -10, panels = -20, corner_buttons = -40, page_buttons = -50;
constexpr double play_pause = 8; // seconds until the hand helps

const GameRoom rm_coloring{
    "rm_coloring", {.discovery = "colorings", .interstitial_before = true, .banner = Banner::right_top}, [] {
        setup_view();
        create<obj_coloring_controller>(room_width / 2, room_height / 2, scenery);
    }};

/// For a page that has come alive: points to the next page, or to the gallery if there is no other.
Hint way_on() {
    auto& next = *first<obj_next_coloring_btn>();
    if (!next.offered) return {};
    return global::colorings_struct_arr_.size() > 1 ? Hint{Hint::tap, next}
                                                    : Hint{Hint::tap, first<obj_goto_gallery_btn>()};
}

Hint next_hint() {
    const auto& page = *first<obj_scene>();
    auto& play = *first<obj_bntPlayStop>();
    const bool is_done = page.scene_hit_cnt == page.scene_col_cnt;
    if (play.is_shown() && (play.needs_hint() || is_done) && !page.lives()) return {Hint::tap, play};
    if (is_done) return way_on();
    const auto spot = page.next_white_spot();
    return spot ? Hint{Hint::tap, *spot} : Hint{};
}
}

void soften_music(bool soft) {
    if (const auto* music = first<obj_music_new>()) sound::set_gain(music->bg_music, soft ? 0.35 : 1, 1000);
}

void obj_coloring_controller::create() {
    set_picture(load_sprite("games/zuvantic/imgs/background.png"));
    const Picture frame = load_sprite("games/zuvantic/imgs/spr_coloring_frame.png");
    const Picture paints = load_sprite("games/zuvantic/imgs/spr_coloring_palet.png");
    const Box view = view_box();
    const auto& palette = ::create<obj_palette>(view.right - paints.width() / 2 - 20,
                                                room_height / 2 + 0.1 * global::view_height, panels);
    const Box colors = palette.bounds();

    const Point middle{(colors.left + view.left) / 2, colors.bottom - frame.height() / 2};
    auto& page = ::create<obj_scene>(middle.x, middle.y, on_the_wall);
    if (page.scene_col_cnt == 0) { // its file is damaged
        destroy(page);
        destroy_all<obj_color_sel>();
        return go_to_room(room_of_the_gallery());
    }
    const double top = page.y - frame.height() / 2, left = page.x - frame.width() / 2,
                 right = page.x + frame.width() / 2;
    ::create<obj_goto_gallery_btn>(view.left + 50, view.top + 50, corner_buttons);
    // Between page and paints, so that it hides nothing of a living page.
    ::create<obj_next_coloring_btn>((right - 10 + colors.left) / 2, page.y + frame.height() / 2 - 60, corner_buttons);
    ::create<obj_bntPlayStop>(right - 30, top, page_buttons);
    ::create<obj_paint_btn_clear>(left + 30, top, page_buttons);
    ::create<obj_coloring_progress>(page.x, top + 3, panels - 1).current_prg = page.share();
    ::create<obj_brushe>(page.x - 100, top - 52.5, on_the_wall);
    auto& hand = ::create<obj_all_help>(0, 0);
    hand.time_for_prompt = int(play_pause * second);
    hand.ask = next_hint;
    hand.reset_timer();
}

void obj_coloring_controller::key(input::Key key) {
    if (developer_key(key) == ' ' && exists<obj_scene>()) first<obj_scene>()->come_alive();
}
