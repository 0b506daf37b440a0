// One pass of a blur: the mean of a point and two others beside it. _Parameter holds the ways to them.
#pragma transparent

#ifdef VERTEX
layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec2 aUv;
out vec2 vUv;

void main() {
    gl_Position = vec4(aPosition, 1.0);
    vUv = aUv;
}
#else
uniform sampler2D _MainTex;
uniform vec4 _Parameter;
in vec2 vUv;
out vec4 oColor;

void main() {
    vec3 sum = texture(_MainTex, vUv).rgb + texture(_MainTex, vUv + _Parameter.xy).rgb + texture(_MainTex, vUv + _Parameter.zw).rgb;
    oColor = vec4(sum / 3.0, 1.0);
}
#endif
