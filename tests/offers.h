// A scripted store and advertising network with all that they may offer. It notes everything that leaves the game.
#pragma once

#include "core/platform.h"
#include "engine/system/device.h"
#include "engine/system/files.h"
#include "engine/world/world.h"

#include <set>
#include <string>
#include <vector>

struct Offers : StoreService, PromotionService, OfferwallService, VideoPlayer, ConsentService {
    std::vector<std::string> opened; // outside the game, in order
    std::function<void()> on_way_out = [] {};

    int panel = 5, badge = 0; // promotions that are valid
    std::string link = "https://shop.example/app?id=com.example.game";
    std::string icon; // a file to use instead of the sample icons
    std::set<std::string, std::less<>> installed;
    int games = 3, done_games = 0;
    bool has_film = true;
    std::vector<int> ages;

    Offers() { use(this); }
    ~Offers() override { use(nullptr); }

    /// The services start, as they do soon after the game's start.
    void begin() {
        for (const auto kind : {"obj_ipromo_control", "obj_SPromo", "obj_offerwall_controller"})
            create_named(kind, 0, 0);
        for (const auto place : {"panel", "badge"}) device::send_message({"promotion", place, {}});
        device::send_message({"offerwall", "initialized", {}});
    }

    void open_page(std::string_view app) override { leave(std::string(app)); }
    void open_link(const std::string& address) override { leave(address); }
    bool has_page_of_maker(MakerPage) const override { return true; }
    void open_page_of_maker(MakerPage page) override { leave("maker's page " + std::to_string(int(page))); }
    bool is_installed(std::string_view app) const override { return installed.contains(app); }

    int count(PromotionPlace place) const override { return place == PromotionPlace::panel ? panel : badge; }
    std::optional<Promotion> next(PromotionPlace place) override {
        if (count(place) == 0) return {};
        const std::string sample = "UI/static_promo/panel_icon_" + std::to_string(next_++ % 4) + ".png";
        return Promotion{link, icon.empty() ? files::read(sample).value_or("") : icon, 10};
    }

    int offers() const override { return games; }
    int done() const override { return done_games; }
    void run_next() override { leave("offered game"); }

    bool open(std::string_view) override {
        film_ = load_picture("sprites/bg/rm_pc.png");
        if (has_film) device::send_message({"video_player", "ready", {}});
        return has_film;
    }
    Picture picture() const override { return film_; }

    void give_age(int years) override { ages.push_back(years); }

  private:
    // Several services have a start() of their own; none has anything to do here.
    void start(PromotionPlace) override {}
    void start(int) override {}
    void start() override {}
    static void use(Offers* all) {
        set_platform<StoreService>(all);
        set_platform<PromotionService>(all);
        set_platform<OfferwallService>(all);
        set_platform<VideoPlayer>(all);
        set_platform<ConsentService>(all);
    }
    void leave(std::string where) {
        opened.push_back(std::move(where));
        on_way_out();
    }
    int next_ = 0;
    Picture film_;
};
