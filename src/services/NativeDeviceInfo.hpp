// How long the device has been on, sleep included.
#pragma once
#include <cstdint>

#include "config/Names.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/Time.hpp"

namespace Kestrune {

struct NativeDeviceInfo {
    static int32_t GetElapsedRealtime() { return TruncToInt(Clock::Current().SecondsSinceBoot()); }
    static int32_t GetUptimeInseconds() { return GetElapsedRealtime(); }
};

}  // namespace Kestrune
