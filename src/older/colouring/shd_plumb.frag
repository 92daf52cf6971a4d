// Eats a picture away, grain by grain.
uniform sampler2D noise;  // three clouds of grains side by side
uniform float cloud;      // which of them
uniform vec4 area;        // where the picture lies in the room: left, top, right, bottom
uniform float progress;   // 0: all is there, 1: nothing
void main() {
    vec2 there = clamp((room - area.xy) / (area.zw - area.xy), 0.02, 0.98);
    float grain = texture(noise, vec2((there.x + cloud) / 3.0, there.y)).r;
    color = drawn() * smoothstep(-0.1, 0.0, grain * 1.1 - progress * 1.2);
}
