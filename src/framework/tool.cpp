// Coming, working, going.
#include "framework/tool.h"

void obj_tool::step() {
    if (fades_ && obj_disapear(*this, fade)) return destroy(*this);
    if (!fades_ && waits_for_its_turn())
        alpha = std::max(alpha - fade, 0.0);
    else if (!fades_)
        appear_obj(*this, fade);
    Base::step();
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
