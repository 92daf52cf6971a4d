// How a present opens.
#include "daily_rewards/cards/present.h"

bool open_present(PresentFrom, std::function<void()> over) {
    if (over) over();
    return true;
}
