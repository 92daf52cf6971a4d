// Building a hive: the next place blinks, and one of the three parts in the strip belongs there.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "engine/world/hits.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/items_panel.h"
#include "framework/looks.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/tesk_2/bee/mini1/", "game/tesk_2/uley/"};
constexpr int parts = 10;
constexpr int left_comb = 4, right_comb = 5; // these two look alike
constexpr Point hive_place{700, 300};
constexpr double reach = 150; // from the blinking place to where a part is let go

struct obj_beehive_constructor_new : Object<obj_beehive_constructor_new> {
    int n = 0;         // the part that it is waiting for
    int n_outside = 0; // how many parts it has been given

    bool can_install() const { return skeleton().animation().starts_with("blink_"); }
    /// The place that is blinking.
    Point next_place() const;
    bool is_wanted(int part) const { return part == n || (part == left_comb && n == right_comb); }
    void install();
    /// Holds its blinking outline still for a while.
    void rest(int steps);

    void create() override;
    void on_alarm(int) override;
};

struct obj_bee_1_item : Object<obj_bee_1_item, obj_panel_item> {
    int n = 0; // the part that it shows

    void create() override { spd = 10; }
    void show(int part);
    bool may_take() const override;
    bool use() override;
};

struct obj_bee_1_panel : Object<obj_bee_1_panel, obj_items_panel> {
    /// Slides away, gets three other parts, and comes back after so many steps.
    void bring_new_parts(int later = 5) { need_generete_ = true, later_ = later; }
    bool is_changing() const { return need_generete_; }

    void create() override;
    void step() override;

  private:
    void generate_beehive_parts();
    bool need_generete_ = false;
    int later_ = 0;
};

struct obj_controller_bee_game1 : Object<obj_controller_bee_game1, obj_parrent_game_controller> {
    Ref<obj_beehive_constructor_new> hive;
    Ref<obj_bee_1_panel> panel;

    void create() override;
    void step() override;
    void fresh_start() override;
    Hint idle_hint() override;
};
const MinigameRoom rm_bee_game1{"rm_bee_game1", "bee", 1, [] { create<obj_controller_bee_game1>(0, 0); },
                                Banner::middle_top};

obj_controller_bee_game1& game() { return *first<obj_controller_bee_game1>(); }

void obj_controller_bee_game1::create() {
    Base::create();
    max_progress = parts;
    hive = ::create<obj_beehive_constructor_new>(hive_place.x, hive_place.y, buttons_depth + 10);
    panel = ::create<obj_bee_1_panel>(0, 0, -1000);
    panel->bring_new_parts();
    say("bees_g1");
}
void obj_controller_bee_game1::step() {
    constexpr std::string_view buzzing = "game/tesk_2/bee/fly";
    if (const auto begun = global::sm->play_file(buzzing, {.loop = true})) sound::set_gain(begun, 0.4);
}
void obj_controller_bee_game1::fresh_start() {
    constexpr int breath = 3 * second;
    destroy(*hive);
    hive = ::create<obj_beehive_constructor_new>(hive_place.x, hive_place.y, buttons_depth + 10);
    hive->rest(breath);
    panel->bring_new_parts(breath + 10);
}
Hint obj_controller_bee_game1::idle_hint() {
    if (!hive->can_install() || !panel->offered()) return {};
    for (auto& part : all<obj_bee_1_item>())
        if (part.n == hive->n)
            return {.gesture = Hint::drag,
                    .from = part,
                    .to = hive->next_place(),
                    .carries = true,
                    .carried_size = part.fin_scale};
    return {};
}

// --- the hive ---------------------------------------------------------------------------------------------------
void obj_beehive_constructor_new::create() {
    set_picture(folder.picture("spr_beehive"));
    xscale = yscale = 0.7;
    alarm[0] = 5;
}
void obj_beehive_constructor_new::rest(int steps) {
    skeleton().play("blink_0");
    skeleton().set_frame(16);
    skeleton().speed = 0;
    alarm[0] = steps;
}
void obj_beehive_constructor_new::on_alarm(int) {
    skeleton().speed = 1;
    skeleton().play(fmt::format("blink_{}", n));
}

Point obj_beehive_constructor_new::next_place() const { return bone_place(*this, "next_place"); }

void obj_beehive_constructor_new::install() {
    ++n_outside;
    folder.play("uley_install_{}", n);
    skeleton().speed = 1;
    play_then(fmt::format("install_{}", n), [this] {
        skeleton().play(fmt::format("idle_{}", n));
        if (++n < parts) alarm[0] = 15;
    });
    minigame()->success();
}

// --- the parts --------------------------------------------------------------------------------------------------
void obj_bee_1_item::show(int part) {
    n = part;
    set_picture(folder.picture("spr_beehive_{}", part));
}
bool obj_bee_1_item::may_take() const { return !game().panel->is_changing(); }
bool obj_bee_1_item::use() {
    auto& hive = *game().hive;
    const Point there = hive.next_place();
    if (!hive.can_install() || gap(bounds(), {there.x, there.y, there.x, there.y}) >= reach) return false;
    if (!hive.is_wanted(n)) {
        refuse(hive);
        return false;
    }
    destroy(*this);
    hive.install();
    if (hive.n_outside < parts) game().panel->bring_new_parts();
    return true;
}

void obj_bee_1_panel::create() {
    Base::create();
    panel_width = 280;
    delta_x = 110;  // clear of the progress bar
    delta_yy = -25; // three parts take up little room
    carried_away = 900;
    goes_when_used = false;
}
void obj_bee_1_panel::step() {
    Base::step();
    if (need_generete_ || game().hive->n == parts) hide();
    if (need_generete_ && is_out_of_sight()) generate_beehive_parts();
}

/// Picks the wanted part and two others.
void obj_bee_1_panel::generate_beehive_parts() {
    constexpr double widest = 118, highest = 130;
    need_generete_ = false;
    destroy_all<obj_bee_1_item>();
    const int wanted = game().hive->n_outside;
    std::vector<int> offered;
    for (int part = 0; part < parts; ++part)
        if (part != wanted && part != right_comb) offered.push_back(part);
    shuffle(offered);
    offered.resize(2);
    offered.push_back(wanted);
    shuffle(offered);
    for (const int part : offered) {
        auto& item = ::create<obj_bee_1_item>(0, 0, buttons_depth + 9);
        item.show(part);
        add(item);
        item.s_scale = std::min({1.0, widest / item.picture().width(), highest / item.picture().height()});
    }
    come_back(later_);
}
}
