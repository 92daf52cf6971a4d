// The present: it pops up, opens, and its cards jump out.
#pragma once

#include <functional>

enum class PresentFrom { gift, deck }; // five new cards, or all that wait in the deck

/// Over the main menu it opens in place; anywhere else the game pauses meanwhile and goes on exactly where it was.
/// `over` runs when all of it is closed and the child is back; not when a reward leads it away. False, and nothing
/// happens, when it cannot open now: during a room change, or while another one is open.
bool open_present(PresentFrom, std::function<void()> over = {});
