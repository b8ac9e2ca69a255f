// Replaces what is there.
void main() { result = vec4(vec3(texture(_MainTex, uv).r), 1); }
