// Only what lies in a rectangle with round corners, and in a second one if that has a size.
uniform vec4 v_rect, v_rect_2;          // left, top, right, bottom in the room
uniform float radius, radius_2;
uniform float softness;          // over how many units the edge fades
float inside(vec4 rect, float corner) {
    vec2 beyond = abs(room - (rect.xy + rect.zw) * 0.5) - (rect.zw - rect.xy) * 0.5 + corner;
    float gap = length(max(beyond, 0.0)) + min(max(beyond.x, beyond.y), 0.0) - corner;
    return clamp(0.5 - gap / max(softness, 0.001), 0.0, 1.0);
}
void main() {
    color = drawn() * inside(v_rect, radius);
    if (v_rect_2.z > v_rect_2.x) color *= inside(v_rect_2, radius_2);
}
