// How a part is hit, hurt, healed and destroyed. Each blow tells the unit, whose listeners may clear or remove it: a Leased
// says whether the part is still in the life in which it was hit, and the bullet in its flight.
#include "battle/parts/BattleEntity.hpp"
#include "battle/bullets/BattleBullet.hpp"
#include "battle/parts/DamageCalculator.hpp"
#include "battle/pickups/BattleItem.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "battle/units/EffectPool.hpp"
#include "config/GameConst.hpp"
#include "engine/core/Numbers.hpp"

namespace Kestrune::Obj {

// --- Touched -----------------------------------------------------------------------------------------

void BattleEntity::OnTriggerEnter(Collider& collider) {
    // Touches are ignored at rest or without HP. Those that still last when the part starts to run
    // are told again through FeelTouchesAnew.
    if (isRun && mHp > 0) OnColliderEnter(collider);
}

// Also while this part rests: a bullet that has left it must not burn it when it fights again.
void BattleEntity::OnTriggerExit(Collider& collider) { OnColliderExit(collider); }

void BattleEntity::OnColliderEnter(Collider& collider) {
    if (auto* bullet = collider.Get<BattleBullet>()) HandleBulletHit(*bullet, collider);
    else if (auto* other = collider.Get<BattleEntity>()) HandleCrashDamage(*other);
    else if (auto* item = collider.Get<BattleItem>(); item && !item->isCollide) mOwnerUnit->onBattleItemCollided.Invoke(item);
}

void BattleEntity::OnColliderExit(Collider& collider) {
    auto* bullet = collider.Get<BattleBullet>();
    if (!bullet) return;
    // The burn is tied to the touch, so it ends when the bullet leaves, even if its cooldown was
    // nearly over.
    std::erase_if(dotItems, [bullet](const DotItem& item) { return item.bullet == bullet; });
    // A bullet that was never shot belongs to a satellite: it hits again each time it comes round.
    if (!bullet->parentEmitter() && bullet->lastCollidedObjectId() == mUniqueId) bullet->lastCollidedEntity = nullptr;
}

void BattleEntity::HandleBulletHit(BattleBullet& bullet, Collider& collider) {
    // A locking bullet passes through everything but its target, and a spared part is passed
    // through as well.
    if (bullet.sparedObjectId == mUniqueId || (bullet.isLocking() && bullet.lockBattleEntity() != this)) return;
    const EmittingSystem* gun = bullet.firedBy();
    const ShooterBuff buff = gun ? gun->buff() : ShooterBuff{};  // as it was before the blow
    if (bullet.lastCollidedObjectId() == mUniqueId) {
        if (buff.dot) Burn(bullet, collider, buff.dotCooldown);  // the bullet comes back, or this part has rested: no new blow, but it burns on
        return;
    }
    // Marked before the damage is worked out, so a dodged blow counts too and the next touch by
    // this bullet takes the branch above.
    bullet.lastCollidedEntity = this;

    const Leased<BattleEntity> life = this;
    const Leased<BattleBullet> flight = &bullet;
    HandleBulletDamage(bullet);
    // A bullet whose flight ended during the blow gets no effect, no burn and no AfterHit, and the
    // part's own attacked effect is left out too.
    if (!flight) return;
    if (life) mOwnerUnit->PlayBeAttackedEffect(this, m_BeAttackedEffect);
    PlayHitEffect(bullet, collider.ClosestPoint(transform().position()));
    if (buff.dot && life) Burn(bullet, collider, buff.dotCooldown);
    bullet.AfterHit(*this, buff);
}

void BattleEntity::HandleBulletDamage(BattleBullet& bullet) {
    // Burns come through here as well, so dodging is asked anew for each of them.
    if (DamageCalculator::Dodge(*this)) return mOwnerUnit->NotifyDamageDodged(this);
    bool isCrit = false;
    Damage(DamageCalculator::Damage(bullet, *this, isCrit), false, bullet.isPlayerBullet);
}

void BattleEntity::Burn(BattleBullet& bullet, Collider& collider, float cooldown) {
    const auto isThis = [&bullet](const DotItem& item) { return item.bullet == &bullet; };
    // There is one entry per bullet, so a second touch neither doubles the burn nor restarts its
    // timer. The timer begins at 0, so the first burn comes a full cooldown after the blow.
    if (std::none_of(dotItems.begin(), dotItems.end(), isThis)) dotItems.push_back({&bullet, &collider, cooldown, 0});
}

void BattleEntity::HandleCrashDamage(BattleEntity& other) {
    // A running cooldown on either side blocks the crash. Both sides get it below, so the same
    // touch told by the other part does not deal the damage again.
    if (crashCD > 0 || other.crashCD > 0 || other.mHp <= 0 || !other.m_Crashable) return;
    crashCD = other.crashCD = GameConst::CRASH_DAMAGE_COOLDOWN;
    const auto crash = [](BattleEntity& hit, int32_t damage) {
        if (DamageCalculator::Dodge(hit)) hit.mOwnerUnit->NotifyDamageDodged(&hit);
        else hit.Damage(damage, false, false);
    };
    // Both amounts are worked out before either is dealt, so the first blow cannot change the
    // second.
    const int32_t toThis = DamageCalculator::Damage(other, *this), toOther = DamageCalculator::Damage(*this, other);
    const Leased<BattleEntity> othersLife = &other;
    crash(*this, toThis);
    if (othersLife) crash(other, toOther);
}

void BattleEntity::PlayHitEffect(BattleBullet& bullet, Vector3 anchorPos) {
    if (!bullet.m_HitEffectPrefab) return;
    BattleEffect* effect = EffectPool::instance()->Get(bullet.m_HitEffectPrefab.get(), anchorPos);
    if (!effect) return;
    effect->transform().SetRotation(LookRotation(-bullet.direction()));
    objManagerProxy()->AddEffect(effect);  // plays it
}

void BattleEntity::UpdateDamageOverTime(float deltaTime) {
    std::erase_if(dotItems, [](const DotItem& item) { return !item.bullet || !item.collider; });
    const Leased<BattleEntity> life = this;
    // Walked by index, and item is not used after the blow, because a listener may clear this part
    // and empty the list meanwhile.
    for (size_t i = 0; i < dotItems.size(); ++i) {
        DotItem& item = dotItems[i];
        item.timer += deltaTime;
        if (item.timer < item.cooldown || !item.bullet || !item.collider) continue;
        // The excess is not carried over: with a cooldown of 0.5 and steps of 0.2 the burns come
        // after 0.6 and 1.2.
        item.timer = 0;
        const Leased<BattleBullet> bullet = item.bullet;
        const Vector3 place = item.collider->ClosestPoint(transform().position());
        HandleBulletDamage(*bullet);
        if (bullet) PlayHitEffect(*bullet, place);
        if (!life) return;
        mOwnerUnit->PlayBeAttackedEffect(this, m_BeAttackedEffect);
        if (mHp <= 0) return;
    }
}

// --- HP ----------------------------------------------------------------------------------------------

void BattleEntity::Damage(int64_t hp, bool forced, bool isPlayerBullet) {
    // Forced damage skips all three checks. A negative hp heals and so passes IgnoreDamage, but
    // god mode and the stage's state still stop it.
    if (!forced) {
        if (mOwnerUnit->GetAttribute().godMode) return;
        if (mOwnerUnit->m_IsPlayer && battleManager()->GetCurrState() != StageState::Normal) return;
        if (hp > 0 && IgnoreDamage) return;
    }
    mHp = SaturatingAdd(mHp, -hp);
    const Leased<BattleEntity> life = this;
    if (mHp <= 0) ToDestory(isPlayerBullet);
    else mHp = std::min(mHp, mHpMAX);
    // Told after the destruction, and not at all if a listener has ended this life in the
    // meantime.
    if (life) mOwnerUnit->NotifyHPChanged(this, hp);
}

void BattleEntity::ToDestory(bool isPlayerBullet) {
    SetRun(false);
    if (m_DestroyAction.IsValid()) {
        if (!m_DestroyAction.effectAnchor) m_DestroyAction.effectAnchor = &transform();
        mOwnerUnit->ExecuteAction(m_DestroyAction, BattleUnit::animationStateEntityDestroy);
    }
    // Fetched before the listeners run, because they may remove this part, and the manager is
    // reached through its unit.
    const Ref<IBattleManager> stage = battleManager();
    GiveSoundChannelBack();
    mOwnerUnit->NotifyEntityDestroyed(this);
    if (!isPlayerBullet || !stage) return;
    if (PlayerAircraft* fighter = stage->GetPlayerAircraft()) fighter->OnKillUnit();
}

// When weaker armour lowers the maximum, HP is lost too, but never the last point.
void BattleEntity::CheckHP(bool toFull, bool recoverDiff) {
    const BattleAttribute& attr = GetAttribute();
    const int64_t before = mHpMAX;
    mHpMAX = attr.hpMAX;
    // The share comes on top of the flat value: hpMAX 200 with hpMAXP 0.25 gives 250.
    if (attr.hpMAXP > 0) mHpMAX = TruncToInt((attr.hpMAXP + 1) * float(mHpMAX));
    // Otherwise HP moves with the maximum. If that falls from 100 to 60 while HP is 30, the loss
    // of 40 is cut to 29 and 1 HP remains. At 0 HP the loss is cut to 0.
    if (toFull) mHp = mHpMAX;
    else if (recoverDiff && mHpMAX != before) Recover(std::max(mHpMAX - before, std::min<int64_t>(1 - mHp, 0)));
}

void BattleEntity::Recover(int64_t value) {
    mHp = std::min(SaturatingAdd(mHp, value), mHpMAX);
    // Listeners are told of damage, so healing reaches them as a negative number.
    mOwnerUnit->NotifyHPChanged(this, -value);
}

// Sets the value without telling listeners, and a value of 0 or less does not start ToDestory.
void BattleEntity::SetHP(int64_t value) { mHp = std::min(mHpMAX, value); }

void BattleEntity::RecoverDelta(float deltaTime) {
    // Fractions are saved up until they make a whole point: three steps of 0.4 give 1.2, of which
    // 1 is healed and 0.2 is kept. Listeners are not told of this healing.
    recover += GetAttribute().recover * deltaTime;
    if (recover < 1) return;
    const float whole = std::floor(recover);
    recover -= whole;
    mHp = std::min(SaturatingAdd(mHp, TruncToLong(whole)), mHpMAX);
}

}  // namespace Kestrune::Obj
