// The keys for developers that work in every room, and the display of the mouse's position.
#include "assets/loaders.h"
#include "core/at_start.h"
#include "core/developer.h"
#include "core/languages.h"
#include "core/navigation.h"
#include "core/progress.h"
#include "core/rooms.h"
#include "core/touch.h"
#include "core/view.h"
#include "daily_rewards/model/gift_records.h"
#include "engine/graphics/draw.h"
#include "framework/cloud.h"
#include "framework/controller.h"
#include "framework/movie/film.h"
#include "framework/screen_space.h"

#include <fmt/format.h>

namespace {
/// I: all rooms. M: main menu. R: restart the room. Shift: what comes after this room. Space: counts as a success.
/// Alt with up and down: restart the room in the previous or next language, without saving that choice.
/// N, held: takes a minute off the gift's clock in each step, though this build shows no gift.
/// Alt, held: shows where a banner lies. End: mouse position.
/// O: shows what answers touches. Z, X: a film runs fast, or normally. 1 to 9: which food the pigs think of.
struct obj_developer_keys : Object<obj_developer_keys> {
    void create() override;
    void key(input::Key) override;
    void step() override;
    void draw() const override;
    void draw_screen() const override;

  private:
    bool shows_mouse_ = false, drag_debug_ = false;
    Picture mouse_;
    Point told_;
};

const AtStart in_every_room{[] {
    world::after_rooms([] {
        if (is_developer() && !exists<obj_developer_keys>()) create<obj_developer_keys>(0, 0, -1e6);
    });
}};

/// Leaves at once, even out of a pause.
void leave_for(const Room* room) {
    const auto* bushes = first<obj_screan_switcher>();
    if (!room || (bushes && bushes->swetching())) return;
    if (global::last_pause_room) drop_held_room(*global::last_pause_room);
    go_to_room(*room);
}
const Room* present_room() { return global::last_pause_room ? global::last_pause_room : current_room(); }

void speak_another_language(int further) {
    const auto& codes = global::lang_list;
    const auto now = std::ranges::find(codes, global::locale) - codes.begin();
    global::locale = codes[std::clamp<int>(int(now) + further, 0, int(codes.size()) - 1)];
    leave_for(present_room());
}
bool is_menu(const Room& room) { return room.name == "rm_start" || facts(room).is_menu; }

void obj_developer_keys::create() {
    persistent = true;
    create_named("obj_placement", 0, 0, depth);
}

void obj_developer_keys::key(input::Key pressed) {
    if (!is_developer()) return;
    if (pressed == input::Key::end) shows_mouse_ = !shows_mouse_;
    if (pressed == input::Key::shift && !is_menu(*current_room())) next_room();
    if (input::key_down(input::Key::alt) && (pressed == input::Key::up || pressed == input::Key::down))
        speak_another_language(pressed == input::Key::up ? -1 : 1);
    const char sign = developer_key(pressed);
    if (sign >= '1' && sign <= '9')
        for (auto& cloud : all<obj_games_cloud>())
            cloud.point_out(load_sprite(fmt::format("games/pig/mini1/spr_pigs_mini1_product_{}.png", sign)));
    switch (sign) {
    case 'i': return leave_for(find_room("room_test"));
    case 'o': drag_debug_ = !drag_debug_; return;
    case 'm': return leave_for(&main_menu());
    case 'r': return leave_for(present_room());
    case ' ':
        if (auto* game = minigame()) game->success();
        return;
    case 'z':
    case 'x':
        if (auto* film = first<obj_action_scene>()) film->skeleton().speed = sign == 'z' ? 2 : 1;
        return;
    default: return;
    }
}

void obj_developer_keys::step() {
    if (is_developer() && input::key_down(input::letter('n'))) global::gift_button_time_struct.reduce_timer(1);
    const Point mouse = developer_mouse();
    if (!shows_mouse_ || (mouse_ && mouse == told_)) return;
    told_ = mouse;
    mouse_ = text_picture(fmt::format("x: {:.1f}\ny: {:.1f}", mouse.x, mouse.y), {.size = 28});
}

/// Draws the box that a finger can hit, and the object's position.
void obj_developer_keys::draw() const {
    if (!is_developer() || !drag_debug_) return;
    for (const auto& one : all<mtObj>()) {
        if (!one.visible || !one.mt_enable || one.alpha <= 0) continue;
        draw_box_outline(one.bounds(), {{0xff2020}}, 2);
        draw_ring(one.place(), 5, {{0xff2020}}, 2);
    }
}

void obj_developer_keys::draw_screen() const {
    if (!is_developer()) return;
    if (input::key_down(input::Key::alt))
        if (const auto banner = banner_rect())
            draw_box(banner->moved(-camera().left, -camera().top), {{0xff0000}, 0.5});
    if (!shows_mouse_) return;
    // Beside the pointer, but always inside the screen.
    const Point at = input::pointer();
    const Box box = push_into({at.x + 4, at.y + 4, at.x + 192, at.y + 92}, {0, 0, camera().width(), camera().height()});
    draw_box(box, {black, 0.4});
    draw_box_outline(box, {black});
    draw_picture(mouse_, 0, {box.left + 5 + mouse_.width() / 2, box.middle().y}, {white});
}
}
