#include "engine/platform/Platform.hpp"

#include <SDL_clipboard.h>
#include <SDL_filesystem.h>
#include <SDL_locale.h>
#include <SDL_misc.h>
#include <SDL_platform.h>
#include <SDL_power.h>
#include <malloc.h>
#include <sys/utsname.h>

#include <cstdio>
#include <fstream>
#include <random>

#include "engine/core/Log.hpp"
#include "engine/platform/Settings.hpp"

namespace Engine {

bool Platform::wantsToQuit = false;

namespace {

std::filesystem::path& ChosenPlayerFolder() {
    static std::filesystem::path folder;
    return folder;
}

std::shared_ptr<PhoneBridge>& CurrentPhone() {
    static std::shared_ptr<PhoneBridge> phone = std::make_shared<PhoneBridge>();
    return phone;
}

std::string NewDeviceId() {
    std::random_device chance;
    char id[33];
    for (int i = 0; i < 4; ++i) std::snprintf(id + i * 8, 9, "%08x", chance());
    return id;
}

utsname SystemName() {
    utsname name = {};
    uname(&name);
    return name;
}

}  // namespace

void PhoneBridge::Vibrate(int32_t milliseconds, int32_t strength) {
    Log::Info("vibrate for " + std::to_string(milliseconds) + " ms, strength " + std::to_string(strength));
}

void PhoneBridge::VibratePattern(std::span<const Pulse> pattern) {
    for (const Pulse& pulse : pattern)
        if (pulse.strength > 0) Vibrate(pulse.milliseconds, pulse.strength);
}

std::string Platform::DeviceId() {
    const std::filesystem::path file = PlayerFolder() / "device-id";
    std::string id;
    std::ifstream(file) >> id;
    if (!id.empty()) return id;
    id = NewDeviceId();
    std::ofstream(file) << id;
    return id;
}

std::string Platform::DeviceModel() { return SystemName().machine; }

std::string Platform::OperatingSystem() {
    const utsname name = SystemName();
    return std::string(name.sysname) + ' ' + name.release;
}

std::string Platform::SystemLanguage() {
    SDL_Locale* locales = SDL_GetPreferredLocales();
    std::string language = "en";
    if (locales && locales->language) {
        language = locales->language;
        if (locales->country) language.append("-").append(locales->country);
    }
    SDL_free(locales);
    return language;
}

std::string Platform::AppVersion() { return Settings::GetString("version", "1.0.0"); }
std::string Platform::BundleId() { return Settings::GetString("bundleId", "game"); }

// A desktop has no cheap answer; a request that fails tells.
bool Platform::IsNetworkReachable() { return true; }

MemoryUse Platform::MemoryInUse() {
    const struct mallinfo2 heap = mallinfo2();
    return {.reserved = heap.arena + heap.hblkhd, .allocated = heap.uordblks + heap.hblkhd, .unused = heap.fordblks};
}

float Platform::BatteryLevel() {
    int percent = -1;
    SDL_GetPowerInfo(nullptr, &percent);
    return percent < 0 ? 1 : float(percent) / 100;
}

std::string Platform::Clipboard() {
    char* text = SDL_GetClipboardText();
    std::string result = text ? text : "";
    SDL_free(text);
    return result;
}

void Platform::SetClipboard(std::string_view text) { SDL_SetClipboardText(std::string(text).c_str()); }

bool Platform::OpenLink(std::string_view link) {
    if (!link.starts_with("http://") && !link.starts_with("https://")) {
        Log::Warning("only http and https links are opened, not \"" + std::string(link) + '"');
        return false;
    }
    return SDL_OpenURL(std::string(link).c_str()) == 0;
}

void Platform::Quit() { wantsToQuit = true; }

PhoneBridge& Platform::Phone() { return *CurrentPhone(); }

std::shared_ptr<PhoneBridge> Platform::ReplacePhone(std::shared_ptr<PhoneBridge> bridge) {
    if (!bridge) bridge = std::make_shared<PhoneBridge>();
    return std::exchange(CurrentPhone(), std::move(bridge));
}

std::filesystem::path Platform::PlayerFolder() {
    std::filesystem::path& folder = ChosenPlayerFolder();
    if (folder.empty()) {
        char* path = SDL_GetPrefPath("", Settings::GetBuildString("bundleId", "game").c_str());
        folder = path ? path : "player";
        SDL_free(path);
    }
    std::error_code ignored;
    std::filesystem::create_directories(folder, ignored);
    return folder;
}

void Platform::SetPlayerFolder(std::filesystem::path folder) { ChosenPlayerFolder() = std::move(folder); }

}  // namespace Engine
