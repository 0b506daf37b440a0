/*
 * Fills a bubble with item rows, sizes it to them, places it over a point and fades it by its
 * height on the screen. The rows are reused from call to call. StandOn and UpdateAlpha work on
 * positions measured from the middle of the screen, and have to be called again when the map
 * moves.
 */
#include "app/screens/battle/levels/HiddenLevelTips.hpp"

#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/BaseConfig.hpp"
#include "engine/ui/Canvas.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune::UI {

COMPONENT(HiddenItemInfo, Component)
COMPONENT(HiddenLevelTips, Component)

void HiddenItemInfo::SetInfo(std::string_view iconRes, std::string_view nameKey) {
    icon->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_BATTLING, iconRes);
    text->text = TextLocalization::GetLocalization(nameKey);
}

void HiddenLevelTips::RefreshItemGroup(const std::vector<int32_t>& itemIds) {
    // The template serves as the first row, so clones are made only from the second on.
    if (itemList.empty()) itemList.push_back(groupItemTrans);
    while (itemList.size() < itemIds.size()) itemList.emplace_back(&Clone(*groupItemTrans, &verticalLayoutGroup->transform()));
    for (size_t i = 0; i < itemList.size(); ++i) {
        const ItemDef* item = i < itemIds.size() ? DataManager::Instance().GetItemDef(itemIds[i]) : nullptr;
        itemList[i]->object().SetActive(item != nullptr);
        if (item) itemList[i]->SetInfo(item->iconRes, item->nameKey);
    }
    const float rows = float(itemIds.size()), row = groupItemTrans->transform().asRect()->rect().size().y;
    // One gap fewer than rows: three rows of 40 with spacing 10 take 140. The max keeps an empty
    // list at 0 instead of minus one gap.
    const float content = rows * row + std::max(rows - 1, 0.0f) * verticalLayoutGroup->spacing;
    RectTransform& bubble = *transform().asRect();
    bubble.SetSizeDelta({bubble.sizeDelta().x, content + topRectTrans->rect().size().y + contentRectTrans->offsetMin().y});
}

void HiddenLevelTips::StandOn(Vector3 place) {
    constexpr float edge = 16;
    // On a canvas 1080 wide a bubble of 400 reaches 324. For a place at 400 the bubble stops at
    // 324, while the tail still goes to 400.
    const float reach = (Canvas::size().x - transform().asRect()->rect().size().x) / 2 - edge;
    const float x = std::clamp(place.x, -reach, reach);
    transform().SetPosition({x, place.y, place.z});
    tail->SetPosition({place.x, tail->position().y, place.z});
}

void HiddenLevelTips::UpdateAlpha() {
    const auto height = [](const Transform& point) { return point.position().y / Canvas::size().y + 0.5f; };
    // The larger excess counts, and it is negative between the limits, where alpha stays 1. With
    // the defaults a top point at 0.85 is 0.05 beyond, which gives 0.75.
    const float beyond = std::max(height(*topPoint) - topYStartAlpha, bottomYStartAlpha - height(*bottomPoint));
    Get<CanvasGroup>()->alpha = std::clamp(1 - beyond / alphaDis * alphaSpeed, 0.0f, 1.0f);
}

}  // namespace Kestrune::UI
