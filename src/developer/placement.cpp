// Developers move things with the keyboard, then copy the numbers from the log into the code.
#include "core/developer.h"
#include "engine/graphics/draw.h"
#include "engine/system/log.h"
#include "menus/animal_house.h"
#include "menus/mark.h"
#include "menus/yard/yard.h"

#include <fmt/format.h>

namespace {
/// The right button takes the nearest thing under the mouse, or lets go. The arrows move it, 2 and 8 on the number pad
/// change its depth, 4 and 6 turn it, Alt with left and right resizes it; holding a key speeds it up, Control slows it
/// down. In the animals' places, digits take an animal's marks instead: sad, new, looks. Enter writes the numbers.
struct obj_placement : Object<obj_placement> {
    void create() override { persistent = true; }
    void step() override;
    void key(input::Key) override;
    void draw() const override;

  private:
    void debug_position();
    void take_mark(int animal);

    Ref<Instance> taken_; // or the thing whose mark is taken
    Point* mark_ = nullptr;
    int marks_taken_ = 0, animal_ = 0;
    double step_ = 1;
};

int held(input::Key more, input::Key less) { return input::key_down(more) - input::key_down(less); }

/// It follows its house, so nobody could move it away.
bool keeps_its_place(Instance& one) {
    const auto* mark = one.as<obj_mark>();
    return mark && mark->settle;
}
Instance* topmost_at(Point p) {
    Instance* found = nullptr;
    for (auto& one : all<Instance>())
        if (!one.persistent && one.visible && !keeps_its_place(one) && one.bounds().has(p) &&
            (!found || one.depth <= found->depth))
            found = &one;
    return found;
}

void obj_placement::step() {
    if (!is_developer()) return;
    if (input::right_button().pressed) {
        mark_ = nullptr;
        taken_ = topmost_at(developer_mouse());
    }
    if (!taken_) return;
    using enum input::Key;
    if (mark_)
        *mark_ = *mark_ + Point{double(held(right, left)), double(held(down, up))};
    else
        debug_position();
}

void obj_placement::debug_position() {
    using enum input::Key;
    const bool fine = input::key_down(control);
    if (input::key_down(alt)) {
        const double growth = held(right, left) * (fine ? 0.1 : 0.01);
        taken_->xscale += growth, taken_->yscale += growth;
        return;
    }
    if (fine) step_ = 0.1;
    const Point way{double(held(right, left)), double(held(down, up))};
    const int deeper = held(pad_8, pad_2), turn = held(pad_6, pad_4);
    taken_->move_to(taken_->place() + way * step_);
    taken_->depth += deeper * step_;
    taken_->angle += turn * step_;
    step_ = way == Point{} && !deeper && !turn ? 1 : step_ + 0.1;
}

/// Pressing the digit again takes the same animal's next mark.
void obj_placement::take_mark(int animal) {
    marks_taken_ = animal == animal_ && mark_ ? (marks_taken_ + 1) % 3 : 0;
    animal_ = animal;
    mark_ = nullptr;
    if (auto* house = nth<obj_anim_house>(animal)) {
        taken_ = house;
        Point* const marks[] = {&house->sad_indicator_off, &house->new_game_off, &house->skin_panel_off};
        mark_ = marks[marks_taken_];
    } else if (auto* thought = nth<obj_think>(animal)) {
        auto& stable = *thought->stable;
        taken_ = marks_taken_ ? static_cast<Instance*>(&stable) : thought;
        Point* const marks[] = {&thought->sad_indicator_off, &stable.new_game_off, &stable.skin_panel_off};
        mark_ = marks[marks_taken_];
    }
}

void obj_placement::key(input::Key pressed) {
    const char sign = developer_key(pressed);
    if (sign >= '1' && sign <= '9') take_mark(sign - '1');
    if (sign != '\n' || !taken_) return;
    const Instance& one = *taken_;
    if (mark_)
        log_book::note(fmt::format("[{:g}, {:g}]", mark_->x, mark_->y));
    else
        log_book::note(fmt::format("[{:g}, {:g}, {:g}, {:g}, {:g}]", one.x, one.y, one.depth, one.xscale, one.yscale));
}

void obj_placement::draw() const {
    if (taken_) draw_box_outline(taken_->bounds(), {{0xff2020}}, 2);
}
}
