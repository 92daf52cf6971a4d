// Sounds by file. Without a sound device everything answers as if it played, counted in steps of the game.
#pragma once

#include <string_view>
#include <vector>

namespace sound {
/// Names one playing sound. A handle may outlive its sound; every call on it is then harmless.
struct Handle {
    int number = 0;
    explicit operator bool() const { return number != 0; }
    friend bool operator==(Handle, Handle) = default;
};

struct How {
    bool loop = false;
    double gain = 1; // may be above 1
    double pitch = 1;
    bool through_rooms = false; // goes on while a held room stands still
};

/// A missing or damaged file costs one log line and gives an empty handle.
Handle play(std::string_view file, const How& = {});
void stop(Handle);
void stop_all();
int begun();          // how many since the start
bool playing(Handle); // a paused sound counts as playing
void pause(Handle);
void resume(Handle); // also while all others are paused
void pause_all();
void resume_all();

/// Stops time for what plays now, except sounds that go through rooms. A held room keeps the list and thaws it.
std::vector<Handle> freeze();
void thaw(const std::vector<Handle>&);

void set_gain(Handle, double gain, double milliseconds = 0);
double gain(Handle);
void set_pitch(Handle, double pitch);
double position(Handle); // seconds
void set_position(Handle, double seconds);

/// In seconds, at normal pitch; 0 for a file that cannot be played.
double length(std::string_view file);
/// Files that nobody plays now are read again next time.
void forget_unused();

/// One step of the game: glides, ends, streams.
void step();
}
