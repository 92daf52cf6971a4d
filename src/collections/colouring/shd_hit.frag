// Each pixel that a picture covers in the pure colour of its slot, so that regions can be read back by their colours.
void main() {
    color = texture(picture, spot, -0.5).a >= 0.5 ? vec4(tint.rgb, 1.0) : vec4(0.0);
}
