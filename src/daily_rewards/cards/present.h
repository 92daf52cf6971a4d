// The present: it opens, and its cards jump out.
#pragma once

#include "core/touch.h"
#include "daily_rewards/cards/dealer.h"

enum class PresentFrom { gift, deck }; // five new cards, or all that wait in the deck

/// On the main menu it opens in place; anywhere else the game pauses and then goes on exactly where it was. `over`
/// runs when everything is closed and the child is back, not when a reward leads it away. Returns false and does
/// nothing if it cannot open now: during a room change, or while another panel is open.
bool open_present(PresentFrom, std::function<void()> over = {});

/// The box itself. The pig brings the same one.
struct obj_present : Object<obj_present, mtObj> {
    /// Opens, then calls `then`. Cards come out of `mouth`.
    void unwrap(std::function<void()> then);
    Point mouth() const { return place() + mouth_; }
    /// Sets its look, and the point where that look opens.
    void wrap(std::string_view skin, Point mouth);

    void create() override;

  private:
    Point mouth_;
};
