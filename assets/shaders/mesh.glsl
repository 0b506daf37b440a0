// Low-poly surfaces: one colour a facet, worked out at its corners.
// GROUND is pulled towards a dark blue, so that aircraft and bullets stand out.
// PICTURE lays _MainTex over it from above, again and again; its offset may run.
#pragma keywords GROUND PICTURE

#ifdef VERTEX
layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec4 aNormal;
layout(location = 2) in vec4 aColor;  // a: 1 lit, 0 a lamp
layout(location = 3) in vec4 aRowX;
layout(location = 4) in vec4 aRowY;
layout(location = 5) in vec4 aRowZ;
layout(location = 6) in vec4 aTint;
layout(location = 7) in vec4 aEmission;
layout(location = 8) in vec4 aAccent;
uniform float _Gloss;
flat out vec4 vColor;
#ifdef PICTURE
uniform vec4 _MainTex_ST;
out vec2 vUv;
#endif

// The accent takes the place of strong colours and of pure white, and keeps their brightness.
vec3 accented(vec3 color) {
    float bright = max(color.r, max(color.g, color.b)), dark = min(color.r, min(color.g, color.b));
    float strong = smoothstep(0.35, 0.55, bright - dark) + step(0.995, dark);
    return mix(color, aAccent.rgb * bright, min(strong, 1.0) * aAccent.a);
}

void main() {
    vec4 local = vec4(aPosition, 1.0);
    vec3 place = vec3(dot(aRowX, local), dot(aRowY, local), dot(aRowZ, local));
    gl_Position = uWorldToClip * vec4(place, 1.0);

    // Right also for mirrored and unevenly scaled parts.
    mat3 turn = mat3(cross(aRowY.xyz, aRowZ.xyz), cross(aRowZ.xyz, aRowX.xyz), cross(aRowX.xyz, aRowY.xyz));
    vec3 normal = normalize(aNormal.xyz * turn * sign(dot(aRowX.xyz, turn[0])));

    vec3 paint = accented(aColor.rgb) * aTint.rgb;
    vec3 light = lit(toLight(paint), normal, place, _Gloss);
#ifdef GROUND
    light = mix(light, toLight(uGround.rgb), uGround.w);
#endif
    light = mix(toLight(paint * 1.1), light, aColor.a);
    vColor = vec4(toColor(fogged(light, place)) + aEmission.rgb * aEmission.a, 1.0) * aTint.a;
#ifdef PICTURE
    vUv = aPosition.xz * _MainTex_ST.xy + _MainTex_ST.zw;
#endif
}
#else
flat in vec4 vColor;
out vec4 oColor;
#ifdef PICTURE
uniform sampler2D _MainTex;
in vec2 vUv;
#endif

void main() {
    oColor = vColor;
#ifdef PICTURE
    oColor.rgb *= texture(_MainTex, vUv).rgb;
#endif
}
#endif
