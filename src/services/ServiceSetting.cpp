/*
 * Holds the tester's choice of server and player and works out the address for requests. The
 * choice is read from Preferences at first use and kept in memory; the methods that change it go
 * through Choice() and write it back with Save. An address in the choice goes before the one from
 * GamePreset.
 */
#include "services/ServiceSetting.hpp"

#include "config/GamePreset.hpp"
#include "engine/platform/Settings.hpp"
#include "engine/storage/Preferences.hpp"

namespace Kestrune {

namespace {

constexpr std::string_view prefsKey = "service_setting";

}  // namespace

std::optional<ServiceSetting::SreviceSettingPrstData> ServiceSetting::choice;

ServiceSetting::SreviceSettingPrstData& ServiceSetting::Choice() {
    if (!choice) {
        // Defaults are in place before reading, so without a stored choice the id is -1 and both
        // texts are empty.
        choice.emplace();
        if (Preferences::Has(prefsKey)) Guard("the choice of the server", [] { FromJsonText(*choice, Preferences::GetString(prefsKey)); });
    }
    return *choice;
}

std::string ServiceSetting::ChineseReleaseServer() { return GamePreset::serviceUrl(); }
std::string ServiceSetting::ChineseTestServer() { return Settings::GetString("server.testAddress"); }

std::string ServiceSetting::GetUrl() { return overridedUrl().empty() ? GamePreset::serviceUrl() : overridedUrl(); }

// The list is built once, so the test server's address is the one the settings held at the first
// call.
const OrderedMap<int32_t, ServiceInfo>& ServiceSetting::GetServiceInfoDic() {
    static const OrderedMap<int32_t, ServiceInfo> servers{
        {0, {0, "国内正式服", ChineseReleaseServer(), false}},
        {1, {1, "国内测试服", ChineseTestServer(), true}},
        {CustomServerId, {CustomServerId, "自定义", "", true}},
    };
    return servers;
}

void ServiceSetting::SwitchServiceInfo(int32_t id) {
    const ServiceInfo* info = GetServiceInfo(id);
    // Before any choice the current id is -1, so picking 0 counts as a switch too and deletes the
    // stored values.
    if (info && id != selectServerInfoId()) SwitchServiceInfo(*info);
}

void ServiceSetting::SwitchServiceInfo(int32_t id, std::string_view server_address) {
    Choice().selectServerInfoId = id;
    Choice().overridedUrl = server_address;
    // Must come between changing the choice and saving it: the choice survives in memory,
    // overridedPlayerId included, and Save stores it again after everything else is gone.
    Preferences::DeleteAll();
    Save();
}

void ServiceSetting::ForceChangePlayerId(std::string_view id) {
    if (id.empty()) return;
    Choice().overridedPlayerId = id == "--" ? "" : id;
    Save();
}

std::string ServiceSetting::ToJson() { return ToJsonText(Choice()); }

void ServiceSetting::FromJsonOverwrite(std::string_view json) {
    // Stored only if Guard reports success, so a text that can't be read doesn't replace the
    // stored choice.
    if (Guard("the choice of the server", [&] { FromJsonText(Choice(), json); })) Save();
}

std::string ServiceSetting::IDBindServerUrl() { return GamePreset::idBindUrl(); }
std::string ServiceSetting::AdPlatServerUrl() { return GamePreset::adPlatUrl(); }

void ServiceSetting::Save() { Preferences::Set(prefsKey, ToJsonText(Choice())); }

}  // namespace Kestrune
