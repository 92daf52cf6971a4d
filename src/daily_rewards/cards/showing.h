// How a reward is shown and named aloud, and where the child finds it.
#pragma once

#include <functional>
#include <string>
#include <string_view>

enum class Cut { quarters, thirds, round }; // how a picture is cut into the parts that are won

struct Showing {
    std::string_view category; // "animal_parts"
    std::string name;          // of the animal, or of the page to colour
    Cut cut;
    std::string puzzle;                              // the picture that the parts make up
    std::string card;                                // shown on the card; pages have a picture of their own for it
    std::string_view voice_for_part, voice_for_last; // empty for parts of a look
};
/// For a group such as "animal_facts_cow_2".
Showing showing_of(std::string_view group_id);

/// Whether all parts are won and everything it needs has arrived.
bool can_use(std::string_view group_id);
/// Takes the child to it: into the animal's house, to the page, to the fact.
void go_to_reward(std::string_view group_id);
