// A ship that suffers more than it should: a red crack through its armour, from one end to the other.
uniform vec4 _Color = vec4(1, .16, .12, 1);
uniform float _Strength = 1.;
uniform float _Begun = 9.;                          // seconds since it came
uniform float _Size = 140.;                         // pixels from the middle to the bow
uniform float _Seed = 0.;

// How far the crack lies to the side, here and there along the ship.
float way(float along, float steps, float seed) {
    float at = along * steps, cell = floor(at);
    return mix(hash(vec2(cell, seed)), hash(vec2(cell + 1., seed)), at - cell) - .5;
}

void main() {
    float cover = texel(uv).a, grown = _Begun * 5.;
    float side = spot.x - way(spot.y, 4., _Seed) * .34;
    float far = abs(side) * _Size;
    // Two more leave it to the sides.
    float left = abs(spot.y - .3 - way(spot.x, 6., _Seed + 3.) * .3 + spot.x * .7) * _Size + step(0., side) * 99.;
    float right = abs(spot.y + .25 - way(spot.x, 6., _Seed + 5.) * .3 - spot.x * .6) * _Size + step(side, 0.) * 99.;
    far = min(far, min(left, right) * 1.4);

    float width = clamp(_Size * .022, 1.1, 3.);
    float open = step(abs(spot.y), grown) * _Strength;
    float beat = .75 + .25 * sin(time * 7.) + exp(-_Begun * 4.);
    float core = smoothstep(width, width * .3, far), halo = exp(-far / (width * 3.));
    float dark = smoothstep(width * 3., width, far) * .75;
    vec3 light = _Color.rgb * (core + halo * .55) * beat + vec3(1, .7, .55) * smoothstep(width * .6, 0., far) * .6;
    result = vec4(light, dark) * cover * open;
}
