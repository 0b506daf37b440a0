/*
 * Fills a list row from the CompEntity in its ListItem. OnCommitData draws the whole row, while a
 * changed property redraws only the marks. Both go through UpdateMarks, which calls the two
 * virtual methods that derived rows override. An item without an entity leaves picture and marks
 * as they are.
 */
#include "ui/items/EquipCompItemView.hpp"

#include "config/GameConst.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(EquipCompItemView, UIListItemViewBase)

void EquipCompItemView::OnCommitData(ListItem& item) {
    UIListItemViewBase::OnCommitData(item);
    const auto* entity = item.CustomObjectAs<const EquipData::CompEntity*>();
    if (!entity) return;
    UIUtil::DisplayEquip(*entity, *m_IconImage, *m_LvText, m_StarGroup->transform(), *m_StarSymbolTmpl);
    if (m_TypeSymbol) m_TypeSymbol->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_EQUIP_COMP, EquipExtension::GetTypeRes(*entity));
    UpdateMarks();
}

void EquipCompItemView::OnDataPropertyChanged(std::string_view) { UpdateMarks(); }

void EquipCompItemView::UpdateMarks() {
    const auto* entity = Data() ? Data()->CustomObjectAs<const EquipData::CompEntity*>() : nullptr;
    if (!entity) return;
    UpdateUpdDisplay(*entity);
    UpdateStateDisplay(*entity);
}

// Sets the plain look outright, so that a row used again doesn't keep the fading or the symbol of
// another item.
void EquipCompItemView::UpdateStateDisplay(const EquipData::CompEntity&) {
    if (m_UpperSymbol) m_UpperSymbol->SetEnabled(false);
    m_StarGroup->alpha = 1;
    m_IconImage->SetAlpha(1);
}

void EquipCompItemView::ShowArrow(bool on) {
    if (m_UpdSymbol) m_UpdSymbol->SetEnabled(on);
    if (m_UpdSymbolChild) m_UpdSymbolChild->SetEnabled(on);
}

}  // namespace Kestrune::UI
