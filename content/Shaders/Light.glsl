// A soft round light.
void main() {
    float far = length(spot - .5) * 2.;
    float near = clamp(1. - far, 0., 1.);
    result = vec4(tint.rgb * near * near, 0);
}
