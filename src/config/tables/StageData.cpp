/*
 * Picks a wave's triggers by weight group, copies a level's values into a battle attribute, and
 * tells a record's mode from its stage number.
 */
#include "config/tables/StageData.hpp"

#include <algorithm>

#include "config/tables/StageRecord.hpp"

namespace KRConfig::StageData {

// Appends pointers into this wave's own batchTrigger, valid only while that vector stays
// unchanged.
void WaveTemplate::GetBatchTrigger(int32_t weightGroup, std::vector<const BatchTrigger*>& coll) const {
    for (const BatchTrigger& trigger : batchTrigger)
        if (trigger.weightGroup == weightGroup) coll.push_back(&trigger);
}

void WaveTemplate::TrimBatchTriggerWeights(std::vector<BatchTriggerWeight>& coll, std::vector<int32_t>& no) const {
    for (const BatchTriggerWeight& entry : batchTriggerWeight) {
        const bool hasTrigger =
            std::any_of(batchTrigger.begin(), batchTrigger.end(), [&entry](const BatchTrigger& trigger) { return trigger.weightGroup == entry.group; });
        // A group drawn from coll thus has at least one trigger for GetBatchTrigger to give.
        if (hasTrigger) coll.push_back(entry);
        else no.push_back(entry.group);
    }
}

BattleAttribute LevelTemplate::ToAttribute() const {
    BattleAttribute attribute;
    attribute.hpMAX = hpMAX;
    attribute.atk = atk;
    attribute.def = def;
    attribute.petAtk = petAtk;
    attribute.petAtkP = petAtkP;
    return attribute;
}

}  // namespace KRConfig::StageData

namespace Kestrune::Data {

// Stage 20005 is Hidden, 80001 Infinite; a daily stage such as 90001 ends as Normal.
LevelMode StageRecord::levelMode() const {
    if (stageID >= 20000 && stageID <= 29999) return LevelMode::Hidden;
    if (stageID >= 80000 && stageID <= 89999) return LevelMode::Infinite;
    return LevelMode::Normal;
}

}  // namespace Kestrune::Data
