// Where a stage stands, and why it offers a choice. The stage controller steps through these; battle objects only compare.
#pragma once
#include "engine/core/Enum.hpp"

namespace Kestrune::BattleCore {

ENUM(StageState, None, Load, LoadSegment, Start, StartSegment, Ready, Entering, Normal, WaveClearing, WaveFinishing, WaveEntering, Supplying, PrepareSkillSelect,
     WaitSkillSelect, WaitRevival, Failed, Victory, Clear)

ENUM(RewardSource, Normal, Drop, BattleReady, Surprise, MultiChoose, Store)

}  // namespace Kestrune::BattleCore
