// Objects of the game: place, picture, timers, motion, and the events that a kind may answer.
#pragma once

#include "engine/graphics/color.h"
#include "engine/graphics/picture.h"
#include "engine/math/path.h"
#include "engine/skeleton/skeleton.h"
#include "engine/system/device.h"
#include "engine/world/input.h"
#include "engine/world/kind.h"

#include <array>
#include <functional>
#include <memory>
#include <optional>
#include <vector>

/// A timer of an object. Set to n it fires n steps later; 0 and 1 both mean the next step, -1 stops it.
class Alarm {
  public:
    Alarm& operator=(double steps);
    operator int() const { return left_; }

  private:
    friend class World;
    int left_ = -1;
    std::uint64_t set_in_ = 0;
};

class Instance {
  public:
    Instance() = default;
    virtual ~Instance();
    Instance(const Instance&) = delete;
    Instance& operator=(const Instance&) = delete;

    static Kind& static_kind();
    const Kind& kind() const { return *kind_; }
    std::string_view name() const { return kind_->name; }
    template <class T> T* as() { return kind_->is(T::static_kind()) ? static_cast<T*>(this) : nullptr; }

    // --- place and look -----------------------------------------------------------------------------------------
    double x = 0, y = 0;
    double xstart = 0, ystart = 0;       // where it was created
    double xprevious = 0, yprevious = 0; // where it was when the step began
    double depth = 0;                    // smaller is nearer
    double xscale = 1, yscale = 1, angle = 0;
    double alpha = 1;
    Color tint = white;
    bool visible = true;
    bool persistent = false; // lives on in the next room

    Point place() const { return {x, y}; }
    void move_to(Point p) { x = p.x, y = p.y; }
    Placement placement() const { return {x, y, xscale, yscale, angle}; }

    // --- picture ------------------------------------------------------------------------------------------------
    double frame = 0, frame_speed = 1; // of a strip; a skeleton keeps its own
    const Picture& picture() const { return picture_; }
    /// Another skeleton begins with its own first animation. The same picture again changes nothing.
    void set_picture(Picture);
    /// The playing skeleton. For a still picture it is one without animations, on which every call is harmless.
    Skeleton& skeleton();
    const Skeleton& skeleton() const;
    bool has_skeleton() const { return picture_.skeleton() != nullptr; }
    /// Plays an animation and calls `then` when it has ended, but not if its track was given another one meanwhile.
    void play_then(std::string_view animation, std::function<void()> then, int track = 0);

    /// The shape for touches and meetings, when it is not the picture's; measured from the place, scaled like it.
    std::optional<Box> hit_box;
    /// Width and height as shown, never negative.
    double width() const, height() const;
    /// Around the picture, the present pose or the hit box, in the room.
    Box bounds() const;

    // --- timers and motion --------------------------------------------------------------------------------------
    std::array<Alarm, 12> alarm;
    double speed = 0, direction = 0; // units a step
    double gravity = 0, gravity_direction = 270, friction = 0;

    /// Leads it along the path; at the end it stands there exactly and path_end() is called, even for a path without
    /// length.
    void follow(Path, double speed);
    void leave_path();
    bool on_path() const { return path_speed_ != 0; }
    double path_position = 0; // 0 to 1
    const Path& path() const { return path_; }

    // --- events, in the order of a step -------------------------------------------------------------------------
    virtual void create() {} // fields may still be set after it, before the first step
    /// Only when destroyed, not when its room is left.
    virtual void destroyed() {}
    virtual void room_start(bool /*resumed*/) {}
    virtual void room_end(bool /*held*/) {}

    virtual void message(const device::Message&) {}
    virtual void begin_step() {}
    virtual void on_alarm(int /*which*/) {}
    virtual void key(input::Key) {} // went down in this step
    virtual void step() {}
    virtual void path_end() {}
    virtual void end_step() {}
    virtual void pose_ready() {} // bones may be read and written
    virtual void animation_event(std::string_view /*name*/, int /*track*/) {}
    virtual void animation_end(std::string_view /*name*/, int /*track*/) {}
    virtual void draw() const { draw_self(); }
    virtual void draw_screen() const {} // on the screen layer, which no camera moves

    void draw_self() const { draw_at(placement()); }
    /// Draws it as it is now, still or skeleton, but there and in another ink.
    void draw_at(const Placement& there) const { draw_at(there, {tint, alpha}); }
    void draw_at(const Placement&, Ink) const;

    /// In the order of creation, never used twice.
    std::uint64_t serial() const { return serial_; }
    bool active() const { return active_; }

  private:
    friend class World;
    friend void activate(Instance&);
    friend void deactivate(Instance&);
    template <class T> friend class Ref;
    struct Life { // outlives the instance as long as a Ref looks at it
        Instance* instance;
        int watchers = 0;
    };
    void end_life();
    struct Then {
        std::string animation;
        int track = 0;
        std::function<void()> what;
    };
    Then take_then(int track);
    void tell_end(std::string_view animation, int track);

    Kind* kind_ = nullptr;
    std::uint64_t serial_ = 0;
    bool active_ = true;
    Life* life_ = nullptr;
    Picture picture_;
    mutable std::unique_ptr<Skeleton> skeleton_;
    std::vector<Then> thens_; // at most one a track
    Path path_;
    double path_speed_ = 0;
};

namespace detail {
template <class T> constexpr std::string_view type_name() {
    constexpr std::string_view all = __PRETTY_FUNCTION__; // "... [with T = obj_cow; std::string_view = ...]"
    constexpr auto start = all.find("T = ") + 4;
    constexpr auto end = all.find_first_of(";]", start);
    constexpr auto name = all.substr(start, end - start);
    return name.substr(name.rfind(':') + 1); // without its namespace; npos + 1 is 0
}
}

/// struct obj_cow : Object<obj_cow, obj_animal> { ... }: a kind of its own, with Base as its parent's short name.
template <class Self, class Parent = Instance> class Object : public Parent {
  public:
    using Base = Parent;
    static Kind& static_kind() {
        static Kind kind{detail::type_name<Self>(), &Parent::static_kind(), maker()};
        return kind;
    }

  private:
    static constexpr Kind::Maker maker() {
        if constexpr (std::is_abstract_v<Self>)
            return nullptr;
        else
            return [] { return std::unique_ptr<Instance>(std::make_unique<Self>()); };
    }
    // Makes the kind known by name even if no code creates one. In a template only what is used exists: hence its
    // address as an argument.
    inline static const bool known_ = (static_kind(), true);
    template <const bool*> struct Used {};
    using Known = Used<&known_>;
};
