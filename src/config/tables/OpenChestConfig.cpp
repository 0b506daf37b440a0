/*
 * Works out what a chest opening costs and draws what it yields. The chance rows are indexed by
 * chest once at loading; a draw copies that chest's list, drops the rows still locked by a stage,
 * and picks by weight.
 */
#include "config/tables/OpenChestConfig.hpp"

#include "config/tables/WeightedPick.hpp"
#include "engine/core/Numbers.hpp"

namespace KRConfig {

// With a price of 100, a discount of 20 and a lowest price of 50, two openings in a row give 60,
// and three give 40, raised to 50. The product is taken in 64 bits so that it can't overflow.
ItemBundle OpenChestDef::Price(int32_t continuousOpenCount) const {
    const int64_t discounted = itemConsumed.itemCount - int64_t(continuousOpenCount) * contOpenItemDiscount.itemCount;
    return {itemConsumed.itemType, std::max(Engine::ClampToInt(discounted), itemConsumedLowest.itemCount)};
}

}  // namespace KRConfig

namespace Kestrune::Data {

void OpenChestChanceConfig::FromJson(const TableText& json) {
    ReadRowsById(openChestChanceDic, json, &OpenChestChanceDef::id);
    // The index holds pointers into openChestChanceDic, so it is rebuilt whenever that map is
    // read.
    openChestChanceByChestIDDic.Clear();
    for (const auto& [id, row] : openChestChanceDic) openChestChanceByChestIDDic[row.chestID].push_back(&row);
}

const OpenChestChanceDef* OpenChestChanceConfig::OpenRandomChest(OpenChestType chestId) const {
    std::vector<const OpenChestChanceDef*> rows;
    GetOpenChestChangeDefList(chestId, rows);
    std::erase_if(rows, [this](const OpenChestChanceDef* row) { return row->requirement >= 1 && !(isStageFinished && isStageFinished(row->requirement)); });
    return PickByWeight<OpenChestChanceDef>(rows);
}

void OpenChestChanceConfig::OpenRandomChestMultiple(OpenChestType chestId, int32_t count, std::vector<const OpenChestChanceDef*>& coll) const {
    for (int32_t i = 0; i < count; ++i) coll.push_back(OpenRandomChest(chestId));
}

void OpenChestChanceConfig::GetOpenChestChangeDefList(OpenChestType chestId, std::vector<const OpenChestChanceDef*>& defList) const {
    if (const auto* rows = openChestChanceByChestIDDic.Find(int32_t(chestId))) defList.insert(defList.end(), rows->begin(), rows->end());
}

}  // namespace Kestrune::Data
