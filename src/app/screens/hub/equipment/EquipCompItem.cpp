/*
 * Shows the arrow according to the piece's upgradeable mark, which is worked out elsewhere.
 */
#include "app/screens/hub/equipment/EquipCompItem.hpp"

namespace Kestrune::UI {

COMPONENT(EquipCompItem, EquipCompItemView)

void EquipCompItem::UpdateUpdDisplay(const EquipData::CompEntity& entity) { ShowArrow(entity.upgradeable); }

}  // namespace Kestrune::UI
