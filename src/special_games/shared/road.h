// The hilly road of a race: laid ahead part by part, taken up again behind, never a step or a gap in it.
#pragma once

#include "engine/graphics/draw.h"
#include "engine/world/world.h"

#include <deque>
#include <optional>

/// Where something with two points of contact stands.
struct Footing {
    double y = 0;     // of the ground under its middle
    double angle = 0; // of the slope
};

/// Made at the left end of its first part. Set the look, lay the start, then lay on whenever it gets short:
///
///     if (road.parts() < 45) lay_block();
///     road.take_up_behind(pig.x - 1024);
struct obj_road : Object<obj_road> {
    // --- its look, to be set before the first part --------------------------------------------------------------
    double part_width = 192;
    std::vector<Picture> tops;  // one part long each; a part shows one of them by chance
    Picture front;              // what is seen of the earth below, five parts long
    double front_below = 50;    // from the road's upper edge
    double front_stretch = 1;   // in height
    std::optional<Color> earth; // fills the screen below the front

    // --- laying -------------------------------------------------------------------------------------------------
    /// From the first height of this seed to the second, and flat from there on.
    void lay_start(int parts, std::uint64_t seed);
    /// One more part at the end: two further heights, or flat.
    void lay(bool flat = false);
    /// The thing goes together with the part that was laid last.
    void carry(Instance& thing);

    int next_part() const { return first_ + parts(); }
    int parts() const { return int(parts_.size()); }
    int first_part() const { return first_; }
    double x_of(int part) const { return x + part_width * part; }
    int part_at(double x) const;
    double end_height() const { return heights_.back(); }
    /// Of the part that was laid last, in degrees; a road that rises has more than 0.
    double end_angle() const;

    // --- standing on it -----------------------------------------------------------------------------------------
    /// Beyond its ends the road goes on flat.
    double height(double x) const;
    Footing footing(double left, double right) const;

    // --- taking up ----------------------------------------------------------------------------------------------
    void take_up_behind(double x);
    /// Everything behind this part goes, and what this part carries. Laid on from here, the road has the hills that it
    /// would have had.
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
    std::deque<double> heights_; // two for each part, and the end's
    int first_ = 0;              // number of the first part that still lies there
    int next_point_ = 0;
    int seed_ = 0;
};
