#include "ui/items/EquipAttributes.hpp"

#include <cmath>

#include "battle/patterns/EmittingSystemPreset.hpp"
#include "config/DataManager.hpp"
#include "config/tables/BattleConfig.hpp"
#include "engine/core/Numbers.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune::UI {

namespace {

const IUserDataProxy& Player() { return DataManager::Instance().userDataProxy(); }

float TwoDecimals(float value) { return std::nearbyint(value * 100) / 100; }

// A step in an infinite battle is worth several of the hangar's.
const AttributeLevel* NextStep(const EquipData::CompEntity& piece) {
    if (piece.battleLevel <= 0) return EquipExtension::GetNextStep(piece);
    EquipData::CompEntity next = piece;
    ++next.battleLevel;
    const EquipData::BattleAttrLevel* row = EquipExtension::GetBattleAttrLevel(next);
    next.level = row ? row->rawLevelValue : 0;
    return EquipExtension::GetAttrLevel(next);
}

template <class... Args>
void ShowLine(TextLocalization& line, float value, const char* key, const Args&... more) {
    line.object().SetActive(value != 0);
    if (value != 0) line.SetKeyAndParams(key, true, value, more...);
}

}  // namespace

EquipAttributes::EquipAttributes(const EquipData::CompEntity& piece) : piece_(piece) {
    if (!piece.isWeaponComp()) return;
    weaponPart_ = piece.ownerDef->ultimateSkillId == UltimateSkillId::MegaBomb ? 1 : 0;
    const std::vector<std::string>& patterns = piece.ownerDef->defaultEmittingPresets;
    const auto pattern = size_t(weaponPart_) < patterns.size() ? BattleCore::EmittingSystemPreset::Load(patterns[size_t(weaponPart_)]) : nullptr;
    if (pattern) shotsPerSecond_ = pattern->shotsPerSecond();
}

std::pair<int32_t, int32_t> EquipAttributes::GetShownLevel(const EquipData::CompEntity& piece) {
    if (piece.ownerDef && piece.battleLevel > 0) return {piece.battleLevel, EquipExtension::GetMaxBattleLevel(*piece.ownerDef)};
    int32_t level = 0, topLevel = 0;
    EquipExtension::GetLevelInRating(piece, level, topLevel);
    return {level, topLevel};
}

std::string EquipAttributes::PointsName() const {
    if (!piece_.ownerDef || piece_.ownerDef->pointNames.empty()) return {};
    const bool isUltimate = piece_.ownerDef->ultimateSkillId != UltimateSkillId::None;
    return TextLocalization::GetLocalization(isUltimate ? "Equip_damage" : piece_.ownerDef->pointNames.front());
}

// In the unit of gems and talents. A bullet carries a share of it; what comes of that is the damage per second.
int32_t EquipAttributes::PointsAt(const AttributeLevel* row) const {
    if (!row || !piece_.ownerDef || piece_.ownerDef->pointKeys.empty()) return 0;
    float points = AttributeExt::GetPointValue(*row, piece_.ownerDef->pointKeys.front());
    if (piece_.ownerDef->ultimateSkillId != UltimateSkillId::None) {  // fired by hand: the damage of one blow
        float frequency, addition;
        Player().GetEquipAttackValue(&piece_, weaponPart_, frequency, addition);
        points *= addition;
    }
    return FloorToInt(Player().GetEquipEnhancedValueWithTalent() * points);
}

// The gain is the difference of the numbers that the player sees, before and after.
void EquipAttributes::ShowIn(TextLocalization& points, TextLocalization& speed, TextLocalization& effect) const {
    const AttributeLevel* next = NextStep(piece_);
    const int32_t now = PointsAt(EquipExtension::GetAttrLevel(piece_));
    points.SetKeyAndParams("Attribute_point", true, PointsName(), now, GainText::Of(next ? PointsAt(next) - now : 0));
    ShowSpeed(speed);
    ShowEffect(effect);
}

void EquipAttributes::ShowSpeed(TextLocalization& line) const {
    const UltimateSkillId ultimate = piece_.ownerDef ? piece_.ownerDef->ultimateSkillId : UltimateSkillId::None;
    float speed = ultimate == UltimateSkillId::MegaBomb ? 0 : shotsPerSecond_;
    if (ultimate == UltimateSkillId::Laser) speed = piece_.ownerDef->defaultBuff.dotCooldown > 0 ? 1 / piece_.ownerDef->defaultBuff.dotCooldown : 0;
    ShowLine(line, TwoDecimals(speed), "Equip_attackspeed");
}

void EquipAttributes::ShowEffect(TextLocalization& line) const {
    if (!piece_.isWeaponComp() || piece_.ownerDef->ultimateSkillId == UltimateSkillId::MegaBomb) return line.object().SetActive(false);
    if (piece_.ownerDef->ultimateSkillId == UltimateSkillId::Laser) {
        const UltimateSkillDef* laser = DataManager::Instance().battleConfig->GetUltimateSkill(UltimateSkillId::Laser);
        return ShowLine(line, laser ? float(laser->duration) : 0, "Equip_time");
    }
    if (piece_.ownerDef->defaultBuff.dot) return ShowLine(line, piece_.ownerDef->defaultBuff.dotCooldown, "Equip_cd");
    const AttributeLevel* next = NextStep(piece_);
    const float now = DamagePerSecond(nullptr);
    ShowLine(line, now, "Equip_DPS", GainText::Of(next ? TwoDecimals(DamagePerSecond(next) - now) : 0));
}

float EquipAttributes::DamagePerSecond(const AttributeLevel* row) const { return TwoDecimals(Player().GetEquipEntityAPS(&piece_, weaponPart_, row)); }

}  // namespace Kestrune::UI
