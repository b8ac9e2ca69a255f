// One step in which a silhouette grows on all sides, a little weaker at each.
uniform vec4 _Offset = vec4(1);                     // in texels

void main() {
    vec2 step = _Offset.xy / vec2(textureSize(_MainTex, 0));
    float strongest = 0.;
    for (int i = 0; i < 12; i++) {
        float turn = float(i) * .5236;
        strongest = max(strongest, texture(_MainTex, uv + vec2(cos(turn), sin(turn)) * step).r);
    }
    result = vec4(vec3(max(texture(_MainTex, uv).r, strongest * .8)), 1);
}
