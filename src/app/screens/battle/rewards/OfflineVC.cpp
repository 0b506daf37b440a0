/*
 * Shows the stars gathered while the player was away, and lets him take them once, or twice after
 * a video. The binder copies time and amounts into the properties, so the figures stand still
 * while the window is open. Taking them goes through Take, which closes the window and calls
 * GetOfflineReward. The boxes around the texts are fitted by a routine at the end of the frame.
 */
#include "app/screens/battle/rewards/OfflineVC.hpp"

#include "app/ads/AdManagerBase.hpp"
#include "app/hub/GameController.hpp"
#include "config/GameConst.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/items/PriceText.hpp"
#include "ui/items/RewardAdBtnCtr.hpp"

namespace Kestrune::UI {

COMPONENT(OfflineVC, WindowController)

SCREEN_BINDER(OfflineViewProperties& props) {
    const IUserDataProxy& player = GameController::userDataProxy();
    props.getOfflineReward = {&GameController::Instance(), &GameController::GetOfflineReward};
    props.offlineTime = player.OfflineTime();
    props.offlineStars = player.OfflineRewardStars();
    // An hour's worth is the reward for 3600 seconds.
    props.starsPerHour = player.GetOfflineRewardByCustomTime(3600);
}
SAMPLE_RECORD(OfflineViewProperties& record) {
    // Makes 3 hours, 24 minutes and 5 seconds.
    record.offlineTime = 12245;
    record.offlineStars = GameController::userDataProxy().GetOfflineRewardByCustomTime(record.offlineTime);
}

void OfflineVC::AddListeners() {
    m_GetBtn->onClick.AddListener(this, &OfflineVC::OnGetBtnClick);
    m_DoubleGetBtn->onClick.AddListener(this, &OfflineVC::OnGetDoubleBtnClick);
}

void OfflineVC::OnPropertiesSet() {
    m_DoubleGetBtn->Get<RewardAdBtnCtr>()->SetState(AdManagerBase::IsNoAdsItemAvaliable());
    AnalyticsProxy::TrackAdBtnShow(AdPoint::DoubleOfflineReward);
    // An earlier showing may have ended while the window was locked for a video.
    SetUsable(true);
    UpdateUI();
    StartRoutine(FitBoxes());
}

void OfflineVC::UpdateUI() {
    m_RewardMinuteText->SetDynamic(Properties().starsPerHour);
    // The limit is kept in seconds and shown in hours: 28800 would read 8.
    m_MaxTimeText->SetDynamic(GameConst::OFFLINE_REWARD_TIME_LIMIT / 3600);
    m_RewardCurrentText->text = "+" + std::to_string(Properties().offlineStars);
    m_RewardDiscoveryText->SetDynamic(CountdownText::HoursMinutesSeconds(Properties().offlineTime));
}

Routine OfflineVC::FitBoxes() {
    // The texts have just been changed, and their rects have the new widths only once the layout
    // has run. Measured earlier, the boxes would fit the old texts.
    co_await EndOfFrame();
    const auto fit = [](RectTransform& box, float width) { box.SetSizeDelta({width, box.sizeDelta().y}); };
    fit(*m_DescBox, m_DescStarImg->rect().size().x + m_RewardMinuteText->transform().asRect()->rect().size().x);
    // Only half of the star's width counts for this box: a star of 60 and a text of 100 give 130,
    // where the box above would get 160.
    fit(*m_AddStarBox, m_AddStarImg->rect().size().x / 2 + m_RewardCurrentText->transform().asRect()->rect().size().x);
}

void OfflineVC::OnGetDoubleBtnClick() {
    // Locked until the video reports back, so that the reward is not taken by the other button in
    // the meantime.
    SetUsable(false);
    AdManagerBase::Inst().ShowRewardAd(AdPoint::DoubleOfflineReward, {this, &OfflineVC::OnCompleteCallback});
}

void OfflineVC::OnCompleteCallback(bool isSuccess) {
    // Unlocked whatever the result, so that the player can still take the single reward or try
    // again after a failed video.
    SetUsable(true);
    if (isSuccess) Take(true);
}

void OfflineVC::Take(bool twice) {
    // Keeps the reward from being taken again by a second click or a late video callback after the
    // window has closed.
    if (!showing()) return;
    OnCloseBtnClick();
    Properties().getOfflineReward(twice);
}

void OfflineVC::OnCloseBtnClick() { UIFrame::Main()->CloseWindow(ScreenId()); }

}  // namespace Kestrune::UI
