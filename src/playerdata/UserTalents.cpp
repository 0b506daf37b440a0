/*
 * Keeps the level of each talent and the total count of upgrade steps, and picks which talent
 * comes next. The current step in the talent table sets the price, the level needed and the
 * talents to draw from. GetNextUpgradeableTalentSkillId only chooses; the level changes when
 * UpgradeTalentSkill is called. Each upgrade must raise the level and upgradeCount together.
 */
#include "playerdata/UserTalents.hpp"

#include <algorithm>

#include "config/DataManager.hpp"
#include "config/tables/TalentConfig.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/Random.hpp"
#include "playerdata/UserDataParts.hpp"

namespace Kestrune::Data {

namespace {

const TalentConfig& Talents() { return *DataManager::Instance().talentConfig; }

// The more a talent is worth, the more rarely it is drawn.
int32_t DrawWeight(const TalentSkillTemplate& skill) { return std::max(0, (4 - skill.starRating) * 10 + (4 - skill.skillValue)); }

}  // namespace

int32_t UserTalents::TalentSkillLevelRecordIndexOf(int32_t skillID) const { return RecordIndexOf(talentPrstData.skillAttrLevels, skillID); }
void UserTalents::SetTalentSkillUpgradeCount(int32_t count) {
    talentPrstData.upgradeCount = count;
    SaveTalentData();
}
int32_t UserTalents::GetUpgradeSkillCount() const { return talentPrstData.upgradeCount; }

int32_t UserTalents::GetTalentSkillLevelValue(int32_t skillID) const {
    const auto record = GetRecord(talentPrstData.skillAttrLevels, skillID);
    // A talent that was never learned has no record and counts as level 0, so its first upgrade
    // brings it to 1.
    return record ? record->level : 0;
}

const AttributeLevel* UserTalents::GetTalentSkillLevel(int32_t skillID) const { return Talents().GetTalentSkillAttrLevel(skillID, GetTalentSkillLevelValue(skillID)); }

void UserTalents::UpgradeTalentSkill(int32_t skillID) {
    // Takes no stars, unlike the overload below, which also gets the new level from the caller.
    SetRecord(talentPrstData.skillAttrLevels, {skillID, GetTalentSkillLevelValue(skillID) + 1});
    ++talentPrstData.upgradeCount;
    SaveTalentData();
}

void UserTalents::UpgradeTalentSkill(int32_t skillID, int32_t levelValue, const TalentDefTemplate& def) {
    SetRecord(talentPrstData.skillAttrLevels, {skillID, levelValue});
    ++talentPrstData.upgradeCount;
    // Stops at 0: 50 stars less a price of 80 leave 0, not -30. Whether the player can pay is
    // asked beforehand with HaveUpgradeableTalent.
    SetStarCount(std::max(0, StarCount() - def.costStars));
    SaveTalentData();
}

void UserTalents::ReplaceAllTalentSkills(std::vector<AttrLevelRecord> records) {
    talentPrstData.skillAttrLevels = std::move(records);
    SaveTalentData();
}

// Prices and limits depend on the count of steps: with too low a count a player could never learn another talent.
void UserTalents::RepairTalents() {
    int64_t steps = 0;
    for (AttrLevelRecord& talent : talentPrstData.skillAttrLevels) {
        // A talent that the table no longer has keeps its level and still counts as steps taken.
        if (const TalentSkillTemplate* skill = Talents().talentSkillDic.Find(talent.attrID)) talent.level = std::clamp(talent.level, 0, skill->levelMax());
        steps += talent.level;
    }
    // The count is only ever raised: levels 3 and 4 turn a count of 5 into 7, but leave 9 as it
    // is. The sum has 64 bits so that adding levels can't overflow before it is clamped.
    talentPrstData.upgradeCount = std::max(talentPrstData.upgradeCount, ClampToInt(steps));
}

bool UserTalents::HaveUpgradeableTalent() const {
    const TalentDefTemplate* step = Talents().GetTalentDefTemplate(GetCurrTalentSkillId());
    return step && CurrLevel() >= step->levelNeed && StarCount() >= step->costStars;
}

void UserTalents::GetUpgradeableTalentSkillIds(std::vector<int32_t>& coll) const {
    std::vector<int32_t> candidates;
    for (const auto& [id, skill] : Talents().talentSkillDic)
        if (GetTalentSkillLevelValue(id) < skill.levelMax()) candidates.push_back(id);
    // Each drawn id leaves the candidates, so coll receives every one of them once, in random
    // order.
    while (!candidates.empty()) {
        const auto drawn = candidates.begin() + Random::Range(0, int32_t(candidates.size()));
        coll.push_back(*drawn);
        candidates.erase(drawn);
    }
}

int32_t UserTalents::GetNextUpgradeableTalentSkillId() const {
    const TalentDefTemplate* step = Talents().GetTalentDefTemplate(GetCurrTalentSkillId());
    if (!step) return 0;
    std::vector<std::pair<int32_t, int32_t>> candidates;  // talent, weight
    int32_t total = 0;
    for (const TalentPointLvAttr& talent : step->pointLvAttr) {
        const TalentSkillTemplate* skill = Talents().GetTalentSkillTemplate(talent.talentId);
        // The lower limit holds: with lvLimit 5 and levelMax 3, a talent at level 3 is left out.
        if (!skill || GetTalentSkillLevelValue(talent.talentId) >= std::min(talent.lvLimit, skill->levelMax())) continue;
        // A talent with starRating 1 and skillValue 1 weighs 33, one with 3 and 4 weighs 10, and
        // one with 4 and 4 weighs 0.
        candidates.emplace_back(talent.talentId, DrawWeight(*skill));
        total += candidates.back().second;
    }
    if (candidates.empty()) return 0;
    // If all weights are 0, the division below would give NaN, no comparison would hold and the
    // last candidate would win each time. Equal weights give each the same chance.
    if (total == 0) {
        for (auto& [id, weight] : candidates) weight = 1;
        total = int32_t(candidates.size());
    }

    // Starts just above 0 so that a leading candidate of weight 0 isn't drawn. With weights 33 and
    // 10 the first wins up to 33/43, about 0.77, and the second above that.
    const float drawn = Random::Range(1e-8f, 1.0f);
    int32_t sum = 0;
    for (const auto& [id, weight] : candidates)
        if (drawn <= float(sum += weight) / float(total)) return id;
    return candidates.back().first;
}

}  // namespace Kestrune::Data
