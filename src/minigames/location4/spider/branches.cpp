// The branches that the spider passes on its way down, and the animals on them.
#include "assets/game_folder.h"
#include "core/view.h"
#include "engine/world/hits.h"
#include "framework/looks.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"
#include "minigames/location4/spider/descent.h"

namespace {
constexpr GameFolder folder{"games/tesk_4/spider/mini4/"};

/// How far each shape of branch reaches into the room, measured from outside the edge.
constexpr double reaches[] = {341.5, 276};
constexpr double beyond = 208;

struct Striker {
    std::string_view name, skeleton, sound;
    Point strikes_from;
    Point places[2]; // one for each shape of branch
    std::vector<std::string_view> eyes;
    Point gaze; // how far its pupils move
};
const std::vector<Striker> strikers = {
    {"bug", "bug", "stag", {-28, -55}, {{-87, 51}, {-220, -38}}, {"bone30"}, {3, 4}},
    {"scolopendra", "scolopendra", "skalapendara", {-19, -57}, {{-62, 54}, {-205, -36}}, {"bone58", "bone61"}, {3, 4}},
    {"venus_flycatcher", "plant", "flycatcher", {-15, -40}, {{-46, 28}, {-193, -52}}, {}, {}},
};

/// The shapes of the branches on each way down; one pattern is picked at random.
constexpr std::array<std::string_view, 3> patterns = {"01100110111010", "10011001000101", "00101001101100"};

obj_controller_spider_game4& game() { return *static_cast<obj_controller_spider_game4*>(minigame()); }

struct obj_spider_4_enemy_static : Object<obj_spider_4_enemy_static> {
    static constexpr double reach = 210;
    const Striker* kind = nullptr;
    bool bounced = false; // it is striking

    void step() override;
    void answer();
    void animation_event(std::string_view, int) override;
    void pose_ready() override;
    /// Whether a spider that passes at this x comes within its reach.
    bool reaches(double spider_x) const { return std::abs(spider_x - strike_point().x) < reach + 20; }

  private:
    Point strike_point() const { return place() + Point{kind->strikes_from.x * xscale, kind->strikes_from.y}; }
    bool sees(const obj_spider_4&) const;
};

struct obj_spider_4_branch : Object<obj_spider_4_branch> {
    Ref<obj_spider_4_enemy_static> my_animal;

    /// `side` is -1 on the left.
    void grow(int shape, int side, double scale);
    void seat(const Striker&, int shape, int side);
    void end_step() override;
    void leave() {
        if (my_animal) destroy(*my_animal);
        destroy(*this);
    }
};
}

// --- one after the other ----------------------------------------------------------------------------------------
void obj_spider_4_enemy_controller::create() { bras_ = choose_from(patterns); }

void obj_spider_4_enemy_controller::step() {
    if (!game().is_on_the_way() || exists<obj_controller_reward_show>()) return;
    cnt_ += game().spd;
    if (cnt_ <= 0) next_branch();
}

void obj_spider_4_enemy_controller::next_branch() {
    const bool bare = !was_bare_ && one_in(3);
    const int shape = bras_[bra_] - '0';
    const double scale = bare ? random_real(0.8, 1.275) : random_real(1, 1.2);
    auto& branch = ::create<obj_spider_4_branch>(0, view_box().bottom + 200, -1000);
    branch.grow(shape, dir_, scale);
    if (!bare) branch.seat(choose_from(strikers), shape, dir_);
    was_bare_ = bare;
    dir_ = -dir_;

    // The first shape hangs lower, so it needs more room below it.
    constexpr double room_between[2][2] = {{0.9, 1.365}, {0.8, 1.1}};
    bra_ = (bra_ + 1) % bras_.size();
    cnt_ = 350 * room_between[shape][bras_[bra_] - '0'] * std::clamp(scale, 1.025, 1.1);
}

void clear_branches(bool unseen_only) {
    for (auto& branch : all<obj_spider_4_branch>())
        if (!unseen_only || branch.y >= view_box().bottom + 200) branch.leave();
}

Instance* danger_below(const obj_spider_4& spider) {
    for (auto& animal : all<obj_spider_4_enemy_static>())
        if (animal.y < view_box().bottom + 40 && animal.y > spider.y + 200 && animal.reaches(spider.x)) return &animal;
    return nullptr;
}

void answer_from_branch(Point touched) {
    for (auto& animal : all<obj_spider_4_enemy_static>())
        if (shows(animal, touched)) return animal.answer();
}

// --- a branch ---------------------------------------------------------------------------------------------------
void obj_spider_4_branch::grow(int shape, int side, double scale) {
    set_picture(folder.picture("branch_{}", shape));
    const double in = reaches[shape] * scale - beyond;
    x = side < 0 ? in : room_width - in;
    xscale = side * scale;
    yscale = scale;
}

void obj_spider_4_branch::seat(const Striker& kind, int shape, int side) {
    const Point seat = kind.places[shape] * yscale;
    auto& animal = ::create<obj_spider_4_enemy_static>(x + seat.x * side, y + seat.y, -1100);
    animal.kind = &kind;
    animal.set_picture(folder.picture(kind.skeleton));
    animal.skeleton().play("idle");
    animal.xscale = side;
    my_animal = animal;
}

void obj_spider_4_branch::end_step() {
    if (!game().world_moves()) return;
    y += game().spd;
    if (my_animal) my_animal->y += game().spd;
    if (y < global::view_delta_h - 300) leave();
}

// --- an animal --------------------------------------------------------------------------------------------------
bool obj_spider_4_enemy_static::sees(const obj_spider_4& spider) const {
    const Point from = strike_point();
    const double aside = std::max(std::abs(spider.x - from.x) - 5, 0.0); // allows for the width of the spider
    return spider.y <= from.y + 35 && std::hypot(aside, spider.y - from.y) < reach;
}

void obj_spider_4_enemy_static::step() {
    if (bounced || game().play_time == 0 || game().patience > 0 || exists<obj_controller_reward_show>() ||
        !sees(*game().spider))
        return;
    bounced = true;
    folder.play_again("snd_spider_game4_{}", kind->sound);
    play_then("hit", [this] {
        bounced = false;
        skeleton().play("idle");
    });
}

void obj_spider_4_enemy_static::answer() {
    nudge(*this);
    folder.play("snd_spider_game4_{}", kind->sound);
}

void obj_spider_4_enemy_static::animation_event(std::string_view name, int) {
    auto& spider = *game().spider;
    const Point from = strike_point();
    if (name != "hit" || spider.has_landed()) return;
    if (distance(from, spider.place()) >= reach + 10 || spider.y > from.y + 70) return;
    const double away = std::abs(spider.x - from.x);
    const double force = away < 30 ? 2.15 : away < 90 ? 1.75 : away < 135 ? 1.55 : away < 180 ? 1.35 : 1;
    spider.be_struck(xscale < 0 ? -1 : 1, 60 * force);
}

/// Its eyes follow the spider in front of it.
void obj_spider_4_enemy_static::pose_ready() {
    for (const auto eye : kind->eyes) {
        const Point way = game().spider->place() - bone_place(*this, eye);
        if (-way.x * xscale < 30) continue;
        const auto share = [](double units) { return std::clamp(units / 150, -1.0, 1.0); };
        skeleton().shift_bone(eye, -kind->gaze.x * share(std::abs(way.x)), -kind->gaze.y * share(way.y));
    }
}
