// A band with smooth edges, however wide.
uniform vec4 _Color = vec4(1);

void main() {
    float edge = min(spot.x, 1. - spot.x) / fwidth(spot.x);
    result = texel(uv) * tint * vec4(_Color.rgb * _Color.a, _Color.a) * clamp(edge + .3, 0., 1.);
}
