// Shows a picture as strongly as the mask is painted, and not at all beside the mask.
uniform sampler2D mask;
uniform vec4 maskable;          // where the mask lies in the room: left, top, right, bottom
uniform float invert;           // 1: where it is not painted
void main() {
    vec2 there = (room - maskable.xy) / (maskable.zw - maskable.xy);
    bool beside = any(lessThan(there, vec2(0))) || any(greaterThan(there, vec2(1)));
    float paint = beside ? 0.0 : texture(mask, there).a;
    color = drawn() * mix(paint, 1.0 - paint, invert);
}
