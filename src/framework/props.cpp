// Fades, sounds, taps.
#include "framework/props.h"

#include "assets/loaders.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"
#include "framework/help_hand.h"
#include "framework/motion.h"
#include "framework/screen_frame.h"
#include "framework/win_show/win_show.h"

// Gathers small helpers that work step by step: fades, sounds tied to a state or to chance,
// scenery, a wobble and places to tap. They keep no state in common; each holds its own or changes
// the instance it is given. The fades stop exactly at 1 or 0, so calling them again after the end
// does no harm.
bool appear_obj(Instance& who, double step) {
    who.alpha = std::min(who.alpha + step, 1.0);
    return at_least(who.alpha, 1);
}
bool obj_disapear(Instance& who, double step) {
    who.alpha = std::max(who.alpha - step, 0.0);
    return at_most(who.alpha, 0);
}

void LastingSound::play(bool on) {
    // Asks whether the sound is really playing instead of remembering the last call. That is how
    // it starts over after its end, provided that play(true) keeps being called.
    if (on == sound::playing(handle_)) return;
    if (on)
        handle_ = global::sm->play_file(name_);
    else
        sound::stop(handle_);
}

NowAndThen::NowAndThen(std::vector<std::string_view> sounds, double shortest, double longest, Distance distance)
    : sounds_(std::move(sounds)), shortest_(shortest), longest_(longest), distance_(distance) {
    // Waits first, so nothing sounds the moment it is created.
    wait();
}
void NowAndThen::wait() { left_ = int(random_real(shortest_, longest_) * second); }
void NowAndThen::step() {
    // With 3 left, three steps pass and the fourth plays.
    if (left_-- > 0) return;
    const auto call = global::sm->play_file(choose_from(sounds_));
    if (distance_ == far) sound::set_gain(call, 0, random_real(1800, 2800));
    wait();
}

void draw_shadow(const Instance& who, Point aside, double strength) {
    Placement there = who.placement();
    there.x += aside.x, there.y += aside.y;
    // The strength is multiplied by the owner's alpha, so the shadow fades with it: 0.35 at half
    // alpha gives 0.175.
    who.draw_at(there, {black, strength * who.alpha});
}
void obj_decor::draw() const {
    // Drawn before the shader is set, which would cut away anything as faint as a shadow.
    if (need_shadow) draw_shadow(*this);
    if (!need_half_alph_shader) return draw_self();
    ShaderScope hard("shd_half_alpha_pixels_delete");
    hard.set("aph", {float(half_alph_shader_amount)});
    draw_self();
}

void add_decors(const GameFolder& folder, std::initializer_list<Decor> rows) {
    for (const Decor& row : rows) {
        // Depth is the height on the screen turned negative: at y 330 it is -330, nearer than -169
        // at y 169. The limits keep scenery from coming nearer than Home and things above the
        // screen at 1 at most.
        auto& one = put_decor(folder.picture(row.picture), row.at, std::clamp(-row.at.y, buttons_depth, 1.0));
        one.xscale = row.xscale, one.yscale = row.yscale;
    }
}

namespace {
/// The thing has its true size during a step, and the wobbling one only while it is drawn.
struct obj_nudge : Object<obj_nudge> {
    Ref<Instance> thing;
    Wobble wobble;

    void begin_step() override {
        if (thing && Point(thing->xscale, thing->yscale) == shown_) thing->xscale = true_.x, thing->yscale = true_.y;
    }
    void end_step() override {
        // By now begin_step() has put the true size back, so the wobble can end without leaving
        // the thing distorted.
        if (!thing || !wobble.running()) return destroy(*this);
        // Read anew in each step, so a turn or a change of size made during the step becomes the
        // true one.
        true_ = {thing->xscale, thing->yscale};
        shown_ = true_ * wobble.step(0.08);
        thing->xscale = shown_.x, thing->yscale = shown_.y;
    }
    void draw() const override {}

  private:
    // Put back exactly, since games ask which side a creature faces, and only if nobody has turned it meanwhile.
    Point true_, shown_;
};
}
void nudge(Instance& thing) {
    // One wobble at a time: a second one would take the first one's distorted size for the true
    // one.
    for (const auto& other : all<obj_nudge>())
        if (other.thing == &thing) return;
    auto& one = ::create<obj_nudge>(thing.x, thing.y);
    one.thing = thing;
    one.wobble.start();
}

void obj_tap_collider::press() {
    // The copy keeps the function alive while it runs, even if the answer replaces the callback.
    if (const auto answer = callback) answer();
}
void obj_tap_collider::end_step() {
    // Follows at the end of the step, after the object's own step has moved it.
    if (follow_inst) move_to(follow_inst->place());
}

void obj_tap_errand::global_press() {
    // While one tap waits, later ones are dropped, so the first is kept and not the latest.
    if (waiting_ || is_on_frame_button(finger())) return;
    waiting_ = spot_for(finger());
    if (auto* hand = first<obj_all_help>(); hand && waiting_) hand->cancel();
    next();
}
void obj_tap_errand::next() {
    // The tap is forgotten only when go() accepts it; otherwise it stays for the next call.
    if (waiting_ && go(*waiting_)) waiting_ = {};
}
