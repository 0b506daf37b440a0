// Reminders that the device shows while the game isn't open. The game plans them anew whenever the player leaves
// (GameController.Notifications.cpp); the device's own scheduler stands behind ILocalNotification. Here it is a log.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Record.hpp"
#include "services/notifications/LocalNotificationData.hpp"

namespace Kestrune {

class ILocalNotification {
public:
    virtual ~ILocalNotification() = default;
    virtual void ScheduleNotification(const LocalNotificationData& data) = 0;
    virtual void RegisterForNotifications() = 0;  // asks the player for the right, once
    virtual void CancelNotification(int32_t id) = 0;
    virtual void CancelAllNotification() = 0;     // those that are planned
    virtual void ClearAllNotification() = 0;      // those that are shown
    virtual std::string GetOpenSource() = 0;      // the source of the reminder that opened the game; empty if none did
    virtual void OpenNotificationSettings() = 0;  // the device's own
};

struct LocalNotificationPrstData {  // what is stored
    int32_t enable = 1;
    bool iOSNativeRegDlgShown = false;
    bool androidNativeRegistered = false;
    bool editorRegistered = false;
    FIELDS(enable, iOSNativeRegDlgShown, androidNativeRegistered, editorRegistered)
};

class LocalNotificationService {
public:
    static void Init();                                                                              // reads what is stored
    static std::shared_ptr<ILocalNotification> Replace(std::shared_ptr<ILocalNotification> device);  // null: the log

    static void RegisterForNotifications();
    static bool IsRegisteredForNotifications() { return prstData.androidNativeRegistered; }

    static void Plan(std::vector<LocalNotificationData> reminders);  // in place of all that were planned before
    static void CancelNotification(int32_t id);                      // this reminder isn't shown, but the next plan may hold it again
    static void ClearAllNotification();
    static std::string GetOpenSource();
    static void OpenNotificationSettings();
    static inline bool logEnable = false;  // the device's scheduler logs what it gets

    // Once reminders are switched off, the next plan stays empty. The setting is stored.
    static bool GetEnabled() { return prstData.enable > 0; }
    static void SetEnabled(bool enabled);

private:
    static void Save();

    static inline LocalNotificationPrstData prstData;
};

}  // namespace Kestrune
