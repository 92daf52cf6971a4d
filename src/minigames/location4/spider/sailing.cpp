// Sailing down through the forest: the child steers the spider past the branches until the lawn comes up.
#include "assets/game_folder.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/answers.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"
#include "minigames/location4/spider/descent.h"

#include <cmath>
#include <fmt/format.h>
#include <numbers>

namespace {
constexpr GameFolder folder{"games/tesk_4/spider/mini4/", "games/tesk_4/spider/mini4/snd_spider_game4_"};
constexpr int play_time_max = 35 * second;
constexpr double middle = room_width / 2, left_end = 150, right_end = 874;
constexpr std::string_view leans_left = "move_left", leans_right = "move_right";

obj_controller_spider_game4& game() { return *static_cast<obj_controller_spider_game4*>(minigame()); }

/// Three layers of forest, each an endless strip; the nearer, the faster.
struct obj_spider_4_parallax : Object<obj_spider_4_parallax> {
    static constexpr double high = 1600, slower[] = {1.25, 1.1, 0.75};
    double max_spd = 2;
    struct Layer {
        Picture picture;
        double y;
    };
    std::vector<Layer> layers;

    void create() override {
        for (int n = 0; n < 3; ++n) layers.push_back({folder.picture("bg_{}", n), high / 2 + global::view_delta_h});
    }
    void end_step() override {
        if (!game().world_moves()) return;
        for (int n = 0; Layer & layer : layers) {
            layer.y -= max_spd / slower[n++];
            if (layer.y <= global::view_delta_h - high / 2) layer.y += high;
        }
    }
    void draw() const override {
        for (const Layer& layer : layers)
            for (const double y : {layer.y, layer.y + high})
                if (y - high / 2 < view_box().bottom) draw_picture(layer.picture, 0, {x, y});
    }
};
const MinigameRoom rm_spider_game4{"rm_spider_game4", "spider", 4, [] { create<obj_controller_spider_game4>(0, 0); },
                                   Banner::middle_top};
}

// --- the way down -----------------------------------------------------------------------------------------------
void obj_controller_spider_game4::create() {
    Base::create();
    max_progress = 1;
    auto& hand = *first<obj_all_help>();
    hand.time_for_prompt = second / 2;
    hand.reset_timer();
    init();
    say("spider_g4");
}

void obj_controller_spider_game4::init() {
    destroy_all<obj_spider_4_parallax>();
    destroy_all<obj_spider_4_enemy_controller>();
    destroy_all<obj_spider_4>();
    clear_branches();
    if (lawn_) destroy(*lawn_);

    play_time = play_time_max;
    waits = end_scene_ = false;
    patience = 0;
    spd = -3;
    ::create<obj_spider_4_parallax>(middle, 287.5, 0);
    lawn_ = put_decor(folder.picture("lawn"), {middle, 0}, -1499);
    lawn_->y = view_box().bottom + lawn_->picture().origin().y;
    ::create<obj_spider_4_enemy_controller>(0, 0, -1);
    spider = ::create<obj_spider_4>(middle, 287.5, buttons_depth - 1); // the progress bar hides none of its legs
}

/// The spider stays on its lawn until the celebration of the win covers it.
void obj_controller_spider_game4::fresh_start() {
    alarm[0] = 5.6 * second;
    first<obj_all_help>()->time_for_prompt =
        obj_all_help::patience; // from now on it also points at Next, and must not nag
}

bool obj_controller_spider_game4::world_moves() const {
    return (is_on_the_way() || end_scene_) && !exists<obj_controller_reward_show>();
}

void obj_controller_spider_game4::step() {
    if (exists<obj_controller_reward_show>()) return;
    if (end_scene_) return arrive();
    patience = std::max(patience - 1, 0);
    if (!is_on_the_way()) return;
    const double before = global::progress;
    global::progress = 1 - double(--play_time) / play_time_max;
    praise_at(before, global::progress);
    if (play_time == 0) time_is_up();
}

void obj_controller_spider_game4::praise_at(double before, double now) const {
    const auto say_one = [](int number) {
        global::sm->play_file(fmt::format("gc_inspiration_{}", number), {.voice = true});
    };
    for (const double share : {0.25, 0.4, 0.6, 0.75})
        if (less(before, share) && at_least(now, share)) say_one(one_in(2) ? random_int(1, 4) : random_int(8, 10));
    if (at_least(now, 1)) say_one(random_int(5, 7));
}

void obj_controller_spider_game4::time_is_up() {
    global::lvl_restart_delay = 6 * second; // it lands and dances a little
    spd = -4.5;
    end_scene_ = true;
    spider->let_drift();
    first<obj_all_help>()->cancel();
    clear_branches(true);
}

void obj_controller_spider_game4::arrive() {
    const double rest = view_box().bottom - lawn_->picture().origin().y;
    lawn_->y = std::max(lawn_->y + spd, rest);
    if (lawn_->y > rest) return;
    end_scene_ = false;
    spider->land_on(*lawn_);
}

void obj_controller_spider_game4::key(input::Key key) {
    if (developer_key(key) == ' ' && play_time > 100) play_time = 100;
}

