// Which buttons a menu has, where they stand, and which of them pulses.
#include "daily_rewards/gift/button_row.h"

#include "core/dialogs.h"
#include "core/view.h"
#include "daily_rewards/dialogs/fire_show.h"
#include "daily_rewards/model/gift_records.h"
#include "framework/screen_frame.h"
#include "menus/main_menu.h"

namespace {
// Keeps the row of reward buttons in a menu and makes one of them pulse now and then. `update`
// decides which buttons exist and fills `buttons`, then `buttons_pos` gives them their places.
// `step` closes gaps left by destroyed buttons, waits between pulses and plays the current one.
// After cards have been dealt with, `after_cards` has the row built again, since what lies behind
// the buttons may have changed.
constexpr int between_pulses = 10 * second;
constexpr double row_depth = buttons_depth - 500;
/// In the order of the row. A button appears only while there is something behind it.
constexpr std::string_view kinds[] = {"obj_daily_rewards_v2_gift_button", "obj_daily_rewards_v2_roulette_button",
                                      "obj_daily_rewards_v2_pig_gift_button", "obj_daily_rewards_v2_deck",
                                      "obj_btn_offerwall"};

bool on_main_menu() { return exists<obj_new_main_menu_controller>(); }
}

void after_cards() {
    global::after_get_reward = true;
    if (auto* row = first<obj_daily_rewards_v2_menu_controller>()) row->update();
}

void obj_daily_rewards_v2_menu_controller::create() {
    if (!has_rewards()) return destroy(*this);
    my_sc_new_ = on_main_menu() ? 0.3 : 0.35;
    // Two swellings within 40 steps. The last value is 1, so the button ends at its normal size.
    scale_seq_.add_element({{0, 7, 15, 22, 40}, {1, 1.2, 1, 1.15, 1}});
    // The first pulse comes after a third of the usual wait.
    scale_seq_time_ = between_pulses / 3;
    update();
    if (global::had_a_lesson) return;
    // Needs the list that `update` has just filled. Only the first button that wants help gets it.
    for (auto& button : buttons) {
        if (!global::menu_gifts_help_tap.get_obj_help(*button)) continue;
        button->help_here = true;
        return;
    }
}

// Can be called again at any time: buttons that exist are kept, lacking ones are made, and those
// with nothing behind them are destroyed.
void obj_daily_rewards_v2_menu_controller::update() {
    buttons.clear();
    for (const auto kind : kinds) {
        obj_reward_button* button = nullptr;
        for (auto& one : all<obj_reward_button>())
            if (one.name() == kind) button = &one;
        if (!button) {
            auto* made = create_named(kind, room_width / 2, view_box().bottom, row_depth);
            // Null if nothing was made or if it is no reward button; such a kind is skipped.
            button = made ? made->as<obj_reward_button>() : nullptr;
        }
        if (!button) continue;
        if (button->is_active())
            buttons.push_back(button);
        else
            destroy(*button);
    }
    buttons_pos();
}

void obj_daily_rewards_v2_menu_controller::buttons_pos() {
    const Box view = view_box();
    for (int i = 0; i < int(buttons.size()); ++i) {
        obj_reward_button& button = *buttons[i];
        button.my_sc_new = my_sc_new_;
        // A button under the finger keeps the size that the press gave it.
        if (!button.is_one_btn_pressed()) button.scale_me(1);
        // Along the top, where no menu has houses.
        const double from_middle = i - (double(buttons.size()) - 1) / 2;
        // On the main menu the row is centred with steps of 280 * 0.3 = 84, so three buttons stand
        // at -84, 0 and 84 from the middle. Elsewhere it runs leftwards from the right edge in
        // steps of 98.
        const double px =
            on_main_menu() ? room_width / 2 + from_middle * 280 * my_sc_new_ : view.right - 155 - i * 280 * my_sc_new_;
        button.move_to({px, view.top + 55});
    }
}

void obj_daily_rewards_v2_menu_controller::track(obj_reward_button& button) {
    // The button before may have been left in the middle of a pulse, so it gets its normal size
    // back.
    if (traked_button_) traked_button_->scale_me(1);
    traked_button_ = button;
    scale_seq_.start_play();
}

void obj_daily_rewards_v2_menu_controller::choose_next() {
    if (buttons.empty()) return;
    obj_reward_button& button = *choose_from(buttons);
    // If the chosen button is not ready, no wait is set, and `step` chooses again on the next
    // step.
    if (button.is_ready()) track(button);
}

void obj_daily_rewards_v2_menu_controller::step() {
    if (std::erase_if(buttons, [](const auto& button) { return !button; })) buttons_pos();
    if (scale_seq_time_ > 0) --scale_seq_time_;
    // The wait above goes on under an open panel, but a pulse stands still and continues when the
    // panel is gone.
    if (is_panel_open()) return;
    if (!scale_seq_.is_playing()) {
        if (scale_seq_time_ <= 0) choose_next();
        return;
    }
    scale_seq_.play();
    if (traked_button_ && !traked_button_->is_one_btn_pressed()) traked_button_->scale_me(scale_seq_.value(0));
    // Asked again because the call to `play` above may have ended the pulse. Only then does the
    // new wait begin.
    if (scale_seq_.is_playing()) return;
    scale_seq_time_ = between_pulses;
    traked_button_ = {};
}
