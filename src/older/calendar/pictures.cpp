// Pictures of rewards, and the shade over parts that are still to be won.
#include "older/calendar/pictures.h"

#include "assets/loaders.h"
#include "daily_rewards/cards/showing.h"
#include "engine/graphics/draw.h"

// Looks up the sprite for a reward group, with one shared sprite for groups that begin with
// no_ads, and makes the shade that goes with it: a disc on a surface of its own, from which the
// won quarters are erased.
Picture picture_of_reward(std::string_view group_id) {
    if (group_id.starts_with("no_ads")) return load_sprite("games/daily_rewards/no_ads/reward_no_ads_3_hour.png");
    return load_sprite(showing_of(group_id).puzzle);
}

Picture shade_closed_rewards_parts(double diameter, RewardParts parts, double width, double height) {
    const int count = int(parts.size());
    // Quarters run left to right, then down: two parts take the upper and the lower half, while
    // three parts map to 0, 1, 2, 2.
    const auto part_of = [&](int quarter) { return count == 2 ? quarter / 2 : std::min(quarter, count - 1); };
    Surface surface(width, height, 2);
    {
        const TargetScope into(surface);
        draw_disk({width / 2, height / 2}, diameter / 2 + 1, {black, 0.8});
        const BlendScope erase(Blend::subtractive);
        for (int quarter = 0; quarter < 4; ++quarter) {
            // Without parts part_of would give -1, so the count is tested before the index is
            // used.
            if (count == 0 || !parts[part_of(quarter)].taked) continue;
            const double left = quarter % 2 * width / 2, top = quarter / 2 * height / 2;
            draw_box({left, top, left + width / 2, top + height / 2}, {});
        }
    }
    return surface.copy().with_origin({width / 2, height / 2});
}
