// How a page is coloured, and how it comes alive.
#include "collections/colouring/page.h"

#include "assets/loaders.h"
#include "collections/colouring/book.h"
#include "collections/colouring/screen.h"
#include "core/events.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"
#include "engine/graphics/pixels.h"
#include "engine/system/files.h"
#include "framework/help_hand.h"
#include "framework/props.h"

#include <fmt/format.h>

#include <chrono>

namespace {
// Regions are told apart by colour: mark_regions writes a number into the slots, look_at draws the
// page with those numbers and reads them back, and region_at uses that to find what a finger
// meant. A tap goes from there to give_color, which updates the colours, the history and the save,
// and undo goes the opposite way. When the last white region is filled, an alarm brings the page
// to life. Previews are drawn at once, turned into a file on another thread, and written by step
// or room_end. The skeleton's speed tells whether the page lives.
constexpr double finger_size = 20;
constexpr double map_cell = 4; // units; cell size of the map in which the hand looks for a place to point at
// In units, the radius being multiplied at each step: 8 grows to about 889 in 14 steps and passes
// 1024 in the 15th, where the ripple ends. That is as long as a fade takes.
constexpr double first_radius = 8, radius_growth = 1.4, farthest = 1024;
constexpr int fade_steps = 15;
// Longer than the 15 steps of a ripple or a fade, so that a picture taken this long after a single
// change shows the final colours.
constexpr int until_preview = 16;
constexpr double until_alive = 2.5 * second;

// Stops the sound first, so that quick repeats start over instead of piling up.
void play_anew(const std::string& sound) {
    global::sm->_stop(sound, true);
    global::sm->play_file(sound);
}
std::string sound_of(std::string_view name) { return fmt::format("games/zuvantic/snds/snd_{}", name); }

/// Hangs the page in its frame, and returns the part of the room that shows it.
Box put_up(Instance& page, std::string_view name, const obj_zuvantic_frame& frame) {
    page.xscale = page.yscale = 0.74;
    page.set_picture(load_sprite(fmt::format("/games/zuvantic/scenes/anim_scene_{}.json", name)));
    page.move_to(frame.place() + Point{0, 20});
    return frame.window();
}
}

void obj_scene::create() {
    page_ = global::scene;
    window_ = put_up(*this, page_, ::create<obj_zuvantic_frame>(x, y, depth - 1));
    // Needs the skeleton that put_up has just loaded. From here on lives() is false.
    stand_still();
    is_there_ = mark_regions(*this);
    scene_col_cnt = int(std::ranges::count(is_there_, true));
    // A page without regions stays a plain picture: nothing is restored, no voice speaks, and it
    // does not count as looked at.
    if (scene_col_cnt == 0) return;
    put_colors_back();
    alarm[was_looked_at] = 20 * second;
    global::sm->play_file("g4_colorpicture", {.voice = true});
}

void obj_scene::put_colors_back() {
    const PageColors kept = load_colors(page_);
    for (int region = 0; region < most_regions; ++region) {
        if (!is_there_[region] || kept[region] == white) continue; // pages change, and a save may be older
        colors_[region] = kept[region];
        // PageColors knows no order, so after a reload undo begins with the highest region number.
        history_.push_back(region);
    }
    // The history and this count stay equally long: give_color and undo change both together. A
    // page that comes back complete does not start by itself, since no alarm is set here.
    scene_hit_cnt = int(history_.size());
}

void obj_scene::report(std::string_view action) const {
    send_event("daily_rewards_folder", "coloring_book", page_, "tap_opened", std::string(action));
}

// --- regions ----------------------------------------------------------------------------------------------------

std::array<bool, most_regions> mark_regions(Instance& page) {
    std::array<bool, most_regions> is_there{};
    for (const auto& slot : page.skeleton().slots()) {
        const int region = region_of(slot.name);
        if (region == no_region) continue;
        is_there[region] = true;
        // Red carries the number; green 255 and blue 0 are the mark by which look_at knows a
        // region. Several slots may share one number.
        page.skeleton().set_slot_color(slot.name, Color(std::uint8_t(region), 255, 0));
    }
    return is_there;
}

