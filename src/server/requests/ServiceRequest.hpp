// Asks the game's server one thing: a record out, a record back. Exactly one of the two callbacks is called, on the main
// thread and never before Send has returned; both get the number that Send gave.
//   ServiceRequest::Send<SysRmtData::TimeResult>(ToJsonText(question), {this, &Clock::OnTime}, {this, &Clock::OnError});
#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/Callback.hpp"
#include "engine/core/Record.hpp"
#include "services/ServiceError.hpp"
#include "services/ServiceSetting.hpp"

namespace Kestrune {

class ServiceRequest {
public:
    template <class T>
    using OnSuccess = Callback<int32_t, const T&>;
    using OnError = Callback<int32_t, const ServiceError&>;
    using Completion = std::function<void(JsonValue& answer, std::vector<ReadProblem>& problems)>;  // is called before the answer is read

    template <class T>
    static int32_t Send(std::string postData, OnSuccess<T> onSuccess, OnError onError, Completion complete = {}) {
        return Send<T>(ServiceSetting::GetUrl(), std::move(postData), std::move(onSuccess), std::move(onError), std::move(complete));
    }
    template <class T>
    static int32_t Send(std::string url, std::string postData, OnSuccess<T> onSuccess, OnError onError, Completion complete = {}) {
        return Post(std::move(url), std::move(postData), onError, [onSuccess, onError, complete = std::move(complete)](int32_t id, JsonValue& answer) {
            T result;
            std::vector<ReadProblem> problems;
            if (complete) complete(answer, problems);
            if (problems.empty()) problems = ReadRecord(&result, RecordOf<T>(), answer);
            if (problems.empty()) onSuccess(id, result);
            else onError(id, {ServiceError::Type::UnknowResponse, -1, problems[0].path + ": " + problems[0].what});
        });
    }

    static bool isSending() { return sending > 0; }
    static bool isServerSilent() { return isSilent; }  // the last question got no answer at all, not even a refusal

private:
    using OnAnswer = std::function<void(int32_t id, JsonValue& result)>;
    static int32_t Post(std::string url, std::string postData, OnError onError, OnAnswer onAnswer);

    static inline int32_t sendId = 0;
    static inline int32_t sending = 0;
    static inline bool isSilent = false;
};

}  // namespace Kestrune
