// The museum's room: its boards in a row, the arrows, and the voice that names the animal in the middle.
#include "assets/loaders.h"
#include "collections/facts/facts.h"
#include "core/animals.h"
#include "core/events.h"
#include "core/navigation.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "daily_rewards/dialogs/closed_panel.h"
#include "daily_rewards/model/catalogue.h"
#include "daily_rewards/model/pools.h"
#include "engine/graphics/draw.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "menus/menu_screen.h"

#include <fmt/format.h>

namespace {
constexpr std::string_view category = "animal_facts", greeting = "daily_reward_archive1";

/// Where the cards hang on a board, measured from its middle.
std::vector<Point> positions(std::size_t cards) {
    if (cards <= 3) return {{75, -77.5}, {-87, 140}, {237, 140}};
    if (cards == 4) return {{10, -77.5}, {300, -77.5}, {-70, 140}, {220, 140}};
    return {{10, -77.5}, {300, -77.5}, {-280, 150}, {10, 150}, {300, 150}};
}

/// Home ignores the back key while a card is open.
struct obj_facts_home : Object<obj_facts_home, obj_menu_btn_home> {
    void key(input::Key key) override {
        if (mt_enable) Base::key(key);
    }
};

struct obj_animal_facts_controller : Object<obj_animal_facts_controller> {
    void create() override;
    void step() override;
    void draw() const override;

  private:
    void make_boards();
    void make_cards(obj_animal_facts_board&, const std::vector<int>& allowed);
    void put_in_order();
    void go_to_the_won_one();
    void name_the_middle_one();
    Hint hint() const;

    Ref<obj_animal_facts_fact> won_; // opens as soon as its board is there
    bool greeted_ = false;
    std::string named_; // the animal that was named last
};

/// The animal's face beside its cards. It calls when it is touched.
struct obj_facts_portrait : Object<obj_facts_portrait, mtObj> {
    Ref<obj_animal_facts_board> board;

    void end_step() override { move_to(board->place() - Point{285, 82}); }
    void release() override {
        if (!first<obj_scroll_controller>()->can_click() || !obj_animal_facts_fact::all_rest()) return;
        global::sm->play_file("calls/" + board->animal);
        nudge(*this);
    }
};

obj_animal_facts_board* board_in_the_middle() {
    for (auto& board : all<obj_animal_facts_board>())
        if (same(board.x, room_middle.x)) return &board;
    return nullptr;
}
}

// --- the room -----------------------------------------------------------------------------------------------------

void obj_animal_facts_controller::create() {
    setup_view();
    const Box view = view_box();
    set_picture(load_sprite("games/archive/rm_archive_bg.png"));
    ::create<obj_facts_home>(view.right - 55, view.top + 55, depth - 100);
    ::create<obj_closed_btn_exit>(view.right - 55, view.top + 55, depth - 100);

    auto& scroller = ::create<obj_scroll_controller>(room_middle.x, room_middle.y, depth - 100);
    scroller.inertion_decrese_spd = 11;
    scroller.dead_zone = 75;
    scroller.corner_pos_start = scroller.corner_pos_end = room_middle.x;
    scroller.came_to_rest = [this] {
        const auto* board = board_in_the_middle();
        if (board && board->animal != named_) name_the_middle_one();
    };
    scroller.is_no_grip = [](Point p) {
        for (auto& arrow : all<obj_animal_facts_scroll_arrow>())
            if (arrow.bounds().has(p)) return true;
        return false;
    };
    make_boards();
    put_in_order();
    constexpr double arrows_y = room_middle.y - 65;
    ::create<obj_animal_facts_scroll_arrow>(view.right - 60, arrows_y, depth - 50).xscale = -1;
    ::create<obj_animal_facts_scroll_arrow>(view.left + 60, arrows_y, depth - 50);
    ::create<obj_all_help>(0, 0).ask = [this] { return hint(); };
    go_to_the_won_one();
    if (!won_) global::sm->play_file(greeting, {.voice = true});
}

