// Cold water: it runs over the hull once, and what was hot is white with frost until it thaws.
uniform vec4 _Color = vec4(.6, .88, 1, 1);
uniform float _Strength = 1.;
uniform float _Begun = 9.;                          // seconds since it came
uniform float _Size = 140.;                         // pixels from the middle to the bow

void main() {
    vec4 metal = texel(uv);
    vec2 at = spot * _Size;
    float front = _Begun * 3. - (1. - spot.y) + (clouds(at / 24.) - .5) * .5;
    float wet = smoothstep(0., .12, front), gush = wet * exp(-max(0., front) * 4.);

    // Needles of ice grow from the rim and along the seams.
    float needles = smoothstep(.05, 0., abs(noise(at / vec2(5., 17.)) - noise(at / vec2(17., 5.) + 9.)));
    float ice = smoothstep(.34, .68, clouds(at / 30. + 4.) + rim(uv, 5.) * .45);
    float glint = smoothstep(.93, 1., noise(at / 4. + vec2(time * .8, -time * .6)));
    float white = wet * ice * (.26 + needles * .5);
    float light = gush * .7 + white + wet * (rim(uv, 2.4) * .42 + glint * ice * .5);
    result = vec4(_Color.rgb * light, min(gush * .5 + white * 1.3 + wet * .12, .8)) * metal.a * _Strength;
}
