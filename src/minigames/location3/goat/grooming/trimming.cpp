// Trimming a hoof: each tap brings the knife, which takes off a piece.
#include "core/view.h"
#include "framework/help_hand.h"
#include "framework/looks.h"
#include "framework/motion.h"
#include "minigames/location3/goat/grooming/grooming.h"

#include <fmt/format.h>

namespace {
constexpr int trims = 6;

/// Lies beside the hoof. While it is cutting, the hoof's own skeleton shows it.
struct obj_goat_mini3_knife : Object<obj_goat_mini3_knife, mtObj> {
    Flight flight;

    void create() override {
        set_picture(grooming_folder.picture("goat_knife"));
        mt_global = true;
    }
    void global_press() override;
    void step() override { flight.step(*this); }
};

struct obj_goat_hoof_leg : Object<obj_goat_hoof_leg> {
    int ind = 0; // pieces begun so far

    void create() override {
        set_picture(grooming_folder.picture("goat_kopita"));
        skeleton().play("idle_0");
    }
    bool rests() const { return !busy_ && ind < trims; }
    void action();

  private:
    Point cut_place() const { return bone_place(*this, "knife"); }
    void trim();
    void trimmed();
    bool busy_ = false;
};

void obj_goat_mini3_knife::global_press() {
    if (is_on_frame_button(finger()) || grooming().is_switching()) return;
    auto& hoof = *first<obj_goat_hoof_leg>();
    if (!hoof.rests()) return;
    first<obj_all_help>()->cancel();
    hoof.action();
}

void obj_goat_hoof_leg::action() {
    busy_ = true;
    auto& knife = *first<obj_goat_mini3_knife>();
    skeleton().play(fmt::format("action_{}", ind)); // its first frame shows where to cut
    skeleton().speed = 0;
    knife.flight.start(knife.place(), Spot(cut_place()), 25, [this] { trim(); });
}
void obj_goat_hoof_leg::trim() {
    first<obj_goat_mini3_knife>()->visible = false;
    skeleton().speed = 1;
    grooming_folder.play_again("cleaning");
    play_then(fmt::format("action_{}", ind++), [this] { trimmed(); });
}
void obj_goat_hoof_leg::trimmed() {
    busy_ = false;
    auto& knife = *first<obj_goat_mini3_knife>();
    knife.visible = true;
    knife.move_to(cut_place());
    knife.flight.start(knife.place(), {{knife.xstart, knife.ystart}}, 7);
    skeleton().play(fmt::format("idle_{}", ind));
    grooming().success();
    if (ind == trims) grooming().job_is_done();
}

void build() {
    constexpr struct {
        std::string_view picture;
        Point at;
    } scenery[] = {{"seno_r_0", {608, 480}}, {"cleshi_2", {858, 106}}, {"skamia2", {910, 489}}};
    double depth = -10;
    for (const auto& [picture, at] : scenery) put_decor(grooming_folder.picture(picture), at, depth--);
    // Only the hoof moves toward the edge of a wide view; the knife stays near the middle.
    create<obj_goat_hoof_leg>(410 + global::view_delta_w, room_height / 2, -287);
    create<obj_goat_mini3_knife>(768, 352, -352);
}
Hint hint() {
    auto* hoof = first<obj_goat_hoof_leg>();
    return hoof && hoof->rests() ? Hint{.from = Spot(*hoof, {0, 130})} : Hint{};
}
}

GameStage trimming() { return {"goat_g2_care2", build, hint}; }
