/*
 * Shows at most one of two effects, picked by m_Active and isWarningState, while the collider
 * follows m_Active alone and so stays on through the warning.
 */
#include "battle/player/Shield.hpp"

namespace Kestrune::Obj {

COMPONENT(Shield, BattleExtensionObj)

void Shield::CommitActive() {
    m_Collider->SetEnabled(m_Active);
    m_Effect->SetActive(m_Active && !isWarningState);
    m_WarningEffect->SetActive(m_Active && isWarningState);
}

void Shield::ToRun() {
    BattleExtensionObj::ToRun();
    transform().SetRotation(noRotation);
    SetState(BattleUnitState::Normal);
    m_Effect->Play(0);
}

void Shield::ToWarningState() {
    isWarningState = true;
    // Needs the flag set first, since it picks the effect by it.
    CommitActive();
    m_WarningEffect->Play(0);
}

void Shield::Clear() {
    BattleExtensionObj::Clear();
    isWarningState = false;
}

}  // namespace Kestrune::Obj
