#include "battle/hits/BattleEntity.hpp"

#include <algorithm>

#include "battle/hits/DamageCalculator.hpp"
#include "battle/patterns/Emitter.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "battle/units/FireWarningEffect.hpp"
#include "engine/audio/AudioSource.hpp"
#include "engine/graphics/Camera.hpp"

namespace Kestrune::Obj {

COMPONENT(BattleEntity, BattleEntityBase)

void BattleEntity::Awake() {
    for (Collider* collider : object().AllBelow<Collider>()) {
        AuthoredCollider& authored = col.emplace_back();
        authored.collider = collider;
        authored.center = collider->center;
        if (const auto* box = dynamic_cast<const BoxCollider*>(collider)) {
            authored.kind = AuthoredCollider::Kind::Box;
            authored.size = box->size;
        } else if (const auto* sphere = dynamic_cast<const SphereCollider*>(collider)) {
            authored.kind = AuthoredCollider::Kind::Sphere;
            authored.size.x = sphere->radius;
        } else if (const auto* capsule = dynamic_cast<const CapsuleCollider*>(collider)) {
            authored.kind = AuthoredCollider::Kind::Capsule;
            authored.size = {capsule->radius, capsule->height, 0};
        }
    }
    lookRotateTarget = m_LookAtRotateTarget ? m_LookAtRotateTarget.get() : &transform();
    lookOrigRotation = lookRotateTarget->localRotation();
    fireEffects.resize(m_EmittingSysList.size());
}

// --- Its unit's step begins and ends -------------------------------------------------------------------

void BattleEntity::InitProperties(BattleUnit* ownerUnit, BattleObjectId id) {
    mOwnerUnit = ownerUnit;
    mUniqueId = battleManager()->GenerateObjectUniqueId();
    mId = id;
    mHp = mHpMAX = 1;
    levelAttribute.Clear();
    modelProxy()->GetEntityLevel(m_PropertyId, ownerUnit->unitLevel, ownerUnit->object().name())->AddToAttribute(levelAttribute);
    for (size_t i = 0; i < m_EmittingSysList.size(); ++i) {
        EmittingSystem* system = m_EmittingSysList[i].get();
        if (!system) continue;
        system->selfIndex = int32_t(i);
        system->SetOwners(ownerUnit, this, nullptr);
        if (system->m_shooterBuffId > 0)
            if (const ShooterBuff* buff = modelProxy()->GetShooterBuff(system->m_shooterBuffId)) system->AddBuff(*buff);
    }
    fireEffects.resize(m_EmittingSysList.size());
}

void BattleEntity::SetLayer(int32_t layer, int32_t layerBullet) {
    object().layer = layer;
    mLayerBullet = layerBullet;
}

void BattleEntity::Ready() {
    for (const AuthoredCollider& authored : col)
        if (authored.collider) authored.Place(authored.center, 1);  // its last life may have ended at another height
    SetCollidersEnabled(true);
}

void BattleEntity::Clear() {
    if (mOwnerUnit) mOwnerUnit->ResetBeAttackedEffect(this);
    mUniqueId = 0;
    mId = BattleObjectId::Null;
    entityId = BattleEntityId::Null;
    isRun = false;
    shooting = true;
    mIsFirePreparing = mIsFireReleasing = false;
    mHp = 0;
    dotItems.clear();
    manualShootEmittingSysList.clear();
    levelAttribute.Clear();
    attribute.Clear();
    refractExcludes.clear();
    for (const Ref<EmittingSystem>& system : m_EmittingSysList) {
        if (!system) continue;
        system->StopShotRoutine();
        system->ClearBuff();
    }
    RemoveAllFireEffects();
    for (FireEffects& shown : fireEffects) shown.timer = 0;
    ResetLookAt();
    for (const Ref<Transform>& part : m_DestroyAction.activeObjects)
        if (part) part->object().SetActive(false);
    for (const Ref<Transform>& part : m_DestroyAction.deactiveObjects)
        if (part) part->object().SetActive(true);
    IgnoreDamage = false;
}

// --- A frame -------------------------------------------------------------------------------------------

void BattleEntity::UpdateState(float deltaTime) {
    const int32_t life = mUniqueId;
    if (mHp > 0) {
        if (isRun) {
            if (mOwnerUnit->m_IsPlayer) RecoverDelta(deltaTime);
            UpdateDamageOverTime(deltaTime);
            UpdateSelfDestruct(deltaTime);
            if (mUniqueId != life) return;
            UpdateCollidersPos();
            UpdateLookAt(deltaTime);
            if (crashCD > 0) crashCD -= deltaTime;
            MarkPlacesDirty();
        }
        UpdateFireEffects(deltaTime);
    }
    UpdateEmittingSysShooting();
}

void BattleEntity::SetRun(bool value) {
    if (value == isRun) return;
    selfDestructTime = 0;
    isRun = value;
    UpdateEmittingSysShooting();
}

void BattleEntity::UpdateSelfDestruct(float deltaTime) {
    if (!m_SelfDestruct || mHp <= 0) return;
    selfDestructTime += deltaTime;
    if (selfDestructTime >= m_SelfDestructDuration) Damage(mHp, false, false, false);
}

const BattleAttribute& BattleEntity::GetAttribute() {
    attribute.Clear();
    attribute.Add(mOwnerUnit->GetAttribute());
    attribute.Add(levelAttribute);
    return attribute;
}

// --- Where it is -----------------------------------------------------------------------------------------

Vector3 BattleEntity::positionInBattlePlane() const {
    if (std::exchange(isPositionDirty, false)) mPositionInBattlePlane = mOwnerUnit->CalcPosInBattlePlane(transform().position());
    return mPositionInBattlePlane;
}

Vector3 BattleEntity::localPositionWithBattlePlane() const {
    if (std::exchange(isLocalPositionWithPlaneDirty, false)) mLocalPositionWithBattlePlane = transform().PointToLocal(positionInBattlePlane());
    return mLocalPositionWithBattlePlane;
}

bool BattleEntity::IsInBattleFrustum() const {
    if (std::exchange(isInBattleFrustumDirty, false)) mIsInBattleFrustum = battleManager()->IsInBattleFrustum(transform().position());
    return mIsInBattleFrustum;
}

IBattleEntity* BattleEntity::GetClosestTarget(float findRange, const std::vector<Ref<IBattleEntity>>* excludes, bool isRefracted) const {
    return mOwnerUnit->GetClosestTarget(positionInBattlePlane(), findRange, excludes, isRefracted);
}

void BattleEntity::AuthoredCollider::Place(Vector3 place, float scale) const {
    collider->SetCenter(place);
    const Vector3 scaled = size * scale;
    if (kind == Kind::Box) static_cast<BoxCollider&>(*collider).SetSize({scaled.x, size.y, scaled.z});
    else if (kind == Kind::Sphere) static_cast<SphereCollider&>(*collider).SetRadius(scaled.x);
    else if (kind == Kind::Capsule) static_cast<CapsuleCollider&>(*collider).SetSize(scaled.x, scaled.y);
}

// A model above the plane looks nearer to its edge and larger than it is there: its hit boxes go where the eye sees it.
void BattleEntity::UpdateCollidersPos() {
    constexpr float inPlane = 0.00001f;
    if (glm::length(localPositionWithBattlePlane()) <= inPlane) return;
    const Vector3 eye = mOwnerUnit->unitCamera->transform().position();
    const float distance = glm::distance(transform().position(), eye);
    for (const AuthoredCollider& authored : col) {
        if (!authored.collider || authored.kind == AuthoredCollider::Kind::Other) continue;
        const Transform& place = authored.collider->transform();
        const Vector3 seen = mOwnerUnit->CalcPosInBattlePlane(place.PointToWorld(authored.center));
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
    const Quaternion goal = FromEuler({now.x, ToEuler(LookRotation(way)).y, now.z});
    lookRotateTarget->SetRotation(RotateTowards(lookRotateTarget->rotation(), goal, m_LookAtSpeed * deltaTime));
}

void BattleEntity::ResetLookAt() {
    if (m_LookAtPlayer && lookRotateTarget) lookRotateTarget->SetLocalRotation(lookOrigRotation);
}

void BattleEntity::OnAnimated() {
    if (std::exchange(lastResetLookAtTrigger, resetLookAtTrigger) != resetLookAtTrigger && resetLookAtTrigger) ResetLookAt();
}

// --- Weapons -------------------------------------------------------------------------------------------------

void BattleEntity::UpdateEmittingSysShooting() {
    const bool shoots = isRun && shooting && mHp > 0;  // what has broken off is silent, though its unit fights on
    for (size_t i = 0; i < m_EmittingSysList.size(); ++i) {
        EmittingSystem* system = m_EmittingSysList[i].get();
        if (!system) continue;
        system->shootingEnabled = IsInBattleFrustum();
        const bool isManual = std::find(manualShootEmittingSysList.begin(), manualShootEmittingSysList.end(), int32_t(i)) != manualShootEmittingSysList.end();
        if (isManual || system->m_manualShot) continue;
        if (system->shooting() && !shoots) {
            system->StopShotRoutine();
            RemoveAllFireEffects();
        }
        if (!system->shooting() && shoots) system->StartShotRoutine();
    }
}

void BattleEntity::SetShootingEnabled(bool value) {
    for (const Ref<EmittingSystem>& system : m_EmittingSysList)
        if (system) system->shootingEnabled = value;
}

void BattleEntity::AddManuaShootEmittingSys(int32_t index) {
    const auto found = std::find(manualShootEmittingSysList.begin(), manualShootEmittingSysList.end(), index);
    if (found == manualShootEmittingSysList.end()) manualShootEmittingSysList.push_back(index);
}

void BattleEntity::SetEmittingPreset(int32_t index, std::shared_ptr<EmittingSystemPreset> emittingPreset) {
    if (size_t(index) >= m_EmittingSysList.size() || !m_EmittingSysList[size_t(index)]) return;
    RemoveFireEffects(fireEffects[size_t(index)]);
    m_EmittingSysList[size_t(index)]->SetPreset(std::move(emittingPreset));
}

std::shared_ptr<EmittingSystemPreset> BattleEntity::GetEmittingPreset(int32_t index) const {
    if (size_t(index) >= m_EmittingSysList.size() || !m_EmittingSysList[size_t(index)]) return nullptr;
    return m_EmittingSysList[size_t(index)]->m_preset;
}

void BattleEntity::SetBulletProperties(BattleBullet* bullet, EmittingSystem* emittingSys) { DamageCalculator::SetBulletProperties(*bullet, *emittingSys, *this); }

void BattleEntity::OnFire(EmittingSystem* emittingSys, Emitter* emitter) {
    const FireEffect& fireEffect = emittingSys->m_preset->m_fireEffect;
    if (fireEffect.IsValid()) {
        if (fireEffect.useEffect && fireEffect.effectPrefab && !ShowFireEffect(*emittingSys, *emitter, fireEffect)) return;
        if (IEffectPlayer* player = effectPlayer(); player && !fireEffect.soundClip.empty())
            curAudioSource = player->PlayMultipleSoundClipName(fireEffect.soundClip, curAudioSource.get());
    }
    mOwnerUnit->OnFire(this, fireEffect);
    mIsFirePreparing = false;
    mIsFireReleasing = true;
}

void BattleEntity::OnFireWarning(EmittingSystem*, Emitter* emitter) {
    const EmitterParams::WarningParam& warning = emitter->param().m_warningParam;
    IEffectPlayer* player = effectPlayer();
    if (!warning.m_effectPrefab || !player) return;
    BattleEffect* effect = player->PlayEffect(warning.m_effectPrefab.get(), nullptr, false);
    if (!effect) return;
    effect->overridedDuration = warning.m_duration;
    if (auto* line = dynamic_cast<FireWarningEffect*>(effect)) line->SetTargets(emitter->shared_from_this(), objManagerProxy()->CurPlayer());
}

void BattleEntity::OnFireWarningFinish(EmittingSystem*, Emitter*) { mIsFirePreparing = true; }

void BattleEntity::OnFireReleaseFinish(EmittingSystem*, Emitter*) { mIsFireReleasing = false; }

// --- What shows while it fires ---------------------------------------------------------------------------------

// False if one that shows already does: then nothing else happens at this volley.
bool BattleEntity::ShowFireEffect(EmittingSystem& emittingSys, Emitter& emitter, const FireEffect& fireEffect) {
    FireEffects& shown = fireEffects[size_t(emittingSys.selfIndex)];
    if (fireEffect.isPersistent && !shown.effects.empty()) return false;
    if (fireEffect.effectMaxCount > 0 && int32_t(shown.effects.size()) >= fireEffect.effectMaxCount) {
        if (BattleEffect* oldest = shown.effects.front().get()) oldest->PlayParticle(true);
        return false;
    }
    IEffectPlayer* player = effectPlayer();
    if (!player) return true;
    Transform* anchor = emitter.emitTransform();
    if (fireEffect.effectAnchor == "/") anchor = &emittingSys.transform();
    else if (!fireEffect.effectAnchor.empty())
        if (Transform* named = emittingSys.transform().Find(fireEffect.effectAnchor)) anchor = named;
    BattleEffect* effect = player->PlayEffect(fireEffect.effectPrefab.get(), anchor, true);
    if (!effect) return true;
    if (const Transform* parent = effect->transform().parent()) {
        const auto undo = [](float scale) { return scale != 0 ? 1 / scale : 1; };
        const Vector3 scale = parent->scale();
        effect->transform().SetLocalScale({undo(scale.x), undo(scale.y), undo(scale.z)});
    }
    effect->transform().SetLocalRotation(noRotation);
    shown.effects.push_back(effect);
    if (fireEffect.isPersistent && fireEffect.duration > 0) shown.timer = fireEffect.duration;
    return true;
}

void BattleEntity::UpdateFireEffects(float deltaTime) {
    for (FireEffects& shown : fireEffects) {
        if (shown.timer > 0) {
            shown.timer = std::max(0.0f, shown.timer - deltaTime);
            if (shown.timer == 0 && !shown.effects.empty()) {
                if (BattleEffect* effect = shown.effects.front().get()) objManagerProxy()->RemoveEffect(effect);
                shown.effects.erase(shown.effects.begin());
            }
        }
        std::erase_if(shown.effects, [](const Leased<BattleEffect>& effect) { return !effect || !effect->IsAlive(); });
    }
}

void BattleEntity::RemoveFireEffects(FireEffects& shown) {
    for (size_t i = shown.effects.size(); i-- > 0;)
        if (BattleEffect* effect = shown.effects[i].get()) objManagerProxy()->RemoveEffect(effect);
    shown.effects.clear();
}

void BattleEntity::RemoveAllFireEffects() {
    for (FireEffects& shown : fireEffects) RemoveFireEffects(shown);
}

}  // namespace Kestrune::Obj
