/*
 * Moves a pickup through its life: SetDrop starts the scatter, and UpdateMove then carries it to
 * dropPos, lets it drift, or pulls it to the anchor within mCollectRange. Clear belongs between
 * two uses, as SetDrop doesn't reset the collecting state.
 */
#include "battle/pickups/BattleItem.hpp"

namespace Kestrune::Obj {

COMPONENT(BattleItem, ReusableMono)

namespace {

constexpr float usualDropDuring = 0.2f, usualAccelDuring = 0.3f;

// A duration of 0 counts as finished, which also avoids a division by 0.
float Share(float part, float whole) { return whole > 0 ? part / whole : 1; }

}  // namespace

void BattleItem::SetDrop(Vector3 dropPos, float dropDuration, const Curve& dropAnimCurve, float collectSpeed, float collectAccelDuration, const Curve& collectCurve) {
    this->dropPos = dropPos;
    dropDuring = dropTimer = dropDuration;
    this->dropAnimCurve = dropAnimCurve;
    this->collectSpeed = collectSpeed;
    collectAccelDuring = collectAccelDuration;
    collectSpeedCurve = collectCurve;
    isCollide = false;
}

void BattleItem::Clear() {
    itemDef = nullptr;
    compDef = nullptr;
    gemDef = nullptr;
    isCollide = true;
    dropDuring = usualDropDuring;
    dropTimer = 0;
    collectAccelDuring = usualAccelDuring;
    collectTimer = 0;
    mCollectAnchorPos = Vector3(0);
    isPrepareCollect = false;
}

void BattleItem::OnRetrieve() {
    ReusableMono::OnRetrieve();
    PlayParticle(true);
    PlayAutomatically();
}

void BattleItem::UpdateMove(float deltaTime) {
    Vector3 position = transform().position();
    const Vector3 toAnchor = mCollectAnchorPos - position;
    if (!isPrepareCollect && dropTimer > 0) {
        dropTimer -= deltaTime;
        if (dropTimer < 0) {
            dropTimer = 0;
            // itemDef must be set before the scatter ends, as it is read here without a check.
            isPrepareCollect = itemDef->isSuction || itemDef->isAutoSuction;
        }
        // Each step starts from the present position, not from where the drop began: a curve value
        // of 0.5 covers half of what is left.
        position = LerpUnclamped(position, dropPos, dropAnimCurve.Evaluate(Share(dropDuring - dropTimer, dropDuring)));
    } else if (glm::length(toAnchor) <= mCollectRange) {
        // The timer stops at the full duration and isn't reset out of range, so a pickup that
        // comes near again keeps the pull it had reached.
        collectTimer = std::min(collectTimer + deltaTime, collectAccelDuring);
        const float speed = collectSpeed * collectSpeedCurve.Evaluate(Share(collectTimer, collectAccelDuring));
        transform().SetPosition(position + Normalize(toAnchor) * (speed * deltaTime));
        // A pulled pickup doesn't drift with the map.
        return;
    }
    position.z -= forwardSpeed * deltaTime;
    transform().SetPosition(position);
}

}  // namespace Kestrune::Obj
