// Nothing can hurt it: the light runs over its hull as over a mirror, and a double rim shuts it off. The paint stays to be seen.
uniform vec4 _Color = vec4(1, .8, .42, 1);
uniform float _Strength = 1.;
uniform float _Begun = 9.;                          // seconds since it came

void main() {
    vec4 metal = texel(uv);
    float sweep = fract((spot.y + spot.x * .6) * .6 - time * .9);
    float sheen = smoothstep(0., .07, sweep) * smoothstep(.24, .07, sweep);
    float outer = rim(uv, 2.2), inner = rim(uv, 6.5) - rim(uv, 4.6);
    float light = brightness(metal.rgb) * sheen * .6 + (outer + inner * .4 + exp(-_Begun * 6.) * .3) * metal.a;
    result = vec4(_Color.rgb * light, sheen * .15 * metal.a) * _Strength;
}
