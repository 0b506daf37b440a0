// Everything flat: bullets, particles, lines, trails, the interface. Colours arrive multiplied with their opacity, so
// that one way of blending serves paint (opacity 1) and light (opacity 0).
#pragma keywords GREY
#pragma transparent

#ifdef VERTEX
layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec2 aUv;
layout(location = 2) in vec4 aColor;
out vec2 vUv;
out vec4 vColor;

void main() {
    gl_Position = uWorldToClip * vec4(aPosition, 1.0);
    vUv = aUv;
    vColor = aColor;
}
#else
uniform sampler2D _MainTex;
in vec2 vUv;
in vec4 vColor;
out vec4 oColor;

void main() {
    oColor = texture(_MainTex, vUv) * vColor;
#ifdef GREY
    oColor.rgb = dot(oColor.rgb, vec3(0.3, 0.59, 0.11)) * vec3(0.66, 0.72, 0.98);  // as grey as things are in the evening
#endif
}
#endif
