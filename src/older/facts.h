// What the rooms of the older things answer about themselves: reports and adverts take no notice of them.
#pragma once

#include "core/rooms.h"

inline constexpr RoomFacts older_facts{.music = RoomMusic::menu, .no_interstitial_after = true, .banner = Banner::none};
