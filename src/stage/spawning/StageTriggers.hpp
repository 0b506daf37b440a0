// What each wave of a stage, or of a segment, will send: drawn when that is loaded, so that the right units are loaded with it.
#pragma once
#include <vector>

#include "config/tables/StageData.hpp"
#include "stage/model/BattleData.hpp"

namespace Kestrune {

class StageTriggers {
public:
    using BatchTriggers = std::vector<StageData::BatchTrigger>;

    void InitBattleBatchTriggers(const BattleData& battleData);
    // Copies of their rows with this wave's times and strength, in the order of their times. Unknown ones are logged and left out.
    std::vector<StageData::Batch> BatchesOf(int32_t waveIndexOfSegment) const;

    std::vector<BatchTriggers> stageBatchTriggers;  // of each wave; empty for those without air units
    std::vector<const StageData::LandBatchTrigger*> stageLandBatchTriggers;

private:
    static BatchTriggers TriggersOf(const StageData::WaveTemplate& wave);
    static StageData::BatchTrigger WithDrawnGroup(StageData::BatchTrigger trigger);
};

// The row, or null: a batch that a table names and another lacks is logged, and the stage goes on without it.
const StageData::Batch* FindBatch(int32_t factoryId);
const StageData::LandBatchTemplate* FindLandBatch(int32_t factoryId);

}  // namespace Kestrune
