#include "engine/core/DateTime.hpp"

#include <chrono>
#include <cstdio>

namespace Engine {

namespace {

constexpr int64_t millisecondsADay = 86400000;

int64_t FloorDivide(int64_t value, int64_t by) { return value / by - (value % by < 0); }

std::chrono::year_month_day CalendarDate(int64_t milliseconds) {
    return std::chrono::sys_days(std::chrono::days(FloorDivide(milliseconds, millisecondsADay)));
}

int64_t TimeOfDay(int64_t milliseconds) { return milliseconds - FloorDivide(milliseconds, millisecondsADay) * millisecondsADay; }

}  // namespace

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, int millisecond) {
    using namespace std::chrono;
    const sys_days date = std::chrono::year(year) / month / day;
    milliseconds_ = date.time_since_epoch().count() * millisecondsADay + ((hour * 60ll + minute) * 60 + second) * 1000 + millisecond;
}

DateTime DateTime::FromMilliseconds(int64_t since1970) {
    DateTime result;
    result.milliseconds_ = since1970;
    return result;
}

std::optional<DateTime> DateTime::Parse(std::string_view text) {
    const std::string copy(text);
    int year = 1970, month = 1, day = 1, hour = 0, minute = 0, second = 0, end = 0;
    char mark = 0;
    const char* time = copy.c_str();
    if (std::sscanf(time, "%d%c%d%*c%d%n", &year, &mark, &month, &day, &end) == 4 && (mark == '-' || mark == '/')) {
        time += end;
        while (*time == ' ' || *time == 'T') ++time;
    } else {
        year = 1970;
        month = day = 1;
    }
    const bool hasDate = time != copy.c_str();
    const int parts = std::sscanf(time, "%d:%d:%d", &hour, &minute, &second);
    if (parts < 2 && !(hasDate && !*time)) return std::nullopt;
    const std::chrono::year_month_day date = std::chrono::year(year) / month / day;
    const bool timeFits = hour >= 0 && hour < 24 && minute >= 0 && minute < 60 && second >= 0 && second < 60;
    if (!date.ok() || !timeFits) return std::nullopt;
    return DateTime(year, month, day, hour, minute, second);
}

int DateTime::year() const { return int(CalendarDate(milliseconds_).year()); }
int DateTime::month() const { return int(unsigned(CalendarDate(milliseconds_).month())); }
int DateTime::day() const { return int(unsigned(CalendarDate(milliseconds_).day())); }
int DateTime::hour() const { return int(TimeOfDay(milliseconds_) / 3600000); }
int DateTime::minute() const { return int(TimeOfDay(milliseconds_) / 60000 % 60); }
int DateTime::second() const { return int(TimeOfDay(milliseconds_) / 1000 % 60); }
int DateTime::millisecond() const { return int(TimeOfDay(milliseconds_) % 1000); }
int DateTime::dayOfWeek() const { return int(((ToDays() + 3) % 7 + 7) % 7) + 1; }

int64_t DateTime::ToSeconds() const { return FloorDivide(milliseconds_, 1000); }
int64_t DateTime::ToDays() const { return FloorDivide(milliseconds_, millisecondsADay); }
DateTime DateTime::Date() const { return FromMilliseconds(ToDays() * millisecondsADay); }

std::string DateTime::ToText(std::string_view pattern) const {
    std::string text;
    for (size_t i = 0; i < pattern.size();) {
        const char letter = pattern[i];
        size_t length = 1;
        while (i + length < pattern.size() && pattern[i + length] == letter) ++length;
        int value = -1;
        switch (letter) {
            case 'y': value = year(); break;
            case 'M': value = month(); break;
            case 'd': value = day(); break;
            case 'H': value = hour(); break;
            case 'm': value = minute(); break;
            case 's': value = second(); break;
            case 'f': value = millisecond(); break;
            default: break;
        }
        if (value < 0) text.append(length, letter);
        else {
            char digits[24];
            std::snprintf(digits, sizeof digits, "%0*d", int(length), value);
            text += digits;
        }
        i += length;
    }
    return text;
}

}  // namespace Engine
