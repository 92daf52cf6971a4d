// Compiles shaders, and draws through them.
#include "engine/graphics/shader.h"

#include "engine/graphics/renderer.h"
#include "engine/system/log.h"

#include <epoxy/gl.h>
#include <fmt/format.h>

#include <optional>
#include <stdexcept>
#include <utility>

namespace {
constexpr std::string_view vertex_source = R"(#version 300 es
layout(location = 0) in vec2 place;
layout(location = 1) in vec2 place_in_picture;
layout(location = 2) in vec4 ink;
layout(location = 3) in float depth;
uniform vec4 view;
out vec2 room;
out vec2 spot;
out vec4 tint;
void main() {
    room = place + view.zw;
    spot = place_in_picture;
    tint = ink;
    gl_Position = vec4(place * view.xy - 1.0, depth, 1.0);
}
)";

/// The beginning of every fragment shader, explained in shaders/README.md.
constexpr std::string_view common_source = R"(#version 300 es
precision highp float;
precision highp int;
precision highp sampler2D;
uniform sampler2D picture;
in vec2 room;
in vec2 spot;
in vec4 tint;
out vec4 color;
vec4 multiplied(vec4 straight) { return vec4(straight.rgb * straight.a, straight.a); }
vec4 drawn() { return texture(picture, spot, -0.5) * multiplied(tint); }
#line 1
)";

unsigned compile_stage(GLenum stage, std::initializer_list<std::string_view> parts) {
    std::string whole;
    for (std::string_view part : parts) whole += part;
    const char* text = whole.c_str();
    const unsigned shader = glCreateShader(stage);
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    int fine = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &fine);
    if (fine) return shader;
    char log[400] = "";
    glGetShaderInfoLog(shader, sizeof log, nullptr, log);
    glDeleteShader(shader);
    const std::string why = log;
    throw std::runtime_error(why.substr(0, why.find('\n')));
}
}

Program compile(std::string_view fragment_source) {
    const unsigned fragment = compile_stage(GL_FRAGMENT_SHADER, {common_source, fragment_source});
    const unsigned vertex = compile_stage(GL_VERTEX_SHADER, {vertex_source});
    Program program;
    program.name = glCreateProgram();
    for (const unsigned shader : {vertex, fragment}) {
        glAttachShader(program.name, shader);
        glDeleteShader(shader);
    }
    glLinkProgram(program.name);
    int fine = 0, count = 0, samplers = 0;
    glGetProgramiv(program.name, GL_LINK_STATUS, &fine);
    if (!fine) {
        glDeleteProgram(program.name);
        throw std::runtime_error("it does not fit this graphics card");
    }
    program.view = glGetUniformLocation(program.name, "view");
    glGetProgramiv(program.name, GL_ACTIVE_UNIFORMS, &count);
    for (int i = 0; i < count; ++i) {
        char name[100];
        Program::Uniform uniform{};
        glGetActiveUniform(program.name, unsigned(i), sizeof name, nullptr, &uniform.count, &uniform.type, name);
        uniform.place = glGetUniformLocation(program.name, name);
        const std::string_view bare = std::string_view(name).substr(0, std::string_view(name).find('['));
        if (bare == "view" || bare == "picture") continue;
        if (uniform.type == GL_SAMPLER_2D) uniform.unit = ++samplers; // the picture itself has unit 0
        program.uniforms.emplace(bare, uniform);
    }
    return program;
}

// --- drawing through a shader -----------------------------------------------------------------------------------

