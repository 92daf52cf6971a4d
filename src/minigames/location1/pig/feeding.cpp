// Feeding the pigs: each food goes into the trough that wants it, all troughs into the tub, and the pigs eat it up.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"
#include "framework/answers.h"
#include "framework/cloud.h"
#include "framework/controller.h"
#include "framework/help_hand.h"
#include "framework/looks.h"
#include "framework/props.h"
#include "minigames/location1/pig/pig.h"

#include <fmt/format.h>

namespace {
constexpr int troughs = 3, pigs = 5;

/// Colours of foods one to nine, and of the same foods once they are cut.
constexpr std::string_view colors[] = {"green", "white",  "white", "yellow", "green",
                                       "green", "yellow", "white", "pink"};
constexpr int foods = std::size(colors);

/// Cut food in a trough or in the tub.
struct Heap {
    std::string_view vessel; // in the names of the pictures
    int quantity = -1;       // the frame that is shown; -1: none
    Picture picture = {};

    /// Adds one part and turns the whole heap this colour.
    void add(std::string_view color) {
        ++quantity;
        picture = load_sprite(fmt::format("sprites/spr_pigs_mini1_{}_fill_{}.png", vessel, color));
    }
    void draw(const Instance& in, Point shift) const {
        if (quantity < 0) return;
        const Point there = in.placement().to_room(shift);
        draw_picture(picture, quantity, {there.x, there.y, in.xscale, in.yscale, in.angle}, {white, in.alpha});
    }
};

struct obj_food;
struct obj_trough;

/// Waits behind its trough while that is being filled, to show the child whom all this is for.
struct obj_hungry_pig : Object<obj_hungry_pig> {
    Ref<obj_trough> trough;

    void create() override;
    void step() override;
};

struct obj_trough : Object<obj_trough, obj_dragable> {
    std::vector<Picture> recipe_food; // what it still wants
    Heap heap{"washbowl"};
    std::string_view color;
    bool appear = true;
    Ref<obj_games_cloud> my_cloud;

    bool wants(const Picture& food) const { return std::ranges::find(recipe_food, food) != recipe_food.end(); }
    void think();
    void take(const obj_food&);
    void slide_to(Point slot, std::function<void()> then);

    void create() override;
    void step() override;
    void on_alarm(int) override; // it comes back full
    bool may_take() const override { return at_least(alpha, 1); }
    void drag() override;
    void draw() const override;
};

struct obj_food : Object<obj_food, obj_dragable> {
    std::string_view color;

    void create() override;
    void step() override;
    void pressed() override;
    void drag() override;
    bool released() override;
    void came_home() override { point_out({}); }

  private:
    /// Points out the food in the thoughts while a child is still learning what they mean.
    void point_out(const Picture&) const;
    void fly_into(obj_trough&);
    bool falls_in_ = false;
};

/// The food lies on it; the table leaves together with the last food.
struct obj_table : Object<obj_table> {
    void create() override { set_picture(load_sprite("games/pig/mini1/table.png")), alpha = 0; }
    void step() override {
        if (exists<obj_food>())
            appear_obj(*this);
        else if (obj_disapear(*this))
            destroy(*this);
    }
};

/// The tub that the pigs eat from.
struct obj_feeder : Object<obj_feeder> {
    Heap heap{"washtub"};

    void create() override;
    void step() override { appear_obj(*this); }
    void draw() const override;
};

struct obj_controller_pig_game1 : Object<obj_controller_pig_game1, obj_parrent_game_controller> {
    enum { recipes, troughs_move, feeding } state = recipes;

    void create() override;
    void success() override;
    void fill_tub(std::string_view color);
    void on_alarm(int) override;
    void fresh_start() override { max_progress = troughs; }
    Hint idle_hint() override;

