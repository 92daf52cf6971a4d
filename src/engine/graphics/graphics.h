// The graphics context and the frame. Only the running program calls these; the game draws through draw.h.
#pragma once

#include "engine/math/numbers.h"

#include <cstddef>
#include <string>

namespace graphics {
/// Takes over the OpenGL ES 3 context that the caller has made current. False, with the reason, when it is too old.
bool open(std::string* why = nullptr);
/// Makes a context of its own, without any window.
bool open_off_screen(std::string* why = nullptr);
/// Call it before the context goes. Pictures from files and texts return by themselves in the next context.
void close();

/// Starts a picture as large as fits into a window of this size in pixels, in the camera's proportions.
void begin_frame(int window_width, int window_height);
/// False when the picture looks like the last one.
bool end_frame();
/// Puts the last finished frame into the window, with black beside it where the proportions differ.
void show_frame(int window_width, int window_height);
/// Where the frame lies in the window, in pixels: needed for fingers. Works without pictures, too.
Box frame_in_window(int window_width, int window_height);
bool save_frame(const std::string& png_path);

/// Bytes of all pictures and surfaces on the graphics card.
std::size_t texture_bytes();
/// Makes frames show how often each pixel is painted: each time adds a 32nd of white.
void show_painting(bool);
/// Of the last finished frame.
int draw_calls();
}
