// Knitting: each ball of yarn becomes the part of the garment that has its colour.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/props.h"
#include "minigames/location2/sheep/sheep.h"

namespace {
constexpr Box board{290, 138, 734, 510}; // yarn can be put anywhere on it

struct Part {
    std::string_view name, color;
    int side = 0; // -1 left, 1 right: where one colour knits two parts
    double depth = 31;
};
struct Garment {
    int pose; // of the silhouette; the next one is the finished garment
    std::vector<Part> parts;
};
const Garment garments[] = {
    {0, // sweater
     {{"sweater_bot", "purple", 0, 31},
      {"sweater_mid", "yellow", 0, 32},
      {"sweater_top", "blue1", 0, 33},
      {"sweater_hand_l", "orange", -1, 34},
      {"sweater_hand_r", "orange", 1, 34}}},
    {4, // gloves
     {{"gloves_bot_r", "blue2", 1, 31},
      {"gloves_main_r", "red", 1, 32},
      {"gloves_bot_l", "blue2", -1, 31},
      {"gloves_main_l", "red", -1, 32}}},
    {6, // socks
     {{"socks_top_r", "green", 1, 31},
      {"socks_top_l", "green", -1, 31},
      {"socks_mid_l", "yellow", -1, 32},
      {"socks_mid_r", "yellow", 1, 32},
      {"socks_red_r", "red", 1, 31},
      {"socks_red_l", "red", -1, 31}}},
    {2, // cap
     {{"cap_bubon", "pink", 0, 31}, {"cap_mid", "green", 0, 32}, {"cap_bot", "blue3", 0, 31}}},
};

/// The garment to be knitted, in grey. Once it is done it shows its colours.
struct obj_siluete : Object<obj_siluete> {
    int pose = 0;

    void show(int number);
    void create() override;
    void step() override { appear_obj(*this); }
};

struct obj_thread : Object<obj_thread, obj_dragable> { // a ball of yarn
    std::string_view color;

    void create() override;
    void step() override;
    void pressed() override { waits_ = false; }
    bool released() override;

  private:
    void be_knitted(const Part&);
    bool waits_ = false; // on the garment, until the needles are free
};

/// A part of the garment, knitted row by row.
struct obj_clothes : Object<obj_clothes> {
    const Part* part = nullptr;
    bool end_f = false; // it is finished

    void knit(const Part&);
    void step() override { sound_.play(!end_f); }

  private:
    void finish();
    LastingSound sound_{"game/tesk_2/sheep/vyazanie/spikes_action"};
};

struct obj_spikes : Object<obj_spikes> { // two needles at the last row, in front of all parts
    Ref<obj_clothes> knitted;

    void create() override { alpha = 0; }
    void step() override {
        if (knitted && !knitted->end_f)
            appear_obj(*this);
        else
            destroy(*this);
    }
    void draw() const override;

  private:
    Picture left_ = load_sprite("sprites/obj_spikes_1.png"), right_ = load_sprite("sprites/obj_spikes_2.png");
};

struct obj_controller_sheep_game5 : Object<obj_controller_sheep_game5, obj_parrent_game_controller> {
    int cloth = -1; // which garment
    Ref<obj_siluete> silhouette;

    void create() override {
        Base::create();
        max_progress = 18;
        ::create<obj_watching_sheep>(206, 512, buttons_depth + 48);
        next_garment();
        say("sheep_g5");
    }
    void fresh_start() override { next_garment(); }
    void on_alarm(int) override {
        if (!level_done()) next_garment();
    }

