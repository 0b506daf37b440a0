// Rewarded videos: whatever happens on the way, the caller hears of it, and gets his reward only for a video that was seen.
#include "GameTest.hpp"
#include "app/ads/GDTAdManager.hpp"
#include "services/AppData.hpp"
#include "services/ads/SampleVideo.hpp"
#include "ui/popups/LoadingProperties.hpp"

namespace {

using Ad::Manager::GDTAdManager;

// Videos that do what the test says.
class ScriptedAds : public AdService {
public:
    // Loading and showing are only counted, and the listener given to MakeRewardVideo is left
    // aside. A test therefore plays the service itself, by calling the manager's OnRewardAdCached,
    // onRewardAdExpose, OnRewardAdClose or OnRewardAdError.
    struct Video : RewardVideo {
        explicit Video(ScriptedAds& owner) : owner(owner) {}
        void Load() override { ++owner.loads; }
        void Show() override { ++owner.shows; }
        ScriptedAds& owner;
    };
    std::unique_ptr<RewardVideo> MakeRewardVideo(RewardVideoListener&) override { return std::make_unique<Video>(*this); }
    int loads = 0, shows = 0;
};

class RewardedAdsTest : public GameTest {
protected:
    RewardedAdsTest() {
        // Comes before Begin, so that the game starts with these ads. The members are built before
        // this body runs, so ads is already there.
        AdService::Replace(ads);
        Begin();
    }
    ~RewardedAdsTest() override { AdService::Replace(nullptr); }
    // Each answer is appended, so answers shows how often and in which order a caller was called:
    // {false, true} is a refusal followed by a reward.
    Callback<bool> Note() {
        return [this](bool isRewarded) { answers.push_back(isRewarded); };
    }

