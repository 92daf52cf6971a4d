// The present: it opens, and its cards jump out.
#pragma once

#include "core/touch.h"
#include "daily_rewards/cards/dealer.h"

enum class PresentFrom { gift, deck }; // five new cards, or all that wait in the deck

/// Over the main menu it opens in place; anywhere else the game pauses meanwhile and goes on exactly where it was.
/// `over` runs when all of it is closed and the child is back; not when a reward leads it away. False, and nothing
/// happens, when it cannot open now: during a room change, or while another panel is open.
bool open_present(PresentFrom, std::function<void()> over = {});

/// The box itself, which the pig brings too.
struct obj_present : Object<obj_present, mtObj> {
    /// Opens and, when it is open, does the rest; the cards come out of `mouth`.
    void unwrap(std::function<void()> then);
    Point mouth() const { return place() + mouth_; }
    /// Its look, and where that one opens.
    void wrap(std::string_view skin, Point mouth);

    void create() override;

  private:
    Point mouth_;
};
