// Small pictures in a line of text. Moving ones have their frames side by side.
uniform float _CellAmount = 1.;
uniform float _Speed = 0.;

void main() {
    vec2 at = uv;
#ifdef EMOJI_ANIMATION
    at.x += floor(mod(time * _Speed, _CellAmount)) / _CellAmount;
#endif
    result = texel(at) * tint;
}
