// What is heard: the sound device and the voices that play on it. sound.cpp decides what a sound does in the game.
#pragma once

#include "engine/sound/ogg.h"

#include <memory>
#include <string>
#include <vector>

namespace speaker {
/// False when there is no device; everything below then does nothing.
bool open();
void close();
/// Silence while the window is out of sight.
void rest(bool);

/// A short file, decoded, which any number of voices can play.
class Recording {
  public:
    explicit Recording(OggReader&);
    ~Recording();
    Recording(const Recording&) = delete;
    unsigned buffer() const { return buffer_; }

  private:
    unsigned buffer_ = 0;
};

/// One sound on the device. It falls silent with its object.
class Voice {
  public:
    Voice(std::shared_ptr<const Recording>, bool loop);
    /// Reads along while it plays.
    Voice(std::unique_ptr<OggReader>, bool loop);
    ~Voice();
    Voice(const Voice&) = delete;

    void set_gain(double);
    void set_pitch(double);
    void seek(double seconds);
    void run(bool);
    /// Keeps a stream supplied. False once everything was heard.
    bool step();

  private:
    bool fill(unsigned buffer);

    unsigned source_ = 0;
    bool loop_, running_ = false, read_all_ = false;
    std::shared_ptr<const Recording> recording_;
    std::unique_ptr<OggReader> stream_;
    std::vector<unsigned> empty_; // buffers that wait for samples
};

bool is_open();
/// Plays the last samples of a sound that has already ended for the game.
void play_out(std::unique_ptr<Voice>);
void step();
}
