// How rewards are shown where they are not on today's cards.
#pragma once

#include "daily_rewards/model/catalogue.h"
#include "engine/graphics/picture.h"

/// The whole of what its parts make up.
Picture picture_of_reward(std::string_view group_id);

/// A dark disc that lies over such a picture, without the quarters that were won. With fewer parts a quarter belongs to
/// the part that is nearest.
Picture shade_closed_rewards_parts(double diameter, RewardParts, double width = 128, double height = 128);
