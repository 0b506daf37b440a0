// Random numbers that are the same in every run.
#pragma once
#include <cstdint>

namespace Art {

class Random {
public:
    explicit Random(uint32_t seed) : state_(seed * 2654435769u | 1) {}

    float Between(float low, float high) {
        state_ ^= state_ << 13;
        state_ ^= state_ >> 17;
        state_ ^= state_ << 5;
        return low + (high - low) * (float(state_ >> 8) / 16777216.f);
    }

private:
    uint32_t state_;
};

}  // namespace Art
