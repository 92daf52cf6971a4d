// Once a day the pig brings three presents, and the child opens one of them.
#include "assets/downloader.h"
#include "assets/loaders.h"
#include "core/developer.h"
#include "core/events.h"
#include "core/housekeeping.h"
#include "core/records.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/start.h"
#include "core/view.h"
#include "daily_rewards/cards/card.h"
#include "daily_rewards/cards/gift_room.h"
#include "daily_rewards/cards/present.h"
#include "daily_rewards/cards/reveal.h"
#include "framework/answers.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "framework/screen_frame.h"

namespace {
const GameFolder folder{"games/daily_rewards/pig_gifter/", "games/daily_rewards/tesk_gifts_new_menu_"};
constexpr double as_carried = 0.6;  // the size of a present on the pig's back
constexpr int silence = 5 * second; // before the pig asks again
constexpr int stays_after_goodbye = 16;

struct PigPresent {
    Point from_pig;
    double scale;
    std::string_view skin;
    Point mouth;
};
constexpr PigPresent presents[] = {{{-222.48, 159.97}, 1.02, "blue", {0, -90}},
                                   {{-49.82, 139.71}, 1.01, "red", {0, -180}},
                                   {{148.61, 145.96}, 1.015, "yellow", {-15, -70}}};

struct obj_daily_rewards_v2_pig_gift : Object<obj_daily_rewards_v2_pig_gift, obj_present> {
    int gift_ind = 0;
    bool can_open = true;

    void press() override;
    void step() override {
        flight_.step(*this);
        xscale = yscale = toward_by(xscale, size, 0.03);
    }
    double size = 1; // it grows to

  private:
    void deal();
    Flight flight_;
};

struct obj_daily_rewards_v2_pig_gifter : Object<obj_daily_rewards_v2_pig_gifter> {
    void rejoice();
    void say_goodbye() { says_goodbye_ = true; }

    void create() override;
    void step() override;
    void pose_ready() override;

  private:
    void put_down();
    void ask_again();
    void leave_when_done();

