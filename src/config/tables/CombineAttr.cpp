/*
 * Applies attribute lines to a fighter's battle values and turns them into screen text. A table
 * line (CombineAttrDef) either goes through AddToBattleAttrOrShooterBufff into the numbers of a
 * battle, or through ExtractAttrDefToAttrs into a list of CombineAttr, which
 * GetFormatedDescStringList prints. The same three fields, compType, unitBranch and valueType,
 * decide where a value is added, how it is worded and which lines may be merged. Both line types
 * share the text helpers of CombineAttrUtil.
 */
#include "config/tables/CombineAttr.hpp"

#include <algorithm>
#include <cmath>

#include "config/DataManager.hpp"
#include "config/tables/ShooterBuff.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Numbers.hpp"

namespace KRConfig {

using namespace Engine;
using EquipData::CompType;
using Kestrune::Data::DataManager;

namespace {

// "gem_attr_part_3"; the empty key for a number outside the range.
std::string TextOf(std::string_view key, int32_t number, int32_t first, int32_t last) {
    if (number < first || number > last) key = {};
    return DataManager::Instance().GetLocalization(key.empty() ? std::string() : std::string(key) + std::to_string(number));
}

// The fraction is dropped for each line before the sum, so two lines of 1.5 add 2, not 3.
void AddInt(int32_t& to, float value) { to = SaturatingAdd(to, TruncToInt(value)); }

// A weapon's buff takes only attack and crit here; a weapon line with another value type changes
// nothing.
void AddToBuff(CombineAttr::ValueType type, float value, ShooterBuff& buff) {
    if (type == CombineAttr::ValueType::Atk) AddInt(buff.atk, value);
    if (type == CombineAttr::ValueType::Crit) buff.crit += value;
}

void AddToBlock(CombineAttr::ValueType type, float value, BattleAttribute& attr) {
    switch (type) {
        case CombineAttr::ValueType::Atk: return AddInt(attr.atk, value);
        case CombineAttr::ValueType::Crit: attr.crit += value; return;
        case CombineAttr::ValueType::HpMAX: attr.hpMAX = SaturatingAdd(attr.hpMAX, int64_t(TruncToInt(value))); return;
        case CombineAttr::ValueType::DodgeProb: attr.dodgeProb += value; return;
        case CombineAttr::ValueType::DmgReductionP: attr.dmgReductionP += value; return;
        case CombineAttr::ValueType::None: return;
    }
}

// A single branch takes only attack and damage reduction. Crit, HP and dodge count just in the
// block for all branches, so such a line for one branch has no effect.
void AddToBranch(CombineAttr::ValueType type, float value, UnitBranchAttr& attr) {
    if (type == CombineAttr::ValueType::Atk) AddInt(attr.atk, value);
    if (type == CombineAttr::ValueType::DmgReductionP) attr.dmgReductionP += value;
}

}  // namespace

std::string CombineAttr::CombineAttrDef::ToFormatedDescString() const { return CombineAttrUtil::ToFormatedDescString(compType, unitBranch, valueType); }
std::string CombineAttr::CombineAttrDef::GetValueString() const { return CombineAttrUtil::GetFormatedValueString(valueType, value); }
std::string CombineAttr::ToFormatedDescString() const { return CombineAttrUtil::ToFormatedDescString(compType, unitBranch, valueType); }
std::string CombineAttr::GetValueString() const { return CombineAttrUtil::GetFormatedValueString(valueType, value); }

// The value, id and unlock level play no part: "attack +12" and "attack +8" for the same part and
// branch are the same kind.
bool CombineAttr::IsSameTypeAttr(const CombineAttrDef& compareDef) const {
    return compType == compareDef.compType && unitBranch == compareDef.unitBranch && valueType == compareDef.valueType;
}

// Each line ends up in one target at most, so a caller may pass both. The method does not check
// which weapon the buff belongs to: a Missile line with Atk 12 adds 12 to whatever shooterBuff it
// is given, so the caller has to pick the lines that fit the weapon.
void CombineAttr::CombineAttrDef::AddToBattleAttrOrShooterBufff(BattleAttribute* battleAttr, ShooterBuff* shooterBuff) const {
    const bool isWeaponLine = compType == CompType::MainGun || compType == CompType::AssistantGun || compType == CompType::Missile;
    if (shooterBuff && isWeaponLine) return AddToBuff(valueType, value, *shooterBuff);
    // A weapon line without a shooterBuff also stops here, as its compType is not Unknown, and so
    // never leaks into the fighter's own values. Lines for UAV, Armor and UltimateSkill add
    // nothing either.
    if (!battleAttr || compType != CompType::Unknown) return;
    if (unitBranch == UnitBranch::All) AddToBlock(valueType, value, *battleAttr);
    else AddToBranch(valueType, value, battleAttr->BranchAttr(unitBranch));
}

std::string CombineAttr::CombineAttrUtil::ToFormatedDescString(CompType compType, UnitBranch unitBranch, ValueType valueType) {
    // The ranges are inclusive and follow the numbers of the enums: Missile is 3 and reads
    // gem_attr_part_3. Part 0, the whole fighter, has a text of its own, while value type None
    // lies outside its range. A new enum value at the end needs a wider range here and a new text
    // key.
    return TextOf("gem_attr_part_", int32_t(compType), 0, 6) + TextOf("gem_attr_type_", int32_t(unitBranch), 1, 3) + TextOf("gem_attr_value_", int32_t(valueType), 1, 5);
}

std::string CombineAttr::CombineAttrUtil::GetFormatedValueString(ValueType valueType, float value) {
    switch (valueType) {
        case ValueType::Atk:
        case ValueType::HpMAX: return "+" + NumberText(value);
        case ValueType::Crit:
        case ValueType::DodgeProb:
        case ValueType::DmgReductionP: {
            const float percent = value * 100;
            // Rounds to one decimal, which also hides float noise: 0.1234 becomes 12.34, then
            // 123.4, then 123, and shows as +12.3%.
            return "+" + NumberText(std::nearbyint(double(percent) * 10) / 10) + "%";
        }
        case ValueType::None: break;
    }
    return {};
}

// A merged line keeps the unlockLevel of the line already in the list, and the one passed in is
// dropped. For example, 12 and then 8 of one kind become a single line of 20. Without
// needStackAttr the list may hold several lines of a kind, and a later stacking call adds to the
// first of them.
void CombineAttr::CombineAttrUtil::ExtractAttrDefToAttrs(std::vector<CombineAttr>& combineAttrs, const CombineAttrDef& def, int32_t unlockLevel, bool needStackAttr) {
    const auto same = std::find_if(combineAttrs.begin(), combineAttrs.end(), [&def](const CombineAttr& attr) { return attr.IsSameTypeAttr(def); });
    if (needStackAttr && same != combineAttrs.end()) same->value += def.value;
    else combineAttrs.push_back({def.compType, def.unitBranch, def.valueType, def.value, unlockLevel});
}

// Several parts share one kind, so the result can't be turned back into a part. Unused gives
// Unknown, which in an attribute line stands for the whole fighter, so a caller matching lines by
// this result would hit those.
CompType CombineAttr::CombineAttrUtil::ConvertEmittingPartTypeToEquipCompType(EmittingPartType emittingPartType) {
    switch (emittingPartType) {
        case EmittingPartType::Main:
        case EmittingPartType::Sub: return CompType::MainGun;
        case EmittingPartType::Assist: return CompType::AssistantGun;
        case EmittingPartType::Missile: return CompType::Missile;
        case EmittingPartType::UAV_L:
        case EmittingPartType::UAV_R: return CompType::UAV;
        case EmittingPartType::Armor: return CompType::Armor;
        case EmittingPartType::UltimateLaser:
        case EmittingPartType::UltimateBomb: return CompType::UltimateSkill;
        case EmittingPartType::Unused: break;
    }
    return CompType::Unknown;
}

// Lines are separated by a line break, with none at the end, and an empty list gives an empty
// text. With isNotActive the whole line is grey, valueColor is ignored and the unlock level is
// added.
std::string CombineAttr::CombineAttrUtil::GetFormatedDescStringList(const std::vector<CombineAttr>& combineAttrs, std::string_view valueColor, bool isNotActive) {
    std::string text;
    for (const CombineAttr& attr : combineAttrs) {
        if (!text.empty()) text += '\n';
        const std::string what = attr.ToFormatedDescString();
        const std::string value = attr.GetValueString();
        if (isNotActive)
            text += Format("<color=grey>{0}  {1}</color><color=grey> ({2})</color>", what, value,
                           DataManager::Instance().FormatLocalization("gem_attr_unlock", attr.unlockLevel));
        else text += Format("{0}  <color={1}>{2}</color>", what, valueColor, value);
    }
    return text;
}

}  // namespace KRConfig
