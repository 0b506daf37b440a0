/*
 * Hands the request to the base class, reports the video as done and then skips it, in this order.
 */
#include "toolkit/helpers/NoAdManager.hpp"

#include <utility>

#include "playerdata/AnalyticsProxy.hpp"

namespace Kestrune::Ad::Manager {

void NoAdManager::ShowRewardAd(AdPoint point, Callback<bool> onComplete) {
    AdManagerBase::ShowRewardAd(point, std::move(onComplete));
    AnalyticsProxy::TrackAdVideoDone(point, true);
    SkipRewardAd();
}

}  // namespace Kestrune::Ad::Manager
