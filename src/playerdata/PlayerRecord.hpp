// Brings the player's record to DataManager, which stands below this layer. Registered once, before the game starts:
//   PlayerRecord::Register();
#pragma once
#include <functional>
#include <memory>

#include "config/DataManager.hpp"

namespace Kestrune::Data {

class PlayerRecord : public IPlayerRecord {
public:
    static void Register() { DataManager::RegisterPlayerRecord(std::make_shared<PlayerRecord>()); }

    // Makes the proxy that talks to a server; set by the layer that has it. Without a server's address in the settings
    // the game plays by itself.
    static inline std::function<std::shared_ptr<IUserDataProxy>()> createServerProxy;

    std::shared_ptr<IUserDataProxy> CreateProxy() override;
    std::shared_ptr<VersionData> CreateVersionData() override;
    void InitProxy(IUserDataProxy& proxy, Callback<bool> setNetWaitingView, Callback<std::string_view> showHintMessage) override;
    std::string CurrLanguage(IUserDataProxy& proxy) override;
    void SetCurrLanguage(IUserDataProxy& proxy, const std::string& id) override;
    bool IsStageFinished(IUserDataProxy& proxy, int32_t stageId) override;
};

}  // namespace Kestrune::Data
