/*
 * Turns the parts of a reminder into log text and works out its timing in whole days. The ToString
 * methods print the text or path that each system would get, and the one of the whole reminder is
 * built from those of its parts.
 */
#include "services/notifications/LocalNotificationData.hpp"

#include "engine/core/Format.hpp"

namespace Kestrune {

// Returns a reference to one of its arguments, so both must outlive its use.
static const std::string& Own(const std::string& own, const std::string& general) { return own.empty() ? general : own; }

std::string NotificationTexts::ToString() const {
    return Format("[NotificationTexts] iosTitle={0} androidTitle={1} iosMessage={2} androidMessage={3}", Own(iosTitle, title), Own(androidTitle, title),
                  Own(iosMessage, message), Own(androidMessage, message));
}

std::string NotificationImages::ToString() const {
    return Format("[NotificationImages] androidImagePath={0} iosAttachmentPath={1}", Own(androidPath, path), Own(iosAttachmentPath, path));
}

int32_t NotificationPlanTime::RepeatSeconds() const {
    constexpr int32_t day = 86400;
    switch (repeatMode) {
        case RepeatMode::None: return 0;
        case RepeatMode::Daily: return day;
        case RepeatMode::Weekly: return 7 * day;
        // A month counts as 30 days, whatever the calendar says.
        case RepeatMode::Monthly: return 30 * day;
    }
    return 0;
}

int32_t NotificationPlanTime::DaysFrom(DateTime now) const {
    // At 20:00, a daily 9:00 reminder with afterDays 0 gives 1, a weekly one 7. Without repetition
    // nothing is added, so the result stays 0 though the moment has passed.
    const DateTime planned = now.Date().AddDays(afterDays).AddSeconds(hour * 3600 + minute * 60);
    return afterDays + (planned < now ? RepeatSeconds() / 86400 : 0);
}

std::string NotificationPlanTime::ToString() const {
    return Format("[NotificationPlanTime] afterDays={0} hour={1} minute={2} repeatMode={3}", afterDays, hour, minute, NameOf(repeatMode));
}

std::string LocalNotificationData::ToString() const {
    return Format("[LocalNotification] id={0}, texts=[{1}], planTime=[{2}] images=[{3}] notification={4}", notificationId, texts.ToString(), planTime.ToString(),
                  images ? images->ToString() : "null", notificationSource);
}

}  // namespace Kestrune
