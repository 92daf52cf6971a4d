// Catching larvae: they crawl past below, and a tap makes the swinging spider drop down on its thread. If a larva is
// touched that is not far aside, it drops there.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/cloud.h"
#include "framework/controller.h"
#include "framework/curves.h"
#include "framework/help_hand.h"
#include "framework/props.h"

namespace {
constexpr GameFolder folder{"games/tesk_4/spider/mini2/", "games/tesk_4/spider/mini2/snd_spider_game2_"};
constexpr double reach = 90;
constexpr double drop = 250, drop_speed = 8.53; // in units, and in units per step
constexpr double larva_size = 1.5;
constexpr double beside = 160; // how far its thought is from the spider

/// Crawls across the screen for ever. Once caught, it is gone until it starts over from the edge.
struct obj_spider_2_larva : Object<obj_spider_2_larva> {
    double spd = 1.5; // in units per step; negative to the left

    void be_snatched() { pulled_ = 0; }
    bool is_free() const { return visible && pulled_ == 1; }

    void create() override { set_picture(folder.picture("larva")); }
    void step() override;

  private:
    void come_to_the_spider();
    double pulled_ = 1; // 0 where it was crawling, 1 in the spider's arms
    Point from_;
};

struct obj_spider_2 : Object<obj_spider_2, mtObj> {
    /// Whether there will be a larva below it if it drops right now.
    bool would_catch() const;
    bool is_swinging() const { return state_ == swinging; }

    void create() override;
    void global_press() override;
    void step() override;
    void draw() const override;

  private:
    void swing();
    void let_down(Point there);
    Point aim();
    void snatch();
    void climb(std::string_view first, std::string_view then);
    void arrive();
    void throw_away();

    enum { swinging, dropping, climbing, throwing } state_ = swinging;
    enum Channel { down, across, up };
    void set_off(Point to, Channel, double units_a_step);

    int direct_ = choose({-1, 1});
    bool catched_ = false;
    AnimationCurve curve_{6};
    Channel channel_ = across;
    Point from_, to_;
    Picture thread_ = load_sprite("sprites/spr_spiderweb.png");
};

struct obj_controller_spider_game2 : Object<obj_controller_spider_game2, obj_parrent_game_controller> {
    Ref<obj_spider_2> spider;
    Ref<obj_games_cloud> thought;
    int patience = 0; // steps for which everything holds still, so that the child can copy the hand at leisure

    void create() override {
        Base::create();
        max_progress = 10;
        send_larvae();
        put_decor(folder.picture("spider_web"), {512, 0}, -100);
        spider = ::create<obj_spider_2>(512, 165, -1000);
        thought = ::create<obj_games_cloud>(0, 0);
        thought->my_target = spider.get();
        thought->offset_x = beside, thought->offset_y = -70;
        thought->xscale = 0.6, thought->yscale = 0.7;
        leaves(-1), leaves(1);
        say("spider_g2");
    }

    /// The spider thinks of a larva whenever it can catch one.
    void step() override {
        Base::step();
        patience = std::max(patience - 1, 0);
        const double inward = spider->x < room_width / 2 ? beside : -beside; // keeps it clear of the Home button
        thought->offset_x = mix(thought->offset_x, inward, 0.08);
        thought->xscale = std::copysign(0.6, thought->offset_x); // its puffs lead to the spider
        if (spider->is_swinging())
            thought->show({folder.picture("wish")});
        else
            thought->hide();
    }

    /// The larvae come out of a bush at one edge and go into one at the other, clear of the progress bar.
    static void leaves(int side) {
        const Box view = view_box();
        auto& bush = put_decor(folder.picture("leaves"), {side < 0 ? view.left : view.right, 410}, -950);
        bush.xscale = -side;
    }

    /// In two lanes, alternating: one to the right, and a higher one to the left. The first of each are already there.
    void send_larvae() {
        const Box view = view_box();
        // 221.25, though they are 231.25 apart: one larva too many is better than a gap.
        int number = int(std::ceil(view.right / 221.25)) + 2;
        number += number % 2;
        for (int n = 0, way = choose({-1, 1}); n < number; ++n, way = -way) {
            const double outside = 70 + 231.25 * (n - 2);
            auto& larva = ::create<obj_spider_2_larva>(way > 0 ? view.left - outside : view.right + outside,
                                                       410 + 50 * way, -900);
            larva.spd *= way;
            larva.xscale = way * larva_size;
            larva.yscale = larva_size;
            larva.skeleton().set_frame(random_int(0, larva.skeleton().frames() - 1));
        }
    }

