// Scorched patches with embers along their edges, to lie over a hull.
uniform vec4 _SootColor = vec4(.035, .03, .035, .82);
uniform vec4 _EmberColor = vec4(1, .42, .1, 1);
uniform sampler2D _UberNoiseTexture;
uniform vec4 _FullAlphaDissolveNoiseScale = vec4(.07);
uniform float _FullAlphaDissolveFade = 1.;          // 0 = none, 1 = all over
uniform vec4 _UVDistortNoiseScale = vec4(.07);
uniform float _UVDistortFade = 0.;
uniform float _SineGlowFrequency = 0.;              // embers breathe so often in 6 seconds; 0 = they are cold
uniform vec4 _MendColor = vec4(.25, 1, .42, 1);
uniform float _MendFade = 0.;                       // 1 = the burns close, and sparks run along their edges

void main() {
    vec2 bend = texture(_UberNoiseTexture, spot * _UVDistortNoiseScale.xy * 8.).rg - .5;
    vec4 hull = texel(uv + bend * _UVDistortFade * 12. / vec2(textureSize(_MainTex, 0)));
    float cover = hull.a * tint.a;

    float cloud = texture(_UberNoiseTexture, spot * _FullAlphaDissolveNoiseScale.xy * 10.).r;
    float burnt = _FullAlphaDissolveFade * 1.2 - .1 - cloud;
    float soot = smoothstep(0., .12, burnt) * _SootColor.a * cover;

    float breath = _SineGlowFrequency > 0. ? .65 + .35 * sin(time * _SineGlowFrequency + spot.x * 9.) : 0.;
    float ember = smoothstep(.025, .0, abs(burnt - .015)) * breath * step(.01, _FullAlphaDissolveFade);

    float spark = smoothstep(.55, .8, noise(spot * 34. + vec2(time * 5., -time * 3.)));
    float mend = smoothstep(.07, 0., abs(burnt - .015)) * (.3 + spark * 1.2) * _MendFade * step(.01, _FullAlphaDissolveFade);

    // The shadow beside the hull does not glow.
    float metal = smoothstep(.8, .95, hull.a) * tint.a;

    // Paint shines through, or nobody could tell whose ship it is.
    float paint = smoothstep(.1, .5, max(tint.r, max(tint.g, tint.b)) - min(tint.r, min(tint.g, tint.b)));
    vec3 dark = mix(_SootColor.rgb, hull.rgb / max(hull.a, .01) * .62, paint);
    result = vec4(dark * soot + (_EmberColor.rgb * ember * (1. - _MendFade) + _MendColor.rgb * mend) * metal, soot);
}
