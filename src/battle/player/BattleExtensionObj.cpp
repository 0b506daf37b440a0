/*
 * Marks the unit as the player's on waking and, while it runs, levels it after the base update,
 * which could have tilted it, keeping only its yaw.
 */
#include "battle/player/BattleExtensionObj.hpp"

namespace Kestrune::Obj {

COMPONENT(BattleExtensionObj, BattleUnit)

void BattleExtensionObj::Awake() {
    BattleUnit::Awake();
    m_IsPlayer = true;
}

// An extension stays level, however the fighter turns.
void BattleExtensionObj::UpdateState(float deltaTime) {
    BattleUnit::UpdateState(deltaTime);
    if (isRunning) transform().SetEuler({0, transform().euler().y, 0});
}

void BattleExtensionObj::Clear() {
    BattleUnit::Clear();
    mExtType = Type::Unknown;
    isRunning = false;
}

}  // namespace Kestrune::Obj
