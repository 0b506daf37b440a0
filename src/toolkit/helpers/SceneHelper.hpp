// Questions to the scene, the device and the platform.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/platform/Platform.hpp"
#include "engine/scene/SceneObject.hpp"
#include "foundation/Names.hpp"

namespace Kestrune {

class SceneHelper {
public:
    static int32_t GetRandom(int32_t num1, int32_t num2);  // both ends can come, in any order

    static bool IsTouchIn(const Transform* responseArea);  // the selected object lies there
    static bool IsPointerOverUIObject();

    static std::string GetScreenshotPath();
    static std::string GetPlatformPersistentDataPath();
    static std::string GetNetWorkTypeName();
    static std::string GetDeviceName() { return Platform::DeviceModel(); }
    static std::string GetDeviceSystem() { return Platform::OperatingSystem(); }
    static std::string GetPlatformName();
    static std::string GetActivePlatformName() { return "Android"; }
    static bool IsEditor() { return false; }
    static bool IsAndroid() { return !IsIOS(); }  // a desktop passes for one
    static bool IsIOS();
    static bool IsActiveAndroid() { return true; }
    static bool IsActiveIos() { return false; }
    static float BatteryLevel() { return Platform::BatteryLevel(); }

    // The game's version against another one: (">=", "1.2.0"), or ">=1.2.0" in one text.
    static bool VersionMatching(std::string_view theOperator, std::string_view theVersion);
    static bool VersionMatching(std::string_view version);

    static std::string String2Unicode(std::string_view source);          // "A" gives "\u0041"
    static std::string GetMD5HashFromFile(const std::string& fileName);  // throws if it can't be read
};

}  // namespace Kestrune
