/*
 * Resets battle snapshots to their defaults while keeping isChanged.
 */
#include "playerdata/records/BattlePrstData.hpp"

namespace Kestrune::Data {

void BattlingPrstData::Clear() {
    const bool waitsToBeStored = isChanged;
    *this = {};
    isChanged = waitsToBeStored;
}

void InfBattlingPrstData::Clear() {
    BattlingPrstData::Clear();
    // The base's assignment covers only its own members, so these lists are emptied here.
    equipPool.clear();
    entryEquipPool.clear();
    usedEquips.clear();
}

}  // namespace Kestrune::Data
