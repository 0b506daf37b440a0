// The smaller blocks beside BattleAttribute: for one weapon part, for pickups and the revival shield, for offline rewards.
#pragma once
#include <cstdint>

#include "engine/core/Record.hpp"

namespace KRConfig {

// Counts for the bullets of one weapon part of the fighter, or of one emitting system of an enemy.
struct ShooterBuff {
    int32_t atk = 0;
    float atkP = 0;
    float crit = 0;
    float critDamage = 0;
    float bulletSpeed = 0;
    float cooldown = 0;
    float atkRate = 0;
    float loopDelay = 0;
    float loopRate = 0;
    float bulletNumP = 0;
    float bulletWayNumP = 0;
    int32_t bulletPierceCount = 0;  // how many more targets a bullet passes through
    bool damageByLife = false;      // the damage follows the bullet's curve over its life
    int32_t chainCount = 0;         // jumps to further targets
    float chainDis = 0;             // how far a jump may be
    float lockingDis = 0;
    bool dot = false;  // the bullet stays and hits again
    float dotCooldown = 0;

    void Add(const ShooterBuff& b);
    void Clear() { *this = {}; }
    FIELDS(atk, atkP, crit, critDamage, bulletSpeed, cooldown, atkRate, loopDelay, loopRate, bulletNumP, bulletWayNumP, bulletPierceCount, damageByLife, chainCount,
           chainDis, lockingDis, dot, dotCooldown)
};

struct SpecialBuff {
    float suctionRange = 0;  // pickups within this distance are pulled in; 0: none
    float revivalShieldDur = 0;
    float revivalShieldWarningDur = 0;

    void Add(const SpecialBuff& b);
    void Clear() { *this = {}; }
    FIELDS(suctionRange, revivalShieldDur, revivalShieldWarningDur)
};

struct TrainingBuff {
    int32_t offlineRewardAdd = 0;
    float offlineRewardAddP = 0;

    void Add(const TrainingBuff& b);
    void Clear() { *this = {}; }
    FIELDS(offlineRewardAdd, offlineRewardAddP)
};

}  // namespace KRConfig
