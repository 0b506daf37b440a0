#include "app/screens/hub/equipment/EquipCompItem.hpp"

#include <algorithm>

#include "config/DataManager.hpp"
#include "config/tables/EquipConfig.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune::UI {

COMPONENT(EquipCompItem, EquipCompItemView)

// Than a piece in one of the places that it fits.
static bool IsBetterThanUsed(const EquipData::CompEntity& entity, const IUserDataProxy& player) {
    const EquipConfig& places = *DataManager::Instance().equipConfig;
    return std::ranges::any_of(places.placeDefDic, [&](const auto& place) {
        const auto used = player.GetUsedEquipEntity(EquipData::PlaceId(place.first));
        return used && places.GetPlaceCanEquipped(place.first, entity) && entity.level > used->level;
    });
}

// Marks only what is worth a look: what would fill an empty place, and what is better than the piece in use.
void EquipCompItem::UpdateUpdDisplay(const EquipData::CompEntity& entity) {
    const DataManager& data = DataManager::Instance();
    if (!data.HasUserDataProxy()) return;  // the gallery has no player
    const bool isWanted = data.userDataProxy().FitsEmptyPlace(entity);
    redDot->SetActive(isWanted);
    ShowArrow(entity.upgradeable && !isWanted && IsBetterThanUsed(entity, data.userDataProxy()));
}

}  // namespace Kestrune::UI
