// Rewards without videos.
#include "app/SampleGame.hpp"
#include "toolkit/helpers/NoAdManager.hpp"

using namespace Kestrune;

namespace {

using NoAdManagerTest = SampleGame<>;

TEST_F(NoAdManagerTest, TheRewardComesAtOnce) {
    AdManagerBase::Replace(std::make_unique<Ad::Manager::NoAdManager>());
    int rewards = 0;
    AdManagerBase::Inst().ShowRewardAd(AdPoint::Revival, [&](bool isRewarded) { rewards += isRewarded; });
    EXPECT_EQ(rewards, 1);
    AdManagerBase::Replace(nullptr);
}

}  // namespace
