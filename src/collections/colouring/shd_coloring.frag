// A page as its regions are coloured. A region's slots have the colour (number, 255, 0); all others are drawn as they
// are. In the region that was coloured last, the new colour spreads from the finger.
uniform vec3 v_colors[200];
uniform float i_fade_idx;        // that region, or 255
uniform vec3 v_fadecol;          // its colour before
uniform vec2 v_centr;            // the finger
uniform float f_radius;
uniform vec4 v_rect;             // what the frame shows: left, top, right, bottom in the room
void main() {
    bool shown = all(greaterThanEqual(room, v_rect.xy)) && all(lessThanEqual(room, v_rect.zw));
    ivec3 mark = ivec3(round(tint.rgb * 255.0));
    color = drawn();
    if (mark.g == 255 && mark.b == 0) {
        bool is_old = mark.r == int(i_fade_idx) && distance(room, v_centr) > f_radius;
        color = texture(picture, spot, -0.5) * vec4(is_old ? v_fadecol : v_colors[min(mark.r, 199)], 1.0);
    }
    if (!shown) color = vec4(0.0);
}
