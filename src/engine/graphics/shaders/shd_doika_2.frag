// Shows a picture where a mask is painted that may stand at an angle, and lets wet things shimmer.
uniform sampler2D mask;
uniform vec4 maskable;          // where the mask lies in the room when it stands upright: left, top, right, bottom
uniform float u_angle;          // of the mask around its middle, in radians, clockwise
uniform float time, enable_haze;
void main() {
    vec2 size = maskable.zw - maskable.xy, from_middle = room - (maskable.xy + maskable.zw) * 0.5;
    mat2 back = mat2(cos(u_angle), -sin(u_angle), sin(u_angle), cos(u_angle));
    vec2 there = back * from_middle / size + 0.5;
    bool beside = any(lessThan(there, vec2(0))) || any(greaterThan(there, vec2(1)));
    vec2 haze = vec2(sin(room.y * 0.15 + time * 30.0), cos(room.x * 0.15 + time * 30.0)) * 0.8 * enable_haze;
    vec4 seen = texture(picture, spot + haze / vec2(textureSize(picture, 0)));
    color = beside ? vec4(0) : seen * multiplied(tint) * texture(mask, there).a;
}
