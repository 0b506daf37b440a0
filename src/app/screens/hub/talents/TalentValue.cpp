/*
 * Turns a talent's table data into what the screens show: its value at a level, that value as
 * text, and its pictures. The list, the tip and the upgrade panel share these helpers, so a talent
 * looks the same in all three.
 */
#include "app/screens/hub/talents/TalentValue.hpp"

#include "config/GameConst.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Numbers.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune {

namespace {

// The rating ends the sprite's name: "Talent_skill_bg" with a rating of 3 loads
// "Talent_skill_bg3".
std::shared_ptr<const Sprite> OfRating(const char* name, const TalentSkillTemplate& skill) {
    return ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_TALENT, name + std::to_string(skill.starRating));
}

}  // namespace

// Reads the first point key alone. A null level, as for a talent not yet learnt, gives 0, and so
// does a talent without keys.
float TalentValue::At(const TalentSkillTemplate& skill, const AttributeLevel* level) {
    return level && !skill.pointKeys.empty() ? AttributeExt::GetPointValue(*level, skill.pointKeys[0]) : 0;
}

std::string TalentValue::GetAddValueStr(int32_t skillId, float value) {
    const auto type = TalentSkillType(skillId);
    const bool isShare = type == TalentSkillType::EmitSpeed || type == TalentSkillType::EquipEnhance;
    if (!isShare) return Format("+{0}", value);
    // Shares are stored as fractions: 0.15 reads "+15%", and -0.2 for EmitSpeed reads "+20%".
    const int32_t percent = RoundToInt(value * 100);
    return Format("+{0}%", type == TalentSkillType::EmitSpeed ? std::abs(percent) : percent);  // the table may hold the time saved, as a negative number
}

std::shared_ptr<const Sprite> TalentValue::Icon(const TalentSkillTemplate& skill, bool isLearnt) {
    // The talent's own icon is used once it is learnt; until then the lock depends on the rating
    // alone.
    return isLearnt ? ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_TALENT, skill.iconRes) : OfRating("Talent_skill_lock", skill);
}

std::shared_ptr<const Sprite> TalentValue::Background(const TalentSkillTemplate& skill) { return OfRating("Talent_skill_bg", skill); }

}  // namespace Kestrune