/// Shows the way past the animal below, once for each. Everything waits meanwhile, so that the child can copy the hand.
Hint obj_controller_spider_game4::idle_hint() {
    Instance* danger = is_on_the_way() && !spider->is_held() ? danger_below(*spider) : nullptr;
    if (!danger || danger == warned_of_.get()) {
        first<obj_all_help>()->hurry(1);
        return {};
    }
    warned_of_ = *danger;
    patience = 3 * second;
    return {.gesture = Hint::hold, .from = Point{danger->x < middle ? middle + 320 : middle - 320, 427.5}};
}

// --- the spider -------------------------------------------------------------------------------------------------
void obj_spider_4::create() {
    set_picture(folder.picture("spider"));
    spr_arrow_ = folder.picture("arrow");
    for (const auto from : {std::string_view("idle"), leans_left, leans_right})
        for (const auto to : {std::string_view("idle"), leans_left, leans_right})
            if (from != to) skeleton().set_mix(from, to, 0.5);
    mt_global = true;
    has_manners(*this, {});
}

void obj_spider_4::global_press() {
    if (is_on_frame_button(finger())) return;
    answer_from_branch(finger());
    if (state_ == struck) { // the arrow answers all the same
        (finger().x < middle ? l_sc_ : r_sc_) = 1.2 * rest_scale;
        play_click();
    }
    if (state_ != sailing) return;
    mouse_down_ = true;
    steers_on_ = 16;
    game().patience = 0;
    first<obj_all_help>()->cancel();
}

void obj_spider_4::global_release() {
    if (steers_on_ == 0) mouse_down_ = false;
}

void obj_spider_4::step() {
    if (steers_on_ > 0 && --steers_on_ == 0) mouse_down_ = mouse_down_ && is_held();
    const int side = !mouse_down_ || same(mt_mouse_x, middle) ? 0 : mt_mouse_x < middle ? -1 : 1;
    if (state_ == sailing) {
        spd_ = mouse_down_ ? std::min(spd_ + 0.75, 10.0) : std::max(spd_ - 2.5, 0.0);
        if (side) steer(side);
    }
    if (!mouse_down_) sound::stop(fly_);
    unsteered_ = mouse_down_ || state_ != sailing || game().patience > 0 ? 0 : unsteered_ + 1;
    const auto grow = [&](double& scale, bool pressed) {
        if (state_ == drifting || state_ == landing)
            scale = std::max(scale - 0.15, 0.0);
        else
            scale = pressed ? std::min(scale * 1.05, 1.2 * rest_scale) : std::max(scale / 1.1, rest_scale);
    };
    grow(l_sc_, side < 0);
    grow(r_sc_, side > 0);
    if (state_ == drifting) x = mix(x, std::clamp(x, 330.0, 690.0), 0.04); // no flowers will hide it on the lawn
    if (state_ == landing) drop();
}

/// When it changes sides after a long stretch, it starts from rest.
void obj_spider_4::steer(int side) {
    if (one_edge_counter_ * side > second / 2)
        spd_ = one_edge_counter_ = 0;
    else
        one_edge_counter_ -= side;
    const double before = x;
    x = std::clamp(x + side * spd_, left_end, right_end);
    const auto lean = side < 0 ? leans_left : leans_right;
    if (x == before || skeleton().animation() == lean) return;
    skeleton().play(lean);
    sound::stop(fly_);
    fly_ = folder.play_again("fly");
}

void obj_spider_4::animation_end(std::string_view name, int) {
    const bool leans = name == leans_left || name == leans_right;
    if (leans && (!mouse_down_ || x == xprevious)) skeleton().play("idle");
}

void obj_spider_4::be_struck(int dir, double push) {
    mouse_down_ = false;
    xscale = dir;
    x -= dir * push;
    if (state_ == sailing) state_ = struck;
    game().waits = game().play_time > 0;
    play_then(choose({"hit_0", "hit_1"}), [this] { recover(); });
}
void obj_spider_4::recover() {
    if (state_ == struck) state_ = sailing;
    xscale = 1;
    game().waits = false;
    skeleton().play("idle");
}

void obj_spider_4::let_drift() {
    state_ = drifting;
    mouse_down_ = false;
    skeleton().keep_playing("idle");
}

void obj_spider_4::land_on(const Instance& lawn) {
    state_ = landing;
    depth = buttons_depth + 1; // behind the picture of the won level
    xscale = 1;
    ty_ = lawn.y + 150;
    skeleton().hold_at_end(true);
    skeleton().play("down");
    folder.play_again("down");
}
void obj_spider_4::drop() {
    thread_ *= 0.75;
    skeleton().set_slot_color("web", white, thread_);
    y = std::min(y + to_lawn_spd_, ty_);
    to_lawn_spd_ *= 1.15;
}

void obj_spider_4::draw() const {
    draw_self();
    // The arrows beckon to a child that leaves the spider alone, one after the other.
    const auto beckon = [this](int turn) {
        const int beat = unsteered_ / second - 2;
        const double part = double(unsteered_ % second) / second;
        return beat >= 0 && beat % 2 == turn ? 1 + 0.3 * std::sin(part * std::numbers::pi) : 1;
    };
    const double left = l_sc_ * beckon(0), right = r_sc_ * beckon(1);
    draw_picture(spr_arrow_, 0, {192, 431.25, -left, left});
    draw_picture(spr_arrow_, 0, {832, 431.25, right, right});
}
