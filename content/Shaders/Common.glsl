// Put before every shader. A shader writes main() and sets `result`, premultiplied by its alpha.

uniform mat3x2 view;
uniform float time;             // game time in seconds
uniform sampler2D _MainTex;

#ifdef VERTEX

layout(location = 0) in vec2 cornerPlace;
layout(location = 1) in vec2 cornerUv;
layout(location = 2) in vec2 cornerSpot;
layout(location = 3) in vec4 cornerColor;

out vec2 place;
out vec2 uv;
out vec2 spot;
out vec4 tint;

void main() {
    place = cornerPlace;
    uv = cornerUv;
    spot = cornerSpot;
    tint = cornerColor;
    gl_Position = vec4(view * vec3(cornerPlace, 1), 0, 1);
}

#else

in vec2 place;                  // in the world
in vec2 uv;                     // in the texture, from its top left
in vec2 spot;                   // on the thing drawn, 0 to 1 from its lower left
in vec4 tint;                   // premultiplied; alpha 0 adds light

out vec4 result;

// Atlases hold twice the size of the screen; without the bias every panel line would be a little soft.
vec4 texel(vec2 at) { return texture(_MainTex, at, -.6); }

float brightness(vec3 color) { return dot(color, vec3(0.299, 0.587, 0.114)); }

// A number from 0 to 1 that looks random, the same for the same place.
float hash(vec2 at) { return fract(sin(dot(at, vec2(127.1, 311.7))) * 43758.5453); }

// Soft clouds from 0 to 1, one unit wide.
float noise(vec2 at) {
    vec2 cell = floor(at), share = smoothstep(0., 1., fract(at));
    return mix(mix(hash(cell), hash(cell + vec2(1, 0)), share.x),
               mix(hash(cell + vec2(0, 1)), hash(cell + vec2(1, 1)), share.x), share.y);
}

float clouds(vec2 at) { return noise(at) * .5 + noise(at * 2.1 + 7.) * .3 + noise(at * 4.3 + 3.) * .2; }

// How near a place is to the border of its six-sided cell: 0 in the middle, 1 on the line.
float cells(vec2 at) {
    const vec2 size = vec2(1, 1.732);
    vec2 a = mod(at, size) - size * .5, b = mod(at - size * .5, size) - size * .5;
    vec2 near = abs(dot(a, a) < dot(b, b) ? a : b);
    return max(near.x, dot(near, vec2(.5, .866))) * 2.;
}

// The inner edge of the drawing: 1 on its border, 0 further than so many units inside. Never thinner than what the screen can show.
float rim(vec2 at, float width) {
    vec2 size = vec2(textureSize(_MainTex, 0));
    vec2 reach = max(width * 2., length(fwidth(at) * size) * 1.2) / size;
    float least = 1.;
    for (int i = 0; i < 8; i++) {
        float turn = float(i) * .7854;
        least = min(least, texture(_MainTex, at + vec2(cos(turn), sin(turn)) * reach).a);
    }
    return 1. - least;
}

#endif
