// The one way to a video that earns a reward:
//   AdManagerBase::Inst().ShowRewardAd(AdPoint::Revival, {this, &BattleRevivalVC::OnVideoEnd});
// The callback comes once, also when the player gives up or another video is asked for; grant only on true. It comes again if a
// video that was given up then fails, or had already begun and ends.
// A player who owns a card against advertising never sees a video and gets true at once.
#pragma once
#include <memory>

#include "engine/core/Callback.hpp"
#include "services/AdPoint.hpp"

namespace Kestrune::Ad::Manager {
using namespace Engine;

class AdManagerBase : public Tracked {
public:
    static AdManagerBase& Inst();
    static std::unique_ptr<AdManagerBase> Replace(std::unique_ptr<AdManagerBase> manager);  // for tests; null: the game's own
    static bool IsNoAdsItemAvaliable();

    virtual void Init() {}
    virtual void ShowRewardAd(AdPoint point, Callback<bool> onComplete);
    virtual void CancelRewardAd();  // the player gives up waiting
    virtual void SkipRewardAd();    // gives the reward without a video
    void OweReward() { isRewardOwed = true; }  // the last reward was lost: the next one needs no video

protected:
    bool IsAsked() const { return bool(showRewardCallback); }
    void Complete(bool isRewarded);  // ends the request, if there is one

    AdPoint curPoint = AdPoint::None;
    bool isCanceled = false;
    bool isRewardOwed = false;
    Callback<bool> givenUpCallback;  // of the last request, if the player gave it up

private:
    Callback<bool> showRewardCallback;
};

}  // namespace Kestrune::Ad::Manager

namespace Kestrune {
using Ad::Manager::AdManagerBase;
}
