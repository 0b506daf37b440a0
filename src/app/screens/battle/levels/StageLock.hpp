// The one rule for which stages are open: for the buttons and flags of the map, and for the launch.
#pragma once
#include "config/tables/StageData.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune::UI {

// 0: this one is open. A hidden stage also waits until the player has met its boss where he belongs.
inline int32_t GetStageToWinFirst(const StageData::Template& stage, const IUserDataProxy& player) {
    if (stage.prevID > 0 && !player.IsStageFinished(stage.prevID)) return stage.prevID;
    const bool isRevealed = stage.settledID <= 0 || player.IsStageFinished(stage.settledID) || player.IsStageSettled(stage.settledID);
    return isRevealed ? 0 : stage.settledID;
}

}  // namespace Kestrune::UI
