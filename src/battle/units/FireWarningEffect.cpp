/*
 * Shows where a shot will go, as a stretched object or as a line that starts at the gun.
 * SetTargets has to supply the emitter and the unit aimed at. From then on each UpdateState aims
 * anew, hides the warning, or ends it once the emitter no longer shoots.
 */
#include "battle/units/FireWarningEffect.hpp"

#include "battle/bullets/BulletUpdater.hpp"
#include "battle/patterns/Emitter.hpp"
#include "battle/units/BattleUnit.hpp"
#include "engine/core/Mistakes.hpp"
#include "foundation/helpers/TransformExtension.hpp"

namespace Kestrune::Obj {

COMPONENT(FireWarningEffect, BattleEffect)

void FireWarningEffect::SetTargets(std::shared_ptr<Emitter> emitter, BattleUnit* aimingUnit) {
    ownerEmitter = std::move(emitter);
    this->aimingUnit = aimingUnit;
    Aim();
}

void FireWarningEffect::UpdateState(float deltaTime) {
    const EmittingSystem* system = ownerEmitter ? ownerEmitter->emittingSys() : nullptr;
    if (system && system->shooting() && !system->shootingEnabled) return Hide();  // out of view the warning waits, as its shot does, which may never come
    BattleEffect::UpdateState(deltaTime);
    if (!ownerEmitter || (system && system->shooting())) return Aim();
    Stop();  // no shot will come
    timer = duration();
}

void FireWarningEffect::Aim() {
    Transform* gun = ownerEmitter ? ownerEmitter->emitTransform() : nullptr;
    const BulletUpdater* bullets = BulletUpdater::instance();
    if (!gun || !aimingUnit || !bullets) return;

    // Only the turn about the vertical axis is kept, less the emit angle: a gun at 180 with an
    // angle of 30 gives 150.
    const Quaternion rotation = FromEuler({0, gun->euler().y - ownerEmitter->GetEmitAngle(), 0});
    const Vector3 start = bullets->GetPosInBulletPlane(gun->position());
    // The distance to the unit sets only the length, not the direction, so the end need not touch
    // the unit. A distance of 10 with an overflow of 2 gives 12.
    const float length = glm::distance(start, bullets->GetPosInBulletPlane(aimingUnit->transform().position())) + m_LengthOverflow;

    if (m_EffectWay == EffectWay::Scale) {
        transform().SetPositionAndRotation(start, rotation);
        TransformExtension::SetLocalScaleZ(transform(), length);
    } else if (m_LineRenderer) {
        m_LineRenderer->points.assign({start, start + rotation * forward * length});
    }
}

void FireWarningEffect::Hide() {
    // No length means nothing to see, yet the effect goes on, and the next Aim gives the length
    // back.
    if (m_EffectWay == EffectWay::Scale) TransformExtension::SetLocalScaleZ(transform(), 0);
    if (m_LineRenderer) m_LineRenderer->SetPointCount(0);
}

void FireWarningEffect::Clear() {
    BattleEffect::Clear();
    ownerEmitter = nullptr;
    aimingUnit = nullptr;
    // Without this a reused warning could show its old line until it is aimed again.
    if (m_LineRenderer) m_LineRenderer->SetPointCount(0);
}

void FireWarningEffect::CheckTemplate(FilePlace place) {
    if (m_EffectWay == EffectWay::LineRenderer && !m_LineRenderer) ReportMistake(place, "a warning that is a line needs its m_LineRenderer");
}

}  // namespace Kestrune::Obj
