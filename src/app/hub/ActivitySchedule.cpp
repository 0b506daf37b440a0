#include "app/hub/ActivitySchedule.hpp"

#include <algorithm>

namespace Kestrune {

namespace {

constexpr int32_t longestWait = 366;  // days

// customExtraData: the day on which the cycle of loopRule began.
bool OpensInCycle(const ActivityData::Def& def, DateTime date) {
    const std::optional<DateTime> start = DateTime::Parse(def.customExtraData);
    if (!start || def.loopRule.empty() || date < start->Date()) return false;
    return def.loopRule[size_t(date.ToDays() - start->ToDays()) % def.loopRule.size()] != 0;
}

bool OpensOn(const ActivityData::Def& def, DateTime date) {
    const auto isListed = [&def](int32_t day) { return std::ranges::find(def.loopRule, day) != def.loopRule.end(); };
    switch (def.loopType) {
        using enum ActivityData::LoopType;
        case Daily: return true;
        case Weekly: return isListed(date.dayOfWeek());
        case Monthly: return isListed(date.day());
        case Custom: return OpensInCycle(def, date);
        case Once: break;
    }
    return false;
}

}  // namespace

std::optional<ActivityWindow> FindActivityWindow(const ActivityData::Def& def, DateTime now) {
    const int64_t timeOfDay = DateTime::Parse(def.openTimePoint).value_or(DateTime()).ToSeconds() % 86400;
    const int32_t daysOpen = def.duration / 86400 + 1;
    for (int32_t day = -daysOpen; day <= longestWait; ++day) {
        const DateTime date = now.Date().AddDays(day), open = date.AddSeconds(timeOfDay);
        const ActivityWindow window{open, open.AddSeconds(def.duration)};
        if (now < window.close && OpensOn(def, date)) return window;
    }
    return std::nullopt;
}

}  // namespace Kestrune
