// The surface of the sea: facets that waves lift and turn. Each shows what lies below it, bent, and a little sky; some catch the sun.
// The waves lie on the ground and pass with it: _WaveOffset runs as the map does.
#pragma keywords WATER_REFRACTIVE WATER_REFLECTIVE

#ifdef VERTEX
layout(location = 0) in vec3 aPosition;
layout(location = 3) in vec4 aRowX;
layout(location = 4) in vec4 aRowY;
layout(location = 5) in vec4 aRowZ;
uniform vec4 _WaveOffset;
uniform vec4 _WaveScale4;
uniform float _WaveHeight;
uniform float _Period;  // of the mesh's pattern: after that way it looks the same again
out vec3 vPlace;
out vec3 vScreen;

void main() {
    vec4 local = vec4(aPosition, 1.0);
    vec3 place = vec3(dot(aRowX, local), dot(aRowY, local), dot(aRowZ, local));
    place.z -= mod(_WaveOffset.y / _WaveScale4.y, _Period);
    vec4 wave = place.xzxz * _WaveScale4 + _WaveOffset;
    float lift = sin(dot(wave.xy, vec2(4.1, 7.3))) + sin(dot(wave.xy, vec2(-6.7, 4.4)) + 1.3) + 0.6 * sin(dot(wave.zw, vec2(31.0, -9.0))) + 0.6 * sin(dot(wave.zw, vec2(12.0, 27.0)));
    vPlace = place + vec3(0.0, lift * _WaveHeight, 0.0);  // only its light moves: the surf along the shores lies right above
    gl_Position = uWorldToClip * vec4(place, 1.0);
    vScreen = vec3(gl_Position.xy + gl_Position.w, gl_Position.w * 2.0);
}
#else
in vec3 vPlace;
in vec3 vScreen;
out vec4 oColor;
uniform vec4 _Color;    // where nothing is seen below
uniform vec4 _SkyColor;
uniform vec4 _LightDir; // towards the light
uniform float _Bend;
uniform float _Glint;
uniform float _Shade;
uniform sampler2D _RefractionTex;
uniform sampler2D _ReflectionTex;

void main() {
    vec3 normal = normalize(cross(dFdx(vPlace), dFdy(vPlace)));
    normal *= sign(normal.y);
    vec3 toEye = normalize(uEye.xyz - vPlace);
    vec2 seen = vScreen.xy / vScreen.z + normal.xz * _Bend;
    vec3 below = toLight(_Color.rgb), above = toLight(_SkyColor.rgb);
#ifdef WATER_REFRACTIVE
    below = toLight(texture(_RefractionTex, seen).rgb);
#endif
#ifdef WATER_REFLECTIVE
    above = toLight(texture(_ReflectionTex, seen).rgb);
#endif
    float grazing = 1.0 - max(dot(normal, toEye), 0.0);
    vec3 light = mix(below, above, clamp(_SkyColor.a * (0.25 + 4.0 * grazing * grazing), 0.0, 1.0));
    float glint = pow(max(dot(normal, normalize(_LightDir.xyz + toEye)), 0.0), 60.0);
    light *= 1.0 + _Shade * dot(normal, _LightDir.xyz * vec3(1.0, 0.0, 1.0));
    light += uSunColor.rgb * glint * _Glint;
    oColor = vec4(toColor(fogged(light, vPlace)), 1.0);
}
#endif
