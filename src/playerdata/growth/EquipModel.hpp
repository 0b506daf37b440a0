// What the equipment in its places gives, and how hard it shoots.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "config/tables/EquipData.hpp"
#include "engine/core/OrderedMap.hpp"

namespace Kestrune::Data {

class EquipConfig;
class IUserDataProxy;
class UserData;

class EquipModel {
public:
    EquipModel(IUserDataProxy& modelProxy, const EquipConfig& config, const UserData& localUserData) : modelProxy(modelProxy), config(config), userData(localUserData) {}

    // Shots a second and the share of the attack that each carries, of the pattern that a component fires from one of its
    // weapon parts; both 0 without a pattern.
    void GetEmittingPresetAttackValue(const EquipData::CompDef& comDef, int32_t emittingSysIndex, float& atkFreq, float& atkAddition) const;
    void GetEntityAttackValue(const EquipData::CompEntity* entity, int32_t emittingSysIndex, float& atkFreq, float& atkAddition) const;

    // Attack per second, with all that counts for it: of a piece at a level (null: the piece's own), and of a weapon part.
    float GetEntityAPS(const EquipData::CompEntity* compEntity, int32_t emittingSysIndex, const AttributeLevel* level) const;
    float GetEntityAPS(const EquipData::CompEntity* compEntity, int32_t emittingSysIndex, const BattleAttribute& attribute, const ShooterBuff& buff) const;
    float GetUsedEntityAPS(EmittingPartType emittintPartType) const;

    void GetUsedEmittingPresets(OrderedMap<EmittingPartType, std::string>& coll) const;  // empty for a part without equipment
    void GetUsedEquipCompIds(std::vector<int32_t>& coll, OrderedMap<EmittingPartType, int32_t>* collDic) const;
    void AddToAttributeWithEquip(EquipData::PlaceId placeId, BattleAttribute& attr) const;
    void AddToShooterBuffWithEquip(EmittingPartType shooterType, ShooterBuff& buff) const;

private:
    IUserDataProxy& modelProxy;
    const EquipConfig& config;
    const UserData& userData;
};

}  // namespace Kestrune::Data
