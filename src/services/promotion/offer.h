// Other games that the maker would like to show. What a promotion says comes from outside, and is looked at here.
#pragma once

#include "core/platform.h"

struct Offer {
    std::string link, app;
    Picture icon;
    double pause = 10; // seconds
};
/// Nothing for one whose link leads anywhere but to a store. An icon that is no sound picture becomes a present.
std::optional<Offer> sound_offer(const Promotion&);
std::optional<Offer> next_offer(PromotionPlace);
/// The service; in the developers' system one with samples.
PromotionService& promotions();

/// The id of the app that a store's link leads to.
std::string extract_bundle(std::string_view link);

/// The strip and the badge belong to the main menu, while there are adverts at all.
bool may_promote();
/// Looks for promotions that the strip may show, so many steps from now.
void consider_strip(int steps);
