/*
 * Draws a fighter's cell from the entity the item points to. A commit and a property notice take
 * the same path and redraw everything but the selection, which has its own two handlers.
 */
#include "app/screens/hub/fighters/FighterItemView.hpp"

#include "app/screens/hub/fighters/FighterDisplay.hpp"
#include "ui/items/CellIcon.hpp"

namespace Kestrune::UI {

COMPONENT(FighterItemView, UIListItemViewBase)

void FighterItemView::OnCommitData(ListItem& item) {
    UIListItemViewBase::OnCommitData(item);
    RefreshData();
}

void FighterItemView::RefreshData() {
    const auto& fighter = *Data()->CustomObjectAs<const UnitData::FighterEntity*>();
    const std::vector<AttributeLevel>& levels = fighter.def->attrLevels;
    CellIcon::OfFighter(fighter.def->id).ShowIn(m_FighterIcon.get());
    // back() must not be called on an empty vector; LevelText() accepts null instead.
    m_LvText->text = FighterDisplay::LevelText(fighter.level, levels.empty() ? nullptr : &levels.back());
    // Null takes the grey off again when the fighter becomes owned.
    m_Bg->material = m_FighterIcon->material = fighter.owned ? nullptr : m_GrayMat;
    m_LockImg->SetEnabled(!fighter.owned);
    m_LvImg->SetActive(fighter.upgradable || fighter.starUpgradable);
}

}  // namespace Kestrune::UI
