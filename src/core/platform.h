// Services that a store or an advertising network may offer. This build has none: every default loads and offers
// nothing, and never keeps anybody waiting. Answers come back as device messages.
#pragma once

#include "core/rooms.h"

#include <optional>
#include <string>
#include <string_view>

/// Messages of "ads": "inter load", "inter close", "inter show", "banner load", each with `sta` 1 or 0; "banner info",
/// when the banner has another advert; "ads_config", "ads_config_error" and "ads_config_mismatch" with what the network
/// says of its settings.
struct AdService {
    virtual ~AdService() = default;
    virtual void add_banner() {}
    virtual void remove_banner() {}
    virtual void place_banner(Banner) {}
    virtual void show_banner(bool /*visible*/) {}
    virtual bool has_banner() const { return false; }
    virtual bool banner_visible() const { return false; }
    virtual double banner_width() const { return 0; } // device pixels
    virtual double banner_height() const { return 0; }
    virtual void load_interstitial() {}
    virtual void show_interstitial() {}
};

/// What the law requires before adverts may show. Messages of "consent": "age_gate", when the service needs to know how
/// old the grown-up is; "consent_get", when its own questions were answered.
struct ConsentService {
    virtual ~ConsentService() = default;
    virtual std::string consent() const { return {}; }
    virtual void give_age(int /*years*/) {}
};

/// A message of "remote_config" with `fetch` tells how a fetch ended.
struct RemoteConfiguration {
    virtual ~RemoteConfiguration() = default;
    virtual std::optional<double> number(std::string_view key) const; // the registered default
    virtual void set_user_property(std::string_view /*name*/, const std::string& /*value*/) {}
};

/// The platform knows the addresses, and the store where the game was bought.
enum class MakerPage { other_games, terms_of_use, privacy_policy };

struct StoreService {
    virtual ~StoreService() = default;
    virtual bool is_installed(std::string_view /*app*/) const { return false; }
    virtual void open_page(std::string_view /*app*/) {}
    virtual void open_link(const std::string& /*address*/) {}
    virtual bool has_page_of_maker(MakerPage) const { return false; }
    virtual void open_page_of_maker(MakerPage) {}
    virtual void ask_for_rating() {}
};

/// The store's own prompt for a newer version: it either waits for the update or lets play go on. Messages of
/// "Update": "Immediate_close" and "Flexible_close", when somebody closed it, and "Last_ver", when this is the newest.
struct UpdateService {
    virtual ~UpdateService() = default;
    virtual void ask_immediate() {}
    virtual void ask_flexible() {}
};

/// Another game by the same maker. It comes from outside, so `sound_offer` checks it first.
struct Promotion {
    std::string link;  // its page in the store
    std::string icon;  // a PNG file
    double pause = 10; // seconds after which a badge may come again
};
enum class PromotionPlace { panel, badge };
/// A message of "promotion", "panel" or "badge", says that the service is ready for that place.
struct PromotionService {
    virtual ~PromotionService() = default;
    virtual void start(PromotionPlace) {}
    /// How many are valid now.
    virtual int count(PromotionPlace) const { return 0; }
    /// One after another, then from the first again.
    virtual std::optional<Promotion> next(PromotionPlace) { return {}; }
};

/// Presents for installing other games. Messages of "offerwall": "initialized", "not_initialized",
/// "open_url", "game_install_after_url", "update" and "all_complete"; those about one game have its `game_bundle`.
struct OfferwallService {
    virtual ~OfferwallService() = default;
    virtual void start(int /*most_offers*/) {}
    virtual int offers() const { return 0; }
    virtual int done() const { return 0; }
    /// Opens the store page of the next one.
    virtual void run_next() {}
};

/// Messages of "video_player": "ready", "end", "error".
struct VideoPlayer {
    virtual ~VideoPlayer() = default;
    virtual bool open(std::string_view /*file*/) { return false; }
    virtual void start() {}
    virtual Picture picture() const { return {}; }
    virtual void close() {}
};

namespace detail {
template <class Service> Service*& slot() {
    static Service* used = nullptr;
    return used;
}
}
/// The service of each kind that the game talks to. A test puts in its own; null brings back the default.
template <class Service> Service& platform() {
    static Service nothing;
    return detail::slot<Service>() ? *detail::slot<Service>() : nothing;
}
template <class Service> void set_platform(Service* service) { detail::slot<Service>() = service; }
