// The cards of a day: dealt onto a plate, and turned one by one.
#include "assets/game_folder.h"
#include "assets/texts.h"
#include "core/sounds.h"
#include "core/view.h"
#include "daily_rewards/dialogs/fire_show.h"
#include "engine/graphics/draw.h"
#include "engine/particles/particles.h"
#include "older/calendar/calendar.h"
#include "older/calendar/pictures.h"

#include <fmt/format.h>

namespace {
// Hands out the present of one day as closed cards on a plate. The first step deals a card for
// each part, sized by Grid, and a pressed card opens in act() and reports to the controller's
// card_opened(). The first report takes the whole present and moves the calendar on; when no card
// is closed any more, an alarm ends the window. Closing it, by whatever way, also removes the
// cards and the calendar behind them.
constexpr GameFolder images{"games/daily_rewards/imgs/"}, window{"games/daily_rewards/get_reward_window/"};
constexpr double stays_open = 1.5 * second;
constexpr Box rim{25, 45, 25, 25};

/// Three o'clock at night, when nobody plays.
double next_morning() { return std::floor(device::now()) + 1 + 3.0 / 24; }

/// Sizes the cards as large as possible so that all of them fit, with some air between them.
struct Grid {
    int columns = 1, rows = 1;
    double scale = 1;

    Grid(int cards, const Box& area, const Picture& card) {
        // Counts the cards that go into nine tenths of a length at the current scale. For a length
        // of 900 and a side of 300, scale 1 gives int(810 / 300) = 2; a third card fits after
        // three reductions, at 0.857, where int(810 / 257.2) = 3.
        const auto fit = [&](double length, double side) { return int(0.9 * length / (side * scale)); };
        // Starts at full size, so cards are never enlarged, and shrinks by 5% until the grid has
        // enough cells.
        for (;; scale *= 0.95) {
            columns = fit(area.width(), card.width()), rows = fit(area.height(), card.height());
            if (columns * rows >= cards) break;
        }
        // Drops cells that are not needed. Four cards in a grid of 3 by 3 keep 3 columns and get
        // (4 + 3 - 1) / 3 = 2 rows. The rows are computed from the new number of columns, so the
        // order matters.
        columns = std::clamp(cards, 1, columns), rows = (cards + columns - 1) / columns;
    }
    // Returns the middle of the card's cell, filling row by row. With 3 columns and 2 rows, card 4
    // is in column 1 of row 1, at 1.5 / 3 of the width and 1.5 / 2 of the height. The integer
    // division by columns has to come before the 0.5 is added.
    Point place(int card, const Box& area) const {
        return {area.left + area.width() * (card % columns + 0.5) / columns,
                area.top + area.height() * (card / columns + 0.5) / rows};
    }
};

/// Sparks that burst where a card was turned.
struct obj_card_sparks : Object<obj_card_sparks> {
    // Has to be called right after creation, because a step that finds no sparks destroys the
    // instance.
    void burst(const Box& over) { sparks_.burst({.type = "sparkle", .area = over, .count = 1}, 80); }
    void step() override {
        sparks_.step();
        if (sparks_.count() == 0) destroy(*this);
    }
    void draw() const override { sparks_.draw(); }

  private:
    Particles sparks_{"particles/gift.json"};
};
}

void obj_get_reward_controller_new::create() {
    set_picture(window.picture("plate_for_cards"));
    title_plate_ = window.picture("plate_day");
    y += title_plate_.height() / 3;
    Base::create();
    plan_ = daily_rewards_load_days();
    say("main_manu_daily_reward");
}

void obj_get_reward_controller_new::step() {
    // Dealing waits for the first step because the calendar's button sets day only after creation;
    // in create() the number would not be there yet.
    if (!std::exchange(is_dealt_, true)) deal();
}

void obj_get_reward_controller_new::deal() {
    // Here day counts from 0, while the plan and the texts count from 1.
    title_ = {fmt::format("{} {}", scr_daily_rewards_loc("day"), day + 1), 50, {0xf0edf2}, 0.8 * title_plate_.width()};
    const Box plate = bounds();
    close_ = ::create<obj_dlg_btn>(plate.right - 25, plate.top + 12, depth - 1);
    close_->set({.spr = window.picture("close_btn_cards"), .callback = [this] { destroy(*this); }});

    RewardList cards = daily_rewards_get_for_day(day + 1, plan_), missing = cards;
    // find_reward() can be dereferenced here because loading the plan has already removed the
    // parts it does not find.
    std::erase_if(missing, [](const auto& part) { return find_reward(part)->taked; });
    if (!missing.empty()) cards = missing; // a present is never empty
    // A day without parts has no card to turn, so it is taken at once and the closing alarm
    // starts.
    if (cards.empty()) return card_opened();
    const Box area{plate.left + rim.left, plate.top + rim.top, plate.right - rim.right, plate.bottom - rim.bottom};
    const Grid grid(int(cards.size()), area, images.picture("get_reward_card_closed"));
    for (int i = 0; i < int(cards.size()); ++i) {
        const Point at = grid.place(i, area);
        auto& card = ::create<obj_get_reward_item_new>(at.x, at.y, depth - 1);
        card.ind = i;
        card.init(cards[i], grid.scale);
    }
}

// Runs after each turned card. The present is taken with the first one, so leaving early with
// closed cards loses nothing.
void obj_get_reward_controller_new::card_opened() {
    take();
    const auto is_open = [](const auto& card) { return card.open; };
    int closed = 0;
    for (const auto& card : all<obj_get_reward_item_new>()) closed += !is_open(card);
    if (closed == 0) alarm[0] = stays_open;
}

