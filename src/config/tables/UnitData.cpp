/*
 * Applies a fighter's extra skills and an entity's level to values the caller holds. Both skill
 * methods pass over skills that aren't of type Weapon and share one equipment test.
 */
#include "config/tables/UnitData.hpp"

#include <algorithm>

#include "engine/core/Numbers.hpp"

namespace KRConfig {

namespace {

bool HasConstraint(const UnitData::FighterExtraSkill& skill) { return !skill.equipConstrains.empty() && skill.equipConstrains[0] >= 0; }

// With equipConstrains {3, 5}, equipment 5 suits and 4 doesn't; with {-1} or an empty list
// anything does.
bool SuitsEquipment(const UnitData::FighterExtraSkill& skill, int32_t equippedId) { return !HasConstraint(skill) || std::ranges::count(skill.equipConstrains, equippedId); }

}  // namespace

void UnitData::EntityLevel::AddToAttribute(BattleAttribute& attr) const {
    // A sum too large for the field stops at its limit instead of overflowing.
    attr.hpMAX = Engine::SaturatingAdd(attr.hpMAX, hpMAX);
    attr.atk = Engine::SaturatingAdd(attr.atk, atk);
    attr.def = Engine::SaturatingAdd(attr.def, def);
}

void UnitDataExtension::AddToShooterBuff(const UnitData::FighterExtraSkill& extraSkill, EmittingPartType shooterType, int32_t equippedId, ShooterBuff& buff) {
    if (extraSkill.type != BattleSkillType::Weapon || !std::ranges::count(extraSkill.emittingPart, shooterType)) return;
    if (SuitsEquipment(extraSkill, equippedId)) buff.Add(extraSkill.shooterBuff);
}

void UnitDataExtension::OverrideEmittingPresets(const UnitData::FighterExtraSkill& extraSkill, const Engine::OrderedMap<EmittingPartType, int32_t>& equippedIdDic,
                                                Engine::OrderedMap<EmittingPartType, std::string>& coll) {
    if (extraSkill.type != BattleSkillType::Weapon) return;
    // The two lists pair up by index; entries beyond the shorter one are ignored.
    const size_t count = std::min(extraSkill.emittingPart.size(), extraSkill.emittingPreset.size());
    for (size_t i = 0; i < count; ++i) {
        const EmittingPartType part = extraSkill.emittingPart[i];
        const int32_t* equipped = equippedIdDic.Find(part);
        // A part without equipment counts as 0, which fails a constraint unless the list names 0.
        // A later skill replaces an earlier one's preset.
        if (!extraSkill.emittingPreset[i].empty() && SuitsEquipment(extraSkill, equipped ? *equipped : 0)) coll[part] = extraSkill.emittingPreset[i];
    }
}

}  // namespace KRConfig
