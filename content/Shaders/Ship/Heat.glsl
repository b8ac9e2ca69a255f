// Guns that fire harder than they should: their barrels glow, and waves of heat run to the muzzles.
uniform vec4 _Color = vec4(1, .5, .07, 1);
uniform float _Strength = 1.;
uniform float _Begun = 9.;                          // seconds since it came

void main() {
    vec4 metal = texel(uv);
    float heat = smoothstep(-.35, .75, spot.y);
    float wave = .8 + .2 * sin(spot.y * 7. - time * 11.);
    float flash = exp(-_Begun * 3.);
    if (tint.g < .5) {
        // The light that they throw on the deck.
        float near = max(0., 1. - length(spot));
        result = vec4(_Color.rgb * near * near * (.3 + .55 * flash + .08 * sin(time * 11.)) * _Strength, 0);
        return;
    }
    float glow = (heat * wave + flash * .5) * _Strength;
    vec3 light = _Color.rgb * (brightness(metal.rgb) + metal.a * .4) + vec3(1, .75, .35) * heat * heat * heat * metal.a * .35;
    result = vec4(light * glow, metal.a * min(glow, 1.) * .7);
}