    void next_garment();
    /// The part that this yarn knits when it is dropped there; null if that is done already.
    const Part* part_for(std::string_view color, Point put) const;
    bool is_knitting() const;
    Hint idle_hint() override;
};
const MinigameRoom rm_sheep_game5{"rm_sheep_game5", "sheep", 5, [] { create<obj_controller_sheep_game5>(0, 0); }};

obj_controller_sheep_game5& game() { return *first<obj_controller_sheep_game5>(); }

void obj_controller_sheep_game5::next_garment() {
    alarm[0] = -1;
    destroy_all<obj_clothes>();
    destroy_all<obj_siluete>();
    destroy_all<obj_thread>();
    cloth = (cloth + 1) % int(std::size(garments));
    const Garment& garment = garments[cloth];
    silhouette = ::create<obj_siluete>(room_width / 2, room_height / 2 + 50, buttons_depth + 50);
    silhouette->show(garment.pose);

    std::vector<std::string_view> colors;
    for (const auto& part : garment.parts) colors.push_back(part.color);
    shuffle(colors);
    for (int n = 0; n < int(colors.size()); ++n) { // a zigzag down the right side
        const Point place{0.9 * room_width - (n % 2 ? 0 : 45), 0.3 * room_height + 45 * n};
        auto& thread = ::create<obj_thread>(place.x, place.y, buttons_depth + 20 + n);
        thread.color = colors[n];
        thread.set_picture(load_sprite("sprites/spr_sheep_mini5_kthread_" + std::string(colors[n]) + ".png"));
    }
}

const Part* obj_controller_sheep_game5::part_for(std::string_view color, Point put) const {
    const int side = put.x > silhouette->x ? 1 : -1;
    for (const auto& part : garments[cloth].parts) {
        if (part.color != color || (part.side && part.side != side)) continue;
        for (const auto& there : all<obj_clothes>())
            if (there.part == &part) return nullptr;
        return &part;
    }
    return nullptr;
}
bool obj_controller_sheep_game5::is_knitting() const {
    for (const auto& part : all<obj_clothes>())
        if (!part.end_f) return true;
    return false;
}

Hint obj_controller_sheep_game5::idle_hint() {
    auto* thread = touched_one<obj_thread>();
    if (!thread) thread = any_one<obj_thread>();
    if (!thread || is_knitting()) return {};
    const Point middle = silhouette->place();
    for (const Point there : {middle - Point{60, 0}, middle + Point{60, 0}})
        if (part_for(thread->color, there))
            return {.gesture = Hint::drag, .from = *thread, .to = there, .carries = true};
    return {};
}

void obj_siluete::create() {
    set_picture(load_sprite("games/tesk_2/sheep/mini5/vyazanie_idle.json"));
    alpha = 0;
}
void obj_siluete::show(int number) {
    pose = number;
    skeleton().play("idle_" + std::to_string(number));
}

// --- yarn -------------------------------------------------------------------------------------------------------
void obj_thread::create() {
    xscale = yscale = 0.9;
    spd = a_step(35);
}
bool obj_thread::released() {
    if (!bounds().touches(board)) return false;
    const Part* part = game().part_for(color, finger());
    if (!part) return false;
    waits_ = game().is_knitting();
    if (!waits_) be_knitted(*part);
    return true;
}
void obj_thread::step() {
    Base::step();
    if (!waits_ || game().is_knitting()) return;
    waits_ = false;
    const Part* part = game().part_for(color, finger());
    if (part)
        be_knitted(*part);
    else
        move_back();
}
void obj_thread::be_knitted(const Part& part) {
    const auto& garment = *game().silhouette;
    ::create<obj_clothes>(garment.x, garment.y, buttons_depth + part.depth).knit(part);
    destroy(*this);
}

// --- needles ----------------------------------------------------------------------------------------------------
void obj_clothes::knit(const Part& which) {
    part = &which;
    set_picture(load_sprite("games/tesk_2/sheep/mini5/spr_" + std::string(part->name) + ".json"));
    play_then("action", [this] { finish(); });
    skeleton().speed = 1 + global::progress / minigame()->max_progress; // practice makes faster
    if (part->name != "cap_bubon") ::create<obj_spikes>(x, y, buttons_depth + 30).knitted = *this;
}
void obj_spikes::draw() const {
    if (!knitted) return;
    const auto draw_needle = [&](const Picture& needle, std::string_view bone, double turn) {
        const auto at = knitted->skeleton().bone(bone, knitted->placement());
        if (at) draw_picture(needle, 0, {.x = at->x, .y = at->y + 20, .angle = at->angle + turn}, {white, alpha});
    };
    draw_needle(left_, "shp_1", 136.33);
    draw_needle(right_, "shp_2", 54.29);
}
void obj_clothes::finish() {
    end_f = true;
    skeleton().speed = 1;
    skeleton().play("idle");
    first<obj_watching_sheep>()->rejoice();
    minigame()->success();
    if (exists<obj_thread>()) return;
    game().alarm[0] = second;
    game().silhouette->show(game().silhouette->pose + 1);
    destroy_all<obj_clothes>();
}
}
