// A held beam: a white core that breathes, two strands that wind around it, and a cloak of light, all running forward.
uniform float _Speed = 11.;                         // widths of the beam in a second

void main() {
    // In widths from the muzzle, so that the pattern keeps its size however far the target is.
    float along = spot.y * length(vec2(dFdx(spot.x), dFdy(spot.x))) / max(length(vec2(dFdx(spot.y), dFdy(spot.y))), 1e-6);
    float run = along - time * _Speed, side = spot.x * 2. - 1.;
    float breath = .86 + .14 * sin(time * 21.) + .1 * (noise(vec2(time * 13., 3.)) - .5);

    float cloud = clouds(vec2(run * .7, side * 1.3 + 4.));
    float cloak = pow(max(0., 1. - abs(side)), 2.4) * (.25 + cloud * .75) * breath;
    float core = smoothstep(.2, .03, abs(side + (noise(vec2(run * .9, 7.)) - .5) * .06) / breath);
    float turn = run * 1.35 + cloud, reach = .34 + cloud * .12;
    float strands = smoothstep(.1, 0., abs(side - sin(turn) * reach)) * (.6 + .4 * cos(turn))
                  + smoothstep(.1, 0., abs(side + sin(turn) * reach)) * (.6 - .4 * cos(turn));

    vec3 light = tint.rgb * (cloak + strands * .45) + mix(tint.rgb, vec3(tint.a), .8) * core;
    result = vec4(light * smoothstep(0., .5, along), 0);
}
