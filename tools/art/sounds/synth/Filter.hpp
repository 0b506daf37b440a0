// Filters for single channels. All of them keep their state between two calls.
#pragma once
#include <algorithm>
#include <cmath>
#include <numbers>

#include "Sound.hpp"

namespace Art {

// Cuts away what is above (Low) or below (High) a frequency, 12 dB an octave, with a resonance there.
class Filter {
public:
    void Set(float frequency, float resonance) {
        float g = std::tan(std::numbers::pi_v<float> * std::clamp(frequency, 10.f, 0.45f * kSampleRate) / kSampleRate);
        k_ = 1.42f - 1.3f * resonance;
        a1_ = 1 / (1 + g * (g + k_));
        a2_ = g * a1_;
        a3_ = g * a2_;
    }
    float Low(float input) { return Step(input).low; }
    float Middle(float input) { return k_ * Step(input).band; }  // only what lies around the frequency, there as loud as before
    float High(float input) {
        Bands bands = Step(input);
        return input - k_ * bands.band - bands.low;
    }

private:
    struct Bands {
        float band, low;
    };
    Bands Step(float input) {
        float v3 = input - memory2_;
        float band = a1_ * memory1_ + a2_ * v3;
        float low = memory2_ + a2_ * memory1_ + a3_ * v3;
        memory1_ = 2 * band - memory1_;
        memory2_ = 2 * low - memory2_;
        return {band, low};
    }

    float k_ = 1.42f, a1_ = 1, a2_ = 0, a3_ = 0;
    float memory1_ = 0, memory2_ = 0;
};

}  // namespace Art
