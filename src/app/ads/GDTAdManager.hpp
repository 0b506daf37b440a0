// Plays the videos of the advertising service. While one is being fetched the player waits behind the loading panel, and may
// give up after some seconds; a video that comes too late is kept for the next time.
#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "app/ads/AdManagerBase.hpp"
#include "services/ads/AdService.hpp"

namespace Kestrune::Ad::Manager {

class GDTAdManager : public AdManagerBase, public RewardVideoListener {
public:
    void Init() override;
    void ShowRewardAd(AdPoint point, Callback<bool> onComplete) override;

    // --- What the service says of the video ----------------------------------------------------------
    void OnRewardAdLoaded() override;
    void OnRewardAdCached() override;
    void OnRewardAdShow() override;
    void onRewardAdExpose() override { isRewardVerify = true; }
    void OnRewardAdClose() override;
    void OnRewardAdError(int32_t code, const std::string& message) override;

private:
    void LoadRewardAd();
    void PlayRewardAd();
    void EndVideo();

    std::unique_ptr<RewardVideo> rewardVideo;
    bool isLoading = false;
    bool isLoaded = false;        // a video waits to be shown
    bool isRewardVerify = false;  // the video has been watched for long enough
};

}  // namespace Kestrune::Ad::Manager