/// Draws each region in a colour that stands for its number, and reads the picture back.
RegionMap look_at(const Instance& page, const Box& part, double density) {
    Surface surface(part.width(), part.height(), density);
    {
        // The inner block ends the drawing into the surface before its pixels are read.
        TargetScope into(surface, {part.left, part.top});
        ShaderScope numbers("shd_hit");
        page.draw_self();
    }
    const auto pixels = surface.read({0, 0, part.width(), part.height()});
    // At least 1, because the height comes from a division by it. With 4 bytes to a pixel, 120,000
    // bytes at a width of 200 make 150 rows.
    const int width = std::max(1, int(std::lround(part.width() * density)));
    RegionMap map{width, int(pixels.size()) / 4 / width, {}};
    map.cells.reserve(pixels.size() / 4);
    for (std::size_t at = 0; at < pixels.size(); at += 4) {
        // The mark must match exactly, so blended pixels at an edge count as no region instead of
        // giving a false number.
        const bool is_region = pixels[at + 1] == 255 && pixels[at + 2] == 0 && pixels[at + 3] == 255;
        map.cells.push_back(is_region && pixels[at] < most_regions ? pixels[at] : no_region);
    }
    return map;
}

// Measured at the first call and then kept, because it takes a drawing of the whole window. The
// field is mutable so that const methods can fill it.
const RegionSizes& obj_scene::whole_sizes() const {
    if (!whole_sizes_) whole_sizes_ = sizes_of(look_at(*this, window_));
    return *whole_sizes_;
}

int obj_scene::region_at(Point finger) const {
    // Draws just a small box around the finger. The sizes of the whole regions go along, so that
    // region_under can weigh a small region against a large neighbour.
    return region_under(look_at(*this, Box::around(finger, finger_size, finger_size)), whole_sizes());
}

namespace {
bool is_under_a_button(Point p) {
    // A button that is invisible at the moment does not block the place beneath it. The clear
    // button blocks its place whatever its alpha is.
    for (const auto& button : all<obj_btn_2>())
        if (button.alpha > 0 && button.bounds().has(p)) return true;
    return first<obj_paint_btn_clear>()->bounds().has(p);
}
}

/// The middle of the region, unless a finger there would mean a smaller neighbour or hit a button: then the nearest
/// place where it works.
std::optional<Point> obj_scene::spot_of(int region, const RegionMap& map) const {
    const auto middle = middle_of(region, map);
    if (!middle) return {};
    std::vector<Point> places;
    // Every second cell in both directions is enough, and leaves about a quarter of the places to
    // sort and try.
    for (int y = 0; y < map.height; y += 2)
        for (int x = 0; x < map.width; x += 2)
            if (map.at(x, y) == region) places.push_back({double(x), double(y)});
    std::ranges::sort(places, {}, [&](Point p) { return distance(p, *middle); });
    // The middle is tried first even if it lies outside the region, as in a ring; region_at then
    // turns it down.
    places.insert(places.begin(), *middle);
    for (const Point place : places) {
        // Half a cell is added to point at the cell's centre: cell 10 lies 42 units from the
        // window's edge.
        const Point in_room{window_.left + (place.x + 0.5) * map_cell, window_.top + (place.y + 0.5) * map_cell};
        // The button test comes first because region_at has to draw the page for each place it is
        // asked about.
        if (!is_under_a_button(in_room) && region_at(in_room) == region) return in_room;
    }
    return {};
}

// Goes by region number. A white region without a usable place is passed over, so an empty result
// can also mean that no white region can be pointed at.
std::optional<Point> obj_scene::next_white_spot() const {
    const RegionMap map = look_at(*this, window_, 1 / map_cell);
    for (int region = 0; region < most_regions; ++region)
        if (is_there_[region] && colors_[region] == white)
            if (const auto spot = spot_of(region, map)) return spot;
    return {};
}

// --- colouring --------------------------------------------------------------------------------------------------

void obj_scene::tap(Point finger) {
    first<obj_all_help>()->cancel();
    if (!std::exchange(was_tapped_, true)) report("1st_section_colored");
    // The help is cancelled and the first tap reported even if the clear button keeps this tap
    // from colouring.
    if (first<obj_paint_btn_clear>()->bars_taps()) return;
    const int region = region_at(finger);
    const Color color = first<obj_palette>()->color();
    if (region != no_region && colors_[region] != color) give_color(region, color, finger);
    // A running countdown is not restarted, so steady tapping cannot put the picture off for good.
    if (!history_.empty() && alarm[makes_preview] < 0) alarm[makes_preview] = until_preview;
}

