// Mending the web thread by thread: tap an orange one, and the spider walks there and spins it.
#include "assets/loaders.h"
#include "core/developer.h"
#include "older/games/older_game.h"
#include "older/web/web.h"

#include <set>

namespace {
constexpr int torn_threads = 5;

// Sets up net, editor and spider, then leaves some threads unspun as the player's task. The spider
// reports each mended one through success().
struct obj_controller_older_web : Object<obj_controller_older_web, obj_controller_rabbit_game1537> {
    void create() override {
        Base::create();
        auto& editor = ::create<obj_cloth_manager>(0, 0, -20);
        // load() fails without touching anything if there is no usable file, and the built-in web
        // is made instead.
        if (!editor.load()) weave(editor);
        // Must come before fresh_start(), which decides by it whether the nodes may hang.
        editor.debug = is_developer();
        ::create<obj_spider_mini1_old>(488, 330, -10);
        fresh_start();
        say("spider_g1");
    }
    /// Some threads have to be spun again, but only one per node, or the node would fall.
    void fresh_start() override {
        std::vector<obj_spring_max_dist*> threads;
        // -1 stands for a thread that is whole from the start.
        for (auto& thread : all<obj_spring_max_dist>()) threads.push_back(&thread), thread.point_ind = -1;
        shuffle(threads);
        std::set<verlet_part*> loose;
        max_progress = 0;
        for (auto* thread : threads) {
            auto *a = thread->part_a.get(), *b = thread->part_b.get();
            // Skips threads that share a node with one already taken. A small net can therefore
            // have fewer than five to mend, and max_progress counts those really taken.
            if (max_progress == torn_threads || loose.contains(a) || loose.contains(b)) continue;
            loose.insert({a, b});
            thread->point_ind = int(max_progress++);
            thread->unspin();
        }
        // For a developer all nodes stay fixed, which keeps them still for editing; otherwise only
        // the anchors do.
        for (auto& node : all<obj_particle>()) node.set_static(node.need_static || first<obj_cloth_manager>()->debug);
    }
    Hint idle_hint() override {
        if (!first<obj_spider_mini1_old>()->is_free()) return {};
        for (auto& thread : all<obj_spring_max_dist>())
            if (thread.can_collide()) return {.from = thread.tap_box().middle()};
        return {};
    }
    std::string background() const override { return "games/tesk_4/spider/rm_spider_game1.png"; }

  private:
    /// The usual web, unless somebody has saved another one.
    static void weave(obj_cloth_manager& editor) {
        constexpr int spokes = 8;
        constexpr Point middle{500, 290};
        std::vector<obj_particle*> anchors, inner;
        auto& hub = editor.create_node(middle);
        for (int n = 0; n < spokes; ++n) {
            // A direction of length 1, stretched differently in x and y, so both rings are
            // ellipses.
            const Point out = toward(360.0 * n / spokes + 20, 1);
            inner.push_back(&editor.create_node(middle + Point{out.x * 170, out.y * 115}));
            anchors.push_back(&editor.create_node(middle + Point{out.x * 340, out.y * 240}));
            anchors.back()->need_static = true;
            editor.create_thread(hub, *inner[n]);
            editor.create_thread(*inner[n], *anchors[n]);
        }
        for (int n = 0; n < spokes; ++n) {
            // A second loop, because a ring thread needs the next spoke's nodes. The remainder
            // ties spoke 7 back to spoke 0.
            editor.create_thread(*inner[n], *inner[(n + 1) % spokes]);
            editor.create_thread(*anchors[n], *anchors[(n + 1) % spokes]);
        }
    }
};
const OlderRoom<obj_controller_older_web> rm_older_web{"rm_older_web"};
}

void obj_spider_mini1_old::create() {
    set_picture(load_sprite("older/web_spider.json"));
    skeleton().play("idle");
}
void obj_spider_mini1_old::spin(obj_spring_max_dist& thread) {
    if (is_free()) sp_ = thread;
}
void obj_spider_mini1_old::reset() {
    // Also called with nothing finished, so only a thread spun to the end counts as a success.
    if (sp_ && sp_->cf == 1) minigame()->success();
    sp_ = {};
    can_action_ = false;
}

bool obj_spider_mini1_old::come_to(Point there, double pace) {
    // Closer than one step counts as there; otherwise the spider would overshoot and turn back
    // again and again. It is not moved onto the point itself.
    if (distance(place(), there) <= pace) {
        speed = 0;
        return true;
    }
    speed = pace;
    direction = ::direction(place(), there);
    return false;
}

void obj_spider_mini1_old::step() {
    // tighten() ends this wait by calling reset().
    if (sp_ && sp_->cf == 1) return; // the thread is still tightening
    if (!sp_) can_action_ = false;
    if (!can_action_) {
        // First it walks to part_a of the thread, where spinning begins, or without a thread back
        // to where it started.
        const bool arrived = come_to(sp_ ? sp_->part_a->place() : Point{xstart, ystart}, 2.5);
        skeleton().keep_playing(arrived && !sp_ ? "idle" : "walks");
        can_action_ = arrived && sp_;
        if (!arrived) pull_at_net();
        return;
    }
    // An earlier thread may have left these ends static, and a static end has no share in the pull
    // when this thread tightens. Anchors stay fixed.
    for (auto* end : {sp_->part_a->as<obj_particle>(), sp_->part_b->as<obj_particle>()})
        end->set_static(end->need_static);
    const auto points = sp_->points();
    const int last = int(points.size()) - 1;
    // The next point follows from cf: 0 gives index 8, 0.125 gives 7. The tolerance keeps a result
    // just below a whole number from being cut to the one before.
    if (!come_to(points[int(last * (1 - sp_->cf) + tolerance)], 1)) return;
    // Reaching points 8 to 1 makes eight steps of 1/8, and point 1 already lies on part_b. The
    // last value is set to exactly 1, because other code compares with ==.
    sp_->cf = at_least(sp_->cf + 1.0 / last, 1) ? 1 : sp_->cf + 1.0 / last;
    if (sp_->cf == 1) skeleton().play("action");
}

/// The net shakes where the spider walks.
void obj_spider_mini1_old::pull_at_net() {
    // Acts on one call in eleven, beginning with the first.
    if (magnetic_cnt_++ % 11 != 0) return;
    std::vector<obj_particle*> near;
    // A node exactly under the spider is left out, since there is no direction to it.
    for (auto& node : all<obj_particle>())
        if (!node.need_static && node.place() != place() && distance(node.place(), place()) < 50) near.push_back(&node);
    if (near.empty()) return;
    auto& node = *choose_from(near);
    const Point way = toward(direction, speed), there = toward(::direction(place(), node.place()), 1);
    // Worked out separately for x and y. Walking right at 2.5, a node straight ahead gets -1375 in
    // x and one straight behind +1375, so both are drawn towards the spider.
    node.apply_force({-550 * way.x * there.x, -550 * way.y * there.y});
}

void obj_spider_mini1_old::end_step() {
    // Turns by a tenth of what is left per step, and keeps its angle while standing. Angle 0
    // belongs to direction 90.
    if (speed > 0) angle += 0.1 * turn_between(angle, direction - 90);
}
