// Hide and seek: a rabbit hides under one of three baskets, they swap places, and the child finds it.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/view.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/curves.h"
#include "framework/help_hand.h"
#include "framework/points.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"
#include "minigames/location3/rabbit/rabbit.h"

namespace {
constexpr GameFolder folder{"games/rabbit/mini3/sprites/", "games/rabbit/mini3/sounds/snd_"};
// A round has four swaps. The second counted miss in a round lets the rabbit escape.
constexpr int rabbits = 3, swaps = 4, chances = 2;
constexpr double lift = 100; // how high a raised basket hangs over its spot

struct obj_rabbit_mini3_rabbit;

/// Hangs over its spot, or stands on it.
struct obj_rabbit_mini3_basket : Object<obj_rabbit_mini3_basket, mtObj> {
    // Set when the rabbit has reached its hideout and cleared when it is found. In between, the
    // basket's step() decides where the rabbit is and whether it shows.
    Ref<obj_rabbit_mini3_rabbit> my_rabbit;
    bool is_close = false;
    bool forgives = false; // it stood open when the last rabbit was found: opening it in vain is no miss

    void lower() { is_close = true; }
    void raise() { is_close = false; }
    // lower() and raise() only set the goal; step() closes the gap between it and the height. So a
    // basket counts as moving from the moment the goal changes.
    bool is_moving() const { return !same(height_, is_close ? 0 : lift); }

    void create() override;
    void press() override;
    void step() override;

  private:
    // Starts raised, so the controller has to create the basket at the same height above its spot.
    double height_ = lift;
};

struct obj_rabbit_mini3_rabbit : Object<obj_rabbit_mini3_rabbit, obj_default_walking_animal> {
    std::optional<PenPlace> in_pen;

    void create() override;
    void step() override;
    void run_round_the_baskets();

  private:
    void go_on(std::vector<Point> points);
    LastingSound hopping_{hopping_sound};
};

/// The way out for a rabbit that was not found. It grows, stays open for a moment and fades.
struct obj_rabbit_mini3_hole : Object<obj_rabbit_mini3_hole> {
    void create() override;
    void step() override;
    void on_alarm(int) override { disapear_ = true; }

  private:
    bool disapear_ = false;
};

struct obj_controller_rabbit_game3 : Object<obj_controller_rabbit_game3, obj_parrent_game_controller> {
    // The order has to match spots[]: a swap starts from the spots of the two slots, so the
    // entries are exchanged when it ends.
    Ref<obj_rabbit_mini3_basket> objs[3]; // from the left

    void create() override;
    void step() override;
    void on_alarm(int) override;
    void fresh_start() override;
    Hint idle_hint() override;

    void create_new_rabbit();
    bool can_press() const { return state_ == guessing; }
    void open(obj_rabbit_mini3_basket&);

  private:
    // A round runs from coming to guessing in this order, driven by alarm[0] up to covered and by
    // step() while swapping. A tap then leads to found or, after too many misses, to escaping, and
    // both lead back to coming.
    enum { coming, hidden, covered, swapping, guessing, found, escaping } state_ = coming;
    bool someone_runs_home() const;
    void next_swap();
    void let_escape(obj_rabbit_mini3_basket&);

