#include "engine/platform/Platform.hpp"

#include <SDL_clipboard.h>
#include <SDL_filesystem.h>
#include <SDL_locale.h>
#include <SDL_misc.h>
#include <SDL_platform.h>
#include <SDL_power.h>
#include <fcntl.h>
#include <malloc.h>
#include <pwd.h>
#include <sys/file.h>
#include <sys/utsname.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <fstream>
#include <optional>
#include <random>

#include "engine/core/Format.hpp"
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

// The id of this installation, kept in two files: a player whose id is lost is a new player to the server.
struct DeviceIdentity {
    std::string id;
    bool isKept = false;
};

DeviceIdentity& CurrentIdentity() {
    static DeviceIdentity identity;
    return identity;
}

std::string ReadId(const std::filesystem::path& file) {
    std::string id;
    std::ifstream(file) >> id;
    const bool isWhole = std::all_of(id.begin(), id.end(), [](char sign) { return std::isalnum(uint8_t(sign)) || sign == '-'; });
    return isWhole ? id : "";
}

// Written beside the file and then put in its place: a power cut leaves the old one or the new one.
bool Replace(const std::filesystem::path& file, std::string_view text) {
    if (access(file.c_str(), F_OK) == 0 && access(file.c_str(), R_OK) != 0) return false;  // a file that can't be read now may still be good
    const std::string next = file.string() + ".new";
    const int opened = open(next.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
    if (opened < 0) return false;
    const bool isWritten = write(opened, text.data(), text.size()) == ssize_t(text.size()) && fsync(opened) == 0;
    close(opened);
    if (isWritten && std::rename(next.c_str(), file.c_str()) == 0) return true;
    unlink(next.c_str());
    return false;
}

// If HOME isn't set, the system's list of users still names the player's home folder.
std::filesystem::path FindPlayerFolder() {
    const std::string name = Settings::GetBuildString("bundleId", "game");
    if (char* path = SDL_GetPrefPath("", name.c_str())) {
        const std::filesystem::path folder = path;
        SDL_free(path);
        return folder;
    }
    const passwd* user = getpwuid(getuid());
    return user && user->pw_dir && *user->pw_dir ? std::filesystem::path(user->pw_dir) / ".local/share" / name : "player";
}

utsname SystemName() {
    utsname name = {};
    uname(&name);
    return name;
}

}  // namespace

void PhoneBridge::Vibrate(int32_t milliseconds, int32_t strength) {
    Log::Info(Format("vibrate for {0} ms, strength {1}", milliseconds, strength));
}

void PhoneBridge::VibratePattern(std::span<const Pulse> pattern) {
    for (const Pulse& pulse : pattern)
        if (pulse.strength > 0) Vibrate(pulse.milliseconds, pulse.strength);
}

std::string PhoneBridge::OperatingSystem() { return Platform::OperatingSystem(); }

std::string Platform::DeviceId() {
    auto& [id, isKept] = CurrentIdentity();
    if (isKept) return id;
    const std::filesystem::path files[] = {PlayerFolder() / "device-id", PlayerFolder() / "device-id.copy"};
    for (const std::filesystem::path& file : files)
        if (id.empty()) id = ReadId(file);
    if (id.empty()) id = NewDeviceId();
    isKept = true;
    for (const std::filesystem::path& file : files) isKept &= ReadId(file) == id || Replace(file, id);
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

// A desktop has no cheap way to find out; without a network, requests fail.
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
        Log::Warning(Format("only http and https links are opened, not \"{0}\"", link));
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
    if (folder.empty()) folder = FindPlayerFolder();
    std::error_code ignored;
    std::filesystem::create_directories(folder, ignored);
    return folder;
}

void Platform::SetPlayerFolder(std::filesystem::path folder) {
    ChosenPlayerFolder() = std::move(folder);
    CurrentIdentity() = {};
}

// The lock ends with the process, however that ends. Where the file can't be made, no process can write a record either.
bool Platform::ClaimPlayerFolder() {
    const int opened = open((PlayerFolder() / "in-use").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
    return opened < 0 || flock(opened, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

}  // namespace Engine
