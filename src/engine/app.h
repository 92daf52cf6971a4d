// The running program: a window with its clock, or no window at all.
#pragma once

#include <string>

namespace app {
enum class Mode {
    window,   // a window on the screen, sound, sixty steps a second
    pictures, // off screen, as fast as it runs, frames can be drawn and saved
    blind     // the same without any drawing
};
struct Options {
    Mode mode = Mode::window;
    int width = 1280, height = 720;
    bool full_screen = false;
    std::string title;
};
/// Opens window, graphics and sound as far as the mode wants them. False when there is no display or no graphics;
/// `why` then tells it in a sentence.
bool open(const Options&, std::string* why = nullptr);
void close();
/// Where the system wants a game to keep its saves.
std::string save_folder();
/// Where the program itself lies, wherever it was started from.
std::string program_folder();
/// A sentence for whoever started the game, in a window where there can be one.
void tell(const std::string& what);

/// Runs until the window is closed or quit() was called. It rests while nobody can see the window; afterwards the
/// device sends "resumed" for the service "app".
void run();
void quit();
/// One step of everything; in the mode `pictures` with draw_frame() when a picture is wanted.
void step();
void draw_frame();
bool save_frame(const std::string& png_path);
}