namespace {
std::map<std::string, std::optional<Program>, std::less<>> programs; // empty: logged, and drawn without

const Program* find_program(std::string_view name) {
    const auto known = programs.find(name);
    if (known != programs.end()) return known->second ? &*known->second : nullptr;
    auto& program = programs[std::string(name)];
    try {
        const auto text = shader_texts.find(name);
        if (text == shader_texts.end()) throw std::runtime_error("there is none");
        program = compile(text->second);
    } catch (const std::runtime_error& error) { log_book::fault(fmt::format("Shader {}: {}.", name, error.what())); }
    return program ? &*program : nullptr;
}

int numbers_in(unsigned type) {
    switch (type) {
    case GL_FLOAT_VEC2: return 2;
    case GL_FLOAT_VEC3: return 3;
    case GL_FLOAT_VEC4: return 4;
    default: return 1;
    }
}

void set_numbers(const Program::Uniform& uniform, ShaderScope::Values numbers) {
    numbers.resize(std::size_t(uniform.count) * numbers_in(uniform.type));
    switch (uniform.type) {
    case GL_FLOAT: return glUniform1fv(uniform.place, uniform.count, numbers.data());
    case GL_FLOAT_VEC2: return glUniform2fv(uniform.place, uniform.count, numbers.data());
    case GL_FLOAT_VEC3: return glUniform3fv(uniform.place, uniform.count, numbers.data());
    case GL_FLOAT_VEC4: return glUniform4fv(uniform.place, uniform.count, numbers.data());
    default: return glUniform1i(uniform.place, int(numbers[0]));
    }
}

void set_picture(const Program::Uniform& uniform, const Picture& picture) {
    static const Picture nothing = picture_from_pixels(1, 1, std::vector<std::uint8_t>(4, 0));
    const unsigned texture = (picture ? picture : nothing).data().texture().name();
    glActiveTexture(GL_TEXTURE0 + uniform.unit);
    glBindTexture(GL_TEXTURE_2D, texture);
    glActiveTexture(GL_TEXTURE0);
    glUniform1i(uniform.place, int(uniform.unit));
}
}

void Shading::apply() const {
    for (const auto& [name, uniform] : program->uniforms) {
        if (uniform.unit > 0) {
            const auto found = pictures.find(name);
            set_picture(uniform, found == pictures.end() ? Picture() : found->second);
        } else {
            const auto found = numbers.find(name);
            set_numbers(uniform, found == numbers.end() ? std::vector<float>() : found->second);
        }
    }
}

bool Shading::uses(unsigned texture) const {
    return std::any_of(pictures.begin(), pictures.end(), [&](const auto& one) {
        return one.second && one.second.data().has_texture() && one.second.data().texture().name() == texture;
    });
}

void forget_shaders() { programs.clear(); }

struct ShaderScope::State {
    static inline State* innermost = nullptr;

    std::string shader;
    std::shared_ptr<const Shading> shading; // null: as without a shader
    State* outer = std::exchange(innermost, this);

    explicit State(std::string_view name) : shader(name) {
        if (const Program* program = find_program(name)) shading = std::make_shared<Shading>(Shading{program});
        renderer::set_shading(shading);
    }
    ~State() {
        innermost = outer;
        renderer::set_shading(outer ? outer->shading : nullptr);
    }

    template <class Value>
    void set(std::map<std::string, Value, std::less<>> Shading::*values, std::string_view name, Value value) {
        if (!shading) return;
        if (!shading->program->uniforms.contains(name)) {
            // The compiler drops what a shader does not use; that is no fault.
            if (shader_texts.at(shader).find(name) == std::string_view::npos)
                log_book::fault(fmt::format("Shader {} knows no {}.", shader, name));
            return;
        }
        const auto changed = std::make_shared<Shading>(*shading);
        ((*changed).*values).insert_or_assign(std::string(name), std::move(value));
        shading = changed;
        renderer::set_shading(shading);
    }
};

ShaderScope::ShaderScope(std::string_view name) : state_(can_draw() ? std::make_unique<State>(name) : nullptr) {}
ShaderScope::~ShaderScope() = default;

ShaderScope& ShaderScope::set(std::string_view uniform, Values values) {
    if (state_) state_->set(&Shading::numbers, uniform, std::move(values));
    return *this;
}

ShaderScope& ShaderScope::set(std::string_view uniform, const Picture& picture) {
    if (!state_) return *this;
    if (picture) picture.data().texture(); // made now: while the frame is painted nothing else may be drawn
    state_->set(&Shading::pictures, uniform, picture);
    return *this;
}
