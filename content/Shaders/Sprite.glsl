// The plain one: picture times colour.
uniform vec4 _Color = vec4(1);

void main() {
    result = texel(uv) * tint * vec4(_Color.rgb * _Color.a, _Color.a);
}
