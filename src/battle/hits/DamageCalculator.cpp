#include "battle/hits/DamageCalculator.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

int32_t DamageCalculator::Damage(BattleEntity& atkEntity, BattleEntity& damageEntity) { /* NOT BUILT YET */
    throw std::logic_error("DamageCalculator::Damage");
}
int32_t DamageCalculator::Damage(const BattleBullet& bullet, BattleEntity& damageEntity, bool& isCrit) { /* NOT BUILT YET */
    throw std::logic_error("DamageCalculator::Damage");
}
bool DamageCalculator::Dodge(BattleEntity& damageEntity) { /* NOT BUILT YET */
    throw std::logic_error("DamageCalculator::Dodge");
}
void DamageCalculator::SetBulletProperties(BattleBullet& bullet, const EmittingSystem& emittingSys, BattleEntity& entity) { /* NOT BUILT YET */
    throw std::logic_error("DamageCalculator::SetBulletProperties");
}
float DamageCalculator::InternalDamage(float atk, float def) { /* NOT BUILT YET */
    throw std::logic_error("DamageCalculator::InternalDamage");
}
float DamageCalculator::Damage(float atk, float def, bool& isCrit, float crit, float critDamage) { /* NOT BUILT YET */
    throw std::logic_error("DamageCalculator::Damage");
}
float DamageCalculator::Scale(float damage, float combatPowerRatio, bool isByPlayer) { /* NOT BUILT YET */
    throw std::logic_error("DamageCalculator::Scale");
}

}  // namespace Kestrune::Obj
