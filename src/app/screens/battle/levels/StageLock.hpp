// The one rule for which stages are open: for the map's buttons and flags, and for the launch.
#pragma once
#include "config/tables/StageData.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune::UI {

// 0: this one is open.
inline int32_t GetStageToWinFirst(const StageData::Template& stage, const IUserDataProxy& player) {
    return stage.prevID > 0 && !player.IsStageFinished(stage.prevID) ? stage.prevID : 0;
}

// The flag of a hidden stage also waits until the player has met its boss where he belongs.
inline bool IsRevealed(const StageData::Template& hidden, const IUserDataProxy& player) {
    const bool hasMetBoss = player.IsStageFinished(hidden.settledID) || player.IsStageSettled(hidden.settledID);
    return hasMetBoss && GetStageToWinFirst(hidden, player) == 0;
}

}  // namespace Kestrune::UI
