// The udder swings, gets muddy, and is creamed and squeezed.
#include "minigames/location3/goat/grooming/udder.h"

#include "core/view.h"
#include "minigames/location3/goat/grooming/grooming.h"

namespace {
// Keeps two skeletons, the udder's and the goat's, in the same motion: a teat's number is also its
// animation track, and squeeze() and rest() change both together. Mud or cream is the udder drawn
// again in another skin, through a mask that strokes wipe or paint. pose_ready() moves that mask
// and the grid with the swing. finish() only starts the fade; step() carries it out and then ends
// the job.
constexpr std::string_view rests[] = {"action_0", "action_1"}, squeezes[] = {"action_0_1", "action_1_1"};
constexpr Point mask_middle{-80, -80};  // from the udder's position
constexpr Box seen{300, 128, 560, 330}; // the part of the udder that shows below the belly
constexpr Box sparkles[] = {{372, 204, 478, 292}, {374, 156, 530, 196}};

void play_rests(Instance& who) {
    for (int track = 0; track < 2; ++track) {
        who.skeleton().set_mix(rests[track], squeezes[track], 0.2);
        who.skeleton().play(rests[track], track);
    }
}
}

void build_udder() {
    create<obj_goat_milking_anim_udder>(room_width / 2, room_height / 2, -95);
    // Nearer than the udder, so the belly covers its top.
    create<obj_goat_milking_goat>(room_width / 2, room_height / 2, -96);
    put_decor(grooming_folder.picture("seno_r_0"), {905, 520}, -97);
}

// --- the udder --------------------------------------------------------------------------------------------------

void obj_goat_milking_anim_udder::create() {
    set_picture(grooming_folder.picture("doyki"));
    play_rests(*this);
    mask.middle = place() + mask_middle;
}

/// Each spot takes two strokes, with so long a pause between them that one rub is not enough.
void obj_goat_milking_anim_udder::be_muddy() {
    wear("mud", {.cell = 18, .touches = 2, .rest = 90});
    // Mud starts complete and is wiped off, while cream starts empty and is put on.
    mask.fill();
    mask.wipes = true;
}
void obj_goat_milking_anim_udder::be_creamed() {
    wear("skin", {.cell = 18});
    mask.clear();
    mask.wipes = false;
}
void obj_goat_milking_anim_udder::wear(std::string_view skin, CoverageGrid::How how) {
    skin_ = skin;
    alpha_ = 1;
    custom_grid.lay_over(*this, seen, how);
    grid_at_ = Point{seen.left, seen.top};
    // The next pose becomes the zero point of the swing, since the grid has just been laid at its
    // unmoved place.
    hung_.reset();
}

void obj_goat_milking_anim_udder::finish() { disapper_ = true; }

void obj_goat_milking_anim_udder::step() {
    doika_ps_.step();
    // The fade below resets the count to 4, which gives a sparkle every five steps.
    if (need_burst_-- == 0) doika_ps_.burst({.type = "sparkle", .area = sparkles[one_in(2)]}, 1);
    if (!disapper_) return;
    alpha_ = std::max(alpha_ - 0.0375, 0.0);
    if (need_burst_ < 0) need_burst_ = 4;
    if (alpha_ > tolerance) return;
    disapper_ = false;
    skin_ = {};
    grooming().success();
    grooming().job_is_done();
}

void obj_goat_milking_anim_udder::pose_ready() {
    const auto across = skeleton().bone("vimia_3", placement()), up = skeleton().bone("vimia_1", placement());
    if (across && up) {
        const Point hangs{across->x, up->y};
        if (!hung_) hung_ = hangs;
        // With hung_ at x 400 and the bone now at 405, grid and mask move 5 to the right.
        custom_grid.move_to(grid_at_ + hangs - *hung_);
        mask.middle = place() + mask_middle + hangs - *hung_;
    }
    look_.reset();
    if (skin_.empty()) return;
    // Taken anew for each pose, so that the mud or cream swings along.
    look_ = skeleton();
    look_->set_skin(skin_);
}

void obj_goat_milking_anim_udder::draw() const {
    draw_self();
    if (look_) {
        const PaintedScope only_there(mask);
        draw_skeleton(*look_, placement(), {white, alpha_});
    }
    doika_ps_.draw();
}

// --- the goat ---------------------------------------------------------------------------------------------------

void obj_goat_milking_goat::create() {
    set_picture(grooming_folder.picture("goat_doika"));
    play_rests(*this);
}
bool obj_goat_milking_goat::squeeze(int teat) {
    // Refuses a teat until rest() frees it; the other has its own track and can be squeezed
    // meanwhile.
    if (squeezed_[teat]) return false;
    squeezed_[teat] = true;
    first<obj_goat_milking_anim_udder>()->skeleton().play(squeezes[teat], teat);
    play_then(
        squeezes[teat], [this, teat] { rest(teat); }, teat);
    return true;
}
void obj_goat_milking_goat::rest(int teat) {
    squeezed_[teat] = false;
    skeleton().play(rests[teat], teat);
    first<obj_goat_milking_anim_udder>()->skeleton().play(rests[teat], teat);
}
