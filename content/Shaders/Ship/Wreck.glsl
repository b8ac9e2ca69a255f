// A dead hull: bent, dark, without lights; at last it burns away from glowing edges.
uniform vec4 _EmberColor = vec4(1, .38, .08, 1);
uniform sampler2D _UberNoiseTexture;
uniform vec4 _UVDistortNoiseScale = vec4(.07);
uniform float _UVDistortFade = 0.;                  // 0 = as in life, .8 = wreck
uniform vec4 _FullGlowDissolveNoiseScale = vec4(.07);
uniform float _FullGlowDissolveFade = 1.;           // .95 = whole, 0 = gone
uniform float _FullGlowDissolveWidth = .5;          // of the glowing edge

void main() {
    vec2 bend = texture(_UberNoiseTexture, spot * _UVDistortNoiseScale.xy * 8.).rg - .5;
    vec4 hull = texel(uv + bend * _UVDistortFade * 12. / vec2(textureSize(_MainTex, 0))) * tint;

    float death = clamp(_UVDistortFade / .8, 0., 1.);
    vec3 dark = vec3(brightness(hull.rgb)) * vec3(.42, .38, .36);
    hull.rgb = mix(hull.rgb, dark, death * .85);

    // Lights add themselves to the picture; they go out.
    if (tint.a < .004)
        hull.rgb *= 1. - death;

    float cloud = texture(_UberNoiseTexture, spot * _FullGlowDissolveNoiseScale.xy * 10.).r * .93;
    float left = _FullGlowDissolveFade - cloud;
    float edge = smoothstep(_FullGlowDissolveWidth * .16, 0., left) * step(_FullGlowDissolveFade, .949);

    // The last shreds are all edge: they fade, or they would float there like paint.
    hull *= smoothstep(0., .02, left) * smoothstep(.15, .5, _FullGlowDissolveFade);
    result = hull;
    result.rgb += _EmberColor.rgb * edge * hull.a * 1.4;
}
