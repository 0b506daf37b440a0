// How long the device has been on, sleep included.
#pragma once
#include <cstdint>

#include "engine/core/Numbers.hpp"
#include "engine/core/Time.hpp"
#include "foundation/Names.hpp"

namespace Kestrune {

struct NativeDeviceInfo {
    static int32_t GetElapsedRealtime() { return TruncToInt(Clock::Current().SecondsSinceBoot()); }
    static int32_t GetUptimeInseconds() { return GetElapsedRealtime(); }
};

}  // namespace Kestrune
