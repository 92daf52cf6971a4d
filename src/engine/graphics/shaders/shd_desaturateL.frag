// Takes the colours out.
void main() {
    color = drawn();
    color.rgb = vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114)));
}
