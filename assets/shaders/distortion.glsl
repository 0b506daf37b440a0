// A picture that wavers like hot air. The noise says where and how much; a mask can keep parts of it still.
#pragma keywords USE_MASK SHOW_SOURCE_TEX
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
uniform sampler2D _MainTex, _NoiseTex, _MaskTex;
uniform vec4 _NoiseTex_ST;
uniform float _HeatTime, _StrengthX, _StrengthY, _MaskAlphaInvert;
in vec2 vUv;
in vec4 vColor;
out vec4 oColor;

void main() {
    vec2 place = vUv * _NoiseTex_ST.xy + _NoiseTex_ST.zw;
    float time = uToSun.w * _HeatTime;
    vec2 noise = vec2(texture(_NoiseTex, place + vec2(time, 0.0)).r + texture(_NoiseTex, place - vec2(0.0, time)).r - 1.0);
#ifdef USE_MASK
    float mask = texture(_MaskTex, vUv).a;
    noise *= mix(mask, 1.0 - mask, _MaskAlphaInvert);
#endif
    vec4 wavering = texture(_MainTex, vUv + noise * vec2(_StrengthX, _StrengthY));
#ifdef SHOW_SOURCE_TEX
    oColor = wavering * vColor;
#else
    oColor = wavering * vColor * clamp(length(noise) * 2.0, 0.0, 1.0);
#endif
}
#endif
