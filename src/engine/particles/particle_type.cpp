// Reading kinds of particles.
#include "engine/particles/particle_type.h"

#include "engine/math/random.h"
#include "engine/system/files.h"
#include "engine/system/log.h"
#include "engine/system/names.h"

#include <fmt/format.h>
#include <map>

namespace {
// Turns a JSON file into a list of particle types and shares that list among its users. A table
// ties each field name to a member, either a range or a single number, and both the reader and
// later tuning go through ParticleType::set() to use it. Reading takes two passes, because a birth
// names another type and is stored as its index in the finished list. The cache holds weak
// pointers, so a list is freed with its last user and read again after that.
struct Field {
    std::string_view name;
    Range ParticleType::*range = nullptr;
    double ParticleType::*number = nullptr;
};
// Each entry fills just one of the two member pointers; set() takes the range if there is one and
// the number otherwise.
const Field fields[] = {
    {"size", &ParticleType::size},
    {"life", &ParticleType::life},
    {"speed", &ParticleType::speed},
    {"direction", &ParticleType::direction},
    {"angle", &ParticleType::angle},
    {"grow", {}, &ParticleType::grow},
    {"size_wiggle", {}, &ParticleType::size_wiggle},
    {"accelerate", {}, &ParticleType::accelerate},
    {"speed_wiggle", {}, &ParticleType::speed_wiggle},
    {"turn_direction", {}, &ParticleType::turn_direction},
    {"direction_wiggle", {}, &ParticleType::direction_wiggle},
    {"gravity", {}, &ParticleType::gravity},
    {"gravity_direction", {}, &ParticleType::gravity_direction},
    {"spin", {}, &ParticleType::spin},
    {"angle_wiggle", {}, &ParticleType::angle_wiggle},
};

using Types = std::vector<ParticleType>;

class Reader {
  public:
    explicit Reader(std::string_view file) : file_(file) {}

    Types read(const Json& json) const {
        Types types;
        for (const auto& [name, fields] : json.fields()) types.push_back(read_type(name, fields));
        // Only now are all names known, so a type may give birth to itself or to one that stands
        // further down in the file.
        for (auto& type : types) {
            type.at_death = read_birth(json[type.name]["at_death"], types);
            type.each_step = read_birth(json[type.name]["each_step"], types);
        }
        return types;
    }
    void complain(std::string_view what) const { log_book::fault(fmt::format("{}: {}", file_, what)); }

  private:
    ParticleType read_type(const std::string& name, const Json& json) const {
        ParticleType type{.name = name};
        for (const auto& [field, value] : json.fields()) {
            // A plain number serves as both ends, so 3 becomes the range 3 to 3 and [2, 4] the
            // range 2 to 4.
            const Json &low = value.is_list() ? value[0] : value, &high = value.is_list() ? value[1] : value;
            // Anything else is skipped and the member keeps its default. Fields such as "color"
            // pass through here too, so the answer of set() is ignored.
            if (low.is_number() && high.is_number() && std::abs(low.number()) + std::abs(high.number()) < 100'000)
                type.set(field, {low.number(), high.number()});
        }
        read_picture(json, type);
        if (json.has("scale")) type.xscale = json["scale"][0].number(1), type.yscale = json["scale"][1].number(1);
        type.along_motion = json["along_motion"].truth(), type.additive = json["additive"].truth();
        type.colors = read_steps<Color>(json["color"], white, [](const Json& color) {
            return Color(std::uint32_t(std::strtoul(color.text().c_str(), nullptr, 16)));
        });
        type.alphas = read_steps<double>(json["alpha"], 1, [](const Json& alpha) { return alpha.number(1); });
        return type;
    }

    void read_picture(const Json& json, ParticleType& type) const {
        const std::string& picture = json["picture"].text();
        // A name ending in .png is a file; any other must be a built-in shape. With no picture
        // named, the shape stays 0, the first in the table.
        if (picture.ends_with(".png")) {
            type.picture = load_picture(picture);
            if (!type.picture) type.picture = placeholder_picture();
        } else if (const int shape = find_particle_shape(picture); shape >= 0) {
            type.shape = shape;
        } else if (json.has("picture")) {
            complain(fmt::format("'{}' has no picture '{}'", type.name, picture));
        }
        const Json& frame = json["frame"];
        if (frame.text() == "random") type.frames = ParticleType::random;
        if (frame.text() == "play") type.frames = ParticleType::play;
        // Sets the frame used when `frames` is fixed.
        type.frame = int(std::clamp(frame.number(), 0.0, 1000.0));
    }

    /// One to three values that a particle passes through; a single one need not be a list.
    template <class Value, class Read>
    static std::vector<Value> read_steps(const Json& json, Value otherwise, Read read) {
        std::vector<Value> steps;
        for (const Json& step : json.list()) steps.push_back(read(step));
        // The result is never empty, which over_life() relies on when it looks up a step.
        if (steps.empty()) steps.push_back(json.is_null() ? otherwise : read(json));
        return steps;
    }

    ParticleType::Birth read_birth(const Json& json, const Types& types) const {
        if (json.is_null()) return {};
        const int type = find_name(types, json["type"].text());
        // The type stays -1 after the complaint, and Particles::step() then skips the birth.
        if (type < 0) complain(fmt::format("no type '{}' to be born", json["type"].text()));
        // A count of -50 means a chance of one in 50. The upper limit keeps one particle from
        // releasing more than 100 in a step.
        return {type, std::clamp(json["count"].number(1), -1e6, 100.0)};
    }

    // Only a view: the text passed to load_particle_types() must outlive the reader, which it does
    // as the reader is local there.
    std::string_view file_;
};
}

// Equal ends skip the generator, so a fixed value does not advance the random sequence.
double Range::draw() const { return low == high ? low : random_real(low, high); }

// Measured from the origin of the picture, which need not be its middle: a box from -10 to 30 both
// ways counts as 30 by 30 and gives about 42.4.
double ParticleType::reach() const {
    const Box box = (picture ? picture : particle_shapes()).box();
    return std::hypot(std::max(-box.left, box.right), std::max(-box.top, box.bottom)) * std::max(xscale, yscale);
}

// A member that is a single number takes only the low end of the value.
bool ParticleType::set(std::string_view name, Range value) {
    for (const Field& field : fields) {
        if (field.name != name) continue;
        if (field.range)
            this->*field.range = value;
        else
            this->*field.number = value.low;
        return true;
    }
    return false;
}

std::shared_ptr<const Types> load_particle_types(std::string_view file) {
    static std::map<std::string, std::weak_ptr<const Types>, std::less<>> loaded;
    // The reference stays valid while the file is read, since a std::map does not move its
    // entries.
    auto& place = loaded[std::string(file)];
    if (auto types = place.lock()) return types;

    const Reader reader(file);
    auto types = std::make_shared<const Types>(reader.read(load_json(file)));
    place = types;
    return types;
}
