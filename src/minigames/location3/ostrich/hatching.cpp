// The incubator: the child makes it warm and moist and opens its lid, the eggs crack, and the child frees the chicks.
#include "assets/game_folder.h"
#include "core/buttons.h"
#include "core/navigation.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "engine/particles/particles.h"
#include "engine/world/hits.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/ostrich/mini2/sprites/", "games/ostrich/mini2/sounds/snd_"};
constexpr int chicks = 3, cracks = 3;

void show_banner(bool on) { interstitials.show_banner(on); }

/// The differences between the thermometer and the hygrometer.
struct Dial {
    std::string_view picture, glow, lamp, pointer, button_sound, moving_sound, beeps;
    Point at, lamp_at; // the button's lamp, relative to the gauge
    double goal;       // how far its pointer has to go to the green mark
    double steps_back; // how fast the pointer goes back when a new game begins
    Placement (*pointer_at)(Point gauge, double moved);
};
constexpr Dial thermometer{
    .picture = "incubator_thermometer",
    .glow = "thermometer_lite",
    .lamp = "term_red",
    .pointer = "ter_arrow",
    .button_sound = "temperature_button",
    .moving_sound = "temperature_arrow",
    .beeps = "thermometer_beeps",
    .at = {824, 360},
    .lamp_at = {0, 130},
    .goal = 81,
    .steps_back = 1,
    .pointer_at = [](Point gauge, double moved) -> Placement { // along the leaning scale
        return {gauge.x - 42 + 0.225 * moved, gauge.y - 60 + moved};
    },
};
constexpr Dial hygrometer{
    .picture = "incubator_wet",
    .glow = "wat_lite",
    .lamp = "gidro_red",
    .pointer = "arrow_wet",
    .button_sound = "humidity_button",
    .moving_sound = "humidity_arrow",
    .beeps = "hygrometer_beeps",
    .at = {192, 358},
    .lamp_at = {0, 117},
    .goal = 120,
    .steps_back = 3,
    .pointer_at = [](Point gauge, double moved) -> Placement {
        return {gauge.x, gauge.y, 1, 1, 30 + moved};
    },
};

/// Each tap pushes its pointer toward the green mark. Without taps it sinks back, but never by as much as a tap gave:
/// quick fingers get there soon, and slow ones get there, too.
struct obj_ostrich2_gauge : Object<obj_ostrich2_gauge, obj_btn> {
    void become(const Dial&);
    bool is_completed() const { return state_ == set; }
    double share() const { return moved_ / dial_->goal; }
    void refresh_arrow() { state_ = returning; }
    Point button() const { return place() + dial_->lamp_at; }

    void press() override;
    void step() override;
    void draw() const override;
    bool touchable_in_show() const override { return false; }

  private:
    void move_pointer();
    const Dial* dial_ = nullptr;
    Picture glow_, lamp_, pointer_;
    enum { playing, set, returning } state_ = playing;
    double moved_ = 0, kept_ = 0;
    int impuls_move_ = 0; // steps left of the last push
    double lighting_ = 1;
    std::optional<LastingSound> moving_, beeps_;
};

bool all_gauges_set() {
    for (const auto& gauge : all<obj_ostrich2_gauge>())
        if (!gauge.is_completed()) return false;
    return true;
}

struct obj_ostrich2_inc_front_glass : Object<obj_ostrich2_inc_front_glass, mtObj> {
    bool is_need_up = false;

    void create() override;
    void press() override;
    void step() override;

  private:
    int calls_ = 0; // how often it has wobbled to be opened
};

/// Cracks by itself as soon as the lid is gone, and then waits for a tap.
struct obj_ostrich2_inc_egg : Object<obj_ostrich2_inc_egg, mtObj> {
    int ind = 0, tap = 0; // its number; how many cracks it has
    bool is_hatching = false, is_out = false;

    void become(int number);
    void rest() { alarm[0] = 11; } // until the next crack
    bool is_ready() const { return tap == cracks && !is_hatching; }
    void stir(); // the chick inside feels the touch
    void press() override;
    void on_alarm(int) override;

  private:
    std::string look(std::string_view name) const { return fmt::format(fmt::runtime(name), ind, tap); }
};

/// The machine.
struct obj_ostrich2_inc : Object<obj_ostrich2_inc> {
    void puff();
    void fresh_start();

    void create() override;
    void animation_event(std::string_view, int) override;
    void animation_end(std::string_view, int) override;

  private:
    bool is_anim_used_ = false; // the last puff has come, so the eggs are warm and moist
};

/// Blown out of the machine's pipe and over the eggs.
struct obj_ostrich2_vapour : Object<obj_ostrich2_vapour> {
    void step() override;
    void draw() const override { particles_.draw(); }

  private:
    static constexpr int blows = 30;
    int smoke_ = blows;
    Particles particles_{"particles/ostrich.json"};
};

struct obj_ostrich2_mother_ostrich : Object<obj_ostrich2_mother_ostrich> {
    void create() override;
    void step() override;

  private:
    LastingSound steps_{folder.sound("ostrich_steps")};
};

