// Light of one colour, as strong as the texture says.
uniform vec4 _Color = vec4(1);

void main() {
    float strength = texture(_MainTex, uv).r * _Color.a;
    result = vec4(_Color.rgb * strength, strength * .4);
}