void obj_get_reward_controller_new::take() {
    auto& calendar = global::animals_rewards_config;
    // Later cards stop at get_. It is set even if the day is not waiting, and destroyed() reads it
    // for the exit report and the congratulation.
    if (std::exchange(get_, true) || state_of_day(day) != DayState::waiting) return;
    // Covers all days up to this one: for day 2 it marks the parts of days 1 to 3, so anything
    // still missing from earlier days is given as well.
    daily_rewards_get_reward(day + 1, plan_);
    global::after_get_reward = true; // the check clears it
    create_named("obj_daily_rewards_check_for_new", 0, 0);
    calendar.is_waiting = false;
    // Time is counted in days: 100.6 becomes 101.125. Shortly after midnight, 100.05 also becomes
    // 101.125 and not 100.125.
    calendar.next_reward_time = next_morning();
    save_daily_rewards_data();
}

void obj_get_reward_controller_new::on_alarm(int) {
    // Tells destroyed() that the window ended by itself, so no "exit" is reported.
    auto_end_ = true;
    destroy(*this);
}
void obj_get_reward_controller_new::key(input::Key key) {
    if (key == input::Key::back) destroy(*this);
}

void obj_get_reward_controller_new::destroyed() {
    if (!auto_end_) report_calendar(day, {"exit", get_ ? "1" : "0"});
    if (get_) say("main_manu_daily_congratulation");
    if (close_) destroy(*close_);
    destroy_all<obj_get_reward_item_new>();
    destroy_all<obj_bar_dialog_controller_new>();
    Base::destroyed();
}

void obj_get_reward_controller_new::draw() const {
    draw_self();
    const Placement top{x, bounds().top - title_plate_.height() / 4, xscale, yscale};
    draw_picture(title_plate_, 0, top);
    title_.draw({x, top.y - 5});
}

// --- a card -----------------------------------------------------------------------------------------------------

void obj_get_reward_item_new::create() {
    set_picture(images.picture("get_reward_card_closed"));
    frame_ = images.picture("get_reward_card_circle");
}
void obj_get_reward_item_new::init(const daily_rewards_reward& reward, double size) {
    xscale = yscale = size;
    reward_ = reward;
    // The card keeps all parts of the thing, not just its own, because draw() needs to know which
    // ones to darken.
    const RewardParts parts = daily_rewards_get_array_by_group_id(reward.group_id);
    rewards_.assign(parts.begin(), parts.end());
}

void obj_get_reward_item_new::press() {
    // Asked before and after Base::press(): first to leave a press that is under way alone, then
    // to see whether this one took hold. Sound and sparks come only if it did.
    if (open || is_one_btn_pressed()) return;
    Base::press();
    if (!is_one_btn_pressed()) return; // another one is pressed
    global::sm->play_file("games/daily_rewards/card_open", {.overlap = true});
    ::create<obj_card_sparks>(0, 0, depth - 10).burst(bounds());
}

void obj_get_reward_item_new::act() {
    // Set before card_opened() is called, which counts the cards that are still closed; otherwise
    // the last card would count itself and the alarm would not start.
    if (std::exchange(open, true)) return;
    picture_ = picture_of_reward(reward_.group_id);
    report_calendar(first<obj_get_reward_controller_new>()->day, {fmt::format("tap_card_{}", ind)});
    // Other closed cards of the same thing have to show this part, too.
    for (auto& other : all<obj_get_reward_item_new>())
        for (auto& part : other.rewards_)
            if (!other.open && part.is(reward_)) part.taked = true;
    first<obj_get_reward_controller_new>()->card_opened();
}

void obj_get_reward_item_new::step() {
    Base::step();
    // The distance the shade has slid, 5 more with each step after opening.
    if (open) off_ += 5;
}

void obj_get_reward_item_new::draw() const {
    draw_self();
    if (!open) return;
    const Box card = bounds();
    const auto edge = [](double at) { return float(at); };
    ShaderScope in_card("shd_round_rect_mask");
    in_card.set("v_rect", {edge(card.left), edge(card.top), edge(card.right), edge(card.bottom)});
    in_card.set("radius", {edge(25 * xscale)}).set("softness", {1});
    draw_box(card, {white});
    // A square picture is drawn 1.3 times as wide as the card, and the mask cuts off what sticks
    // out. On a card 200 wide, a square picture gets 260 and any other 190.
    const bool is_round = same(picture_.width(), picture_.height()); // an animal, with a lot of air around it
    const double fit = (is_round ? 1.3 : 0.95) * card.width() / picture_.width();
    draw_picture(picture_, 0, {x, y, fit, fit});
    // The card's own part is shaded although it is won, because its shade is the one that slides
    // away.
    for (const auto& part : rewards_)
        if (!part.taked || part.is(reward_)) draw_shade(card, part.value);
    draw_picture(frame_, 0, placement());
}

/// Darkens a part that is still to be won. The shade slides off the new one.
void obj_get_reward_item_new::draw_shade(const Box& card, int part) const {
    const int parts = int(rewards_.size());
    if (parts == 3 && part != reward_.value) return; // pictures with three parts are shown whole
    Box shade = card;
    // With four parts, the value picks the quarter: 0 is top left, 1 top right, 2 bottom left and
    // 3 bottom right. With other numbers of parts the shade covers the whole card.
    const bool is_quarter = parts == 4, is_right = is_quarter && part % 2;
    if (is_quarter) {
        const Point middle = card.middle();
        (is_right ? shade.left : shade.right) = middle.x;
        (part / 2 ? shade.top : shade.bottom) = middle.y;
    }
    // A right quarter slides to the right and everything else to the left, so the shade leaves
    // over the nearer edge and does not cross the other half.
    const double slides = part == reward_.value ? (is_right ? off_ : -off_) : 0;
    draw_box(shade.moved(slides, 0), {black, 0.8});
}