  private:
    void deal_recipes();
    void clear_the_meadow();
    void call_pigs();
    void call_to_eat(int guests);
    int eating_ = 0;
    Ref<obj_feeder> feeder_;
};
const MinigameRoom rm_pig_game1{
    "rm_pig_game1", "pig", 1, [] { create<obj_controller_pig_game1>(0, 0); }, Banner::left_top, Gifts::below_home};

/// Where the pigs wait for their food: beside the tub and behind it, but not among the troughs.
Point around_the_tub(const obj_pig&) {
    const auto& tub = *first<obj_feeder>();
    const double y = random_int(0.4 * room_height, room_height - 2 * first<obj_trough>()->height());
    const double left = y < tub.y - tub.height() / 2 ? 0.15 * room_width : tub.x + tub.width() / 2;
    return {double(random_int(left, 0.75 * room_width)), y};
}

// --- every food into its trough ---------------------------------------------------------------------------------
void obj_controller_pig_game1::create() {
    Base::create();
    max_progress = foods + troughs;
    holds_win = true; // until the pigs have eaten up
    const Box view = view_box();

    for (int i = 0; i < troughs; ++i) {
        auto& trough = ::create<obj_trough>(250 + 262 * i, 330, buttons_depth + 100);
        ::create<obj_hungry_pig>(trough.x, trough.y + 14, trough.depth + 0.5).trough = trough;
    }
    for (int i = 0; i < foods; ++i) {
        auto& food = ::create<obj_food>(200 + 80 * i, i % 2 ? 510 : 455, buttons_depth + 95 - i);
        food.set_picture(load_sprite(fmt::format("games/pig/mini1/spr_pigs_mini1_product_{}.png", i + 1)));
        food.color = colors[i];
    }
    deal_recipes();
    ::create<obj_table>(room_width / 2 + 8, 495, buttons_depth + 101);

    feeder_ = ::create<obj_feeder>(315, view.bottom - 150);
    for (int i = 0; i < pigs; ++i) {
        auto& pig = ::create<obj_pig>(view.right + 80 + 90 * i, 300 + 20 * i);
        pig.zone = around_the_tub;
        pig.mt_enable = false;
    }
    deactivate(*feeder_);
    deactivate_all<obj_pig>();
    first<obj_all_help>()->hurry(second); // thoughts are the hardest to understand, so help comes early
    say("pig_game1_enter");
}

void obj_controller_pig_game1::deal_recipes() {
    std::vector<Picture> all_food;
    for (const auto& food : all<obj_food>()) all_food.push_back(food.picture());
    shuffle(all_food);
    for (auto& trough : all<obj_trough>()) {
        trough.recipe_food.assign(all_food.end() - foods / troughs, all_food.end());
        all_food.resize(all_food.size() - foods / troughs);
        trough.think();
    }
}

void obj_hungry_pig::create() {
    set_picture(load_sprite("games/pig/mini1/guest.json"));
    skeleton().play("idle");
    out_of_step(*this);
    alpha = 0;
}
void obj_hungry_pig::step() {
    if (trough->recipe_food.empty()) skeleton().keep_playing("glad");
    appear_obj(*this);
}

void obj_trough::create() {
    set_picture(load_sprite("games/pig/mini1/spr_pigs_mini1_washbowl.png"));
    xscale = yscale = 0.875;
    alpha = 0;
    can_drag = false; // until it is full
}
void obj_trough::think() {
    my_cloud = ::create<obj_games_cloud>(x, y);
    my_cloud->my_target = this;
    my_cloud->xscale = 0.86, my_cloud->yscale = 0.72;
    my_cloud->offset_x = -10, my_cloud->offset_y = -232;
    my_cloud->mini_cloud_x_offset = 185, my_cloud->mini_cloud_y_offset = -20;
    my_cloud->all_dispose = true;
    my_cloud->show(recipe_food);
}

void obj_food::create() {
    xscale = yscale = 0.8;
    alpha = 0;
}
void obj_food::step() {
    appear_obj(*this);
    xscale = yscale = mix(xscale, falls_in_ ? 0.4 : mouse_down ? 1 : 0.8, falls_in_ ? 0.1 : 0.3);
    Base::step();
}
void obj_food::pressed() {
    play_pick_up();
    if (count<obj_food>() > 6) point_out(picture());
}
void obj_food::point_out(const Picture& food) const {
    for (auto& cloud : all<obj_games_cloud>()) cloud.point_out(food);
}
void obj_food::drag() {
    for (auto& trough : all<obj_trough>())
        if (distance(place(), trough.place()) < 125 && trough.wants(picture())) return fly_into(trough);
}
/// Held out to a pig or to its thought, it counts as brought to the trough; that pig may wish for something else.
bool obj_food::released() {
    for (auto& pig : all<obj_hungry_pig>()) {
        auto& trough = *pig.trough;
        if (!was_led() || std::abs(x - trough.x) > 125 || y > trough.y + 60) continue;
        if (trough.wants(picture())) {
            fly_into(trough);
            return true;
        }
        refuse(pig);
    }
    return false;
}
void obj_food::fly_into(obj_trough& trough) {
    falls_in_ = true;
    fly_to(trough.place() - Point{0, 30}, [this, &trough] {
        point_out({});
        trough.take(*this);
        destroy(*this);
        minigame()->success();
    });
}
void obj_trough::take(const obj_food& food) {
    global::sm->play_file("game/snd_pigs_mini1_swap_1", {.overlap = true});
    my_cloud->take(food.picture());
    std::erase(recipe_food, food.picture());
    heap.add(color = food.color);
    if (recipe_food.empty()) my_cloud->hide();
}

// --- the troughs make room for the pigs -------------------------------------------------------------------------
void obj_controller_pig_game1::success() {
    Base::success();
    if (state == recipes && !exists<obj_food>()) clear_the_meadow();
}
void obj_controller_pig_game1::clear_the_meadow() {
    state = troughs_move;
    show_shrub();
    activate(*feeder_);
    activate_all<obj_pig>();
    int n = 0;
    for (auto& waiting : all<obj_hungry_pig>()) { // those who waited get down on all fours and come along
        auto& pig = *nth<obj_pig>(n++);
        pig.move_to(waiting.place());
        pig.hop();
    }
    destroy_all<obj_hungry_pig>();
    Point slot{505, view_box().bottom - 60};
    for (auto& trough : all<obj_trough>()) {
        trough.slide_to(slot, [this] {
            if (state == troughs_move) call_pigs(); // the first trough to arrive calls them
        });
        slot.x += 155;
    }
}
void obj_trough::slide_to(Point slot, std::function<void()> then) {
    set_home(slot);
    spd = a_step(10);
    fly_to(slot, [this, then] {
        can_drag = true;
        spd = 7;
        then();
    });
}
void obj_controller_pig_game1::call_pigs() {
    state = feeding;
    say("g4_pigs_feed");
}

// --- all troughs into the tub -----------------------------------------------------------------------------------
void obj_trough::drag() {
    auto& tub = *first<obj_feeder>();
    if (!bounds().touches(tub.bounds().grown(-30))) return;
    fly_to(tub.place() + Point{80, -90}, [this] {
        appear = false;
        heap.quantity = -1;
        first<obj_controller_pig_game1>()->fill_tub(color);
    });
}
void obj_trough::step() {
    Base::step();
    if (is_flying()) xscale = yscale = std::max(xscale - 0.01, 0.75);
    if (appear) {
        appear_obj(*this);
    } else {
        angle = std::min(angle + 5, 50.0);
        obj_disapear(*this, 0.04);
    }
}
void obj_trough::on_alarm(int) {
    move_to(home());
    angle = 0;
    appear = can_drag = true;
    heap.quantity = 1;
    heap.add(color = colors[random_int(0, foods - 1)]);
}
void obj_trough::draw() const {
    draw_self();
    heap.draw(*this, {1, -17});
}

void obj_controller_pig_game1::fill_tub(std::string_view color) {
    global::sm->play_file("game/snd_pigs_mini2_fill", {.overlap = true});
    feeder_->heap.add(color);
    call_to_eat(2);
    success();
}

void obj_feeder::create() {
    set_picture(load_sprite("games/pig/mini1/spr_pigs_mini1_washtub.png"));
    alpha = 0;
    depth = -y + 66; // by its far rim: the pigs that eat lean over it
}
void obj_feeder::draw() const {
    draw_self();
    heap.draw(*this, {-3, -10});
}

// --- the pigs eat it up -----------------------------------------------------------------------------------------
void obj_controller_pig_game1::call_to_eat(int guests) {
    // Where the pigs' feet go, from the middle of the tub: around its far side, so that all snouts are in the food.
    static constexpr Point places[pigs] = {{122, -48}, {-122, -48}, {164, -33}, {-164, -33}, {74, -64}};
    const Point* place = places;
    for (auto& pig : all<obj_pig>()) {
        const Point at = *place++;
        if (pig.state != obj_pig::State::wandering || guests-- <= 0) continue;
        pig.run_to(feeder_->place() + at, pig.run_move_speed, [this, &pig, at] {
            pig.eat();
            if (at.x < 0) pig.xscale = -1;
            if (++eating_ == pigs) alarm[0] = 3 * second;
        });
    }
}
void obj_controller_pig_game1::on_alarm(int) {
    if (--feeder_->heap.quantity >= 0) {
        nth<obj_pig>(feeder_->heap.quantity)->hop(); // a hop of thanks
        nth<obj_pig>(feeder_->heap.quantity + 2)->hop();
        alarm[0] = second;
        return;
    }
    eating_ = 0;
    for (auto& pig : all<obj_pig>()) pig.wander();
    for (auto& trough : all<obj_trough>()) trough.alarm[0] = 3 * second;
    win_now();
}

Hint obj_controller_pig_game1::idle_hint() {
    if (state == recipes) {
        auto* food = any_one<obj_food>();
        if (!food || !food->can_drag) return {};
        for (auto& trough : all<obj_trough>())
            if (trough.wants(food->picture()))
                return {.gesture = Hint::drag, .from = food, .to = trough, .carries = true};
    }
    for (auto& trough : all<obj_trough>())
        if (state == feeding && trough.can_drag)
            return {.gesture = Hint::drag, .from = {trough, {0, -20}}, .to = feeder_.get()};
    return {};
}
}
