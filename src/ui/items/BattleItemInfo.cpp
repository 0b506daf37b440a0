/*
 * Fills one reward cell with a picture, a count and, for a gem, its stars. One SetData picks the
 * picture by the kind of reward through CellIcon, the other loads a sprite by sheet and name. Both
 * end in ShowStars and ShowCount, which skip what the template doesn't have.
 */
#include "ui/items/BattleItemInfo.hpp"

#include "config/DataManager.hpp"
#include "config/tables/GemConfig.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "ui/items/CellIcon.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(BattleItemInfo, Component)

void BattleItemInfo::SetData(int32_t aType, int32_t aCount, SuperiorItemType kind) {
    const bool isGem = kind == SuperiorItemType::Gem;
    if (kind == SuperiorItemType::Item) CellIcon::OfItem(ItemType(aType)).ShowIn(iconImg.get());
    if (kind == SuperiorItemType::Equip) CellIcon::OfEquip(aType).ShowIn(iconImg.get());
    if (isGem) CellIcon::OfGem(aType).ShowIn(iconImg.get());
    // Other kinds pass null, so a cell that showed a gem before hides its stars when it is filled
    // again.
    ShowStars(isGem ? DataManager::Instance().gemConfig->GetGemDefById(aType) : nullptr);
    ShowCount(aCount);
}

void BattleItemInfo::SetData(std::string_view path, std::string_view name, int32_t aCount) {
    if (iconImg) iconImg->overrideSprite = ResourceManager::LoadCacheSprite(path, name);
    ShowStars(nullptr);
    ShowCount(aCount);
}

void BattleItemInfo::ShowStars(const GemData::GemDef* gem) {
    if (!starGroup || !starImage) return;
    starGroup->object().SetActive(gem != nullptr);
    if (gem) UIUtil::DisplayRatingItems(*starGroup, *starImage, gem->level);
}

void BattleItemInfo::ShowCount(int32_t count) {
    if (countTex) countTex->SetDynamic(std::to_string(count));
}

}  // namespace Kestrune::UI
