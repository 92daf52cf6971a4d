// Playing: tracks, cues, skins, and what the game puts into slots.
#include "engine/skeleton/skeleton_state.h"
#include "engine/system/log.h"

#include <fmt/format.h>
#include <set>

namespace {
// open_track() fills the list up to the number asked for, so this bounds its length: track 5 alone
// makes six entries.
constexpr int most_tracks = 64;
constexpr double missing_frames = 60; // how often a missing animation ends, after the first time

// Used for a picture without a skeleton. It has no bones, slots or animations, but still the
// default skin, so that skin number 0 exists.
const SkeletonData no_skeleton;

/// Keeps the name of an animation that a skeleton lacks, so that the game reads back what it asked for.
std::string_view keep_name(std::string_view name) {
    // News and callers hold views of these names. Nodes of a set stay where they are when others
    // are added, and nothing is erased, so the views remain valid.
    static std::set<std::string, std::less<>> names;
    const auto kept = names.find(name);
    return kept != names.end() ? *kept : *names.emplace(name).first;
}

double mix_seconds(const std::vector<SkeletonData::Mix>& mixes, std::string_view from, std::string_view to) {
    for (const auto& mix : mixes)
        if (mix.from == from && mix.to == to) return mix.seconds;
    // Differs from 0, which is an entry that asks for a hard cut.
    return -1;
}

template <class List> std::vector<std::string_view> names(const List& list) {
    std::vector<std::string_view> names;
    for (const auto& one : list) names.push_back(one.name);
    return names;
}
}

// A still picture is a real one that has no skeleton; open_track() refuses it, so nothing plays or
// ends there. An empty handle and the placeholder are not still: on them an animation must be able
// to end.
Skeleton::State::State(const Picture& picture)
    : picture(picture), data(picture.skeleton() ? *picture.skeleton() : no_skeleton),
      still(picture && !picture.skeleton() && picture != placeholder_picture()) {}

Skeleton::Skeleton(const Picture& picture) : state_(std::make_unique<State>(picture)) {
    state_->pose();
    if (!state_->data.animations.empty()) play(state_->data.animations[0].name);
}
Skeleton::~Skeleton() = default;
Skeleton::Skeleton(const Skeleton& other) : speed(other.speed), state_(std::make_unique<State>(*other.state_)) {}
Skeleton::Skeleton(Skeleton&&) noexcept = default;
// The parameter is already a copy or a moved-from temporary, so this one operator serves both
// kinds of assignment, and assigning a skeleton to itself works.
Skeleton& Skeleton::operator=(Skeleton other) noexcept {
    speed = other.speed;
    state_ = std::move(other.state_);
    return *this;
}

void Skeleton::set_origin(Point origin) { state_->picture = state_->picture.with_origin(origin); }

// --- playing ----------------------------------------------------------------------------------------------------

const Skeleton::State::Track* Skeleton::State::track(int number) const {
    // The list can have gaps, as opening a high number creates those below it. An empty name marks
    // a track on which nothing plays.
    const bool playing = number >= 0 && number < int(tracks.size()) && !tracks[number].name.empty();
    return playing ? &tracks[number] : nullptr;
}

Skeleton::State::Track* Skeleton::State::open_track(int number) {
    if (still || number < 0 || number >= most_tracks) return nullptr;
    // Growing the list may move all tracks, so a Track pointer must not be kept across this call.
    if (number >= int(tracks.size())) tracks.resize(number + 1);
    return &tracks[number];
}

void Skeleton::play(std::string_view animation, int number) {
    State& s = *state_;
    State::Track* opened = s.open_track(number);
    if (!opened || animation.empty()) return;
    const int found = find_name(s.data.animations, animation);
    if (found < 0 && s.picture.skeleton())
        log_book::fault(fmt::format("{}: no animation '{}'", s.data.file, animation));

    State::Track& track = *opened;
    const SkeletonData::Animation* next = found < 0 ? nullptr : &s.data.animations[found];
    // Has to come before the track is overwritten, because it takes the pose from the old
    // animation and its frame.
    s.mix_into(track, next);
    track.name = next ? next->name : keep_name(animation);
    track.animation = next;
    // At speed 1 a missing animation ends in step 1, then in step 60, 120 and so on.
    if (next)
        track.head.start(next->frames);
    else
        track.head.start_at_end(missing_frames);
    if (!s.stepped) s.pose(); // it may be drawn before its first step
}

