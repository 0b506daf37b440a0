#include "ui/items/PlaceItemView.hpp"

#include "playerdata/growth/EquipExtension.hpp"
#include "ui/items/CellIcon.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

void PlaceItemView::Show(const EquipData::CompEntity* entity) const {
    lvText->object().parent()->SetActive(entity != nullptr);
    starGruop->object().SetActive(entity != nullptr);
    icon->SetAlpha(entity ? 1 : 0);
    if (PlusImg) PlusImg->SetAlpha(entity ? 0 : 1);
    if (!entity) return ShowUpgradeable(false);
    int32_t level = 0, topLevel = 0;
    EquipExtension::GetLevelInRating(*entity, level, topLevel);
    lvText->text = std::to_string(level);
    CellIcon::OfEquip(*entity).ShowIn(icon.get());
    UIUtil::DisplayRatingItems(*starGruop, *starImageTmpl, EquipExtension::GetRating(*entity));
}

void PlaceItemView::ShowUpgradeable(bool upgradeable) const {
    if (updableFlag) updableFlag->SetEnabled(upgradeable);
    if (updableFlagChild) updableFlagChild->SetEnabled(upgradeable);
}

}  // namespace Kestrune::UI
