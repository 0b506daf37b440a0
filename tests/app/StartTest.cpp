// From the icon to the home screen, whatever state the device is in.
#include "GameTest.hpp"
#include "config/app/GameConst.hpp"
#include "engine/net/HttpClient.hpp"
#include "stage/model/BattleData.hpp"

namespace {

// A network in which nobody answers until the time is up.
class DeadNetwork : public HttpTransport {
public:
    void Send(std::shared_ptr<HttpRequest> request) override { waiting.push_back(std::move(request)); }
    void Poll() override {
        for (const auto& request : std::exchange(waiting, {})) HttpClient::Finish(*request, 0, "", "timeout");
    }
    std::vector<std::shared_ptr<HttpRequest>> waiting;
};

class StartTest : public GameTest {};

TEST_F(StartTest, ANewPlayerFliesAtOnce) {
    Begin();
    EXPECT_FALSE(Shows(ViewConst::VIEW_LEVEL));
    EXPECT_TRUE(GameController::battleData().GetPlayerTransform());
}

TEST_F(StartTest, EveryRecordReachesTheHomeScreen) {
    // An old player: the tutorial's first battle is over.
    Begin();
    Player().SetGuideId(GameConst::GUIDE_1);
    Preferences::Flush();
    OrderedMap<std::string, std::string> good;
    for (const std::string& key : Preferences::Keys()) good[key] = Preferences::GetString(key);
    ASSERT_FALSE(good.empty());

    const auto startsWith = [&](const char* what, const std::function<void()>& change) {
        End();
        Preferences::Open({});
        for (const auto& [key, value] : good) Preferences::Set(key, value);
        change();
        Begin();
        EXPECT_TRUE(Shows(ViewConst::VIEW_LEVEL) || GameController::battleData().GetPlayerTransform()) << what;
    };
    startsWith("as it was", [] {});
    EXPECT_TRUE(Shows(ViewConst::VIEW_LEVEL));
    for (const auto& [key, value] : good) startsWith(("damaged " + key).c_str(), [&key, &value] { Preferences::Set(key, value.substr(0, value.size() / 2)); });
    startsWith("the clock was set back by a year", [] { Clock::Replace(std::make_shared<ScriptedClock>(Clock::Current().UtcNow().AddDays(-365))); });
    Clock::Replace(nullptr);
    startsWith("the server doesn't answer", [] {
        HttpClient::Replace(std::make_shared<DeadNetwork>());
        Settings::Override(R"({"server": {"address": "game.example"}})");
    });
    EXPECT_TRUE(Shows(ViewConst::VIEW_LEVEL));
    HttpClient::Replace(nullptr);
}

// The phone rings, or the process ends, at any moment between the icon and the battle.
TEST_F(StartTest, NoMomentIsBadForALeave) {
    for (const int frames : {1, 3, 10, 30, 60, 100, 150, 200, 300}) {
        SCOPED_TRACE(frames);
        Scene::LoadBeside("Loading");
        for (int i = 0; i < frames; ++i) FrameLoop::Step();
        FrameLoop::NotifyPause(true);
        Run(0.1);
        FrameLoop::NotifyPause(false);
        EXPECT_TRUE(StepUntil([] { return !Scene::Find("Loading"); })) << "it went on after a pause";
        End();

        Scene::LoadBeside("Loading");
        for (int i = 0; i < frames; ++i) FrameLoop::Step();
        End();
        Begin();
        EXPECT_TRUE(GameController::battleData().GetPlayerTransform()) << "it began anew after its process had ended";
        End();
    }
    EXPECT_THAT(log.errors(), testing::Not(testing::HasSubstr("null reference")));
}

}  // namespace
