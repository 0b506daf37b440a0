// The formulas of the fight. All in single precision and in the order written, cut towards zero at the end.
#pragma once
#include <cstdint>

#include "battle/Names.hpp"

namespace Kestrune::Obj {

class DamageCalculator {
public:
    static int32_t Damage(BattleEntity& atkEntity, BattleEntity& damageEntity);  // of a crash
    static int32_t Damage(const BattleBullet& bullet, BattleEntity& damageEntity, bool& isCrit);
    static bool Dodge(BattleEntity& damageEntity);
    // Gives a fired bullet its attack and whatever else it needs to hit.
    static void SetBulletProperties(BattleBullet& bullet, const EmittingSystem& emittingSys, BattleEntity& entity);

private:
    static float InternalDamage(float atk, float def);  // at least 1
    static float Damage(float atk, float def, bool& isCrit, float crit, float critDamage);
    static float Scale(float damage, float combatPowerRatio, bool isByPlayer);
};

}  // namespace Kestrune::Obj
