/*
 * Turns attributes and buffs into power by one pattern: a sum of points, times 1 plus a sum of
 * percentages, times a fixed weight. The methods collect what the proxy, the equipment rows or a
 * gem give into fresh BattleAttribute and ShooterBuff objects, weigh them, and add the flat extra
 * power. Nothing is stored between calls, so a result is as current as the data behind the proxy.
 * Fractions are cut off when the sum becomes an int64_t, so the powers of single things needn't
 * add up to the total.
 */
#include "playerdata/growth/CombatPowerModel.hpp"

#include "config/tables/EquipConfig.hpp"
#include "config/tables/UnitData.hpp"
#include "engine/core/Numbers.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/EquipExtension.hpp"

namespace Kestrune::Data {

namespace {

constexpr float hpMAXRatio = 1.25f;
constexpr float defRatio = 10;
constexpr float atkTotalRatio = 12;
// How much the attack of each weapon part counts, by EmittingPartType.
constexpr float partRatios[emittingPartTypeCount] = {4, 0, 2, 2, 0, 1, 1, 0, 2, 2};

// The percentage is a share: 1000 points with 0.1 give 1.1 * 1000 * 1.25 = 1375.
float HpPower(const BattleAttribute& attr) { return (attr.hpMAXP + 1) * float(attr.hpMAX) * hpMAXRatio; }
float DefPower(const BattleAttribute& attr) { return (attr.defP + 1) * float(attr.def) * defRatio; }
float AtkPower(const BattleAttribute& attr) { return (attr.atkP + 1) * float(attr.atk) * atkTotalRatio; }

template <class AddBuff>
float PowerOfParts(AddBuff addBuff) {
    float power = 0;
    for (int32_t part = 0; part < emittingPartTypeCount; ++part) {
        // A new buff for each part, so that nothing carries over to the next. With atk 50 and atkP
        // 0.2, part 0 gives 1.2 * 50 * 4 = 240.
        ShooterBuff buff;
        addBuff(EmittingPartType(part), buff);
        power += (buff.atkP + 1) * float(buff.atk) * partRatios[part];
    }
    return power;
}

}  // namespace

float CombatPowerModel::CalcBattleAttrPower(const BattleAttribute& attr) { return AtkPower(attr) + HpPower(attr) + DefPower(attr); }

int64_t CombatPowerModel::GetTotalPower() const {
    const int32_t fighterId = modelProxy.UsedFighterId();
    std::vector<int32_t> compIds;
    OrderedMap<EmittingPartType, int32_t> compIdOfPart;
    modelProxy.GetUsedEquipCompIds(compIds, &compIdOfPart);

    // The sources go into one attr before it is weighed, because a percentage from one of them
    // raises the points of the others too. Of the equipment only the armor place is added here;
    // the weapon parts follow in the loop.
    BattleAttribute attr;
    modelProxy.AddToAttributesWithTalent(attr);
    modelProxy.AddToAttributeWithEquip(EquipData::PlaceId::Armor, attr);
    modelProxy.AddToAttributeWithFighter(fighterId, attr);
    modelProxy.AddGemSystemBattleAttr(attr);
    float power = HpPower(attr) + DefPower(attr);

    // The fighter's own attack counts for every weapon part, a part's attack only if equipment is in it.
    for (int32_t i = 0; i < emittingPartTypeCount; ++i) {
        const EmittingPartType part{i};
        const int32_t* equipped = compIdOfPart.Find(part);
        ShooterBuff buff;
        modelProxy.AddToShooterBuffWithEquip(part, buff);
        modelProxy.AddToShooterBuffWithFighter(fighterId, part, equipped ? *equipped : 0, buff);
        modelProxy.AddGemSystemShootBuff(part, buff);
        // Percentages are added, not multiplied: 0.1 and 0.2 give 1.3. With 100 in attr.atk and 50
        // in buff.atk, part 0 counts 1.3 * 100 * 4 = 520 and, if equipped, 260 more.
        const float share = attr.atkP + 1 + buff.atkP;
        power += share * float(attr.atk) * partRatios[i];
        if (equipped) power += share * float(buff.atk) * partRatios[i];
    }

    OrderedMap<TalentSkillType, const AttributeLevel*> talents;
    modelProxy.GetAllTalentSkillLevel(talents);
    for (const auto& [type, row] : talents)
        if (row) power += float(row->pointExtraCombatPower);
    std::vector<const UnitData::FighterExtraSkill*> skills;
    modelProxy.GetUnlockedExtraSkillWithFighter(fighterId, skills);
    for (const auto* skill : skills) power += float(skill->extraCombatPower);
    return TruncToLong(power + GetAllUsedGemsExtraCombatPower());
}

int32_t CombatPowerModel::GetDisplayRank(int64_t targetPower) const {
    const int64_t power = GetTotalPower();
    if (power == targetPower) return 2;
    return power > targetPower ? 1 : 3;
}

int64_t CombatPowerModel::GetEquipPower(const EquipData::CompEntity& compEntity) const {
    const float enhance = modelProxy.GetEquipEnhancedValueWithTalent();
    BattleAttribute attr;
    ShooterBuff buff;
    EquipExtension::AddToAttribute(compEntity, enhance, attr);
    EquipExtension::AddToShooterBuff(compEntity, enhance, buff);
    return CalcEquipPower(compEntity, attr, buff, EquipExtension::GetAttrLevel(compEntity));
}

int64_t CombatPowerModel::GetEquipNextLevelPower(const EquipData::CompEntity& compEntity) const {
    const float enhance = modelProxy.GetEquipEnhancedValueWithTalent();
    BattleAttribute attr;
    ShooterBuff buff;
    EquipExtension::AddToAttributeWithNextLevel(compEntity, enhance, attr);
    EquipExtension::AddToShooterBuffWithNextLevel(compEntity, enhance, buff);
    return CalcEquipPower(compEntity, attr, buff, EquipExtension::GetNextAttrLevel(compEntity));
}

// Shared end of both equipment powers. It changes buff, adding what the fighter in use gives to
// the first part that the component affects; a component that affects none keeps a ratio of 0, and
// its attack doesn't count.
int64_t CombatPowerModel::CalcEquipPower(const EquipData::CompEntity& compEntity, const BattleAttribute& attr, ShooterBuff& buff, const AttributeLevel* row) const {
    float atkRatio = 0;
    if (const auto parts = equipConfig.GetAffectedEmittingParts(compEntity); !parts.empty()) {
        modelProxy.AddToShooterBuffWithFighter(modelProxy.UsedFighterId(), parts[0], compEntity.compId, buff);
        atkRatio = partRatios[int32_t(parts[0])];
    }
    const float atk = (attr.atkP + 1 + buff.atkP) * float(SaturatingAdd(attr.atk, buff.atk)) * atkRatio;
    // The row's extra is added as a whole number after the cut, so it loses nothing to float.
    return TruncToLong(atk + HpPower(attr) + DefPower(attr)) + (row ? row->pointExtraCombatPower : 0);
}

int64_t CombatPowerModel::GetFighterPower(int32_t fighterId) const {
    BattleAttribute attr;
    modelProxy.AddToAttributeWithFighter(fighterId, attr);
    std::vector<const UnitData::FighterExtraSkill*> skills;
    modelProxy.GetUnlockedExtraSkillWithFighter(fighterId, skills);
    // Attack is weighed with the one total ratio, not part by part as in GetTotalPower, so this
    // isn't the fighter's share of the total.
    float power = AtkPower(attr) + HpPower(attr);
    for (const auto* skill : skills) power += float(skill->extraCombatPower);
    return TruncToLong(power);
}

int64_t CombatPowerModel::GetGemPower(const GemData::GemEntity& gemEntity) const {
    BattleAttribute attr;
    gemEntity.AddBattleAttr(attr);
    const float parts = PowerOfParts([&gemEntity](EmittingPartType part, ShooterBuff& buff) { gemEntity.AddShootBuff(part, buff); });
    return TruncToLong(CalcBattleAttrPower(attr) + parts + float(gemEntity.GetExtraCombatPower()));
}

int64_t CombatPowerModel::GetGemNextLevelPower(const GemData::GemEntity& gemEntity) const {
    if (gemEntity.IsMaxLevel() || !gemEntity.ownDef) return 0;
    const auto next = modelProxy.GenerateGemEntity(gemEntity.GetGemType(), gemEntity.GetRating() + 1);
    return next ? GetGemPower(*next) : 0;
}

int64_t CombatPowerModel::GetGemSystemPower() const {
    // Points and percentages of the gems are pooled before weighing, so the result can exceed the
    // sum of GetGemPower: 100 atk in one gem and 0.5 atkP in another give 1200 and 0 alone, but
    // 1800 together.
    BattleAttribute attr;
    modelProxy.AddGemSystemBattleAttr(attr);
    const float parts = PowerOfParts([this](EmittingPartType part, ShooterBuff& buff) { modelProxy.AddGemSystemShootBuff(part, buff); });
    return TruncToLong(CalcBattleAttrPower(attr) + parts + GetAllUsedGemsExtraCombatPower() + float(modelProxy.GetAllGemGroupsExtraCombatPower()));
}

float CombatPowerModel::GetAllUsedGemsExtraCombatPower() const {
    GemData::GemEntities gems;
    modelProxy.GetUsedGemEntities(gems);
    float power = 0;
    for (const auto& gem : gems) power += float(gem->GetExtraCombatPower());
    return power;
}

}  // namespace Kestrune::Data
