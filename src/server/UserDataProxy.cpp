// The panel that says "one moment", and what the player is told when a request fails.
#include "server/UserDataProxy.hpp"

#include <algorithm>

#include "foundation/framework/GlobalEventDetector.hpp"

namespace Kestrune::Data {

using Tillgrove::Common::GlobalEventDetector;

UserDataProxy::~UserDataProxy() { GlobalEventDetector::RemoveOnUpdate({this, &UserDataProxy::OnUpdate}); }

void UserDataProxy::ShowWaitingView() {
    if (!std::exchange(waitingViewVisible, true)) setNetWaitingView(true);
}

void UserDataProxy::CloseWaitingView() {
    if (waitingViewVisible && !HasForceWaitRequestInQueue()) setNetWaitingView(waitingViewVisible = false);
}

bool UserDataProxy::HasForceWaitRequestInQueue() const {
    return std::any_of(requestFuncQueue.begin(), requestFuncQueue.end(), [](const RequestFunc& request) { return request.forceWait; });
}

void UserDataProxy::ProcessCommonRequestError(OnFail onFail, const ServiceError& error) {
    if (onFail >= OnFail::LogIn) {
        needsNewLogin = true;
        Rest(error);
    }
    if (onFail >= OnFail::Tell) showHintMessage(ErrorLangkey(error));
    if (onFail >= OnFail::Verify) userdataVerifying = true;
}

// If the server refuses what a screen has offered, it knows something that this record lacks, and a login brings it.
bool UserDataProxy::IsGranted(int32_t result) {
    if (result <= 0) needsNewLogin = true;
    return result > 0;
}

std::string_view UserDataProxy::ErrorLangkey(const ServiceError& error) {
    if (error.type == ServiceError::Type::ServerOperationFail && error.code > 1000) return "Data_Errors";
    return NameOf(error.type);
}

}  // namespace Kestrune::Data
