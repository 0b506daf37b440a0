// What a phone's notification service gets.
#include <gmock/gmock.h>

#include "engine/core/Format.hpp"
#include "engine/core/Time.hpp"
#include "toolkit/helpers/LocalNotificationAndroid.hpp"

using namespace Kestrune;

namespace {

class Service : public NotificationPlugin {
public:
    void SetNotification(const Plan& plan, const std::string& source) override {
        calls += Format("{0}+{1}d/{2} {3} {4}, ", plan.id, plan.afterDays, plan.repeatSeconds, plan.message, source);
    }
    void SetNotificationWithImage(const Plan& plan, const Picture& picture, const std::string&) override {
        calls += Format("{0} {1} {2} {3} {4}, ", plan.id, plan.message, picture.path, picture.textColor, picture.textStrokeColor);
    }
    void CancelNotification(int32_t id) override { calls += Format("cancel {0}, ", id); }
    void CleanAllNotifications() override { calls += "clean, "; }
    void ClearIntent() override { calls += "clear intent, "; }
    std::string GetNotificationSource() override { return "chest"; }
    void OpenNotificationSettings() override {}
    std::string calls;
};

TEST(NotificationTest, APhoneGetsItsOwnTextsAndTheNextMoment) {
    Clock::Replace(std::make_shared<ScriptedClock>(DateTime(2026, 5, 18, 12)));
    const auto service = std::make_shared<Service>();
    LocalNotificationAndroid phone(service);
    LocalNotificationData data;
    data.notificationId = 3;
    data.notificationSource = "chest";
    data.texts.message = "all";
    data.planTime = {0, 8, 0, NotificationPlanTime::RepeatMode::Daily};
    phone.ScheduleNotification(data);
    data.texts.androidMessage = "phones";
    data.images = NotificationImages{"ship.png", "", ""};
    data.androidStyle = NotificationStyle{{1, 0.5f, 0, 1}, {0, 0, 1, 0.5f}, 0, ""};
    phone.ScheduleNotification(data);
    phone.CancelAllNotification();
    phone.ClearAllNotification();
    EXPECT_EQ(service->calls, "3+1d/86400 all chest, 3 phones ship.png #FF8000 #800000FF, cancel 3, clean, clear intent, ");
    Clock::Replace(nullptr);
}

}  // namespace
