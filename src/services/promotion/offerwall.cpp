// Gives cards to families who install other games of the maker's: a button among the presents of the main menu, the
// panel behind it, and the reward.
#include "assets/loaders.h"
#include "assets/texts.h"
#include "core/build_rules.h"
#include "core/events.h"
#include "core/platform.h"
#include "core/service.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "daily_rewards/cards/dealer.h"
#include "daily_rewards/gift/button_row.h"
#include "menus/main_menu.h"
#include "services/parents/gate.h"

#include <fmt/format.h>

namespace {
constexpr int cards_for_a_game = 20;

struct Offers {
    bool ready = false, all_complete = false; // according to the service
    int most = 0;
} offers;

Picture part(std::string_view name) { return load_sprite(fmt::format("ui/offerwall/{}.png", name)); }
void report(std::string_view step) { send_event("offerwall", platform<OfferwallService>().done() + 1, step); }

bool check_offerwall() {
    const auto& service = platform<OfferwallService>();
    return global::ad && offers.ready && !offers.all_complete && service.done() < service.offers() &&
           service.done() != offers.most && reward_count() >= cards_for_a_game;
}

struct obj_offerwall_controller : Object<obj_offerwall_controller> {
    void create() override;
    void message(const device::Message&) override;
    void step() override;

  private:
    void give_offerwall_reward();
};
const Service<obj_offerwall_controller> offers_cards{{.is_wanted = [] { return global::build.has_offerwall; }}};

struct obj_offerwall_dlg : Object<obj_offerwall_dlg, obj_modal_panel> {
    void create() override;
    void destroyed() override;
    void key(input::Key) override;

  private:
    void run_tusk();
    void add_parts();
    std::vector<Ref<Instance>> created_objs_;
};

struct obj_btn_offerwall : Object<obj_btn_offerwall, obj_reward_button> {
    void create() override {
        Base::create();
        elements = {{part("icon"), {}}};
        need_attention = false;
        if (is_active()) report("show");
    }
    bool is_active() const override { return exists<obj_new_main_menu_controller>() && check_offerwall(); }
    void open() override {
        report("tap");
        ::create<obj_offerwall_dlg>(512, 287.5, -3410);
    }
    // It does not pulse, and the hand never points at it: it is not for children.
    bool is_ready() const override { return false; }
    bool calls() const override { return false; }
};

// --- the service ------------------------------------------------------------------------------------------------

/// How many games the remaining cards can reward.
int most_games() {
    std::size_t parts = 0;
    for (RewardGroup& group : reward_groups())
        if (group.active && !daily_rewards_check_reward_comlete(group.parts)) parts += group.parts.size();
    return parts == 0 ? 3 : int(parts) / cards_for_a_game; // 3 does no harm: without cards nothing is offered
}

void obj_offerwall_controller::create() {
    persistent = true;
    offers = {.most = most_games()};
    platform<OfferwallService>().start(offers.most);
}

void obj_offerwall_controller::message(const device::Message& message) {
    if (message.service == "app" && message.what == "resumed")
        offers.all_complete |= platform<OfferwallService>().done() == offers.most;
    if (message.service != "offerwall") return;
    if (message.what == "initialized") offers.ready = true;
    if (message.what == "not_initialized") offers.ready = false;
    if (message.what == "update") offers.all_complete = false;
    if (message.what == "all_complete") offers.all_complete = true;
    if (message.what == "open_url") report("open_link");
    if (message.what == "game_install_after_url") {
        report("install_success");
        give_offerwall_reward();
    }
}

void obj_offerwall_controller::step() {
    if (global::ad) return;
    destroy_all<obj_btn_offerwall>();
    destroy_all<obj_offerwall_dlg>();
}

/// Gives free cards before premium ones.
void obj_offerwall_controller::give_offerwall_reward() {
    using enum RewardDay;
    constexpr std::pair<RewardDay, RewardDay> sides[] = {{free_first, free_pool}, {premium_first, premium_pool}};
    RewardList to_deck[2];
    int left = cards_for_a_game;
    for (int side = 0; side < 2; ++side) {
        RewardList cards = daily_rewards_get_rewards_(sides[side].first);
        for (const auto& card : daily_rewards_get_rewards_(sides[side].second))
            if (std::ranges::none_of(cards, [&](const auto& other) { return other.is(card); })) cards.push_back(card);
        to_deck[side] = select_rewards(cards, left);
        left -= int(to_deck[side].size());
    }
    add_to_deck(to_deck[0], to_deck[1]);
    if (auto* row = first<obj_daily_rewards_v2_menu_controller>()) row->update();
    if (!check_offerwall()) destroy_all<obj_offerwall_dlg>();
}

// --- the panel --------------------------------------------------------------------------------------------------

void obj_offerwall_dlg::create() {
    set_picture(part("plashka"));
    Base::create();
    add_parts();
    global::sm->_stop_voice();
    global::sm->play_file("tesk_offerwall_1", {.voice = true});
}

void obj_offerwall_dlg::add_parts() {
    constexpr double gap = 15;
    const Box frame = bounds();
    double below = frame.top + 30;
    const auto add = [&]<class Kind>(Kind& one, const dlg_btn& look) {
        one.set(look);
        created_objs_.push_back(one);
    };
    /// Places each picture below the one before.
    const auto row = [&](const Picture& picture) {
        const double at = below + picture.height() / 2;
        below += picture.height() + gap;
        return at;
    };
    const Picture wood = part("wood"), button = part("button"), text = part("text");
    add(::create<obj_dlg_decor>(x, row(wood), depth - 3), {.spr = wood});
    add(::create<obj_dlg_btn>(x, row(button), depth - 1), {.text = myloc("install"),
                                                           .spr = button,
                                                           .callback = [this] { run_tusk(); },
                                                           .color = global::buttons_text_color,
                                                           .text_size = 34});
    add(::create<obj_dlg_decor>(x, row(text), depth - 3), {.text = myloc("install_games_offerwall"),
                                                           .spr = text,
                                                           .color = global::buttons_text_color,
                                                           .text_size = 23,
                                                           .w_cf = 0.92});
    const auto close = [this] {
        report("tap_close");
        destroy(*this);
    };
    add(::create<obj_dlg_btn>(frame.right - 15, frame.top + 15, depth - 4),
        {.spr = load_sprite("ui/spr_capthca_close.png"), .callback = close, .x_sc = 0.75, .y_sc = 0.75});
}

void obj_offerwall_dlg::destroyed() {
    Base::destroyed();
    for (const auto& one : created_objs_)
        if (one) destroy(*one);
    global::sm->_stop_voice();
}
void obj_offerwall_dlg::key(input::Key key) {
    if (key == input::Key::back && !exists<obj_captcha>()) destroy(*this);
}

void obj_offerwall_dlg::run_tusk() {
    report("tap_install");
    leave_the_game(*this, [this] {
        platform<OfferwallService>().run_next();
        destroy(*this);
    });
}
}
