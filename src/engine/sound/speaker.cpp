// The sound device; the only file that includes its library.
#include "engine/sound/speaker.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <algorithm>

namespace speaker {
namespace {
ALCdevice* device = nullptr;
ALCcontext* context = nullptr;
// Voices that no handle reaches any more. Each keeps its source until its step() returns false.
std::vector<std::unique_ptr<Voice>> playing_out;

// A supply of one second keeps music going while a room loads.
constexpr int buffers_a_stream = 4, buffers_a_second = 4;

void hand_over(unsigned buffer, const OggReader& from, const std::vector<std::int16_t>& samples) {
    // The library copies the samples, so the caller's vector may go right after this.
    alBufferData(buffer, from.channels == 1 ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16, samples.data(),
                 ALsizei(samples.size() * sizeof samples[0]), from.rate);
}
unsigned new_source() {
    unsigned source = 0;
    alGenSources(1, &source);
    if (alGetError() != AL_NO_ERROR) return 0; // too many at once: this one is not heard
    // Placed relative to the listener and left at the default position, so distance does not
    // weaken it.
    alSourcei(source, AL_SOURCE_RELATIVE, AL_TRUE);
    // The default limit is 1 and would hold back any gain above it.
    alSourcef(source, AL_MAX_GAIN, 16);
    return source;
}
int asked(unsigned source, ALenum what) {
    // Stays 0 when the call fails, as for source 0, so loops that count down from it do nothing.
    int value = 0;
    alGetSourcei(source, what, &value);
    return value;
}
}

bool open() {
    device = alcOpenDevice(nullptr);
    context = device ? alcCreateContext(device, nullptr) : nullptr;
    if (!context || !alcMakeContextCurrent(context)) {
        // Clears both pointers, so that is_open() is false even if only the device had opened.
        close();
        return false;
    }
    return true;
}
void close() {
    // The order matters: voices need the context to free their sources, and the context must go
    // before its device.
    playing_out.clear();
    alcMakeContextCurrent(nullptr);
    if (context) alcDestroyContext(context);
    if (device) alcCloseDevice(device);
    context = nullptr;
    device = nullptr;
}
bool is_open() { return context != nullptr; }

void rest(bool on) {
    if (!device || !alcIsExtensionPresent(device, "ALC_SOFT_pause_device")) return;
    // Both functions take a device and return nothing, so one pointer type serves for either.
    const auto name = on ? "alcDevicePauseSOFT" : "alcDeviceResumeSOFT";
    reinterpret_cast<LPALCDEVICEPAUSESOFT>(alcGetProcAddress(device, name))(device);
}
void play_out(std::unique_ptr<Voice> voice) {
    if (voice) playing_out.push_back(std::move(voice));
}
void step() {
    std::erase_if(playing_out, [](auto& voice) { return !voice->step(); });
}

Recording::Recording(OggReader& file) {
    // One frame more makes up for rounding down: 0.5 seconds of stereo at 44100 give room for
    // 44102 samples. The next line cuts this to what was really read.
    std::vector<std::int16_t> samples(std::size_t(file.length * file.rate + 1) * file.channels);
    samples.resize(file.read(samples));
    alGenBuffers(1, &buffer_);
    hand_over(buffer_, file, samples);
}
Recording::~Recording() { alDeleteBuffers(1, &buffer_); }

Voice::Voice(std::shared_ptr<const Recording> recording, bool loop)
    : source_(new_source()), loop_(loop), recording_(std::move(recording)) {
    alSourcei(source_, AL_BUFFER, ALint(recording_->buffer()));
    // The device repeats a recording by itself; a stream is repeated by fill(), as looping its
    // queue would keep buffers from ever being handed back.
    alSourcei(source_, AL_LOOPING, loop);
}
Voice::Voice(std::unique_ptr<OggReader> stream, bool loop)
    : source_(new_source()), loop_(loop), stream_(std::move(stream)), empty_(buffers_a_stream) {
    alGenBuffers(buffers_a_stream, empty_.data());
}
Voice::~Voice() {
    // Stopping marks all queued buffers as played, and only such buffers can be taken back. The
    // source goes before the buffers, since a buffer in use cannot be deleted; recording_ is let
    // go only after this body.
    alSourceStop(source_);
    for (int n = stream_ ? asked(source_, AL_BUFFERS_QUEUED) : 0; n > 0; --n)
        alSourceUnqueueBuffers(source_, 1, &empty_.emplace_back());
    alDeleteSources(1, &source_);
    alDeleteBuffers(ALsizei(empty_.size()), empty_.data());
}

void Voice::set_gain(double gain) { alSourcef(source_, AL_GAIN, float(gain)); }
void Voice::set_pitch(double pitch) { alSourcef(source_, AL_PITCH, float(pitch)); }
void Voice::run(bool on) {
    // Set first, because step() does nothing while this is false.
    running_ = on;
    if (on && stream_ && !read_all_) step(); // the first samples
    if (on)
        alSourcePlay(source_);
    else
        alSourcePause(source_);
}
void Voice::seek(double seconds) {
    if (!stream_) return alSourcef(source_, AL_SEC_OFFSET, float(seconds));
    // What is queued comes from the old place and must go before the stream moves.
    alSourceStop(source_);
    for (int n = asked(source_, AL_BUFFERS_QUEUED); n > 0; --n)
        alSourceUnqueueBuffers(source_, 1, &empty_.emplace_back());
    stream_->seek(seconds);
    read_all_ = false;
    // A paused voice stays still and gets its first samples when it runs again.
    if (running_) run(true);
}

bool Voice::fill(unsigned buffer) {
    // A quarter of a second. Dividing before multiplying keeps left and right together: 22050 in
    // stereo gives 5512 * 2 = 11024, where the other order would give an odd 11025.
    std::vector<std::int16_t> samples(std::size_t(stream_->rate / buffers_a_second * stream_->channels));
    std::size_t got = stream_->read(samples);
    // The end of a round may fill a buffer only partly; the next call then finds nothing and
    // starts over. If there is still nothing, it gives up, even in a loop.
    if (got == 0 && loop_) {
        stream_->seek(0);
        got = stream_->read(samples);
    }
    samples.resize(got);
    if (got == 0) return false;
    hand_over(buffer, *stream_, samples);
    alSourceQueueBuffers(source_, 1, &buffer);
    return true;
}

bool Voice::step() {
    if (source_ == 0) return false;
    // A paused voice is not over, so play_out's list keeps it too.
    if (!running_) return true;
    if (stream_) {
        for (int n = asked(source_, AL_BUFFERS_PROCESSED); n > 0; --n)
            alSourceUnqueueBuffers(source_, 1, &empty_.emplace_back());
        // One each step: starting a long piece costs no more than any other moment of it.
        if (!read_all_ && !empty_.empty()) {
            // Leaves empty_ only once it is queued, so each buffer is in one of the two places and
            // the destructor finds them all.
            if (fill(empty_.back()))
                empty_.pop_back();
            else
                read_all_ = true;
        }
    }
    if (asked(source_, AL_SOURCE_STATE) != AL_STOPPED) return true;
    // A stopped stream is over only if its file was read to the end.
    if (!stream_ || read_all_) return false;
    alSourcePlay(source_); // a hitch had used up the supply
    return true;
}
}
