// Milking the goat: each tap squeezes a teat, and five squeezes fill the jug.
#include "core/view.h"
#include "framework/answers.h"
#include "minigames/location3/goat/grooming/grooming.h"
#include "minigames/location3/goat/grooming/udder.h"

#include <fmt/format.h>

namespace {
constexpr int full = 5;
constexpr Point teats[] = {{379, 228}, {479, 228}};

/// Rises by one step with each squeeze. Squeezes that come while it is still rising queue up, and then fill it faster.
struct obj_goat_milking_jag : Object<obj_goat_milking_jag> {
    int ind = 0;   // steps begun so far
    int pause = 0; // steps until the next squeeze counts

    void create() override {
        set_picture(grooming_folder.picture("kyvshin"));
        skeleton().play("idle_0");
        grooming().add_prop(*this);
    }
    void action() {
        pause = 13;
        if (process_)
            ++que_;
        else
            fill(0);
    }
    void step() override { --pause; }
    void animation_event(std::string_view, int) override { grooming_folder.play_again("pouring"); }

  private:
    void fill(int from_frame) {
        process_ = true;
        play_then(fmt::format("action_{}", ind++), [this] { filled(); });
        skeleton().set_frame(from_frame);
    }
    void filled() {
        process_ = false;
        skeleton().play(fmt::format("idle_{}", ind));
        if (ind == full) {
            grooming().success();
            grooming().job_is_done();
        } else if (que_ > 0) {
            --que_;
            fill(24);
        }
    }
    bool process_ = false;
    int que_ = 0;
};

struct obj_goat_milking_taper : Object<obj_goat_milking_taper, obj_tap_collider> {
    void create() override {
        cover(96, 170);
        grooming().add_prop(*this);
    }
    /// The last squeeze has to wait until both teats are at rest.
    void press() override {
        auto& goat = *first<obj_goat_milking_goat>();
        auto& jug = *first<obj_goat_milking_jag>();
        if (grooming().is_switching() || jug.ind == full || jug.pause > 0) return;
        if ((jug.ind == full - 1 && goat.is_squeezed()) || !goat.squeeze(ind)) return;
        grooming_folder.play_again("milking");
        jug.action();
    }
};

void build() {
    auto& jug = create<obj_goat_milking_jag>(room_width / 2, room_height / 2, -100);
    auto& glass = create<obj_tap_collider>(460, 450, -100);
    glass.cover(190, 130);
    glass.callback = [&jug] { answer_touch(jug); };
    grooming().add_prop(glass);
    for (int n = 0; n < 2; ++n) create<obj_goat_milking_taper>(teats[n].x, teats[n].y, -1000).ind = n;
}
Hint hint() {
    const auto* jug = first<obj_goat_milking_jag>();
    if (!jug || jug->ind == full || first<obj_goat_milking_goat>()->is_squeezed()) return {};
    return {.from = teats[jug->ind % 2] + Point{0, 40}};
}
}

GameStage milking() { return {"goat_g3_milk", build, hint}; }
