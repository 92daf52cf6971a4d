// How a reward is shown and said, and where the child finds it.
#pragma once

#include <functional>
#include <string>
#include <string_view>

enum class Cut { quarters, thirds, round }; // how a picture falls into the parts that are won one by one

struct Showing {
    std::string_view category; // "animal_parts"
    std::string name;          // of the animal, or of the page to colour
    Cut cut;
    std::string puzzle;                              // the picture that the parts make up
    std::string card;                                // on the card; for pages the card has its own
    std::string_view voice_for_part, voice_for_last; // a part of a look says nothing
};
/// Of a group: "animal_facts_cow_2".
Showing showing_of(std::string_view group_id);

/// The whole thing is there, and everything that it needs.
bool can_use(std::string_view group_id);
/// Leads the child to it: into the animal's house, to the page, to the fact.
void go_to_reward(std::string_view group_id);
