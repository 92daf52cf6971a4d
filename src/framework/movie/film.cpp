// How a film runs, by the marks in the animal's film.json.
#include "framework/movie/film.h"

#include "assets/loaders.h"
#include "core/animals.h"
#include "core/progress.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "core/view.h"
#include "framework/looks.h"
#include "framework/movie/film_facts.h"
#include "framework/screen_frame.h"
#include "framework/win_show/win_show.h"

#include <fmt/format.h>

namespace {
// Runs an animal's film as a skeleton animation seen through a round hole in black. The room makes
// the scene, and the scene makes the two black halves, which read its radius each time they draw.
// Two chains run side by side: animation_end leads from one part of the animation to the next,
// while step takes the iris from opening to over. They meet in iris_, which the film's marks or
// the end of the last part set to closing. The reward show then runs until it is gone, and the
// next room follows.
constexpr double scene_depth = 0;
constexpr double ring = 120, iris_speed = 20;
constexpr double open_iris = 0.6; // of the view's width: all of the iris is out of sight
constexpr double border = 0.59;   // of the view's height, between the halves of the iris

void play(std::string_view name) { global::sm->play_file(fmt::format("to_down_load/sound/action/{}", name)); }
void play_own(std::string_view name) { play(fmt::format("{}_{}", name, global::current_anim)); }

const GameRoom rm_action{
    "rm_action", {.event_name = "rm_action_scene", .music = RoomMusic::movie, .banner = Banner::none}, [] {
        setup_view();
        create<obj_action_scene>(room_width / 2, room_height / 2, scene_depth);
    }};
}

void obj_action_scene::create() {
    film_ = film_of(global::current_anim);
    const std::string name = fmt::format("spr_action_{}", global::current_anim);
    const std::string file = "to_down_load/sprites/animation/action/" + name;
    set_picture(load_sprite(file + ".json"));
    if (const Animal* star = global::current_animal_struct) skeleton().set_skin(worn_skin(*star));
    // A film whose skeleton has "action_0" begins with it and goes on in animation_end; the others
    // have just "action".
    skeleton().play(skeleton().has("action_0") ? "action_0" : "action");
    if (files::exists(file + "_bg.png"))
        for (const auto slot : {"bg", "background"}) {
            const Picture backdrop = load_sprite(file + "_bg.png");
            skeleton().set_attachment(slot, backdrop.with_origin({}), 0, {.xscale = 2, .yscale = 2});
        }
    // The back half gets depth -10 and the front half -20, both nearer than the scene at 0. The
    // gap between them is room for the dance, so keep these depths apart.
    for (const bool back : {true, false}) ::create<obj_film>(0, 0, depth - (back ? 10 : 20)).back = back;
    play("intro");

    // A child that has seen it to the end may go on at any time.
    if (!global::setting.flag("action", game_key(global::current_anim))) return;
    // At depth - 25 the button is nearer than both halves, so the black never covers it.
    const Box view = view_box();
    ::create<obj_next>(view.right - 85, view.bottom - 85, depth - 25).alpha = 0;
}

void obj_action_scene::pose_ready() {
    const std::string_view part = skeleton().animation();
    // Sounds start at frame 1 of a part. Their names run one ahead of the parts: "action_0" plays
    // "action_1" and "action_1" plays "action_2", each with the animal's number behind it.
    if (skeleton().passed(1)) {
        if (part == "action_0") play_own("action_1");
        if (part == "idle") play_own("idle");
        if (part == "action_1") play_own("action_2");
        if (part == "action") play_own("action");
    }
    // The marks count frames of the last part, so they must not be compared while "action_0" or
    // "idle" still leads to "action_1": the same frame numbers would come too early there.
    const bool last_part = part == "action" || part == "action_1" || !skeleton().has("action_1");
    if (last_part) outro_rule();
}

void obj_action_scene::outro_rule() {
    if (!film_) return;
    if (skeleton().passed(film_->outro)) play("outro");
    // With outro 100 and no closes, this holds from frame 120. The comparison is >= so that a mark
    // reached while the iris is still opening takes effect once it is playing.
    if (skeleton().frame() >= film_->closes_from() && iris_ == playing) iris_ = closing;
    if (film_->still && skeleton().frame() >= film_->still) skeleton().speed = 0;
}

void obj_action_scene::animation_end(std::string_view name, int) {
    // The order is "action_0", "idle", "action_1", and parts that the skeleton lacks are skipped.
    // If nothing follows, the code below freezes the film.
    if (name == "action_0" && skeleton().has("idle")) return skeleton().play("idle");
    if ((name == "action_0" || name == "idle") && skeleton().has("action_1")) return skeleton().play("action_1");
    // The last picture stays. A film that is shorter than its marks say closes here.
    frozen_ = true;
    skeleton().speed = 0;
    if (skeleton().frames() > 1) skeleton().set_frame(skeleton().frames() - 1);
    // This relies on the order of the enum: only opening and playing come before closing, so an
    // iris that is already further on is not set back.
    if (iris_ < closing) iris_ = closing;
}

/// The iris.
void obj_action_scene::step() {
    switch (iris_) {
    case opening:
        // At a width of 1280 the limit is 768: from 1 in steps of 20, the radius gets to 781 after
        // 39 steps.
        radius_ += iris_speed;
        if (radius_ >= open_iris * global::view_width) iris_ = playing;
        break;
    case closing: {
        // From 781 the radius falls to 101, the first value below the ring, and stays there while
        // a film that dances at its end is not yet frozen.
        if (radius_ >= ring) radius_ -= iris_speed;
        const bool waits_for_end = film_ && film_->dances_at_end && !frozen_;
        if (radius_ >= ring || waits_for_end) break;
        iris_ = dancing;
        if (skeleton().has("dance")) skeleton().play("dance"); // it leaves the stage to its dancing double
        ::create<obj_controller_reward_show>(0, 0).film = this;
        break;
    }
    case dancing:
        // The show's existence is the only sign that the dance goes on, so it has to be created in
        // the same step that sets dancing.
        if (!exists<obj_controller_reward_show>()) iris_ = shutting;
        break;
    case shutting:
        // From 101 in steps of 10 the radius ends at -9, which is why draw() limits it to 0.
        radius_ -= iris_speed / 2;
        if (radius_ > 0) break;
        // Set before leaving, so that a further step cannot call next_room() again.
        iris_ = over;
        next_room();
        break;
    case playing:
    case over: break;
    }
}

void obj_film::draw() const {
    const auto* scene = first<obj_action_scene>();
    const Box view = view_box();
    if (!scene || scene->radius() >= open_iris * view.width()) return;
    if (!can_draw()) return;
    // Made at the first draw that shows the iris, then kept; it is mutable because draw() is
    // const.
    if (!surf_) surf_ = std::make_unique<Surface>(view.width(), view.height());
    const double middle = view.top + border * view.height();
    {
        TargetScope target(*surf_, {view.left, view.top});
        surf_->clear();
        // The upper half reaches 3 beyond the border, so that no gap shows where the two meet.
        draw_box(back ? Box{view.left, view.top, view.right, middle + 3}
                      : Box{view.left, middle, view.right, view.bottom},
                 {black});
        // Subtracting a white disk takes the black away again and leaves a hole. Both halves cut
        // the same circle around the view's middle, so their edges fit together.
        BlendScope cut(Blend::subtractive);
        draw_disk(view.middle(), std::max(scene->radius(), 0.0), {white});
    }
    draw_stretched(surf_->picture(), 0, view);
}