void Skeleton::State::mix_into(Track& track, const SkeletonData::Animation* next) {
    double seconds = -1;
    if (stepped && next && track.animation) {
        seconds = mix_seconds(mixes, track.animation->name, next->name);
        // Only a result below 0 leads on to the mixes of the file, so the game can switch one of
        // those off by setting 0.
        if (seconds < 0) seconds = mix_seconds(data.mixes, track.animation->name, next->name);
    }
    // Also the way out before the first step and when either animation is missing: the new one
    // then shows at once.
    if (seconds <= 0) {
        track.mix = 0;
        return;
    }
    // The pose to blend from is built anew from the rest pose and all tracks, not taken from
    // `values`, so bones that the game moved by hand do not enter it.
    std::vector<float> from = data.rest;
    for (const Track& playing : tracks) apply(playing, data, from);
    // When a blend is cut short by another, the values it was moving stay in the list, or they
    // would jump. After a finished blend the list starts empty.
    if (track.mixed >= track.mix) track.mixing.clear();
    for (const auto* animation : {track.animation, next})
        track.mixing.insert(track.mixing.end(), animation->moving.begin(), animation->moving.end());
    // Holds what either animation moves, as a value that only the old one moved has to blend away,
    // too. Sorting brings duplicates together for unique().
    std::sort(track.mixing.begin(), track.mixing.end());
    track.mixing.erase(std::unique(track.mixing.begin(), track.mixing.end()), track.mixing.end());
    track.mixed_from = std::move(from);
    track.mixed = 0;
    // Counted in steps, 60 to the second: 0.2 seconds are 12 steps. Anything under half a step
    // rounds to 0 and does not blend.
    track.mix = int(std::lround(seconds * 60));
}

void Skeleton::keep_playing(std::string_view animation, int track) {
    // A missing animation keeps the name it was asked for, so calling this in every step neither
    // restarts it nor logs it again.
    if (this->animation(track) != animation) play(animation, track);
}

void Skeleton::stop(int track) {
    // The entry is emptied rather than erased, since erasing would renumber the tracks behind it.
    // This also drops hold_at_end and a running blend.
    if (state_->track(track)) state_->tracks[track] = {};
}

bool Skeleton::has(std::string_view animation) const { return find_name(state_->data.animations, animation) >= 0; }
std::vector<std::string_view> Skeleton::animations() const { return names(state_->data.animations); }

std::string_view Skeleton::animation(int track) const {
    const auto* playing = state_->track(track);
    return playing ? playing->name : std::string_view();
}
double Skeleton::frame(int track) const {
    const auto* playing = state_->track(track);
    return playing ? playing->head.frame() : 0;
}
int Skeleton::frames(int track) const {
    const auto* playing = state_->track(track);
    // A missing animation counts as 1 frame here, although its play head runs through
    // missing_frames.
    return playing && playing->animation ? playing->animation->frames : 1;
}
void Skeleton::set_frame(double frame, int track) {
    if (!state_->track(track)) return;
    state_->tracks[track].head.jump(frame);
    // After the first step, the new frame shows only with the next pose().
    if (!state_->stepped) state_->pose();
}
bool Skeleton::passed(double n, int track) const {
    const auto* playing = state_->track(track);
    return playing && playing->head.passed(n);
}
void Skeleton::hold_at_end(bool hold, int track) {
    // Opens the track if need be, so this can be set before anything plays. play() keeps it, as
    // starting a play head leaves the flag alone.
    if (auto* opened = state_->open_track(track)) opened->head.hold_at_end = hold;
}
void Skeleton::set_mix(std::string_view from, std::string_view to, double seconds) {
    for (auto& mix : state_->mixes)
        if (mix.from == from && mix.to == to) {
            mix.seconds = seconds;
            return;
        }
    state_->mixes.push_back({std::string(from), std::string(to), seconds});
}

void Skeleton::advance(std::vector<SkeletonNews>& news) {
    // From here on play() blends and leaves the posing to pose().
    state_->stepped = true;
    // News comes in the order of the tracks, and within a track its events come before its end.
    for (int i = 0; i < int(state_->tracks.size()); ++i) {
        State::Track& track = state_->tracks[i];
        if (track.name.empty()) continue;
        const bool ended = track.head.advance(speed);
        // A blend takes one step at a time whatever the speed, except that speed 0 halts it along
        // with the pose.
        if (speed != 0 && track.mixed < track.mix) ++track.mixed;
        if (track.animation)
            for (const auto& event : track.animation->events)
                if (track.head.passed(event.frame)) news.push_back({SkeletonNews::event, event.name, i});
        if (ended) news.push_back({SkeletonNews::end, track.name, i});
    }
}

void Skeleton::pose() { state_->pose(); }

// --- skins, slots -----------------------------------------------------------------------------------------------

void Skeleton::set_skin(std::string_view name) {
    State& s = *state_;
    const int skin = find_name(s.data.skins, name);
    // An unknown name leaves the present skin on.
    if (skin >= 0)
        s.skin = skin;
    else if (s.picture.skeleton())
        log_book::fault(fmt::format("{}: no skin '{}'", s.data.file, name));
}
std::string_view Skeleton::skin() const { return state_->data.skins[state_->skin].name; }
bool Skeleton::has_skin(std::string_view name) const { return find_name(state_->data.skins, name) >= 0; }