void obj_scene::color_chosen() {
    if (!std::exchange(was_color_chosen_, true)) report("1st_color_change");
}

void obj_scene::give_color(int region, Color color, Point finger) {
    play_anew(sound_of("coloring"));
    // Has to come before the new colour is stored, because the ripple needs the old one.
    ripple_ = {region, colors_[region], finger, first_radius};
    // A fade left over from undo would hide the new colour, since shown_color looks at the fades
    // first.
    std::erase_if(fading_, [&](const Fading& one) { return one.region == region; });
    const bool is_first = colors_[region] == white;
    colors_[region] = color;
    save_colors(page_, colors_);
    // Painting over a coloured region changes neither count nor history: undo later turns it white
    // in one go, at the place of its first colouring.
    if (!is_first) return;
    history_.push_back(region);
    if (++scene_hit_cnt < scene_col_cnt) return;
    // The child may have started the page by hand before it was complete; then there is nothing to
    // announce, and on_alarm will leave it running.
    if (!lives()) {
        play_anew(sound_of("prestart"));
        soften_music(true);
    }
    alarm[comes_alive] = until_alive;
}

void obj_scene::undo() {
    if (history_.empty()) return;
    const int region = history_.back();
    history_.pop_back();
    // The fade keeps the old colour, so it is stored before the region turns white. The save and
    // the count use white at once, while only the drawing lags behind.
    fading_.push_back({region, fade_steps, colors_[region]});
    colors_[region] = white;
    if (ripple_.region == region) ripple_ = {};
    --scene_hit_cnt;
    // The announcement made by give_color is withdrawn with the alarm: its sound stops and the
    // music returns to normal.
    if (alarm[comes_alive] >= 0) { // it was about to come alive
        alarm[comes_alive] = -1;
        global::sm->_stop(sound_of("prestart"), true);
        soften_music(false);
    }
    alarm[makes_preview] = until_preview;
    if (history_.empty()) alarm[makes_preview] = -1, preview_ = {}; // a white page counts as untouched
    first<obj_all_help>()->cancel();
    save_colors(page_, colors_);
}

namespace {
void draw_colored(const Instance& page, const Box& window, const PageColors& shown, const Ripple& ripple = {}) {
    const auto add = [](ShaderScope::Values& to, Color color) {
        for (const int part : {color.red, color.green, color.blue}) to.push_back(float(part) / 255);
    };
    ShaderScope::Values colors, before;
    // The colours go in by region number, three floats each, so that the number in a slot's red
    // can serve as the index.
    for (const Color color : shown) add(colors, color);
    add(before, ripple.before);
    const auto all = [](auto... n) { return ShaderScope::Values{float(n)...}; };
    draw_box(window, {white});
    ShaderScope coloring("shd_coloring");
    coloring.set("v_colors", colors).set("v_fadecol", before);
    // 255 is sent when no ripple is running.
    coloring.set("i_fade_idx", all(ripple.region == no_region ? 255 : ripple.region));
    coloring.set("f_radius", all(ripple.radius)).set("v_centr", all(ripple.middle.x, ripple.middle.y));
    coloring.set("v_rect", all(window.left, window.top, window.right, window.bottom));
    page.draw_self();
}

/// Takes the picture, and returns the rest of the work, making a file of it, since that takes longer than a step may.
template <class Draw> auto photograph(const Box& window, Draw draw) {
    Surface surface(window.width(), window.height());
    {
        TargetScope into(surface, {window.left, window.top});
        draw();
    }
    const Box whole{0, 0, surface.width(), surface.height()};
    // The work that is returned owns its pixels and touches neither the surface nor the page, so
    // it may run on another thread or after both are gone.
    return [pixels = surface.read(whole), whole] {
        return write_png(int(std::lround(whole.width())), int(std::lround(whole.height())), pixels);
    };
}
}

void make_missing_preview(std::string_view name) {
    // Nothing to do if the picture exists or the page has no colours, and nothing possible without
    // graphics.
    if (files::save_exists(coloring_preview(name)) || !was_colored(name) || !can_draw()) return;
    auto& frame = create<obj_zuvantic_frame>(0, 0);
    auto& page = create<obj_decor>(0, 0);
    const Box window = put_up(page, name, frame);
    page.skeleton().play("start");
    // Must come before the drawing, which finds each slot's colour by the number written here.
    mark_regions(page);
    const auto make = photograph(window, [&] { draw_colored(page, window, load_colors(name)); });
    // Unlike in take_preview, the file is made right here, so this call takes as long as that
    // does.
    files::write_save(coloring_preview(name), make());
    destroy(page), destroy(frame);
}

