/*
 * Turns a reminder's data into the plain values that the phone's plugin takes.
 * ScheduleNotification remembers the id, picks the texts, works out the days and the repeat, and
 * then chooses the plugin's call with or without a picture. The ids are in a list shared by all
 * instances, which CancelAllNotification walks through without emptying it.
 */
#include "toolkit/helpers/LocalNotificationAndroid.hpp"

#include <algorithm>
#include <cmath>

#include "engine/core/Time.hpp"
#include "foundation/framework/FrameworkConsole.hpp"

namespace Kestrune {

using Tillgrove::Common::FrameworkConsole;

namespace {

// Gives two hex digits for each part, clamped to 0 to 1 first: 0.5 becomes 127.5, rounds to 128
// and gives "80", while 2.0 gives "FF".
std::string Hex(std::initializer_list<float> parts) {
    std::string text;
    for (const float part : parts) {
        const int value = int(std::lround(std::clamp(part, 0.0f, 1.0f) * 255));
        for (const int digit : {value / 16, value % 16}) text += "0123456789ABCDEF"[digit];
    }
    return text;
}

// Returns a reference to one of its arguments, so both must outlive the use of the result.
const std::string& Own(const std::string& own, const std::string& general) { return own.empty() ? general : own; }

}  // namespace

LocalNotificationAndroid::LocalNotificationAndroid(std::shared_ptr<NotificationPlugin> plugin) : plugin(std::move(plugin)) {
    FrameworkConsole::Log("notify", "LocalNotificationAndroid:New");
}

void LocalNotificationAndroid::ScheduleNotification(const LocalNotificationData& data) {
    if (LocalNotificationService::logEnable) FrameworkConsole::LogFormat("notify", "ScheduleLocalNotification: {0}", data.ToString());
    // Planning the same id again adds no second entry, so it is cancelled once in a round.
    if (!std::ranges::count(notificationIds, data.notificationId)) notificationIds.push_back(data.notificationId);
    const NotificationPlanTime& time = data.planTime;
    const NotificationTexts& texts = data.texts;
    const NotificationPlugin::Plan plan{data.notificationId,
                                        time.DaysFrom(Clock::Current().LocalNow()),
                                        time.hour,
                                        time.minute,
                                        time.RepeatSeconds(),
                                        Own(texts.androidTitle, texts.title),
                                        Own(texts.androidMessage, texts.message),
                                        texts.androidTicker};
    const std::string path = data.images ? Own(data.images->androidPath, data.images->path) : "";
    // Without a picture the style is not looked at.
    if (path.empty()) return plugin->SetNotification(plan, data.notificationSource);
    const NotificationStyle style = data.androidStyle.value_or(NotificationStyle());
    const Color &text = style.textColor, &stroke = style.textStrokeColor;
    // The text's colour goes without alpha, the stroke's with alpha in front: opaque red text is
    // "#FF0000", and a black stroke with alpha 0.5 is "#80000000".
    plugin->SetNotificationWithImage(
        plan, {path, '#' + Hex({text.r, text.g, text.b}), '#' + Hex({stroke.a, stroke.r, stroke.g, stroke.b}), style.textWidthOffset, style.textFontName},
        data.notificationSource);
}

void LocalNotificationAndroid::CancelAllNotification() {
    for (const int32_t id : notificationIds) plugin->CancelNotification(id);
}

void LocalNotificationAndroid::ClearAllNotification() {
    plugin->CleanAllNotifications();
    plugin->ClearIntent();
}

}  // namespace Kestrune
