/*
 * Counts down while the player may bring the fighter back for a video or for diamonds, and gives
 * the battle up when the time is over. Update lowers curCDTime as long as isStartCD is set, and
 * running out takes the same path as the close button. Asking for a video halts the count, and a
 * video without a reward sets it going again. Every way out checks showing() first, so a late
 * callback or a second click has no effect once the window is gone.
 */
#include "app/screens/battle/pause/BattleRevivalVC.hpp"

#include <cmath>

#include "app/ads/AdManagerBase.hpp"
#include "app/hub/GameController.hpp"
#include "config/GameConst.hpp"
#include "engine/core/Time.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/items/PriceText.hpp"
#include "ui/items/RewardAdBtnCtr.hpp"

namespace Kestrune::UI {

COMPONENT(BattleRevivalVC, WindowController)

SCREEN_BINDER(BattleRevivalProperties& props) {
    StageController* stage = StageController::Instance();
    props.FreeRevivalPlayer = {stage, &StageController::RevivalPlayer};
    props.DiamondRevivalPlayer = {stage, &StageController::DiamondRevivalPlayer};
    props.ShowGameOverView = {stage, &StageController::SetStageFailed};
}

void BattleRevivalVC::AddListeners() {
    m_WatchVideoBtn->onClick.AddListener(this, &BattleRevivalVC::OnWatchVideoBtnClick);
    m_DiamondBtn->onClick.AddListener(this, &BattleRevivalVC::OnDiamondBtnClick);
    m_CloseBtn->onClick.AddListener(this, &BattleRevivalVC::OnCloseBtnClick);
}

void BattleRevivalVC::OnPropertiesSet() {
    PriceText::Show(*m_DiamondText, {ItemType::Diamond, GameConst::REVIVAL_COST_DIAMOND}, GameController::userDataProxy());
    m_WatchVideoBtn->Get<RewardAdBtnCtr>()->SetState(AdManagerBase::IsNoAdsItemAvaliable());
    AnalyticsProxy::TrackAdBtnShow(AdPoint::Revival);
    // The window may be shown more than once, so the time left from before is overwritten.
    curCDTime = totalCDTime;
    Count(true);
    ShowTime();
}

void BattleRevivalVC::Update() {
    if (!isStartCD) return;
    curCDTime -= Time::deltaTime();
    ShowTime();
    // This ends in Close, which clears isStartCD, so the next Update returns at once.
    if (curCDTime <= 0) OnCloseBtnClick();
}

// The ring runs out once a second.
void BattleRevivalVC::ShowTime() {
    constexpr float rounding = 1e-3f;
    // Without the small offset a full 5 seconds would show "5" with an empty ring, as 5 has no
    // fraction. With it, 4.999 gives "5" and an almost full ring, and 3.2 gives "4" and a ring of
    // about 0.2. The lower bound keeps the last frame from going below "0".
    const float left = std::max(curCDTime - rounding, 0.0f);
    m_CDText->text = std::to_string(int(std::ceil(left)));
    m_WaitCDProgress->fillAmount = left - std::floor(left);
}

// Its ticks are part of a clip, which stands still with it while a video shows.
void BattleRevivalVC::Count(bool isRunning) {
    isStartCD = isRunning;
    // Speed 0 holds the clip where it is, so that it goes on in step with the number afterwards.
    m_Count->Find("Countdown")->speed = isRunning ? 1 : 0;
}

void BattleRevivalVC::OnWatchVideoBtnClick() {
    // Must come before the ad, or the time could run out during the video and give the battle up.
    Count(false);
    AdManagerBase::Inst().ShowRewardAd(AdPoint::Revival, {this, &BattleRevivalVC::OnVideoEnd});
}

void BattleRevivalVC::OnVideoEnd(bool isRewarded) {
    if (!showing()) return;
    // Goes on with the seconds that were left; the time is not filled up again.
    if (!isRewarded) return Count(true);
    Close();
    Properties().FreeRevivalPlayer();
}

void BattleRevivalVC::OnDiamondBtnClick() {
    // showing() stands first, so that a hidden window never asks for diamonds. If the revival is
    // refused, the window stays open and the count runs on.
    if (showing() && Properties().DiamondRevivalPlayer()) Close();
}

void BattleRevivalVC::OnCloseBtnClick() {
    if (!showing()) return;
    Close();
    Properties().ShowGameOverView();
}

void BattleRevivalVC::Close() {
    isStartCD = false;
    UIFrame::Main()->CloseWindow(ScreenId());
}

}  // namespace Kestrune::UI
