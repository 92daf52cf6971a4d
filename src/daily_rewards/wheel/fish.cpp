// Where fish hide, and how many the child has.
#include "daily_rewards/wheel/fish.h"

#include "assets/loaders.h"
#include "core/developer.h"
#include "core/dialogs.h"
#include "core/record.h"
#include "core/records.h"
#include "core/service.h"
#include "core/sounds.h"
#include "daily_rewards/cards/dealer.h"
#include "daily_rewards/gift/reward_button.h"
#include "daily_rewards/model/gift_records.h"
#include "engine/graphics/draw.h"
#include "engine/world/hits.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "framework/screen_space.h"
#include "framework/stage_curtain.h"
#include "framework/win_show/win_show.h"

namespace {
constexpr int between_hints = 20 * second;
constexpr std::string_view voice = "tesk_wheel_feed";
const Service<obj_cookie_controller> hides_fish{{.depth = -10001}};

struct FishRecord {
    int current_cookie = 0;
    double cookie_new_spawn_time = 0; // when the next one may hide
    int cards_before = -1;            // the child's cards before a fish was paid for one more
    void fields(auto& f) {
        f("current_cookie", current_cookie, 0, 1e6), f("cookie_new_spawn_time", cookie_new_spawn_time, 0, 1e6);
        f("cards_before", cards_before, -1, 1e6);
    }
};
Record<FishRecord> fish{"fish_cookies.map"};

/// Cards in the collection and in the deck.
int cards() {
    int count = 0;
    for (const auto& group : reward_groups())
        count += int(std::ranges::count(group.parts, true, &daily_rewards_reward::taked));
    for (const RewardDay deck : {RewardDay::free_deck, RewardDay::premium_deck})
        for (const auto& part : daily_rewards_get_rewards_(deck, true)) {
            const auto* own = find_reward(part);
            count += own && !own->taked;
        }
    return count;
}

void settle() {
    FishRecord& own = fish.data;
    const int before = std::exchange(own.cards_before, -1);
    if (before < 0) return;
    if (cards() > before && own.current_cookie > 0) --own.current_cookie;
    fish.save();
}

/// If the clock was set back, the child must not wait for it to catch up.
bool is_due() {
    const double wait = fish.data.cookie_new_spawn_time - device::now();
    return wait <= 0 || wait > device::a_minute;
}

/// For each room: x, y and angle of three hiding places.
using Places = std::map<std::string, std::array<std::array<double, 3>, 3>, std::less<>>;
constexpr auto edited_places = "fish_cookie_pos.json";
Places& places() {
    static Places all = [] {
        Places packaged;
        from_json(load_json("daily_rewards/fish_cookie_pos.json"), packaged);
        if (is_developer()) load_struct(packaged, edited_places);
        return packaged;
    }();
    return all;
}
}

int fish_count() { return fish.data.current_cookie; }

void take_cookie() {
    ++fish.data.current_cookie;
    fish.data.cookie_new_spawn_time = device::now() + device::a_minute;
    fish.save();
    global::daily_events.pick_up_fish();
}

bool pay_with_fish(const std::function<bool()>& deal) {
    fish.data.cards_before = cards();
    fish.save();
    const bool dealt = deal();
    settle();
    return dealt;
}

// --- hiding -----------------------------------------------------------------------------------------------------

void obj_cookie_controller::create() {
    persistent = true;
    fish.data = {};
    fish.load();
    settle();
}

void obj_cookie_controller::room_start(bool resumed) {
    if (resumed || exists<obj_cookie>() || !has_rewards() || !is_due() || reward_count() == 0) return;
    const auto here = places().find(current_room()->name);
    if (here == places().end()) return;
    const auto [at_x, at_y, turn] = choose_from(here->second);
    const auto* home = first<obj_home>();
    auto& hidden = ::create<obj_cookie>(at_x, at_y, home ? home->depth + 2 : -5000);
    hidden.angle = turn;
    if (auto* curtain = first<obj_stage_curtain>()) curtain->spare(hidden);
}

