#include "app/hub/ActivitySchedule.hpp"

#include <algorithm>

#include "engine/core/Find.hpp"

namespace Kestrune {

namespace {

constexpr int32_t longestWait = 366;  // days

// The day within its cycle, from 0 on; below 0 before the first cycle, which begins on the day in customExtraData. Without a
// loopRule there is only one cycle.
int32_t DayOfCycle(const ActivityData::Def& def, DateTime date) {
    const std::optional<DateTime> start = DateTime::Parse(def.customExtraData);
    if (!start || date < start->Date()) return -1;
    const int64_t daysPassed = date.ToDays() - start->ToDays();
    return int32_t(def.loopRule.empty() ? daysPassed : daysPassed % int64_t(def.loopRule.size()));
}

bool OpensInCycle(const ActivityData::Def& def, int32_t day) { return def.loopRule.empty() ? day == 0 : day >= 0 && def.loopRule[size_t(day)] != 0; }

bool OpensOn(const ActivityData::Def& def, DateTime date) {
    const auto isListed = [&def](int32_t day) { return Contains(def.loopRule, day); };
    switch (def.loopType) {
        using enum ActivityData::LoopType;
        case Daily: return true;
        case Weekly: return isListed(date.dayOfWeek());
        case Monthly: return isListed(date.day());
        case Custom: return OpensInCycle(def, DayOfCycle(def, date));
        case Once: break;
    }
    return false;
}

// How many days of the date's week, month or cycle have passed.
int32_t DaysBehind(const ActivityData::Def& def, DateTime date) {
    switch (def.loopType) {
        using enum ActivityData::LoopType;
        case Weekly: return date.dayOfWeek() - 1;
        case Monthly: return date.day() - 1;
        case Custom: return DayOfCycle(def, date);
        default: return 0;
    }
}

}  // namespace

std::optional<ActivityWindow> FindActivityWindow(const ActivityData::Def& def, DateTime now, DateTime lastOpen) {
    using enum ActivityData::LoopType;
    const DateTime today = now.Date();
    const int64_t timeOfDay = DateTime::Parse(def.openTimePoint).value_or(DateTime()).ToSeconds() % 86400;
    const auto windowFrom = [&def](DateTime open) { return ActivityWindow{open, open.AddSeconds(def.duration)}; };
    const auto windowOn = [&](int32_t day) { return windowFrom(today.AddDays(day).AddSeconds(timeOfDay)); };
    if (def.loopType == Daily) {
        const DateTime open = std::max(windowOn(0).open, lastOpen);
        return windowFrom(now < windowFrom(open).close ? open : open.AddDays(1));
    }
    int32_t day = 0;
    while (!OpensOn(def, today.AddDays(day)) && day > -DaysBehind(def, today)) --day;
    std::optional<ActivityWindow> window;
    if (OpensOn(def, today.AddDays(day))) window = windowOn(day);
    if (window && now < window->close) return window;
    // On an opening day of a cycle, the next window is on the same day of the next cycle, even if another one opens before.
    for (day = def.loopType == Custom && OpensOn(def, today) ? int32_t(def.loopRule.size()) : 1; day <= longestWait; ++day)
        if (OpensOn(def, today.AddDays(day))) return windowOn(day);
    return window;
}

}  // namespace Kestrune
