/*
 * Checks on each Update whether the listed parts are missing or out of HP, and then deals the part
 * beside it its whole HP as damage.
 */
#include "battle/parts/BattleEntityDestroyer.hpp"

#include <algorithm>

namespace Kestrune::Obj {

COMPONENT(BattleEntityDestroyer, Component)

void BattleEntityDestroyer::Awake() { battleEntity = Get<BattleEntity>(); }

void BattleEntityDestroyer::Update() {
    if (!battleEntity || battleEntity->hp() <= 0 || m_OtherBattleEntities.empty()) return;
    const bool areOthersDown =
        std::all_of(m_OtherBattleEntities.begin(), m_OtherBattleEntities.end(), [](const Ref<BattleEntity>& other) { return !other || other->hp() <= 0; });
    // Not forced, so a shield can swallow it; HP then stays above 0 and the next Update tries
    // again.
    if (areOthersDown) battleEntity->DamageDmmediate(battleEntity->hp(), false, false);
}

}  // namespace Kestrune::Obj
