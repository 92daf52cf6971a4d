// The reward card before today's: it flips over, and its picture shows the parts that have been won.
#include "assets/loaders.h"
#include "daily_rewards/model/pools.h"
#include "engine/graphics/draw.h"
#include "engine/system/log.h"
#include "framework/curves.h"
#include "framework/help_hand.h"
#include "older/calendar/pictures.h"
#include "older/older_room.h"

#include <fmt/format.h>

namespace {
// Puts up to four cards in a row, one for a part from each of four categories, and lets them be
// opened by a tap. init_reward() has to follow create() and removes a card whose reward is unknown
// or has no cost type. open_card() records the part as won, picks a mask if parts are still
// missing and starts the flip; step() plays the flip and then the pump, and draw() reads widths,
// heights and strength from these two curves.
constexpr Color yellow{0xffff00};

struct obj_daily_rewards_v2_single_reward : Object<obj_daily_rewards_v2_single_reward, mtObj> {
    daily_rewards_reward reward_data;
    bool open = false;

    void init_reward(const daily_rewards_reward&, CostType);
    void open_card();

    void create() override;
    void press() override { open_card(); }
    void step() override;
    void draw() const override;

  private:
    void draw_reward() const;

    // These are indices into the curves, so their order has to be that of the add_element() calls
    // in create().
    enum { back_width, front_width };
    enum { picture_width, picture_height, picture_alpha };
    seq_struct pump_{30, 2}, flip_{30, 3, [this] { pump_.start_play(); }};
    Picture back_, ring_, sp_reward_, mask_; // the mask is only there while parts are missing
};
using SingleCard = obj_daily_rewards_v2_single_reward;

void SingleCard::create() {
    const auto part = [](std::string_view name) {
        return load_sprite(fmt::format("games/daily_rewards/imgs/get_reward_card_{}.png", name));
    };
    set_picture(part("closed"));
    back_ = part("flat"), ring_ = part("circle");
    // Front and back share 30 frames: the front narrows to 0 by frame 15, and from there the back
    // widens to 1, so the card is seen edge-on in between.
    flip_.add_element({{0, 15, 30}, {0, 0, 1}});
    flip_.add_element({{0, 15, 30}, {1, 0, 0}});
    pump_.add_element({{0, 15, 30}, {1, 1.3, 1}});
    pump_.add_element({{0, 15, 30}, {1, 1.5, 1}});
    pump_.add_element({{0, 15}, {0, 1}});
}

void SingleCard::init_reward(const daily_rewards_reward& reward, CostType cost) {
    if (cost == CostType::none || !find_reward(reward)) {
        log_book::note("Wrong Reward " + reward.group_id);
        return destroy(*this);
    }
    reward_data = reward;
    if (cost == CostType::premium) tint = yellow;
    sp_reward_ = picture_of_reward(reward.group_id);
}

void SingleCard::open_card() {
    if (std::exchange(open, true)) return;
    // Marked before the parts are counted, so this one is included and won - 1 starts at 0: one of
    // four won gives f0, three give f2, and four need no mask.
    daily_rewards_mark_reward_as_taked(reward_data);
    const RewardParts parts = daily_rewards_get_array_by_group_id(reward_data.group_id);
    const auto won = std::ranges::count_if(parts, &daily_rewards_reward::taked);
    if (won < int(parts.size())) mask_ = load_sprite(fmt::format("games/daily_rewards/masks/f{}.png", won - 1));
    flip_.start_play();
}

void SingleCard::step() {
    if (flip_.is_playing())
        flip_.play();
    else if (pump_.is_playing())
        pump_.play();
}

void SingleCard::draw() const {
    const double front = open ? flip_.value(front_width) : 1, back = open ? flip_.value(back_width) : 0;
    const auto narrowed = [this](double width) { return Placement{x, y, xscale * width, yscale}; };
    draw_picture(picture(), 0, narrowed(front), {tint, alpha});
    draw_picture(back_, 0, narrowed(back), {tint, alpha});
    // Comes between back and ring so that the ring lies over the picture.
    if (open && !flip_.is_playing()) draw_reward();
    draw_picture(ring_, 0, narrowed(back), {tint, alpha});
}

void SingleCard::draw_reward() const {
    const Box card = bounds().grown(-8);
    const double fit = card.width() / std::max(sp_reward_.width(), sp_reward_.height());
    const Placement at{x, y, fit * pump_.value(picture_width), fit * pump_.value(picture_height)};
    const double strength = pump_.value(picture_alpha);
    if (!mask_) return draw_picture(sp_reward_, 0, at, {white, strength});
    // The whole picture is first laid down at a fifth of its strength, so the missing parts remain
    // faintly visible under the masked pass that follows.
    draw_picture(sp_reward_, 0, at, {white, 0.2 * strength});
    const auto all = [](auto... n) { return ShaderScope::Values{float(n)...}; };
    ShaderScope won("shd_doika");
    won.set("mask", mask_).set("maskable", all(card.left, card.top, card.right, card.bottom));
    draw_picture(sp_reward_, 0, at, {white, strength});
}

// --- the room ---------------------------------------------------------------------------------------------------

/// A part from this category that is still to be won, if there is one.
std::optional<daily_rewards_reward> choose_part(std::string_view category) {
    // A choice is replaced as long as it is already won, so the first open part stays, from the
    // free pool before the premium one. If all are won, the last one seen is returned.
    std::optional<daily_rewards_reward> chosen;
    for (const RewardDay day : {RewardDay::free_pool, RewardDay::premium_pool})
        for (const auto& part : daily_rewards_get_rewards_(day, true))
            if (part.group_id.starts_with(category) && (!chosen || find_reward(*chosen)->taked)) chosen = part;
    return chosen;
}

Hint next_hint() {
    for (auto& card : all<SingleCard>())
        if (!card.open) return {.from = card};
    return {};
}

const GameRoom rm_older_card{
    "rm_older_card", older_facts(), [] {
        set_older_scene("games/daily_rewards/pig_gifter/pig_gifter_bg.png");
        double at = room_width / 2 - 300;
        for (const auto category : {"animal_parts", "animal_skins", "colorings", "animal_facts"}) {
            if (const auto part = choose_part(category))
                create<SingleCard>(at, room_height / 2).init_reward(*part, daily_rewards_get_reward_cost_type(*part));
            // Moves on even when a category had nothing to offer, which leaves a gap at its place.
            at += 200;
        }
        create<obj_all_help>(0, 0).ask = next_hint;
    }};
}
