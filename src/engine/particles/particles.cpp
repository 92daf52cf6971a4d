// Particles: born from emitters, moved every step, drawn from the oldest to the youngest.
#include "engine/particles/particles.h"

#include "engine/graphics/draw.h"
#include "engine/graphics/renderer.h"
#include "engine/math/random.h"
#include "engine/particles/particle_type.h"
#include "engine/system/log.h"
#include "engine/system/names.h"

#include <fmt/format.h>
#include <map>
#include <optional>

namespace {
// Keeps a list of particles, each holding the index of its type, and advances, spawns and draws
// them. A step moves the particles that were there at its start, lets them give birth, closes the
// gaps of the dead and then runs the streams. Bursts, single emissions, streams and births all end
// in State::make(), which enforces the limit on their number. The list stays in order of birth,
// and drawing follows it. Types are copied for each system, so tuning one leaves the others as
// they were.
constexpr std::size_t most_particles = 30'000; // the thickest snowfall has half of them

struct Particle {
    float x, y, dx, dy;
    float size, angle, phase;
    int type, frame;
    int age = 0, life;
};

/// -1 to 1, more often in the middle or at the rim if that is wanted.
double place(Spread spread) {
    if (spread == Spread::even) return random_real(-1, 1);
    // The mean of three draws gathers around 0 and still reaches almost to -1 and 1.
    const double middle = (random_real(-1, 1) + random_real(-1, 1) + random_real(-1, 1)) / 3;
    // The rim mirrors each half: 0.1 becomes 0.9 and -0.1 becomes -0.9, so what was common in the
    // middle is now common at the ends.
    return spread == Spread::middle ? middle : middle < 0 ? -1 - middle : 1 - middle;
}

Point place(const Emitter& emitter) {
    const Box& area = emitter.area;
    const double a = place(emitter.spread);
    Point p;
    if (emitter.shape == Area::line) {
        // The same value both ways gives the diagonal from the left top to the right bottom of the
        // area.
        p = {a, a};
    } else if (emitter.shape == Area::ellipse) {
        // The root spreads points evenly over the surface: a quarter of the draws fall below 0.25
        // and so within radius 0.5, which holds a quarter of a disk.
        const double radius = emitter.spread == Spread::even ? std::sqrt(std::abs(a)) : std::abs(a);
        p = toward(random_real(0, 360), radius);
    } else {
        const double b = place(emitter.spread);
        // Turns the square by 45 degrees and shrinks it to fit: (1, 1) becomes (1, 0) and (1, -1)
        // becomes (0, 1).
        p = emitter.shape == Area::diamond ? Point{(a + b) / 2, (a - b) / 2} : Point{a, b};
    }
    // All shapes are made between -1 and 1 and stretched to the area only here.
    return {mix(area.left, area.right, (p.x + 1) / 2), mix(area.top, area.bottom, (p.y + 1) / 2)};
}

/// How many appear in this step. A fraction is the chance of one more.
int draw_count(double count) {
    // For -50 the draw lies between 0 and 50 and is below 1 once in 50 times. From -1 up to 0 it
    // always succeeds.
    if (count < 0) return random_real(0, -count) < 1;
    const double whole = std::floor(count);
    // A count of 2.3 gives 2, and 3 in about 30 of 100 steps.
    return int(whole) + (count > whole && random_real(0, 1) < count - whole);
}

/// The value at this share of a life, between the steps that it passes through.
template <class Value> Value over_life(const std::vector<Value>& steps, double share) {
    // Needed as well as quick: with a single step the subtraction of 2 below would wrap around.
    if (steps.size() == 1) return steps[0];
    const double at = share * double(steps.size() - 1);
    // At share 1 with three steps, `at` is 2 but `from` stays 1, so the mix ends exactly on the
    // last step instead of reading past it.
    const std::size_t from = std::min(std::size_t(at), steps.size() - 2);
    return mix(steps[from], steps[from + 1], at - double(from));
}

Point turned(Point way, double angle) { return Placement{.angle = angle}.to_room(way); }
// The phase, drawn at birth, keeps particles from swinging in unison. One swing takes about 16
// steps.
double wiggle(const Particle& p) { return std::sin(p.phase + float(p.age) * 0.4f); }
}

