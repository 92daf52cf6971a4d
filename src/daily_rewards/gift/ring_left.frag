// A ring that is eaten up clockwise from its top, as the time on a clock goes by.
uniform vec2 middle; // in the room
uniform float left;  // share of it
void main() {
    vec2 from = room - middle;
    float turn = fract(atan(from.x, -from.y) / 6.2831853 + 1.0);
    color = drawn() * smoothstep(-0.004, 0.004, turn - (1.0 - left));
}
