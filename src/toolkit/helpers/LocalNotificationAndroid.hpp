// Reminders that the phone's notification service shows. A build for phones installs this class, with a plugin for the service:
//   LocalNotificationService::Replace(std::make_shared<LocalNotificationAndroid>(plugin));
#pragma once
#include <memory>
#include <vector>

#include "services/notifications/LocalNotificationService.hpp"

namespace Kestrune {

// The methods of com.brenvale.localnotification.NotificationService, under their names there.
class NotificationPlugin {
public:
    // One reminder in plain values. ScheduleNotification fills it by position, without field
    // names, so a change in the order of the fields has to be made there too.
    struct Plan {
        int32_t id, afterDays, hour, minute, repeatSeconds;
        std::string title, message, ticker;
        bool operator==(const Plan&) const = default;
    };
    // Filled by position as well. Only the stroke's colour carries alpha, in its first two digits.
    struct Picture {
        std::string path, textColor, textStrokeColor;  // "#RRGGBB", "#AARRGGBB"
        int32_t textWidthOffset;
        std::string textFontName;
        bool operator==(const Picture&) const = default;
    };
    virtual ~NotificationPlugin() = default;
    virtual void SetNotification(const Plan& plan, const std::string& source) = 0;
    virtual void SetNotificationWithImage(const Plan& plan, const Picture& picture, const std::string& source) = 0;
    virtual void CancelNotification(int32_t id) = 0;
    virtual void CleanAllNotifications() = 0;
    virtual void ClearIntent() = 0;
    virtual std::string GetNotificationSource() = 0;
    virtual void OpenNotificationSettings() = 0;
};

// Puts the plugin behind the general interface: scheduling converts the data first, while the
// other calls are passed on nearly as they come.
class LocalNotificationAndroid : public ILocalNotification {
public:
    // The plugin must not be null, as the methods call it without a test.
    explicit LocalNotificationAndroid(std::shared_ptr<NotificationPlugin> plugin);

    void ScheduleNotification(const LocalNotificationData& data) override;
    // Does nothing, as the plugin's interface has no call for it.
    void RegisterForNotifications() override {}
    // The id stays in notificationIds, so CancelAllNotification will cancel it once more.
    void CancelNotification(int32_t id) override { plugin->CancelNotification(id); }
    void CancelAllNotification() override;
    void ClearAllNotification() override;
    std::string GetOpenSource() override { return plugin->GetNotificationSource(); }
    void OpenNotificationSettings() override { plugin->OpenNotificationSettings(); }

private:
    // Static, so that an instance installed later still knows the ids planned through an earlier
    // one.
    static inline std::vector<int32_t> notificationIds;  // all that were ever planned

    const std::shared_ptr<NotificationPlugin> plugin;
};

}  // namespace Kestrune
