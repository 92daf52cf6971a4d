// Coming, working, going.
#include "framework/tool.h"

namespace {
/// Where a thing lies as soon as it has flown home. Who reaches there has it at once.
struct obj_awaited_place : Object<obj_awaited_place, mtObj> {
    Ref<obj_dragable> thing;

    void create() override { visible = false; }
    bool touchable_unseen() const override { return thing && thing->mt_enable; }
    void press() override {
        const int finger = std::exchange(mt_devId_p, -1);
        thing->move_to(thing->home()); // if it may not be taken now, it flies on from where it was
        first<obj_mtPool>()->give(finger, *thing);
    }
    void end_step() override {
        if (!thing || !thing->is_flying()) destroy(*this);
    }
};
}

void await_at_home(obj_dragable& thing) {
    if (!thing.is_flying()) return;
    for (const auto& place : all<obj_awaited_place>())
        if (place.thing == &thing) return;
    const auto [x, y] = thing.home();
    auto& place = create<obj_awaited_place>(x, y, thing.depth - 1); // also in front of the thing itself
    place.thing = thing;
    place.hit_box = thing.bounds().moved(-thing.x, -thing.y);
}

void obj_tool::step() {
    if (fades_ && obj_disapear(*this, fade)) return destroy(*this);
    if (!fades_ && waits_for_its_turn())
        alpha = std::max(alpha - fade, 0.0);
    else if (!fades_)
        appear_obj(*this, fade);
    Base::step();
    if (!leaving_) await_at_home(*this);
    if (noise) noise->play(works());
    if (const auto motion = works() ? at_work : at_rest; !motion.empty()) skeleton().keep_playing(motion);
}

void obj_tool::enter(Point from) {
    move_to(from);
    alpha = 1;
    move_back();
}
void obj_tool::leave() {
    leaving_ = fades_ = true;
    fly_to(home());
}
void obj_tool::leave_to(const Spot& where, std::function<void()> then) {
    leaving_ = true;
    fly_to(where, [this, then = std::move(then)] {
        destroy(*this);
        if (then) then();
    });
}

Hint obj_tool::shows(const std::vector<Point>& where) {
    constexpr std::size_t most = 6;
    if (!can_drag || mouse_down || where.empty()) return {};
    std::vector<Point> way;
    const std::size_t count = std::min(most, where.size());
    for (std::size_t n = 0; n < count; ++n) way.push_back(where[n * where.size() / count] - tip + grip);
    Hint hint{.gesture = Hint::drag, .from = {*this, grip}, .to = way.back(), .carries = true};
    way.pop_back();
    hint.by_way_of = std::move(way);
    return hint;
}
