// Armour that holds: its plates flash in hexagons from the bow to the stern, then a thin rim stays, which sinks so that a long
// fight is not all glare.
uniform vec4 _Color = vec4(.42, .78, 1, 1);
uniform float _Strength = 1.;
uniform float _Begun = 9.;                          // seconds since it came
uniform float _Size = 140.;                         // pixels from the middle to the bow
uniform float _Cell = 19.;                          // pixels across a hexagon

void main() {
    float line = smoothstep(.72, .97, cells(spot * min(_Size / _Cell, 7.5)));
    float passed = _Begun * 3.4 - (1. - spot.y), here = smoothstep(0., .15, passed);
    float flash = here * exp(-max(0., passed) * 1.3);
    float edge = rim(uv, 2.6) * (.8 + .2 * sin(time * 4. + spot.y * 3.)) * mix(1., .5, smoothstep(2., 4., _Begun));
    float light = flash * (.16 + line * .8) + here * (edge * .72 + line * .12);
    result = vec4(_Color.rgb * light, flash * .3) * texel(uv).a * _Strength;
}
