// The ball of a working shield in the colour of its corners, brighter towards the rim.
void main() {
    float far = length(spot * 2. - 1.);
    float rim = pow(far, 5.) * .8 + smoothstep(.93, .98, far) * .7;
    result = vec4(tint.rgb * (rim + .07) * smoothstep(1., .98, far), 0);
}