    /// The hand shows when to tap; any place will do.
    Hint idle_hint() override {
        if (spider->is_swinging() && spider->would_catch()) {
            patience = 4 * second;
            return {.from = Point{512, 287.5}};
        }
        first<obj_all_help>()->hurry(1);
        return {};
    }
};
const MinigameRoom rm_spider_game2{"rm_spider_game2", "spider", 2, [] { create<obj_controller_spider_game2>(0, 0); },
                                   Banner::middle_bottom};

obj_controller_spider_game2& game() { return *static_cast<obj_controller_spider_game2*>(minigame()); }

/// Once it is there, the spider's own picture shows it.
void obj_spider_2_larva::come_to_the_spider() {
    constexpr Point arms{0, 56};
    constexpr double held = 1.08; // as large as the spider's own picture shows it
    if (pulled_ == 0) from_ = place();
    pulled_ = std::min(pulled_ + 1.0 / 15, 1.0); // takes as long as the spider's grab
    move_to(mix(from_, game().spider->place() + arms, pulled_));
    yscale = mix(larva_size, held, pulled_);
    xscale = std::copysign(yscale, spd);
    depth = pulled_ < 1 ? game().spider->depth - 1 : -900;
    if (pulled_ < 1) return;
    visible = false;
    yscale = larva_size;
    xscale = std::copysign(larva_size, spd);
    y = from_.y;
}

void obj_spider_2_larva::step() {
    constexpr double apart = 462.5;
    if (pulled_ < 1) return come_to_the_spider();
    if (game().patience > 0) return;
    x += spd;
    const Box view = view_box();
    const bool left = spd > 0 ? x - 100 > view.right : x + 100 < view.left;
    if (!left) return;
    const auto farther = [this](double a, double b) { return spd > 0 ? std::min(a, b) : std::max(a, b); };
    double last = x;
    for (const auto& other : all<obj_spider_2_larva>()) last = farther(last, other.x);
    x = last - std::copysign(apart, spd);
    visible = true;
}

// --- the spider -------------------------------------------------------------------------------------------------
void obj_spider_2::create() {
    set_picture(folder.picture("spider_scald"));
    skeleton().set_mix("catches_and_up", "throw", 0.25);
    mt_global = true;
    swing();
}

bool obj_spider_2::would_catch() const {
    for (const auto& larva : all<obj_spider_2_larva>())
        if (larva.visible && std::abs(larva.x + larva.spd * drop / drop_speed - x) < reach / 3) return true;
    return false;
}

void obj_spider_2::set_off(Point there, Channel way, double units_a_step) {
    from_ = place();
    to_ = there;
    channel_ = way;
    curve_.clear();
    curve_.curv_spd = units_a_step / std::max(distance(from_, to_), units_a_step);
}

void obj_spider_2::step() {
    const bool waits = state_ == swinging && game().patience > 0;
    const double lean = state_ == swinging && !waits ? -12 * direct_ : 0;
    angle = mix(angle, lean, state_ == swinging ? 0.1 : 0.3);
    if (state_ == throwing || waits) return;
    curve_.move();
    move_to(mix(from_, to_, curve_.evaluate(channel_)));
    if (at_least(curve_.curv_pos, 1)) arrive();
}

void obj_spider_2::arrive() {
    if (state_ == dropping) return snatch();
    if (state_ == climbing && catched_) return throw_away();
    if (state_ == swinging) direct_ = -direct_;
    swing();
}

void obj_spider_2::swing() {
    state_ = swinging;
    skeleton().keep_playing("idle");
    const Box view = view_box();
    // Clear of the gift on the right and of the progress bar on the left.
    set_off({direct_ > 0 ? view.right - 300 : view.left + 210, ystart}, across, 2.44);
}

void obj_spider_2::global_press() {
    if (state_ != swinging || is_on_frame_button(finger())) return;
    first<obj_all_help>()->cancel();
    game().patience = 0;
    let_down(aim());
}

/// Where it will meet the touched larva. One that is too far away only wobbles.
Point obj_spider_2::aim() {
    constexpr double farthest = 280;
    const Point below = place() + Point{0, drop};
    const auto near = nearest_first<obj_spider_2_larva>(
        finger(), [&](auto& larva) { return larva.is_free() && larva.bounds().has(finger()); });
    if (near.empty()) return below;
    auto& larva = *near.front();
    const double there = larva.x + larva.spd * distance(place(), {larva.x, below.y}) / drop_speed;
    if (std::abs(there - x) < farthest) return {there, below.y};
    nudge(larva);
    return below;
}

void obj_spider_2::let_down(Point there) {
    state_ = dropping;
    skeleton().play("down");
    folder.play_again("down");
    set_off(there, down, drop_speed);
}

void obj_spider_2::snatch() {
    const auto near = nearest_first<obj_spider_2_larva>(place(), [](auto& larva) { return larva.visible; });
    catched_ = !near.empty() && distance(near.front()->place(), place()) < reach;
    if (catched_) near.front()->be_snatched();
    folder.play_again(catched_ ? "catch" : "miss");
    if (catched_)
        climb("catch", "catches_and_up");
    else
        climb("failure", "miss_and_up");
}

void obj_spider_2::climb(std::string_view first, std::string_view then) {
    state_ = climbing;
    set_off({x, ystart}, up, 5);
    play_then(first, [this, then] { skeleton().play(then); });
}

void obj_spider_2::throw_away() {
    state_ = throwing;
    catched_ = false;
    minigame()->success();
    play_then("throw", [this] { swing(); });
}

void obj_spider_2::draw() const {
    for (double y_up = y - 10; y_up > global::view_delta_h - 10; y_up -= thread_.width())
        draw_picture(thread_, 0, {x, y_up - thread_.width() / 2, 1, 0.2, 90});
    draw_self();
}
}
