/*
 * Turns the animation's progress into the figures of the settlement. CalcExpSettleItems cuts the
 * gained experience into one stretch per level and weighs them; SetContent stores them and shows
 * the start, SetExpProcess finds the stretch for a progress value, and FinishExp shows the end.
 */
#include "app/screens/battle/settle/BattleSummaryInfo.hpp"

#include <cmath>

#include "engine/core/Format.hpp"

namespace Kestrune::UI {

COMPONENT(BattleSummaryInfo, Component)

static float ShareOf(const UICommon::ExpSettleItem& stretch) { return stretch.fullExp > 0 ? float(stretch.expTo - stretch.expFrom) / float(stretch.fullExp) : 0; }

// From level 3 with 50 of 100 to level 5 with 30 of 300, where level 4 takes 200: the stretches
// fill 0.5, 1 and 0.1 of a bar, 1.6 in all, so their weights are 0.3125, 0.625 and 0.0625.
ExpSettleItems CalcExpSettleItems(LevelPoint from, LevelPoint to, const std::function<int64_t(int32_t)>& requiredExp) {
    ExpSettleItems stretches;
    for (int64_t full; from.level < to.level && (full = requiredExp(from.level)) > 0; from = {from.level + 1, 0})  // up to the last level in the table
        stretches.push_back({from.level, 0, from.exp, full, full});
    stretches.push_back({to.level, 0, from.level == to.level ? from.exp : 0, to.exp, requiredExp(to.level)});
    float sum = 0;
    for (const UICommon::ExpSettleItem& stretch : stretches) sum += ShareOf(stretch);
    // Without any gain the sum is 0 and so are the weights; SetExpProcess then shows nothing new.
    for (UICommon::ExpSettleItem& stretch : stretches) stretch.weight = ShareOf(stretch) / (sum > 0 ? sum : 1);
    return stretches;
}

void BattleSummaryInfo::SetContent(std::vector<UICommon::BattleSettleItem> items, ExpSettleItems exp) {
    settleItems = std::move(items);
    expSettleItems = std::move(exp);
    for (size_t i = 0; i < std::min(settleItems.size(), requirementContentTL.size()); ++i) requirementContentTL[i]->text = "0%";
    for (size_t i = 0; i < std::min(settleItems.size(), requirementS.size()); ++i) requirementS[i]->SetValue(settleItems[i].pctValue);
    if (!expSettleItems.empty()) ShowExp(expSettleItems.front(), 0);
}

void BattleSummaryInfo::ApplyAnimProperties(const AnimatableComponent& values) {
    // At most three, since the fourth component of valobjX drives the experience.
    for (size_t i = 0; i < std::min({settleItems.size(), requirementContentTL.size(), size_t(3)}); ++i)
        requirementContentTL[i]->text = Format("{0:P}", settleItems[i].pctValue * values.valobjX[int(i)]);
    SetExpProcess(values.valobjX.w);
}

// The last step of the animation lies a little before the end.
void BattleSummaryInfo::FinishExp() {
    if (!expSettleItems.empty()) ShowExp(expSettleItems.back(), 1);
}

void BattleSummaryInfo::SetExpProcess(float progress) {
    if (progress <= 0 || progress > 1 - 1e-6f) return;
    float begin = 0;
    for (const UICommon::ExpSettleItem& stretch : expSettleItems) {
        // With the weights 0.3125 and 0.625, progress 0.5 lies (0.5 - 0.3125) / 0.625 = 0.3 into
        // the second stretch.
        if (stretch.weight > 0 && progress <= begin + stretch.weight) return ShowExp(stretch, (progress - begin) / stretch.weight);
        begin += stretch.weight;
    }
}

void BattleSummaryInfo::ShowExp(const UICommon::ExpSettleItem& stretch, float share) {
    const double exp = double(stretch.expFrom) + double(share) * double(stretch.expTo - stretch.expFrom);
    playerExpSlider->SetValue(stretch.fullExp > 0 ? float(exp / double(stretch.fullExp)) : 0);
    playerExpText->text = Format(expFmtStr, int64_t(std::nearbyint(exp)), stretch.fullExp);
    playerLevelText->text = std::to_string(stretch.level);
}

}  // namespace Kestrune::UI
