// The pause's panel and buttons.
#include "framework/pause.h"

#include "assets/loaders.h"
#include "core/navigation.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"

namespace {

// Builds the pause as a room of its own, with a panel that creates three buttons. Each way out
// ends in leave_pause(), with or without something to do afterwards. The panel's pressed flag is
// shared by its buttons, the touch beside it and the back key, so that one choice shuts out the
// others.
const GameRoom room_pause{"room_pause", {.music = RoomMusic::unchanged, .banner = Banner::none, .is_pause = true}, [] {
                              setup_view();
                              create<obj_pause>(room_middle.x, room_middle.y);
                          }};

struct Row {
    obj_pause_btn::Type type;
    double dx, dy;
    std::string_view picture;
};
// The offsets count from the panel's own position.
constexpr Row rows[] = {
    {obj_pause_btn::retry, -150, 108.5, "ui/retry.png"},
    {obj_pause_btn::play, 4, 108.5, "ui/play.png"},
    {obj_pause_btn::home, 157, 108.5, "ui/home_button.png"},
};

constexpr auto panel_picture = "sprites/pause_menu/panel.png";

void start_afresh() {
    restart_room();
    global::sm->_stop_all(true);
}
}

void read_pause_ahead() {
    read_ahead(load_sprite(panel_picture));
    for (const Row& row : rows) read_ahead(load_sprite(row.picture));
}

void obj_pause::create() {
    set_picture(load_sprite(panel_picture));
    // Lets the panel hear touches that fall outside it.
    mt_global = true;
    for (const Row& row : rows) {
        auto& button = ::create<obj_pause_btn>(x + row.dx, y + row.dy, depth - 1);
        button.type = row.type;
        button.set_picture(load_sprite(row.picture));
    }
    // Its counterpart is in room_end(), which runs whichever way the pause is left.
    sound::pause_all();
}

void obj_pause::resume() {
    // Set first, so that a second touch or the back key finds the choice already made.
    pressed = true;
    leave_pause();
}
void obj_pause::room_end(bool) {
    sound::resume_all();
    // Lets go of the picture that draw() spreads behind the panel.
    global::bg_ads = {};
}

void obj_pause::global_press() {
    if (!pressed && alpha > 0 && !bounds().has(finger())) resume();
}
void obj_pause::key(input::Key key) {
    if (key == input::Key::back && !pressed && alpha > 0) resume();
}

void obj_pause::draw() const {
    draw_stretched(global::bg_ads, 0, view_box());
    draw_self();
}

void obj_pause_btn::press() {
    Base::press();
    // The flag is set at the press, before act() runs, so the panel does not resume play while a
    // button's choice is under way.
    if (auto* panel = first<obj_pause>()) panel->pressed = true;
}
void obj_pause_btn::act() {
    switch (type) {
    case retry: return leave_pause(start_afresh);
    case play: return leave_pause();
    case home: return leave_pause(go_back_to_menu);
    }
}
