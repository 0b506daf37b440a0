/*
 * Offers three skill cards and hands the confirmed one to the stage. Opening clears the last
 * choice, draws, fills the parts and then deals them, in that order, because each step works on
 * the result of the one before.
 */
#include "app/screens/battle/cards/BattleRewardPop.hpp"

#include "config/GameConst.hpp"
#include "foundation/audio/AudioManager.hpp"
#include "stage/model/BattleData.hpp"

namespace Kestrune::UI {

COMPONENT(BattleRewardPop, BattleRewardRefreshPop)

static constexpr int32_t cards = 3;
static constexpr int32_t firstStage = 10001;

void BattleRewardPop::AddListeners() {
    BattleRewardRefreshPop::AddListeners();
    sureBtn->onClick.AddListener(this, &BattleRewardPop::OnSureBtnClick);
}

void BattleRewardPop::OnPropertiesSet() {
    BattleRewardRefreshPop::OnPropertiesSet();
    canShowRefreshBtn = Properties().battleData->showRefreshBtnCount >= GameConst::SHOW_REFRESH_BTN_COUNT && Properties().currStageId != firstStage;
    // Offer leaves the old cards in place when it draws none, so they must go first.
    selectedSkills.Clear();
    SetUnselected();
    Offer(cards, 0);
    RefreshReward(false, false);
    DealCards(withThePanel);
}

void BattleRewardPop::DrawOthers() {
    Offer(cards, 1);
    RefreshReward(false, highlightRewardPart == nullptr);
    DealCards(0);
}

void BattleRewardPop::OnSureBtnClick() {
    if (!showing() || !highlightRewardPart) return;
    // True means that a second choice follows, so the sound is kept for an answer of false.
    if (!Properties().selectedReward(highlightRewardPart->CardId(), highlightRewardPart->Get())) AudioManager::Sound(rewardSound);
}

}  // namespace Kestrune::UI
