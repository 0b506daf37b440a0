#include "stage/managers/ItemManager.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

COMPONENT(ItemManager, Component)

void ItemManager::SetLimits(float min, float max) { /* NOT BUILT YET */
    throw std::logic_error("ItemManager::SetLimits");
}
void ItemManager::SetTarget(Transform* target, float range) { /* NOT BUILT YET */
    throw std::logic_error("ItemManager::SetTarget");
}
void ItemManager::Drop(const std::vector<ItemDropBundle>& drops, Vector3 position) { /* NOT BUILT YET */
    throw std::logic_error("ItemManager::Drop");
}
BattleItem* ItemManager::AddItemUnit(const ItemDropBundle& bundle) { /* NOT BUILT YET */
    throw std::logic_error("ItemManager::AddItemUnit");
}
void ItemManager::UpdateState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("ItemManager::UpdateState");
}
void ItemManager::RemoveItem(BattleItem* item) { /* NOT BUILT YET */
    throw std::logic_error("ItemManager::RemoveItem");
}
void ItemManager::Clear() { /* NOT BUILT YET */
    throw std::logic_error("ItemManager::Clear");
}
void ItemManager::CheckItem() { /* NOT BUILT YET */
    throw std::logic_error("ItemManager::CheckItem");
}
Vector3 ItemManager::ScatterPoint(Vector3 position) const { /* NOT BUILT YET */
    throw std::logic_error("ItemManager::ScatterPoint");
}

}  // namespace Kestrune
