// The shape of the picture in one colour, for halos and silhouettes.
uniform float r_c, g_c, b_c, alpha;
void main() { color = multiplied(vec4(r_c, g_c, b_c, alpha)) * drawn().a; }
