// A skeleton that plays: tracks, skins, attachments, bones, and what happened while it advanced.
#pragma once

#include "engine/graphics/color.h"
#include "engine/graphics/picture.h"
#include "engine/math/numbers.h"

#include <memory>
#include <optional>
#include <string_view>
#include <vector>

/// Where a bone stands: in its parent's space (y up), or in the room (y down).
struct BonePlace {
    double x = 0, y = 0;
    double angle = 0;
    double xscale = 1, yscale = 1;
};

/// What an advance reports; `track` tells animations apart that play at once.
struct SkeletonNews {
    enum Kind { event, end } kind;
    std::string_view name; // of the event, or of the animation that ended; lives as long as the picture
    int track;
};

class Skeleton {
  public:
    /// On a still picture every call is harmless and nothing ever ends. On an empty handle or the placeholder of a
    /// skeleton that could not be loaded, each animation that is asked for ends in the next step.
    explicit Skeleton(const Picture&);
    ~Skeleton();
    /// A copy plays on its own: to draw the same pose with another skin, say.
    Skeleton(const Skeleton&);
    Skeleton(Skeleton&&) noexcept;
    Skeleton& operator=(Skeleton) noexcept;

    /// The point of the picture that its placement puts into place.
    void set_origin(Point);

    // --- playing ------------------------------------------------------------------------------------------------
    /// Starts the animation from its first frame, or from its last when `speed` is below 0. A missing one is logged
    /// once, stands still and ends in the next step, so that play goes on.
    void play(std::string_view animation, int track = 0);
    /// The same, unless it is already playing.
    void keep_playing(std::string_view animation, int track = 0);
    void stop(int track);
    bool has(std::string_view animation) const;
    std::vector<std::string_view> animations() const;
    std::string_view animation(int track = 0) const;
    double frame(int track = 0) const;
    int frames(int track = 0) const;
    /// Frame cues between the old and the new frame do not fire.
    void set_frame(double frame, int track = 0);
    /// True when the last advance reached or passed frame n, in either direction; once a pass. A frame beyond the
    /// end counts as the end.
    bool passed(double n, int track = 0) const;
    /// At its end the track stays on its last frame instead of starting over. The end is reported once.
    /// Holds for whatever plays on the track until stop().
    void hold_at_end(bool, int track = 0);
    /// Seconds that one animation takes to blend into another. Files may bring mixes of their own.
    void set_mix(std::string_view from, std::string_view to, double seconds);

    double speed = 1; // 0 holds the pose, below 0 plays backwards

    /// One step of the game: moves every track on and adds what was passed to `news`. Whoever gets the news may start
    /// other animations; then pose() applies what plays now. Bones may be changed after it until the next pose.
    void advance(std::vector<SkeletonNews>& news);
    void pose();

    // --- skins, slots -------------------------------------------------------------------------------------------
    void set_skin(std::string_view); // attachments given by the game stay
    std::string_view skin() const;
    bool has_skin(std::string_view) const;

    struct Slot {
        std::string_view name, bone, at_rest; // at_rest: the attachment of the set-up pose, or empty
    };
    std::vector<Slot> slots() const;
    /// The attachment that shows; empty when none does.
    std::string_view attachment(std::string_view slot) const;
    /// What the game puts into a slot stays through every animation until release_slot. An empty name empties it.
    void set_attachment(std::string_view slot, std::string_view attachment);
    /// A picture as attachment, its origin at the bone; `on_bone` as in a room, with y down.
    void set_attachment(std::string_view slot, const Picture&, double frame = 0, const Placement& on_bone = {});
    void release_slot(std::string_view slot);
    /// This stays until release_slot, too. Shaders get the colour unchanged.
    void set_slot_color(std::string_view slot, Color, double alpha = 1);
    Color slot_color(std::string_view slot) const;
    double slot_alpha(std::string_view slot) const;

    // --- bones --------------------------------------------------------------------------------------------------
    std::vector<std::string_view> bones() const;
    /// In the present pose, relative to its parent. Nothing for a missing bone.
    std::optional<BonePlace> bone_in_parent(std::string_view) const;
    /// Holds for the present pose only; the next one starts from the animation again.
    void set_bone(std::string_view, const BonePlace& in_parent);
    void shift_bone(std::string_view, double dx, double dy);
    /// In the room. Of a mirrored skeleton xscale is below 0, and the angle is that of the mirrored bone.
    std::optional<BonePlace> bone(std::string_view, const Placement& skeleton) const;
    void put_bone(std::string_view, const Placement& skeleton, Point in_room);

    // --- the present pose as a shape ----------------------------------------------------------------------------
    /// In the room; empty when nothing shows. If the skeleton has bounding boxes, they alone count here and in
    /// covers().
    Box bounds(const Placement&) const;
    bool covers(const Placement&, Point in_room) const;
    /// Slots under the point, nearest first, even fully transparent ones.
    std::vector<std::string_view> slots_at(const Placement&, Point in_room) const;

    struct State; // for the engine's own files
    State& state() const { return *state_; }

  private:
    std::unique_ptr<State> state_;
};
