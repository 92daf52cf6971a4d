// Kinds of particles as the content describes them.
#pragma once

#include "engine/graphics/color.h"
#include "engine/graphics/picture.h"
#include "engine/system/json.h"

#include <memory>
#include <string>
#include <vector>

/// Each particle draws its own random number from it.
struct Range {
    double low = 0, high = 0;
    double draw() const;
};

struct ParticleType {
    std::string name;

    Picture picture; // empty: a built-in shape
    int shape = 0;
    enum { fixed, random, play } frames = fixed;
    int frame = 0;

    Range size{1, 1};
    double grow = 0, size_wiggle = 0;
    double xscale = 1, yscale = 1;
    std::vector<Color> colors{white};
    std::vector<double> alphas{1};

    Range life{60, 60}, speed, direction, angle;
    double accelerate = 0, speed_wiggle = 0;
    double turn_direction = 0, direction_wiggle = 0;
    double gravity = 0, gravity_direction = 270;
    double spin = 0, angle_wiggle = 0;
    bool along_motion = false, additive = false;

    struct Birth {
        int type = -1;
        double count = 0; // below 0: the chance is one in so many
    };
    Birth at_death, each_step;

    /// The distance from the middle to the farthest corner at size 1.
    double reach() const;
    /// False for a field that is no number or range.
    bool set(std::string_view field, Range);
};

/// A file is read only once while anybody uses it. Damaged values are logged and keep their defaults.
std::shared_ptr<const std::vector<ParticleType>> load_particle_types(std::string_view file);

/// The built-in shapes, one for each frame, 64 units wide. Drawn when first asked for.
const Picture& particle_shapes();
/// The number of the shape, or -1.
int find_particle_shape(std::string_view name);
