// Combat power: the one number that says how strong the player is, and what a piece, a fighter or a gem adds to it.
// Computed afresh each time, in single precision and in the order written.
#pragma once
#include <cstdint>

#include "config/tables/EquipData.hpp"
#include "config/tables/GemData.hpp"

namespace Kestrune::Data {

class EquipConfig;
class IUserDataProxy;

class CombatPowerModel {
public:
    CombatPowerModel(const IUserDataProxy& modelProxy, const EquipConfig& equipConfig) : modelProxy(modelProxy), equipConfig(equipConfig) {}

    int64_t GetTotalPower() const;
    int32_t GetDisplayRank(int64_t targetPower) const;  // 1: the player is stronger, 2: as strong, 3: weaker
    int64_t GetEquipPower(const EquipData::CompEntity& compEntity) const;
    int64_t GetEquipNextLevelPower(const EquipData::CompEntity& compEntity) const;
    int64_t GetFighterPower(int32_t fighterId) const;
    int64_t GetGemPower(const GemData::GemEntity& gemEntity) const;
    int64_t GetGemNextLevelPower(const GemData::GemEntity& gemEntity) const;  // 0 at the top level
    int64_t GetGemSystemPower() const;                                        // all gems in slots, and their groups
    float GetAllUsedGemsExtraCombatPower() const;
    static float CalcBattleAttrPower(const BattleAttribute& attr);

private:
    int64_t CalcEquipPower(const EquipData::CompEntity& compEntity, const BattleAttribute& attr, ShooterBuff& buff, const AttributeLevel* row) const;

    const IUserDataProxy& modelProxy;
    const EquipConfig& equipConfig;
};

}  // namespace Kestrune::Data
