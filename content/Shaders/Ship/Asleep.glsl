// A ship that sleeps: a third of its light, and dark windows. When it wakes they go on one by one, then the hull follows.
uniform vec4 _Color = vec4(.012, .016, .03, .7);
uniform float _Strength = 1.;                       // 1 = asleep, 0 = awake
uniform float _Size = 140.;                         // pixels from the middle to the bow

void main() {
    vec4 here = texel(uv);
    float awake = 1. - _Strength;
    if (tint.r > .5) {
        result = vec4(_Color.rgb, 1) * _Color.a * here.a * smoothstep(0., .55, _Strength);
        return;
    }
    // Each window has its moment, and flares up in it.
    float turn = hash(floor(spot * _Size / 13.)) * .8, late = awake - turn;
    float dark = step(late, 0.) * clamp(brightness(here.rgb) * 4., 0., 1.);
    float flare = step(0., late) * step(.001, awake) * exp(-max(0., late) * 9.);
    result = vec4(here.rgb * flare * 1.6, dark);
}
