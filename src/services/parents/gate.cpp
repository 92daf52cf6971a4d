// The sum at the gate, and the button on the main menu that asks it.
#include "services/parents/gate.h"

#include "assets/download_panels.h"
#include "assets/loaders.h"
#include "core/navigation.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/math/random.h"

#include <fmt/format.h>

namespace {
constexpr double card_wide = 0.8, card_high = 0.64, text_scale = 0.8; // wide enough for four answers
constexpr int most = 5;                                               // of each of the two numbers
constexpr double over_all_buttons = -5005;
constexpr double answers_x[] = {175.5, 58.5, -58.5, -175.5};

struct obj_captcha_btn_close : Object<obj_captcha_btn_close, obj_btn> {
    void create() override {
        set_picture(load_sprite("ui/spr_capthca_close.png"));
        xscale = yscale = 0.68;
    }
    void act() override { captcha_destroy(); }
};

/// The button on the main menu. All it opens is the gate.
struct obj_btn_pc : Object<obj_btn_pc, obj_btn> {
    void create() override { set_picture(load_sprite("ui/spr_btn_parents_corner.png")); }
    void press() override {
        if (is_panel_open()) return;
        for (const auto& other : all<obj_btn>())
            if (other.is_one_btn_pressed()) return;
        play_click();
        ::create<obj_captcha>(room_width / 2, room_height / 2, over_all_buttons);
    }
};
}

void obj_captcha::create() {
    global::sm->_stop_voice();
    Base::create();
    set_picture(load_sprite("ui/mid_frame.png"));
    xscale = card_wide, yscale = card_high;

    const int a = random_int(1, most), b = random_int(1, most);
    // The sum reads from left to right in every language.
    question_ = {fmt::format("{} + {} = ?", a, b), 85, global::buttons_text_color, 0, "en"};
    add_answers(a + b);
    ::create<obj_captcha_btn_close>(bounds().right - 20, bounds().top + 20, depth - 1);
}

void obj_captcha::add_answers(int right) {
    std::vector<int> others;
    for (int n = 2; n <= 2 * most; ++n)
        if (n != right) others.push_back(n);
    shuffle(others);
    const int place_of_right = random_int(0, 3);
    for (int n = 0; n < 4; ++n) {
        const bool is_right = n == place_of_right;
        ::create<obj_captcha_btn>(x + answers_x[n], y + 70, depth - 1).set(is_right ? right : others[n], is_right);
    }
}

void obj_captcha::destroyed() {
    Base::destroyed();
    destroy_all<obj_captcha_btn>();
    destroy_all<obj_captcha_btn_close>();
}

void obj_captcha::pass() const {
    if (target && tar_ind) {
        const auto then = tar_ind; // copied, since it may close the gate
        return then();
    }
    room_goto_ext(*find_room("rm_pc_subs"));
}

void obj_captcha::key(input::Key key) {
    if (key == input::Key::back) captcha_destroy();
}

void obj_captcha::draw() const {
    draw_self();
    question_.draw({x, y - height() * 0.2, text_scale, text_scale});
}

void obj_captcha_btn::set(int shown, bool right) {
    value = shown;
    done = right;
    set_picture(load_sprite("ui/button_little_sh.png"));
    xscale = yscale = 0.765;
    number_ = {std::to_string(value), 58, global::buttons_text_color, 0, "en"};
}
void obj_captcha_btn::act() {
    if (const auto* gate = first<obj_captcha>(); gate && done) return gate->pass();
    captcha_destroy();
}
void obj_captcha_btn::draw() const {
    draw_self();
    number_.draw({x, y - 4 * yscale, xscale, yscale}); // in the middle of its face, above the rim
}

void captcha(Instance& target, std::function<void()> then) {
    if (exists<obj_captcha>()) return;
    const double depth = std::min(target.depth - 100, over_all_buttons);
    auto& gate = create<obj_captcha>(room_width / 2, room_height / 2, depth);
    gate.target = target;
    gate.tar_ind = std::move(then);
}
void leave_the_game(Instance& who, std::function<void()> way) {
    captcha(who, [way = std::move(way)] {
        captcha_destroy();
        way();
    });
}
void captcha_destroy() { destroy_all<obj_captcha>(); }
