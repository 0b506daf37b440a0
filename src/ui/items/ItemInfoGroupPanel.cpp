/*
 * Fills one reward panel from an ItemViewInfo; the label joins name, beforeCount and count.
 */
#include "ui/items/ItemInfoGroupPanel.hpp"

#include "foundation/helpers/ResourceManager.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(ItemInfoGroupPanel, Component)

void ItemInfoGroupPanel::Init(const ItemViewInfo& info, std::string_view beforeCount) {
    icon->overrideSprite =
        info.spriteFullPath.empty() ? ResourceManager::LoadCacheSprite(info.spritePath, info.spriteName) : ResourceManager::LoadCacheSprite(info.spriteFullPath);
    nameLabel->text = Format("{0}{1}x{2}", TextLocalization::GetLocalization(info.nameKey), beforeCount, info.count);
    // Other rewards pass 0 instead of skipping the call, so a panel used again doesn't keep the
    // stars of earlier equipment.
    if (starGroup && star) UIUtil::DisplayItems(*starGroup, *star, info.isEquip() ? info.rating : 0);
}

}  // namespace Kestrune::UI
