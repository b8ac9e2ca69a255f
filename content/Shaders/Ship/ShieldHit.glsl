// A shot strikes a shield: rings that run over the ball and light its cells up.
// `uv` is the place on the ball, -1 to 1, `spot` that within the ring; the colour's alpha is what is left of its life.

void main() {
    float far = length(uv), height = sqrt(max(0., 1. - far * far));
    float lines = smoothstep(.8, .98, cells(uv / (.45 + height * .55) * 5.5));
    float left = tint.a, from = length(spot - .5) * 2.;
    float way = (1. - left) * .9;
    float ring = (smoothstep(.2, 0., abs(from - way)) + smoothstep(.16, 0., abs(from - way + .3)) * .45) * left;
    float flash = smoothstep(.4, 0., from) * left * left * left;
    vec3 light = tint.rgb / max(left, .01) * (ring * (.35 + lines) + flash * .7 + lines * left * .4 * max(0., 1. - from));
    result = vec4(max(light, 0.) * step(from, 1.) * smoothstep(1., .97, far), 0);
}
