void main() { result = texel(uv) * tint; }
