// The figures of a settled battle: shares that count up, and the experience that fills the player's bar, level by level.
// A clip moves the figures through an AnimatableComponent.
#pragma once
#include <vector>

#include "app/screens/battle/settle/UICommon.hpp"
#include "engine/ui/Slider.hpp"
#include "engine/ui/Text.hpp"
#include "foundation/components/AnimatableComponent.hpp"

namespace Kestrune::UI {

using ExpSettleItems = std::vector<UICommon::ExpSettleItem>;

// The way from one level and its experience to another, one stretch for each level. requiredExp: what a full level takes.
struct LevelPoint {
    int32_t level;
    int64_t exp;
};
ExpSettleItems CalcExpSettleItems(LevelPoint from, LevelPoint to, const std::function<int64_t(int32_t level)>& requiredExp);

class BattleSummaryInfo : public Component {
public:
    void SetContent(std::vector<UICommon::BattleSettleItem> items, ExpSettleItems exp);
    void ApplyAnimProperties(const AnimatableComponent& values);
    void SetExpProcess(float progress);  // over all levels; 0 and 1 change nothing
    void FinishExp();

private:
    void ShowExp(const UICommon::ExpSettleItem& stretch, float share);  // of the stretch

    std::vector<Ref<Text>> requirementContentTL;
    std::vector<Ref<Slider>> requirementS;
    Ref<Text> playerLevelText, playerExpText;
    Ref<Slider> playerExpSlider;
    std::string expFmtStr = "{0}/{1}";
    FIELDS(requirementContentTL, requirementS, playerLevelText, playerExpText, playerExpSlider, expFmtStr)

    std::vector<UICommon::BattleSettleItem> settleItems;
    ExpSettleItems expSettleItems;
};

}  // namespace Kestrune::UI
