/*
 * Converts between DateTime and seconds in 32 bits, and subtracts calendar dates as day numbers.
 */
#include "foundation/framework/TimeUtil.hpp"

#include "engine/core/Numbers.hpp"
#include "engine/core/Time.hpp"

namespace Tillgrove::Common {

int32_t TimeUtil::GetUtcDtSec() { return DateTimeToSec(Clock::Current().UtcNow()); }
// A time that doesn't fit into 32 bits ends at the limit instead of wrapping round.
int32_t TimeUtil::DateTimeToSec(DateTime dateTime) { return ClampToInt(dateTime.ToMilliseconds() / 1000); }
DateTime TimeUtil::SecToDateTime(int32_t sec) { return DateTime::FromSeconds(sec); }
int32_t TimeUtil::DiffDays(DateTime a, DateTime b) { return ClampToInt(a.ToDays() - b.ToDays()); }

}  // namespace Tillgrove::Common
