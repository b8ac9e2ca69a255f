// A ship that hears only noise: bands of static run over its plates, and its rim is torn.
uniform vec4 _Color = vec4(.78, .42, 1, 1);
uniform float _Strength = 1.;
uniform float _Begun = 9.;                          // seconds since it came
uniform float _Size = 140.;                         // pixels from the middle to the bow

void main() {
    float tick = floor(time * 18.), band = floor(spot.y * _Size / 7.);
    float torn = hash(vec2(band, tick)), jump = (torn - .5) * step(.72, torn) * 9.;
    vec4 metal = texel(uv + vec2(jump, 0) / vec2(textureSize(_MainTex, 0)) * 2.);

    // Snow, in grains that a screen can show, thicker where the waves pass.
    float snow = hash(floor(spot * _Size / 2.6) + tick * 7.1);
    float wave = .5 + .5 * sin(length(spot) * 16. - time * 15.);
    float noisy = smoothstep(.45, 1., snow) * (.18 + wave * wave * .85) + step(.9, torn) * .45;
    float light = noisy + rim(uv, 2.4) * (.55 + .45 * step(.35, hash(vec2(tick, band * .25)))) + exp(-_Begun * 5.) * .5;
    result = vec4(mix(_Color.rgb, vec3(1), snow * noisy * .35) * light, .42) * metal.a * _Strength;
}
