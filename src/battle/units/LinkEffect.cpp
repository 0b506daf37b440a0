#include "battle/units/LinkEffect.hpp"

#include "battle/bullets/RefractBullet.hpp"
#include "battle/patterns/Emitter.hpp"
#include "battle/units/BattleUnit.hpp"
#include "foundation/helpers/TransformExtension.hpp"

namespace Kestrune::Obj {

COMPONENT(LinkEffect, BattleEffect)

void LinkEffect::Init(BattleUnit* planeOwner) { this->planeOwner = planeOwner; }

void LinkEffect::SetTarget(BattleBullet* bullet) {
    this->bullet = bullet;
    emitTransform = bullet->parentEmitter() ? bullet->parentEmitter()->emitTransform() : nullptr;
    linkType = LinkType::EmitterToBullet;
    UpdateTargetPos(false);
    UpdateEffect();
}

void LinkEffect::SetTargets(IBattleEntity* from, IBattleEntity* to) {
    this->from = from;
    this->to = to;
    linkType = LinkType::BattleEntities;
    UpdateTargetPos(false);
    UpdateEffect();
}

void LinkEffect::UpdateState(float deltaTime) {
    BattleEffect::UpdateState(deltaTime);
    UpdateTargetPos(true);
    UpdateEffect();
}

void LinkEffect::Follow(const Leased<IBattleEntity>& end, Vector3& pos, bool verifyTarget) {
    if (end && !(verifyTarget && end->IsDestroy())) pos = end->positionInBattlePlane();
}

void LinkEffect::UpdateTargetPos(bool verifyTarget) {
    if (linkType == LinkType::BattleEntities) {
        Follow(from, fromPos, verifyTarget);
        Follow(to, toPos, verifyTarget);
        return;
    }
    if (linkType != LinkType::EmitterToBullet || !planeOwner) return;  // the shooter has left: its gun is parked far away

    const auto inPlane = [this](Vector3 position) { return planeOwner->CalcPosInBattlePlane(position); };
    const BattleBullet* shot = bullet.get();
    if (shot && !hasHit) {
        bulletCollidedEntity = shot->lastCollidedEntity;
        hasHit = bool(bulletCollidedEntity);
    }
    if (emitTransform) fromPos = inPlane(emitTransform->position());
    if (bulletCollidedEntity && !bulletCollidedEntity->IsDestroy()) {
        toPos = bulletCollidedEntity->positionInBattlePlane();
        return;
    }
    const auto* jumping = dynamic_cast<const RefractBullet*>(shot);
    if (shot && !(jumping && jumping->refractCount() > 0)) toPos = inPlane(shot->position());
}

void LinkEffect::UpdateEffect() {
    const Vector3 way = toPos - fromPos;
    const float length = glm::length(way);
    transform().SetPosition(fromPos);
    if (length > 0.001f) transform().SetRotation(LookRotation(way));
    TransformExtension::SetLocalScaleZ(transform(), length);
}

void LinkEffect::OnRelease() {
    BattleEffect::OnRelease();
    linkType = LinkType::None;
    from = to = bulletCollidedEntity = nullptr;
    bullet = nullptr;
    hasHit = false;
    planeOwner = nullptr;
    fromPos = toPos = Vector3(0);
}

}  // namespace Kestrune::Obj
