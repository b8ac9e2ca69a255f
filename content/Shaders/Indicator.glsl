// Marks on the battlefield: a soft fill with arrows that run along it, and a clear edge.
uniform vec4 _Color = vec4(1);
uniform float _Brightness = 1.;
uniform vec4 _TexUVDelta = vec4(0);                 // how far the arrows have run
uniform float _Arrows = 0.;                         // strength of the arrows

void main() {
    float side = abs(spot.x - .5) * 2.;
    float edge = smoothstep(.12, 0., abs(side - .94) / max(fwidth(side) * 2., .03) * .06);
    float way = fract(spot.y - _TexUVDelta.y + side * .35);
    float arrow = smoothstep(0., .06, way) * smoothstep(.34, .26, way) * smoothstep(1., .8, side) * _Arrows;
    float strength = (.16 + edge * .7 + arrow * .5) * _Brightness * _Color.a;
    result = tint * vec4(_Color.rgb, .6) * strength;
}
