// In which order the server hears of what happens. One request is on its way at a time, and the server settles a player's requests
// in their order.
//
// What counts without asking it (battles, energy and diamonds spent, rewards for rising) reaches it exactly once:
//  1. It is stored in the frame in which it counts.
//  2. All that is stored becomes a report, and what happens later waits for the next one. The report leaves in the frame after,
//     when it is on the disk as such.
//  3. It is forgotten when the server has accepted it, or has refused it for good (a code above 1000). What the server refuses for
//     now is collected again.
//  4. If no answer comes, or the game ends before it, nobody knows whether the report counted, so it is never just repeated: the
//     next record that the server sends, to a login or to a question, shows it (HasCounted). Until then nothing else is asked.
//
// What the player asks for (a chest, an upgrade) is sent once and counts when the answer is there. If none came, the records are
// compared before the next request, and if they differ the server's holds.
//
// After a failure reports and comparisons rest for 10, 20, 40 ... 300 seconds; a request of the player has them compared at once.
#include "engine/core/Time.hpp"
#include "server/UserDataProxy.hpp"

namespace Kestrune::Data {

namespace {

constexpr float firstPause = 10, longestPause = 300;
constexpr int32_t refusedForGood = 1001;

}  // namespace

void UserDataProxy::OnUpdate() {
    sinceFailure += Time::unscaledDeltaTime();
    UploadMinorData();
    if (ServiceRequest::isSending()) return;
    if (isReportNew && !isLoginWaiting) return SendReport();
    if (IsReportDue()) return MakeReport();
    if (!isLoginWaiting && !IsOfflineDataCleared() && sinceFailure >= pause) return FetchUserData(RmtUserData::TypeFlag::ALL, true);
    SendNextRequest();
}

// Both records must be the same before, or its effect can't be told. A login takes those with experience along.
bool UserDataProxy::IsReportDue() const {
    if (HasOfflineReport() || IsOfflineDataCleared()) return false;
    return isLoginWaiting ? GetUnreportedExp() > 0 : !userdataVerifying && sinceFailure >= pause;
}

void UserDataProxy::RequestEnqueue(bool forceWait, std::function<void()> action, std::function<void(const ServiceError&)> fail) {
    requestFuncQueue.push_back({std::move(action), std::move(fail), forceWait, ++lastNumber});
}

void UserDataProxy::SendNextRequest() {
    if (requestFuncQueue.empty()) return;
    const bool isReportOpen = HasOfflineReport() && !isLoginWaiting;
    const bool isCompared = std::exchange(lastCompared, requestFuncQueue.front().number) == requestFuncQueue.front().number;
    if ((isReportOpen || (userdataVerifying && !isLoginWaiting)) && !isCompared) return FetchUserData(RmtUserData::TypeFlag::ALL, true);
    const RequestFunc request = std::move(requestFuncQueue.front());
    requestFuncQueue.pop_front();
    if (!isReportOpen) return request.action();
    Guard("request", [&] { request.fail(lastFailure); });
    CloseWaitingView();
}

// --- Reports

void UserDataProxy::MakeReport() {
    MakeOfflineReport();
    isReportNew = true;
}

void UserDataProxy::SendReport() {
    isReportNew = false;
    PostData::VerifyBattle question;
    question.battleInfo = OfflineReport();
    Send<RmtUserData::VerifyBattleResult>(
        question, [this](const RmtUserData::VerifyBattleResult& result) { OnReportAnswered(result.verifiedData); },
        [this](const ServiceError& error) {
            if (error.code < refusedForGood) return OnReportFailed(error);
            ForgetOfflineReport();
            userdataVerifying = true;
        });
}

void UserDataProxy::OnReportAnswered(const RmtUserData::VerifiedData& verified) {
    if (!verified.airCoreData || !verified.airItemData) return OnReportFailed(noRecord);
    ForgetOfflineReport();
    pause = 0;
    using Flag = RmtUserData::TypeFlag;
    SyncParts(verified, Flag::CORE | Flag::ITEM | Flag::EQUIP | Flag::GEM, false);
}

void UserDataProxy::OnReportFailed(const ServiceError& error) {
    Rest(error);
    const bool isRefused = error.type == ServiceError::Type::ServerOperationFail || error.type == ServiceError::Type::PostDataError;
    if (isRefused) TakeBackOfflineReport();
}

void UserDataProxy::Rest(const ServiceError& error) {
    lastFailure = error;
    sinceFailure = 0;
    pause = std::clamp(pause * 2, firstPause, longestPause);
}

}  // namespace Kestrune::Data
