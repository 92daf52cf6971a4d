// Compiles shaders.
#pragma once

#include "engine/graphics/picture.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

struct Program {
    struct Uniform {
        int place;
        unsigned type;
        int count; // of an array
        int unit;  // of a picture, 1 and more
    };
    unsigned name = 0;
    int view = -1;
    std::map<std::string, Uniform, std::less<>> uniforms; // those of the shader itself
};

/// A program with its values, kept so that it can draw the same again.
struct Shading {
    const Program* program;
    std::map<std::string, std::vector<float>, std::less<>> numbers{};
    std::map<std::string, Picture, std::less<>> pictures{};

    /// For the program in use. Values that were never set are 0, whatever another shading left behind.
    void apply() const;
    bool uses(unsigned texture) const;
    friend bool operator==(const Shading&, const Shading&) = default;
};

/// Throws std::runtime_error with the compiler's first line.
Program compile(std::string_view fragment_source);

/// The text of each NAME.frag, which the build puts into the program.
extern const std::map<std::string_view, std::string_view> shader_texts;

/// Before the graphics context goes.
void forget_shaders();
