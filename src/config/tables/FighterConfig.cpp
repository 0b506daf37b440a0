/*
 * Loads the fighters with their extra attributes and skills, and links them by pointers so that
 * later code needs no search by id. Each attribute points to its skill, and each fighter lists its
 * attributes by the way they unlock. The lookups log an unknown id and return null, so callers
 * still have to check.
 */
#include "config/tables/FighterConfig.hpp"

#include "engine/core/Format.hpp"

namespace Kestrune::Data {

static constexpr std::string_view doubleId = "Duplicated id, id={0}";

void FighterConfig::FromJson(const TableText& fighterDefJson, const TableText& extraAttrJson, const TableText& extraSkillJson) {
    ReadRowsById(defDic, fighterDefJson, &UnitData::FighterDef::id, doubleId);
    ReadRowsById(extraSkillDic, extraSkillJson, &UnitData::FighterExtraSkill::id, doubleId);
    // Fighters keep the addresses of these elements, so the list must be complete before the loop
    // and must not grow or be reordered afterwards.
    extraAttrs = ReadRows<UnitData::FighterExtraAttr>(extraAttrJson);
    for (UnitData::FighterExtraAttr& attr : extraAttrs) {
        // Null if the skill table has no such id. The skills are read above so that this search
        // can find them.
        attr.extraSkill = extraSkillDic.Find(attr.extraSkillId);
        UnitData::FighterDef* owner = defDic.Find(attr.ownerId);
        // A row whose owner is unknown stays in extraAttrs but belongs to no fighter.
        if (!owner) continue;
        if (attr.unlockWay == UnitData::ExtraSkillUnlockWay::Level) owner->levelExtraAttrs.push_back(&attr);
        if (attr.unlockWay == UnitData::ExtraSkillUnlockWay::Star) owner->starExtraAttrs.push_back(&attr);
    }
}

const UnitData::FighterDef* FighterConfig::GetFighterDef(int32_t id) const {
    const UnitData::FighterDef* def = defDic.Find(id);
    if (!def) Log::Error(Format("Not found Fighter definition, fighterId={0}.", id));
    return def;
}

const UnitData::FighterExtraSkill* FighterConfig::GetExtraSkill(int32_t id) const {
    const UnitData::FighterExtraSkill* skill = extraSkillDic.Find(id);
    if (!skill) Log::Error(Format("Not found Fighter extra skill, skillId={0}.", id));
    return skill;
}

}  // namespace Kestrune::Data