std::vector<Skeleton::Slot> Skeleton::slots() const {
    const SkeletonData& data = state_->data;
    std::vector<Slot> slots;
    for (std::size_t i = 0; i < data.slots.size(); ++i)
        slots.push_back({data.slots[i].name, data.bones[data.slots[i].bone].name,
                         data.attachment_name(int(i), data.shown_at_rest[i])});
    return slots;
}

Skeleton::State::Given& Skeleton::State::give(int slot) {
    // The list stays empty until the first gift and then has an entry for each slot. Readers
    // therefore test given.empty() before they index it.
    given.resize(data.slots.size());
    return given[slot];
}

int Skeleton::State::find_slot(std::string_view name) const {
    const int slot = find_name(data.slots, name);
    if (slot < 0 && picture.skeleton()) log_book::fault(fmt::format("{}: no slot '{}'", data.file, name));
    return slot;
}

const SkeletonData::Attachment* Skeleton::State::shown(int slot) const {
    int name = attachments[slot];
    // The game's choice goes before that of the animation, and a picture before a name. With
    // neither picture nor name, number -1 remains and the slot is empty.
    if (!given.empty() && given[slot].attached) {
        if (given[slot].picture) return given[slot].picture.get();
        name = given[slot].attachment;
    }
    // Names are looked up in the present skin, so a name given by the game changes its looks with
    // the skin. -1 means that the skin has nothing for it.
    const int attachment = name < 0 ? -1 : data.skins[skin].attachments[name];
    return attachment < 0 ? nullptr : &data.attachments[attachment];
}

std::string_view Skeleton::attachment(std::string_view name) const {
    const State& s = *state_;
    const int slot = find_name(s.data.slots, name);
    // Asking shown() first makes a name for which the skin has nothing count as empty.
    if (slot < 0 || !s.shown(slot)) return {};
    if (s.given.empty() || !s.given[slot].attached) return s.data.attachment_name(slot, s.attachments[slot]);
    if (!s.given[slot].picture) return s.data.attachment_name(slot, s.given[slot].attachment);
    const std::string_view file = s.given[slot].picture->picture.file();
    // A picture without a file still needs some name, as an empty one would say that nothing
    // shows.
    return file.empty() ? "picture" : file;
}

void Skeleton::set_attachment(std::string_view name, std::string_view attachment) {
    const int slot = state_->find_slot(name);
    if (slot < 0) return;
    const int number = attachment.empty() ? -1 : state_->data.find_attachment(slot, attachment);
    // An unknown name leaves the slot as it was; only an empty one is stored as -1, which hides.
    if (number < 0 && !attachment.empty())
        return log_book::fault(
            fmt::format("{}: slot '{}' has no attachment '{}'", state_->data.file, name, attachment));
    State::Given& given = state_->give(slot);
    // The picture must go, because shown() would prefer it to the name.
    given.attached = true, given.attachment = number, given.picture = nullptr;
}

void Skeleton::set_attachment(std::string_view name, const Picture& picture, double frame, const Placement& on_bone) {
    const int slot = state_->find_slot(name);
    if (slot < 0) return;
    State::Given& given = state_->give(slot);
    // Set before the picture is looked at, so that an empty handle clears the slot instead of
    // being ignored.
    given.attached = true, given.attachment = -1, given.picture = nullptr;
    if (!picture) return;
    auto made = std::make_shared<SkeletonData::Attachment>();
    made->picture = picture;
    made->frame = int(frame);
    made->lay(picture.box(), {0, 0, 1, 1}, on_bone);
    given.picture = std::move(made);
}

void Skeleton::release_slot(std::string_view name) {
    const int slot = find_name(state_->data.slots, name);
    // Gives up the colour together with the attachment. An unknown slot is passed over without a
    // log entry.
    if (slot >= 0 && !state_->given.empty()) state_->given[slot] = {};
}

void Skeleton::set_slot_color(std::string_view name, Color color, double alpha) {
    const int slot = state_->find_slot(name);
    if (slot < 0) return;
    State::Given& given = state_->give(slot);
    given.colored = true, given.color = color, given.alpha = alpha;
}

Color Skeleton::State::color(int slot) const {
    if (!given.empty() && given[slot].colored) return given[slot].color;
    // Four numbers for each slot lie behind the five for each bone: with 10 bones, slot 2 has its
    // red at 58 and its alpha at 61.
    const float* rgb = &values[data.color(slot)];
    return {to_byte(rgb[0]), to_byte(rgb[1]), to_byte(rgb[2])};
}
double Skeleton::State::alpha(int slot) const {
    return !given.empty() && given[slot].colored ? given[slot].alpha : double(values[data.color(slot) + 3]);
}
Color Skeleton::slot_color(std::string_view name) const {
    const int slot = find_name(state_->data.slots, name);
    return slot < 0 ? white : state_->color(slot);
}
double Skeleton::slot_alpha(std::string_view name) const {
    const int slot = find_name(state_->data.slots, name);
    return slot < 0 ? 1 : state_->alpha(slot);
}
