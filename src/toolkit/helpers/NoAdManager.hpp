// For a build without advertising: whoever asks for a video gets its reward at once.
//   AdManagerBase::Replace(std::make_unique<NoAdManager>());
#pragma once
#include "app/ads/AdManagerBase.hpp"

namespace Kestrune::Ad::Manager {

class NoAdManager : public AdManagerBase {
public:
    void ShowRewardAd(AdPoint point, Callback<bool> onComplete) override;
};

}  // namespace Kestrune::Ad::Manager
