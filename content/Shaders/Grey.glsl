// Locked or out of reach: without colour, and a little darker.
uniform vec4 _Color = vec4(1);
uniform float _GreyFade = 1.;
uniform float _Brightness = .75;

void main() {
    vec4 seen = texel(uv) * tint * vec4(_Color.rgb * _Color.a, _Color.a);
    result = vec4(mix(seen.rgb, vec3(brightness(seen.rgb)) * _Brightness, _GreyFade), seen.a);
}
