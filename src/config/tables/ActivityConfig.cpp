/*
 * Reads the activities into a map, then derives from it the groups and the list of their first
 * activities. The groups hold pointers to the map's rows, so all three are rebuilt together, and
 * pointers taken before a new reading must not be used after it.
 */
#include "config/tables/ActivityConfig.hpp"

#include <algorithm>

namespace KRConfig::ActivityData {

int32_t GroupDef::ActivityIndexOf(int32_t activityId) const {
    const auto found = std::find_if(activityDefs.begin(), activityDefs.end(), [activityId](const Def* def) { return def->id == activityId; });
    return found == activityDefs.end() ? -1 : int32_t(found - activityDefs.begin());
}

}  // namespace KRConfig::ActivityData

namespace Kestrune::Data {

void ActivityConfig::FromJson(const TableText& activityDefJson) {
    ReadRowsById(activityDefDic, activityDefJson, &ActivityData::Def::id);
    activityGroupDefDic.Clear();
    for (const auto& [id, activity] : activityDefDic) {
        if (activity.group <= 0) continue;
        // The group is created by its first activity, so none is ever empty and group[0] below
        // exists. Activities with groups 2, 0, 2 make one group of two.
        ActivityData::GroupDef& group = activityGroupDefDic[activity.group];
        group.id = activity.group;
        group.AddActivity(&activity);
    }
    firstActivityIds.clear();
    for (const auto& [id, group] : activityGroupDefDic) firstActivityIds.push_back(group[0]->id);
}

const ActivityData::GroupDef* ActivityConfig::GetGroupDefByFirstActivity(int32_t firstActivityId) const {
    const ActivityData::Def* activity = GetActivityDef(firstActivityId);
    // Any member's id finds the group, not just the first one's. An activity without a group gives
    // null, since no group is made for 0 or less.
    return activity ? GetGroupDef(activity->group) : nullptr;
}

bool ActivityConfig::GetActivityIdFromStageId(int32_t stageId, int32_t& activityId) const {
    activityId = -1;
    for (const auto& [id, activity] : activityDefDic)
        if (activity.stageId == stageId) {
            // The search stops at the first match in the map's order; without one the caller gets
            // false and -1.
            activityId = id;
            return true;
        }
    return false;
}

}  // namespace Kestrune::Data
