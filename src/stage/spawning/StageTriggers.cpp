/*
 * Decides which batches each wave sends and when. InitBattleBatchTriggers makes all random draws
 * once and stores the resulting triggers by wave, so HasFight and BatchesOf can be asked
 * repeatedly without a new draw. BatchesOf turns the stored triggers of a wave into copies of the
 * batch rows, with their own times and attributes, in order of time.
 */
#include "stage/spawning/StageTriggers.hpp"

#include "foundation/helpers/MathUtil.hpp"
#include "stage/managers/ModelProxy.hpp"
#include "stage/spawning/Supply.hpp"

namespace Kestrune {

namespace {

std::string Joined(const std::vector<int32_t>& numbers) {
    std::string text;
    for (const int32_t number : numbers) text += (text.empty() ? "" : ",") + std::to_string(number);
    return text;
}

template <class F>
auto FindRow(F&& get) -> decltype(get()) {
    // Null beforehand, so the caller gets null if get doesn't deliver a row.
    decltype(get()) row = nullptr;
    Guard("the stage tables", [&] { row = get(); });
    return row;
}

// Inserts the row by its time, behind rows of the same time.
template <class Row>
void InsertByTime(std::vector<Row>& rows, Row row, float Row::*time) {
    // The search needs rows that are already sorted by the same field, which holds as long as each
    // one is inserted here. Into times 1, 3, 3 a new 3 goes to the end.
    const auto place = std::upper_bound(rows.begin(), rows.end(), row.*time, [time](float value, const Row& other) { return value < other.*time; });
    rows.insert(place, std::move(row));
}

}  // namespace

const StageData::Batch* FindBatch(int32_t factoryId) {
    return FindRow([factoryId] { return ModelProxy::Inst().GetBatchTemplate(factoryId); });
}

const StageData::LandBatchTemplate* FindLandBatch(int32_t factoryId) {
    return FindRow([factoryId] { return ModelProxy::Inst().GetLandBatchTemplate(factoryId); });
}

void StageTriggers::InitBattleBatchTriggers(const BattleData& battleData) {
    stageBatchTriggers.clear();
    // A supply wave gets an empty entry and isn't skipped, so that the index of an entry stays
    // that of its wave.
    for (const StageData::WaveTemplate* wave : battleData.currWaves) stageBatchTriggers.push_back(IsSupply(wave) ? BatchTriggers() : TriggersOf(*wave));
    stageLandBatchTriggers.clear();
    ModelProxy::Inst().GetLandBatchTriggers(battleData.currStageId, stageLandBatchTriggers);
}

// The triggers of one group, which is drawn by weight. Each trigger gets one of the batch groups that it names.
StageTriggers::BatchTriggers StageTriggers::TriggersOf(const StageData::WaveTemplate& wave) {
    std::vector<BatchTriggerWeight> weights;
    std::vector<int32_t> invalid;
    wave.TrimBatchTriggerWeights(weights, invalid);
    if (!invalid.empty()) Log::Error(Format("<color=red>Invalid batch trigger group, waveId={0}, groups={1}</color>", wave.id, Joined(invalid)));
    const int32_t drawn = MathUtil::RandomWithWeight(weights);
    // Without a drawn group the wave has no triggers, and HasFight is false for it.
    if (drawn < 0) return {};

    std::vector<const StageData::BatchTrigger*> rows;
    wave.GetBatchTrigger(weights[size_t(drawn)].group, rows);
    BatchTriggers triggers;
    for (const StageData::BatchTrigger* row : rows) InsertByTime(triggers, WithDrawnGroup(*row), &StageData::BatchTrigger::time);
    return triggers;
}

// Works on its own copy, so the table row keeps its values. If no group can be drawn, the trigger
// keeps the batches and times it came with.
StageData::BatchTrigger StageTriggers::WithDrawnGroup(StageData::BatchTrigger trigger) {
    std::vector<const StageData::BatchGroup*> groups;
    ModelProxy::Inst().GetBatchGroups(trigger.groupID, groups);
    const int32_t drawn = MathUtil::RandomWithWeight(groups);
    if (drawn < 0) return trigger;
    const StageData::BatchGroup& group = *groups[size_t(drawn)];
    trigger.batchIDs = group.batchIDs;
    trigger.batchAttributes = group.batchAttributes;
    trigger.batchTime = group.batchTime;
    return trigger;
}

bool StageTriggers::HasFight(int32_t waveIndexOfSegment) const {
    return waveIndexOfSegment >= 0 && size_t(waveIndexOfSegment) < stageBatchTriggers.size() && !stageBatchTriggers[size_t(waveIndexOfSegment)].empty();
}

std::vector<StageData::Batch> StageTriggers::BatchesOf(int32_t waveIndexOfSegment) const {
    std::vector<StageData::Batch> batches;
    if (!HasFight(waveIndexOfSegment)) return batches;
    for (const StageData::BatchTrigger& trigger : stageBatchTriggers[size_t(waveIndexOfSegment)])
        for (size_t k = 0; k < trigger.batchIDs.size(); ++k) {
            const StageData::Batch* row = FindBatch(trigger.batchIDs[k]);
            // The index k still moves on past an unknown id, so the other batches keep their own
            // times and attributes.
            if (!row) continue;
            StageData::Batch batch = *row;
            // A batch without a time of its own comes with the trigger. A trigger at 10 with three
            // batches and times 0 and 2.5 gives 10, 12.5 and 10, so the third is sorted before the
            // second.
            batch.generateTime = trigger.time + (k < trigger.batchTime.size() ? trigger.batchTime[k] : 0);
            // Replaces the row's attribute; a batch without an entry keeps the one from its row.
            if (k < trigger.batchAttributes.size()) batch.attribute = trigger.batchAttributes[k];
            InsertByTime(batches, std::move(batch), &StageData::Batch::generateTime);
        }
    return batches;
}

}  // namespace Kestrune
