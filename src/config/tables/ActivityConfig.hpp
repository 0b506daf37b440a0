// Activities: stages that open on a schedule, with a limited number of entries. Activities of one group share a tab.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "config/language/TableText.hpp"
#include "config/tables/Bundles.hpp"
#include "engine/core/DateTime.hpp"

namespace KRConfig::ActivityData {

ENUM(ResetType, None, Daily)
ENUM(LoopType, Once, Daily, Weekly, Monthly, Custom = 999)

struct Def {
    int32_t id = 0;
    int32_t group = 0;  // 0 or less: none
    bool isOn = false;
    int32_t unlockStage = 0;
    std::string name;
    std::string desc;
    std::string diffTitle;
    std::string diffDesc;
    int32_t stageId = 0;
    std::vector<int32_t> rewardPreview;
    int32_t countFreeLimit = 0;
    int32_t countPurchaseLimit = 0;
    std::vector<ItemBundle> countPurchaseConsume;  // the price of one more entry
    std::vector<ItemBundle> enterConsume;          // the price of an entry
    int32_t duration = 0;
    ResetType resetType = ResetType::None;
    LoopType loopType = LoopType::Once;
    std::vector<int32_t> loopRule;
    std::string openTimePoint;
    std::string customExtraData;
    FIELDS(id, group, isOn, unlockStage, name, desc, diffTitle, diffDesc, stageId, rewardPreview, countFreeLimit, countPurchaseLimit, countPurchaseConsume, enterConsume,
           duration, resetType, loopType, loopRule, openTimePoint, customExtraData)
};

class GroupDef {
public:
    int32_t id = 0;
    std::vector<const Def*> activityDefs;

    int32_t activityCount() const { return int32_t(activityDefs.size()); }
    const Def* operator[](int32_t index) const { return activityDefs.at(size_t(index)); }
    void AddActivity(const Def* def) { activityDefs.push_back(def); }
    bool ContainsActivity(int32_t activityId) const { return ActivityIndexOf(activityId) >= 0; }
    int32_t ActivityIndexOf(int32_t activityId) const;
};

// Whether an activity is open, and from when to when; kept by the player's record while the game runs.
struct State {
    DateTime openTime;
    DateTime closeTime;
    bool inOpenTime = false;
};

}  // namespace KRConfig::ActivityData

namespace Kestrune::Data {

class ActivityConfig {
public:
    void FromJson(const TableText& activityDefJson);

    const ActivityData::Def* GetActivityDef(int32_t id) const { return activityDefDic.Find(id); }
    const ActivityData::GroupDef* GetGroupDef(int32_t id) const { return activityGroupDefDic.Find(id); }
    const ActivityData::GroupDef* GetGroupDefByFirstActivity(int32_t firstActivityId) const;
    // The first activity that is played on this stage.
    bool GetActivityIdFromStageId(int32_t stageId, int32_t& activityId) const;

    OrderedMap<int32_t, ActivityData::GroupDef> activityGroupDefDic;
    OrderedMap<int32_t, ActivityData::Def> activityDefDic;
    std::vector<int32_t> firstActivityIds;  // of each group
};

}  // namespace Kestrune::Data
