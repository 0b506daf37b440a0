// Talents: how far each has risen, and which the next step raises.
#pragma once
#include <cstdint>
#include <vector>

#include "playerdata/UserEquips.hpp"

namespace KRConfig {
enum class TalentSkillType : int32_t;
struct AttributeLevel;
struct TalentDefTemplate;
}  // namespace KRConfig

namespace Kestrune::Data {

struct AttrLevelRecord;

class UserTalents : public UserEquips {
public:
    int32_t GetTalentSkillLevelValue(int32_t skillID) const;
    const AttributeLevel* GetTalentSkillLevel(int32_t skillID) const;  // null before the first level
    const AttributeLevel* GetTalentSkillLevel(TalentSkillType type) const { return GetTalentSkillLevel(int32_t(type)); }
    int32_t TalentSkillLevelRecordIndexOf(int32_t skillID) const;
    void UpgradeTalentSkill(int32_t skillID);
    void UpgradeTalentSkill(int32_t skillID, int32_t levelValue, const TalentDefTemplate& def);
    void ReplaceAllTalentSkills(std::vector<AttrLevelRecord> records);
    void SetTalentSkillUpgradeCount(int32_t count);
    void RepairTalents();  // after tables have changed, or members were lost
    int32_t GetUpgradeSkillCount() const;
    int32_t GetCurrTalentSkillId() const { return GetUpgradeSkillCount() + 1; }  // the next step
    bool HaveUpgradeableTalent() const;
    void GetUpgradeableTalentSkillIds(std::vector<int32_t>& coll) const;  // in random order
    int32_t GetNextUpgradeableTalentSkillId() const;                      // drawn by weight; 0: the next step can raise none
};

}  // namespace Kestrune::Data
