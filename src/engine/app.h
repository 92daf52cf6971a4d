// The running program: a window with its clock, or no window at all.
#pragma once

#include <string>

namespace app {
enum class Mode {
    window,   // a window on the screen, sound, sixty steps a second
    pictures, // off screen, as fast as it can; frames can be drawn and saved
    blind     // the same without any drawing
};
struct Options {
    Mode mode = Mode::window;
    int width = 1280, height = 720;
    bool full_screen = false;
    std::string title;
};
/// A broken graphics driver may end the program in the middle of a call. Then it starts once more with this word alone.
inline constexpr auto driver_failed = "--driver-failed";

/// Opens window, graphics and sound as far as the mode needs them. False without a display or without graphics; `why`
/// then holds the reason as a sentence.
bool open(const Options&, std::string* why = nullptr);
void close();
/// Where the system wants games to keep their saves. It may not be there yet.
std::string save_folder(const std::string& game);
/// The program's own folder, wherever it was started from.
std::string program_folder();
/// The language that the system speaks, two letters.
std::string system_language();

/// F11 does the same.
void show_full_screen(bool);
bool is_full_screen();

/// Runs until the window is closed or quit() was called. It rests while nobody can see the window; afterwards the
/// device sends "resumed" for the service "app".
void run();
void quit();
/// While this is set, every second picture is enough, which saves power: nobody touches the screen or waits for it.
void be_calm(bool);
/// One step of everything; in the mode `pictures` call draw_frame() after it when you want a picture.
void step();
/// False when the picture looks like the last one.
bool draw_frame();
bool save_frame(const std::string& png_path);
}
