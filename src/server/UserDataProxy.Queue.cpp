// In which order the server hears of what happens. One request is on its way at a time.
//
// What counts without asking it (battles, energy and diamonds spent, rewards for rising) reaches it exactly once:
//  1. It is stored in the frame in which it counts.
//  2. All that is stored is sealed into a report with a key. The report never changes any more; what happens later waits for the
//     next one.
//  3. From the next frame on, when the seal is on the disk, the report is sent before anything else; and again, the same under the
//     same key, after 10, 20, 40 ... 300 seconds, until the server has answered. A server that knows the key gives nothing twice.
//     In the pauses other requests pass.
//  4. It is forgotten when the server has accepted it, or has refused it for good (a code above 1000).
//
// What the player asks for (a chest, an upgrade) is sent once and counts when the answer is there. If none came, nobody knows
// whether the server did it: before the next request the records are compared, and if they differ the server's holds.
#include "server/UserDataProxy.hpp"
#include "engine/core/Time.hpp"

namespace Kestrune::Data {

namespace {

constexpr float firstPause = 10, longestPause = 300;
constexpr int32_t refusedForGood = 1001;

}  // namespace

void UserDataProxy::OnUpdate() {
    reportTimer += Time::unscaledDeltaTime();
    UploadMinorData();
    if (ServiceRequest::isSending()) return;
    if (OfflineReportKey().empty() && !IsOfflineDataCleared()) return SealOfflineReport();  // it is sent once it is stored
    if (IsReportDue()) SendReport();
    else SendNextRequest();
}

void UserDataProxy::RequestEnqueue(bool forceWait, std::function<void()> action) { requestFuncQueue.push_back({std::move(action), forceWait, ++lastNumber}); }

void UserDataProxy::SendNextRequest() {
    if (requestFuncQueue.empty()) return;
    if (userdataVerifying && IsOfflineDataCleared() && !isLoginWaiting) {
        userdataVerifying = false;
        return FetchUserData(RmtUserData::TypeFlag::ALL, true);
    }
    const RequestFunc request = std::move(requestFuncQueue.front());
    requestFuncQueue.pop_front();
    request.action();
}

// A waiting login carries the report.
bool UserDataProxy::IsReportDue() { return !OfflineReportKey().empty() && !isLoginWaiting && reportTimer >= reportPause; }

void UserDataProxy::SendReport() {
    PostData::VerifyBattle question;
    question.battleInfo = OfflineReport();
    Send<RmtUserData::VerifyBattleResult>(
        question, [this](const RmtUserData::VerifyBattleResult& result) { OnReportAccepted(result); }, [this](const ServiceError& error) { OnReportFailed(error); },
        OfflineReportKey());
}

void UserDataProxy::OnReportAccepted(const RmtUserData::VerifyBattleResult& result) {
    const RmtUserData::VerifiedData& verified = result.verifiedData;
    if (!verified.airCoreData || !verified.airItemData) return OnReportFailed({ServiceError::Type::UnknowResponse, -1, "the answer has no record"});
    ForgetOfflineReport();
    reportPause = 0;
    using Flag = RmtUserData::TypeFlag;
    if (IsOfflineDataCleared()) SyncParts(verified, Flag::CORE | Flag::ITEM | Flag::EQUIP | Flag::GEM, false);  // else the next answer has all
}

void UserDataProxy::OnReportFailed(const ServiceError& error) {
    reportTimer = 0;
    reportPause = std::clamp(reportPause * 2, firstPause, longestPause);
    if (error.type != ServiceError::Type::ServerOperationFail || error.code < refusedForGood) return;
    ForgetOfflineReport();
    reportPause = 0;
    userdataVerifying = true;
}

}  // namespace Kestrune::Data
