// One of the seven days: still to come, to be collected now, or collected.
#pragma once
#include "config/tables/SevenDaysLoginConfig.hpp"
#include "engine/ui/Text.hpp"
#include "ui/items/ItemInfoGroupPanel.hpp"

namespace Kestrune {

class SevenDaysRewardCell : public Component {
public:
    enum class CellState { Normal, Selected, Cleared };

    void Refresh(const SevenDaysDef& day, const ItemViewInfo& reward, CellState state);

private:
    Ref<Text> titleLabel;
    Ref<ItemInfoGroupPanel> rewardInfo;
    Ref<SceneObject> clearIcon, normalFrame, selectedFrame, clearedFrame;
    FIELDS(titleLabel, rewardInfo, clearIcon, normalFrame, selectedFrame, clearedFrame)
};

}  // namespace Kestrune
