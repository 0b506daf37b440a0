// The game's clock. Whatever depends on time (energy, chests, daily things, rewards for absence) asks this clock and never the
// device's: it starts from the device's time, follows the server's as soon as that is known, and then runs on with the
// time since the device was switched on, so that changing the device's date changes nothing.
// Its values move once a second.
#pragma once
#include <cstdint>
#include <functional>
#include <string_view>

#include "config/Names.hpp"
#include "engine/core/DateTime.hpp"
#include "engine/core/Enum.hpp"
#include "engine/core/Event.hpp"

namespace Kestrune {

class AppData {
public:
    MEMBER_ENUM(PauseFlag, None, Ad)
    static inline PauseFlag pauseFlag = PauseFlag::None;  // Ad: a rewarded video plays, so a pause doesn't mean that the player has left

    static void Init();
    static void OnUpdate();

    static int32_t nowUtcSec() { return now; }
    static int32_t nowLocalSec();  // with the time zone's offset, without daylight saving
    static int32_t prevUtcSec() { return previous; }
    static DateTime UtcNow();
    static DateTime LocalNow();
    static bool HasPassed(int32_t sinceUtcSec, int32_t seconds) { return int64_t(sinceUtcSec) + seconds <= now; }

    // Whether the server has confirmed the time. If not, CheckTimeValid asks the server again and raises ShowSyncTimeView.
    static bool IsTimeReliable() { return isTimeReliable; }
    static bool CheckTimeValid();
    static void VerifyTime();

    static void SetTimeStartingPoint(int32_t dtSec);
    static void SetNowTime();
    static void DebugChangeTime(std::string_view timeStr);  // a local time, from the developer's console

    static const char* GetOS() { return "android"; }

    static inline Event<> ShowSyncTimeView;
    static inline Event<int32_t /*local days passed*/> onDayChanged;

    // Asks the server for its time and hands the answer on, 0 if there was none. Set by the layer that talks to servers;
    // without it the device's time is as good as any.
    static inline std::function<void(std::function<void(int32_t utcSec)> answer)> requestServerTime;

private:
    static inline float deltaTime = 0;  // since the last tick
    static inline int32_t utcOffsetSec = 0;
    static inline int32_t spUtcSec = 0;     // the starting point: the time then,
    static inline int32_t spUptimeSec = 0;  // and the device's uptime
    static inline bool isTimeReliable = false;
    static inline int32_t previous = 0;
    static inline int32_t now = 0;
};

}  // namespace Kestrune
