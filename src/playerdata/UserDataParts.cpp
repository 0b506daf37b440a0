/*
 * Empties the three collected lists; hasReport, report and fallenFlight keep their values.
 */
#include "playerdata/UserDataParts.hpp"

namespace Kestrune::Data {

void OfflinePrstData::Clear() {
    battleStages.clear();
    unclearedConsumeItems.clear();
    unclearedPlayerUpdReward.clear();
}

}  // namespace Kestrune::Data