    std::shared_ptr<ScriptedAds> ads = std::make_shared<ScriptedAds>();
    GDTAdManager manager;
    std::vector<bool> answers;
};

TEST_F(RewardedAdsTest, TheCallerHearsHowItEnded) {
    struct Case {
        const char* what;
        std::function<void(GDTAdManager&)> story;
        std::vector<bool> answers;
    };
    const Case cases[] = {
        {"seen to the end",
         [](auto& ad) {
             ad.OnRewardAdCached();
             ad.onRewardAdExpose();
             ad.OnRewardAdClose();
         },
         {true}},
        {"closed too early",
         [](auto& ad) {
             ad.OnRewardAdCached();
             ad.OnRewardAdClose();
         },
         {false}},
        {"the service fails", [](auto& ad) { ad.OnRewardAdError(1, "none"); }, {false}},
        {"given up, then the service fails",
         [](auto& ad) {
             // One request is answered twice here, and in the next case a reward even follows the
             // refusal: a callback has to bear a second call.
             ad.CancelRewardAd();
             ad.OnRewardAdError(1, "none");
         },
         {false, false}},
        {"given up while the video began",
         [](auto& ad) {
             ad.OnRewardAdCached();
             ad.CancelRewardAd();
             ad.onRewardAdExpose();
             ad.OnRewardAdClose();
         },
         {false, true}},
    };
    for (const Case& c : cases) {
        // A new manager for each case, as a video or a debt kept from the last one could answer
        // the next request. The player stays the same, so his count is compared with the one
        // before.
        GDTAdManager ad;
        answers.clear();
        const int32_t videos = Player().RVCompleteCount();
        ad.ShowRewardAd(AdPoint::Revival, Note());
        EXPECT_THAT(answers, testing::IsEmpty()) << c.what;
        c.story(ad);
        EXPECT_EQ(answers, c.answers) << c.what;
        EXPECT_EQ(Player().RVCompleteCount(), videos + 1) << c.what;
        EXPECT_EQ(AppData::pauseFlag, AppData::PauseFlag::None) << c.what;
    }
}

TEST_F(RewardedAdsTest, ALostRewardNeedsNoSecondVideo) {
    // No event of a video is sent in this test, so the true can come only from the debt. The
    // second request finds it spent and waits, which leaves answers at one entry.
    manager.OweReward();
    manager.ShowRewardAd(AdPoint::FreeEnergy, Note());
    EXPECT_THAT(answers, testing::ElementsAre(true));
    manager.ShowRewardAd(AdPoint::FreeEnergy, Note());
    EXPECT_THAT(answers, testing::ElementsAre(true));
}

TEST_F(RewardedAdsTest, WhoeverGaveUpAsTheVideoBeganAndThenSawItIsRewardedOnce) {
    manager.ShowRewardAd(AdPoint::FreeEnergy, Note());
    manager.OnRewardAdCached();
    manager.CancelRewardAd();
    manager.onRewardAdExpose();
    manager.OnRewardAdClose();
    EXPECT_EQ(answers, (std::vector{false, true}));
    // Asks again to see that no debt was left besides the reward: that would make it {false, true,
    // true}. The first video is used up, so a second is loaded.
    manager.ShowRewardAd(AdPoint::FreeEnergy, Note());
    EXPECT_EQ(answers, (std::vector{false, true}));
    EXPECT_EQ(ads->loads, 2);
}

TEST_F(RewardedAdsTest, AVideoThatComesTooLateIsKept) {
    manager.ShowRewardAd(AdPoint::Revival, Note());
    manager.CancelRewardAd();
    // Arrives with nobody waiting, so it isn't shown; the next request shows it without loading,
    // even for another AdPoint.
    manager.OnRewardAdCached();
    EXPECT_EQ(ads->shows, 0);
    manager.ShowRewardAd(AdPoint::FreeEnergy, Note());
    EXPECT_EQ(ads->loads, 1);
    EXPECT_EQ(ads->shows, 1);
}

// Without the loading panel the player could start the stage a second time.
TEST_F(RewardedAdsTest, AGivenUpVideoThatFailsLeavesTheLoadingPanelOfAStage) {
    manager.ShowRewardAd(AdPoint::FreeEnergy, Note());
    manager.CancelRewardAd();
    // Opened after the request was given up, so the late failure must leave it alone.
    GameController::Instance().ShowLoading(LoadingCloseType::CanNotClose, {});
    manager.OnRewardAdError(1, "none");
    PassSeconds(1);
    EXPECT_TRUE(Shows(ViewConst::VIEW_LOADING));
}

TEST_F(RewardedAdsTest, ASecondRequestTakesTheVideoOfTheFirst) {
    std::vector<bool> second;
    manager.ShowRewardAd(AdPoint::Revival, Note());
    manager.ShowRewardAd(AdPoint::FreeEnergy, [&second](bool isRewarded) { second.push_back(isRewarded); });
    // The first caller is refused as soon as the second asks; the events below then answer the
    // second, from the one video loaded.
    EXPECT_EQ(answers, std::vector{false});
    manager.OnRewardAdCached();
    manager.onRewardAdExpose();
    manager.OnRewardAdClose();
    EXPECT_EQ(ads->loads, 1);
    EXPECT_EQ(second, std::vector{true});
}

// The desktop's own video: a test picture that has to be watched to its end.
TEST_F(RewardedAdsTest, TheSampleVideoPaysOnlyAtItsEnd) {
    AdService::Replace(nullptr);
    // The two times must lie on either side of SampleVideoView::seconds, or only one of the
    // outcomes is tried.
    for (const double watched : {1.0, 6.0}) {
        answers.clear();
        manager.ShowRewardAd(AdPoint::FreeEnergy, Note());
        Play("wait SampleVideoView");
        PassSeconds(watched);
        Play("SampleVideoView/CloseBtn");
        EXPECT_EQ(answers, std::vector{watched > SampleVideoView::seconds}) << watched;
        EXPECT_FALSE(Shows(ViewConst::VIEW_LOADING));
    }
}

}  // namespace
