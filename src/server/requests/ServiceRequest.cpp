/*
 * Posts a text to a server and turns the outcome into either a result or a ServiceError. Post
 * numbers the request and hands it to HttpClient; when that finishes, the lambda parses the body,
 * ReadResult looks for a refusal in it, and the matching callback is called. The counters and
 * flags are static, so they are shared by all requests.
 */
#include "server/requests/ServiceRequest.hpp"

#include <optional>

#include "engine/core/Log.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/net/HttpClient.hpp"

namespace Kestrune {

namespace {

constexpr float timeout = 5;

// Setting bit 32 lowers an ASCII letter, so "FAIL" and "Fail" both match; the length is tested
// before any index is used.
bool IsFail(std::string_view state) { return state.size() == 4 && (state[0] | 32) == 'f' && (state[1] | 32) == 'a' && (state[2] | 32) == 'i' && (state[3] | 32) == 'l'; }

std::string TextOf(const JsonValue& object, std::string_view name) {
    const JsonValue* found = object.Find(name);
    return found && found->IsString() ? found->text : std::string();
}

// The member "result" of the answer; a server that has nothing to tell may leave it out. If it is a refusal, `error` says which.
JsonValue* ReadResult(JsonValue& answer, std::optional<ServiceError>& error) {
    JsonValue* result = answer.Find("result");
    if (answer.IsObject() && (!result || result->IsNull())) result = &answer.Set("result", JsonValue::Object());
    if (!result || !result->IsObject()) {
        error = {ServiceError::Type::UnknowResponse, -1, "the answer has no result"};
        return nullptr;
    }
    const JsonValue* code = result->Find("code");
    const int64_t number = code ? code->AsInt() : 0;
    // STATE is tested before Error. With STATE "FAIL", code 1203 is passed on, while 12 becomes
    // -1.
    if (const std::string state = TextOf(*result, "STATE"); IsFail(state))
        error = {ServiceError::Type::ServerOperationFail, number >= 1000 ? ClampToInt(number) : -1, state};
    else if (const std::string rejected = TextOf(*result, "Error"); !rejected.empty()) error = {ServiceError::Type::PostDataError, -1, rejected};
    return result;
}

}  // namespace

int32_t ServiceRequest::Post(std::string url, std::string postData, OnError onError, OnAnswer onAnswer) {
    const int32_t id = ++sendId;
    ++sending;
    HttpClient::Post(std::move(url), std::move(postData), timeout, [id, onError = std::move(onError), onAnswer = std::move(onAnswer)](HttpRequest& request) {
        isSilent = request.status == 0;
        std::optional<ServiceError> error;
        // Declared outside the try because result points into it and is still used by the callback
        // below.
        JsonValue answer;
        JsonValue* result = nullptr;
        try {
            if (!request.succeeded) error = {ServiceError::Type::NetError, -1, request.error, request.wasSent};
            else result = ReadResult(answer = ParseJson(request.body), error);
        } catch (const JsonError& unreadable) {
            error = {ServiceError::Type::UnknowResponse, -1, unreadable.what()};
        }
        // Each path that leaves result null has set error. The count drops afterwards, so
        // isSending is still true inside the callback.
        Guard("answer of the server", [&] { error ? onError(id, *error) : onAnswer(id, *result); });
        --sending;
    });
    return id;
}

}  // namespace Kestrune
