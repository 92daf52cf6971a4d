// The paints, the brush in the chosen colour, and how much of the page is done.
#include "assets/loaders.h"
#include "collections/colouring/page.h"
#include "collections/colouring/screen.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"
#include "framework/curves.h"
#include "framework/help_hand.h"

namespace {
// The palette's index ind is the one place where the chosen paint is kept. Each colour button
// writes its own number there when pressed, and the brush, the buttons and the page read it when
// they draw or colour, so nobody has to be told of a change. The progress bar is separate: at each
// step it compares itself with the page's coloured share and glides towards it.
constexpr Color draw_colors[] = {0x8b4331, 0xf24035, 0xd61773, 0xff91d4, 0xff9191, 0xfc7c21, 0xfff200,
                                 0x74fb61, 0x19b62d, 0x096101, 0x9ceefe, 0x13bcb9, 0x6083ea, 0xc177ff,
                                 0x6433bc, 0xc69b58, 0xfcf0d2, 0xfae982, 0x9fa5ad, 0xe5dfeb, 0x1f1f1f};
constexpr int in_a_row = 3;
const char* const images = "games/zuvantic/imgs/";
Picture image(std::string_view name) { return load_sprite(images + std::string(name) + ".png"); }
}

// --- the palette ------------------------------------------------------------------------------------------------

Color obj_palette::color() const { return draw_colors[ind]; }

void obj_palette::create() {
    set_picture(image("spr_coloring_palet"));
    // A paint is chosen from the start, so the first tap on the page already has a colour.
    ind = random_int(0, std::size(draw_colors) - 1);
    const Box panel = bounds();
    // Fills rows of three from the top left. Number 7 lands in column 1 and row 2, counted from
    // zero: 115 to the right and 165 down. The number doubles as the index into draw_colors, so a
    // new order there also moves the buttons.
    for (int n = 0; n < int(std::size(draw_colors)); ++n)
        ::create<obj_color_sel>(panel.left + 45 + 70 * (n % in_a_row), panel.top + 45 + 60 * (n / in_a_row), depth - 40)
            .ind = n;
}

void obj_color_sel::create() {
    set_picture(image("color_button"));
    chosen_ = image("spr_paint_outline"), at_rest_ = image("inactive_color");
    // The area that takes presses reaches 6 units beyond the picture, which helps small fingers.
    hit_box = picture().box().grown(6);
}
void obj_color_sel::press() {
    auto& palette = *first<obj_palette>();
    first<obj_scene>()->color_chosen();
    first<obj_all_help>()->cancel();
    palette.ind = ind;
    play_click();
}
void obj_color_sel::draw() const {
    const bool is_chosen = first<obj_palette>()->ind == ind;
    // The tint goes to the button alone; the outline is drawn over it in its own colours.
    draw_at(placement(), {draw_colors[ind]});
    draw_picture(is_chosen ? chosen_ : at_rest_, 0, placement());
}

// --- the brush --------------------------------------------------------------------------------------------------

void obj_brushe::create() {
    set_picture(image("brushes_paints"));
    hair_ = image("overlay_paint");
}
void obj_brushe::draw() const {
    draw_self();
    draw_picture(hair_, 0, placement(), {first<obj_palette>()->color()});
}

// --- progress ---------------------------------------------------------------------------------------------------

void obj_coloring_progress::create() {
    set_picture(image("spr_progress_back"));
    front_ = image("spr_progress_front");
}
void obj_coloring_progress::step() {
    const double share = first<obj_scene>()->share();
    // A movement runs to its end before the next begins. Regions coloured meanwhile are not lost,
    // since the share is compared again afterwards and the bar then covers the whole difference at
    // once.
    if (at_least(way_, 1)) {
        if (same(share, current_prg)) return;
        from_ = current_prg, to_ = share, way_ = 0;
    }
    way_ += 0.1;
    // The way grows by 0.1 a step, so a change takes about ten steps whatever its size. The limit
    // of 1 keeps the curve from running past its end.
    current_prg = mix(from_, to_, qcurve(std::min(way_, 1.0)));
}
void obj_coloring_progress::draw() const {
    draw_self();
    // The position is the middle of the bar, while the cut-out part is placed by its corner.
    const Point corner{x - front_.width() / 2, y - front_.height() / 2};
    // Cut from the left: at a share of 0.5 a front 300 wide shows its first 150 units.
    const Box part{0, 0, front_.width() * current_prg, front_.height()};
    if (!part.empty()) draw_part(front_, 0, part, {corner.x, corner.y});
}
