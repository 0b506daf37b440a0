// The draw of the drop and chest tables.
#pragma once
#include <algorithm>
#include <cstdint>
#include <span>

#include "config/tables/IWeightable.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/Random.hpp"

namespace KRConfig {

// Draws a row by its weight; null if none has one.
template <IWeightable Row>
const Row* PickByWeight(std::span<const Row* const> rows) {
    const auto weightOf = [](const Row* row) { return int64_t(std::max(0, row->GetWeight())); };
    int64_t total = 0;
    for (const Row* row : rows) total += weightOf(row);
    if (total == 0) return nullptr;

    // The highest number becomes 0 and so stands for the first row that can be drawn.
    const int64_t drawn = Engine::Random::RangeInclusive(1, Engine::ClampToInt(total)) % total;
    int64_t sum = 0;
    return *std::find_if(rows.begin(), rows.end(), [&](const Row* row) { return drawn < (sum += weightOf(row)); });
}

}  // namespace KRConfig
