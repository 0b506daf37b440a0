#include "app/ads/AdManagerBase.hpp"

#include <utility>

#include "app/ads/GDTAdManager.hpp"
#include "config/DataManager.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"

namespace Kestrune::Ad::Manager {

namespace {

std::unique_ptr<AdManagerBase>& Manager() {
    static std::unique_ptr<AdManagerBase> manager = std::make_unique<GDTAdManager>();
    return manager;
}

}  // namespace

AdManagerBase& AdManagerBase::Inst() { return *Manager(); }

std::unique_ptr<AdManagerBase> AdManagerBase::Replace(std::unique_ptr<AdManagerBase> manager) {
    if (!manager) manager = std::make_unique<GDTAdManager>();
    return std::exchange(Manager(), std::move(manager));
}

bool AdManagerBase::IsNoAdsItemAvaliable() { return DataManager::Instance().userDataProxy().IsNoAdsItemAvaliable(); }

void AdManagerBase::ShowRewardAd(AdPoint point, Callback<bool> onComplete) {
    Complete(false);
    curPoint = point;
    showRewardCallback = std::move(onComplete);
    isCanceled = false;
    givenUpCallback = nullptr;
    AnalyticsProxy::TrackAdVideoClick(point);
}

void AdManagerBase::CancelRewardAd() {
    isCanceled = true;
    if (IsAsked()) givenUpCallback = showRewardCallback;
    Complete(false);
}

void AdManagerBase::SkipRewardAd() {
    if (!IsAsked()) return;
    Complete(true);
    DataManager::Instance().userDataProxy().GetDailyMissionModel().DailyMissionWatchAdVideo();
}

// Ends the request before the caller hears of it, because he may ask for the next video at once.
void AdManagerBase::Complete(bool isRewarded) {
    const Callback<bool> callback = std::exchange(showRewardCallback, nullptr);
    curPoint = AdPoint::None;
    callback(isRewarded);
}

}  // namespace Kestrune::Ad::Manager
