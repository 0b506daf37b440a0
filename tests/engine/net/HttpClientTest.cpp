/*
 * Runs the HTTP client against a local server and checks how a request ends, be it with an answer,
 * a failure, a timeout or a cancel. The fixture has the server running on a thread of its own
 * before a test body starts; the test then posts, polls until the request is done and reads the
 * outcome from the request. The system's name lookup is replaced for the whole program, to make
 * one host name slow.
 */
#include "engine/net/HttpClient.hpp"

#include <dlfcn.h>
#include <gtest/gtest.h>
#include <httplib.h>

#include <thread>

using namespace Engine;

// Replaces the system's function, which without a network looks for a name's address until it gives up, usually for ten seconds.
extern "C" int getaddrinfo(const char* name, const char* service, const addrinfo* hints, addrinfo** result) {
    // RTLD_NEXT finds the definition that comes after this one; calling getaddrinfo by its name
    // would end up here again.
    static const auto ask = reinterpret_cast<decltype(&getaddrinfo)>(dlsym(RTLD_NEXT, "getaddrinfo"));
    // A null name is legal for getaddrinfo but not for string_view, so it is tested first.
    if (!name || std::string_view(name) != "unreachable.invalid") return ask(name, service, hints, result);
    std::this_thread::sleep_for(std::chrono::seconds(1));
    return EAI_AGAIN;
}

namespace {

class HttpClientTest : public testing::Test {
protected:
    HttpClientTest() {
        server.Post("/echo", [](const httplib::Request& request, httplib::Response& response) {
            response.set_content(request.get_header_value("Content-Type") + "|" + request.body, "text/plain");
        });
        server.Post("/fail", [](const httplib::Request&, httplib::Response& response) { response.status = 500; });
        server.Post("/slow", [](const httplib::Request&, httplib::Response&) { std::this_thread::sleep_for(std::chrono::milliseconds(400)); });
        server.Post("/huge", [](const httplib::Request&, httplib::Response& response) { response.set_content(std::string(9 << 20, 'x'), "text/plain"); });
        port = server.bind_to_any_port("127.0.0.1");
        // listen_after_bind blocks until stop, hence the thread. The loop below makes sure that
        // the destructor's stop meets a running server, as join would otherwise wait forever.
        thread = std::thread([this] { server.listen_after_bind(); });
        while (!server.is_running()) std::this_thread::yield();
    }
    ~HttpClientTest() {
        HttpClient::Replace(nullptr);
        server.stop();
        thread.join();
    }

    std::shared_ptr<HttpRequest> Wait(std::shared_ptr<HttpRequest> request) {
        while (!request->IsDone()) {
            HttpClient::Poll();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return request;
    }
    std::string Url(const char* path) const { return "http://127.0.0.1:" + std::to_string(port) + path; }

    httplib::Server server;
    std::thread thread;
    int port = 0;
};

TEST_F(HttpClientTest, PostsAndCallsBackOnce) {
    int calls = 0;
    const auto request = HttpClient::Post(Url("/echo"), "{\"a\":\"\xE4\xBD\xA0\"}", 5, [&](HttpRequest&) { ++calls; });
    EXPECT_FALSE(request->IsDone()) << "an answer never comes within the call";
    Wait(request);
    EXPECT_TRUE(request->succeeded);
    EXPECT_EQ(request->body, "application/json|{\"a\":\"\xE4\xBD\xA0\"}");
    EXPECT_EQ(calls, 1);
}

TEST_F(HttpClientTest, EveryFailureEndsTheRequest) {
    // A status of 0 means that no answer came. The huge answer shows that 200 alone is no success:
    // its 9 MiB arrive with a good status and still count as a failure.
    const struct {
        std::string url;
        float timeout;
        int status;
    } cases[] = {{Url("/fail"), 5, 500}, {Url("/slow"), 0.1f, 0}, {Url("/huge"), 5, 200}, {"http://127.0.0.1:1/", 5, 0}, {"file:///etc/hostname", 5, 0}};
    for (const auto& [url, timeout, status] : cases) {
        const auto request = Wait(HttpClient::Post(url, "{}", timeout));
        EXPECT_FALSE(request->succeeded) << url;
        EXPECT_EQ(request->status, status) << url;
        EXPECT_NE(request->error, "") << url;
    }
    const auto cancelled = HttpClient::Post(Url("/slow"), "{}", 5);
    cancelled->Cancel();
    EXPECT_EQ(Wait(cancelled)->error, "cancelled");
}

TEST_F(HttpClientTest, NoFrameWaitsForAnAddress) {
    // The lookup takes 1 s and the request may take 0.1 s, so a Poll that waited for the lookup
    // would break the limit of 700 ms.
    const auto request = HttpClient::Post("http://unreachable.invalid/", "{}", 0.1f);
    const auto start = std::chrono::steady_clock::now();
    EXPECT_FALSE(Wait(request)->succeeded);
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::milliseconds(700));
}

}  // namespace
