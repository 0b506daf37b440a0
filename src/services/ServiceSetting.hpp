// Which game server the game talks to. The build's settings name them; on test devices a tester may choose one, type an
// address, or play as somebody else. The choice is stored, and a switch forgets the player that belongs to the old server.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "config/Names.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/Record.hpp"

namespace Kestrune {

struct ServiceInfo {
    int32_t id = 0;
    std::string name;
    std::string server_address;  // where requests go
    bool isTest = false;

    std::string ShowServerAddress() const { return name + ": " + server_address; }
};

class ServiceSetting {
public:
    static constexpr int32_t CustomServerId = 2;
    static std::string ChineseReleaseServer();
    static std::string ChineseTestServer();

    static std::string GetUrl();  // empty: there is no server, and the game plays by itself
    static const std::string& overridedUrl() { return Choice().overridedUrl; }
    static const std::string& overridedPlayerId() { return Choice().overridedPlayerId; }  // empty: the device's own
    static int32_t selectServerInfoId() { return Choice().selectServerInfoId; }           // -1: never chosen

    static const OrderedMap<int32_t, ServiceInfo>& GetServiceInfoDic();
    static const ServiceInfo* GetServiceInfo(int32_t id) { return GetServiceInfoDic().Find(id); }

    // A switch deletes all stored values, the player's record too. The first form ignores an unknown id and the current one.
    static void SwitchServiceInfo(int32_t id);
    static void SwitchServiceInfo(const ServiceInfo& info) { SwitchServiceInfo(info.id, info.server_address); }
    static void SwitchServiceInfo(int32_t id, std::string_view server_address);

    static void ForceChangePlayerId(std::string_view id);  // "--": the device's own id again
    static std::string ToJson();
    static void FromJsonOverwrite(std::string_view json);

    static std::string IDBindServerUrl();
    static std::string AdPlatServerUrl();

    static void Reset() { choice.reset(); }  // for tests: as after a new start

private:
    struct SreviceSettingPrstData {
        int32_t selectServerInfoId = -1;
        std::string overridedUrl;
        std::string overridedPlayerId;
        FIELDS(selectServerInfoId, overridedUrl, overridedPlayerId)
    };
    static SreviceSettingPrstData& Choice();
    static void Save();
    static std::optional<SreviceSettingPrstData> choice;  // once it has been read
};

}  // namespace Kestrune
