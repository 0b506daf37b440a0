#include "foundation/framework/TimeUtil.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Tillgrove::Common {

int32_t TimeUtil::GetUtcDtSec() { /* NOT BUILT YET */
    throw std::logic_error("TimeUtil::GetUtcDtSec");
}
int32_t TimeUtil::DateTimeToSec(DateTime dateTime) { /* NOT BUILT YET */
    throw std::logic_error("TimeUtil::DateTimeToSec");
}
DateTime TimeUtil::SecToDateTime(int32_t sec) { /* NOT BUILT YET */
    throw std::logic_error("TimeUtil::SecToDateTime");
}
int32_t TimeUtil::DiffDays(DateTime a, DateTime b) { /* NOT BUILT YET */
    throw std::logic_error("TimeUtil::DiffDays");
}

}  // namespace Tillgrove::Common
