/*
 * Fills one day's cell with its title and reward, and switches on the frame that fits its state.
 * Each frame is set on every call, so a cell can go from any state to any other.
 */
#include "app/screens/hub/daily/SevenDaysRewardCell.hpp"

namespace Kestrune {

COMPONENT(SevenDaysRewardCell, Component)

void SevenDaysRewardCell::Refresh(const SevenDaysDef& day, const ItemViewInfo& reward, CellState state) {
    titleLabel->text = TextLocalization::FormatLocalization(day.nameKey, day.day);
    rewardInfo->Init(reward, day.day == 7 ? "\n" : " ");
    normalFrame->SetActive(state == CellState::Normal);
    selectedFrame->SetActive(state == CellState::Selected);
    clearedFrame->SetActive(state == CellState::Cleared);
    clearIcon->SetActive(state == CellState::Cleared);
}

}  // namespace Kestrune
