/*
 * Keeps the player's reminder settings and passes reminder calls on to one exchangeable scheduler.
 * The settings live in prstData, which Init loads and Save writes back as JSON; the scheduler
 * lives in Device(). Init has to run before the settings are read or changed, or the stored ones
 * are ignored and the next Save overwrites them.
 */
#include "services/notifications/LocalNotificationService.hpp"

#include <utility>

#include "engine/core/Log.hpp"
#include "engine/storage/Preferences.hpp"
#include "foundation/framework/FrameworkConsole.hpp"

namespace Kestrune {

using Tillgrove::Common::FrameworkConsole;

namespace {

constexpr const char* logTag = "notify";
constexpr const char* PREFS_KEY_LOCALNT = "local_nt";

class LoggedNotifications : public ILocalNotification {
public:
    LoggedNotifications() { FrameworkConsole::Log(logTag, "LocalNotificationEditor:New"); }

private:
    void ScheduleNotification(const LocalNotificationData& data) override { FrameworkConsole::LogFormat(logTag, "ScheduleNotification:{0}", data.ToString()); }
    void RegisterForNotifications() override {}
    void CancelNotification(int32_t) override {}
    void CancelAllNotification() override {}
    void ClearAllNotification() override {}
    std::string GetOpenSource() override { return {}; }
    void OpenNotificationSettings() override {}
};

// The log is created on first use, so a scheduler can be put in before Init. The result is a
// reference because Replace exchanges the pointer itself.
std::shared_ptr<ILocalNotification>& Device() {
    static std::shared_ptr<ILocalNotification> device = std::make_shared<LoggedNotifications>();
    return device;
}

}  // namespace

void LocalNotificationService::Init() {
    // Back to the defaults first, so a missing entry means that reminders are on and nothing is
    // registered.
    prstData = {};
    const std::string stored = Preferences::GetString(PREFS_KEY_LOCALNT);
    if (!stored.empty()) Guard("stored notification settings", [&] { FromJsonText(prstData, stored); });
}

std::shared_ptr<ILocalNotification> LocalNotificationService::Replace(std::shared_ptr<ILocalNotification> device) {
    if (!device) device = std::make_shared<LoggedNotifications>();
    // The caller gets the previous scheduler and can put it back later.
    return std::exchange(Device(), std::move(device));
}

void LocalNotificationService::RegisterForNotifications() {
    // Records that the request was made, not that the player agreed; the device's answer isn't
    // read.
    prstData.androidNativeRegistered = true;
    Save();
    Device()->RegisterForNotifications();
}

void LocalNotificationService::Plan(std::vector<LocalNotificationData> reminders) {
    // Cancels before looking at the setting, so the first plan after switching off also removes
    // what was planned earlier.
    Device()->CancelAllNotification();
    if (prstData.enable <= 0) return;
    for (const LocalNotificationData& reminder : reminders) Device()->ScheduleNotification(reminder);
}

void LocalNotificationService::CancelNotification(int32_t id) { Device()->CancelNotification(id); }
void LocalNotificationService::ClearAllNotification() { Device()->ClearAllNotification(); }
std::string LocalNotificationService::GetOpenSource() { return Device()->GetOpenSource(); }
void LocalNotificationService::OpenNotificationSettings() { Device()->OpenNotificationSettings(); }

void LocalNotificationService::SetEnabled(bool enabled) {
    // An unchanged setting writes nothing. A change doesn't touch the device: reminders already
    // planned stay until the next Plan.
    if (enabled == GetEnabled()) return;
    prstData.enable = enabled;
    Save();
}

void LocalNotificationService::Save() { Preferences::Set(PREFS_KEY_LOCALNT, ToJsonText(prstData)); }

}  // namespace Kestrune
