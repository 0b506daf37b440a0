/*
 * Turns the real length of each frame into the game's steps and running totals, and reads the
 * device's clocks. Advance fills the one shared state that the getters of Time read. Whoever asks
 * for the current Clock gets the device's own until Replace puts another in its place.
 */
#include "engine/core/Time.hpp"

#include <algorithm>
#include <chrono>
#include <ctime>
#include <utility>

namespace Engine {

namespace {

class DeviceClock : public Clock {
public:
    DateTime UtcNow() override {
        const auto now = std::chrono::system_clock::now().time_since_epoch();
        return DateTime::FromMilliseconds(std::chrono::duration_cast<std::chrono::milliseconds>(now).count());
    }

    DateTime UtcToLocal(DateTime utc) override { return utc.AddSeconds(OffsetAt(utc)); }

    int32_t BaseUtcOffset() override {
        // The smaller offset of midwinter and midsummer: daylight saving always adds.
        const int year = UtcNow().year();
        // South of the equator January has the larger offset: of 39600 and 36000 this takes 36000.
        return int32_t(std::min(OffsetAt(DateTime(year, 1, 1)), OffsetAt(DateTime(year, 7, 1))));
    }

    DateTime LocalToUtc(DateTime local) override {
        tm parts = {};
        parts.tm_year = local.year() - 1900;
        parts.tm_mon = local.month() - 1;
        parts.tm_mday = local.day();
        parts.tm_hour = local.hour();
        parts.tm_min = local.minute();
        parts.tm_sec = local.second();
        // Lets mktime find out whether daylight saving holds at that time.
        parts.tm_isdst = -1;
        // mktime counts whole seconds, so the milliseconds are added afterwards.
        return DateTime::FromSeconds(mktime(&parts)).AddMilliseconds(local.millisecond());
    }

    double Seconds() override { return Read(CLOCK_MONOTONIC); }

    double SecondsSinceBoot() override {
#ifdef CLOCK_BOOTTIME
        return Read(CLOCK_BOOTTIME);
#else
        return Read(CLOCK_MONOTONIC);
#endif
    }

private:
    static long OffsetAt(DateTime utc) {
        const time_t seconds = time_t(utc.ToSeconds());
        tm local = {};
        localtime_r(&seconds, &local);
        return local.tm_gmtoff;
    }

    static double Read(clockid_t clock) {
        timespec now = {};
        clock_gettime(clock, &now);
        return double(now.tv_sec) + double(now.tv_nsec) * 1e-9;
    }
};

std::shared_ptr<Clock>& CurrentClock() {
    static std::shared_ptr<Clock> clock = std::make_shared<DeviceClock>();
    return clock;
}

}  // namespace

Time::State Time::now;

void Time::SetTimeScale(float scale) { now.scale = std::max(scale, 0.0f); }

void Time::Advance(double seconds) {
    now.realStep = std::max(float(seconds), 0.0f);
    // For 0.2 s at scale 0.5 the real step is 0.2, the unscaled one 0.05 and the scaled one 0.025.
    // At scale 3 the last would be 0.15, so it is capped at 0.05 again.
    now.unscaledStep = std::min(now.realStep, maximumStep);
    now.step = std::min(now.unscaledStep * now.scale, maximumStep);
    now.smoothStep += (now.step - now.smoothStep) * 0.2f;
    now.unscaledTime += now.unscaledStep;
    now.time += now.step;
    ++now.frame;
}

void Time::Reset() { now = State(); }

Clock& Clock::Current() { return *CurrentClock(); }

std::shared_ptr<Clock> Clock::Replace(std::shared_ptr<Clock> clock) {
    if (!clock) clock = std::make_shared<DeviceClock>();
    // A reference from Current dies with its clock unless somebody keeps the returned pointer.
    return std::exchange(CurrentClock(), std::move(clock));
}

}  // namespace Engine
