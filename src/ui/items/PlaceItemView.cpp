/*
 * Switches a place between a piece and its empty look, by turning parts off or making them
 * transparent.
 */
#include "ui/items/PlaceItemView.hpp"

#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

void PlaceItemView::Show(const EquipData::CompEntity* entity) const {
    lvText->object().parent()->SetActive(entity != nullptr);
    starGruop->object().SetActive(entity != nullptr);
    icon->SetAlpha(entity ? 1 : 0);
    if (PlusImg) PlusImg->SetAlpha(entity ? 0 : 1);
    // An empty place loses its upgrade mark here; for a filled one the caller decides through
    // ShowUpgradeable.
    if (!entity) return ShowUpgradeable(false);
    UIUtil::DisplayEquip(*entity, *icon, *lvText, *starGruop, *starImageTmpl);
}

void PlaceItemView::ShowUpgradeable(bool upgradeable) const {
    if (updableFlag) updableFlag->SetEnabled(upgradeable);
    if (updableFlagChild) updableFlagChild->SetEnabled(upgradeable);
}

}  // namespace Kestrune::UI
