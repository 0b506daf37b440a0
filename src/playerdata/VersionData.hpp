// Which version of the game was installed first, which ran before the last update, and which ran last.
#pragma once
#include <string>

#include "config/Names.hpp"
#include "engine/core/Record.hpp"

namespace Kestrune::Data {

class VersionData {
public:
    static constexpr const char* PREFS_KEY_VERSION = "version";

    void Init();              // reads the record and brings it up to date
    static bool IsNewUser();  // nothing of a player is stored yet

    const std::string& InstallVersion() const { return versionCodePrstData.installVer; }
    const std::string& PrevVersion() const { return versionCodePrstData.prevVer; }
    const std::string& CurVersion() const { return versionCodePrstData.ver; }

private:
    struct VersionCodePrstData {
        std::string installVer;
        std::string prevVer;
        std::string ver;
        FIELDS(installVer, prevVer, ver)
    };
    VersionCodePrstData versionCodePrstData;
};

}  // namespace Kestrune::Data
