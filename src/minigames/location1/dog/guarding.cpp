// Rabbits are after the carrots. The child sends the dog to bark them away.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/claims.h"
#include "framework/controller.h"
#include "framework/help_hand.h"
#include "framework/looks.h"
#include "minigames/location1/dog/dog.h"

namespace {
struct obj_carrot : Object<obj_carrot> {
    bool is_loose() const; // too late to save it

    void create() override;
    void step() override;
    void pull();
    void stay() { skeleton().keep_playing("idle"); } // the rabbit let go of it in time
    void destroyed() override;
};

/// What a pulled carrot leaves behind.
struct obj_carrot_hole : Object<obj_carrot_hole> {
    void create() override;
    void step() override {
        if (obj_disapear(*this, 0.01)) destroy(*this);
    }
};

/// Hides until its turn, comes for a carrot, pulls it out and takes it home, unless the dog barks.
struct obj_rabbit : Object<obj_rabbit, mtObj> {
    enum class State { home, coming, pulling, carrying, fleeing };
    State state = State::home;
    Ref<obj_carrot> carrot;

    bool is_out() const { return state != State::home; }
    /// Whether the dog can still keep it from its carrot.
    bool is_after_carrot() const { return state == State::coming || state == State::pulling; }
    void go_for(obj_carrot&);
    void scare();

    void create() override;
    void step() override;
    void press() override;

  private:
    void hop_to(Point, double speed);
    void arrive();
    void carry_home();
    Flight way_;
};

/// Rabbits watching from behind a bush. They duck at a bark and soon peep out again, until the others set out.
struct obj_peeping_rabbits : Object<obj_peeping_rabbits, obj_decor> {
    void duck();
    void set_out() { duck(), alarm[0] = -1; }
    void on_alarm(int) override;
    bool peep() const { return skeleton().animation() == "idle"; }
    void create() override;
};

/// Runs to where the child taps, or after a rabbit, and barks there.
struct obj_guard_dog : Object<obj_guard_dog, obj_dog> {
    void chase(obj_rabbit&);

    /// Stops and looks sternly at them for so many steps.
    void watch(const Instance&, int steps);

    void create() override;
    void step() override;
    void global_press() override;

  private:
    void bark_there();
    Ref<obj_rabbit> current_rabbit_;
};

struct obj_controller_dog_game1 : Object<obj_controller_dog_game1, obj_parrent_game_controller> {
    static constexpr int max_rabbits_on_screen = 3;

    void create() override {
        Base::create();
        max_progress = 7;
        show_shrub(-2);
        ::create<obj_guard_dog>(598 + random_int(-8, 8), 554 + random_int(-4, 4)); // between carrots and rabbits
        const Box view = view_box();
        const double wide = view.width(), high = view.height();
        for (int n = 0; n < 3; ++n) {
            // On the left they start further down: 0.4 of the width, not of the height.
            ::create<obj_rabbit>(view.left - 0.15 * wide, random_int(0.4 * wide, high));
            ::create<obj_rabbit>(random_int(0, view.right), 1.25 * high);
            ::create<obj_rabbit>(view.right + 0.15 * wide, random_int(0.4 * high, high));
        }
        const auto& onlookers = ::create<obj_peeping_rabbits>(912, 540);
        plant();
        alarm[0] = say("g1_dog_carrrot", 2 * second);
        first<obj_guard_dog>()->watch(onlookers, alarm[0]);
    }

    /// The child has heard what to do, so the first rabbits set out.
    void on_alarm(int) override {
        first<obj_peeping_rabbits>()->set_out();
        first<obj_all_help>()->cancel(); // the hand may be pointing at the onlookers
        send_rabbits();
    }

    void send_rabbits() {
        int out = 0;
        for (auto& rabbit : all<obj_rabbit>()) out += rabbit.is_out();
        while (out++ < max_rabbits_on_screen) send_rabbit();
    }

    Hint idle_hint() override {
        auto& onlookers = *first<obj_peeping_rabbits>();
        if (onlookers.peep()) return {.from = Spot(onlookers, {-40, -110})}; // a bark makes them duck
        Box view = view_box().grown(-80);
        view.left += 50; // beside the progress bar
        const auto seen = nearest_first<obj_rabbit>(
            room_middle, [&](auto& rabbit) { return rabbit.is_after_carrot() && view.has(rabbit.bounds().middle()); });
        return seen.empty() ? Hint{} : Hint{.from = Spot(seen.front(), {0, -40})};
    }

