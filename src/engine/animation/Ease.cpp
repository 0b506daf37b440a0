/*
 * Computes easing curves from one slow-start function per family. Apply turns the number of the
 * Ease into a row of the table and a form, then mirrors the function for Out or joins two halves
 * for InOut. The order of the table therefore has to follow the order of the enum.
 */
#include "engine/animation/Ease.hpp"

#include <cmath>

namespace Engine {

namespace {

constexpr float pi = 3.14159265f;

// The In form of each family, with a slow start; Out and InOut are made from it.
float Sine(float t) { return 1 - std::cos(t * pi / 2); }
// The power alone would start at about 0.001, so the ends are set by hand.
float Expo(float t) { return t <= 0 ? 0 : t >= 1 ? 1 : std::exp2(10 * (t - 1)); }
float Circ(float t) { return 1 - std::sqrt(std::max(0.0f, 1 - t * t)); }

template <int overshoot>  // in thousandths
float Back(float t) {
    constexpr float s = overshoot / 1000.0f;
    // Negative while t < s / (s + 1), which makes the swing back: with s = 1.702, t = 0.5 gives
    // about -0.088.
    return t * t * ((s + 1) * t - s);
}

template <int period>  // in hundredths
float Elastic(float t) {
    constexpr float p = period / 100.0f;
    if (t <= 0 || t >= 1) return t <= 0 ? 0 : 1;
    // The shift by a quarter period puts the sine at -1 when t is 1, so the swing ends at exactly
    // 1.
    return -std::exp2(10 * (t - 1)) * std::sin((t - 1 - p / 4) * (2 * pi / p));
}

float Bounce(float t) {
    // The arcs below describe a fall that bounces at its end, so time is turned round here and the
    // result at the return. Each later arc starts and ends at 1: the second dips to 0.75, the next
    // ones less.
    t = 1 - t;
    constexpr float height = 7.5625f;
    float fall;
    if (t < 1 / 2.75f) fall = height * t * t;
    else if (t < 2 / 2.75f) {
        t -= 1.5f / 2.75f;
        fall = height * t * t + 0.75f;
    } else if (t < 2.5f / 2.75f) {
        t -= 2.25f / 2.75f;
        fall = height * t * t + 0.9375f;
    } else {
        t -= 2.625f / 2.75f;
        fall = height * t * t + 0.984375f;
    }
    return 1 - fall;
}

struct Family {
    float (*in)(float);
    float (*inOfBoth)(float);  // for InOut: swings further, because it has only half the way
};

constexpr Family Same(float (*in)(float)) { return {in, in}; }

constexpr Family families[] = {Same(Sine),
                               Same([](float t) { return t * t; }),
                               Same([](float t) { return t * t * t; }),
                               Same([](float t) { return t * t * t * t; }),
                               Same([](float t) { return t * t * t * t * t; }),
                               Same(Expo),
                               Same(Circ),
                               {Elastic<30>, Elastic<45>},
                               {Back<1702>, Back<2595>},
                               Same(Bounce)};

}  // namespace

float Apply(Ease ease, float t) {
    if (ease == Ease::Linear) return t;
    // Linear is 0 and has no row. OutBack is 26, so its index is 25: row 8, form 1, which is 1 -
    // Back(1 - t).
    const int index = int(ease) - 1;
    const Family& family = families[index / 3];
    switch (index % 3) {
        case 0: return family.in(t);
        case 1: return 1 - family.in(1 - t);
        default: return t < 0.5f ? family.inOfBoth(t * 2) / 2 : 1 - family.inOfBoth(2 - t * 2) / 2;
    }
}

}  // namespace Engine
