// Strength that flows to the bridge: rings of gold run over the plates to the middle of the ship.
uniform vec4 _Color = vec4(1, .62, .12, 1);
uniform float _Strength = 1.;
uniform float _Begun = 9.;                          // seconds since it came
uniform float _Size = 140.;                         // pixels from the middle to the bow

void main() {
    vec4 metal = texel(uv);
    float far = length(spot * vec2(1.5, 1)), way = fract(far * 1.6 + _Begun * 1.9);
    float ring = smoothstep(0., .08, way) * smoothstep(.5, .08, way) * smoothstep(0., .25, far);
    float bridge = exp(-far * far * 26.) * smoothstep(.1, .7, _Begun);
    float light = ring * (.1 + brightness(metal.rgb) * .8) + bridge * .6;
    result = vec4(_Color.rgb * light, light * .4) * metal.a * _Strength;
}
