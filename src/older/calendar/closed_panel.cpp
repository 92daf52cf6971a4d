// The panel with the button, and its texts.
#include "older/calendar/closed_panel.h"

#include "assets/game_folder.h"
#include "assets/texts.h"
#include "engine/graphics/draw.h"

namespace {
// Chooses the panel's words by kind and adds an OK button, flanked by two arrows, to the plain
// closed panel. The button is an instance of its own, made in create() and destroyed along with
// the panel. Its callback closes the panel first and then runs press_function, so that action
// starts when the panel has already been dismissed.
constexpr GameFolder window{"games/daily_rewards/dialog_window/"};
constexpr Color text_color{0x891896};

/// The present on it is squashed together with it.
struct obj_closed_btn_ok : Object<obj_closed_btn_ok, obj_dlg_btn> {
    void create() override { gift_ = window.picture("gift"); }
    void draw() const override {
        Base::draw();
        draw_picture(gift_, 0, placement(), {white, alpha});
    }

  private:
    Picture gift_;
};
}

std::string daily_rewards_loc_closed_panel(std::string_view kind) {
    if (kind == "colorings") return scr_daily_rewards_loc("coloring_locked");
    if (kind == "animals") return scr_daily_rewards_loc("animal_locked");
    if (kind == "facts") return scr_daily_rewards_loc("fact_locked");
    if (kind != "rewards") return {};
    return scr_daily_rewards_loc("reward_click_again_1") + "\n" + scr_daily_rewards_loc("reward_click_again_2");
}

void tell(obj_closed_panel& panel, std::string_view kind) {
    panel.text = Caption(daily_rewards_loc_closed_panel(kind), 32.5, text_color, 0.65 * panel.width());
}

void obj_closed_panel_with_ok::create() {
    Base::create();
    arrows_[0] = window.picture("arrow2"), arrows_[1] = window.picture("arrow1");
    ok_id = ::create<obj_closed_btn_ok>(x, y + 0.45 * height(), depth - 1);
    ok_id->set({.spr = window.picture("ok_btn"), .callback = [this] {
                    // The action is copied out before destroy(), so running it afterwards reads
                    // nothing from the panel.
                    const auto act = press_function;
                    destroy(*this);
                    if (act) act();
                }});
}
void obj_closed_panel_with_ok::destroyed() {
    if (ok_id) destroy(*ok_id);
    Base::destroyed();
}
void obj_closed_panel_with_ok::draw() const {
    Base::draw();
    if (!ok_id) return;
    // Side 0 stands 140 to the left with "arrow2", side 1 as far to the right with "arrow1"; both
    // follow the button's height.
    for (const int side : {0, 1}) draw_picture(arrows_[side], 0, {x + (side ? 140 : -140), ok_id->y - 12});
}
