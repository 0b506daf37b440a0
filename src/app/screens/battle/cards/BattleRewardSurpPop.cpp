/*
 * Offers two surprise cards, of which the player keeps one, or both after a video.
 * isSkipPropertiesSet is raised from the click on wantAllBtn until OnVideoEnd, and it freezes the
 * offer meanwhile. Both ways end in a callback to the stage: selectedReward for one card,
 * selectedMultiReward for both.
 */
#include "app/screens/battle/cards/BattleRewardSurpPop.hpp"

#include "app/ads/AdManagerBase.hpp"
#include "config/GameConst.hpp"
#include "foundation/audio/AudioManager.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "ui/items/RewardAdBtnCtr.hpp"

namespace Kestrune::UI {

COMPONENT(BattleRewardSurpPop, BattleRewardPopBase)

static constexpr int32_t surprises = 2;

void BattleRewardSurpPop::AddListeners() {
    BattleRewardPopBase::AddListeners();
    sureBtn->onClick.AddListener(this, &BattleRewardSurpPop::OnSureBtnClick);
    wantAllBtn->onClick.AddListener(this, &BattleRewardSurpPop::OnWantAllBtnClick);
}

void BattleRewardSurpPop::OnPropertiesSet() {
    BattleRewardPopBase::OnPropertiesSet();
    wantAllBtn->object().SetActive(GameConst::IS_SHOW_WANT_ALL_BTN);
    wantAllBtn->Get<RewardAdBtnCtr>()->SetState(AdManagerBase::IsNoAdsItemAvaliable());
    // Drawing again during the video would swap the cards that the player is about to be given.
    if (!isSkipPropertiesSet) {
        wantAllBtn->interactable = true;
        selectedSkills.Clear();
        SetUnselected();
        Offer(surprises, 0);
        RefreshReward(false, false);
        DealCards(withThePanel);
    }
    AnalyticsProxy::TrackAdBtnShow(AdPoint::SurpAllBattleReward);
}

void BattleRewardSurpPop::OnSureBtnClick() {
    // While the video runs, confirming is blocked too, or one card could be taken now and both
    // again afterwards.
    if (!showing() || !highlightRewardPart || isSkipPropertiesSet) return;
    Properties().selectedReward(highlightRewardPart->CardId(), highlightRewardPart->Get());
    AudioManager::Sound(singleRewardSound);
}

void BattleRewardSurpPop::OnWantAllBtnClick() {
    if (!highlightRewardPart) return;
    wantAllBtn->interactable = false;
    isSkipPropertiesSet = true;
    AdManagerBase::Inst().ShowRewardAd(AdPoint::SurpAllBattleReward, {this, &BattleRewardSurpPop::OnVideoEnd});
}

void BattleRewardSurpPop::OnVideoEnd(bool isRewarded) {
    wantAllBtn->interactable = true;
    // Cleared before the check below, so a video broken off leaves the panel usable.
    isSkipPropertiesSet = false;
    if (!isRewarded || !showing()) return;
    // WhileHiding sends highlighted parts to the fighter, so both must be marked before the stage
    // is answered.
    for (const Ref<BattleRewardPart>& part : rewardSL) part->SetHighlight(true);
    Properties().selectedMultiReward(selectedSkills, ScreenId());
    AudioManager::Sound(doubleRewardSound);
}

}  // namespace Kestrune::UI
