// Flat shadows, thrown on a plane below what flies. What stands on the ground throws its shadow at its own feet.
#pragma transparent

#ifdef VERTEX
layout(location = 0) in vec3 aPosition;
layout(location = 3) in vec4 aRowX;
layout(location = 4) in vec4 aRowY;
layout(location = 5) in vec4 aRowZ;

void main() {
    vec4 local = vec4(aPosition, 1.0);
    vec3 place = vec3(dot(aRowX, local), dot(aRowY, local), dot(aRowZ, local));
    float floor = aRowY.w > -uFogAndShadow.z ? -uFogAndShadow.z : aRowY.w;
    place -= uToSun.xyz * ((place.y - floor) / max(uToSun.y, 0.1));
    gl_Position = uWorldToClip * vec4(place, 1.0);
    gl_Position.z = 0.0;  // all at one depth: no pixel is darkened twice
}
#else
out vec4 oColor;
void main() { oColor = vec4(0.0, 0.0, 0.0, uFogAndShadow.w); }
#endif
