// Comes before every shader: what all of them know of the view and its light, and how surfaces are lit.
// Colours are mixed as light (squared) and turned back at the end (square root).
layout(std140) uniform Frame {
    mat4 uWorldToClip;
    vec4 uEye;            // w: scaled time in seconds
    vec4 uToSun;          // w: unscaled time
    vec4 uSunColor;
    vec4 uFromAbove;
    vec4 uFromBelow;
    vec4 uGround;         // w: how far the ground's colours are pulled there
    vec4 uFog;            // w: 1 if there is fog
    vec4 uFogAndShadow;   // where fog begins, 1 / its depth; depth and strength of shadows
};

vec3 toLight(vec3 color) { return color * color; }
vec3 toColor(vec3 light) { return sqrt(light); }

// Warm sun from the side, cool light from the sky, a little from below.
vec3 lit(vec3 paint, vec3 normal, vec3 place, float gloss) {
    vec3 around = mix(uFromBelow.rgb, uFromAbove.rgb, normal.y * 0.5 + 0.5);
    vec3 sun = uSunColor.rgb * max(dot(normal, uToSun.xyz), 0.0);
    vec3 halfway = normalize(uToSun.xyz + normalize(uEye.xyz - place));
    float shine = pow(max(dot(normal, halfway), 0.0), 24.0) * gloss;
    return paint * (around + sun) + vec3(1.0, 0.95, 0.85) * shine;
}

vec3 fogged(vec3 light, vec3 place) {
    float thickness = clamp((distance(uEye.xyz, place) - uFogAndShadow.x) * uFogAndShadow.y, 0.0, 1.0);
    return mix(light, toLight(uFog.rgb), thickness * uFog.w);
}
