// The whole game, from its first scene on, with a player whose record lies in memory. Tests step its frames, tap its buttons
// and look at what shows:
//   Store({{"core", "{"}});  Begin();  EXPECT_TRUE(Shows("LevelView"));
#pragma once
#include <gmock/gmock.h>

#include <chrono>
#include <map>
#include <string>
#include <string_view>

#include "PassTime.hpp"
#include "app/EndGame.hpp"
#include "app/hub/GameController.hpp"
#include "app/selfplay/TapScript.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"
#include "engine/net/HttpClient.hpp"
#include "engine/platform/Settings.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/storage/Preferences.hpp"
#include "foundation/framework/GlobalEventDetector.hpp"
#include "foundation/pools/SingletonMono.hpp"
#include "services/AnalyticsSink.hpp"
#include "services/AppData.hpp"
#include "services/ServiceSetting.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/framework/ViewConst.hpp"

using namespace Kestrune;

// A network in which nobody answers until the time is up.
class DeadNetwork : public HttpTransport {
public:
    void Send(std::shared_ptr<HttpRequest> request) override { waiting.push_back(std::move(request)); }
    void Poll() override {
        for (const auto& request : std::exchange(waiting, {})) HttpClient::Finish(*request, 0, "", "timeout");
    }
    std::vector<std::shared_ptr<HttpRequest>> waiting;
};

// A server that knows the answers to a few questions, by their names.
class SmallServer : public HttpTransport {
public:
    void Send(std::shared_ptr<HttpRequest> request) override { waiting.push_back(std::move(request)); }
    void Poll() override {
        for (const auto& request : std::exchange(waiting, {})) {
            const std::string question = ParseJson(request->postedBody).Find("opType")->text;
            asked += question + " ";
            HttpClient::Finish(*request, 200, "{\"result\": " + (answers.contains(question) ? answers[question] : "{}") + "}", "");
        }
    }
    std::map<std::string, std::string> answers;
    std::string asked;
    std::vector<std::shared_ptr<HttpRequest>> waiting;
};

class GameTest : public testing::Test {
protected:
    GameTest() {
        FrameLoop::SetDrawing(false);
        Preferences::Open({});
    }
    ~GameTest() override {
        End();
        Settings::Reload();
        Preferences::Open({});
    }

    // The game starts, until the home screen or a battle shows.
    void Begin() {
        const auto load = Scene::LoadBeside("Loading");
        PassUntil([&] { return load->done && !Scene::Find("Loading"); });
    }
    // What was stored is there again at the next beginning.
    static void End() { EndGame(); }
    std::vector<std::string> StartAgain() {
        Preferences::Flush();
        End();
        Begin();
        return CloseWhatTheStartBrings();
    }
    // Closes each window over the home screen, also those that come after it, and tells which they were.
    static std::vector<std::string> CloseWhatTheStartBrings() {
        std::vector<std::string> closed;
        for (PassSeconds(0.5); UIFrame::Main()->CurrentWindows()->ScreenId() != ViewConst::VIEW_LEVEL; PassSeconds(0.5)) {
            closed.push_back(UIFrame::Main()->CurrentWindows()->ScreenId());
            UIFrame::Main()->CloseCurrentWindow();
        }
        return closed;
    }

    // Patient: pictures are decoded beside the frames, and a busy machine takes its time for them.
    template <class Condition>
    static bool PassUntil(Condition&& isReached, double seconds = 60) {
        const auto patience = std::chrono::steady_clock::now() + std::chrono::seconds(15);
        for (double passed = 0; passed < seconds || std::chrono::steady_clock::now() < patience; passed += 1.0 / 60) {
            FrameLoop::Step();
            if (isReached()) return true;
        }
        return false;
    }
    static bool Shows(const std::string& screenId) {
        const ScreenController* screen = UIFrame::Main() ? UIFrame::Main()->Find(screenId) : nullptr;
        return screen && screen->showing();
    }
    static void Play(const std::string& taps) {
        const TapScript script(taps);
        PassUntil([&] { return !script.isRunning(); }, 600);
    }
    static IUserDataProxy& Player() { return GameController::userDataProxy(); }

    LogCapture log;
};
