/*
 * Fills an item display from an id and a kind, or straight from a sprite's path and name. The kind
 * decides in which table the id is looked up and from which atlas the icon comes. Images and texts
 * that aren't set are left out.
 */
#include "ui/framework/widgets/BattleItemInfo.hpp"

#include "config/BaseConfig.hpp"
#include "config/DataManager.hpp"
#include "config/EquipConfig.hpp"
#include "config/GameConst.hpp"
#include "config/GemConfig.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "ui/framework/widgets/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(BattleItemInfo, Component)

void BattleItemInfo::SetData(int32_t aType, int32_t aCount, SuperiorItemType kind) {
    const DataManager& data = DataManager::Instance();
    // Off first, so that the stars of an earlier gem don't stay on an item or equip.
    if (starGroup) starGroup->object().SetActive(false);
    if (const ItemDef* item = kind == SuperiorItemType::Item ? data.GetItemDef(ItemType(aType)) : nullptr) ShowIcon(GameConst::UI_SPRITE_ATLAS_BATTLING, item->iconRes);
    if (const EquipData::CompDef* equip = kind == SuperiorItemType::Equip ? data.equipConfig->GetCompDef(aType) : nullptr)
        ShowIcon(GameConst::UI_SPRITE_ATLAS_EQUIP_COMP, equip->iconRes);
    if (const GemData::GemDef* gem = kind == SuperiorItemType::Gem ? data.gemConfig->GetGemDefById(aType) : nullptr) {
        ShowIcon(GameConst::UI_SPRITE_ATLAS_GEMS, gem->iconRes);
        if (starGroup && starImage) {
            starGroup->object().SetActive(true);
            UIUtil::DisplayRatingItems(*starGroup, *starImage, gem->level);
        }
    }
    // Written even if the id isn't found; the icon then stays as it was.
    ShowCount(aCount);
}

// Looks nothing up and leaves the star group as it is.
void BattleItemInfo::SetData(std::string_view path, std::string_view name, int32_t aCount) {
    ShowIcon(path, name);
    ShowCount(aCount);
}

void BattleItemInfo::ShowIcon(std::string_view path, std::string_view name) {
    if (iconImg) iconImg->overrideSprite = ResourceManager::LoadCacheSprite(path, name);
}

void BattleItemInfo::ShowCount(int32_t count) {
    if (countTex) countTex->SetDynamic(std::to_string(count));
}

}  // namespace Kestrune::UI
