// Takes the ship itself out of the light around it.
void main() { result = vec4(0, 0, 0, texture(_MainTex, uv).r); }
