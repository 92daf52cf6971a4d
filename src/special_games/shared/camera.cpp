// How the camera and the scenery move.
#include "special_games/shared/camera.h"

#include "core/view.h"
#include "engine/graphics/draw.h"
#include "engine/math/random.h"

void ChaseCamera::move(Point runner, double share) {
    const Point middle = mix(camera().middle(), runner - runner_, share);
    set_camera(Box::around(middle, global::view_width, global::view_height));
}

void obj_layer::end_step() {
    xstart -= drift;
    place_it();
    constexpr double margin = 20;
    if (!comes_again || bounds().right > camera().left - margin) return;
    renew();
    const double unseen = camera().right + margin - bounds().left;
    xstart += std::max(round, unseen) + random_real(0, round_varies);
    place_it();
}

void obj_layer::place_it() {
    const Point moved = camera().middle() - room_middle;
    x = xstart + moved.x * follows;
    y = ystart + moved.y * follows_up.value_or(follows);
}
