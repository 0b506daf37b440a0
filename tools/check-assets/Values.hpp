// Small questions that several checks ask.
#pragma once
#include <algorithm>
#include <set>
#include <span>

#include "Tables.hpp"
#include "engine/core/Find.hpp"

namespace Check {

inline bool HasItemOfType(const Tables& tables, ItemType type) {
    return std::any_of(tables.items.begin(), tables.items.end(), [type](const ItemDef& item) { return item.type == type; });
}

// Prices can be paid and rewards granted: every type has an item, and there is something of it.
inline bool AreRealItems(const Tables& tables, std::span<const ItemBundle> bundles) {
    return std::all_of(bundles.begin(), bundles.end(), [&](const ItemBundle& bundle) { return bundle.itemCount > 0 && HasItemOfType(tables, bundle.itemType); });
}

inline bool IsRealReward(const Tables& tables, const ItemRewardConf& reward) {
    if (reward.equipId > 0) return tables.equipment.Find(reward.equipId) && reward.equipCount > 0;
    if (reward.fighterId > 0) return tables.fighters.Find(reward.fighterId);
    return reward.itemCount > 0 && (reward.itemId > 0 ? tables.items.Find(reward.itemId) != nullptr : HasItemOfType(tables, reward.itemType));
}

// 1, 2, 3... without a gap.
bool CountsFromOne(const auto& rows, auto member) {
    int64_t expected = 0;
    return std::all_of(rows.begin(), rows.end(), [&](const auto& row) { return int64_t(row.*member) == ++expected; });
}

}  // namespace Check
