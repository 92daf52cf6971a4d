// What the collection does at the start of the game.
#include "core/housekeeping.h"
#include "core/settings.h"
#include "daily_rewards/catalogue.h"
#include "daily_rewards/pools.h"
#include "engine/device.h"

namespace {
/// Where no cards are dealt, everything is the child's from the first moment.
void give_what_no_card_can() {
    if (device::facts().system != device::System::ios) unlock_all_rewards();
}

/// Looks that were won whole in an older version, of which only the first part counted.
void complete_older_looks() {
    if (!std::exchange(global::check_skin_parts_v2, false)) return;
    for (RewardGroup* group : daily_rewards_get_by_category("animal_skins"))
        if (group->parts.front().taked)
            for (const auto& part : group->parts) daily_rewards_mark_reward_as_taked(part);
}

const bool runs_at_launch = [] {
    at_launch([] {
        daily_rewards_init_on_launch();
        set_allowed_rewards(false);
        give_what_no_card_can();
        complete_older_looks();
    });
    return true;
}();
}