struct obj_controller_ostrich_game2 : Object<obj_controller_ostrich_game2, obj_parrent_game_controller> {
    void create() override;
    void step() override;
    void fresh_start() override;
    Hint idle_hint() override;

  private:
    LastingSound squeal_{folder.sound("ostriches_squeal")};
};
const MinigameRoom rm_ostrich_game2{"rm_ostrich_game2", "ostrich", 2,
                                    [] { create<obj_controller_ostrich_game2>(0, 0); }, Banner::middle_top};

// --- the scene --------------------------------------------------------------------------------------------------
void obj_controller_ostrich_game2::create() {
    Base::create();
    max_progress = 2 + 1 + chicks; // two gauges, the lid and the chicks
    win_delay = 280;               // time for the mother to come

    add_decors(folder, {{"tube_left", {256, 375}}, {"tube_right", {768, 375}}});
    for (auto& pipe : all<obj_decor>()) pipe.depth = -300; // the pipes come out of the back of the machine
    ::create<obj_ostrich2_inc>(506, 320, -320);
    put_decor(folder.picture("left_right_bolt"), {509, 404}, -900);
    for (const Dial* dial : {&thermometer, &hygrometer})
        ::create<obj_ostrich2_gauge>(dial->at.x, dial->at.y, -400).become(*dial);
    fresh_start();
    say("ostrich_g2_incubator_1");
}

void obj_controller_ostrich_game2::fresh_start() {
    if (exists<obj_ostrich2_mother_ostrich>()) show_banner(true);
    destroy_all<obj_ostrich2_mother_ostrich>();
    destroy_all<obj_ostrich2_inc_front_glass>();
    destroy_all<obj_ostrich2_inc_egg>();
    static constexpr Point nests[chicks] = {{380, 321}, {509, 327}, {638, 321}};
    for (int n = 0; n < chicks; ++n) ::create<obj_ostrich2_inc_egg>(nests[n].x, nests[n].y, -500).become(n);
    ::create<obj_ostrich2_inc_front_glass>(509, 312, -800);
    first<obj_ostrich2_inc>()->fresh_start();
    for (auto& gauge : all<obj_ostrich2_gauge>()) gauge.refresh_arrow();
}

void obj_controller_ostrich_game2::step() {
    bool is_any_out = false;
    for (const auto& egg : all<obj_ostrich2_inc_egg>()) is_any_out |= egg.is_out;
    squeal_.play(is_any_out);
}

Hint obj_controller_ostrich_game2::idle_hint() {
    const obj_ostrich2_gauge* gauge = nullptr; // one after the other, so that the first is soon done
    for (const auto& one : all<obj_ostrich2_gauge>())
        if (!one.is_completed() && (!gauge || one.share() > gauge->share())) gauge = &one;
    if (gauge) return {Hint::double_tap, gauge->button()};
    std::vector<Hint> useful;
    for (auto& egg : all<obj_ostrich2_inc_egg>())
        if (egg.is_ready()) useful.push_back({.from = egg});
    if (useful.empty() && exists<obj_ostrich2_inc_front_glass>())
        return {.from = {first<obj_ostrich2_inc_front_glass>(), {0, -100}}}; // its upper rim
    return useful.empty() ? Hint{} : choose_from(useful);
}

// --- the gauges -------------------------------------------------------------------------------------------------
void obj_ostrich2_gauge::become(const Dial& dial) {
    dial_ = &dial;
    set_picture(folder.picture(dial.picture));
    glow_ = folder.picture(dial.glow), lamp_ = folder.picture(dial.lamp);
    pointer_ = folder.picture(dial.pointer);
    moving_.emplace(folder.sound(dial.moving_sound)), beeps_.emplace(folder.sound(dial.beeps));
    xscale = yscale = 0.8;
    clicks = false;
}

void obj_ostrich2_gauge::press() {
    if (is_completed()) return;
    minigame()->helped();
    Base::press();
    folder.play_again(dial_->button_sound);
    impuls_move_ += 5;
    kept_ += 8;
    if (dial_ == &hygrometer) first<obj_ostrich2_inc>()->puff();
}

void obj_ostrich2_gauge::step() {
    Base::step();
    const double before = moved_;
    move_pointer();
    const bool is_show = exists<obj_controller_reward_show>();
    moving_->play(moved_ != before && !is_show);
    beeps_->play(moved_ < 20 && !is_show);
    lighting_ = is_completed() ? std::max(lighting_ - 0.1, 0.0) : 0.75 + 0.25 * std::cos(world::now() * 0.1);
}

void obj_ostrich2_gauge::move_pointer() {
    if (state_ == set) return;
    if (state_ == returning) {
        moved_ = std::max(moved_ - dial_->steps_back, 0.0);
        if (moved_ > 0) return;
        kept_ = impuls_move_ = 0;
        state_ = playing;
    }
    if (impuls_move_ > 0) {
        --impuls_move_;
        moved_ += 3;
    } else {
        moved_ = std::max(moved_ - 0.1, std::min(moved_, kept_));
    }
    if (moved_ < dial_->goal) return;
    state_ = set;
    minigame()->success();
}

