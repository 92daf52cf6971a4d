// "Not yet", with a button that leads to the present of the day.
#pragma once

#include "daily_rewards/dialogs/closed_panel.h"

/// What the panel says: for "colorings", "animals" and "facts" that are still closed, and for "rewards" if the day's
/// present was already taken. Empty for other kinds.
std::string daily_rewards_loc_closed_panel(std::string_view kind);
void tell(obj_closed_panel&, std::string_view kind);

/// Stays until it is answered. If its button has no action, it just closes the panel.
struct obj_closed_panel_with_ok : Object<obj_closed_panel_with_ok, obj_closed_panel> {
    std::function<void()> press_function;
    Ref<obj_dlg_btn> ok_id;

    void create() override;
    void destroyed() override;
    void draw() const override;

  private:
    Picture arrows_[2];
};
