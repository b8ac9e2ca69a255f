// A ship under repair: a green rim, and sparks that run along the seams of its plates.
uniform vec4 _Color = vec4(.2, 1, .4, 1);
uniform float _Strength = 1.;
uniform float _Size = 140.;                         // pixels from the middle to the bow

void main() {
    vec4 metal = texel(uv);
    vec2 at = spot * _Size;
    float seam = smoothstep(.03, 0., abs(clouds(at / 42.) - .48));
    float spark = smoothstep(.5, .9, noise(at / 11. + vec2(time * 4., -time * 3.)));
    float light = seam * spark * 1.1 + rim(uv, 2.2) * (.6 + .15 * sin(time * 5.));
    result = vec4(_Color.rgb * (light + brightness(metal.rgb) * .1), min(light, 1.) * .35) * metal.a * _Strength;
}
