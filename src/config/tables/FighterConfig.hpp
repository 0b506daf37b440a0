// The fighters with their levels, stars and extra skills.
#pragma once
#include <cstdint>
#include <vector>

#include "config/language/TableText.hpp"
#include "config/tables/UnitData.hpp"

namespace Kestrune::Data {

class FighterConfig {
public:
    // Also gives every fighter the extra skills that it unlocks.
    void FromJson(const TableText& fighterDefJson, const TableText& extraAttrJson, const TableText& extraSkillJson);

    // Both log an error without such a row.
    const UnitData::FighterDef* GetFighterDef(int32_t id) const;
    const UnitData::FighterExtraSkill* GetExtraSkill(int32_t id) const;

    OrderedMap<int32_t, UnitData::FighterDef> defDic;
    OrderedMap<int32_t, UnitData::FighterExtraSkill> extraSkillDic;

private:
    std::vector<UnitData::FighterExtraAttr> extraAttrs;
};

}  // namespace Kestrune::Data
