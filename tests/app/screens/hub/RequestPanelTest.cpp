// The panel of single requests, as whoever builds a server uses it.
#include <gmock/gmock.h>

#include "Fingers.hpp"
#include "engine/core/JsonValue.hpp"
#include "engine/net/HttpClient.hpp"
#include "engine/platform/Settings.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"

using namespace Engine;

namespace {

// Takes the place of the network: Send notes the body and queues the request, and Poll answers
// what is queued with status 200 and an empty result. The test presses the panel's buttons against
// it, then reads the bodies sent and the log. Transport and settings hold for the whole program,
// so the test puts both back at its end.
class RecordingServer : public HttpTransport {
public:
    void Send(std::shared_ptr<HttpRequest> request) override {
        bodies.push_back(request->postedBody);
        waiting.push_back(std::move(request));
    }
    void Poll() override {
        // The queue is emptied before the first answer goes out. A request sent in reply to an
        // answer lands in the new queue and waits for the next Poll, instead of changing the list
        // under the loop.
        for (const auto& request : std::exchange(waiting, {})) HttpClient::Finish(*request, 200, R"({ "result": {} })", "");
    }
    std::vector<std::string> bodies;
    std::vector<std::shared_ptr<HttpRequest>> waiting;
};

TEST(RequestPanelTest, SendsWhatWasTypedForTheTestPlayer) {
    const auto server = std::make_shared<RecordingServer>();
    HttpClient::Replace(server);
    // Set before the scene is loaded, so that whatever it does at its start already finds this
    // server and player.
    Settings::Override(R"({ "server": { "address": "game.example", "testPlayer": "nobody0001" } })");
    FrameLoop::SetDrawing(false);
    LogCapture log;
    LoadScene("Requests");
    PassSeconds(0.1f);
    const std::vector<Button*> buttons = Scene::FindObject("ServiceRequestTestView")->AllBelow<Button>();
    for (Button* button : buttons) button->Press();
    PassSeconds(0.1f);
    EXPECT_THAT(server->bodies, testing::SizeIs(9));
    for (const std::string& body : server->bodies) EXPECT_THAT(body, testing::HasSubstr(R"("playerID":"nobody0001")"));
    EXPECT_THAT(log.text(), testing::HasSubstr("was answered"));
    EXPECT_THAT(log.text(), testing::HasSubstr("OPEN_DAILY_BOX")) << "this one only tells";
    EXPECT_THAT(log.text(), testing::HasSubstr(R"({"valueA":0,"valueB":""})"));
    EXPECT_EQ(log.errors(), "");

    // Letters instead of a number must stop the request: the count stays at nine and an error
    // tells why.
    Scene::FindObject("ConsumeEnergyCountInput")->Get<InputField>()->SetText("five");
    Scene::FindObject("ConsumeEnergyButton")->Get<Button>()->Press();
    EXPECT_THAT(server->bodies, testing::SizeIs(9));
    EXPECT_THAT(log.errors(), testing::HasSubstr("no number: five"));
    log.Clear();
    Scene::UnloadAll();
    Settings::Reload();
    HttpClient::Replace(nullptr);
}

}  // namespace
