// A date with a time of day, without a time zone: the code that uses it knows which zone is meant.
#pragma once
#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

class DateTime {
public:
    DateTime() = default;  // the first moment of 1970
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0, int millisecond = 0);
    static DateTime FromSeconds(int64_t since1970) { return FromMilliseconds(since1970 * 1000); }
    static DateTime FromMilliseconds(int64_t since1970);
    // "2026-05-17 08:30:00", "2026/5/17", "08:30" (on the first day of 1970); nothing if it is none of these.
    static std::optional<DateTime> Parse(std::string_view text);

    int year() const;
    int month() const;  // 1 to 12
    int day() const;    // 1 to 31
    int hour() const;
    int minute() const;
    int second() const;
    int millisecond() const;
    int dayOfWeek() const;  // Monday 1 to Sunday 7

    int64_t ToSeconds() const;  // since 1970, rounded down
    int64_t ToMilliseconds() const { return milliseconds_; }
    int64_t ToDays() const;     // whole days since 1970: two moments of one date are equal
    DateTime Date() const;      // midnight of this date

    DateTime AddMilliseconds(int64_t count) const { return FromMilliseconds(milliseconds_ + count); }
    DateTime AddSeconds(int64_t count) const { return AddMilliseconds(count * 1000); }
    DateTime AddDays(int64_t count) const { return AddSeconds(count * 86400); }

    // yyyy MM M dd d HH H mm ss fff stand for numbers, everything else for itself.
    std::string ToText(std::string_view pattern = "yyyy-MM-dd HH:mm:ss") const;

    auto operator<=>(const DateTime&) const = default;

private:
    int64_t milliseconds_ = 0;
};

}  // namespace Engine
