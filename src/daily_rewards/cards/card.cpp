// How cards fly, turn, and make room for each other.
#include "daily_rewards/cards/card.h"

#include "assets/loaders.h"
#include "core/navigation.h"
#include "core/sounds.h"
#include "core/view.h"
#include "daily_rewards/cards/reveal.h"
#include "daily_rewards/cards/showing.h"
#include "daily_rewards/model/gift_records.h"

#include <algorithm>

namespace {
constexpr double shift_pace = 2;
constexpr int shown_before_closing = second / 4;
constexpr double same_row = 50;

void play(std::string_view sound) {
    global::sm->play_file("games/daily_rewards/" + std::string(sound), {.overlap = true});
}
}

// --- a card -----------------------------------------------------------------------------------------------------

void Card::create() { set_picture(load_sprite("games/daily_rewards/gift/daily_cards.json")); }

void Card::init_reward(const daily_rewards_reward& reward, CostType cost) {
    reward_data = reward;
    is_subs = cost == CostType::premium;
    skeleton().play("idle");
    if (is_subs) skeleton().set_skin("premium");
    for (const auto slot : {"p1", "p3", "p4"}) skeleton().set_attachment(slot, "");
}

void Card::jump(Point from, const CardSlot& slot, int wait, double pace) {
    move_to(from);
    xscale = yscale = 0;
    off_time_ = wait + 1;
    gift_seq_ = seq_struct(30, pace);
    gift_seq_.add_element({{0, 25, 30}, {0, 0.6, slot.scale}});
    gift_seq_.add_element({{0, 8, 30}, {from.x, (from.x + slot.at.x) / 2, slot.at.x}});
    gift_seq_.add_element({{0, 8, 30}, {from.y, from.y - 100, slot.at.y}});
}
void Card::wait_at(const CardSlot& slot) {
    move_to(slot.at);
    xscale = yscale = slot.scale;
}
void Card::card_shift(Point to) {
    gift_seq_ = seq_struct(30, shift_pace);
    gift_seq_.add_element({{0}, {xscale}});
    gift_seq_.add_element({{0, 30}, {x, to.x}});
    gift_seq_.add_element({{0, 30}, {y, to.y}});
    gift_seq_.start_play();
}

void Card::step() {
    if (off_time_ > 0 && --off_time_ == 0) {
        gift_seq_.start_play();
        play("tesk_gifts_new_menu_card_jump");
    }
    if (!gift_seq_.is_playing()) return;
    gift_seq_.play();
    xscale = yscale = gift_seq_.value(0);
    move_to({gift_seq_.value(1), gift_seq_.value(2)});
}

void Card::press() {
    if (!table || open) return;
    if (!table->can_turn()) play_click();
    table->next = *this;
    table->turn_next();
}

void Card::open_card() {
    if (std::exchange(open, true)) return;
    try_get_card();
    dress();
    play("tesk_gifts_new_menu_card");
    skeleton().hold_at_end(true);
    play_then("action", [this] { show_reward(); });
}

void Card::try_get_card() {
    if (!daily_rewards_mark_reward_as_taked(reward_data)) return;
    const CardSource source = table ? table->source : CardSource::present;
    if (source == CardSource::wheel) return global::daily_events.cat_wheel_card(is_subs);
    if (source == CardSource::pig) return global::daily_events.pig_gift_card(is_subs);
    global::daily_events.card(is_subs);
}

void Card::dress() {
    const Showing shown = showing_of(reward_data.group_id);
    if (shown.card.empty()) return skeleton().set_attachment("p1", "red/p2");
    const bool is_fact = shown.category == "animal_facts";
    if (is_fact) skeleton().set_attachment("p3", "brown/p3");
    skeleton().set_attachment(is_fact ? "p4" : "p1", load_sprite(shown.card), 0,
                              {0, 0, is_fact ? 0.75 : 0.95, is_fact ? 0.75 : 0.95});
}

