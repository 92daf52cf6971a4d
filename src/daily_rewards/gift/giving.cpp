// When a child gets stars, and how they fly to the gift.
#include "assets/loaders.h"
#include "core/animals.h"
#include "core/at_start.h"
#include "core/events.h"
#include "core/records.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "daily_rewards/cards/dealer.h"
#include "daily_rewards/gift/gift_button.h"
#include "daily_rewards/gift/stars.h"
#include "daily_rewards/model/gift_records.h"
#include "engine/graphics/draw.h"
#include "framework/controller.h"
#include "framework/win_show/win_show.h"
#include "special_games/shared/gifts.h"

namespace {
using Counter = obj_daily_rewards_level_star_indicator;
using Doll = obj_daily_rewards_v2_gift_button_doll;

constexpr double over_the_show = -10010;

Counter* counter() { return first<Counter>(); }

obj_daily_rewards_v2_fly_star& send_star(Point from, Instance* to) {
    auto& star = create<obj_daily_rewards_v2_fly_star>(from.x, from.y, over_the_show - 3);
    star.target = to;
    return star;
}

/// All of the child's stars fly into the gift's stand-in, one after another.
struct obj_star_spender : Object<obj_star_spender> {
    Point from; // on the screen
    std::function<void()> over;

    /// `to_the_middle`: the gift moves to the middle of the screen to meet them.
    void begin(bool to_the_middle);
    void step() override;

  private:
    void send(int worth);

    Ref<Doll> doll_;
    int left_ = 0;
    int next_in_ = 0; // steps
};

void obj_star_spender::begin(bool to_the_middle) {
    const auto* button = first<obj_daily_rewards_v2_gift_button>();
    const Point at = button ? button->place() : room_middle;
    doll_ = ::create<Doll>(at.x, at.y, over_the_show);
    doll_->show_wait(minutes_to_gift());
    doll_->gone = over;
    if (to_the_middle) doll_->glide_to(on_screen(room_middle));
    next_in_ = to_the_middle ? 16 : 30;
    left_ = global::spend_stars();
    for (int n = 0; n < left_; ++n) send_event("daily_events", "loot_box", "ready", "speed_up_min", "1");
    send_event("daily_events", "loot_box", "speed_up");
}

void obj_star_spender::step() {
    if (!doll_) return destroy(*this);
    if (doll_->glides() || next_in_-- > 0) return;
    next_in_ = 11;
    for (const int worth : {1000, 100, 10, 1})
        if (left_ >= worth) return send(worth);
    destroy(*this);
}

void obj_star_spender::send(int worth) {
    left_ -= worth;
    send_star(in_room(from), doll_.get()).arrives = [doll = doll_, worth, last = left_ == 0] {
        if (doll) doll->reduce_cooldown(worth, last);
    };
    if (counter()) counter()->add_star(-worth);
}

// --- after a level of a minigame --------------------------------------------------------------------------------

constexpr int won_stars = 3;
constexpr int between_stars = 11, grown_after = 17; // steps

/// Pops up, waits for the others, and flies off as a trail.
struct obj_daily_rewards_v2_stay_star : Object<obj_daily_rewards_v2_stay_star> {
    int fades = 12; // steps before it leaves
    int stays = 0;  // steps until then
    std::function<void()> leaves;

    void create() override {
        set_picture(load_sprite("sprites/spr_stay_star.png"));
        xscale = yscale = 0;
    }
    void step() override {
        xscale = yscale = 1.6 * pop_.evaluate(0);
        pop_.move();
        if (stays-- > 0) return;
        alpha = std::max(double(fades + stays) / fades, 0.0);
        if (alpha > 0) return;
        const auto then = leaves;
        destroy(*this);
        then();
    }

  private:
    AnimationCurve pop_{26, 0.06};
};

/// Three stars in the middle of the screen, which fly to the counter.
struct obj_daily_revards_v2_star_giver2 : Object<obj_daily_revards_v2_star_giver2> {
    std::function<void()> over;

    void create() override {
        global::stars_struct.add_stars(won_stars);
        global::sm->play_file("games/daily_rewards/tesk_gifts_new_menu_star_create");
        alarm[0] = 1;
    }
    void on_alarm(int) override {
        const Point at = room_middle + Point{(made_ - 1) * 110.0, made_ == 1 ? 0.0 : 14.0};
        auto& star = ::create<obj_daily_rewards_v2_stay_star>(at.x, at.y, over_the_show - 1);
        star.stays = (won_stars - 1 - made_) * between_stars + grown_after;
        star.fades = 12 * (made_ + 1);
        star.leaves = [at, over = ++made_ == won_stars ? over : nullptr] {
            auto& trail = send_star(at, counter());
            trail.x_channel = 6, trail.y_channel = 5;
            trail.arrives = [over] {
                if (counter()) counter()->add_star(1);
                if (over) over();
            };
        };
        if (made_ == won_stars) return destroy(*this);
        alarm[0] = between_stars;
    }

  private:
    int made_ = 0;
};

/// After an animal's last game: the counter goes up by three, and then all stars fly to the gift.
struct obj_daily_revards_v2_star_giver : Object<obj_daily_revards_v2_star_giver> {
    std::function<void()> over;

    void create() override {
        global::stars_struct.add_stars(won_stars);
        alarm[0] = 1;
    }
    void on_alarm(int) override {
        if (counter()) counter()->add_star(1);
        if (++counted_ < won_stars) return void(alarm[0] = between_stars);
        auto& spender = ::create<obj_star_spender>(0, 0);
        spender.from = counter() ? on_screen(counter()->place()) : room_middle;
        spender.over = over;
        spender.begin(true);
        destroy(*this);
    }

  private:
    int counted_ = 0;
};

bool is_last_game() {
    const Animal* animal = get_stc_by_animal_name(room_facts().animal);
    return animal && room_facts().game == animal->all_game();
}

bool deal_won_stars(obj_controller_reward_show& show) {
    if (!exists<obj_daily_rewards_v2_gift_button>()) return false;
    if (counter()) counter()->depth = over_the_show;
    const auto over = [show = Ref(show)] {
        if (show) show->start_fireshow();
    };
    if (is_last_game())
        create<obj_daily_revards_v2_star_giver>(0, 0).over = over;
    else
        create<obj_daily_revards_v2_star_giver2>(0, 0).over = over;
    return true;
}

/// Puts the gift button and the child's stars beside Home, if the child gets gifts.
void add_gifts(const obj_home& home) {
    if (!has_rewards() || reward_count() == 0) return;
    const bool below = room_facts().gifts == Gifts::below_home;
    const auto away = [&](int places) { return below ? Point{0, 100.0 * places} : Point{-100.0 * places, 0}; };
    const double depth = home.depth - 1000;
    const bool gathers = minigame() != nullptr; // special games spend each star at once
    create<obj_daily_rewards_v2_gift_button>(home.x, home.y, depth).stay_by_home(away(gathers ? 2 : 1));
    if (!gathers) return;
    const Point at = home.place() + away(1);
    create<Counter>(at.x, at.y, depth);
}

void give_milestone_star(Point from) {
    if (!exists<obj_daily_rewards_v2_gift_button>()) return;
    global::stars_struct.add_stars(1);
    auto& spender = create<obj_star_spender>(0, 0);
    spender.from = from;
    spender.begin(false);
}

const AtStart fills_hooks{[] {
    minigame_hooks.add_gifts = add_gifts;
    deal_stars = deal_won_stars;
    special_game_gifts.add_button = [] {
        if (const auto* home = first<obj_home>()) add_gifts(*home);
    };
    special_game_gifts.give_star = give_milestone_star;
}};
}
