// Blurs along one direction; drawn once across and once down it blurs all around.
uniform vec2 v_ps;          // from one sample to the next, 1 being the whole picture
void main() {
    const float weight[5] = float[](0.227, 0.1945, 0.1216, 0.0541, 0.0162);
    color = texture(picture, spot) * weight[0];
    for (int i = 1; i < 5; ++i)
        color += (texture(picture, spot + v_ps * float(i)) + texture(picture, spot - v_ps * float(i))) * weight[i];
    color *= multiplied(tint);
}
