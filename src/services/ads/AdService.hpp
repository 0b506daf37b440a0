// The phone's advertising service, as far as the game needs it: videos that earn a reward. The desktop's shows a test picture
// with a countdown (SampleVideo). Whoever wants a video shown asks AdManagerBase.
#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "config/Names.hpp"
#include "engine/core/Ref.hpp"

namespace Kestrune {

// Hears how a video goes, on the main thread and never before Load or Show has returned.
class RewardVideoListener {
public:
    virtual ~RewardVideoListener() = default;
    virtual void OnRewardAdLoaded() {}
    virtual void OnRewardAdCached() {}  // ready to be shown
    virtual void OnRewardAdShow() {}
    virtual void onRewardAdExpose() {}  // long enough for the reward
    virtual void OnRewardAdClick() {}
    virtual void OnRewardAdClose() {}
    virtual void OnRewardAdError(int32_t /*code*/, const std::string& /*message*/) {}
};

class RewardVideo : public Tracked {
public:
    virtual void Load() = 0;
    virtual void Show() = 0;
};

// What the advertising account gave to this build; see "advertising" in the settings.
struct AdAccount {
    std::string appId;
    std::string actionSetId;
    std::string actionKey;
    std::string rewardVideo;  // the id of the place in the game that videos are booked for

    static AdAccount OfThisBuild();
};

class AdService {
public:
    virtual ~AdService() = default;
    virtual void Init(const AdAccount& /*account*/) {}
    virtual std::unique_ptr<RewardVideo> MakeRewardVideo(RewardVideoListener& listener) = 0;  // the listener outlives it

    static AdService& Current();
    static std::shared_ptr<AdService> Replace(std::shared_ptr<AdService> service);  // null: the sample video
};

}  // namespace Kestrune
