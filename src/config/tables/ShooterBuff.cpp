/*
 * Sums buff blocks field by field into the block on which Add is called, so several sources can be
 * gathered one after another. Integer fields go through SaturatingAdd, which stops at the limits
 * of the type where a plain sum would overflow; float fields are simply added.
 */
#include "config/tables/ShooterBuff.hpp"

#include "engine/core/Numbers.hpp"

namespace KRConfig {

using Engine::SaturatingAdd;

void ShooterBuff::Add(const ShooterBuff& b) {
    atk = SaturatingAdd(atk, b.atk);
    atkP += b.atkP;
    crit += b.crit;
    critDamage += b.critDamage;
    bulletSpeed += b.bulletSpeed;
    cooldown += b.cooldown;
    atkRate += b.atkRate;
    loopDelay += b.loopDelay;
    loopRate += b.loopRate;
    bulletNumP += b.bulletNumP;
    bulletWayNumP += b.bulletWayNumP;
    bulletPierceCount = SaturatingAdd(bulletPierceCount, b.bulletPierceCount);
    // A flag stays on once one source has set it, whatever is added later.
    damageByLife |= b.damageByLife;
    chainCount = SaturatingAdd(chainCount, b.chainCount);
    chainDis += b.chainDis;
    lockingDis += b.lockingDis;
    dot |= b.dot;
    dotCooldown += b.dotCooldown;
}

void SpecialBuff::Add(const SpecialBuff& b) {
    suctionRange += b.suctionRange;
    revivalShieldDur += b.revivalShieldDur;
    revivalShieldWarningDur += b.revivalShieldWarningDur;
}

void TrainingBuff::Add(const TrainingBuff& b) {
    offlineRewardAdd = SaturatingAdd(offlineRewardAdd, b.offlineRewardAdd);
    offlineRewardAddP += b.offlineRewardAddP;
}

}  // namespace KRConfig
