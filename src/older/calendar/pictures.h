// How rewards look anywhere but on today's cards.
#pragma once

#include "daily_rewards/model/catalogue.h"
#include "engine/graphics/picture.h"

/// The complete picture that the parts make up.
Picture picture_of_reward(std::string_view group_id);

/// A dark disc to lay over such a picture, with the won quarters cut out. If there are fewer than four parts, each
/// quarter belongs to the nearest one.
Picture shade_closed_rewards_parts(double diameter, RewardParts, double width = 128, double height = 128);
