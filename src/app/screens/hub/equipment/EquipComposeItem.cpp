/*
 * Draws what the merge screen has noted on a piece: whether it is in use, one sign over a faded
 * icon for locked or selected, and an arrow if it can be merged.
 */
#include "app/screens/hub/equipment/EquipComposeItem.hpp"

#include "config/DataManager.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune::UI {

COMPONENT(EquipComposeItem, EquipCompItemView)

void EquipComposeItem::UpdateStateDisplay(const EquipData::CompEntity& entity) {
    EquipCompItemView::UpdateStateDisplay(entity);
    usedSign->SetActive(DataManager::Instance().userDataProxy().IsUsedEquipEntity(entity));
    // Locked wins if both flags are set, as both share one symbol.
    if (entity.locked) ShowSign(m_LockSprite);
    else if (entity.selected) ShowSign(m_SelectionSprite);
}

void EquipComposeItem::ShowSign(const std::shared_ptr<const Sprite>& sign) {
    constexpr float faded = 0.3f;
    m_StarGroup->alpha = faded;
    m_IconImage->SetAlpha(faded);
    if (!m_UpperSymbol) return;
    m_UpperSymbol->SetEnabled(true);
    m_UpperSymbol->sprite = sign;
    m_UpperSymbol->SetNativeSize();
}

void EquipComposeItem::UpdateUpdDisplay(const EquipData::CompEntity& entity) { ShowArrow(entity.composed); }

}  // namespace Kestrune::UI
