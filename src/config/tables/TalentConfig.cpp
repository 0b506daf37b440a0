/*
 * Reads the two talent tables and looks up a talent's levels by their levelValue, not by their
 * place in the list.
 */
#include "config/tables/TalentConfig.hpp"

#include <algorithm>

namespace KRConfig {

// Gives 0 if the talent has no levels; the rows needn't be sorted.
int32_t TalentSkillTemplate::levelMax() const {
    int32_t highest = 0;
    for (const AttributeLevel& row : levels) highest = std::max(highest, row.levelValue);
    return highest;
}

}  // namespace KRConfig

namespace Kestrune::Data {

void TalentConfig::FromJson(const TableText& talentSkillJson, const TableText& talentDefJson) {
    ReadRowsById(talentSkillDic, talentSkillJson, &TalentSkillTemplate::id);
    ReadRowsById(talentDefDic, talentDefJson, &TalentDefTemplate::id);
}

const AttributeLevel* TalentConfig::GetTalentSkillAttrLevel(int32_t skillId, int32_t level) const {
    if (const TalentSkillTemplate* skill = GetTalentSkillTemplate(skillId))
        for (const AttributeLevel& row : skill->levels)
            if (row.levelValue == level) return &row;
    // Reached for an unknown talent as well as for a missing level.
    return nullptr;
}

}  // namespace Kestrune::Data