void obj_animal_facts_controller::make_boards() {
    auto allowed = global::allowed_facts;
    std::ranges::sort(allowed);
    for (const auto& [group, numbers] : allowed) {
        auto& board = ::create<obj_animal_facts_board>(room_middle.x, room_middle.y, depth - 10);
        board.animal = group.substr(category.size() + 1);
        board.set_picture(load_sprite(fmt::format("games/archive/{}/animal_icon.png", board.animal)));
        auto& portrait = ::create<obj_facts_portrait>(board.x, board.y, board.depth);
        portrait.set_picture(board.picture());
        portrait.board = board;
        make_cards(board, numbers);
    }
}

void obj_animal_facts_controller::make_cards(obj_animal_facts_board& board, const std::vector<int>& allowed) {
    for (int n = 0; n < 5; ++n) {
        const auto parts = daily_rewards_get_array_by_group_id(fmt::format("{}_{}_{}", category, board.animal, n));
        if (parts.empty()) continue;
        auto& card =
            ::create<obj_animal_facts_fact>(board.x, board.y, depth - 15 + 0.1 * n); // its star overlaps the next card
        card.animal = board.animal;
        card.value = n;
        for (std::size_t part = 0; part < std::min(parts.size(), card.parts.size()); ++part)
            card.parts[part] = parts[part].taked;
        card.exsist = std::ranges::find(allowed, n) != allowed.end();
        card.is_new = card.exsist && daily_rewards_get_group_is_new(parts);
        card.board = board;
        card.settle();
        board.facts.emplace_back(card);
    }
    const auto places = positions(board.facts.size());
    for (std::size_t n = 0; n < board.facts.size(); ++n) board.facts[n]->on_board = places[n];
}

void obj_animal_facts_controller::put_in_order() {
    std::vector<obj_animal_facts_board*> boards;
    for (auto& board : all<obj_animal_facts_board>()) boards.push_back(&board);
    std::ranges::stable_sort(boards, std::greater{}, &obj_animal_facts_board::weight);
    for (std::size_t n = 0; n < boards.size(); ++n) {
        boards[n]->index = int(n);
        boards[n]->x = boards[n]->xstart = room_middle.x + double(n) * global::view_width;
    }
}

/// A card that was just won leads here, straight to its board, and tells its secret.
void obj_animal_facts_controller::go_to_the_won_one() {
    if (global::daily_goto_group_name != category) return;
    for (auto& board : all<obj_animal_facts_board>()) {
        if (board.animal != global::daily_goto_name) continue;
        first<obj_scroll_controller>()->impuls_to_object(board, true);
        for (const auto& card : board.facts)
            if (card->value == global::daily_goto_number && !card->closed()) won_ = card;
    }
}

void obj_animal_facts_controller::step() {
    if (won_) {
        if (!global::screen_switch_end || won_->board.get() != board_in_the_middle()) return;
        greeted_ = true;
        named_ = won_->animal;
        return std::exchange(won_, {})->show();
    }
    if (greeted_ || global::sm->_is_playing(greeting)) return;
    greeted_ = true;
    name_the_middle_one();
}
void obj_animal_facts_controller::name_the_middle_one() {
    const auto* board = board_in_the_middle();
    if (!board || exists<obj_closed_panel>()) return;
    named_ = board->animal;
    if (!obj_animal_facts_fact::all_rest() || global::sm->_is_playing(greeting)) return;
    global::sm->_stop_voice();
    global::sm->play_file("daily_reward_archive_" + named_, {.voice = true});
    send_event("daily_rewards_folder", "interesting_facts", "animal_" + named_, "enter");
}