void obj_scene::take_preview() {
    // The drawing happens now, and only the making of the file moves to the thread. Replacing a
    // preview that is still in work waits for its thread.
    if (can_draw()) preview_ = std::async(std::launch::async, photograph(window_, [this] { draw(); }));
}
void obj_scene::save_preview() {
    // get() waits for the thread if need be and leaves the future invalid, so each picture is
    // written once.
    if (preview_.valid()) files::write_save(coloring_preview(page_), preview_.get());
}

void obj_scene::room_end(bool) {
    // A picture still counting down is taken now, while the page can be drawn. A page without
    // changes has no alarm running and writes nothing.
    if (alarm[makes_preview] >= 0) take_preview();
    save_preview();
}

// --- alive ------------------------------------------------------------------------------------------------------

void obj_scene::come_alive() {
    // A second call while the page lives would throw it back to the beginning of "start".
    if (lives()) return;
    global::sm->_stop(sound_of("prestart"), true);
    skeleton().speed = 1;
    skeleton().play("start");
    play_anew(sound_of("start_" + page_));
}

void obj_scene::stand_still() {
    alarm[comes_alive] = -1; // a child who stops it does not want it to start again
    skeleton().play("start");
    skeleton().speed = 0;
    for (const std::string& sound : {sound_of("start_" + page_), sound_of("idle_" + page_), sound_of("prestart")})
        global::sm->_stop(sound, true);
}

void obj_scene::animation_end(std::string_view name, int) {
    if (!lives()) return;
    // The end of "start" leads into "idle" and offers the next page. The sound below begins again
    // after each round of "idle" too, which keeps it together with the movement.
    if (name == "start") {
        skeleton().play("idle");
        first<obj_next_coloring_btn>()->offered = true;
    }
    play_anew(sound_of("idle_" + page_));
}

void obj_scene::on_alarm(int which) {
    if (which == makes_preview) return take_preview();
    if (which == was_looked_at) return void(++global::paint_enter_count);
    // The play button may have been quicker than the alarm; then the page goes on undisturbed.
    if (lives()) return;
    report("alive");
    come_alive();
}

// --- what shows -------------------------------------------------------------------------------------------------

void obj_scene::step() {
    if (all_pictures_came()) whole_sizes(); // while the bushes still hide the page, so that the first tap is not slow
    // Waiting zero seconds only asks whether the file is ready, so a step is not held up by the
    // thread.
    if (preview_.valid() && preview_.wait_for(std::chrono::seconds(0)) == std::future_status::ready) save_preview();
    if (ripples() && (ripple_.radius *= radius_growth) > farthest) ripple_ = {};
    for (Fading& one : fading_) --one.steps;
    std::erase_if(fading_, [](const Fading& one) { return one.steps <= 0; });
}

Color obj_scene::shown_color(int region) const {
    // With 10 of 15 steps left, two thirds of the old colour still show over white.
    for (const Fading& one : fading_)
        if (one.region == region) return mix(white, one.before, double(one.steps) / fade_steps);
    return colors_[region];
}

void obj_scene::draw() const {
    PageColors shown;
    for (int region = 0; region < most_regions; ++region) shown[region] = shown_color(region);
    draw_colored(*this, window_, shown, ripple_);
}

// --- the frame --------------------------------------------------------------------------------------------------

void obj_zuvantic_frame::create() { set_picture(load_sprite("games/zuvantic/imgs/spr_coloring_frame.png")); }
Box obj_zuvantic_frame::window() const {
    const Box box = bounds();
    // The widths of the frame's borders in its picture; another picture needs other numbers. A
    // frame from 0 to 600 across leaves a window from 12 to 590.
    return {box.left + 12, box.top + 42, box.right - 10, box.bottom - 5};
}
void obj_zuvantic_frame::press() {
    constexpr int settling = 10; // the finger that chose the page may still be down
    auto* page = first<obj_scene>();
    if (page && world::now() >= made_at_ + settling) page->tap(finger());
}
