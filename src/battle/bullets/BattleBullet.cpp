#include "battle/bullets/BattleBullet.hpp"

#include "battle/IEffectPlayer.hpp"
#include "battle/LayerUtil.hpp"
#include "battle/patterns/Emitter.hpp"
#include "battle/units/BattleUnit.hpp"
#include "battle/units/EffectPool.hpp"
#include "battle/units/LinkEffect.hpp"
#include "engine/physics/Collider.hpp"
#include "foundation/helpers/TransformExtension.hpp"

namespace Kestrune::Obj {

COMPONENT(BattleBullet, BattleBulletBase)

void BattleBullet::Awake() {
    BattleBulletBase::Awake();
    for (const Ref<Renderer>& renderer : m_LifeEffectGroup.renderers) origColor.push_back(renderer ? renderer->GetColor(ValueName::tint) : Color::white);
    for (const Ref<Transform>& part : m_LifeEffectGroup.transforms) origScale.push_back(part ? part->localScale() : Vector3(1));
}

void BattleBullet::OnRetrieve() {
    BattleBulletBase::OnRetrieve();
    atk = critDamage = damageRatio = 1;
    crit = 0;
    damageByLife = false;
    pierceCount = 0;
    unitBranch = UnitBranch::Defaut;
    branchAtkDic.clear();
    lastCollidedEntity = nullptr;
    sparedObjectId = 0;
}

// --- Its damage --------------------------------------------------------------------------------------

float BattleBullet::BranchAtk(UnitBranch branch) const {
    const auto found = std::find_if(branchAtkDic.begin(), branchAtkDic.end(), [branch](const auto& entry) { return entry.first == branch; });
    return found == branchAtkDic.end() ? 0 : found->second;
}

int32_t BattleBullet::lastCollidedObjectId() const { return lastCollidedEntity ? lastCollidedEntity->uniqueId() : 0; }

void BattleBullet::SetLayer(int32_t layer) {
    object().layer = layer;
    for (const Ref<Collider>& collider : m_Colliders)
        if (collider) collider->swept = layer == LayerUtil::playerBulletLayer();  // or the player's bullets would fly through enemies on a slow phone
    if (!m_AttackOtherBullet) return;
    const int32_t enemies = layer == LayerUtil::playerBulletLayer() ? LayerUtil::enemyBulletLayer() : LayerUtil::playerBulletLayer();
    for (const Ref<Collider>& collider : m_Colliders)
        if (collider) collider->alsoMeets = 1u << enemies;
}

void BattleBullet::OnTriggerEnter(Collider& collider) {
    if (!m_AttackOtherBullet) return;
    if (auto* other = collider.Get<BattleBullet>()) other->RemoveThis();
}

void BattleBullet::AfterHit(BattleEntity&, const ShooterBuff& buff) {
    if (m_IsPersistent || buff.dot) return;
    if (pierceCount <= 0) RemoveThis();
    else CostPierceCount();
}

// --- Its looks ---------------------------------------------------------------------------------------

void BattleBullet::SetLength(float length) {
    mLength = length;
    if (m_Body) TransformExtension::SetLocalScaleZ(*m_Body, mLength / totalLength());
}

void BattleBullet::UpdateForLife() {
    if (m_param->m_sizeOverLTEnabled) SetSize(m_param->m_sizeCurveOverLT.Evaluate(selfLife()));
    if (m_param->m_colorOverLTEnabled) SetTint(m_param->m_colorGradientOverLT.Evaluate(selfLife()));
    if (m_param->m_damageOverLTEnabled) m_DamageMultipleByLife = m_param->m_damageCurveOverLT.Evaluate(selfLife());
}

void BattleBullet::SetSize(float size) {
    for (const Ref<Transform>& part : m_LifeEffectGroup.transforms)
        if (part) part->SetLocalScale(Vector3(size));
}

void BattleBullet::SetTint(Color tint) {
    for (size_t i = 0; i < origColor.size(); ++i)
        if (Renderer* renderer = m_LifeEffectGroup.renderers[i].get()) renderer->overrides.SetColor(ValueName::tint, origColor[i] * tint);
}

// The next pattern that fires this bullet may have no such effects.
void BattleBullet::ResetLooks() {
    SetTint(Color::white);
    for (size_t i = 0; i < origScale.size(); ++i)
        if (Transform* part = m_LifeEffectGroup.transforms[i].get()) part->SetLocalScale(origScale[i]);
    m_hasLifeEffects = false;
}

BattleUnit* BattleBullet::FiringUnit() const {
    const EmittingSystem* system = firedBy();
    return system ? system->ownerUnit() : nullptr;
}

LinkEffect* BattleBullet::PlayLink(const Ref<BattleEffect>& prefab) {
    BattleUnit* unit = m_LinkTarget && prefab ? FiringUnit() : nullptr;
    auto* link = unit ? dynamic_cast<LinkEffect*>(unit->effectPlayer->PlayEffect(prefab.get(), &transform(), false)) : nullptr;
    if (link) link->Init(unit);
    return link;
}

void BattleBullet::AfterShot() {
    if (LinkEffect* link = PlayLink(m_LinkEffectPrefab)) link->SetTarget(this);
}

// --- Its end -----------------------------------------------------------------------------------------

// Only a bullet in flight has a close effect. The bullet stays, hidden and harmless, until the effect has ended.
void BattleBullet::RemoveThis() {
    if (m_removing) return;
    if (m_shooting && m_CloseEffectPrefab) closeEffect = EffectPool::instance()->Get(m_CloseEffectPrefab.get());
    if (!closeEffect) return RemoveThisImmediate();
    m_removing = true;
    m_flight->isStraight = false;
    m_Active = false;
    CommitActive();
    closeEffect->transform().SetParent(&transform());
    closeEffect->transform().SetLocalPosition(Vector3(0));
    closeEffect->transform().SetLocalRotation(noRotation);
    closeEffect->Play(0);
}

void BattleBullet::UpdateForRemoving(float deltaTime) {
    if (!closeEffect) return;  // its pool was emptied: the bullet waits, unseen, until it leaves the view or the stage is cleared
    if (m_motion == Motion::Follow && IsInBattle(m_followedTarget.get())) FollowMove();
    closeEffect->UpdateState(deltaTime);
    if (!closeEffect->IsAlive()) RemoveThisImmediate();
}

void BattleBullet::OnRelease() {
    ReleaseCloseEffect();
    if (m_hasLifeEffects) ResetLooks();
    BattleBulletBase::OnRelease();
}

void BattleBullet::ReleaseCloseEffect() {
    BattleEffect* effect = closeEffect.get();
    closeEffect = nullptr;
    if (!effect || !EffectPool::instance()) return;
    effect->Clear();
    EffectPool::instance()->Release(effect);
}

}  // namespace Kestrune::Obj
