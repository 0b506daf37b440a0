// Single questions to the server, and every way in which they may end.
#include <gmock/gmock.h>

#include "engine/net/HttpClient.hpp"
#include "playerdata/records/SysRmtData.hpp"
#include "server/requests/ServiceRequest.hpp"

using namespace Kestrune;

namespace {

// Answers each request with the same text.
class OneAnswer : public HttpTransport {
public:
    // Only queues the request, so Send has returned and the request is still under way until the
    // test calls Poll.
    void Send(std::shared_ptr<HttpRequest> request) override { waiting.push_back(std::move(request)); }
    void Poll() override {
        // The list is emptied before anyone is answered, so a request sent from inside a callback
        // would wait for the next Poll. Status 0 stands for no connection and is the one status
        // that brings an error text.
        for (const auto& request : std::exchange(waiting, {})) HttpClient::Finish(*request, status, body, status ? "" : "no connection");
    }
    int status = 200;
    std::string body;
    std::vector<std::shared_ptr<HttpRequest>> waiting;
};

TEST(ServiceRequestTest, EndsInOneOfTwoWays) {
    struct Case {
        int status;
        const char* body;
        const char* end;
    };
    const Case cases[] = {
        {200, R"({"result": {"timestamp": 1700000000}, "desc": "ok"})", "time 1700000000"},
        {200, R"({"result": {}})", "time 0"},
        {200, R"({"result": {"STATE": "FAIL", "code": 1001}})", "ServerOperationFail 1001"},
        {200, R"({"result": {"Error": "no such field"}})", "PostDataError -1"},
        {200, "{}", "time 0"},
        {200, "[]", "UnknowResponse -1"},
        {200, R"({"result": "maintenance"})", "UnknowResponse -1"},
        {200, "<html>", "UnknowResponse -1"},
        {500, "", "NetError -1"},
        {0, "", "NetError -1"},
    };
    const auto network = std::make_shared<OneAnswer>();
    HttpClient::Replace(network);
    for (const Case& c : cases) {
        network->status = c.status;
        network->body = c.body;
        std::vector<std::string> ends;
        // Both callbacks catch `id` by reference before it has a value. That works because
        // OneAnswer finishes nothing inside Send: `id` is set by the time Poll calls them.
        const int32_t id = ServiceRequest::Send<SysRmtData::TimeResult>(
            "http://game.example", "{}", [&](int32_t, const SysRmtData::TimeResult& time) { ends.push_back("time " + std::to_string(time.timestamp)); },
            [&](int32_t answered, const ServiceError& error) {
                EXPECT_EQ(answered, id);
                ends.push_back(std::string(NameOf(error.type)) + " " + std::to_string(error.code));
            });
        EXPECT_TRUE(ServiceRequest::isSending());
        EXPECT_THAT(ends, testing::IsEmpty());
        HttpClient::Poll();
        // One list takes both kinds of end, so a request that ended twice, or as success and
        // failure together, would show here as a second element.
        EXPECT_THAT(ends, testing::ElementsAre(c.end)) << c.body;
        EXPECT_FALSE(ServiceRequest::isSending());
    }
    // The transport is shared by the whole process, so it must not outlast this test.
    HttpClient::Replace(nullptr);
}

}  // namespace
