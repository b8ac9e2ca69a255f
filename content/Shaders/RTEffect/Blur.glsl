// One step in which light spreads evenly around each point.
uniform vec4 _Offset = vec4(1);                     // in texels

void main() {
    vec2 step = _Offset.xy / vec2(textureSize(_MainTex, 0));
    float sum = texture(_MainTex, uv).r * 2.;
    for (int i = 0; i < 10; i++) {
        float turn = float(i) * .6283;
        sum += texture(_MainTex, uv + vec2(cos(turn), sin(turn)) * step).r;
    }
    sum /= 12.;

#if PASS == 9           // the last one: nothing is left at the border, where the light would end in a line
    vec2 side = abs(spot * 2. - 1.);
    sum *= smoothstep(1., .55, length(side)) * 1.6;
#endif
    result = vec4(vec3(sum), 1);
}
