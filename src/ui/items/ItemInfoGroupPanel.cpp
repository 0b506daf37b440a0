#include "ui/items/ItemInfoGroupPanel.hpp"

#include "foundation/helpers/ResourceManager.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(ItemInfoGroupPanel, Component)

void ItemInfoGroupPanel::Init(const ItemViewInfo& info) {
    icon->overrideSprite =
        info.spriteFullPath.empty() ? ResourceManager::LoadCacheSprite(info.spritePath, info.spriteName) : ResourceManager::LoadCacheSprite(info.spriteFullPath);
    nameLabel->text = Format("{0}x{1}", TextLocalization::GetLocalization(info.nameKey), info.count);
    if (starGroup && star) UIUtil::DisplayItems(*starGroup, *star, info.isEquip() ? info.rating : 0);
}

}  // namespace Kestrune::UI
