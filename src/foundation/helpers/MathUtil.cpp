/*
 * Picks an index by weighted chance, and deals a total out in whole shares: rounded down first,
 * then the rest one by one, heaviest first.
 */
#include "foundation/helpers/MathUtil.hpp"

#include <numeric>

namespace Kestrune {

int32_t MathUtil::RandomWithWeight(std::vector<int32_t>& weights) {
    if (weights.size() < 2) return 0;
    // The raised weights stay in the caller's list.
    for (int32_t& weight : weights)
        if (weight <= 0) weight = 1;
    int64_t left = Random::RangeInclusive(1, ClampToInt(std::accumulate(weights.begin(), weights.end(), int64_t(0))));
    for (size_t i = 0; i < weights.size(); ++i) {
        // With weights 2, 3, 5 a draw of 4 leaves 2 after the first and stops at index 1; so do 3
        // and 5.
        if (weights[i] >= left) return int32_t(i);
        left -= weights[i];
    }
    return 0;
}

std::vector<int32_t> MathUtil::DistributeToInt(int32_t total, const std::vector<int32_t>& weights) {
    std::vector<int32_t> shares(weights.size(), 0);
    const int64_t sum = std::accumulate(weights.begin(), weights.end(), int64_t(0));
    if (sum <= 0) return shares;

    int64_t left = total;
    // Multiplied in 64 bits, then cut: 10 over 3, 3, 1 gives 4, 4, 1, and the 1 left goes to one
    // of the two 3s.
    for (size_t i = 0; i < weights.size(); ++i) left -= shares[i] = int32_t(int64_t(total) * weights[i] / sum);

    // Chance decides among equal weights.
    std::vector<size_t> heaviestFirst(weights.size());
    std::iota(heaviestFirst.begin(), heaviestFirst.end(), size_t(0));
    for (size_t i = heaviestFirst.size(); i > 1; --i) std::swap(heaviestFirst[i - 1], heaviestFirst[size_t(Random::Range(0, int32_t(i)))]);
    std::sort(heaviestFirst.begin(), heaviestFirst.end(), [&weights](size_t a, size_t b) { return weights[a] > weights[b]; });
    for (int64_t i = 0; i < left; ++i) ++shares[heaviestFirst[size_t(i) % heaviestFirst.size()]];
    return shares;
}

}  // namespace Kestrune
