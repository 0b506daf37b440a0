// What each wave of a stage or segment will send. It is drawn before the loading, so that the right units are loaded.
#pragma once
#include <vector>

#include "config/tables/StageData.hpp"
#include "stage/model/BattleData.hpp"

namespace Kestrune {

class StageTriggers {
public:
    using BatchTriggers = std::vector<StageData::BatchTrigger>;

    void InitBattleBatchTriggers(const BattleData& battleData);
    bool HasFight(int32_t waveIndexOfSegment) const;  // a trigger without batches leaves the fight to the ground
    // Copies of the batches' rows with this wave's times and strength, ordered by time. Unknown batches are logged and left out.
    std::vector<StageData::Batch> BatchesOf(int32_t waveIndexOfSegment) const;

    std::vector<BatchTriggers> stageBatchTriggers;  // for each wave; empty for waves without a fight
    std::vector<const StageData::LandBatchTrigger*> stageLandBatchTriggers;

private:
    static BatchTriggers TriggersOf(const StageData::WaveTemplate& wave);
    static StageData::BatchTrigger WithDrawnGroup(StageData::BatchTrigger trigger);
};

// Null, and logged, if a table names a batch that another table lacks: the stage goes on without it.
const StageData::Batch* FindBatch(int32_t factoryId);
const StageData::LandBatchTemplate* FindLandBatch(int32_t factoryId);

}  // namespace Kestrune
