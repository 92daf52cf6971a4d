// Arranging the goat's tufts by hand. Draw a box around some with a finger, turn them with the arrow keys, and keep
// them as a group with Q or A; Enter writes all groups to the log.
#include "core/developer.h"
#include "engine/graphics/draw.h"
#include "engine/system/log.h"
#include "framework/looks.h"
#include "older/games/older_game.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <map>

namespace {
// Lets a developer choose tufts of wool on a goat, turn them and note them in groups. The goat
// owns the array of tufts: its pose hook adds each tuft's angle to a bone and writes back where
// the bone ended up. The tool object reads those places to see what a drawn box holds, and writes
// the angle and the flags back into the same array. It reaches the goat through an unchecked
// lookup, so the goat has to exist before the tool takes its first step.
constexpr int tufts = 48;

struct Tuft {
    Point at;
    double turned = 0; // degrees, measured from how the goat was drawn
    bool chosen = false, marked = true;
};

struct obj_goat_of_tufts : Object<obj_goat_of_tufts> {
    std::array<Tuft, tufts> all;

    void create() override {
        set_picture(load_picture("games/goat/mini2/sprites/goat_obslugivanie.json"));
        xscale = yscale = 1.1;
        skeleton().play("idle_0");
        skeleton().speed = 0;
    }
    void pose_ready() override {
        for (int n = 0; n < tufts; ++n) {
            // Bones are numbered from 1 and the array from 0, so all[0] belongs to goat_wool_1_1
            // and all[47] to goat_wool_1_48.
            const std::string name = fmt::format("goat_wool_1_{}", n + 1);
            auto bone = skeleton().bone_in_parent(name);
            if (!bone) continue;
            // Added to the angle of the pose, so 0 leaves the tuft as it was drawn.
            bone->angle += all[n].turned;
            skeleton().set_bone(name, *bone);
            // Read after the bone is set, so that the mark follows the turned tuft.
            all[n].at = bone_place(*this, name);
        }
    }
    void draw() const override {
        draw_self();
        for (const Tuft& tuft : all)
            if (tuft.marked) draw_disk(tuft.at, 5, {tuft.chosen ? Color(0x0000ff) : Color(0xff0000)});
    }
};

struct obj_goat_wool_test : Object<obj_goat_wool_test, mtObj> {
    void create() override { mt_global = true; }
    void global_press() override { from_ = finger(); }
    void global_release() override {
        if (!from_) return;
        // Starts as a box without size where the finger came down and grows to take in where it
        // left, so the direction of the stroke doesn't matter.
        const Box box = Box{from_->x, from_->y, from_->x, from_->y}.with(finger());
        from_.reset();
        for (Tuft& tuft : goat().all)
            if (tuft.marked && box.has(tuft.at)) tuft.chosen = !tuft.chosen;
    }
    void step() override {
        // Right alone gives 1, left alone -1, both together 0.
        const int turn = is_developer() * (input::key_down(input::Key::right) - input::key_down(input::Key::left));
        targ_ang_ += turn;
        // The chosen tufts take the shared angle itself. With targ_ang_ at 0, one step to the
        // right sets a tuft that stood at 30 to 1, not 31. Without a turn, choosing a tuft leaves
        // its angle alone.
        for (Tuft& tuft : goat().all)
            if (turn != 0 && tuft.chosen) tuft.turned = targ_ang_;
        const std::string now = fmt::format("group {}, {} degrees", group_, targ_ang_);
        // A new picture of the text is made only when the text has changed.
        if (told_ != now) words_ = text_picture(told_ = now, {.size = 24, .color = 0});
    }
    void key(input::Key pressed) override {
        switch (developer_key(pressed)) {
        case 'q': return keep(false);
        case 'a': return keep(true);
        case 'w': group_ = std::max(group_ - 1, 0); return;
        case 'e': ++group_; return;
        case 'c': return let_go();
        case 'v':
            for (Tuft& tuft : goat().all) tuft.marked = true;
            return;
        case '\n':
            // The last number of a list is the angle: tufts 3 and 7 at 15 degrees in group 0 give
            // "0: [3, 7, 15]".
            for (const auto& [number, members] : groups_) log_book::note(fmt::format("{}: {}", number, members));
            return;
        }
    }
    void draw() const override {
        if (from_) draw_box_outline(Box{from_->x, from_->y, from_->x, from_->y}.with(finger()), {}, 2);
        draw_picture(words_, 0, {room_width / 2, view_box().bottom - 24});
    }

  private:
    static obj_goat_of_tufts& goat() { return *first<obj_goat_of_tufts>(); }
    void let_go() {
        for (Tuft& tuft : goat().all) tuft.chosen = false;
    }
    /// Notes the numbers of the tufts and their angle. If `done`, their marks disappear and the next group begins.
    void keep(bool done) {
        // Keeping a group again replaces its earlier list.
        auto& members = groups_[group_];
        members.clear();
        for (int n = 0; n < tufts; ++n) {
            Tuft& tuft = goat().all[n];
            if (!tuft.chosen) continue;
            members.push_back(n + 1);
            // A tuft without a mark can't be caught by a box until V marks them all again.
            tuft.marked = !done;
        }
        members.push_back(targ_ang_);
        targ_ang_ = 0;
        group_ += done;
        let_go();
    }
    std::optional<Point> from_; // while a finger draws the box
    int targ_ang_ = 0, group_ = 0;
    std::map<int, std::vector<int>> groups_;
    std::string told_;
    Picture words_;
};

struct obj_controller_older_tufts : Object<obj_controller_older_tufts, obj_controller_rabbit_game1537> {
    void create() override {
        Base::create();
        win_nothing();
        ::create<obj_goat_of_tufts>(525, 340, -10);
        ::create<obj_goat_wool_test>(0, 0, -20);
    }
};
const OlderRoom<obj_controller_older_tufts> rm_older_tufts{"rm_older_tufts"};
}
