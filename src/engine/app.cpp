// The window, its events and its clock. Besides notice.cpp, the only file that includes SDL.
#include "engine/app.h"

#include "engine/graphics/graphics.h"
#include "engine/graphics/late_pictures.h"
#include "engine/notice.h"
#include "engine/sound/sound.h"
#include "engine/sound/speaker.h"
#include "engine/system/claim.h"
#include "engine/system/device.h"
#include "engine/system/files.h"
#include "engine/system/leaks.h"
#include "engine/system/memory.h"
#include "engine/world/input.h"
#include "engine/world/world.h"

#include <SDL.h>
#include <array>
#include <cmath>
#include <csignal>
#include <cstdlib>
#include <map>
#include <unistd.h>
#include <utility>

namespace app {
namespace {
Options options;
SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;
bool running = false;
bool uncovered = false; // the window has lost what it showed
bool calm = false;

struct Size {
    int width, height;
};
Size window_pixels() {
    if (!window) return {options.width, options.height};
    Size size{};
    SDL_GL_GetDrawableSize(window, &size.width, &size.height);
    return size;
}
void tell_window_size() {
    const auto [width, height] = window_pixels();
    device::change_facts().window_width = width;
    device::change_facts().window_height = height;
}

// --- fingers and keys -------------------------------------------------------------------------------------------

constexpr SDL_FingerID no_finger = -1, mouse = -2;
std::array<SDL_FingerID, input::most_fingers> hand;

/// Turns a place in the window into one in the frame, which may be smaller. Both run from 0 to 1.
Point in_frame(Point at) {
    const auto [width, height] = window_pixels();
    const Box frame = graphics::frame_in_window(width, height);
    return {(at.x * width - frame.left) / frame.width(), (at.y * height - frame.top) / frame.height()};
}

/// `at` is a place in the window, 0 to 1.
void report_finger(SDL_FingerID id, bool down, Point at) {
    auto place = std::find(hand.begin(), hand.end(), id);
    if (place == hand.end() && down) place = std::find(hand.begin(), hand.end(), no_finger);
    if (place == hand.end()) return; // a sixth finger, or one whose press was never reported
    *place = down ? id : no_finger;

    input::report_finger(int(place - hand.begin()), down, in_frame(at));
}

/// As a place in the window, 0 to 1.
Point mouse_at(int x, int y) {
    Size size{};
    SDL_GetWindowSize(window, &size.width, &size.height);
    return {double(x) / size.width, double(y) / size.height};
}

void report_key(SDL_Keycode code, bool down) {
    using input::Key;
    static const std::map<SDL_Keycode, Key> keys{
        {SDLK_ESCAPE, Key::back},   {SDLK_BACKSPACE, Key::back}, {SDLK_AC_BACK, Key::back}, {SDLK_UP, Key::up},
        {SDLK_DOWN, Key::down},     {SDLK_LEFT, Key::left},      {SDLK_RIGHT, Key::right},  {SDLK_SPACE, Key::space},
        {SDLK_RETURN, Key::enter},  {SDLK_LALT, Key::alt},       {SDLK_RALT, Key::alt},     {SDLK_LCTRL, Key::control},
        {SDLK_RCTRL, Key::control}, {SDLK_LSHIFT, Key::shift},   {SDLK_RSHIFT, Key::shift}, {SDLK_END, Key::end},
        {SDLK_KP_2, Key::pad_2},    {SDLK_KP_4, Key::pad_4},     {SDLK_KP_6, Key::pad_6},   {SDLK_KP_8, Key::pad_8},
    };
    if (const auto found = keys.find(code); found != keys.end()) input::report_key(found->second, down);
    if (code >= SDLK_0 && code <= SDLK_9) input::report_key(Key(int(Key::digit_0) + code - SDLK_0), down);
    if (code >= SDLK_a && code <= SDLK_z) input::report_key(Key(int(Key::letter_a) + code - SDLK_a), down);
}

void release_all() {
    hand.fill(no_finger);
    input::release_all();
}

// --- events and time --------------------------------------------------------------------------------------------

void answer(const SDL_Event& event) {
    switch (event.type) {
    case SDL_QUIT: return quit();
    case SDL_WINDOWEVENT:
        if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) tell_window_size();
        uncovered = true; // all that happens to a window is rare, and much of it spoils the picture
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) release_all();
        return;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP: {
        const bool down = event.type == SDL_MOUSEBUTTONDOWN;
        const Point at = mouse_at(event.button.x, event.button.y);
        if (event.button.button == SDL_BUTTON_RIGHT) return input::report_right_button(down, in_frame(at));
        if (event.button.button != SDL_BUTTON_LEFT) return;
        SDL_CaptureMouse(SDL_bool(down)); // a drag may leave the window and come back
        return report_finger(mouse, down, at);
    }
    case SDL_MOUSEMOTION: {
        const Point at = mouse_at(event.motion.x, event.motion.y);
        input::report_pointer(in_frame(at));
        if (event.motion.state & SDL_BUTTON_LMASK) report_finger(mouse, true, at);
        if (event.motion.state & SDL_BUTTON_RMASK) input::report_right_button(true, in_frame(at));
        return;
    }
    case SDL_MOUSEWHEEL: return input::report_wheel(event.wheel.y);
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP:
        return report_finger(event.tfinger.fingerId, event.type != SDL_FINGERUP, {event.tfinger.x, event.tfinger.y});
    case SDL_KEYDOWN:
        if (event.key.repeat) return;
        if (event.key.keysym.sym == SDLK_F11) return show_full_screen(!is_full_screen());
        return report_key(event.key.keysym.sym, true);
    case SDL_KEYUP: return report_key(event.key.keysym.sym, false);
    }
}

