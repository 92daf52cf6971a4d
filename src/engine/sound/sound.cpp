// What sounds do in the game. All of it is counted in steps; the speaker, if there is one, plays along.
#include "engine/sound/sound.h"

#include "engine/math/numbers.h"
#include "engine/sound/speaker.h"
#include "engine/system/files.h"
#include "engine/system/log.h"

#include <algorithm>
#include <cmath>
#include <map>

namespace sound {
namespace {
/// A file up to this length is decoded once and kept; a longer one is read while it plays.
constexpr double longest_recording = 2.5; // seconds

// What one name led to, good or bad. A filled fault means that it cannot be played. An empty
// recording means that each voice opens the file itself, because it is long or because no device
// was open when it was first read.
struct File {
    std::string path, fault; // a fault when it cannot be played
    double length = 0;
    std::shared_ptr<const speaker::Recording> recording;
};

// Here how.gain and how.pitch hold the present values, not those first asked for. The file belongs
// to known, whose entries must outlive every Playing that points to them.
struct Playing {
    const File* file;
    How how;
    double position = 0;
    // A glide of 0 means that no change is under way.
    double gain_aim = 1, glide = 0; // change a step
    // Two flags, so that thawing a room does not resume a sound that was also paused by hand.
    bool paused = false, frozen = false;
    std::unique_ptr<speaker::Voice> voice;

