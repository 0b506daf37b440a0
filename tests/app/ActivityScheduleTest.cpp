// When the special stages are open.
#include <gmock/gmock.h>

#include "app/hub/ActivitySchedule.hpp"

using namespace Kestrune;

namespace {

// Checks FindActivityWindow on a table of loop rules and moments, then on definitions for which it
// must find nothing. Each case fills a fresh definition that differs in loop type and rule alone,
// so the expected opening follows from those, the moment and the last opening.
TEST(ActivityScheduleTest, TheWindowThatIsOpenElseTheNextOne) {
    struct Case {
        const char* what;
        ActivityData::LoopType loop;
        std::vector<int32_t> rule;
        const char* now;
        const char* open;
        // Far enough back to have no say. The one case that sets it was opened at 11:00, so at
        // 12:30 that window still runs until 13:00, though one opened at 10:00 would have closed
        // at noon.
        const char* lastOpen = "1970-01-01";
    };
    using enum ActivityData::LoopType;
    // 2026-05-18 is a Monday. Each window opens at 10 and is two hours long.
    const Case cases[] = {
        {"before it opens", Daily, {}, "2026-05-18 09:59:59", "2026-05-18 10:00:00"},
        {"while it is open", Daily, {}, "2026-05-18 11:59:59", "2026-05-18 10:00:00"},
        {"after it has closed", Daily, {}, "2026-05-18 12:00:00", "2026-05-19 10:00:00"},
        {"for whoever has flown east since it opened", Daily, {}, "2026-05-18 12:30:00", "2026-05-18 11:00:00", "2026-05-18 11:00:00"},
        {"the Friday before", Weekly, {1, 3, 5}, "2026-05-23 11:00:00", "2026-05-25 10:00:00"},
        {"the next weekday of the list", Weekly, {1, 3, 5}, "2026-05-18 13:00:00", "2026-05-20 10:00:00"},
        {"over the end of the week", Weekly, {1, 3, 5}, "2026-05-24 11:00:00", "2026-05-25 10:00:00"},
        {"a Sunday", Weekly, {6, 7}, "2026-05-24 11:00:00", "2026-05-24 10:00:00"},
        {"no 31st in a month of 30 days", Monthly, {1, 15, 31}, "2026-06-15 13:00:00", "2026-07-01 10:00:00"},
        {"a 31st where there is one", Monthly, {1, 15, 31}, "2026-07-15 13:00:00", "2026-07-31 10:00:00"},
        {"the first day of a cycle of three", Custom, {1, 0, 0}, "2026-05-18 11:00:00", "2026-05-18 10:00:00"},
        {"and the first of the next", Custom, {1, 0, 0}, "2026-05-18 12:00:00", "2026-05-21 10:00:00"},
        {"two days of three: the same one comes again", Custom, {1, 1, 0}, "2026-05-18 12:00:00", "2026-05-21 10:00:00"},
        {"but the other comes before", Custom, {1, 1, 0}, "2026-05-19 00:00:00", "2026-05-19 10:00:00"},
        {"only once", Custom, {}, "2026-05-18 11:00:00", "2026-05-18 10:00:00"},
        {"and never again", Custom, {}, "2026-08-18 11:00:00", "2026-05-18 10:00:00"},
    };
    for (const Case& c : cases) {
        ActivityData::Def def;
        def.loopType = c.loop;
        def.loopRule = c.rule;
        def.openTimePoint = "10:00:00";
        def.duration = 7200;
        // The day from which Custom cycles are counted: with {1, 0, 0} the 18th is open, the 19th
        // and 20th are not, and the 21st begins the next round.
        def.customExtraData = "2026-05-18";
        const auto window = FindActivityWindow(def, *DateTime::Parse(c.now), *DateTime::Parse(c.lastOpen));
        // Stops the whole test, since the lines below dereference the window.
        ASSERT_TRUE(window) << c.what;
        EXPECT_EQ(window->open.ToText(), c.open) << c.what;
        // The close itself is outside the window: with 7200 seconds from 10:00:00, 11:59:59 still
        // finds today's and 12:00:00 the next.
        EXPECT_EQ(window->close, window->open.AddSeconds(7200)) << c.what;
    }
}

TEST(ActivityScheduleTest, SomeNeverOpen) {
    using enum ActivityData::LoopType;
    ActivityData::Def once, emptyRule, badDate;
    emptyRule.loopType = Weekly;
    badDate.loopType = Custom;
    // A usable rule, so that the unreadable date is the reason why nothing is found.
    badDate.loopRule = {1};
    badDate.customExtraData = "soon";
    for (ActivityData::Def* def : {&once, &emptyRule, &badDate}) {
        // All three get a length, so that a window of no duration can't be what rules them out.
        def->duration = 3600;
        EXPECT_FALSE(FindActivityWindow(*def, DateTime(2026, 5, 18)));
    }
}

}  // namespace
