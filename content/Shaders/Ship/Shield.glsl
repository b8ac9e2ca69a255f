// A ball of energy around a ship, seen from above: bright at its rim, with cells that drift along the ship.
uniform vec4 _MainColor = vec4(.29, .66, 1, .5);
uniform vec4 _TextureColor = vec4(.12, .26, .4, 1);
uniform vec4 _PatternColor = vec4(.64, .83, 1, .5);
uniform vec4 _Direction = vec4(0, 1, 0, 0);         // where the ship's bow is, seen from the ball
uniform float _PatternPower = 2.;                   // 2 = full strength
uniform float _On = 1.;                             // closes from the bow to the stern

void main() {
    vec2 at = spot * 2. - 1.;
    float far = length(at);
    float height = sqrt(max(0., 1. - far * far));

    // The surface bends away towards the rim, so that the cells grow narrower there.
    vec2 surface = at / (.45 + height * .55) * 5.5 - _Direction.xy * time * .35;
    float lines = smoothstep(.86, .98, cells(surface));
    float veil = clouds(surface * .6 + time * .2);

    float rim = pow(far, 12.) * .45 + smoothstep(.965, .985, far) * .8;
    vec3 light = _MainColor.rgb * _MainColor.a * (rim + .05)
        + _TextureColor.rgb * veil * (.08 + far * far * .35)
        + _PatternColor.rgb * _PatternColor.a * lines * _PatternPower * (.02 + pow(far, 5.) * .16);

    // It runs over the ball like the edge of a shadow: a curve, not a line.
    float reach = dot(vec3(at, height), normalize(vec3(_Direction.xy, .7)));
    float closed = _On * 1.4 - (.5 - reach * .5);
    float front = smoothstep(.07, 0., abs(closed - .04)) * step(_On, .999);
    light = light * smoothstep(0., .12, closed) + _PatternColor.rgb * front * .8;
    result = vec4(light * smoothstep(1., .985, far) * tint.a, 0);
}
