// Particle systems. Their types are data of the content; a system belongs to an object and freezes with it.
#pragma once

#include "engine/graphics/picture.h"
#include "engine/math/numbers.h"

#include <memory>
#include <string>
#include <string_view>

enum class Spread { even, middle, rim }; // where in the area particles are likely to begin
enum class Area { box, ellipse, diamond, line };

struct Emitter {
    std::string type;
    Box area;
    Area shape = Area::box;
    Spread spread = Spread::even;
    double count = 1; // each step; below 0: one in so many steps
};

class Particles {
  public:
    /// The types of a file of the content ("particles/pig.json").
    explicit Particles(std::string_view types_file);
    ~Particles();
    Particles(Particles&&) noexcept;
    Particles& operator=(Particles&&) noexcept;

    void burst(const Emitter&, int count);
    void emit(std::string_view type, Point at, int count = 1);
    /// Keeps emitting until stopped; the number names the stream.
    int stream(const Emitter&);
    void move_stream(int stream, const Box& area);
    void stop_all();
    /// Changes a number or a range of a type that is in use ("gravity", 0.2); all its particles follow.
    void tune(std::string_view type, std::string_view field, double value) { tune(type, field, value, value); }
    void tune(std::string_view type, std::string_view field, double low, double high);
    void set_picture(std::string_view type, const Picture&);

    void step();
    void draw(Point shift = {}) const;
    int count() const;

  private:
    struct State;
    std::unique_ptr<State> state_;
};
