// The one rule for which stages are open: for the map's buttons and flags, and for the launch.
#pragma once
#include "config/tables/StageData.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune::UI {

// The stage that must be won before this one opens; 0: it is open already.
inline int32_t GetStageToWinFirst(const StageData::Template& stage, const IUserDataProxy& player) {
    return stage.prevID > 0 && !player.IsStageFinished(stage.prevID) ? stage.prevID : 0;
}

// A hidden stage also stays off the map until the player has met its boss, in the stage settledID.
inline bool IsRevealed(const StageData::Template& hidden, const IUserDataProxy& player) {
    const bool hasMetBoss = player.IsStageFinished(hidden.settledID) || player.IsStageSettled(hidden.settledID);
    return hasMetBoss && GetStageToWinFirst(hidden, player) == 0;
}

}  // namespace Kestrune::UI
