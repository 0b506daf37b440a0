// Seconds since 1970 as the player's record and the servers count them, and differences of calendar days.
#pragma once
#include <cstdint>

#include "config/Names.hpp"
#include "engine/core/DateTime.hpp"

namespace Tillgrove::Common {

class TimeUtil {
public:
    static int32_t GetUtcDtSec();  // now
    // Time zones are left out of account: a local time gives local seconds.
    static int32_t DateTimeToSec(DateTime dateTime);
    static DateTime SecToDateTime(int32_t sec);
    // Whole days from the date of b to the date of a, whatever the times of day.
    static int32_t DiffDays(DateTime a, DateTime b);
};

}  // namespace Tillgrove::Common