/// Tells from the time that has passed how many steps are due.
class Beat {
  public:
    int steps() {
        const Uint64 now = SDL_GetPerformanceCounter();
        double passed = double(now - last_) / double(SDL_GetPerformanceFrequency()) * second;
        last_ = now;
        // A display of about 60 Hz shows each step once, even though its clock differs slightly from ours.
        if (passed > 0.9 && std::abs(passed - std::round(passed)) < 0.1) passed = std::round(passed);
        owed_ += passed;
        const int due = int(owed_);
        owed_ = due > most_at_once ? 0 : owed_ - due;
        return std::min(due, most_at_once);
    }
    /// Sleeps for a part of the time until the next step, so that it never comes late.
    void wait() const { SDL_Delay(Uint32(std::max(1.0, (1 - owed_) / second * 1000 / 2))); }

  private:
    static constexpr int most_at_once = 4;
    Uint64 last_ = SDL_GetPerformanceCounter();
    double owed_ = 1;
};

void stay_awake_if_asked() {
    if (device::kept_awake() != bool(SDL_IsScreenSaverEnabled())) return;
    if (device::kept_awake())
        SDL_DisableScreenSaver();
    else
        SDL_EnableScreenSaver();
}

void come_forward() {
    if (SDL_GetWindowFlags(window) & SDL_WINDOW_MINIMIZED) SDL_RestoreWindow(window);
    SDL_RaiseWindow(window);
    SDL_FlashWindow(window, SDL_FLASH_UNTIL_FOCUSED); // where a window may not come forward by itself
}

void look_after_saves() {
    static Uint64 next = 0;
    if (SDL_GetTicks64() < next) return;
    next = SDL_GetTicks64() + 500;
    claim::take_late();
    if (claim::somebody_asked()) come_forward(); // whoever starts the game a second time wants to see this window
}

/// Stops play and sound while nobody can see the window.
void sleep_while_hidden() {
    if (!(SDL_GetWindowFlags(window) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN))) return;
    speaker::rest(true);
    files::finish_saves();
    SDL_Event event;
    while (running && SDL_GetWindowFlags(window) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN)) {
        if (SDL_WaitEventTimeout(&event, 500)) answer(event);
        look_after_saves();
    }
    speaker::rest(false);
    device::send_message({"app", "resumed", {}});
}

// --- opening ----------------------------------------------------------------------------------------------------

void measure_display() {
    float dots = 0;
    if (SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window), &dots, nullptr, nullptr) == 0)
        device::change_facts().dots_per_inch = dots;
}

/// While this exists, the end of the program is the driver's fault: it may crash, and X ends a program by itself when
/// the driver asks for something wrong.
class DriverGuard {
  public:
    DriverGuard() {
        static const bool once = std::atexit(start_anew) == 0;
        (void)once;
        watched = true;
        for (std::size_t i = 0; i < std::size(crashes); ++i) before_[i] = std::signal(crashes[i], crashed);
    }
    ~DriverGuard() {
        watched = false;
        for (std::size_t i = 0; i < std::size(crashes); ++i) std::signal(crashes[i], before_[i]);
    }

  private:
    static void start_anew() {
        if (watched) ::execl("/proc/self/exe", options.title.c_str(), driver_failed, nullptr);
    }
    static void crashed(int signal) {
        start_anew();
        std::signal(signal, SIG_DFL);
        std::raise(signal);
    }

    static constexpr int crashes[] = {SIGSEGV, SIGBUS, SIGILL, SIGFPE, SIGABRT};
    static inline volatile std::sig_atomic_t watched = false;
    void (*before_[std::size(crashes)])(int);
};

