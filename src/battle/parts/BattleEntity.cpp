/*
 * Carries a part of a unit through its life: it is set up for an owner, made to run, stepped each
 * frame and cleared for reuse. Awake records the colliders and the resting rotation as they were
 * made, and later steps measure from these records. InitProperties sets the owner, through which
 * attributes, camera and managers are reached, so it must come before SetRun and UpdateState.
 * UpdateState deals with damage, hit boxes and turning, then brings the guns in line with isRun
 * and HP. Clear wipes what belongs to one life and keeps the records of Awake.
 */
#include "battle/parts/BattleEntity.hpp"

#include <algorithm>

#include "battle/player/PlayerAircraft.hpp"
#include "engine/graphics/Camera.hpp"

namespace Kestrune::Obj {

COMPONENT(BattleEntity, BattleEntityBase)

void BattleEntity::Awake() {
    for (Collider* collider : object().AllBelow<Collider>()) {
        // Centre and size are kept apart from the collider, because UpdateCollidersPos overwrites
        // both there and must not build on its own results.
        AuthoredCollider& authored = col.emplace_back();
        authored.collider = collider;
        authored.center = collider->center;
        if (const auto* box = dynamic_cast<const BoxCollider*>(collider)) {
            authored.kind = AuthoredCollider::Kind::Box;
            authored.size = box->size;
        } else if (const auto* sphere = dynamic_cast<const SphereCollider*>(collider)) {
            authored.kind = AuthoredCollider::Kind::Sphere;
            // The radius goes into x, and a capsule's height into y. Place reads them back in the
            // same way.
            authored.size.x = sphere->radius;
        } else if (const auto* capsule = dynamic_cast<const CapsuleCollider*>(collider)) {
            authored.kind = AuthoredCollider::Kind::Capsule;
            authored.size = {capsule->radius, capsule->height, 0};
        }
    }
    // Without a target of its own, the whole part turns.
    lookRotateTarget = m_LookAtRotateTarget ? m_LookAtRotateTarget.get() : &transform();
    lookOrigRotation = lookRotateTarget->localRotation();
}

// --- Its unit's step begins and ends -------------------------------------------------------------------

void BattleEntity::InitProperties(BattleUnit* ownerUnit, BattleObjectId id) {
    mOwnerUnit = ownerUnit;
    // HandleBulletHit knows a repeated hit by this number, so a new life needs a new one, or a
    // bullet that struck the last life could pass for one that has already hit.
    mUniqueId = battleManager()->GenerateObjectUniqueId();
    mId = id;
    // A start value until CheckHP works out the real maximum. At 0 the part would already count as
    // destroyed.
    mHp = mHpMAX = 1;
    levelAttribute.Clear();
    modelProxy()->GetEntityLevel(m_PropertyId, ownerUnit->unitLevel, ownerUnit->object().name())->AddToAttribute(levelAttribute);
    for (size_t i = 0; i < m_EmittingSysList.size(); ++i) {
        EmittingSystem* system = m_EmittingSysList[i].get();
        if (!system) continue;
        // Must match the slot in the list, because ShowFireEffect uses it to find the gun's entry
        // in fireEffects.
        system->selfIndex = int32_t(i);
        system->SetOwners(ownerUnit, this, nullptr);
        if (system->m_shooterBuffId > 0)
            if (const ShooterBuff* buff = modelProxy()->GetShooterBuff(system->m_shooterBuffId)) system->AddBuff(*buff);
    }
    // Empty slots get an entry too, so one index serves both lists.
    fireEffects.resize(m_EmittingSysList.size());
}

void BattleEntity::SetLayer(int32_t layer, int32_t layerBullet) {
    object().layer = layer;
    mLayerBullet = layerBullet;
}

void BattleEntity::Ready() {
    for (const AuthoredCollider& authored : col)
        if (authored.collider) authored.Place(authored.center, 1);  // the hit box may still be where the last life ended, at another height
    SetCollidersEnabled(true);
}

void BattleEntity::Clear() {
    if (mOwnerUnit) mOwnerUnit->ResetBeAttackedEffect(this);
    mUniqueId = 0;
    mId = BattleObjectId::Null;
    entityId = BattleEntityId::Null;
    // Set directly and not through SetRun, since the loop below stops the guns, manual ones
    // included.
    isRun = false;
    shooting = true;
    mIsFirePreparing = mIsFireReleasing = false;
    aimingGun = nullptr;
    mHp = 0;
    seenPlace.Forget();
    dotItems.clear();
    levelAttribute.Clear();
    attribute.Clear();
    for (const Ref<EmittingSystem>& system : m_EmittingSysList) {
        if (!system) continue;
        system->StopShotRoutine();
        system->ClearBuff();
        system->RestorePreset();
    }
    GiveSoundChannelBack();
    RemoveAllFireEffects();
    // A timer left over from this life would take away the first effect of the next one too early.
    for (FireEffects& shown : fireEffects) shown.timer = 0;
    ResetLookAt();
    m_DestroyAction.SwitchObjects(false);
    IgnoreDamage = false;
}

// --- A frame -------------------------------------------------------------------------------------------

void BattleEntity::UpdateState(float deltaTime) {
    const Leased<BattleEntity> life = this;
    if (mHp > 0) {
        if (isRun) {
            if (mOwnerUnit->m_IsPlayer) RecoverDelta(deltaTime);
            UpdateDamageOverTime(deltaTime);
            UpdateSelfDestruct(deltaTime);
            // If a burn or the self-destruction ended this life, the part may already be cleared
            // or in use again, so the rest of the frame is dropped.
            if (!life) return;
            UpdateCollidersPos();
            UpdateLookAt(deltaTime);
            if (crashCD > 0) crashCD -= deltaTime;
            seenPlace.Forget();
        }
        UpdateFireEffects(deltaTime);
    }
    // Outside the HP check, so that a part that has just lost its HP still has its guns stopped.
    UpdateEmittingSysShooting();
}

void BattleEntity::SetRun(bool value) {
    if (value == isRun) return;
    selfDestructTime = 0;
    isRun = value;
    // Must follow the change of isRun, which it reads. The guns then react at once and not in the
    // next frame.
    UpdateEmittingSysShooting();
    if (value) FeelTouchesAnew();
}

// While the part rested it ignored what touched it, and each touch is told only once. Without this, a laser that stays on the
// part would never burn it.
void BattleEntity::FeelTouchesAnew() {
    for (const AuthoredCollider& authored : col) {
        if (!authored.collider || !authored.collider->enabled()) continue;
        // Off and on again makes a lasting touch count as new. Colliders that were already off are
        // skipped and stay off.
        authored.collider->SetEnabled(false);
        authored.collider->SetEnabled(true);
    }
}

void BattleEntity::UpdateSelfDestruct(float deltaTime) {
    if (!m_SelfDestruct || mHp <= 0) return;
    selfDestructTime += deltaTime;
    // The damage equals the HP left, which brings it to exactly 0. It is not forced, so god mode
    // or IgnoreDamage can hold it off, and it is then tried again in the next frame.
    if (selfDestructTime >= m_SelfDestructDuration) Damage(mHp, false, false);
}

// The sum is built anew in a member and returned by reference, so another call rewrites what an
// earlier caller still holds.
const BattleAttribute& BattleEntity::GetAttribute() {
    attribute.Clear();
    attribute.Add(mOwnerUnit->GetAttribute());
    attribute.Add(levelAttribute);
    return attribute;
}

// --- Where it is -----------------------------------------------------------------------------------------

Vector3 BattleEntity::positionInBattlePlane() const { return seenPlace.InPlane(*mOwnerUnit, transform()); }
bool BattleEntity::IsInBattleFrustum() const { return seenPlace.IsInFrustum(*mOwnerUnit, transform()); }

IBattleEntity* BattleEntity::GetClosestTarget(float findRange, const std::vector<Ref<IBattleEntity>>* excludes, bool isRefracted) const {
    return mOwnerUnit->GetClosestTarget(positionInBattlePlane(), findRange, excludes, isRefracted);
}

void BattleEntity::AuthoredCollider::Place(Vector3 place, float scale) const {
    // The centre is in the collider's own space. Sizes start from the authored ones, so a scale of
    // 1 restores them. A box keeps its height and is scaled along x and z.
    collider->SetCenter(place);
    const Vector3 scaled = size * scale;
    if (kind == Kind::Box) static_cast<BoxCollider&>(*collider).SetSize({scaled.x, size.y, scaled.z});
    else if (kind == Kind::Sphere) static_cast<SphereCollider&>(*collider).SetRadius(scaled.x);
    else if (kind == Kind::Capsule) static_cast<CapsuleCollider&>(*collider).SetSize(scaled.x, scaled.y);
}

// A model above the plane looks larger and nearer to the screen's edge than it is. So its hit boxes go where the player sees it.
void BattleEntity::UpdateCollidersPos() {
    constexpr float inPlane = 0.00001f;
    if (glm::length(seenPlace.InPlaneLocal(*mOwnerUnit, transform())) <= inPlane) return;
    const Vector3 eye = mOwnerUnit->unitCamera->transform().position();
    const float distance = glm::distance(transform().position(), eye);
    for (const AuthoredCollider& authored : col) {
        if (!authored.collider || authored.kind == AuthoredCollider::Kind::Other) continue;
        const Transform& place = authored.collider->transform();
        const Vector3 seen = mOwnerUnit->CalcPosInBattlePlane(place.PointToWorld(authored.center));
        // The size follows the distance from the camera: if the part is 100 away and the point in
        // the plane 120, a radius of 2 becomes 2.4.
        authored.Place(place.PointToLocal(seen), glm::distance(seen, eye) / distance);
    }
}

bool BattleEntity::HasColliderEnabled() const {
    return std::any_of(col.begin(), col.end(), [](const AuthoredCollider& authored) { return authored.collider && authored.collider->enabled(); });
}

void BattleEntity::SetCollidersEnabled(bool value) {
    for (const AuthoredCollider& authored : col)
        if (authored.collider) authored.collider->SetEnabled(value);
}

// --- Its unit ----------------------------------------------------------------------------------------------

IBattleManager* BattleEntity::battleManager() const { return mOwnerUnit ? mOwnerUnit->battleManager.get() : nullptr; }
// Like its neighbours, null while the part has no owner, which Clear relies on for a part that was
// never set up.
IObjManagerProxy* BattleEntity::objManagerProxy() const { return mOwnerUnit ? mOwnerUnit->objManagerProxy.get() : nullptr; }
IBattleModelProxy* BattleEntity::modelProxy() const { return mOwnerUnit ? mOwnerUnit->battleModelProxy.get() : nullptr; }
IEffectPlayer* BattleEntity::effectPlayer() const { return mOwnerUnit ? mOwnerUnit->effectPlayer.get() : nullptr; }
UnitBranch BattleEntity::unitBranch() const { return mOwnerUnit ? mOwnerUnit->unitBranch() : UnitBranch::Defaut; }

// --- Turning to the player ---------------------------------------------------------------------------------

void BattleEntity::UpdateLookAt(float deltaTime) {
    if (!m_LookAtPlayer || mIsFirePreparing || mIsFireReleasing || !lookRotateTarget) return;
    const PlayerAircraft* player = objManagerProxy()->CurPlayer();
    if (!player) return;
    const Vector3 way = player->positionInBattlePlane() - mOwnerUnit->CalcPosInBattlePlane(lookRotateTarget->position());
    const Vector3 now = lookRotateTarget->euler();
    // The turn about y is taken from the player's direction, while x and z keep their present
    // values, so the part does not tilt.
    const Quaternion goal = FromEuler({now.x, ToEuler(LookRotation(way)).y, now.z});
    // The speed is per second: at 90, a step of 0.02 turns it by 1.8 at most.
    lookRotateTarget->SetRotation(RotateTowards(lookRotateTarget->rotation(), goal, m_LookAtSpeed * deltaTime));
}

void BattleEntity::ResetLookAt() {
    if (m_LookAtPlayer && lookRotateTarget) lookRotateTarget->SetLocalRotation(lookOrigRotation);
}

void BattleEntity::OnAnimated() {
    // Acts on the change from false to true. While the trigger stays true nothing more happens,
    // and it must fall before it can act again.
    if (std::exchange(lastResetLookAtTrigger, resetLookAtTrigger) != resetLookAtTrigger && resetLookAtTrigger) ResetLookAt();
}

}  // namespace Kestrune::Obj
