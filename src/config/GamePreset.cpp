/*
 * Builds addresses from two settings and config paths from format patterns, asking the settings
 * again on each call.
 */
#include "config/GamePreset.hpp"

#include "engine/core/Format.hpp"
#include "engine/platform/Settings.hpp"

std::string GamePreset::serviceUrl() { return Engine::Settings::GetString("server.address"); }

std::string GamePreset::adValueServerUrl(std::string_view page) {
    const std::string address = Engine::Settings::GetString("operatorTool.address");
    if (address.empty()) return {};
    // The setting should not end in a slash, as the pattern supplies the one before the path.
    return Engine::Format("{0}{1}/tolkGM2021/brenvale/{2}", address.find("://") == address.npos ? "https://" : "", address, page);
}

std::string GamePreset::CombinConfigPath(std::string_view path) { return Engine::Format(defaultConfigPathFmt, path); }
// The group is the last parameter but the first value in the pattern: path "a" with group 2 gives
// "Config2/a".
std::string GamePreset::CombinConfigPath(std::string_view path, int32_t userGroup) { return Engine::Format(configPathFmtWithGroup, userGroup, path); }
