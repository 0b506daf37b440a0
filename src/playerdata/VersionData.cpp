/*
 * Compares the stored version record with the version now running and writes it back, so that the
 * three getters answer from memory once Init has run.
 */
#include "playerdata/VersionData.hpp"

#include <algorithm>
#include <array>

#include "engine/platform/Platform.hpp"
#include "engine/storage/Preferences.hpp"
#include "foundation/helpers/GameUtil.hpp"
#include "playerdata/UserData.hpp"

namespace Kestrune::Data {

bool VersionData::IsNewUser() {
    using Key = UserData::PrefsKey;
    const std::array keys{Key::CORE, Key::STAGE, Key::EQUIP, Key::TALENT, Key::RUNNING, Key::BATTLING, Key::USERSETTING, Key::OFFLINE};
    return std::none_of(keys.begin(), keys.end(), [](const char* key) { return Preferences::Has(key); });
}

void VersionData::Init() {
    constexpr const char* beforeThisRecord = "1.2.8";  // the last version that didn't keep one
    VersionCodePrstData& versions = versionCodePrstData;
    const std::string running = Platform::AppVersion();
    if (Preferences::Has(PREFS_KEY_VERSION)) Guard("the version record", [&] { FromJsonText(versions, Preferences::GetString(PREFS_KEY_VERSION)); });

    // Goes by the player's keys, so Init has to run before the first of them is saved, or a new
    // player counts as an old one.
    if (IsNewUser()) {
        versions = {running, running, running};
    } else {
        for (std::string* version : {&versions.installVer, &versions.prevVer, &versions.ver})
            if (version->empty()) *version = beforeThisRecord;
        // ver moves to prevVer before it is overwritten; an equal or higher ver changes neither,
        // so prevVer survives ordinary starts.
        if (GameUtil::CompareVersion(versions.ver, running) < 0) {
            versions.prevVer = versions.ver;
            versions.ver = running;
        }
    }
    Preferences::Set(PREFS_KEY_VERSION, ToJsonText(versions));
}

}  // namespace Kestrune::Data
