// A veil with one or two oval holes. Places and half sizes are in the units of the veil's own rectangle.
uniform vec4 _Rect = vec4(-540, -960, 1080, 1920);  // that rectangle: x, y, width, height
uniform vec4 _Center = vec4(0);
uniform float _Width = 10000.;
uniform float _Height = 10000.;
uniform vec4 _Center2 = vec4(0);
uniform float _Width2 = 0.;
uniform float _Height2 = 0.;

float veil(vec2 from, vec2 size) {
    float far = length(from / max(size, vec2(.001)));
    return smoothstep(1., 1. + 14. / max(min(size.x, size.y), 1.), far);
}

void main() {
    vec2 at = _Rect.xy + spot * _Rect.zw;
    float cover = veil(at - _Center.xy, vec2(_Width, _Height));
    if (_Width2 > 0.)
        cover *= veil(at - _Center2.xy, vec2(_Width2, _Height2));
    result = texel(uv) * tint * cover;
}
