// Outlines around pictures, and blurred copies of them.
#include "engine/graphics/draw.h"
#include "older/kit/kit.h"

namespace {
// Makes new pictures by drawing existing ones onto surfaces through shaders. A blur is a chain of
// passes, each working on the result of the one before. An outline first gets extra room around
// the picture, and a soft one is then blurred and covered with the original. Both functions hand
// back the picture they were given if drawing isn't possible or the picture is empty.
constexpr double density = 2;

/// The picture drawn again through a shader.
Picture redrawn(const Picture& from, Point size, double density, const std::function<void(ShaderScope&)>& values,
                std::string_view shader) {
    Surface surface(size.x, size.y, density);
    const TargetScope target(surface);
    // Pixels replace what is on the surface, transparency included, instead of mixing with it.
    const BlendScope copy(Blend::off);
    ShaderScope through(shader);
    values(through);
    draw_stretched(from, 0, {0, 0, size.x, size.y});
    return surface.copy();
}
Picture centred(const Picture& one) { return one.with_origin({one.width() / 2, one.height() / 2}); }
}

Picture blur_area(const Picture& from, double radius, double downscale) {
    if (!can_draw() || radius <= 0 || !from) return from;
    const Point size{from.width(), from.height()};
    Picture soft = from;
    // Each round samples nearer, to fill the gaps that the wide one left.
    for (double reach = radius; reach > 0.5; reach /= 2)
        for (const Point way : {Point{1, 0}, Point{0, 1}}) {
            // A radius of 8 gives rounds with a reach of 8, 4, 2 and 1, so samples 2, 1, 0.5 and
            // 0.25 units apart. Each round goes sideways and then down.
            const Point apart = way * (reach / 4);
            const auto step = [&](ShaderScope& blur) {
                blur.set("v_ps", {float(apart.x / size.x), float(apart.y / size.y)});
            };
            soft = redrawn(soft, size, downscale, step, "shd_blur_5");
        }
    return soft.with_origin(from.origin());
}

Picture outline_sprite_get(const Picture& from, const Outline& how) {
    if (!can_draw() || !from) return from;
    // The default 10 + 2 leaves 12 units on every side, so a picture 100 wide becomes 124 wide.
    const double rim = how.width + how.blur;
    const Point size{from.width() + 2 * rim, from.height() + 2 * rim};
    Surface roomy(size.x, size.y, density);
    {
        const TargetScope target(roomy);
        draw_picture(from.with_origin({}), 0, {rim, rim});
    }
    const auto line = [&](ShaderScope& outline) {
        // Divided by width and height separately, so the line is equally thick both ways on
        // pictures that aren't square.
        outline.set("reach", {float(how.width / size.x), float(how.width / size.y)});
        outline.set("line", {how.color.red / 255.f, how.color.green / 255.f, how.color.blue / 255.f});
    };
    const Picture lined = redrawn(roomy.copy(), size, density, line, "shd_outline");
    if (how.blur <= 0) return centred(lined);
    // Only the outline is soft; the picture itself stays sharp.
    Surface whole(size.x, size.y, density);
    {
        const TargetScope target(whole);
        draw_picture(blur_area(lined, how.blur, density).with_origin({}), 0, {});
        draw_picture(from.with_origin({}), 0, {rim, rim});
    }
    return centred(whole.copy());
}
