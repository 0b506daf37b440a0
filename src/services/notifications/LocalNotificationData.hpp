// A planned reminder, as the device's own scheduler gets it. A text or picture for one system replaces the general one there.
#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "config/Names.hpp"
#include "engine/core/DateTime.hpp"
#include "engine/core/Enum.hpp"
#include "engine/core/Math.hpp"

namespace Kestrune {

struct NotificationTexts {
    std::string title, message;
    std::string androidTitle, androidMessage, androidTicker;
    std::string iosTitle, iosMessage, iosSubTitle;

    std::string ToString() const;
};

struct NotificationImages {
    std::string path, androidPath, iosAttachmentPath;

    std::string ToString() const;
};

struct NotificationPlanTime {
    MEMBER_ENUM(RepeatMode, None, Daily, Weekly, Monthly)

    int32_t afterDays = 0;  // from today
    int32_t hour = 0;
    int32_t minute = 0;
    RepeatMode repeatMode = RepeatMode::None;

    int32_t RepeatSeconds() const;
    int32_t DaysFrom(DateTime now) const;  // afterDays, or one repetition later if that moment of today has passed
    std::string ToString() const;
    bool operator==(const NotificationPlanTime&) const = default;
};

struct NotificationStyle {  // of a text on a picture
    Color textColor, textStrokeColor;
    int32_t textWidthOffset = 0;
    std::string textFontName;
};

struct LocalNotificationData {
    int32_t notificationId = 0;
    std::string notificationSource;  // the device hands it back if this reminder opened the game
    NotificationTexts texts;
    std::optional<NotificationImages> images;
    NotificationPlanTime planTime;
    std::optional<NotificationStyle> androidStyle;
    DateTime generateDate;  // when it was planned

    std::string ToString() const;
};

}  // namespace Kestrune
