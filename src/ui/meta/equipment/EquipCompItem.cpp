/*
 * Chooses between two hints on an equipment item, a red dot or an arrow, so that they never show
 * together.
 */
#include "ui/meta/equipment/EquipCompItem.hpp"

#include "config/DataManager.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune::UI {

COMPONENT(EquipCompItem, EquipCompItemView)

void EquipCompItem::UpdateUpdDisplay(const EquipData::CompEntity& entity) {
    const DataManager& data = DataManager::Instance();
    const bool isWanted = data.HasUserDataProxy() && data.userDataProxy().FitsEmptyPlace(entity);  // the gallery has no player
    redDot->SetActive(isWanted);
    // The dot wins: an upgradeable item that also fits an empty place gets no arrow.
    ShowArrow(entity.upgradeable && !isWanted);
}

}  // namespace Kestrune::UI
