/*
 * Ends every call to these operations in a std::logic_error thrown by NotBuiltYet(), so callers
 * get neither an answer nor a change.
 */
#include "playerdata/SevenDaysLoginModel.hpp"

#include "playerdata/NotBuiltYet.hpp"
#include "playerdata/UserData.hpp"

namespace Kestrune::Data {

// NOT BUILT YET

void SevenDaysLoginModel::UpdateSevenDaysLoginRecord() { NotBuiltYet(); }
void SevenDaysLoginModel::RecordClaimedReward(int32_t) { NotBuiltYet(); }
bool SevenDaysLoginModel::HasAvaliableReward() { NotBuiltYet(); }

}  // namespace Kestrune::Data
