#include "config/GamePreset.hpp"

#include "engine/core/Format.hpp"
#include "engine/platform/Settings.hpp"

std::string GamePreset::serviceUrl() { return Engine::Settings::GetString("server.address"); }
std::string GamePreset::adValueServerUrl() { return Engine::Settings::GetString("operatorTool.address"); }
std::string GamePreset::CombinConfigPath(std::string_view path) { return Engine::Format(defaultConfigPathFmt, path); }
std::string GamePreset::CombinConfigPath(std::string_view path, int32_t userGroup) { return Engine::Format(configPathFmtWithGroup, userGroup, path); }
