/*
 * Adds a single redraw, paid for with a video, to the card panels. The button stays hidden while
 * the panel opens, and OnWindowAnimationComplete shows it if CanRefresh agrees. A click starts the
 * video, and OnVideoEnd lets the derived panel draw through DrawOthers and then settles whether
 * the button stays.
 */
#include "app/screens/battle/cards/BattleRewardRefreshPop.hpp"

#include "app/ads/AdManagerBase.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "stage/model/BattleData.hpp"
#include "ui/items/RewardAdBtnCtr.hpp"

namespace Kestrune::UI {

COMPONENT(BattleRewardRefreshPop, BattleRewardPopBase)

static constexpr float startTitleScale = 1.5f;

void BattleRewardRefreshPop::AddListeners() {
    BattleRewardPopBase::AddListeners();
    refreshBtn->onClick.AddListener(this, &BattleRewardRefreshPop::OnRefreshBtnClick);
}

void BattleRewardRefreshPop::OnPropertiesSet() {
    BattleRewardPopBase::OnPropertiesSet();
    const bool isStart = Properties().currWave <= 0;
    animTitleImage->sprite = isStart ? animStartSprite : animClearSprite;
    animTitleImage->transform().SetLocalScale(Vector3(isStart ? startTitleScale : 1));
    isRefreshed = false;
    refreshBtn->interactable = true;
    refreshBtn->object().SetActive(false);
    refreshBtn->Get<RewardAdBtnCtr>()->SetState(AdManagerBase::IsNoAdsItemAvaliable());
    AnalyticsProxy::TrackAdBtnShow(AdPoint::RefreshSkillReward);
}

void BattleRewardRefreshPop::OnWindowAnimationComplete() {
    ShowRefreshBtn();
    EndWithoutCards();
}

void BattleRewardRefreshPop::ShowRefreshBtn() { refreshBtn->object().SetActive(CanRefresh() && !isRefreshed); }

void BattleRewardRefreshPop::OnRefreshBtnClick() {
    // Off until OnVideoEnd, so a second click can't ask for another video meanwhile.
    refreshBtn->interactable = false;
    AdManagerBase::Inst().ShowRewardAd(AdPoint::RefreshSkillReward, {this, &BattleRewardRefreshPop::OnVideoEnd});
}

void BattleRewardRefreshPop::OnVideoEnd(bool isRewarded) {
    refreshBtn->interactable = true;
    if (isRewarded && showing()) {
        // Set before ShowRefreshBtn below, which then hides the button for good on this offer. A
        // video broken off leaves it false, and the button can be used again.
        isRefreshed = true;
        DrawOthers();
        Properties().battleData->showRefreshBtnCount = 0;
    }
    ShowRefreshBtn();
}

}  // namespace Kestrune::UI