struct Particles::State {
    std::string file;
    std::shared_ptr<const std::vector<ParticleType>> shared; // keeps the file's types loaded
    // Particles, streams and births hold indexes into this list, so its entries must keep their
    // places.
    std::vector<ParticleType> types;                         // a copy, to be tuned
    std::vector<Particle> particles;                         // oldest first
    std::map<int, std::pair<int, Emitter>> streams;          // with the number of the type
    int last_stream = 0;

    // With no types at all it stays silent, or every call would log the same trouble again.
    int find(std::string_view type) const {
        const int found = find_name(types, type);
        if (found < 0 && !types.empty()) log_book::fault(fmt::format("{}: no particle '{}'", file, type));
        return found;
    }
    void make(int number, Point at);
    bool move(Particle&);
};

Particles::Particles(std::string_view file) : state_(std::make_unique<State>()) {
    state_->file = file;
    state_->shared = load_particle_types(file);
    state_->types = *state_->shared;
}
Particles::~Particles() = default;
Particles::Particles(Particles&&) noexcept = default;
Particles& Particles::operator=(Particles&&) noexcept = default;

void Particles::State::make(int number, Point at) {
    // Lets callers pass on the -1 of find() unchecked. At the limit new particles are dropped and
    // the old ones stay.
    if (number < 0 || particles.size() >= most_particles) return;
    const ParticleType& type = types[number];
    const Point motion = toward(type.direction.draw(), type.speed.draw());
    // A built-in shape is drawn by type.shape, so a random frame has a meaning only with a
    // picture.
    const bool random_frame = type.frames == ParticleType::random && type.picture;
    particles.push_back({.x = float(at.x),
                         .y = float(at.y),
                         .dx = float(motion.x),
                         .dy = float(motion.y),
                         .size = float(type.size.draw()),
                         .angle = float(type.angle.draw()),
                         .phase = float(random_real(0, 6.28)),
                         .type = number,
                         .frame = random_frame ? random_int(0, type.picture.frames() - 1) : type.frame,
                         .life = std::max(int(std::lround(type.life.draw())), 1)});
}

/// False when its life is over.
bool Particles::State::move(Particle& p) {
    const ParticleType& type = types[p.type];
    // A life of 60 allows 60 moves; the 61st call ends it and leaves the particle at its last
    // place.
    if (++p.age > p.life) return false;
    p.size = std::max(p.size + float(type.grow), 0.0f);
    p.angle += float(type.spin);
    if (type.accelerate != 0) {
        const double speed = std::hypot(p.dx, p.dy);
        // A factor for both parts keeps the direction: speed 5 with -0.5 gives 0.9. A resting
        // particle has no direction and stays at rest, and braking stops at 0.
        const double change = speed == 0 ? 0 : std::max(speed + type.accelerate, 0.0) / speed;
        p.dx *= float(change), p.dy *= float(change);
    }
    Point way{p.dx, p.dy};
    if (type.turn_direction != 0) way = turned(way, type.turn_direction);
    if (type.gravity != 0) way = way + toward(type.gravity_direction, type.gravity);
    // Stored before the wiggles, which bend only the way of this step; otherwise they would pile
    // up in the motion.
    p.dx = float(way.x), p.dy = float(way.y);
    if (type.direction_wiggle != 0) way = turned(way, type.direction_wiggle * wiggle(p));
    if (type.speed_wiggle != 0) {
        const double speed = std::hypot(way.x, way.y);
        if (speed > 0) way = way * ((speed + type.speed_wiggle * wiggle(p)) / speed);
    }
    p.x += float(way.x), p.y += float(way.y);
    return true;
}

