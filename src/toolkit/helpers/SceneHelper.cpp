/*
 * Answers questions about touches, the device and the game's version, and writes texts and file
 * digests as hex. The methods are static and keep no state here. Versions are compared part by
 * part with NextPart, while AppendHex serves both String2Unicode and the MD5 digest.
 */
#include "toolkit/helpers/SceneHelper.hpp"

#include <openssl/evp.h>

#include <algorithm>
#include <charconv>
#include <fstream>
#include <iterator>
#include <optional>
#include <stdexcept>
#include <vector>

#include "config/language/CodingUtil.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/core/Random.hpp"
#include "engine/input/Input.hpp"
#include "engine/ui/Pointer.hpp"

namespace Kestrune {

void SceneHelper::ClearMemory() { Assets::OnForget().Invoke(); }

int32_t SceneHelper::GetRandom(int32_t num1, int32_t num2) { return Random::RangeInclusive(std::min(num1, num2), std::max(num1, num2)); }

void SceneHelper::AddChildToParent(Transform& parentTrs, Transform& childTrs) {
    // The parent is set first, because the local values reset below are relative to it.
    childTrs.SetParent(&parentTrs, Transform::Keep::Local);
    childTrs.ResetLocal();
}

// --- What the player touches -------------------------------------------------------------------------

bool SceneHelper::IsTouchIn(const Transform* responseArea) {
    // Gives false if nothing is selected or the area is null; the area itself counts as inside.
    const SceneObject* selected = Pointer::selected();
    return selected && responseArea && selected->transform().IsAtOrBelow(*responseArea);
}

bool SceneHelper::IsPointerOverUIObject() {
    // The first touch wins; the mouse counts only when there is no touch.
    const Vector2 position = Input::touches().empty() ? Input::mousePosition() : Input::touches().front().position;
    return Pointer::Hit(position) != nullptr;
}

// --- The device --------------------------------------------------------------------------------------

std::string SceneHelper::GetScreenshotPath() { return (Platform::PlayerFolder() / "ScreenShot.png").string(); }
// The folder is named by GetActivePlatformName, which is a constant, not by GetPlatformName, which
// asks the system.
std::string SceneHelper::GetPlatformPersistentDataPath() { return (Platform::PlayerFolder() / GetActivePlatformName()).string(); }
std::string SceneHelper::GetNetWorkTypeName() { return Platform::IsNetworkReachable() ? "wifi" : "获取网路信息错误"; }
std::string SceneHelper::GetPlatformName() { return IsIOS() ? "iOS" : "Android"; }
bool SceneHelper::IsIOS() { return Platform::OperatingSystem().starts_with("Darwin"); }

// --- Versions ----------------------------------------------------------------------------------------

namespace {

// Takes the next part off a version; gives nothing if it is no number.
std::optional<int32_t> NextPart(std::string_view& version) {
    // Without a dot, find gives npos and substr takes all the rest, so the last part needs no case
    // of its own.
    const std::string_view part = version.substr(0, version.find('.'));
    // Drops the dot as well, and min covers the last part, which has none: "1.2.0" leaves "2.0",
    // and "0" leaves an empty text.
    version.remove_prefix(std::min(part.size() + 1, version.size()));
    int32_t number = 0;
    const auto [end, error] = std::from_chars(part.data(), part.data() + part.size(), number);
    // The whole part has to be a number: "2b", an empty part or one too large for 32 bits gives
    // nothing.
    return error == std::errc() && end == part.data() + part.size() ? std::optional(number) : std::nullopt;
}

}  // namespace

// Walks through both versions together, and the first pair of parts that differs decides. Parts
// count as numbers, so 1.10.0 is above 1.9.0, though as text it would come before it.
bool SceneHelper::VersionMatching(std::string_view theOperator, std::string_view theVersion) {
    const std::string ownVersion = Platform::AppVersion();
    const bool wantsGreater = theOperator.starts_with('>');
    // Any other operator, an empty one too, asks for exactly the same text.
    if (!wantsGreater && !theOperator.starts_with('<')) return ownVersion == theVersion;
    for (std::string_view own = ownVersion, other = theVersion; !own.empty() && !other.empty();) {
        const std::optional<int32_t> mine = NextPart(own), theirs = NextPart(other);
        // A part that can't be read makes the answer false, whichever way the operator points.
        if (!mine || !theirs) return false;
        // For 1.10.0 against 1.9.0 the second parts decide: 10 > 9 is true, so ">" and ">=" hold
        // and "<" does not.
        if (mine != theirs) return (mine > theirs) == wantsGreater;
    }
    // Reached when a text has run out with no difference so far; then only an operator ending in
    // '=' can hold, and only for equal texts.
    return theOperator.ends_with('=') && ownVersion == theVersion;
}

bool SceneHelper::VersionMatching(std::string_view version) {
    // For ">=1.2.0" this is 2. Without an operator, npos + 1 wraps round to 0, and the whole text
    // is compared for equality.
    const size_t operatorLength = version.find_last_of("<>=") + 1;  // 0 without one
    return VersionMatching(version.substr(0, operatorLength), version.substr(operatorLength));
}

// --- Texts and files ---------------------------------------------------------------------------------

namespace {

// Always two digits, the high one first: 10 gives "0a".
void AppendHex(std::string& text, uint8_t byte) {
    constexpr char digits[] = "0123456789abcdef";
    text += digits[byte >> 4];
    text += digits[byte & 15];
}

}  // namespace

std::string SceneHelper::String2Unicode(std::string_view source) {
    std::string text;
    // Goes by UTF-16 units, so a character outside the basic plane gives two escapes.
    for (const char16_t unit : Tillgrove::Common::CodingUtil::ToUtf16(source)) {
        text += "\\u";
        AppendHex(text, uint8_t(unit >> 8));
        AppendHex(text, uint8_t(unit));
    }
    return text;
}

// The try covers the whole body, so a file that can't be opened also leaves through the handler,
// with the method's name in front of the cause.
std::string SceneHelper::GetMD5HashFromFile(const std::string& fileName) try {
    std::ifstream file(fileName, std::ios::binary);
    if (!file) throw std::runtime_error(fileName + " can't be opened");
    const std::string bytes(std::istreambuf_iterator<char>(file), {});
    // Has room for the longest digest; length tells how much is used, which for MD5 is 16 bytes
    // and so 32 digits.
    uint8_t digest[EVP_MAX_MD_SIZE];
    unsigned length = 0;
    EVP_Digest(bytes.data(), bytes.size(), digest, &length, EVP_md5(), nullptr);
    std::string text;
    for (unsigned i = 0; i < length; ++i) AppendHex(text, digest[i]);
    return text;
} catch (const std::exception& cause) {
    throw std::runtime_error(std::string("GetMD5HashFromFile() fail,error:") + cause.what());
}

}  // namespace Kestrune
