/*
 * Works out and writes the three lines about one piece of equipment: its points, its speed and one
 * effect that depends on the kind of weapon. The constructor fetches a weapon's frequency_ and
 * addition_ once, and the lines are computed from them later. The piece is held by reference, so
 * it must outlive the object.
 */
#include "ui/items/EquipAttributes.hpp"

#include <cmath>

#include "config/DataManager.hpp"
#include "config/tables/BattleConfig.hpp"
#include "engine/core/Numbers.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune::UI {

namespace {

const IUserDataProxy& Player() { return DataManager::Instance().userDataProxy(); }

// Callers round before ShowLine compares with 0: a speed of 0.004 becomes 0 and its line is
// hidden.
float TwoDecimals(float value) { return std::nearbyint(value * 100) / 100; }

template <class... Args>
void ShowLine(TextLocalization& line, float value, const char* key, const Args&... more) {
    line.object().SetActive(value != 0);
    if (value != 0) line.SetKeyAndParams(key, true, value, more...);
}

}  // namespace

// For anything but a weapon, frequency_ and addition_ stay 0. That hides the speed line, and
// ExactPointsAt leaves addition_ out for such pieces, or their points would be 0 too. A weapon
// must have an ownerDef.
EquipAttributes::EquipAttributes(const EquipData::CompEntity& piece) : piece_(piece) {
    if (!piece.isWeaponComp()) return;
    weaponPart_ = piece.ownerDef->ultimateSkillId == UltimateSkillId::MegaBomb ? 1 : 0;
    Player().GetEquipAttackValue(&piece, weaponPart_, frequency_, addition_);
}

std::pair<int32_t, int32_t> EquipAttributes::GetShownLevel(const EquipData::CompEntity& piece) {
    int32_t level = 0, topLevel = 0;
    EquipExtension::GetLevelInRating(piece, level, topLevel);
    return {level, topLevel};
}

std::string EquipAttributes::PointsName() const {
    if (!piece_.ownerDef || piece_.ownerDef->pointNames.empty()) return {};
    const bool isUltimate = piece_.ownerDef->ultimateSkillId != UltimateSkillId::None;
    return TextLocalization::GetLocalization(isUltimate ? "Equip_damage" : piece_.ownerDef->pointNames.front());
}

float EquipAttributes::ExactPointsAt(const AttributeLevel* row) const {
    if (!row || !piece_.ownerDef || piece_.ownerDef->pointKeys.empty()) return 0;
    const float points = AttributeExt::GetPointValue(*row, piece_.ownerDef->pointKeys.front());
    // With 100 points in the row, a talent factor of 1.2 and an addition_ of 1.5, a weapon comes
    // to 180 and any other piece to 120.
    return Player().GetEquipEnhancedValueWithTalent() * (piece_.isWeaponComp() ? points * addition_ : points);
}
int32_t EquipAttributes::PointsAt(const AttributeLevel* row) const { return FloorToInt(ExactPointsAt(row)); }

void EquipAttributes::ShowIn(TextLocalization& points, TextLocalization& speed, TextLocalization& effect) const {
    const AttributeLevel *row = EquipExtension::GetAttrLevel(piece_), *next = EquipExtension::GetNextStep(piece_);
    // The gain is rounded down from the exact difference: 10.6 to 12.4 gives 1. Without a next
    // step it is 0.
    points.SetKeyAndParams("Attribute_point", true, PointsName(), PointsAt(row), GainText::Of(next ? FloorToInt(ExactPointsAt(next) - ExactPointsAt(row)) : 0));
    ShowSpeed(speed);
    ShowEffect(effect);
}

void EquipAttributes::ShowSpeed(TextLocalization& line) const {
    const UltimateSkillId ultimate = piece_.ownerDef ? piece_.ownerDef->ultimateSkillId : UltimateSkillId::None;
    float speed = ultimate == UltimateSkillId::MegaBomb ? 0 : frequency_;
    // A laser's speed is its hits a second: a dotCooldown of 0.25 gives 4. A cooldown of 0 is
    // caught before the division and hides the line.
    if (ultimate == UltimateSkillId::Laser) speed = piece_.ownerDef->defaultBuff.dotCooldown > 0 ? 1 / piece_.ownerDef->defaultBuff.dotCooldown : 0;
    ShowLine(line, TwoDecimals(speed), "Equip_attackspeed");
}

// One line serves several kinds of weapon, and the order of the cases decides: a laser shows its
// duration, then a weapon with dot its cooldown, and the rest their damage per second with the
// gain of the next step.
void EquipAttributes::ShowEffect(TextLocalization& line) const {
    if (!piece_.isWeaponComp() || piece_.ownerDef->ultimateSkillId == UltimateSkillId::MegaBomb) return line.object().SetActive(false);
    if (piece_.ownerDef->ultimateSkillId == UltimateSkillId::Laser) {
        const UltimateSkillDef* laser = DataManager::Instance().battleConfig->GetUltimateSkill(UltimateSkillId::Laser);
        return ShowLine(line, laser ? float(laser->duration) : 0, "Equip_time");
    }
    if (piece_.ownerDef->defaultBuff.dot) return ShowLine(line, piece_.ownerDef->defaultBuff.dotCooldown, "Equip_cd");
    const AttributeLevel* next = EquipExtension::GetNextStep(piece_);
    const float now = DamagePerSecond(nullptr);
    ShowLine(line, TwoDecimals(now), "Equip_DPS", GainText::Of(next ? TwoDecimals(DamagePerSecond(next) - now) : 0));
}

float EquipAttributes::DamagePerSecond(const AttributeLevel* row) const { return Player().GetEquipEntityAPS(&piece_, weaponPart_, row); }

}  // namespace Kestrune::UI
