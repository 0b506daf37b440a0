/*
 * Runs one rewarded video at a time and answers the caller with true or false. ShowRewardAd
 * answers at once, plays a video that is already cached, or puts up the loading panel and waits
 * for one. The service's callbacks carry the request on: cached leads to PlayRewardAd, and close
 * or error leads through EndVideo to Complete. isLoading and isLoaded link separate requests, so a
 * video cached after its request was canceled serves the next one.
 */
#include "app/ads/GDTAdManager.hpp"

#include "app/hub/GameController.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "services/AppData.hpp"
#include "ui/popups/LoadingProperties.hpp"

namespace Kestrune::Ad::Manager {

void GDTAdManager::Init() { AdService::Current().Init(AdAccount::OfThisBuild()); }

void GDTAdManager::ShowRewardAd(AdPoint point, Callback<bool> onComplete) {
    AdManagerBase::ShowRewardAd(point, std::move(onComplete));
    if (IsNoAdsItemAvaliable()) return SkipRewardAd();
    // An owed reward pays for this request without a video; clearing the flag in the same step
    // lets it pay only once.
    if (std::exchange(isRewardOwed, false)) return Complete(true);
    AnalyticsProxy::TrackAdBtnClick(point);
    GameController::Instance().ShowLoading(LoadingCloseType::WaitTimeClose, {static_cast<AdManagerBase*>(this), &AdManagerBase::CancelRewardAd});
    if (isLoaded) return PlayRewardAd();
    // A load begun by an earlier request is not repeated: its OnRewardAdCached plays the video for
    // this one.
    if (!isLoading) LoadRewardAd();
    Log::Info("GDTAdManager_ShowLoading, but not real load ad, it's just wait last loading ad reault...");
}

void GDTAdManager::LoadRewardAd() {
    Log::Info("GDTAdManager_ShowLoading...");
    isLoading = true;
    rewardVideo = AdService::Current().MakeRewardVideo(*this);
    rewardVideo->Load();
    AnalyticsProxy::TrackAdVideoRequest();
}

void GDTAdManager::PlayRewardAd() {
    // Only onRewardAdExpose sets this, so without the reset the verdict on the last video would
    // carry over to this one.
    isRewardVerify = false;
    AppData::pauseFlag = AppData::PauseFlag::Ad;
    rewardVideo->Show();
}

void GDTAdManager::OnRewardAdLoaded() { AnalyticsProxy::TrackAdVideoSend(); }

void GDTAdManager::OnRewardAdCached() {
    isLoading = false;
    isLoaded = true;
    if (!isCanceled) PlayRewardAd();
    else Log::Info("GDTAdManager_OnRewardAdCached: was Canceled, wait for next show.");
}

void GDTAdManager::OnRewardAdShow() { AnalyticsProxy::TrackAdVideoOffer(curPoint); }

void GDTAdManager::OnRewardAdClose() {
    GameController::userDataProxy().GetDailyMissionModel().DailyMissionWatchAdVideo();
    Log::Info("GDTAdManager_HideLoading...");
    // Must come before Complete: a callback that asks for another video at once would otherwise
    // find isLoaded still true and replay the finished one.
    EndVideo();
    AnalyticsProxy::TrackAdVideoDone(curPoint, isRewardVerify);
    Complete(isRewardVerify);
    std::exchange(givenUpCallback, nullptr)(isRewardVerify);  // given up just as it began
}

void GDTAdManager::OnRewardAdError(int32_t code, const std::string& message) {
    EndVideo();
    AnalyticsProxy::TrackAdVideoError(curPoint, std::to_string(code), message);
    Complete(false);
    std::exchange(givenUpCallback, nullptr)(false);
    GameController::Instance().ShowTipsText("no_ad");
}

// Also counts the video of a request that was given up.
void GDTAdManager::EndVideo() {
    IUserDataProxy& player = GameController::userDataProxy();
    player.SetRVCompleteCount(player.RVCompleteCount() + 1);
    isLoading = false;
    isLoaded = false;
    AppData::pauseFlag = AppData::PauseFlag::None;
    if (IsAsked()) GameController::Instance().HideLoading();  // whoever gave up may wait for a stage by now
}

}  // namespace Kestrune::Ad::Manager
