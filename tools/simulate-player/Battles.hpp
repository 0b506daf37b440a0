// What battles bring in, without fighting them: the drops of the stage's own tables, and what play-stages has measured.
#pragma once
#include <map>

#include "config/tables/StageData.hpp"
#include "playerdata/records/RmtUserData.hpp"

namespace Simulation {

using namespace Kestrune;

// Values that are assumed, because nobody has measured them.
struct Assumptions {
    double minutesBetween = 0.4;    // there and back, with a look at the hangar
    double shortestBreak = 2;       // minutes: with less left nobody begins a battle
    int32_t groundUnitsAWave = 3;   // are shot down
    double wavesWhenLost = 0.6;     // are passed before the fighter goes down
    double winsWithARevival = 0.5;  // of the battles that would be lost without one
};
inline constexpr Assumptions assumed;

// A row of battles.txt, written by play-stages --measure: what a stage is like for a slow pilot with the power that it asks for.
struct MeasuredStage {
    double seconds = 0;
    double stars = 0, exp = 0;                 // that he brings home
    double wins = 0;                           // the share of battles that he wins
    std::map<int32_t, double> missionTargets;  // that he shoots down, by type
};
const MeasuredStage& MeasuredOf(const StageData::Template& stage);  // of a stage without a row: that of the one before it
inline int unmeasuredStages = 0;                                    // how many without a row were asked for; each is printed once

bool HasPowerFor(const StageData::Template& stage, int64_t combatPower);
RmtUserData::BattleSettleStageInfo Fight(const StageData::Template& stage, int64_t combatPower);
RmtUserData::BattleSettleStageInfo Sweep(const StageData::Template& stage);  // settled without a battle

// How many of those whom missions ask for are shot down in the first waves of a stage, by type.
OrderedMap<int32_t, int32_t> MissionTargetsIn(const StageData::Template& stage, int32_t waves);

}  // namespace Simulation
