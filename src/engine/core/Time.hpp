// The game's clocks. The frame loop advances Time; Clock says what the device's clocks show.
// Both can be scripted, so that a test plays an hour in a moment.
#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/DateTime.hpp"

namespace Engine {

// Time inside the game. A step is at most 1/20 s long, scaled or not, so that nothing jumps after a slow frame.
class Time {
public:
    static float deltaTime() { return now.step; }                  // scaled; 0 while the game is paused
    static float unscaledDeltaTime() { return now.unscaledStep; }
    static float realDeltaTime() { return now.realStep; }          // however long the frame took: for what counts real seconds
    static float smoothDeltaTime() { return now.smoothStep; }      // running average of the scaled step
    static double time() { return now.time; }                      // scaled, since the start
    static double unscaledTime() { return now.unscaledTime; }
    static uint32_t frameCount() { return now.frame; }

    static float timeScale() { return now.scale; }
    static void SetTimeScale(float scale);  // counts from the next frame

    // Called by the frame loop, with the real time since the last frame.
    static void Advance(double seconds);
    static void Reset();

    static constexpr float maximumStep = 1.0f / 20;
    static constexpr float frameStep = 1.0f / 60;

private:
    struct State {
        float step = 0, unscaledStep = 0, realStep = 0, smoothStep = frameStep, scale = 1;
        double time = 0, unscaledTime = 0;
        uint32_t frame = 0;
    };
    static State now;
};

// The device's clocks.
class Clock {
public:
    virtual ~Clock() = default;
    virtual DateTime UtcNow() = 0;
    DateTime LocalNow() { return UtcToLocal(UtcNow()); }
    virtual int32_t BaseUtcOffset() = 0;      // seconds, without daylight saving
    virtual DateTime UtcToLocal(DateTime utc) = 0;
    virtual DateTime LocalToUtc(DateTime local) = 0;
    virtual double Seconds() = 0;             // monotonic; for measuring
    virtual double SecondsSinceBoot() = 0;    // counts on while the device sleeps

    static Clock& Current();
    // Puts a test's clock in place; null: the device's own again. Returns the clock that was replaced.
    static std::shared_ptr<Clock> Replace(std::shared_ptr<Clock> clock);
};

// A clock that moves only when Advance is called.
class ScriptedClock : public Clock {
public:
    explicit ScriptedClock(DateTime utc = DateTime(2026, 1, 5, 12), int32_t utcOffset = 0) : utc(utc), utcOffset(utcOffset) {}
    void Advance(double seconds) {
        utc = utc.AddMilliseconds(int64_t(seconds * 1000 + 0.5));
        sinceBoot += seconds;
    }

    DateTime UtcNow() override { return utc; }
    int32_t BaseUtcOffset() override { return utcOffset; }
    DateTime UtcToLocal(DateTime utc) override { return utc.AddSeconds(utcOffset); }
    DateTime LocalToUtc(DateTime local) override { return local.AddSeconds(-utcOffset); }
    double Seconds() override { return sinceBoot; }
    double SecondsSinceBoot() override { return sinceBoot; }

    DateTime utc;
    int32_t utcOffset;
    double sinceBoot = 1000;
};

}  // namespace Engine