void Card::show_reward() {
    auto& reveal = ::create<obj_daily_rewards_visual_puzzle>(room_width / 2, room_height / 2, depth - 3100);
    reveal.init(reward_data);
    reveal.play_me = [table = table, group = reward_data.group_id] {
        if (table) table->leave_for(group);
    };
    reveal.touched_beside = [table = table](Point p) {
        if (table) table->choose_at(p);
    };
    visible = mt_enable = false;
    if (table) table->make_room(*this);
}

// --- the table --------------------------------------------------------------------------------------------------

void obj_card_table::create() {
    Base::create();
    hand_ = exists<obj_all_help>() ? first<obj_all_help>() : &::create<obj_all_help>(0, 0);
    hand_depth_ = std::exchange(hand_->depth, depth - 3500); // in front of what cards show
    hand_->ask_instead(*this, [this] { return hint(); });
    hand_->over_panels = true;
}

bool obj_card_table::all_open() const {
    return std::ranges::all_of(cards, [](const auto& card) { return !card || card->open; });
}
bool obj_card_table::can_turn() const {
    return off_close_ < 0 && !exists<obj_daily_rewards_visual_puzzle>() &&
           std::ranges::all_of(
               cards, [](const auto& card) { return !card || (card->lies() && (!card->open || !card->visible)); });
}

void obj_card_table::turn_next() {
    if (!next || !can_turn()) return;
    next->open_card();
    next = {};
}
void obj_card_table::choose_at(Point p) {
    for (const auto& card : cards)
        if (card && !card->open && card->bounds().has(p)) next = card;
}

Hint obj_card_table::hint() const {
    if (const auto* reveal = first<obj_daily_rewards_visual_puzzle>()) return reveal->hint();
    for (const auto& card : cards)
        if (card && !card->open && view_box().has(card->place())) return {.from = Spot(card.get())};
    return {};
}

void obj_card_table::press() {
    if (all_open()) close_soon();
}

void obj_card_table::step() {
    Base::step();
    if (source == CardSource::present && !close_button_ && off_close_ < 0) {
        const Box view = view_box();
        close_button_ = ::create<obj_dlg_btn>(view.right - 70, view.top + 70, depth - 100);
        close_button_->set({.spr = load_sprite("ui/spr_capthca_close.png"), .callback = [this] { close_soon(); }});
    }
    const bool showing = exists<obj_daily_rewards_visual_puzzle>() || std::ranges::any_of(cards, [](const auto& card) {
                             return card && card->open && card->visible;
                         });
    if (showing) return;
    turn_next();
    if (all_open() && source != CardSource::pig) close_soon(shown_before_closing);
    if (off_close_ >= 0 && off_close_-- == 0) close();
}

void obj_card_table::make_room(const Card& left) {
    Card* waiting = nullptr;
    std::vector<Card*> row; // to the right of the one that left
    for (const auto& card : cards) {
        if (!card || card->open) continue;
        if (card->x > view_box().right) {
            if (!waiting) waiting = card.get();
        } else if (card->x > left.x && std::abs(card->y - left.y) <= same_row) {
            row.push_back(card.get());
        }
    }
    if (!waiting) return;
    std::ranges::sort(row, {}, &Card::x);
    row.push_back(waiting);
    Point free = left.place();
    for (Card* card : row) {
        const Point next = card->place();
        card->card_shift(free);
        free = next;
    }
}

void obj_card_table::leave_for(const std::string& group_id) {
    callback = {};
    close();
    if (global::last_pause_room)
        leave_pause([group_id] { go_to_reward(group_id); });
    else
        go_to_reward(group_id);
}

void obj_card_table::destroyed() {
    Base::destroyed();
    for (const auto& card : cards)
        if (card) destroy(*card);
    if (hand_) {
        hand_->cancel();
        hand_->depth = hand_depth_;
        hand_->over_panels = false;
    }
    if (close_button_) destroy(*close_button_);
}
