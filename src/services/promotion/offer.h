// Other games that the maker wants to show. What a promotion contains comes from outside, so it is checked here.
#pragma once

#include "core/platform.h"

struct Offer {
    std::string link, app;
    Picture icon;
    double pause = 10; // seconds
};
/// Nothing if the link leads anywhere but to a store. If the icon is no valid picture, a present is shown instead.
std::optional<Offer> sound_offer(const Promotion&);
std::optional<Offer> next_offer(PromotionPlace);
/// The promotion service; for developers, one with samples.
PromotionService& promotions();

/// The id of the app that a store link leads to.
std::string extract_bundle(std::string_view link);

/// Whether strip and badge may appear: on the main menu, and only where there are adverts at all.
bool may_promote();
/// After this many steps, checks whether there is anything for the strip.
void consider_strip(int steps);
