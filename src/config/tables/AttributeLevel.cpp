/*
 * Picks a field of a level row by a text key and returns it as float, so that whole and fractional
 * values share one method.
 */
#include "config/tables/AttributeLevel.hpp"

namespace KRConfig {

float AttributeExt::GetPointValue(const AttributeLevel& attrLevel, std::string_view pointKey) {
    if (pointKey == "atk") return float(attrLevel.pointAtk);
    if (pointKey == "hpMAX") return float(attrLevel.pointHpMAX);
    if (pointKey == "hpRecovery") return attrLevel.pointHpRecovery;
    if (pointKey == "emitSpeed") return attrLevel.pointEmitSpeed;
    if (pointKey == "battleRwdOffer") return float(attrLevel.pointBattleRwdOffer);
    if (pointKey == "offLineReward") return attrLevel.pointOffLineReward;
    // This key and the next carry the "point" prefix of their fields, unlike the others; the match
    // is exact.
    if (pointKey == "pointHpRecoveryAddition") return float(attrLevel.pointHpRecoveryAddition);
    if (pointKey == "pointEquipEnhance") return attrLevel.pointEquipEnhance;
    if (pointKey == "extraCombatPower") return float(attrLevel.pointExtraCombatPower);
    // A known field that is unset gives 0 too, so callers can't tell the two cases apart.
    return 0;
}

}  // namespace KRConfig
