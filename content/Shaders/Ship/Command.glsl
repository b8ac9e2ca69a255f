// Somebody takes the helm: a band of light runs from the stern to the bow, and the rim answers.
uniform vec4 _Color = vec4(1);
uniform float _Strength = 1.;
uniform float _Begun = 9.;                          // seconds since it came

void main() {
    float cover = texel(uv).a, front = _Begun * 3.4 - 1.2 - spot.y;
    float band = smoothstep(0., .05, front) * exp(-max(0., front) * 5.);
    float edge = rim(uv, 3.) * smoothstep(0., .1, front);
    result = vec4(_Color.rgb * (band * .8 + edge), band * .2) * cover * _Strength;
}
