// The silhouette of a ship: white where it covers what is below, whatever its colours.
void main() { result = vec4(texel(uv).a * tint.a); }
