// Light that spreads: the bright parts, made smaller and smaller, then larger again, one on top of the other.
uniform float _Threshold = .7;
uniform float _Intensity = 1.;

// 13 samples that overlap, so that small lights don't flicker while they move.
vec3 shrink(vec2 step) {
    vec3 middle = texel(uv).rgb;
    vec3 inner = texel(uv + step * vec2(-1, -1)).rgb + texel(uv + step * vec2(1, -1)).rgb
               + texel(uv + step * vec2(-1, 1)).rgb + texel(uv + step * vec2(1, 1)).rgb;
    vec3 sides = texel(uv + step * vec2(-2, 0)).rgb + texel(uv + step * vec2(2, 0)).rgb
               + texel(uv + step * vec2(0, -2)).rgb + texel(uv + step * vec2(0, 2)).rgb;
    vec3 corners = texel(uv + step * vec2(-2, -2)).rgb + texel(uv + step * vec2(2, -2)).rgb
                 + texel(uv + step * vec2(-2, 2)).rgb + texel(uv + step * vec2(2, 2)).rgb;
    return middle * .125 + inner * .125 + sides * .0625 + corners * .03125;
}

void main() {
    vec2 step = 1. / vec2(textureSize(_MainTex, 0));

#if PASS == 0           // bright parts, half size
    vec3 light = shrink(step);
    float strongest = max(light.r, max(light.g, light.b));
    result = vec4(light * smoothstep(_Threshold, _Threshold + .35, strongest), 1);

#elif PASS == 1         // half size again
    result = vec4(shrink(step), 1);

#elif PASS == 2         // double size, added
    vec3 soft = texel(uv).rgb * 4.;
    soft += (texel(uv + step * vec2(1, 0)).rgb + texel(uv - step * vec2(1, 0)).rgb + texel(uv + step * vec2(0, 1)).rgb + texel(uv - step * vec2(0, 1)).rgb) * 2.;
    soft += texel(uv + step).rgb + texel(uv - step).rgb + texel(uv + step * vec2(1, -1)).rgb + texel(uv + step * vec2(-1, 1)).rgb;
    result = vec4(soft / 16. * _Intensity, 0);
#endif
}
