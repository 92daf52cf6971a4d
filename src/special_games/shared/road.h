// The hilly road of a race: laid ahead part by part, and removed behind. It never has a step or a gap.
#pragma once

#include "engine/graphics/draw.h"
#include "engine/world/world.h"

#include <deque>
#include <optional>

/// How something stands that touches the road at two points.
struct Footing {
    double y = 0;     // height of the ground under its middle
    double angle = 0; // of the slope
};

/// Create it at the left end of its first part. Set the look, lay the start, then keep laying when it gets short:
///
///     if (road.parts() < 45) lay_block();
///     road.take_up_behind(pig.x - 1024);
struct obj_road : Object<obj_road> {
    // --- its look, to be set before the first part --------------------------------------------------------------
    double part_width = 192;
    std::vector<Picture> tops;  // one part long each, chosen at random
    Picture front;              // the earth below the road's surface, five parts long
    double front_below = 50;    // measured from the road's upper edge
    double front_stretch = 1;   // in height
    std::optional<Color> earth; // fills the screen below the front

    // --- laying -------------------------------------------------------------------------------------------------
    /// Leads from the seed's first height to its second, and stays level from there.
    void lay_start(int parts, std::uint64_t seed);
    /// Adds a part at the end: two more heights, or level ground.
    void lay(bool flat = false);
    /// Removes the thing together with the part that was laid last.
    void carry(Instance& thing);

    int next_part() const { return first_ + parts(); }
    int parts() const { return int(parts_.size()); }
    int first_part() const { return first_; }
    double x_of(int part) const { return x + part_width * part; }
    int part_at(double x) const;
    double end_height() const { return heights_.back(); }
    /// The slope at the end of the last part, in degrees; positive is uphill.
    double end_angle() const;

    // --- standing on it -----------------------------------------------------------------------------------------
    /// Beyond its ends the road counts as level.
    double height(double x) const;
    Footing footing(double left, double right) const;

    // --- taking up ----------------------------------------------------------------------------------------------
    void take_up_behind(double x);
    /// Removes all parts after this one, and whatever stands on this one. If more is laid now, the road gets the same
    /// hills as before.
    void rewind(int part);

    void draw() const override;

  private:
    struct Part {
        int top;        // which picture
        int next_point; // the hills go on here
        std::vector<Ref<Instance>> things;
        void clear();
    };
    double hill(int point, bool first = false) const;
    double slope(int height) const;
    template <class Edge> void draw_band(int part, const Picture&, double from, double to, Color, Edge) const;

    std::deque<Part> parts_;
    std::deque<double> heights_; // two for each part, and one for the end
    int first_ = 0;              // number of the first part that is still there
    int next_point_ = 0;
    int seed_ = 0;
};