void Particles::step() {
    State& s = *state_;
    auto& all = s.particles;
    // Newborns are appended behind this mark, so they are neither moved nor aged until the next
    // step.
    const std::size_t before = all.size();
    std::size_t alive = 0;
    for (std::size_t i = 0; i < before; ++i) {
        // A copy, because make() may grow the list and move its memory while this particle is
        // still in use.
        Particle p = all[i];
        const bool lives = s.move(p);
        const ParticleType::Birth& birth = lives ? s.types[p.type].each_step : s.types[p.type].at_death;
        if (birth.type >= 0)
            for (int n = draw_count(birth.count); n > 0; --n) s.make(birth.type, {p.x, p.y});
        // Survivors slide forward in their old order. `alive` never passes i, so no particle is
        // overwritten before its turn.
        if (lives) all[alive++] = p;
    }
    // Removes only the gap between the survivors and the newborns, which keeps the oldest first.
    all.erase(all.begin() + std::ptrdiff_t(alive), all.begin() + std::ptrdiff_t(before));
    // Runs after the dead are gone, so their places under the limit are free again.
    for (const auto& [_, stream] : s.streams)
        for (int n = draw_count(stream.second.count); n > 0; --n) s.make(stream.first, place(stream.second));
}

void Particles::draw(Point shift) const {
    if (!can_draw()) return;
    const Box& shown = renderer::target().shown;
    // One scope stays open over a run of additive particles and closes at the first ordinary one
    // that is in view, so the order of drawing is kept without a switch for each particle.
    std::optional<BlendScope> additive;
    for (const Particle& p : state_->particles) {
        const ParticleType& type = state_->types[p.type];
        // Takes the size wiggle at full swing, as the current one is not worked out yet.
        const double reach = type.reach() * (p.size + type.size_wiggle);
        if (!shown.grown(reach).has({p.x + shift.x, p.y + shift.y})) continue; // most snow falls beside the view
        if (!type.additive) additive.reset();
        if (type.additive && !additive) additive.emplace(Blend::additive);

        // make() keeps the life at 1 or more, so this never divides by zero. It reaches 1 in the
        // last step, where a played picture is capped at 0.999: 8 frames end at 7.992, not at 8.
        const double share = double(p.age) / p.life;
        const double size = std::max(p.size + type.size_wiggle * wiggle(p), 0.0);
        const double angle =
            p.angle + type.angle_wiggle * wiggle(p) + (type.along_motion ? direction({}, {p.dx, p.dy}) : 0);
        const Placement at{p.x + shift.x, p.y + shift.y, size * type.xscale, size * type.yscale, angle};
        const Ink ink{over_life(type.colors, share), over_life(type.alphas, share)};
        if (!type.picture)
            draw_picture(particle_shapes(), type.shape, at, ink);
        else if (type.frames == ParticleType::play)
            draw_picture(type.picture, std::min(share, 0.999) * type.picture.frames(), at, ink);
        else
            draw_picture(type.picture, p.frame, at, ink);
    }
}

int Particles::count() const { return int(state_->particles.size()); }

// --- births -----------------------------------------------------------------------------------------------------

void Particles::burst(const Emitter& emitter, int count) {
    // Looked up once, so an unknown type is logged once and not for each particle.
    const int type = state_->find(emitter.type);
    while (count-- > 0) state_->make(type, place(emitter));
}
void Particles::emit(std::string_view name, Point at, int count) {
    const int type = state_->find(name);
    while (count-- > 0) state_->make(type, at);
}

int Particles::stream(const Emitter& emitter) {
    // Numbers count up from 1 and go on after stop_all(), so an old number does not hit a newer
    // stream. An unknown type still gets a number, but its stream emits nothing.
    state_->streams[++state_->last_stream] = {state_->find(emitter.type), emitter};
    return state_->last_stream;
}
// A number that names no running stream is ignored.
void Particles::move_stream(int number, const Box& area) {
    if (const auto stream = state_->streams.find(number); stream != state_->streams.end())
        stream->second.second.area = area;
}
void Particles::stop_all() { state_->streams.clear(); }

void Particles::tune(std::string_view name, std::string_view field, double low, double high) {
    const int type = state_->find(name);
    // Living particles look up their type in every step, so they follow at once; what was drawn at
    // birth, such as size or life, stays.
    if (type >= 0 && !state_->types[type].set(field, {low, high}))
        log_book::fault(fmt::format("{}: particles have no '{}'", state_->file, field));
}
void Particles::set_picture(std::string_view name, const Picture& picture) {
    if (const int type = state_->find(name); type >= 0) state_->types[type].picture = picture;
}
