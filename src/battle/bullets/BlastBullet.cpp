#include "battle/bullets/BlastBullet.hpp"

#include "battle/patterns/Emitter.hpp"

namespace Kestrune::Obj {

COMPONENT(BlastBullet, BattleBullet)

void BlastBullet::Blast() {
    const EmittingSystem* system = firedBy();
    EmittingSystem& hit = *m_HitEmittingSystem;
    hit.SetOwners(system ? system->ownerUnit() : nullptr, system ? system->ownerEntity() : nullptr, this);
    hit.ResetShotRoutine();
    hit.StartShotRoutine();
    if (!hit.shooting()) return RemoveThis();
    hit.m_shotRoutineFinishedCallbackEvents.AddListener(this, &BlastBullet::OnFinish);
    m_Active = false;
    CommitActive();
    blasting = true;
    m_flight->isStraight = false;
}

void BlastBullet::UpdateMove(float deltaTime) {
    if (!blasting || removing()) BattleBullet::UpdateMove(deltaTime);
}

void BlastBullet::OnFinish() { RemoveThis(); }

void BlastBullet::OnRelease() {
    StopBlast();
    BattleBullet::OnRelease();
}

void BlastBullet::StopBlast() {
    if (!std::exchange(blasting, false) || !m_HitEmittingSystem) return;
    m_HitEmittingSystem->m_shotRoutineFinishedCallbackEvents.RemoveListener(this, &BlastBullet::OnFinish);
    if (m_HitEmittingSystem->shooting()) m_HitEmittingSystem->StopShotRoutine();
}

}  // namespace Kestrune::Obj
