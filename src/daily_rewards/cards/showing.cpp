// The four kinds of rewards, and how the child gets to them.
#include "daily_rewards/cards/showing.h"

#include "assets/downloader.h"
#include "core/animals.h"
#include "core/housekeeping.h"
#include "core/navigation.h"
#include "core/records.h"
#include "daily_rewards/model/catalogue.h"
#include "menus/animal_house.h"
#include "menus/yard/yard.h"

#include <fmt/format.h>

namespace {
// Turns a group id into everything the cards need: pictures, voices, the cut and the room where
// the reward is found. Each kind of reward is one row of a table, picked by the start of the id,
// and the rest of the id fills in the file names. `can_use` and `go_to_reward` look up the same
// row and room, so they agree on where a reward lives. `go_to_reward` leaves its target in globals
// and in a queue before the room changes, and the queued function clears the names again.
struct RewardKind {
    std::string_view category;
    Cut cut;
    std::string_view puzzle, card; // {0}: the item, {1}: the animal
    std::string_view voice_for_part, voice_for_last;
    std::string_view room = {}; // where it can be seen; animals have their own places
};
// `Cut::round` also tells `go_to_reward` that the reward is an animal, so a new kind with round
// pictures would be treated as one.
constexpr RewardKind kinds[] = {
    {"animal_parts", Cut::round, "pr_animals/{1}.png", "animals/{1}.png", "tap_new_animal", "daily_leter"},
    {"animal_skins", Cut::round, "skins/skin_{1}_0_puzzle.png", "skins/skin_{1}_0.png", "", "tap_new_skin"},
    {"colorings", Cut::quarters, "pr_colorings/{0}.png", "", "tap_new_coloring", "daily_picture_all",
     "rm_daily_reward_gallery"},
    {"animal_facts", Cut::thirds, "pr_facts/{0}.png", "facts/{1}.png", "tap_new_fact", "daily_fackt_all", "rm_archive"},
};

const RewardKind& kind_of(std::string_view group_id) {
    for (const RewardKind& kind : kinds)
        if (group_id.starts_with(kind.category)) return kind;
    // An id that fits no row is treated as the first kind, so callers get a valid row in any case.
    return kinds[0];
}

// Null if the animal is unknown; callers must test for it.
const Room* room_of(const RewardKind& kind, std::string_view animal) {
    if (!kind.room.empty()) return find_room(kind.room);
    const Animal* one = get_stc_by_animal_name(animal);
    return one ? find_room(fmt::format("rm_menu_{}", one->location)) : nullptr;
}

// Taps the first house with this animal, or else its first stable. If neither is there, nothing
// happens.
void knock_at(std::string_view animal) {
    for (auto& house : all<obj_anim_house>())
        if (house.animal && house.animal->name == animal) return house.tap();
    for (auto& stable : all<obj_btn_game>())
        if (stable.animal && stable.animal->name == animal) return stable.act();
}
}

Showing showing_of(std::string_view group_id) {
    const RewardKind& kind = kind_of(group_id);
    // "animal_facts_cow_2" loses 12 letters and the underscore, which leaves the item "cow_2" and
    // the animal "cow". The limit keeps `substr` from throwing when nothing follows the category.
    const std::string_view item = group_id.substr(std::min(kind.category.size() + 1, group_id.size()));
    const std::string_view animal = item.substr(0, item.find('_'));
    const auto file = [&](std::string_view name) {
        // An empty name stays empty instead of becoming a bare folder. For "cow_2" the facts row
        // gives "pr_facts/cow_2.png" and "facts/cow.png" in that folder.
        return name.empty() ? "" : "games/daily_rewards/gift/previews/" + fmt::format(fmt::runtime(name), item, animal);
    };
    return {kind.category,      std::string(kind.category == "colorings" ? item : animal),
            kind.cut,           file(kind.puzzle),
            file(kind.card),    kind.voice_for_part,
            kind.voice_for_last};
}

bool can_use(std::string_view group_id) {
    const RewardKind& kind = kind_of(group_id);
    const Showing shown = showing_of(group_id);
    // The test for a room also covers the animal: without one, `room_of` gives null, and `*animal`
    // below would not be allowed.
    if (!is_group_complete(group_id) || !room_of(kind, shown.name)) return false;
    if (kind.category == "animal_facts") return is_pack_ready("games/archive");
    if (kind.category == "colorings") return is_pack_ready("games/zuvantic");
    const Animal* animal = get_stc_by_animal_name(shown.name);
    // A look is of use only with its animal, so all parts of the animal must have been won too.
    return can_play(*animal) && is_group_complete("animal_parts_" + shown.name);
}

void go_to_reward(std::string_view group_id) {
    const Showing shown = showing_of(group_id);
    const Room* room = room_of(kind_of(group_id), shown.name);
    if (!room) return;
    global::daily_goto_name = shown.name; // until the child gets there: the facts and the gallery look for it
    global::daily_goto_group_name = shown.category;
    global::daily_goto_number = group_id.back() - '0'; // "animal_facts_cow_2"
    const bool is_animal = shown.cut == Cut::round;
    if (!is_animal) global::game_launch_time_struct.remember_launch_time(*room);
    // The name is copied, since this runs after `shown` is gone. Assigning the queue drops
    // whatever waited in it.
    global::daily_goto_queue = {{room, [is_animal, name = shown.name] {
                                     if (is_animal) knock_at(name);
                                     global::daily_goto_name.clear();
                                     global::daily_goto_group_name.clear();
                                 }}};
    global::dont_show_inter = true;                    // no advert between a child and what it has just won
    if (current_room() == room) return restart_room(); // its houses still show what was locked before the cards
    if (auto* stash = first<obj_variable_stash>()) stash->check_room_queue();
}
