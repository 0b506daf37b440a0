/*
 * Adds to the shared settlement how far the fighter came: the wave it reached or, in an endless
 * stage, the waves behind it.
 */
#include "app/screens/battle/settle/BattleFailedPop.hpp"

#include "app/screens/battle/settle/BattleVictoryPop.hpp"

namespace Kestrune::UI {

COMPONENT(BattleVictoryPop, BattleSettlePop)
COMPONENT(BattleFailedPop, BattleSettlePop)

void BattleFailedPop::Fill() {
    BattleSettlePop::Fill();
    const bool isInfinite = battleData().IsInfiniteStage();
    waveObj->SetActive(!isInfinite);
    levelObj->SetActive(isInfinite);
    // With currWaveIndex 4, waveCount() is 5, so this shows 4.
    if (isInfinite) levelInfo->text = std::to_string(waveCount() - 1);  // the waves that were completed
    else waveInfo->SetDynamic(waveCount());
}

}  // namespace Kestrune::UI