/// The middle of what bars and docks leave of the screen. A window that is too large for it shrinks and keeps its
/// shape.
SDL_Rect first_place() {
    // Nobody tells how thick the frame is before the window shows, nor whether its place is the frame's or its own.
    constexpr int side = 16, title_bar = 48;
    SDL_Rect usable{};
    if (SDL_GetDisplayUsableBounds(0, &usable) != 0 || usable.w <= 2 * side || usable.h <= 2 * title_bar)
        return {SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, options.width, options.height};
    const double scale =
        std::min({1.0, double(usable.w - 2 * side) / options.width, double(usable.h - 2 * title_bar) / options.height});
    const int width = int(std::round(options.width * scale)), height = int(std::round(options.height * scale));
    return {usable.x + (usable.w - width) / 2, usable.y + (usable.h - height) / 2, width, height};
}

bool open_window(std::string& why) {
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
    if (!has_display()) {
        why = "There is no display to open a window on.";
        return false;
    }
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    const DriverGuard guard;
    const Uint32 look = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI |
                        (options.full_screen ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
    const SDL_Rect place = first_place();
    window = SDL_CreateWindow(options.title.c_str(), place.x, place.y, place.w, place.h, look);
    context = window ? SDL_GL_CreateContext(window) : nullptr;
    if (!context) {
        why = std::string("This display has no OpenGL ES 3: ") + SDL_GetError();
        return false;
    }
    SDL_GL_SetSwapInterval(1); // where the display cannot wait for its next picture, the beat alone keeps time
    SDL_SetWindowMinimumSize(window, 320, 180);
    measure_display();
    return graphics::open(&why);
}
}

bool open(const Options& wanted, std::string* why) {
    memory::keep();
    options = wanted;
    hand.fill(no_finger);
    std::string reason;
    const bool opened = options.mode == Mode::window     ? open_window(reason)
                        : options.mode == Mode::pictures ? graphics::open_off_screen(&reason)
                                                         : true;
    if (!opened) {
        close();
        if (why) *why = reason;
        return false;
    }
    tell_window_size();
    late_pictures::allow(options.mode == Mode::window);
    if (options.mode == Mode::window) speaker::open();
    return true;
}

void close() {
    world::clear();
    files::finish_saves();
    sound::stop_all();
    sound::forget_unused();
    late_pictures::finish();
    look_for_leaks(); // before drivers are unloaded, which makes what they still hold look lost
    speaker::close();
    graphics::close();
    if (context) SDL_GL_DeleteContext(context);
    if (window) SDL_DestroyWindow(window);
    context = nullptr;
    window = nullptr;
    SDL_Quit();
}

std::string save_folder(const std::string& game) {
    // SDL names this folder only if it can make it, which it cannot on a full disk.
    const auto is_place = [](const char* path) { return path && *path == '/'; };
    if (const char* data = std::getenv("XDG_DATA_HOME"); is_place(data)) return data + ("/" + game);
    if (const char* home = std::getenv("HOME"); is_place(home)) return home + ("/.local/share/" + game);
    // Nothing can be created in there: without a home folder the game still runs, but forgets everything.
    return "/dev/null";
}

std::string program_folder() {
    char* path = SDL_GetBasePath();
    const std::string folder = path ? path : ".";
    SDL_free(path);
    return folder;
}
std::string system_language() {
    SDL_Locale* preferred = SDL_GetPreferredLocales();
    const std::string language = preferred && preferred->language ? preferred->language : "en";
    SDL_free(preferred);
    return language.substr(0, 2);
}

bool is_full_screen() { return options.full_screen; }
void show_full_screen(bool on) {
    options.full_screen = on;
    if (window) SDL_SetWindowFullscreen(window, on ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
}

void run() {
    running = true;
    int unseen = 0; // steps since the last picture
    for (Beat beat; running;) {
        for (SDL_Event event; SDL_PollEvent(&event);) answer(event);
        stay_awake_if_asked();
        look_after_saves();
        sleep_while_hidden();
        const int due = beat.steps();
        for (int i = 0; i < due && running; ++i) step();
        unseen += due;
        if (unseen < (calm ? 2 : 1)) {
            beat.wait();
            continue;
        }
        unseen = 0;
        // The window keeps what it shows. Copying a picture there costs as much as a whole step of play.
        const bool changed = draw_frame();
        if (!changed && !std::exchange(uncovered, false)) continue;
        const auto [width, height] = window_pixels();
        graphics::show_frame(width, height);
        SDL_GL_SwapWindow(window);
    }
}
void quit() { running = false; }
void be_calm(bool on) { calm = on; }

void step() {
    input::step();
    world::step();
    sound::step();
}

bool draw_frame() {
    if (options.mode == Mode::blind) return false;
    const auto [width, height] = window_pixels();
    graphics::begin_frame(width, height);
    world::draw();
    return graphics::end_frame();
}

bool save_frame(const std::string& png_path) { return graphics::save_frame(png_path); }
}
