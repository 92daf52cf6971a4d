// Compiles shaders.
#pragma once

#include <map>
#include <string>
#include <string_view>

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

/// Throws std::runtime_error with the compiler's first line.
Program compile(std::string_view fragment_source);

/// The text of each NAME.frag, which the build puts into the program.
extern const std::map<std::string_view, std::string_view> shader_texts;

/// Before the graphics context goes.
void forget_shaders();
