// Talents, and the steps in which they are learnt: a step raises one talent, drawn from those that it names.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "config/language/TableText.hpp"
#include "config/tables/AttributeLevel.hpp"

namespace KRConfig {

ENUM(TalentSkillType, HpMAX = 1, Atk, HpRecovery, EmitSpeed, BattleRwdOffer, OfflineReward, HpRecoveryAddition, EquipEnhance)

struct TalentSkillTemplate {
    int32_t id = 0;  // a TalentSkillType
    std::string name;
    std::string desc;
    int32_t starRating = 0;  // the higher this and skillValue, the more rarely it is drawn
    int32_t skillValue = 0;
    std::string iconRes;
    std::vector<std::string> pointKeys;
    int32_t site = 0;  // its place on the talent screen
    std::vector<AttributeLevel> levels;

    int32_t levelMax() const;
    FIELDS(id, name, desc, starRating, skillValue, iconRes, pointKeys, site, levels)
};

// A talent that a step may raise while its level is below the limit.
struct TalentPointLvAttr {
    int32_t talentId = 0;
    int32_t lvLimit = 0;
    FIELDS(talentId, lvLimit)
};

struct TalentDefTemplate {
    int32_t id = 0;  // the step's number, from 1
    int32_t levelNeed = 0;
    int32_t costPoint = 0;
    int32_t costStars = 0;
    std::vector<TalentPointLvAttr> pointLvAttr;
    FIELDS(id, levelNeed, costPoint, costStars, pointLvAttr)
};

// A talent as its screen lists it.
struct TalentSkillData {
    const TalentSkillTemplate* template_ = nullptr;
    int32_t levelValue = 0;
    bool highlight = false;
};

}  // namespace KRConfig

namespace Kestrune::Data {

class TalentConfig {
public:
    void FromJson(const TableText& talentSkillJson, const TableText& talentDefJson);

    const TalentSkillTemplate* GetTalentSkillTemplate(int32_t tid) const { return talentSkillDic.Find(tid); }
    const TalentDefTemplate* GetTalentDefTemplate(int32_t tid) const { return talentDefDic.Find(tid); }
    const AttributeLevel* GetTalentSkillAttrLevel(int32_t skillId, int32_t level) const;

    OrderedMap<int32_t, TalentSkillTemplate> talentSkillDic;
    OrderedMap<int32_t, TalentDefTemplate> talentDefDic;
};

}  // namespace Kestrune::Data
