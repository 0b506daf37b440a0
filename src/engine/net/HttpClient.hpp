// Sends texts to servers. Answers arrive on the main thread, in the frame's step for routines; a request can be awaited.
//   auto request = HttpClient::Post(url, body, 5);
//   co_await request;
//   if (request->succeeded) ... request->body
// http and https only, certificates are checked, and an answer may be 8 MB at most.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Routine.hpp"

namespace Engine {

class HttpRequest : public Operation {
public:
    bool IsDone() const override { return done; }
    void Cancel() { cancelled = true; }  // the request ends in the next frame, as failed

    std::string url, postedBody;
    float timeout = 0;  // seconds for the whole request

    bool done = false;
    bool succeeded = false;  // an answer with a status below 400
    bool cancelled = false;
    int status = 0;          // 0: no answer
    bool wasSent = true;     // false: there was no connection, so certainly nobody has heard it
    std::string body;
    std::string error;       // what to show when it didn't succeed
    std::function<void(HttpRequest&)> onDone;  // called once, however it ended
};

// Sends the requests over the network; tests replace it with a transport of their own.
class HttpTransport {
public:
    virtual ~HttpTransport() = default;
    virtual void Send(std::shared_ptr<HttpRequest> request) = 0;
    virtual void Poll() = 0;  // ends requests by HttpClient::Finish
};

class HttpClient {
public:
    // The body is JSON in UTF-8.
    static std::shared_ptr<HttpRequest> Post(std::string url, std::string body, float timeout, std::function<void(HttpRequest&)> onDone = {});

    static void Poll();  // called by the frame loop
    static void Finish(HttpRequest& request, int status, std::string body, std::string error);
    static std::shared_ptr<HttpTransport> Replace(std::shared_ptr<HttpTransport> transport);  // null: the real one
};

}  // namespace Engine
