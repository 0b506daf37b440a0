// Draws by weight, and sums that are dealt out in whole numbers.
#pragma once
#include <algorithm>
#include <cstdint>
#include <vector>

#include "config/Names.hpp"
#include "config/tables/IWeightable.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/Random.hpp"

namespace Kestrune {

class MathUtil {
public:
    // Gives an index; -1 if nothing can be drawn. items: rows, or pointers to rows.
    template <class Items>
    static int32_t RandomWithWeight(const Items& items) {
        const auto weightOf = [](const auto& item) -> int64_t {
            if constexpr (IWeightable<std::remove_cvref_t<decltype(item)>>) return item.GetWeight();
            else return item->GetWeight();
        };
        int64_t sum = 0;
        for (const auto& item : items) sum += std::max<int64_t>(0, weightOf(item));
        if (sum == 0) return -1;
        int64_t left = Random::RangeInclusive(1, ClampToInt(sum));
        int32_t index = 0;
        for (const auto& item : items) {
            const int64_t weight = std::max<int64_t>(0, weightOf(item));
            if (weight >= left) return index;
            left -= weight;
            ++index;
        }
        return -1;
    }

    // For bare numbers: weights of 0 and below count as 1. One number is taken without a draw; 0 for an empty list.
    static int32_t RandomWithWeight(std::vector<int32_t>& weights);

    // Shares of a total in proportion to the weights; what is left over goes to the heaviest, one each.
    static std::vector<int32_t> DistributeToInt(int32_t total, const std::vector<int32_t>& weights);

    // Makes `target` hold what `from` holds, and appends to the other lists what was removed and added.
    template <class T>
    static void ReplaceList(std::vector<T>& target, const std::vector<T>& from, std::vector<T>& removed, std::vector<T>& added) {
        const auto has = [](const std::vector<T>& list, const T& item) { return std::find(list.begin(), list.end(), item) != list.end(); };
        for (size_t i = target.size(); i-- > 0;) {
            if (has(from, target[i])) continue;
            removed.push_back(target[i]);
            target.erase(target.begin() + std::ptrdiff_t(i));
        }
        for (const T& item : from) {
            if (has(target, item)) continue;
            added.push_back(item);
            target.push_back(item);
        }
    }
};

}  // namespace Kestrune
