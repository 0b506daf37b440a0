#include "battle/bullets/RefractBullet.hpp"

#include "battle/parts/BattleEntity.hpp"
#include "battle/units/LinkEffect.hpp"

namespace Kestrune::Obj {

COMPONENT(RefractBullet, BattleBullet)

void RefractBullet::AfterHit(BattleEntity& hit, const ShooterBuff& buff) {
    if (!JumpOn(hit, buff)) BattleBullet::AfterHit(hit, buff);
}

// Jumps to the nearest part from which it hasn't jumped yet. False if it has no jump left, or no such part is in reach.
bool RefractBullet::JumpOn(BattleEntity& hit, const ShooterBuff& buff) {
    if (mRefractCount >= buff.chainCount) return false;
    refractExcludes = mRefractedEntities;
    refractExcludes.push_back(&hit);
    IBattleEntity* next = hit.GetClosestTarget(buff.chainDis, &refractExcludes, true);
    if (!next) return false;
    SetLockBattleEntity(&hit);
    AddRefract(&hit, next, true);
    return true;
}

void RefractBullet::AddRefract(IBattleEntity* sourceEntity, IBattleEntity* nextEntity, bool lockTarget) {
    mSourceEntity = sourceEntity;
    mNextEntity = nextEntity;
    this->lockTarget = lockTarget;
    mRefractedEntities.emplace_back(sourceEntity);
    refractedDistance = 0;
    refractedSpeed = m_flight->speed;
    m_flight->isStraight = false;
    ++mRefractCount;
    fromPos = sourceEntity->positionInBattlePlane();
    mRefracting = true;
    if (LinkEffect* link = PlayLink(m_RefractEffectPrefab)) link->SetTargets(sourceEntity, nextEntity);
}

void RefractBullet::UpdateMove(float deltaTime) {
    if (!mRefracting || removing()) return BattleBullet::UpdateMove(deltaTime);
    if (!mNextEntity || mNextEntity->IsDestroy()) return RemoveThis();
    if (mSourceEntity && !mSourceEntity->IsDestroy()) fromPos = mSourceEntity->positionInBattlePlane();
    const Vector3 way = mNextEntity->positionInBattlePlane() - fromPos;
    refractedDistance = std::min(glm::length(way), refractedDistance + refractedSpeed * deltaTime);
    m_flight->position = fromPos + Normalize(way) * refractedDistance;
}

void RefractBullet::OnRelease() {
    BattleBullet::OnRelease();
    mRefractedEntities.clear();
    mSourceEntity = mNextEntity = nullptr;
    refractedSpeed = refractedDistance = 0;
    mRefracting = false;
    mRefractCount = 0;
    fromPos = Vector3(0);
}

}  // namespace Kestrune::Obj
