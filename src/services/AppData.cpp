/*
 * Keeps the time as a starting point plus the uptime that has gone by since. Init takes the
 * device's time and asks for the server's, whose answer moves the starting point. OnUpdate and the
 * resume handler then recompute now through SetNowTime, which also reports new local days. Init
 * has to run first, since it sets the offset and registers both handlers.
 */
#include "services/AppData.hpp"

#include "engine/core/Time.hpp"
#include "foundation/framework/GlobalEventDetector.hpp"
#include "foundation/framework/TimeUtil.hpp"
#include "services/NativeDeviceInfo.hpp"

namespace Kestrune {

using Tillgrove::Common::GlobalEventDetector;
using Tillgrove::Common::TimeUtil;

// Sets the clock first, because other listeners ask it how long the pause was.
static void OnAppResume() {
    AppData::SetNowTime();
    if (!AppData::IsTimeReliable()) AppData::VerifyTime();
}

void AppData::Init() {
    utcOffsetSec = Clock::Current().BaseUtcOffset();
    isTimeReliable = false;
    deltaTime = 0;
    SetTimeStartingPoint(TimeUtil::GetUtcDtSec());
    // Comes after the device's time is set, because an answer that arrives at once would otherwise
    // be overwritten.
    VerifyTime();
    static const GlobalEventDetector::Action update = &AppData::OnUpdate;
    GlobalEventDetector::RemoveOnUpdate(update);
    GlobalEventDetector::AddOnUpdate(update, 0);
    static const GlobalEventDetector::Action resume = &OnAppResume;
    GlobalEventDetector::RemoveOnAppResume(resume);
    GlobalEventDetector::AddOnAppResume(resume, 0);
}

void AppData::OnUpdate() {
    deltaTime += Time::realDeltaTime();
    if (deltaTime < 1) return;
    // The surplus can be dropped without drift, since now comes from the uptime and not from
    // adding up ticks.
    deltaTime = 0;
    SetNowTime();
    if (!isTimeReliable && now / 60 != previous / 60) VerifyTime();  // once a minute
}

int32_t AppData::nowLocalSec() { return SaturatingAdd(now, utcOffsetSec); }
DateTime AppData::UtcNow() { return TimeUtil::SecToDateTime(now); }
DateTime AppData::LocalNow() { return TimeUtil::SecToDateTime(nowLocalSec()); }

// The starting point may jump by days, but then no day has passed: onDayChanged isn't raised.
void AppData::SetTimeStartingPoint(int32_t dtSec) {
    spUtcSec = dtSec;
    spUptimeSec = NativeDeviceInfo::GetUptimeInseconds();
    previous = now = dtSec;
}

void AppData::SetNowTime() {
    previous = now;
    // Started at 1000 with uptime 50, an uptime of 80 gives 1030. The sum is made in 64 bits and
    // then clamped.
    now = ClampToInt(int64_t(spUtcSec) + NativeDeviceInfo::GetUptimeInseconds() - spUptimeSec);
    const int32_t days = TimeUtil::DiffDays(LocalNow(), TimeUtil::SecToDateTime(SaturatingAdd(previous, utcOffsetSec)));
    if (days > 0) onDayChanged.Invoke(days);
}

void AppData::VerifyTime() {
    const auto confirm = [](int32_t utcSec) {
        // An answer of 0 leaves the time unconfirmed, so OnUpdate asks again when the next minute
        // begins, for example from 119 to 120.
        if (utcSec < 1) return;
        SetTimeStartingPoint(utcSec);
        isTimeReliable = true;
    };
    if (requestServerTime) requestServerTime(confirm);
    else isTimeReliable = true;
}

bool AppData::CheckTimeValid() {
    if (!isTimeReliable) {
        ShowSyncTimeView.Invoke();
        VerifyTime();
    }
    // Read again after VerifyTime, which confirms at once if requestServerTime isn't set.
    return isTimeReliable;
}

void AppData::DebugChangeTime(std::string_view timeStr) {
    const std::optional<DateTime> local = DateTime::Parse(timeStr);
    if (!local) return Log::Warning("no time: " + std::string(timeStr));
    spUtcSec = SaturatingAdd(TimeUtil::DateTimeToSec(*local), -utcOffsetSec);
    spUptimeSec = NativeDeviceInfo::GetUptimeInseconds();
    // Unlike SetTimeStartingPoint this keeps the old time as previous, so a jump forward over
    // midnight does raise onDayChanged.
    SetNowTime();
}

}  // namespace Kestrune
