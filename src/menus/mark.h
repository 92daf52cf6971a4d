// Stars, sad clouds, locks and visitors at a house, a stable or a sign.
#pragma once

#include "core/touch.h"

#include <functional>

/// It belongs to what it marks: a touch on it is a touch there, whatever that does at the moment.
struct obj_mark : Object<obj_mark, mtObj> {
    Ref<mtObj> marked;
    std::function<void(obj_mark&)> settle; // shows it where it belongs now; none if it stays where it is

    void show(bool is_due, Point at, double size = 1);

    void create() override { mt_prec = true; }
    void room_start(bool) override { follow(); }
    void end_step() override { follow(); }
    void press() override;

  private:
    void follow();
};

///     put_mark(*this, load_sprite("sprites/spr_star.png"),
///              [this](obj_mark& star) { star.show(is_new, place() + Point{60, -40}); });
template <class Kind = obj_mark>
Kind& put_mark(mtObj& marked, const Picture& picture, std::function<void(obj_mark&)> settle) {
    auto& mark = ::create<Kind>(marked.x, marked.y, marked.depth - 0.0001);
    mark.set_picture(picture);
    mark.marked = marked;
    mark.settle = std::move(settle);
    return mark;
}
