/*
 * Chooses the proxy that keeps the player's record, readies it and hands language and stage
 * questions on to it. Readying takes two steps: CreateProxy() runs Preinit() at once, while Init()
 * waits for InitProxy(), which brings the callbacks for the waiting view and the hints.
 */
#include "playerdata/PlayerRecord.hpp"

#include "engine/storage/Preferences.hpp"
#include "playerdata/LocalUserDataProxy.hpp"
#include "playerdata/VersionData.hpp"
#include "services/ServiceSetting.hpp"

namespace Kestrune::Data {

std::shared_ptr<IUserDataProxy> PlayerRecord::CreateProxy() {
    std::shared_ptr<IUserDataProxy> proxy;
    // The factory is tested before it is called, since an empty std::function throws
    // std::bad_function_call. If either condition fails, the local proxy is made.
    if (createServerProxy && !ServiceSetting::GetUrl().empty()) proxy = createServerProxy();
    else proxy = std::make_shared<LocalUserDataProxy>();
    proxy->Preinit();
    return proxy;
}

std::shared_ptr<VersionData> PlayerRecord::CreateVersionData() {
    Preferences::Flush();  // VersionData knows an old installation by its stored record
    auto versions = std::make_shared<VersionData>();
    versions->Init();
    return versions;
}

void PlayerRecord::InitProxy(IUserDataProxy& proxy, Callback<bool> setNetWaitingView, Callback<std::string_view> showHintMessage) {
    proxy.Init(std::move(setNetWaitingView), std::move(showHintMessage));
}

std::string PlayerRecord::CurrLanguage(IUserDataProxy& proxy) { return proxy.CurrLanguage(); }
void PlayerRecord::SetCurrLanguage(IUserDataProxy& proxy, const std::string& id) { proxy.SetCurrLanguage(id); }
bool PlayerRecord::IsStageFinished(IUserDataProxy& proxy, int32_t stageId) { return proxy.IsStageFinished(stageId); }

}  // namespace Kestrune::Data
