// Drops the pixels that are fainter than `aph`, such as soft rims and shadows.
uniform float aph;
void main() {
    if (texture(picture, spot).a < aph) discard;
    color = drawn();
}
