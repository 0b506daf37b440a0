/*
 * Supplies the EquipExtension functions with bodies that only call NotBuiltYet(). The signatures
 * still show the division of work: each takes its equipment as the first argument, either a
 * CompEntity or a CompDef with a number beside it where needed.
 */
#include "playerdata/EquipExtension.hpp"

#include "playerdata/NotBuiltYet.hpp"

namespace Kestrune::Data {

// NOT BUILT YET

void EquipExtension::SetCompDef(CompEntity&, const EquipConfig&) { NotBuiltYet(); }
// SetCompDef() above is the only function here that takes its entity by non-const reference; from
// here on the equipment comes in as const.
const AttributeLevel* EquipExtension::GetAttrLevel(const CompEntity&) { NotBuiltYet(); }
const AttributeLevel* EquipExtension::GetNextAttrLevel(const CompEntity&) { NotBuiltYet(); }
const AttributeLevel* EquipExtension::GetNextStageAttrLevel(const CompEntity&, int32_t) { NotBuiltYet(); }
int32_t EquipExtension::GetRating(const CompEntity&) { NotBuiltYet(); }
int32_t EquipExtension::GetRating(const CompDef&, int32_t) { NotBuiltYet(); }
int32_t EquipExtension::GetTopRating(const CompEntity&) { NotBuiltYet(); }
bool EquipExtension::IsFullLevel(const CompEntity&) { NotBuiltYet(); }
std::pair<int32_t, int32_t> EquipExtension::GetLevelRange(const CompDef&, int32_t) { NotBuiltYet(); }
void EquipExtension::GetLevelInRating(const CompEntity&, int32_t&, int32_t&) { NotBuiltYet(); }
void EquipExtension::AddToAttribute(const CompEntity&, float, BattleAttribute&) { NotBuiltYet(); }
void EquipExtension::AddToShooterBuff(const CompEntity&, float, ShooterBuff&) { NotBuiltYet(); }
void EquipExtension::AddToAttributeWithNextLevel(const CompEntity&, float, BattleAttribute&) { NotBuiltYet(); }
void EquipExtension::AddToShooterBuffWithNextLevel(const CompEntity&, float, ShooterBuff&) { NotBuiltYet(); }
ItemBundle EquipExtension::GetLevelCostItemCount(const CompEntity&, ItemType) { NotBuiltYet(); }
// A return type written in front of the function name is looked up outside the class, so it is
// spelled with EquipData:: here.
const EquipData::BattleAttrLevel* EquipExtension::GetBattleAttrLevel(const CompEntity&) { NotBuiltYet(); }
int32_t EquipExtension::RawLevelToBattleLevel(const CompEntity&) { NotBuiltYet(); }
bool EquipExtension::IsMaxBattleLevel(const CompDef&, int32_t) { NotBuiltYet(); }
int32_t EquipExtension::GetBattleShopCostItemsCount(const CompEntity&) { NotBuiltYet(); }
int32_t EquipExtension::GetBattleShopUpgCostItemCount(const CompEntity&, ItemType) { NotBuiltYet(); }

}  // namespace Kestrune::Data
