// What the game asks of the device it runs on. Whatever only a phone can do goes through PhoneBridge, which can be replaced.
#pragma once
#include <cstdint>
#include <filesystem>
#include <memory>
#include <span>
#include <string>
#include <string_view>

namespace Engine {

// The calls that go to a phone's own services. On a desktop they are logged.
class PhoneBridge {
public:
    virtual ~PhoneBridge() = default;
    virtual void Vibrate(int32_t milliseconds, int32_t strength);  // strength 1 to 255; 0: the phone's own
    struct Pulse {
        int32_t milliseconds, strength;  // 0: a pause
    };
    virtual void VibratePattern(std::span<const Pulse> pattern);
    virtual std::string OperatingSystem();  // "Android OS 9 / API-28 (PPR1)"
    virtual bool IsInstalled(std::string_view /*package*/) { return false; }
    // Opens a page in a store's own app; `store` is that app's package. False if it can't be opened.
    virtual bool OpenStorePage(std::string_view /*store*/, std::string_view /*page*/) { return false; }
};

// The process's heap in bytes: what it took from the system, what of that is in use, and what lies free.
struct MemoryUse {
    size_t reserved = 0, allocated = 0, unused = 0;
};

class Platform {
public:
    static std::string DeviceId();         // stays the same for an installation, also when the stored values are deleted
    static std::string DeviceModel();
    static std::string OperatingSystem();
    static std::string SystemLanguage();   // "en", "zh-CN", "zh-TW"...
    static std::string AppVersion();
    static std::string BundleId();
    static bool IsNetworkReachable();
    static MemoryUse MemoryInUse();
    static float BatteryLevel();           // 0 to 1; 1 without a battery

    static std::string Clipboard();
    static void SetClipboard(std::string_view text);
    // Opens http and https links only, never through a shell; false if it was refused.
    static bool OpenLink(std::string_view link);
    static void Quit();                    // at the end of the frame
    static bool wantsToQuit;

    static PhoneBridge& Phone();
    static std::shared_ptr<PhoneBridge> ReplacePhone(std::shared_ptr<PhoneBridge> bridge);

    // Where the player's values, logs and own settings lie.
    static std::filesystem::path PlayerFolder();
    static void SetPlayerFolder(std::filesystem::path folder);
    // Reserves the player's folder until the process ends. False: another process plays with this record, and both would spoil it.
    static bool ClaimPlayerFolder();
};

}  // namespace Engine
