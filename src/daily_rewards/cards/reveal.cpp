// Cuts pictures into parts, and flies the new part to its place.
#include "daily_rewards/cards/reveal.h"

#include "assets/loaders.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"

#include <array>

namespace {
// Shows the picture that a won part belongs to and lets that part fly into it. `step` runs the
// states in turn: the panel grows, the part flies, the picture stays, and then it shrinks and is
// destroyed. `parts_burst` makes the one choice on the way: a complete picture that can be used
// waits for a button, any other closes by its timer. `init` has to follow `create` and fill the
// parts before there is anything to fly. Drawing changes nothing; it reads `size_` and `offcf_`,
// which `step` moves.
constexpr int grows_for = 15, stays_for = 30, shrinks_for = 30;
// 1 / 0.052 is a little over 19, so the flight takes 20 steps, and the last one is cut off at 0.
constexpr double off_spd = 0.052; // of the way, a step
constexpr auto folder = "games/daily_revards_visual_puzzle/";
constexpr Color locked_page{0x808080};

void play(std::string_view sound, double gain = 1) {
    const auto handle = global::sm->play_file("games/daily_rewards/" + std::string(sound), {.overlap = true});
    if (handle) sound::set_gain(handle, gain);
}

struct Shape {
    std::vector<Point> corners; // convex
    Point lock, comes_from;
};
// The place of a shape in its list is also the place of the part in the catalogue's list, so
// reordering shapes would open the wrong piece. The corners go round the outline in order, as
// `draw_part_of` needs. The lists are built once, so the returned reference stays valid.
const std::vector<Shape>& shapes(Cut cut) {
    constexpr Point middle{}, top{0, -0.5};
    static const std::vector<Shape> thirds{
        {{top, middle, {-0.5, 0.5}, {-0.5, -0.5}}, {-0.25, 0}, {-1, 0}},
        {{top, {0.5, -0.5}, {0.5, 0.5}, middle}, {0.25, 0}, {1, 0}},
        {{middle, {0.5, 0.5}, {-0.5, 0.5}}, {0, 0.25}, {0, 1}},
    };
    constexpr std::array<Point, 4> sides{{{-1, -1}, {1, -1}, {-1, 1}, {1, 1}}};
    // For the side {1, -1} the corners are (0, 0), (0.5, 0), (0.5, -0.5) and (0, -0.5): the upper
    // right quarter. A `lock` of 0.25 puts the padlock in its middle, 0.17 draws it closer to the
    // centre of a round picture.
    const auto cut_in_four = [&](double lock) {
        std::vector<Shape> all;
        for (const Point side : sides)
            all.push_back({{{}, {side.x / 2, 0}, side * 0.5, {0, side.y / 2}}, side * lock, side});
        return all;
    };
    static const std::vector<Shape> quarters = cut_in_four(0.25), round = cut_in_four(0.17);
    return cut == Cut::thirds ? thirds : cut == Cut::quarters ? quarters : round;
}
}

void obj_daily_rewards_visual_puzzle::create() {
    // Moved into the object's own coordinates, so that the whole view takes touches wherever the
    // panel stands.
    hit_box = view_box().moved(-x, -y);
    padlock_ = load_sprite(folder + std::string("padlock.png"));
    offtime_ = grows_for;
}

void obj_daily_rewards_visual_puzzle::init(const daily_rewards_reward& won) {
    group_ = won.group_id;
    showing_ = showing_of(group_);
    picture_ = load_sprite(showing_.puzzle);
    panel_ = load_sprite(folder + std::string(showing_.cut == Cut::round ? "circle/panel.png" : "frame.png"));
    const RewardParts parts = daily_rewards_get_array_by_group_id(group_);
    const std::vector<Shape>& cut = shapes(showing_.cut);
    // Stops at the shorter list: parts without a shape are left out, and so are shapes without a
    // part.
    for (int i = 0; i < int(std::min(parts.size(), cut.size())); ++i) {
        const bool is_new = parts[i].value == won.value;
        if (is_new) new_ = i;
        // The new part counts as won even if the catalogue does not say so yet. `draw` still keeps
        // it closed until it has landed.
        parts_.push_back({cut[i].corners, cut[i].lock, cut[i].comes_from, is_new || parts[i].taked});
    }
    play("tesk_gifts_new_menu_star_fly");
}

void obj_daily_rewards_visual_puzzle::press() {
    // A touch on the panel itself is swallowed; only one outside it is passed on.
    if (touched_beside && !panel_.box().moved(x, y).has(finger())) touched_beside(finger());
}

void obj_daily_rewards_visual_puzzle::step() {
    if (fireworks_) global::sm->play_file("snd_reward");
    if (state_ == growing) {
        // Counts down first, so growing starts at 1 - 14/15 and ends at exactly 1.
        size_ = 1 - double(--offtime_) / grows_for;
        if (offtime_ <= 0) state_ = flying;
    } else if (state_ == flying) {
        offcf_ = std::max(offcf_ - off_spd, 0.0);
        if (offcf_ <= 0) parts_burst();
    } else if (state_ == shown && --offtime_ <= 0) {
        go();
    } else if (state_ == shrinking) {
        size_ = double(--offtime_) / shrinks_for;
        if (offtime_ <= 0) destroy(*this);
    }
}

