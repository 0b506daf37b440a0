/*
 * Shows a reward and an extra one, and leaves the choice between both and the first alone to the
 * caller. The window grants nothing and starts no video itself; each button closes it and then
 * runs its callback from the properties.
 */
#include "app/screens/battle/rewards/ExtraRewardVC.hpp"

#include "app/ads/AdManagerBase.hpp"
#include "app/hub/GameController.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/items/RewardAdBtnCtr.hpp"

namespace Kestrune::UI {

COMPONENT(ExtraRewardVC, WindowController)

SAMPLE_RECORD(ExtraRewardVCProperties& record) {
    // GetItemViewInfo is given a drop bundle here, so the plain item bundle is converted first.
    const auto show = [](ItemType type, int32_t count) { return GameController::userDataProxy().GetItemViewInfo(ItemBundle{type, count}.ToItemDropBundle()); };
    record.oriItemVI = show(ItemType::Star, 1000);
    record.extraItemVI = show(ItemType::Diamond, 40);
}

void ExtraRewardVC::AddListeners() {
    getAllBtn->onClick.AddListener(this, &ExtraRewardVC::OnGetAllBtnClick);
    getSingleBtn->onClick.AddListener(this, &ExtraRewardVC::OnGetSingleBtnClick);
}

void ExtraRewardVC::OnPropertiesSet() {
    oriRewardItem->Init(Properties().oriItemVI);
    extraRewardItem->Init(Properties().extraItemVI);
    // Asked at each opening, since the player may have got the no-ads item in the meantime.
    getAllBtn->Get<RewardAdBtnCtr>()->SetState(AdManagerBase::IsNoAdsItemAvaliable());
    AnalyticsProxy::TrackAdBtnShow(AdPoint::SevenDaysLogin);
}

void ExtraRewardVC::CloseWindow() { UIFrame::Main()->CloseWindow(ScreenId()); }

void ExtraRewardVC::OnGetAllBtnClick() {
    // Closed before the callback, which begins with the video, so nothing here brings the choice
    // back if that video ends without a reward.
    CloseWindow();
    Properties().onClickClaimAll();
}

void ExtraRewardVC::OnGetSingleBtnClick() {
    CloseWindow();
    Properties().onClickClaimSingle();
}

}  // namespace Kestrune::UI