    bool runs() const { return !paused && !frozen; }
    void stand_still(bool& flag, bool on) {
        const bool ran = runs();
        flag = on;
        // The voice hears of it only when the outcome changes: freezing a paused sound, or thawing
        // it while still paused, sends nothing.
        if (voice && ran != runs()) voice->run(runs());
    }
    void set_gain(double gain) {
        how.gain = gain;
        if (voice) voice->set_gain(gain);
    }
};

// A map keeps its entries in place while others come and go, which the pointers in Playing rely
// on.
std::map<std::string, File, std::less<>> known;
std::map<int, Playing> all;
// Counts up before use, so 0 stays free for the empty handle and the number of an ended sound is
// not given to a later one.
int last_number = 0;

Playing* find(Handle handle) {
    const auto found = all.find(handle.number);
    return found == all.end() ? nullptr : &found->second;
}

File read_file(std::string_view name) {
    File file{.path = files::path(name)};
    if (file.path.empty()) {
        file.fault = "sound missing: " + std::string(name);
        return file;
    }
    std::string why;
    const auto ogg = OggReader::open(file.path, &why);
    if (!ogg) {
        file.fault = "sound damaged: " + std::string(name) + ": " + why;
        files::drop_damaged(name);
        return file;
    }
    file.length = ogg->length;
    if (speaker::is_open() && file.length <= longest_recording)
        file.recording = std::make_shared<speaker::Recording>(*ogg);
    return file;
}

/// Null, with a log line, for what cannot be played.
const File* get(std::string_view name) {
    // Faults are kept as well, so a bad file is not opened again until forget_unused() drops its
    // entry.
    auto found = known.find(name);
    if (found == known.end()) found = known.emplace(name, read_file(name)).first;
    if (found->second.fault.empty()) return &found->second;
    log_book::fault(found->second.fault);
    return nullptr;
}

std::unique_ptr<speaker::Voice> voice_for(const File& file, const How& how) {
    if (!speaker::is_open()) return nullptr;
    std::unique_ptr<speaker::Voice> voice;
    if (file.recording)
        voice = std::make_unique<speaker::Voice>(file.recording, how.loop);
    else if (auto stream = OggReader::open(file.path))
        voice = std::make_unique<speaker::Voice>(std::move(stream), how.loop);
    if (!voice) return nullptr;
    voice->set_gain(how.gain);
    voice->set_pitch(how.pitch);
    // Last, so that gain and pitch already hold for the first sample.
    voice->run(true);
    return voice;
}

// A pitch of 0 would never move the position in step(), and the sound would never end; 0 or less
// becomes 0.01.
double sane_pitch(double pitch) { return std::clamp(pitch, 0.01, 100.0); }
}

Handle play(std::string_view name, const How& how) {
    const File* file = get(name);
    if (!file) return {};
    Playing one{.file = file, .how = how, .gain_aim = how.gain};
    one.how.pitch = sane_pitch(how.pitch);
    one.voice = voice_for(*file, one.how);
    all.emplace(++last_number, std::move(one));
    return {last_number};
}

// Sounds that could not be played took no number and are not counted.
int begun() { return last_number; }
// Erasing destroys the voice and cuts it off at once, unlike a natural end in step(), which lets
// the last samples play out.
void stop(Handle handle) { all.erase(handle.number); }
void stop_all() { all.clear(); }
bool playing(Handle handle) { return find(handle) != nullptr; }

void pause(Handle handle) {
    if (auto* one = find(handle)) one->stand_still(one->paused, true);
}
void resume(Handle handle) {
    if (auto* one = find(handle)) one->stand_still(one->paused, false);
}
void pause_all() {
    for (auto& [number, one] : all) one.stand_still(one.paused, true);
}
void resume_all() {
    for (auto& [number, one] : all) one.stand_still(one.paused, false);
}

std::vector<Handle> freeze() {
    std::vector<Handle> frozen;
    for (auto& [number, one] : all) {
        // A sound that is already frozen stays out of this list, so only the list that froze it
        // will thaw it.
        if (one.how.through_rooms || one.frozen) continue;
        one.stand_still(one.frozen, true);
        frozen.push_back({number});
    }
    return frozen;
}
void thaw(const std::vector<Handle>& frozen) {
    for (const Handle handle : frozen)
        if (auto* one = find(handle)) one->stand_still(one->frozen, false);
}

void set_gain(Handle handle, double gain, double milliseconds) {
    auto* one = find(handle);
    if (!one) return;
    const double steps = milliseconds * second / 1000;
    one->gain_aim = gain;
    // Starts from the present gain, even in the middle of another glide. With 60 steps a second,
    // 500 ms are 30 steps, and going from 1 to 0 adds -1/30 in each. With no time given, the glide
    // becomes 0, which also ends an older one.
    one->glide = steps > 0 ? (gain - one->how.gain) / steps : 0;
    if (steps <= 0) one->set_gain(gain);
}
double gain(Handle handle) {
    const auto* one = find(handle);
    return one ? one->how.gain : 0;
}
void set_pitch(Handle handle, double pitch) {
    auto* one = find(handle);
    if (!one) return;
    one->how.pitch = sane_pitch(pitch);
    if (one->voice) one->voice->set_pitch(one->how.pitch);
}
double position(Handle handle) {
    const auto* one = find(handle);
    return one ? one->position : 0;
}
void set_position(Handle handle, double seconds) {
    auto* one = find(handle);
    if (!one) return;
    // Setting it to the full length lets a sound without a loop end in the next step.
    one->position = std::clamp(seconds, 0.0, one->file->length);
    if (one->voice) one->voice->seek(one->position);
}

double length(std::string_view name) {
    // The entry stays in known, so asking for the length also prepares the file for play().
    const File* file = get(name);
    return file ? file->length : 0;
}
void forget_unused() {
    std::erase_if(known, [](const auto& entry) {
        // Compares addresses, since Playing::file points at the entry itself. A voice that is
        // still playing out shares its recording and does not need the entry.
        return std::none_of(all.begin(), all.end(), [&](auto& one) { return one.second.file == &entry.second; });
    });
}

void step() {
    for (auto it = all.begin(); it != all.end();) {
        Playing& one = it->second;
        const double length = one.file->length;
        if (one.runs()) {
            if (one.glide != 0) {
                // The last stretch may be shorter than a glide: from 0.05 towards 0 by -0.1, the
                // gain lands on 0 instead of passing it.
                const bool there = std::abs(one.gain_aim - one.how.gain) <= std::abs(one.glide);
                one.set_gain(there ? one.gain_aim : one.how.gain + one.glide);
                if (there) one.glide = 0;
            }
            one.position += one.how.pitch / second;
            // Keeps what went beyond the end: 2.1 in a sound of 2 seconds becomes 0.1.
            if (one.how.loop) one.position = std::fmod(one.position, length);
        }
        // Its answer is ignored: the position decides when a sound ends, so the game runs alike
        // with and without a device.
        if (one.voice) one.voice->step();
        if (one.how.loop || less(one.position, length)) {
            ++it;
            continue;
        }
        // Moved out before the erase, which would otherwise destroy the voice and cut off samples
        // still to be heard.
        speaker::play_out(std::move(one.voice));
        it = all.erase(it);
    }
    speaker::step();
}
}
