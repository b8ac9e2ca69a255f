// One side of a shield lights up, the upper one, in the colour of the corners.
void main() {
    vec2 at = spot * 2. - 1.;
    float far = length(at), side = smoothstep(.55, 1., at.y / max(far, .01));
    float waves = .7 + .3 * sin(far * 40. - time * 14.);
    result = vec4(tint.rgb * side * pow(far, 3.) * waves * 1.6 * smoothstep(1., .98, far), 0);
}
