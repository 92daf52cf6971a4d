// Which promotions are accepted.
#include "services/promotion/offer.h"

#include "assets/loaders.h"
#include "core/build_rules.h"
#include "core/developer.h"
#include "core/settings.h"
#include "engine/graphics/outside_picture.h"
#include "engine/system/files.h"
#include "engine/system/log.h"
#include "menus/main_menu.h"

#include <fmt/format.h>

namespace {
/// Web pages and stores only: no link may start another program.
constexpr std::string_view ways_to_a_store[] = {"https://", "market://", "itms-apps://"};
constexpr int longest_link = 2000, longest_icon_side = 1024;

struct Samples : PromotionService {
    int count(PromotionPlace place) const override {
        return place == PromotionPlace::panel ? 4 : world::now() / 1200 % 2;
    }
    std::optional<Promotion> next(PromotionPlace) override {
        const auto icon = fmt::format("UI/static_promo/panel_icon_{}.png", next_++ % 4);
        return Promotion{"https://example.com/?id=com.example.game", files::read(icon).value_or("")};
    }

  private:
    int next_ = 0;
};

bool leads_to_a_store(std::string_view link) {
    const auto is_plain = [](char c) { return c > ' ' && c < 127 && c != '"' && c != '\\'; };
    return link.size() <= longest_link && std::ranges::all_of(link, is_plain) &&
           std::ranges::any_of(ways_to_a_store, [&](auto way) { return link.starts_with(way); });
}
}

std::string extract_bundle(std::string_view link) {
    const bool ios = global::build.is_apples_store;
    const std::string_view mark = ios ? "/id" : "=com";
    if (const auto at = link.find(mark); at != link.npos) link.remove_prefix(at + (ios ? 3 : 1));
    return std::string(link.substr(0, link.find(ios ? '?' : '&')));
}

std::optional<Offer> sound_offer(const Promotion& from) {
    if (!leads_to_a_store(from.link)) {
        log_book::note("A promotion leads to no store: " + from.link.substr(0, 100));
        return {};
    }
    const Picture icon = picture_from_outside(from.icon, longest_icon_side);
    const double pause = from.pause >= 1 && from.pause <= 3600 ? from.pause : 10;
    return Offer{from.link, extract_bundle(from.link), icon ? icon : load_sprite("sprites/spr_promo_icon.png"), pause};
}

PromotionService& promotions() {
    static Samples samples;
    return is_developer() ? samples : platform<PromotionService>();
}

std::optional<Offer> next_offer(PromotionPlace place) {
    const auto next = promotions().next(place);
    return next ? sound_offer(*next) : std::nullopt;
}

bool may_promote() { return exists<obj_new_main_menu_controller>() && global::ad && device::facts().online; }
