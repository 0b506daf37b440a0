/*
 * Gives the device a lasting id and puts its player in a test group. Both are read from the
 * preferences when first asked for and then kept in file-wide variables. The group is worked out
 * from the id and stored together with a forced and a remote one as a single record. Each change
 * writes that whole record, so it has to be read before anything in it is changed.
 */
#include "config/tables/UserAttribute.hpp"

#include <optional>
#include <random>

#include "engine/core/Record.hpp"
#include "engine/core/Trim.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/storage/Preferences.hpp"

namespace Kestrune::Common {

namespace {

constexpr std::string_view prstDataPath = "pseudo_unique_id";
constexpr std::string_view infoPrstDataPath = "pseudo_user_group";

struct GroupInfo {
    int32_t group = -1;
    int32_t forceGroup = -1;
    int32_t remoteGroup = -1;
    FIELDS(group, forceGroup, remoteGroup)
};

std::string idValue;
std::optional<GroupInfo> groupInfo;  // once it has been read

void SaveGroup() { Preferences::Set(infoPrstDataPath, ToJsonText(*groupInfo)); }

// Other characters count as 0, so a stored id that isn't hexadecimal still gives a group.
int32_t HexDigit(char digit) {
    if (digit >= 'a' && digit <= 'f') return digit - 'a' + 10;
    if (digit >= 'A' && digit <= 'F') return digit - 'A' + 10;
    return digit >= '0' && digit <= '9' ? digit - '0' : 0;
}

}  // namespace

const std::string& UserAttribute::Get() {
    if (idValue.empty()) idValue = Trim(Preferences::GetString(prstDataPath));
    if (idValue.empty()) {
        idValue = CreatePesudoId();
        Preferences::Set(prstDataPath, idValue);
    }
    return idValue;
}

std::string UserAttribute::CreatePesudoId() {
    std::random_device chance;
    std::string id;
    for (int i = 0; i < 32; ++i) id += "0123456789abcdef"[chance() % 16];
    return id;
}

std::string UserAttribute::GetDeviceId() { return Platform::DeviceId(); }

void UserAttribute::TryReadPrstInfo() {
    if (groupInfo) return;
    groupInfo.emplace();
    if (Preferences::Has(infoPrstDataPath)) Guard("the player's test group", [] { FromJsonText(*groupInfo, Preferences::GetString(infoPrstDataPath)); });
}

int32_t UserAttribute::GetGroup() {
    TryReadPrstInfo();
    if (groupInfo->forceGroup > 0) return groupInfo->forceGroup;
    if (groupInfo->group <= 0) {
        // An id that ends in e gives 14 % 4 + 1 = 3. Get() never returns an empty text, so back()
        // has a character to read.
        groupInfo->group = HexDigit(Get().back()) % 4 + 1;
        SaveGroup();
    }
    return groupInfo->group;
}

void UserAttribute::ForceSetGroup(int32_t group) {
    TryReadPrstInfo();
    groupInfo->forceGroup = group;
    SaveGroup();
}

int32_t UserAttribute::GetRemoteGroup() {
    TryReadPrstInfo();
    return groupInfo->remoteGroup;
}

void UserAttribute::SetRemoteGroup(int32_t group) {
    TryReadPrstInfo();
    groupInfo->remoteGroup = group;
    SaveGroup();
}

// The stored values stay, so the next call reads the same id and groups again.
void UserAttribute::Reset() {
    idValue.clear();
    groupInfo.reset();
}

}  // namespace Kestrune::Common