// Runs once, when the new part has landed.
void obj_daily_rewards_visual_puzzle::parts_burst() {
    play("snd_daily_box_a_bunch_of", 1.5);
    const bool whole = is_group_complete(group_);
    state_ = shown;
    offtime_ = whole ? 2 * stays_for : stays_for;
    // An empty name means that there is nothing to say, and then a voice that is already speaking
    // may finish.
    if (const auto voice = whole ? showing_.voice_for_last : showing_.voice_for_part; !voice.empty()) {
        global::sm->_stop_voice();
        global::sm->play_file(voice, {.voice = true, .overlap = true});
    }
    if (!whole) return;
    fireworks_ = ::create<obj_main_menu_fire_show>(x, y, depth - 20);
    fireworks_->xoff = 400, fireworks_->yoff = 225;
    // This replaces `shown` by `waiting`. A complete picture that cannot be used yet keeps `shown`
    // and closes after its doubled time of 60 steps.
    if (can_use(group_)) offer();
}

void obj_daily_rewards_visual_puzzle::offer() {
    // `step` has no countdown for this state, so only the buttons end it.
    state_ = waiting;
    const bool round = showing_.cut == Cut::round;
    const Box panel = panel_.box().moved(x, y);
    // Close moves inward from the corner of the round panel, but outward from the corner of the
    // frame.
    const Point at_close = Point{panel.right, panel.top} + (round ? Point{-15, 15} : Point{55, -55});
    const Point at_play = round ? Point{x, panel.bottom - 25} : place();
    close_ = ::create<obj_dlg_btn>(at_close.x, at_close.y, depth - 10);
    close_->set({.spr = load_sprite("ui/spr_capthca_close.png"), .callback = [this] { go(); }});
    play_ = ::create<obj_dlg_btn>(at_play.x, at_play.y, depth - 10);
    play_->set({.spr = load_sprite("ui/play.png"), .callback = [this] {
                    // Copied first, because `play_me` belongs to the panel that the next line
                    // destroys.
                    const auto leave = play_me;
                    destroy(*this);
                    if (leave) leave();
                }});
    close_->alpha = play_->alpha = 0;
    play_->xscale = play_->yscale = 1.4; // larger, since Play is what it is all about
}

// Both the timer and the Close button end here. The buttons go at once, while the panel still
// takes 30 steps to shrink.
void obj_daily_rewards_visual_puzzle::go() {
    state_ = shrinking;
    offtime_ = shrinks_for;
    take_away_buttons();
}
// Play destroys the panel without passing through `go`, so the buttons and fireworks must be taken
// away here as well.
void obj_daily_rewards_visual_puzzle::destroyed() { take_away_buttons(); }
/// Takes away the fireworks, too.
void obj_daily_rewards_visual_puzzle::take_away_buttons() {
    for (const auto& button : {close_, play_})
        if (button) destroy(*button);
    if (fireworks_) destroy(*fireworks_);
}

// --- drawing ----------------------------------------------------------------------------------------------------

Placement obj_daily_rewards_visual_puzzle::picture_place() const {
    const bool round = showing_.cut == Cut::round;
    return {x, y, (round ? 400 : 600) * size_, (round ? 400 : 333) * size_};
}

void obj_daily_rewards_visual_puzzle::draw_part_of(const Part& part, const Picture& picture, Ink ink,
                                                   Point aside) const {
    const Placement at = picture_place();
    std::vector<Corner> strip;
    // `aside` moves only the place in the room, not the place in the picture, so a flying part
    // carries its own piece along. The corner (-0.5, -0.5) reads the picture at (0, 0).
    const auto add = [&](Point p) { strip.push_back({at.to_room(p) + aside, {p.x + 0.5, p.y + 0.5}, ink}); };
    // Zigzag from both ends to the middle: that turns a convex shape into one triangle strip.
    for (std::size_t low = 0, high = part.shape.size() - 1; low <= high; ++low, --high) {
        // Four corners are added in the order 0, 3, 1, 2, and three in the order 0, 2, 1.
        add(part.shape[low]);
        if (low < high) add(part.shape[high]);
        // `high` is unsigned: one less than 0 would be a huge number and the loop would go on.
        if (high == 0) break;
    }
    draw_strip(picture, 0, strip);
}

void obj_daily_rewards_visual_puzzle::draw_closed(const Part& part) const {
    if (showing_.category == "colorings") {
        draw_part_of(part, picture_, {locked_page});
    } else {
        // Holds only to the end of this block, so the dark layer below is drawn without the
        // shader.
        ShaderScope gray("shd_desaturateL");
        draw_part_of(part, picture_, {});
    }
    draw_part_of(part, picture_, {black, 0.7}); // as round as the picture
}

void obj_daily_rewards_visual_puzzle::draw() const {
    draw_box(Box::around(place(), 4000, 4000), {black, 0.75 * size_});
    draw_picture(panel_, 0, {x, y, size_, size_});
    // Padlocks are gathered and drawn after all parts, so that no neighbouring part covers them.
    std::vector<Point> locks;
    for (int i = 0; i < int(parts_.size()); ++i) {
        const Part& part = parts_[i];
        // Until the new part lands, its place looks locked like the others.
        if (part.taked && (i != new_ || offcf_ <= 0)) {
            draw_part_of(part, picture_, {});
            continue;
        }
        draw_closed(part);
        locks.push_back(picture_place().to_room(part.lock));
    }
    for (const Point lock : locks) draw_picture(padlock_, 0, {lock.x, lock.y, size_, size_});
    // `offcf_` is already 1 while the panel grows, so the state has to be asked too. The test for
    // no parts protects the access to `parts_[new_]`.
    if (offcf_ <= 0 || state_ == growing || parts_.empty()) return;
    const Part& flies = parts_[new_];
    const Point from = flies.comes_from;
    const double far_down = showing_.cut == Cut::thirds ? 500 : 100;
    // Drawn last, above the padlocks. The lower third, with direction (0, 1), starts 500 below its
    // place and is 250 below it at half the flight.
    draw_part_of(flies, picture_, {}, Point{from.x * (650 - global::view_delta_w), from.y * far_down} * offcf_);
}