/// Points to a secret that nobody has seen yet, or else to any that opens, or to an arrow that leads to one.
Hint obj_animal_facts_controller::hint() const {
    const auto* board = board_in_the_middle();
    const auto& scroller = *first<obj_scroll_controller>();
    if (!board || scroller.block || !scroller.can_click()) return {};
    std::vector<Hint> all_ways;
    for (const auto& card : board->facts) {
        if (card->is_new) return {.from = Spot(card.get())};
        if (!card->closed()) all_ways.push_back({.from = Spot(card.get())});
    }
    for (auto& arrow : all<obj_animal_facts_scroll_arrow>())
        if (!arrow.no_back && arrow.any_beyond([](auto& card) { return !card.closed(); }))
            all_ways.push_back({.from = Spot(arrow)});
    return all_ways.empty() ? Hint{} : choose_from(all_ways);
}

/// The wall is endless.
void obj_animal_facts_controller::draw() const {
    const double wide = picture().width();
    const double shift = std::fmod(first<obj_scroll_controller>()->scroll_offset(), wide);
    for (const double n : {-1, 0, 1}) draw_picture(picture(), 0, {x + n * wide + shift, y});
}

// --- boards -------------------------------------------------------------------------------------------------------

int obj_animal_facts_board::weight() const {
    const auto any = [this](auto holds) {
        return std::ranges::any_of(facts, [&](auto& card) { return holds(*card); });
    };
    const Animal* one = get_stc_by_animal_name(animal);
    const int nearness = one ? 5 * (4 - one->location) : 0;
    if (any([](auto& card) { return card.is_new; })) return 1500 + nearness;
    if (any([](auto& card) { return !card.closed(); })) return 750 + nearness;
    if (any([](auto& card) { return card.won() > 0; })) return 350 + nearness;
    return nearness;
}

// --- buttons ------------------------------------------------------------------------------------------------------

void obj_animal_facts_scroll_arrow::create() {
    set_picture(load_sprite("ui/arrow.png"));
    new_mark_ = load_sprite("sprites/spr_new_game.png");
    alpha = 0;
}
void obj_animal_facts_scroll_arrow::act() {
    if (no_act) return;
    auto& scroller = *first<obj_scroll_controller>();
    const int wanted = scroller.last_obj_n() + (xscale < 0 ? 1 : -1);
    for (auto& board : all<obj_animal_facts_board>())
        if (board.index == wanted) return scroller.impuls_to_object(board, true);
}
void obj_animal_facts_scroll_arrow::step() {
    Base::step();
    if (no_act) return;
    const int end = xscale < 0 ? count<obj_animal_facts_board>() - 1 : 0;
    no_back = first<obj_scroll_controller>()->last_obj_n() == end;
    alpha = toward_by(alpha, no_back ? 0 : 1, 0.1);
}
bool obj_animal_facts_scroll_arrow::any_beyond(bool (*holds)(const obj_animal_facts_fact&)) const {
    for (auto& card : all<obj_animal_facts_fact>())
        if (holds(card) && (xscale < 0 ? card.x > x : card.x < x)) return true;
    return false;
}
void obj_animal_facts_scroll_arrow::draw() const {
    draw_self();
    const double size = 0.64 * std::abs(xscale);
    if (any_beyond([](auto& card) { return card.is_new; }))
        draw_picture(new_mark_, 0, {x - 13 * xscale, y - 43, size, size}, {white, alpha});
}

void obj_closed_btn_exit::create() {
    set_picture(load_sprite("ui/spr_capthca_close.png"));
    xscale = yscale = alpha = 0;
    mt_enable = false;
}
void obj_closed_btn_exit::act() {
    for (auto& card : all<obj_animal_facts_fact>())
        if (card.plays()) return card.scr_fact_open_close();
}
void obj_closed_btn_exit::key(input::Key key) {
    if (key == input::Key::back) act();
}

namespace {
const GameRoom rm_archive{"rm_archive",
                          {.discovery = "animals_facts", .is_menu = true, .banner = Banner::middle_top},
                          [] { create<obj_animal_facts_controller>(room_middle.x, room_middle.y); }};
}
