// What battles bring in, without fighting them: the drops of the stage's own tables, and the assumptions below.
#pragma once
#include "config/tables/StageData.hpp"
#include "playerdata/records/RmtUserData.hpp"

namespace Simulation {

using namespace Kestrune;

// All that is assumed about battles stands here. Whoever has measured real ones corrects it.
struct Assumptions {
    double minutes = 3.5;          // a battle takes, with the way there and back
    double collected = 0.9;        // of what drops is picked up
    int32_t groundUnitsAWave = 5;  // are shot down
    double powerToWin = 1;         // of the recommended combat power
    double wavesWhenLost = 0.6;    // are passed before the fighter goes down
};
inline constexpr Assumptions assumed;

bool CanWin(const StageData::Template& stage, int64_t combatPower);
RmtUserData::BattleSettleStageInfo Fight(const StageData::Template& stage, int64_t combatPower);
RmtUserData::BattleSettleStageInfo Sweep(const StageData::Template& stage);  // settled without a battle

// How many of which unit are shot down where a stage is won.
OrderedMap<int32_t, int32_t> EnemiesOf(const StageData::Template& stage);

}  // namespace Simulation
