// What belongs to the build and not to the game: server addresses, and where texts lie before the tables are read.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>

struct GamePreset {
    static std::string serviceUrl();  // the game server; empty: the game plays by itself
    // A page of the operator's tool. It is asked by https unless the setting names a protocol; empty without that setting.
    static std::string adValueServerUrl(std::string_view page = {});
    static std::string idBindUrl() { return adValueServerUrl("id_bind"); }
    static std::string adPlatUrl() { return adValueServerUrl("ad_plat"); }

    static constexpr const char* preloadLanguagePath = "Preload/language";
    static constexpr const char* defaultConfigPathFmt = "Config/{0}";
    static constexpr const char* configPathFmtWithGroup = "Config{0}/{1}";
    static constexpr const char* loadingBackground = "China";

    static std::string CombinConfigPath(std::string_view path);
    static std::string CombinConfigPath(std::string_view path, int32_t userGroup);
};