/// For developers: B gives a fish and a star in each step, and with Alt five fish and seven stars until the game ends;
/// 1 to 3, with Alt, move the room's places to the mouse, and Alt and Enter write all places down.
void obj_cookie_controller::step() {
    if (!is_developer() || !input::key_down(input::letter('b'))) return;
    if (input::key_down(input::Key::alt)) {
        fish.data.current_cookie = 5;
        global::stars_struct.data.current_stars = 7;
    } else {
        take_cookie();
        global::stars_struct.add_stars(1);
    }
}
void obj_cookie_controller::key(input::Key pressed) {
    const char sign = input::key_down(input::Key::alt) ? developer_key(pressed) : 0;
    if (sign == '\n') return save_struct(places(), edited_places);
    if (sign < '1' || sign > '3') return;
    auto& place = places()[std::string(current_room()->name)][sign - '1'];
    const Point mouse = developer_mouse();
    place = {mouse.x, mouse.y, place[2]};
    destroy_all<obj_cookie>();
    ::create<obj_cookie>(mouse.x, mouse.y, buttons_depth).angle = place[2];
}

// --- a hidden fish ----------------------------------------------------------------------------------------------

void obj_cookie::create() {
    set_picture(load_sprite("sprites/obj_cookie.png"));
    hit_box = picture().box().grown(12); // for small fingers
    const std::vector<double> keys{5, 13, 20, 30, 40};
    sc_seq_.add_element({keys, {1, 1.25, 1.01, 1.25, 1}});
    sc_seq_.add_element({keys, {0, 1, 1, 1, 0}});
    sc_seq_.start_play();
    place_ = place();
}

/// Small fingers may miss it, but then a thing to take that really lies there is what the child means.
mtObj* obj_cookie::seen_under_finger() const {
    if (shows(*this, finger())) return nullptr;
    obj_dragable* nearest = nullptr;
    for (auto& thing : all<obj_dragable>())
        if (thing.mt_enable && shows(thing, finger()) && (!nearest || thing.depth <= nearest->depth)) nearest = &thing;
    return nearest;
}

void obj_cookie::press() {
    if (auto* thing = seen_under_finger()) return first<obj_mtPool>()->give(std::exchange(mt_devId_p, -1), *thing);
    if (std::exchange(taked_, true)) return;
    take_cookie();
    sc_seq_.start_play();
    global::sm->play_file("games/daily_rewards/tesk_gifts_new_menu_feed");
}

void obj_cookie::step() {
    sc_seq_.play();
    xscale = yscale = sc_seq_.value(0);
    if (taked_) {
        alpha -= 0.05;
        if (alpha <= 0) destroy(*this);
        return;
    }
    stay_clear();
    if (exists<obj_controller_reward_show>() || is_panel_open()) return; // nobody could take it now
    if (says_ > 0) listen();
    if (!said_) return announce();
    if (htime_ > 0) --htime_;
    if (htime_ == 0) beckon();
}

/// The fish speaks up as soon as it is quiet.
void obj_cookie::announce() {
    quiet_ = global::sm->is_speaking() ? 0 : quiet_ + 1;
    if (quiet_ < second / 2 || !minigame()) return;
    said_ = true;
    quiet_ = 0;
    says_ = minigame()->say_beside(voice);
    sc_seq_.start_play();
}
/// If the game has something to say, the fish waits and then starts over.
void obj_cookie::listen() {
    --says_;
    if (says_ < second / 2 || global::sm->_is_playing(voice)) return;
    says_ = 0;
    said_ = false;
}

/// The game's own hints come first.
void obj_cookie::beckon() {
    auto* hand = first<obj_all_help>();
    if (!hand || !hand->show_beside({.from = *this})) return;
    sc_seq_.start_play();
    htime_ = between_hints;
}

void obj_cookie::stay_clear() {
    if (!banner_rect()) return move_to(place_);
    const Box box = picture().box().moved(place_.x, place_.y), clear = keep_clear(box, view_box(), true);
    move_to(place_ + Point{clear.left - box.left, clear.top - box.top});
}

void obj_cookie::draw() const {
    if (const double glow = sc_seq_.value(1); glow > 0 && xscale > 1) {
        ShaderScope flat("one_color");
        flat.set("r_c", {1}).set("g_c", {1}).set("b_c", {1}).set("alpha", {float(glow * alpha)});
        for (const Point aside : {Point{-3.5, 0}, {3.5, 0}, {0, -3.5}, {0, 3.5}})
            draw_at({x + aside.x, y + aside.y, xscale, yscale, angle});
    }
    draw_self();
}
