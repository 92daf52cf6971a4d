// Draws a line around what is opaque.
uniform vec2 reach; // of the line, 1 being the whole picture
uniform vec3 line;
void main() {
    float near = 0.0;
    for (int n = 0; n < 32; ++n) {
        float turn = float(n) * 0.19635; // a full round
        vec2 way = vec2(cos(turn), sin(turn)) * reach;
        near = max(near, max(texture(picture, spot + way).a, texture(picture, spot + way * 0.5).a));
    }
    vec4 own = texture(picture, spot);
    color = own + vec4(line, 1.0) * near * (1.0 - own.a);
}
