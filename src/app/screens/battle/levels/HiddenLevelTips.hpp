// The bubble over a hidden stage that tells what the stage may drop. It moves with the map, and fades near the screen's ends.
#pragma once
#include <vector>

#include "config/Names.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/LayoutGroup.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune::UI {

class HiddenItemInfo : public Component {
public:
    static constexpr bool needsRect = true;

    void SetInfo(std::string_view iconRes, std::string_view nameKey);

private:
    Ref<Image> icon;
    Ref<Text> text;
    FIELDS(icon, text)
};

class HiddenLevelTips : public Component {
public:
    static constexpr bool needsRect = true;

    void RefreshItemGroup(const std::vector<int32_t>& itemIds);
    void StandOn(Vector3 place);  // the bubble stays on the screen, and its tail points at the place
    void UpdateAlpha();

private:
    Ref<VerticalLayoutGroup> verticalLayoutGroup;
    Ref<RectTransform> contentRectTrans, topRectTrans;
    Ref<HiddenItemInfo> groupItemTrans;
    Ref<Transform> topPoint, bottomPoint, tail;
    float alphaSpeed = 1, alphaDis = 0.2f;
    float topYStartAlpha = 0.8f, bottomYStartAlpha = 0.3f;  // of the screen's height
    FIELDS(verticalLayoutGroup, contentRectTrans, topRectTrans, groupItemTrans, topPoint, bottomPoint, tail, alphaSpeed, alphaDis, topYStartAlpha, bottomYStartAlpha)

    std::vector<Ref<HiddenItemInfo>> itemList;
};

}  // namespace Kestrune::UI
