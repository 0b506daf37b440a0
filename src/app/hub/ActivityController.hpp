// Says when the daily and endless special stages are open, and leads into them: entries, their price, sweeping.
// The activity screen finds this controller's operations and event in its record.
#pragma once
#include <cstdint>

#include "app/hub/HubComponent.hpp"
#include "config/Events.hpp"
#include "config/tables/ActivityConfig.hpp"

namespace Kestrune {

class ActivityController : public HubComponent<ActivityController> {
public:
    ActivityCDEvent onActivityCDUpdate;  // carries the game clock's time; listeners work out what is left

    void Init();
    void OnTick(int32_t nowUtcSec);  // once a second
    void OnLocalDayChanged(int32_t) {}

    const ActivityData::Def* FindOpenedBy(int32_t stageNumber) const;  // the activity that winning this stage unlocks; null: none, or it isn't open now

    void HandleActivityEnterButtonClick(int32_t activityId, bool isSweep);
    void BuyActivityCount(int32_t activityId);
    void HandleActivityRewardPreviewButtonClick(int32_t id);
    void PayForFlight(int32_t stageId);  // takes the price of an activity's entry, once its stage has loaded

private:
    void HandleActiveLoopByType();
    void OnActivityCountGot(int32_t activityId);
    void OnActivityEntered(int32_t activityId, bool isSweep);

    int32_t unpaidActivity = 0, unpaidStage = 0;  // the activity whose stage is loading
};

}  // namespace Kestrune
