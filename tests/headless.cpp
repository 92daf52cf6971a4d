#include "headless.h"

#include "engine/app.h"
#include "engine/graphics/draw.h"
#include "engine/graphics/late_pictures.h"
#include "engine/math/random.h"
#include "engine/system/files.h"
#include "engine/system/log.h"
#include "engine/world/input.h"
#include "engine/world/world.h"

#include <cstdlib>
#include <filesystem>
#include <stdexcept>

namespace {
constexpr int glance_width = 160, glance_height = 90;
constexpr int glance_every = 23; // steps; in time with nothing that repeats
}

Headless::Headless(How how) : faults_before_(log_book::faults()), glances_(how.glances) {
    std::string why, folder = std::filesystem::temp_directory_path() / "tollivane-XXXXXX";
    if (!::mkdtemp(folder.data())) throw std::runtime_error("no temporary folder for saves and packs");
    folder_ = folder;
    files::set_roots({how.content, how.packs.empty() ? folder_ + "/packs" : how.packs,
                      how.saves.empty() ? folder_ + "/saves" : how.saves});
    seed_random(how.seed);
    global::build = how.build;
    device::change_facts() = {.language = how.language};
    device::set_now(device::days(how.date));
    app::Options options{.mode = app::Mode::blind, .width = how.width, .height = how.height};
    if (glances_) options = {.mode = app::Mode::pictures, .width = glance_width, .height = glance_height};
    if (how.pictures) options = {.mode = app::Mode::pictures, .width = how.width, .height = how.height};
    if (!app::open(options, &why)) throw std::runtime_error(why);
    late_pictures::skip_files(glances_ && !how.pictures && !std::getenv("LONG_CHECK"));
    resize(how.width, how.height); // the game lays itself out for this window, however small its pictures are
}

Headless::~Headless() {
    input::release_all();
    app::close();
    std::error_code none;
    std::filesystem::remove_all(folder_, none);
}

void Headless::go_to(std::string_view name) {
    const Room* room = find_room(name);
    if (!room) throw std::runtime_error("there is no room " + std::string(name));
    go_to_room(*room);
    steps();
}
void Headless::steps(int n) {
    while (n-- > 0) {
        app::step();
        if (glances_ && world::now() % glance_every == 0) draw();
        if (after_step) after_step();
    }
}

void Headless::resize(int width, int height) {
    device::change_facts().window_width = width;
    device::change_facts().window_height = height;
}

void Headless::press(Point at, int finger) {
    const Box& view = camera();
    fingers_[finger] = at;
    input::report_finger(finger, true, {(at.x - view.left) / view.width(), (at.y - view.top) / view.height()});
}
void Headless::release(int finger) {
    const Box& view = camera();
    const Point at = fingers_[finger];
    input::report_finger(finger, false, {(at.x - view.left) / view.width(), (at.y - view.top) / view.height()});
}
void Headless::drag(Point to, int steps_on_the_way, int finger) {
    const Point from = fingers_[finger];
    for (int n = 1; n <= steps_on_the_way; ++n) {
        press(mix(from, to, double(n) / steps_on_the_way), finger);
        steps();
    }
}
void Headless::tap(Point at, int finger) {
    press(at, finger);
    steps();
    release(finger);
    steps();
}
void Headless::back() {
    input::report_key(input::Key::back, true);
    input::report_key(input::Key::back, false);
    steps(2);
}

void Headless::draw() { app::draw_frame(); }
void Headless::save_picture(const std::string& png_path) {
    draw();
    if (!app::save_frame(png_path)) throw std::runtime_error("no picture written to " + png_path);
}
int Headless::faults() const { return log_book::faults() - faults_before_; }
