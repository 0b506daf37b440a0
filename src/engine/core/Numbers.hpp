// Conversions and sums that can't overflow: what is too large becomes the largest value, NaN becomes 0.
#pragma once
#include <cmath>
#include <cstdint>
#include <limits>

namespace Engine {

template <class I, class F>
constexpr I SaturatingTrunc(F value) {
    if (!(value == value)) return 0;
    // The first value above the range is a power of two, which a floating-point number holds exactly.
    constexpr F limit = F(uint64_t(1) << (sizeof(I) * 8 - 1));
    if (value >= limit) return std::numeric_limits<I>::max();
    if (value < -limit) return std::numeric_limits<I>::min();
    return I(value);
}

constexpr int32_t TruncToInt(float value) { return SaturatingTrunc<int32_t>(value); }
constexpr int32_t TruncToInt(double value) { return SaturatingTrunc<int32_t>(value); }
constexpr int64_t TruncToLong(float value) { return SaturatingTrunc<int64_t>(value); }
constexpr int64_t TruncToLong(double value) { return SaturatingTrunc<int64_t>(value); }

// Halves go to the even neighbour: 0.5 -> 0, 1.5 -> 2.
inline int32_t RoundToInt(float value) { return TruncToInt(std::nearbyint(value)); }
inline int32_t RoundToInt(double value) { return TruncToInt(std::nearbyint(value)); }
inline int32_t FloorToInt(float value) { return TruncToInt(std::floor(value)); }
inline int32_t CeilToInt(float value) { return TruncToInt(std::ceil(value)); }

constexpr int32_t ClampToInt(int64_t value) {
    if (value > std::numeric_limits<int32_t>::max()) return std::numeric_limits<int32_t>::max();
    if (value < std::numeric_limits<int32_t>::min()) return std::numeric_limits<int32_t>::min();
    return int32_t(value);
}

constexpr int32_t SaturatingAdd(int32_t a, int32_t b) { return ClampToInt(int64_t(a) + b); }

constexpr int64_t SaturatingAdd(int64_t a, int64_t b) {
    int64_t sum = 0;
    if (!__builtin_add_overflow(a, b, &sum)) return sum;
    return a < 0 ? std::numeric_limits<int64_t>::min() : std::numeric_limits<int64_t>::max();
}

}  // namespace Engine
