// Rewarded videos that end at once, seen or given up as the test says.
#pragma once
#include "app/ads/AdManagerBase.hpp"

class SeenVideos : public Kestrune::AdManagerBase {
public:
    static inline bool areSeen = true;

    void ShowRewardAd(Kestrune::AdPoint point, Engine::Callback<bool> onComplete) override {
        AdManagerBase::ShowRewardAd(point, std::move(onComplete));
        Complete(areSeen);
    }
    static void Begin() { Kestrune::AdManagerBase::Replace(std::make_unique<SeenVideos>()); }
    static void End() { Kestrune::AdManagerBase::Replace(nullptr); }
};
