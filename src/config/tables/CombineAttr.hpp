// One attribute line of a gem or gem group: "Missile attack +12". As tables write it (CombineAttrDef) and as screens show it.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "config/tables/BattleAttribute.hpp"
#include "config/tables/EquipTypes.hpp"
#include "engine/core/Record.hpp"

namespace KRConfig {

struct ShooterBuff;

struct CombineAttr {
    using UnitBranch = KRConfig::UnitBranch;
    MEMBER_ENUM(ValueType, None, Atk, Crit, HpMAX, DodgeProb, DmgReductionP)

    // compType: the kind of equipment that the line counts for; Unknown: for the fighter as a whole.
    struct CombineAttrDef {
        int32_t id = 0;
        EquipData::CompType compType = EquipData::CompType::Unknown;
        UnitBranch unitBranch = UnitBranch::Defaut;
        ValueType valueType = ValueType::None;
        float value = 0;
        int32_t extraCombatPower = 0;

        std::string ToFormatedDescString() const;
        std::string GetValueString() const;
        // A line for a weapon is added to shooterBuff, a line for the whole fighter to battleAttr. Either may be null.
        void AddToBattleAttrOrShooterBufff(BattleAttribute* battleAttr, ShooterBuff* shooterBuff) const;
        FIELDS(id, compType, unitBranch, valueType, value, extraCombatPower)
    };

    struct CombineAttrUtil {
        static std::string ToFormatedDescString(EquipData::CompType compType, UnitBranch unitBranch, ValueType valueType);
        static std::string GetFormatedValueString(ValueType valueType, float value);
        // Appends a line; with needStackAttr its value is added to an existing line of the same kind, if there is one.
        static void ExtractAttrDefToAttrs(std::vector<CombineAttr>& combineAttrs, const CombineAttrDef& def, int32_t unlockLevel, bool needStackAttr);
        static EquipData::CompType ConvertEmittingPartTypeToEquipCompType(EmittingPartType emittingPartType);
        static std::string GetFormatedDescStringList(const std::vector<CombineAttr>& combineAttrs, std::string_view valueColor, bool isNotActive);
    };

    EquipData::CompType compType = EquipData::CompType::Unknown;
    UnitBranch unitBranch = UnitBranch::Defaut;
    ValueType valueType = ValueType::None;
    float value = 0;
    int32_t unlockLevel = 0;

    bool IsSameTypeAttr(const CombineAttrDef& compareDef) const;
    std::string ToFormatedDescString() const;
    std::string GetValueString() const;
};

}  // namespace KRConfig
