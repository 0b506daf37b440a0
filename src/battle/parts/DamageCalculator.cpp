/*
 * Turns attributes into damage and loads fired bullets. SetBulletProperties writes the shooter's
 * strength into the bullet, so a later hit reads the shooter's side from the bullet and the
 * target's side from the part that is hit. A crash has no bullet and reads both parts directly.
 * Both ways end in Scale.
 */
#include "battle/parts/DamageCalculator.hpp"

#include "battle/bullets/BattleBullet.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/patterns/EmittingSystem.hpp"
#include "battle/units/BattleUnit.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/Random.hpp"

namespace Kestrune::Obj {

float DamageCalculator::InternalDamage(float atk, float def) { return std::max(1.0f, atk - def); }

float DamageCalculator::Damage(float atk, float def, bool& isCrit, float crit, float critDamage) {
    isCrit = crit > 0 && Random::Value() < crit;
    const float damage = InternalDamage(atk, def);
    return isCrit ? damage * critDamage : damage;
}

// A ratio of 2 doubles what the player deals and halves what he takes; -2 the other way round.
float DamageCalculator::Scale(float damage, float combatPowerRatio, bool isByPlayer) {
    const bool isMultiplied = isByPlayer == (combatPowerRatio >= 0);
    const float ratio = std::abs(combatPowerRatio);
    return isMultiplied ? damage * ratio : damage / ratio;
}

// Both parts need a filled attribute table, and the attacker must have a unit, as it is
// dereferenced unchecked. A crash knows no crits, branches or reductions.
int32_t DamageCalculator::Damage(BattleEntity& atkEntity, BattleEntity& damageEntity) {
    const float damage = InternalDamage(float(atkEntity.GetAttribute().atk), float(damageEntity.GetAttribute().def));
    const BattleUnit& attacker = *atkEntity.ownerUnit();
    return TruncToInt(Scale(damage, attacker.combatPowerRatio(), attacker.m_IsPlayer));
}

int32_t DamageCalculator::Damage(const BattleBullet& bullet, BattleEntity& damageEntity, bool& isCrit) {
    const BattleAttribute& target = damageEntity.GetAttribute();
    // Defence comes off before the crit multiplies: attack 100 against 30 leaves 70, and a crit of
    // 1.5 makes it 105. Reductions of 0.2 and 0.5 then multiply as 0.8 * 0.5, which leaves 42.
    float damage = Damage(bullet.atk + bullet.BranchAtk(damageEntity.unitBranch()), float(target.def), isCrit, bullet.crit, bullet.critDamage);
    damage = damage * bullet.damageRatio * ((1 - target.dmgReductionP) * (1 - target.BranchDmgReductionP(bullet.unitBranch)));
    if (bullet.damageByLife) damage *= bullet.damageMultipleByLife();
    return TruncToInt(Scale(damage, bullet.combatPowerRatio, bullet.isPlayerBullet));
}

bool DamageCalculator::Dodge(BattleEntity& damageEntity) {
    const BattleAttribute& target = damageEntity.GetAttribute();
    // The armor's share counts only while its force flag is set, and a negative one counts as 0
    // instead of lowering the part's own chance.
    const float probability = target.dodgeProb + (target.armor.force ? std::max(0.0f, target.armor.dodgeProb) : 0);
    return Random::Value() < probability;
}

void DamageCalculator::SetBulletProperties(BattleBullet& bullet, const EmittingSystem& emittingSys, BattleEntity& entity) {
    const BattleAttribute& shooter = entity.GetAttribute();
    const ShooterBuff& buff = emittingSys.buff();
    const BattleUnit& unit = *entity.ownerUnit();
    bullet.isPlayerBullet = unit.m_IsPlayer;
    bullet.combatPowerRatio = unit.combatPowerRatio();
    bullet.SetLayer(entity.layerBullet());

    // The shares add up instead of compounding: attack 100 + 20 with shares 0.1 and 0.15 gives
    // 1.25 * 120 = 150, before the system's factor. The result is cut to a whole number of at
    // least 1.
    const float atk = (1 + shooter.atkP + buff.atkP) * float(SaturatingAdd(shooter.atk, buff.atk)) * emittingSys.atkAddition();
    bullet.atk = float(std::max(1, TruncToInt(atk)));
    bullet.crit = shooter.crit + buff.crit;
    bullet.critDamage = shooter.critDamage + buff.critDamage;
    bullet.damageByLife = buff.damageByLife;
    // Without a positive ratio the bullet keeps the one it already has.
    if (shooter.atkDmgRatio > 0) bullet.damageRatio = shooter.atkDmgRatio;
    bullet.pierceCount = buff.bulletPierceCount;
    bullet.unitBranch = entity.unitBranch();
    shooter.BranchesAtk(bullet.branchAtkDic);
}

}  // namespace Kestrune::Obj