    Flight way_;
    bool unloaded_ = false, asks_ = true, says_goodbye_ = false, said_ = false;
    int quiet_ = silence, stays_ = stays_after_goodbye;
};

// --- the pig ----------------------------------------------------------------------------------------------------

void obj_daily_rewards_v2_pig_gifter::create() {
    set_picture(folder.picture("daily_present_pig"));
    skeleton().play("run");
    x = view_box().right + width() / 2;
    way_.start(place(), room_middle, a_step(9), [this] { play_then("action", [this] { put_down(); }); });
    global::sm->play_file("daily_pig_gifts", {.voice = true});
    folder.play("pig_gift_animation");
}

void obj_daily_rewards_v2_pig_gifter::put_down() {
    unloaded_ = true;
    skeleton().play("idle");
    for (const PigPresent& row : presents) {
        auto& present = ::create<obj_daily_rewards_v2_pig_gift>(x + row.from_pig.x, y + row.from_pig.y, depth - 200);
        present.gift_ind = int(&row - presents);
        present.size = row.scale;
        present.xscale = present.yscale = as_carried;
        present.wrap(row.skin, row.mouth);
    }
}
/// Puts the game's presents exactly where the pig's animation laid its own.
void obj_daily_rewards_v2_pig_gifter::pose_ready() {
    if (!unloaded_) return;
    for (const auto bone : {"bone101", "bone102", "bone103"}) skeleton().shift_bone(bone, -10000, 0);
}

void obj_daily_rewards_v2_pig_gifter::rejoice() {
    asks_ = false;
    play_then("joy", [this] { skeleton().play("idle"); });
    folder.play("pig_joy");
}

void obj_daily_rewards_v2_pig_gifter::step() {
    if (way_.running()) way_.step(*this);
    if (asks_) ask_again();
    const auto* table = first<obj_card_table>();
    says_goodbye_ |= table && table->all_open();
    if (says_goodbye_ && !exists<obj_daily_rewards_visual_puzzle>() && (!table || table->can_turn())) leave_when_done();
}
void obj_daily_rewards_v2_pig_gifter::ask_again() {
    if (global::sm->is_speaking()) return void(quiet_ = silence);
    if (--quiet_ > 0) return;
    quiet_ = silence;
    global::sm->play_file("daily_pig_gifts_repeat", {.voice = true});
}
void obj_daily_rewards_v2_pig_gifter::leave_when_done() {
    if (global::sm->is_speaking()) return;
    if (!std::exchange(said_, true) && reward_count() > 0)
        return void(global::sm->play_file("tesk_gift_pig_tomorrow", {.voice = true}));
    if (stays_-- == 0) leave_gift_room();
}

// --- the presents -----------------------------------------------------------------------------------------------

void obj_daily_rewards_v2_pig_gift::press() {
    if (!can_open) return;
    for (auto& other : all<obj_daily_rewards_v2_pig_gift>()) {
        other.can_open = false;
        if (&other == this) continue;
        other.flight_.start(other.place(), other.place() + Point{-2000, -200}, a_step(65),
                            [&other] { destroy(other); });
    }
    flight_.start(place(), Point{468, y}, a_step(10), [this] { unwrap([this] { deal(); }); });
    first<obj_daily_rewards_v2_pig_gifter>()->rejoice();
    send_event("daily_events", "pig_gift", "box_tap", std::to_string(gift_ind + 1));
}

void obj_daily_rewards_v2_pig_gift::deal() {
    using enum CostType;
    constexpr double apart = 180, above = 157.5, below = 357.5;
    CardDeal deal{.source = CardSource::pig, .from = mouth(), .depth = depth - 10, .over = leave_gift_room, .pace = 3};
    for (const double column : {-1.5, -0.5, 0.5, 1.5})
        deal.slots.push_back({{512 + apart * column, above}, free, 0.55});
    for (const double column : {-1, 0, 1}) deal.slots.push_back({{512 + apart * column, below}, premium, 0.55});
    if (create_rewards(deal))
        global::pig_gift_button_time_struct.open();
    else
        first<obj_daily_rewards_v2_pig_gifter>()->say_goodbye();
}

// --- the room ---------------------------------------------------------------------------------------------------

struct obj_daily_rewards_v2_pig_gifter_controller : Object<obj_daily_rewards_v2_pig_gifter_controller> {
    void create() override {
        setup_view();
        ::create<obj_answers>(0, 0);
        set_picture(folder.picture("pig_gifter_bg"));
        ::create<obj_gift_room_home>(view_box().right - 55, view_box().top + 55, buttons_depth);
        ::create<obj_daily_rewards_v2_pig_gifter>(room_middle.x, room_middle.y, -1000);
        put_decor(folder.picture("vignette"), room_middle, -1200);
        put_decor(folder.picture("hay"), {1031, 440.5}, -1100);
        ::create<obj_all_help>(0, 0).ask = [] {
            std::vector<Hint> all_presents;
            for (auto& present : all<obj_daily_rewards_v2_pig_gift>())
                if (present.can_open) all_presents.push_back({.from = Spot(present, {0, -40})});
            return all_presents.empty() ? Hint{} : choose_from(all_presents);
        };
        const bool by_notification = global::pig_push == 2 && global::room_count == 0; // the game began here
        if (by_notification) global::pig_push = -1;
        send_event("daily_events", "pig_gift", by_notification ? "push_enter" : "enter");
    }
};

const GameRoom rm_dr_run_gift{
    "rm_dr_run_gift",
    {.event_name = "rm_daily_rewards_pig_gift", .discovery = "pig_gift", .is_menu = true, .banner = Banner::none},
    [] {
        // A notification may lead here before the pictures have arrived.
        if ((daily_rews_off() && !is_developer()) || !is_pack_ready("games/daily_rewards"))
            return go_to_room(main_menu());
        create<obj_daily_rewards_v2_pig_gifter_controller>(room_middle.x, room_middle.y);
    }};
}