  private:
    void plant() {
        for (int row = 0; row < 3; ++row)
            for (int column = 0; column < 4; ++column)
                ::create<obj_carrot>(room_width / 3.6 + 160 * column, 222 + 100 * row);
    }
    void send_rabbit() {
        if (!exists<obj_carrot>()) return plant();
        std::vector<obj_rabbit*> rabbits;
        std::vector<obj_carrot*> carrots;
        for (auto& rabbit : all<obj_rabbit>())
            if (!rabbit.is_out()) rabbits.push_back(&rabbit);
        for (auto& carrot : all<obj_carrot>())
            if (is_free(carrot, &obj_rabbit::carrot)) carrots.push_back(&carrot);
        if (!rabbits.empty() && !carrots.empty()) choose_from(rabbits)->go_for(*choose_from(carrots));
    }
};
const MinigameRoom rm_dog_game1{"rm_dog_game1", "dog", 1, [] { create<obj_controller_dog_game1>(0, 0); }};

// --- carrots ----------------------------------------------------------------------------------------------------
void obj_carrot::create() {
    set_picture(load_sprite("games/dog/mini1/sprites/carrot.json"));
    alpha = 0;
    depth = -y;
}
void obj_carrot::step() { appear_obj(*this); }
void obj_carrot::pull() {
    play_then("action", [this] { destroy(*this); });
}
bool obj_carrot::is_loose() const { return skeleton().animation() == "action" && skeleton().frame() > 60; }
void obj_carrot::destroyed() { ::create<obj_carrot_hole>(x, y, depth + 1); }

void obj_carrot_hole::create() {
    set_picture(load_sprite("games/dog/mini1/sprites/carrot.json"));
    skeleton().play("idle_empty");
}

// --- rabbits ----------------------------------------------------------------------------------------------------
void obj_rabbit::create() {
    set_picture(load_sprite("games/dog/mini1/sprites/rabbit.json"));
    xscale = yscale = 0.9;
}

void obj_rabbit::go_for(obj_carrot& one) {
    carrot = one;
    state = State::coming;
    // The rabbit stops beside the carrot, which stays visible.
    hop_to(one.place() + Point{x >= one.x ? 44.0 : -44.0, y >= one.y ? 12.0 : -12.0}, 1);
}

void obj_rabbit::hop_to(Point to, double speed) {
    right_anim(*this, state == State::carrying ? "o1_jump_carrot" : "o1_jump");
    skeleton().speed = state == State::fleeing ? 1.3 : 1;
    turn(*this, to);
    way_.start(place(), to, speed, [this] { arrive(); });
}

void obj_rabbit::step() {
    depth = -y;
    if (way_.running()) global::sm->play_file("game/snd_dog_mini1_rabbit_jump");
    way_.step(*this);
    if (state == State::pulling && !carrot) carry_home();
}

void obj_rabbit::arrive() {
    if (state != State::coming) {
        state = State::home;
        right_anim(*this, "o1_idle");
        static_cast<obj_controller_dog_game1*>(minigame())->send_rabbits();
        return;
    }
    state = State::pulling;
    right_anim(*this, "o1_kopat");
    global::sm->play_file("game/snd_dog_mini1_take_carrot");
    carrot->pull();
}
void obj_rabbit::carry_home() {
    state = State::carrying;
    hop_to({xstart, ystart}, 1);
}

void obj_rabbit::scare() {
    if (!is_out() || state == State::fleeing) return;
    const bool came_in_time = is_after_carrot() && carrot && !carrot->is_loose();
    if (carrot) {
        if (came_in_time)
            carrot->stay();
        else
            destroy(*carrot);
    }
    carrot = {};
    state = State::fleeing;
    hop_to({xstart, ystart}, 2);
    global::sm->play_file("game/snd_dog_mini1_away");
    if (came_in_time) minigame()->success();
}

void obj_peeping_rabbits::create() {
    set_picture(load_sprite("games/dog/mini1/sprites/peeping_rabbits.json"));
    skeleton().play("idle");
    alpha = 0;
    depth = -y;
}
void obj_peeping_rabbits::duck() {
    if (!peep()) return;
    skeleton().hold_at_end(true);
    skeleton().play("action");
    alarm[0] = 1.5 * second;
}
void obj_peeping_rabbits::on_alarm(int) {
    skeleton().hold_at_end(false);
    skeleton().play("idle");
}

void obj_rabbit::press() {
    if (is_after_carrot()) minigame()->helped(); // the dog is on its way
    first<obj_guard_dog>()->chase(*this);
}

// --- the dog ----------------------------------------------------------------------------------------------------
void obj_guard_dog::create() {
    Base::create();
    mt_enable = mt_global = true;
    hit_box = Box{}; // it hears every touch, and takes none from the rabbit behind it
}

void obj_guard_dog::watch(const Instance& who, int steps) {
    rest(steps);
    set_picture(way_.front);
    face(who.place());
    skeleton().keep_playing("Guard");
}

void obj_guard_dog::chase(obj_rabbit& rabbit) {
    current_rabbit_ = rabbit;
    const Point beside = rabbit.place() + Point{x > rabbit.x ? 110.0 : -110.0, 0};
    run_to(beside, [this] { bark_there(); });
}
void obj_guard_dog::bark_there() {
    rest(second);
    bark();
    if (!current_rabbit_) return;
    face(current_rabbit_->place());
    current_rabbit_->scare();
    current_rabbit_ = {};
}

void obj_guard_dog::step() {
    Base::step();
    if (current_rabbit_) {
        if (view_box().touches(current_rabbit_->bounds())) {
            chase(*current_rabbit_);
        } else {
            current_rabbit_ = {};
            wander();
        }
    }
    if (!barks()) return;
    auto& onlookers = *first<obj_peeping_rabbits>();
    if (distance(place(), onlookers.place()) < 200) onlookers.duck();
    for (auto& rabbit : all<obj_rabbit>())
        if (touches(rabbit.bounds(), place() - Point{0, 40}, 110)) rabbit.scare();
}

void obj_guard_dog::global_press() {
    if (is_on_frame_button(finger())) return;
    if (current_rabbit_) wander();
    current_rabbit_ = {};
    const Box ground{0.1 * room_width, 189 + top_banner_height(), 0.9 * room_width, 0.9 * room_height};
    if (!ground.has(finger())) return;
    first<obj_all_help>()->cancel();
    run_to(finger(), [this] { bark_there(); });
}
}
