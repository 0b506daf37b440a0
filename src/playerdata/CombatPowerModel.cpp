/*
 * Gives the CombatPowerModel methods below bodies that do nothing but call NotBuiltYet(), so
 * callers can be compiled and linked against the class. No argument is read and no power is worked
 * out.
 */
#include "playerdata/CombatPowerModel.hpp"

#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/NotBuiltYet.hpp"

namespace Kestrune::Data {

// NOT BUILT YET

int64_t CombatPowerModel::GetTotalPower() const { NotBuiltYet(); }
int32_t CombatPowerModel::GetDisplayRank(int64_t) const { NotBuiltYet(); }
int64_t CombatPowerModel::GetEquipPower(const EquipData::CompEntity&) const { NotBuiltYet(); }
int64_t CombatPowerModel::GetEquipNextLevelPower(const EquipData::CompEntity&) const { NotBuiltYet(); }
int64_t CombatPowerModel::GetFighterPower(int32_t) const { NotBuiltYet(); }
int64_t CombatPowerModel::GetGemPower(const GemData::GemEntity&) const { NotBuiltYet(); }
int64_t CombatPowerModel::GetGemNextLevelPower(const GemData::GemEntity&) const { NotBuiltYet(); }
int64_t CombatPowerModel::GetGemSystemPower() const { NotBuiltYet(); }
float CombatPowerModel::GetAllUsedGemsExtraCombatPower() const { NotBuiltYet(); }
// The one definition here without const; the qualifier has to agree with the header, or the
// definition matches no declared member.
float CombatPowerModel::CalcBattleAttrPower(const BattleAttribute&) { NotBuiltYet(); }

}  // namespace Kestrune::Data
