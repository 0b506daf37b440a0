/*
 * Picks the advertising account for this build and holds the service that makes reward videos.
 * Until Replace is given another service, Current returns one that makes a SampleVideo for the
 * listener.
 */
#include "services/ads/AdService.hpp"

#include <utility>

#include "engine/platform/Platform.hpp"
#include "engine/platform/Settings.hpp"
#include "services/ads/SampleVideo.hpp"

namespace Kestrune {

AdAccount AdAccount::OfThisBuild() {
    const std::string bundle = Platform::BundleId();
    // "a.b.shop" gives "advertising.shop". Without a dot rfind returns npos, and npos + 1 is 0, so
    // the whole id is used.
    std::string store = "advertising." + bundle.substr(bundle.rfind('.') + 1);  // the bundle id of a store's build ends in the store's name
    // Switches the whole group, so the three store values come from the same account.
    if (Settings::GetString(store + ".appId").empty()) store = "advertising.other";
    return {Settings::GetString(store + ".appId"), Settings::GetString(store + ".actionSetId"), Settings::GetString(store + ".actionKey"),
            Settings::GetString("advertising.rewardVideo")};
}

namespace {

class SampleVideos : public AdService {
    std::unique_ptr<RewardVideo> MakeRewardVideo(RewardVideoListener& listener) override { return std::make_unique<SampleVideo>(listener); }
};

std::shared_ptr<AdService>& CurrentService() {
    static std::shared_ptr<AdService> service = std::make_shared<SampleVideos>();
    return service;
}

}  // namespace

AdService& AdService::Current() { return *CurrentService(); }

// Returns the former service, so the caller decides how long it lives on.
std::shared_ptr<AdService> AdService::Replace(std::shared_ptr<AdService> service) {
    if (!service) service = std::make_shared<SampleVideos>();
    return std::exchange(CurrentService(), std::move(service));
}

}  // namespace Kestrune
