// A small copy of the screen, softened twice in both directions.
#include "core/blur.h"

#include "engine/graphics/draw.h"

// Draws the picture through the blur shader into a surface of its own size and takes the result as
// input for the next pass: across, down, across, down.
Picture get_blur_back(int width) {
    Picture screen = screen_picture(width);
    if (screen.width() < 1) return pixel_picture();
    const Box whole{0, 0, screen.width(), screen.height()};
    const auto soften = [&](float dx, float dy) {
        Surface surface(whole.width(), whole.height());
        {
            TargetScope target(surface);
            // Pixels replace what the new surface holds instead of mixing with it.
            BlendScope copy(Blend::off);
            ShaderScope blur("shd_blur_5");
            blur.set("v_ps", {dx, dy});
            draw_stretched(screen, 0, whole);
        }
        screen = surface.copy();
    };
    const float step = 1 / float(std::max(whole.width(), 1.0));
    for (int round = 0; round < 2; ++round) soften(step, 0), soften(0, step);
    return screen.with_origin({});
}
