#include "engine/net/HttpClient.hpp"

#include <curl/curl.h>

#include <utility>
#include <vector>

#include "engine/core/Log.hpp"

namespace Engine {

namespace {

constexpr size_t largestAnswer = 8 << 20;

class CurlTransport : public HttpTransport {
public:
    CurlTransport() {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        multi_ = curl_multi_init();
    }
    ~CurlTransport() override {
        for (Transfer& transfer : transfers_) Release(transfer);
        curl_multi_cleanup(multi_);
    }

    void Send(std::shared_ptr<HttpRequest> request) override {
        CURL* handle = curl_easy_init();
        curl_slist* headers = curl_slist_append(nullptr, "Content-Type: application/json");
        headers = curl_slist_append(headers, "Expect:");
        curl_easy_setopt(handle, CURLOPT_URL, request->url.c_str());
        curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(handle, CURLOPT_HTTPHEADER, headers);
        curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(request->postedBody.size()));
        curl_easy_setopt(handle, CURLOPT_POSTFIELDS, request->postedBody.data());
        curl_easy_setopt(handle, CURLOPT_TIMEOUT_MS, long(request->timeout * 1000));
        curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
        curl_easy_setopt(handle, CURLOPT_QUICK_EXIT, 1L);  // else the game stands still until the system gives up finding the address
        curl_easy_setopt(handle, CURLOPT_FORBID_REUSE, 1L);  // else an answer that comes twice would count as the answer to the next request
        curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, &CurlTransport::Receive);
        curl_easy_setopt(handle, CURLOPT_WRITEDATA, request.get());
        KeepCertificates(handle);
        curl_multi_add_handle(multi_, handle);
        transfers_.push_back({handle, headers, std::move(request)});
        int running = 0;
        curl_multi_perform(multi_, &running);  // the request starts now, not in the next frame
    }

    void Poll() override {
        if (transfers_.empty()) return;
        int running = 0, waiting = 0;
        curl_multi_perform(multi_, &running);
        while (const CURLMsg* message = curl_multi_info_read(multi_, &waiting))
            if (message->msg == CURLMSG_DONE) End(message->easy_handle, message->data.result);
        for (size_t i = transfers_.size(); i--;)
            if (transfers_[i].request->cancelled) End(transfers_[i].handle, CURLE_ABORTED_BY_CALLBACK);
    }

private:
    struct Transfer {
        CURL* handle;
        curl_slist* headers;
        std::shared_ptr<HttpRequest> request;
    };

    // The library reads the file of certificates once and keeps it, but not if it also has a folder of certificates: then each
    // request reads the file again, which takes longer than a frame. So the folder isn't used.
    static void KeepCertificates(CURL* handle) {
        const char* file = nullptr;
        if (curl_easy_getinfo(handle, CURLINFO_CAINFO, &file) == CURLE_OK && file) curl_easy_setopt(handle, CURLOPT_CAPATH, nullptr);
    }

    static size_t Receive(char* data, size_t size, size_t count, void* to) {
        std::string& body = static_cast<HttpRequest*>(to)->body;
        if (body.size() + size * count > largestAnswer) return 0;
        body.append(data, size * count);
        return size * count;
    }

    void Release(Transfer& transfer) {
        curl_multi_remove_handle(multi_, transfer.handle);
        curl_easy_cleanup(transfer.handle);
        curl_slist_free_all(transfer.headers);
    }

    void End(CURL* handle, CURLcode result) {
        for (size_t i = 0; i < transfers_.size(); ++i) {
            if (transfers_[i].handle != handle) continue;
            long status = 0, bytesSent = 0;
            curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
            curl_easy_getinfo(handle, CURLINFO_REQUEST_SIZE, &bytesSent);
            Transfer transfer = std::move(transfers_[i]);
            transfers_.erase(transfers_.begin() + std::ptrdiff_t(i));
            Release(transfer);
            HttpRequest& request = *transfer.request;
            request.wasSent = bytesSent > 0;
            std::string error = request.cancelled ? "cancelled" : result == CURLE_OK ? "" : curl_easy_strerror(result);
            HttpClient::Finish(request, int(status), std::move(request.body), std::move(error));
            return;
        }
    }

    CURLM* multi_ = nullptr;
    std::vector<Transfer> transfers_;
};

std::shared_ptr<HttpTransport>& CurrentTransport() {
    static std::shared_ptr<HttpTransport> transport;
    return transport;
}

}  // namespace

std::shared_ptr<HttpRequest> HttpClient::Post(std::string url, std::string body, float timeout, std::function<void(HttpRequest&)> onDone) {
    std::shared_ptr<HttpTransport>& transport = CurrentTransport();
    if (!transport) transport = std::make_shared<CurlTransport>();
    auto request = std::make_shared<HttpRequest>();
    request->url = std::move(url);
    request->postedBody = std::move(body);
    request->timeout = timeout;
    request->onDone = std::move(onDone);
    transport->Send(request);
    return request;
}

void HttpClient::Poll() {
    if (const std::shared_ptr<HttpTransport> transport = CurrentTransport()) transport->Poll();
}

void HttpClient::Finish(HttpRequest& request, int status, std::string body, std::string error) {
    if (request.done) return;
    request.status = status;
    request.body = std::move(body);
    request.error = std::move(error);
    if (request.error.empty() && status >= 400) request.error = "HTTP " + std::to_string(status);
    request.succeeded = request.error.empty();
    request.done = true;
    if (const auto onDone = std::exchange(request.onDone, {})) Guard("answer of a server", [&] { onDone(request); });
}

std::shared_ptr<HttpTransport> HttpClient::Replace(std::shared_ptr<HttpTransport> transport) { return std::exchange(CurrentTransport(), std::move(transport)); }

}  // namespace Engine