void obj_ostrich2_gauge::draw() const {
    const auto sized = [this](Placement there, double more = 0) {
        there.xscale = xscale + more, there.yscale = yscale + more;
        return there;
    };
    draw_picture(glow_, 0, sized(placement(), 0.1), {white, lighting_});
    draw_self();
    const Point lamp = button();
    draw_picture(lamp_, 0, sized({lamp.x, lamp.y}), {white, is_completed() ? lighting_ : 1});
    draw_picture(pointer_, 0, sized(dial_->pointer_at(place(), moved_)));
}

// --- the machine ------------------------------------------------------------------------------------------------
void obj_ostrich2_inc::create() { set_picture(folder.picture("box")); }
void obj_ostrich2_inc::fresh_start() {
    is_anim_used_ = false;
    skeleton().play("idle_vapour");
}
void obj_ostrich2_inc::puff() {
    if (skeleton().animation() == "idle_vapour") skeleton().play("action_vapour");
}
void obj_ostrich2_inc::animation_end(std::string_view name, int) {
    if (name == "action_vapour") skeleton().play("idle_vapour");
    if (name == "action_vapour_finish") skeleton().play("idle_vapour_finish");
    if (is_anim_used_ || !all_gauges_set()) return;
    is_anim_used_ = true;
    skeleton().play("action_vapour_finish");
    folder.play_again("humidifier_tap");
}
void obj_ostrich2_inc::animation_event(std::string_view, int) {
    folder.play("humidifier_water");
    ::create<obj_ostrich2_vapour>(x, y, -1500);
}
void obj_ostrich2_vapour::step() {
    particles_.step();
    if (smoke_ > 0 && --smoke_ % 2 == 0) {
        const int strength = std::min(blows - smoke_, smoke_) / 3; // it swells and then dies down
        particles_.burst({.type = "vapour", .area = {x - 195, y - 50, x - 70, y - 155}, .shape = Area::line}, strength);
    }
    if (smoke_ == 0 && particles_.count() == 0) destroy(*this);
}

// --- the lid ----------------------------------------------------------------------------------------------------
void obj_ostrich2_inc_front_glass::create() {
    set_picture(folder.picture("front_glass"));
    hit_box = Box{-235, -205, 235, 185}; // the whole machine: where is a lid's handle?
}
void obj_ostrich2_inc_front_glass::press() {
    if (is_need_up) return;
    if (!all_gauges_set()) {
        for (auto& egg : all<obj_ostrich2_inc_egg>())
            if (shows(egg, finger())) return egg.stir();
        return nudge(*this);
    }
    is_need_up = true;
    folder.play_again("opening_the_lid");
    show_banner(false);
    minigame()->success();
}
void obj_ostrich2_inc_front_glass::step() {
    if (!is_need_up) {
        if (!all_gauges_set() || world::now() % (2 * second) != 0) return;
        nudge(*this); // it may be opened now
        if (calls_++ < 2) first<obj_all_help>()->hurry(second);
        return;
    }
    y -= 15;
    if (y > global::view_delta_h - height()) return;
    show_banner(true);
    destroy(*this);
    minigame()->say("ostrich_g2_incubator_2");
    for (auto& egg : all<obj_ostrich2_inc_egg>()) egg.rest();
}

// --- eggs, chicks, and their mother -------------------------------------------------------------------------------
void obj_ostrich2_inc_egg::become(int number) {
    ind = number;
    set_picture(folder.picture("inkubator"));
    xscale = yscale = 0.85;
    skeleton().play(look("idle_egg_{}"));
    has_manners(*this, {.touched = [this] { stir(); }});
}
void obj_ostrich2_inc_egg::stir() {
    nudge(*this);
    sound::set_pitch(global::sm->play_file("calls/chick"), 0.8);
}
void obj_ostrich2_inc_egg::on_alarm(int) {
    folder.play("cracking_eggs");
    play_then(look("action_egg_{}_{}"), [this] {
        skeleton().play(look("idle_egg_{}_{}"));
        if (++tap < cracks) rest();
    });
}
void obj_ostrich2_inc_egg::press() {
    if (!is_ready()) return;
    is_hatching = true;
    folder.play_again("crack_egg_shell");
    play_then(look("action_baby_{}"), [this] {
        skeleton().play(look("idle_baby_{}"));
        is_out = true;
    });
    minigame()->success();
    for (const auto& egg : all<obj_ostrich2_inc_egg>())
        if (!egg.is_hatching) return;
    ::create<obj_ostrich2_mother_ostrich>(view_box().right + 200, 225, -1900);
}

void obj_ostrich2_mother_ostrich::create() {
    set_picture(folder.picture("inkubator"));
    skeleton().play("action_straus_cycle");
    show_banner(false);
}
void obj_ostrich2_mother_ostrich::step() {
    const bool comes = x > 886;
    steps_.play(comes);
    if (comes)
        x -= 5;
    else
        skeleton().keep_playing("idle_straus");
}
}
