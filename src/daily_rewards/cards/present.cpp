// Opening a present over the main menu, and over a pause.
#include "daily_rewards/cards/present.h"

#include "assets/loaders.h"
#include "core/dialogs.h"
#include "core/navigation.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "daily_rewards/model/gift_records.h"
#include "engine/graphics/draw.h"
#include "framework/curves.h"
#include "menus/menu_screen.h"

namespace {
constexpr double in_front = -6000;
/// Steps until the pointing hand and the dimming are gone, so that the blurred picture does not show them.
constexpr int until_clear = 2;

/// The present behind the gift button. It opens without a touch and closes only when everything is done.
struct obj_daily_rewards_v2_gift_menu : Object<obj_daily_rewards_v2_gift_menu, obj_present> {
    PresentFrom from = PresentFrom::gift;
    std::function<void()> over;

    void create() override {
        Base::create();
        wrap("red_2", {5, -145});
        pump_seq_.add_element({{0, 20, 25}, {0, 1.15, 1}});
        xscale = yscale = 0;
        alarm[0] = until_clear;
    }
    void on_alarm(int) override {
        backdrop_ = ::create<obj_blur>(x, y, depth + 1);
        backdrop_->mt_ignore = true;
        pump_seq_.start_play();
    }
    void step() override {
        if (!pump_seq_.is_playing()) return;
        pump_seq_.play();
        xscale = yscale = pump_seq_.value(0);
    }

  private:
    std::vector<CardSlot> slots() const;
    void deal();

    seq_struct pump_seq_{25, 1, [this] { unwrap([this] { deal(); }); }};
    Ref<obj_blur> backdrop_;
};

/// A little to the left of the middle, clear of the Close button.
std::vector<CardSlot> gift_slots() {
    using enum CostType;
    return {{{142, 217.5}, free, 0.7},
            {{317, 277.5}, free, 0.7},
            {{492, 217.5}, free, 0.7},
            {{667, 277.5}, premium, 0.7},
            {{842, 217.5}, premium, 0.7}};
}
void begin_next_wait() {
    global::daily_events.loot_box_open();
    global::gift_button_time_struct.open();
}
/// Two rows of five; cards that don't fit wait beyond the right edge.
std::vector<CardSlot> deck_slots() {
    constexpr int on_table = 10;
    std::vector<CardSlot> slots;
    for (int i = 0; i < deck_count(); ++i) {
        const int column = i / 2;
        const double px = i < on_table ? 160 + 170 * column : view_box().right + 200;
        slots.push_back({{px, (i % 2 ? 377.5 : 167.5) + (column % 2 ? 50 : 0)}, CostType::free, 0.55});
    }
    return slots;
}

void obj_daily_rewards_v2_gift_menu::deal() {
    CardDeal deal{.from = mouth(), .depth = depth - 10, .over = over};
    if (backdrop_) {
        deal.behind = backdrop_->picture();
        destroy(*backdrop_);
    }
    const bool from_deck = from == PresentFrom::deck;
    deal.slots = from_deck ? deck_slots() : gift_slots();
    if (from_deck) deal.from = room_middle;
    destroy(*this);
    const bool any = from_deck ? create_rewards_ext(deal) : create_rewards(deal);
    if (any && !from_deck) begin_next_wait(); // now that the cards lie in the deck
    if (any) return;
    if (over) over(); // nothing was left to win
}

void put(PresentFrom from, std::function<void()> over) {
    auto& present = create<obj_daily_rewards_v2_gift_menu>(room_width / 2, room_height / 2 + 100, in_front);
    present.from = from;
    present.over = std::move(over);
}

// --- over a pause -----------------------------------------------------------------------------------------------

struct Asked {
    PresentFrom from;
    std::function<void()> over;
} asked;

/// A blurred picture of the paused room.
struct obj_waiting_room : Object<obj_waiting_room> {
    void create() override { sound::pause_all(); }
    void room_end(bool) override {
        sound::resume_all();
        global::bg_ads = {};
    }
    void draw() const override { draw_stretched(global::bg_ads, 0, view_box()); }
};

void go_back() {
    if (!global::last_pause_room) return void(room_goto_ext(main_menu()));
    leave_pause([over = asked.over] {
        if (over) over();
        if (exists<obj_menu_screen>()) restart_room(); // the child may have just won some of its animals
    });
}

const GameRoom rm_present{
    "rm_present",
    {.music = RoomMusic::unchanged, .no_interstitial_after = true, .banner = Banner::none, .is_pause = true},
    [] {
        setup_view();
        create<obj_waiting_room>(0, 0);
        put(asked.from, go_back);
    }};

struct obj_pause_to_come : Object<obj_pause_to_come> {
    void create() override { alarm[0] = until_clear; }
    void on_alarm(int) override {
        destroy(*this);
        if (!is_panel_open()) pause_window(&rm_present);
    }
};
}

void obj_present::create() {
    set_picture(load_sprite("games/daily_rewards/pig_gifter/present.json"));
    skeleton().play("idle");
}
void obj_present::wrap(std::string_view skin, Point mouth) {
    skeleton().set_skin(skin);
    mouth_ = mouth;
}
void obj_present::unwrap(std::function<void()> then) {
    skeleton().hold_at_end(true);
    global::sm->play_file("games/daily_rewards/tesk_gifts_new_menu_box_open");
    play_then("action", std::move(then));
}

bool open_present(PresentFrom from, std::function<void()> over) {
    const auto* switcher = first<obj_screan_switcher>();
    if (is_panel_open() || exists<obj_present>() || exists<obj_pause_to_come>() || global::last_pause_room ||
        (switcher && switcher->swetching()))
        return false;
    if (current_room() == &main_menu()) {
        put(from, std::move(over));
        return true;
    }
    asked = {from, std::move(over)};
    create<obj_pause_to_come>(0, 0);
    return true;
}
