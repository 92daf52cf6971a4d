// How the wheel turns, and the cards around it.
#include "daily_rewards/wheel/wheel.h"

#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/developer.h"
#include "core/dialogs.h"
#include "core/sounds.h"
#include "daily_rewards/cards/gift_room.h"
#include "daily_rewards/model/gift_records.h"
#include "daily_rewards/wheel/fish.h"

namespace {
constexpr GameFolder folder{"games/daily_rewards/roulette/", "games/daily_rewards/tesk_gifts_new_menu_"};
constexpr double gift_offset = 200; // from the middle of the wheel
constexpr double gift_size = 0.25, hop_height = 10;

int left_in(RewardDay first, RewardDay pool) {
    return int(daily_rewards_get_rewards_(first).size() + daily_rewards_get_rewards_(pool).size());
}

/// Five free cards and three premium ones, as long as there are any.
std::array<CostType, obj_dr_roulette::gift_count> draw_pools() {
    using enum RewardDay;
    const int free = left_in(free_first, free_pool), premium = left_in(premium_first, premium_pool);
    const int few = std::min(premium, free > 0 ? 3 : 8), from_free = std::min(free, 5);
    std::array<CostType, obj_dr_roulette::gift_count> pools;
    pools.fill(free > 0 ? CostType::free : CostType::premium);
    std::fill_n(pools.begin() + from_free, std::min(few, 8 - from_free), CostType::premium);
    shuffle(pools);
    return pools;
}

/// Three to five turns, ending on a different card.
int calculate_roll_power() {
    constexpr int slots = obj_dr_roulette::gift_count;
    return -obj_dr_roulette::gift_ang * (slots * random_int(3, 5) + random_int(1, slots - 1));
}
}

// --- the cards --------------------------------------------------------------------------------------------------

void obj_dr_roulette_gift::create() {
    set_picture(load_sprite("games/daily_rewards/gift/daily_cards.json"));
    skeleton().play("idle");
    skeleton().speed = 0;
    xscale = yscale = gift_size;
}

void obj_dr_roulette_gift::start_idle() {
    for (const auto& gift : all<obj_dr_roulette_gift>())
        if (!gift.rests()) return;
    hops_ = true;
}
void obj_dr_roulette_gift::reset() {
    hops_ = false;
    hop_.clear();
    y = ystart;
}

void obj_dr_roulette_gift::step() {
    if (grows_ && !is_panel_open()) {
        xscale = yscale = std::min(xscale + 0.013, gift_size);
        angle = std::min(angle + 32, 360.0);
        grows_ = less(xscale, gift_size) || less(angle, 360);
    }
    if (!hops_) return;
    y = ystart - hop_height * hop_.evaluate();
    if (at_least(hop_.move(), 1)) reset();
}

// --- the wheel --------------------------------------------------------------------------------------------------

void obj_dr_roulette::create() {
    set_picture(load_sprite("games/daily_rewards/roulette/spr_roulette.png", {.xo = 142, .yo = 143}));
    create_roulette_gifts();
}

void obj_dr_roulette::create_roulette_gifts() {
    destroy_all<obj_dr_roulette_gift>();
    const auto pools = draw_pools();
    for (int i = 0; i < gift_count; ++i) {
        const Point at = place() + toward(i * gift_ang, gift_offset);
        auto& gift = ::create<obj_dr_roulette_gift>(at.x, at.y, depth + 1);
        gift.pool = pools[i];
        if (gift.pool == CostType::premium) gift.skeleton().set_skin("premium");
        gifts[i] = gift;
    }
}

bool obj_dr_roulette::roll() {
    if (std::exchange(is_roll, true)) return false;
    global::daily_events.roll_whell();
    roll_power_ = calculate_roll_power();
    roll_start_ang_ = int(angle) % gift_ang == 0 ? int(angle) : 0; // a developer may have turned it
    roll_channel_ = (roll_channel_ + 1) % 3;
    roll_curve_.clear();
    // The farther it turns, the longer it takes. 2520 is seven turns.
    roll_curve_.curv_spd = mix(0.006, 0.003, -roll_power_ / 2520.0);
    for (auto& gift : all<obj_dr_roulette_gift>()) gift.reset();
    return true;
}

void obj_dr_roulette::step() {
    if (is_developer()) angle += 3 * (input::key_down(input::Key::right) - input::key_down(input::Key::left));
    if (!is_roll) return;
    folder.play("feed_cat_wheel");
    const bool ends = at_least(roll_curve_.curv_pos, 1);
    angle = ends ? roll_start_ang_ + roll_power_
                 : std::round(roll_start_ang_ + roll_power_ * roll_curve_.evaluate(roll_channel_));
    roll_curve_.move();
    if (ends) deal();
}

void obj_dr_roulette::key(input::Key pressed) {
    if (developer_key(pressed) == ' ') roll();
}

int obj_dr_roulette::gift_at_mark() const {
    const int slot = int(std::lround(angle / gift_ang)) % gift_count;
    return (slot + gift_count) % gift_count;
}

void obj_dr_roulette::deal() {
    is_roll = false;
    global::sm->_stop(folder.sound("feed_cat_wheel"));
    const int won = gift_at_mark();
    const auto& gift = *gifts[won];
    const CardDeal deal{
        .source = CardSource::wheel, .slots = {{place(), gift.pool}}, .from = gift.place(), .depth = depth - 1000};
    if (!pay_with_fish([&] { return create_rewards(deal); })) return leave_gift_room();
    create_roulette_gifts();
    gifts[won]->spin_in();
}
