// Whatever can be drawn by weight: batch groups, trigger groups, skill cards, gems.
#pragma once
#include <concepts>
#include <cstdint>

namespace KRConfig {

template <class T>
concept IWeightable = requires(const T& item) {
    { item.GetWeight() } -> std::convertible_to<int32_t>;
};

}  // namespace KRConfig