    AnimationCurve swap_{14, 0.03};
    int pos0_ = 0, pos1_ = 1, swaps_left_ = 0, lose_cnt_ = 0;
    LastingSound sliding_{folder.sound("baskets_are_moving")};
};
const MinigameRoom rm_rabbit_game3{"rm_rabbit_game3", "rabbit", 3, [] { create<obj_controller_rabbit_game3>(0, 0); },
                                   Banner::middle_top};

constexpr Point pen{244, 152}, spots[] = {{360, 460}, {560, 460}, {760, 460}};

void obj_controller_rabbit_game3::create() {
    Base::create();
    // Three rabbits with two steps each make 6: open() counts the find, and the end of the jump
    // into the pen counts the way home.
    max_progress = 2 * rabbits; // each has to be found and to get home
    add_decors(folder, {{"bush_4", {1078, 169}},
                        {"bush_3", {1102.5, 305}},
                        {"bush_2", {-97.5, 184.5}},
                        {"fence_1", {140, 329.5}},
                        {"bush_1", {-104.5, 313.5}}});
    build_pen(pen, false);
    for (int slot = 0; slot < 3; ++slot)
        objs[slot] = ::create<obj_rabbit_mini3_basket>(spots[slot].x, spots[slot].y - lift);
    create_new_rabbit();
    say("rabbit_g3_focus");
}

void obj_controller_rabbit_game3::fresh_start() {
    destroy_all<obj_rabbit_mini3_rabbit>();
    // A hole left over would raise the baskets and send in a rabbit of its own when it has faded.
    destroy_all<obj_rabbit_mini3_hole>();
    for (auto& basket : objs) basket->raise(), basket->forgives = false;
    state_ = coming;
    // The state is coming, so when the alarm goes off on_alarm() sends the first rabbit.
    alarm[0] = 3 * second;
}

// --- a rabbit comes and hides -----------------------------------------------------------------------------------
void obj_controller_rabbit_game3::create_new_rabbit() {
    state_ = coming;
    lose_cnt_ = 0;
    auto& basket = *objs[random_int(0, 2)];
    // The basket hangs 100 above its spot at this time, so the height is taken from the spot and
    // not from the basket.
    const Point hideout{basket.x - 3.5, spots[0].y};
    auto& rabbit =
        ::create<obj_rabbit_mini3_rabbit>(one_in(2) ? view_box().left - 90 : view_box().right + 90, hideout.y);
    // The basket gets its rabbit only on arrival. Until then its step() would not touch the
    // rabbit, which walks in from outside the view in plain sight. The alarm then starts the
    // covering.
    rabbit.walk_to(hideout, 2.5, [this, &rabbit, &basket] {
        rabbit.skeleton().play("basket_hide");
        basket.my_rabbit = rabbit;
        state_ = hidden;
        alarm[0] = 16;
    });
}

void obj_controller_rabbit_game3::on_alarm(int) {
    // Whatever the alarm was set for is put off by a second at a time until the show is over; the
    // state stays as it is, so nothing is skipped.
    if (exists<obj_controller_reward_show>()) { // the child must see where it hides
        alarm[0] = second;
        return;
    }
    if (state_ == coming) return create_new_rabbit();
    if (state_ == hidden) {
        if (someone_runs_home()) { // two things at once are one too many to watch
            alarm[0] = 10;
            return;
        }
        for (auto& basket : objs) basket->lower();
        state_ = covered;
        alarm[0] = 16;
    } else if (state_ == covered) {
        swaps_left_ = swaps;
        next_swap();
    }
}

/// The rabbit under the basket sits there until all others are in the pen.
bool obj_controller_rabbit_game3::someone_runs_home() const {
    // The rabbit that hides has no place in the pen and counts as one, so only a second one means
    // that somebody is still on the way. A rabbit hopping over the fence already has its place but
    // still walks, and counts too.
    int outside = 0;
    for (const auto& rabbit : all<obj_rabbit_mini3_rabbit>()) outside += !rabbit.in_pen || rabbit.walks();
    return outside > 1;
}

// --- the baskets change places ----------------------------------------------------------------------------------
void obj_controller_rabbit_game3::next_swap() {
    // The counter is tested before it goes down: with 4 the first four calls start a swap, and the
    // fifth finds 0 and lets the child guess.
    state_ = swaps_left_-- > 0 ? swapping : guessing;
    if (state_ == guessing) return first<obj_all_help>()->reset_timer();
    pos0_ = random_int(0, 2);
    // Adding 1 or 2 and wrapping round never gives the same slot again. From slot 2, adding 1
    // gives 0 and adding 2 gives 1.
    pos1_ = (pos0_ + random_int(1, 2)) % 3;
    swap_.clear();
}

void obj_controller_rabbit_game3::step() {
    sliding_.play(state_ == swapping);
    const bool all_rest = std::ranges::none_of(objs, [](const auto& basket) { return basket->is_moving(); });
    if (state_ == found && all_rest) { // the child gets to see that the others were empty
        // Looked up before the baskets are raised, so this takes two passes. At the first rest the
        // unopened ones are still down and are only raised now; at the next rest all are open and
        // the next rabbit may come. With three rabbits about, the state stays at found.
        const bool all_open = std::ranges::none_of(objs, [](const auto& basket) { return basket->is_close; });
        for (auto& basket : objs) basket->raise();
        // The next rabbit does not wait until this one is home.
        if (all_open && count<obj_rabbit_mini3_rabbit>() < rabbits) create_new_rabbit();
    }
    if (state_ != swapping) return;
    // At the end the curve is no longer asked: across is exactly 1 and bump 0, so the baskets
    // stand on their spots and no error builds up over the swaps.
    const bool there = at_least(swap_.move(), 1);
    const double across = there ? 1 : swap_.evaluate(0), bump = there ? 0 : 50 * swap_.evaluate(1);
    const Point from = spots[pos0_], to = spots[pos1_];
    // The bump has opposite signs, so the two pass beside each other and not through one another.
    // Since their depth follows y, the one lower on the screen is drawn in front.
    objs[pos0_]->move_to(mix(from, to, across) + Point{0, bump});
    objs[pos1_]->move_to(mix(to, from, across) - Point{0, bump});
    if (!there) return;
    // Slots match the spots again before next_swap() picks the next pair.
    std::swap(objs[pos0_], objs[pos1_]);
    next_swap();
}

// --- the child looks under them ---------------------------------------------------------------------------------
void obj_controller_rabbit_game3::open(obj_rabbit_mini3_basket& basket) {
    basket.raise();
    folder.play_again("basket_is_lifted");
    if (auto* rabbit = basket.my_rabbit.get()) {
        greet(*rabbit);
        state_ = found;
        // From here the basket's step() leaves the rabbit alone, so it can run off and must be
        // made visible here for good.
        basket.my_rabbit = {};
        rabbit->visible = true;
        for (auto& other : objs)
            if (other != &basket) other->forgives = !other->is_close;
        rabbit->run_round_the_baskets();
        return success();
    }
    folder.play_again("nobody_there");
    first<obj_all_help>()->hurry(2 * second);
    // The exchange uses up the forgiveness, so it covers one vain opening, and the miss is not
    // counted then. Otherwise the count goes up: the first miss makes 1 and the game goes on, the
    // second makes 2 and the rabbit escapes.
    if (std::exchange(basket.forgives, false) || ++lose_cnt_ < chances) return;
    for (auto& other : objs)
        if (other->my_rabbit) return let_escape(*other);
}

void obj_controller_rabbit_game3::let_escape(obj_rabbit_mini3_basket& basket) {
    state_ = escaping;
    // The rabbit goes while its basket is still down, so nobody sees it vanish. It also no longer
    // counts towards the three, and another can take its place.
    destroy(*basket.my_rabbit);
    ::create<obj_rabbit_mini3_hole>(basket.x, basket.y + 5, basket.depth + 1);
}

Hint obj_controller_rabbit_game3::idle_hint() {
    for (auto& basket : objs)
        if (can_press() && basket->my_rabbit) return {.from = Spot(*basket, {0, -60})};
    return {};
}

// --- a basket ---------------------------------------------------------------------------------------------------
void obj_rabbit_mini3_basket::create() {
    set_picture(folder.picture("rabbit_mini3_basket_up"));
    xscale = yscale = 0.7;
}

void obj_rabbit_mini3_basket::press() {
    auto& game = *first<obj_controller_rabbit_game3>();
    // A basket that was opened in vain stays up and cannot be tapped again, so one basket cannot
    // cost two misses in a round.
    if (game.can_press() && is_close && !is_moving()) game.open(*this);
}

void obj_rabbit_mini3_basket::step() {
    if (is_moving()) {
        const double before = height_;
        // A fifth of the lift per step, so 20 at a time and five steps for the whole way; the
        // clamp ends it exactly at 0 or 100.
        height_ = std::clamp(height_ + (is_close ? -lift : lift) / 5, 0.0, lift);
        // Only the change in height is added, so y goes from 360 to 460 on the way down and
        // whatever else moved the basket is kept.
        y += before - height_;
        const std::string_view look = same(height_, 0) ? "down" : same(height_, lift) ? "up" : "mid";
        set_picture(folder.picture("rabbit_mini3_basket_{}", look));
    }
    depth = -y;
    if (!my_rabbit) return;
    // This carries the hidden rabbit along while the baskets change places.
    if (is_close) my_rabbit->move_to({x - 4, y});
    my_rabbit->visible = !is_close || is_moving(); // no ear may give it away
}

// --- the rabbit -------------------------------------------------------------------------------------------------
void obj_rabbit_mini3_rabbit::create() {
    set_picture(load_sprite(rabbit_skeleton));
    xscale = yscale = 0.97;
    walk_animation = "o1_jump";
}

void obj_rabbit_mini3_rabbit::step() {
    Base::step();
    // Outside the pen it is one deeper than a basket at the same y, and so is drawn behind it.
    depth = in_pen ? in_pen->depth : 1 - y;
    hopping_.play(walks());
}

void obj_rabbit_mini3_rabbit::run_round_the_baskets() {
    static constexpr Point way[] = {{440, 541}, {640, 550}, {875, 486}, {860, 303}, {480, 266}};
    go_on(get_short_point_path(place(), way));
}

// Walks to the first point and hands the rest to the next call on arrival. When no points are left
// it takes its place in the pen and jumps.
void obj_rabbit_mini3_rabbit::go_on(std::vector<Point> points) {
    if (!points.empty()) {
        const Point next = points.front();
        points.erase(points.begin());
        return walk_to(next, 3, [this, points] { go_on(points); });
    }
    // The place is given before the jump, so the next rabbit to arrive already counts this one and
    // gets the place beside it.
    in_pen = place_in_pen(pen, rabbits_in_pen<obj_rabbit_mini3_rabbit>());
    jump_into_pen(*this, in_pen->at, [] { minigame()->success(); });
}

// --- the hole ---------------------------------------------------------------------------------------------------
void obj_rabbit_mini3_hole::create() {
    set_picture(folder.picture("rabbit_mini3_hole"));
    xscale = yscale = 0.1;
}

void obj_rabbit_mini3_hole::step() {
    // Grows from 0.1 to full size in nine steps. The step that reaches full size raises the
    // baskets and sets the alarm; later ones skip this block, so that happens once.
    if (less(yscale, 1)) {
        xscale = yscale += 0.1;
        if (less(yscale, 1)) return;
        for (auto& basket : all<obj_rabbit_mini3_basket>()) basket.raise(), basket.forgives = false;
        alarm[0] = 40;
    }
    // After the alarm it fades a little each step, and the new rabbit, which also clears the count
    // of misses, is sent only when the hole is gone.
    if (!disapear_ || !obj_disapear(*this, 0.05)) return;
    destroy(*this);
    first<obj_controller_rabbit_game3>()->create_new_rabbit();
}
}
