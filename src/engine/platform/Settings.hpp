// The build's settings: assets/settings.json, and over it settings.json in the player's folder.
// Server addresses, application ids and keys of outside services are here, never in code.
#pragma once
#include <string>
#include <string_view>

namespace Engine {

class Settings {
public:
    // name: "server.address" is the member "address" of the object "server".
    static std::string GetString(std::string_view name, std::string_view fallback = {});
    static bool GetBool(std::string_view name, bool fallback = false);

    // Reads the build's file only: for settings that decide where the player's folder is.
    static std::string GetBuildString(std::string_view name, std::string_view fallback = {});

    static void Reload();
    static void Override(std::string_view json);  // for tests: a text in place of the player's file
};

}  // namespace Engine
