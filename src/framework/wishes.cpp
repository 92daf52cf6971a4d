// Wishing, bringing, eating.
#include "framework/wishes.h"

#include "engine/world/hits.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/looks.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"

#include <numeric>

namespace {
constexpr int cloud_goes = 10; // steps before the animal walks
Ref<obj_food_heap> last_tried; // the child may not know for whom it is

obj_food_heap* heap_of(int food) {
    for (auto& heap : all<obj_food_heap>())
        if (heap.food_ind == food) return &heap;
    return nullptr;
}
}

// --- the animal -------------------------------------------------------------------------------------------------

void obj_wishing_animal::create() {
    Base::create();
    need_move = true;
    rest(random_int(5, 20));
    my_cloud = ::create<obj_games_cloud>(x, y);
    my_cloud->my_target = this;
}

void obj_wishing_animal::wish_for_all(int foods) {
    wanted_food_list.resize(foods);
    std::iota(wanted_food_list.begin(), wanted_food_list.end(), 0);
    shuffle(wanted_food_list);
}

/// Also on its way, with the thought still in the child's mind.
bool obj_wishing_animal::wishes_for(int food) const {
    return hungry_ && state_ == wandering && !wanted_food_list.empty() && wanted_food_list.front() == food;
}
int obj_wishing_animal::wanted_food() const {
    return !wanted_food_list.empty() && !walks() && wishes_for(wanted_food_list.front()) ? wanted_food_list.front()
                                                                                         : -1;
}

obj_wishing_animal* who_takes(int food, const Instance& piece) {
    const auto near = nearest_first<obj_wishing_animal>(piece.place(), [&](const auto& animal) {
        const bool in_its_thought =
            animal.wanted_food() >= 0 && animal.my_cloud && animal.my_cloud->bounds().has(piece.place());
        return in_its_thought || distance(piece.place(), animal.mouth()) < animal.reach ||
               touches_exactly(animal, piece.bounds());
    });
    for (auto* animal : near) {
        if (!animal->wishes_for(food)) continue;
        if (animal->walks()) animal->stand();
        animal->state_ = obj_wishing_animal::expecting;
        animal->need_move = false;
        return animal;
    }
    for (auto* animal : near)
        if (animal->wanted_food() >= 0) {
            refuse(*animal);
            return nullptr;
        }
    if (!near.empty()) answer_touch(*near.front()); // still chewing, or on its way
    return nullptr;
}

void wait_for_held(int food) {
    for (auto& animal : all<obj_wishing_animal>())
        if (animal.wanted_food() == food) animal.rest(std::max(animal.rest_left(), animal.shortest_wish));
}

void obj_wishing_animal::start_eat(int food) {
    state_ = eating;
    need_move = hungry_ = false;
    std::erase(wanted_food_list, food);
    my_cloud->hide();
    play_then(from_side_of(*this, eating_animation(food)), [this] {
        state_ = wandering;
        need_move = true;
        stand();
        minigame()->success();
        fed();
    });
}

void obj_wishing_animal::rejoice() {
    need_move = false;
    greet(*this);
    play_then(from_side_of(*this, "o1_joy"), [this] {
        need_move = true;
        stand();
    });
}

Picture obj_wishing_animal::picture_of(int food) const {
    const auto* heap = heap_of(food);
    return heap ? heap->food : Picture();
}

void obj_wishing_animal::step() {
    const bool walked = walks();
    Base::step();
    if (walks() && state_ == wandering && !wanted_food_list.empty()) hungry_ = true;
    if (walked && wanted_food() >= 0) wait_for_food();
    if (my_cloud) think();
}

void obj_wishing_animal::think() {
    my_cloud->offset_x = cloud_offset.x * facing(), my_cloud->offset_y = cloud_offset.y;
    my_cloud->xscale = cloud_scale.x * facing(), my_cloud->yscale = cloud_scale.y;
    if (state_ == expecting) return;
    const int food = wanted_food();
    const bool leaves = need_move && rest_left() < cloud_goes;
    if (food < 0 || leaves || exists<obj_controller_reward_show>())
        my_cloud->hide();
    else
        my_cloud->show({picture_of(food)});
}

// --- the food ---------------------------------------------------------------------------------------------------

bool obj_wished_food::released() {
    auto* animal = was_led() ? who_takes(food_ind, *this) : nullptr;
    if (!animal) return false;
    spd = mouth_spd;
    fly_to(animal->mouth(), [this, eater = Ref(*animal)] {
        if (eater) eater->start_eat(food_ind);
        destroy(*this);
    });
    return true;
}
void obj_wished_food::step() {
    Base::step();
    if (mouse_down) wait_for_held(food_ind);
}
void obj_wished_food::draw() const {
    draw_shadow(*this, {2, 2});
    Base::draw();
}

void obj_food_heap::press() {
    if (exists<obj_wished_food>()) return;
    auto& one = piece();
    one.food_ind = food_ind;
    one.set_picture(food);
    one.xscale = one.yscale = food_scale;
    give(mt_devId_p, one);
    nudge(*this);
    last_tried = this;
}

Hint wish_hint() {
    std::vector<obj_wishing_animal*> wishing;
    for (auto& animal : all<obj_wishing_animal>())
        if (animal.wanted_food() >= 0) wishing.push_back(&animal);
    if (wishing.empty()) return {};
    if (const auto* tried = last_tried.get()) {
        const auto others = std::ranges::partition(
            wishing, [&](const auto* animal) { return animal->wanted_food() == tried->food_ind; });
        if (others.begin() != wishing.begin()) wishing.erase(others.begin(), wishing.end());
    }
    auto& animal = *choose_from(wishing);
    animal.wait_for_food();
    auto* heap = heap_of(animal.wanted_food());
    if (!heap) return {};
    return {.gesture = Hint::drag,
            .from = heap,
            .to = Spot(animal, animal.mouth() - animal.place()),
            .brings = heap->food,
            .brings_size = heap->food_scale};
}
