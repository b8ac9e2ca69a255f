// Ships and pictures that come into being: first dots that grow together or a torn image, then a hologram, then the thing.
uniform vec4 _Color = vec4(1);
uniform vec4 _HologramColor = vec4(.35, .78, 1, 1);
uniform float _HologramFade = 0.;           // 0 = real, 1 = hologram; more than that also flickers
uniform float _HalftoneFade = 1000.;        // 0 = nothing
uniform float _HalftoneFull = 25.;          // the fade at which all of it is there
uniform float _HalftoneSize = 9.;           // pixels between two dots
uniform float _FullDistortionFade = 1.;     // 0 = torn apart, 1 = whole
uniform float _Alpha = 1.;

void main() {
    vec2 pixel = 1. / vec2(textureSize(_MainTex, 0));
    float torn = 1. - _FullDistortionFade;
    float band = floor(spot.y * 42.);
    float jump = (hash(vec2(band, floor(time * 24.))) - .5) * (torn + max(0., _HologramFade - 1.) * .12);
    vec2 sway = vec2(noise(spot * 9. + time * 3.), noise(spot * 9. - time * 3. + 5.)) - .5;
    vec4 real = texel(uv + (vec2(jump, 0) + sway * torn) * 14. * pixel) * tint * vec4(_Color.rgb * _Color.a, _Color.a);

    float lines = .72 + .28 * sin(gl_FragCoord.y * 1.6 - time * 9.);
    float sweep = smoothstep(.06, 0., abs(fract(time * .45) * 1.3 - spot.y - .1));
    vec3 light = _HologramColor.rgb * (brightness(real.rgb) * 1.5 + real.a * .13) * lines + sweep * real.a * .5;
    vec4 seen = mix(real, vec4(light, real.a * .3), clamp(_HologramFade, 0., 1.));

    // Dots on a slanted grid; where the front has passed they have grown into each other.
    vec2 grid = mat2(.707, .707, -.707, .707) * gl_FragCoord.xy / _HalftoneSize;
    float front = _HalftoneFade / _HalftoneFull * 1.7 - spot.y * .7;
    float dots = smoothstep(.06, -.06, length(fract(grid) - .5) - clamp(front, 0., 1.) * .8);
    seen *= _HalftoneFade >= _HalftoneFull ? 1. : dots;

    result = seen * smoothstep(0., .45, _FullDistortionFade) * _Alpha;
}
