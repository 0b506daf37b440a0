// What the game's hub does for its player, where there is none: each event opens anew at midnight.
#pragma once
#include "engine/core/Time.hpp"
#include "foundation/framework/TimeUtil.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/records/RmtUserData.hpp"
#include "services/AppData.hpp"

namespace Kestrune {

inline void OpenEvent(IUserDataProxy& player, int32_t id) {
    const DateTime midnight = AppData::LocalNow().Date();
    const int32_t lastOpening = player.GetActivityRecord(id).value_or(ActivityRecord()).lastOpenTime;
    const bool isNew = Clock::Current().UtcToLocal(Tillgrove::Common::TimeUtil::SecToDateTime(lastOpening)) < midnight;
    player.UpdateActivityState(id, midnight, midnight.AddDays(1), true, isNew);
}

// Both sides may have a record of an event at which nothing has happened yet, or none.
inline bool IsUntouched(const RmtUserData::ActivityInfo& event) { return event.last_enter_time + event.purchased_count + event.complete_count == 0; }

}  // namespace Kestrune
