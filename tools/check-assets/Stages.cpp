// Stages and their waves: every chain unbroken, every wave with somebody in it, and an end.
#include "Checks.hpp"
#include "Values.hpp"

namespace Check {

namespace {

constexpr int32_t firstStage = 10001;

// From every stage the way back leads to one that is open from the start.
bool LeadsToAStart(const Tables& t, const StageData::Template& stage) {
    const StageData::Template* at = &stage;
    for (size_t steps = 0; at && steps <= t.stages.size(); ++steps) {
        if (at->prevID == 0) return true;
        at = t.stages.Find(at->prevID);
    }
    return false;
}

template <class Row>
void CheckWaveIds(const Tables& t, const Table<Row>& table, const typename Table<Row>::Entry& row, const std::vector<int32_t>& waves) {
    table.Expect(!waves.empty(), row, "there are no waves");
    for (const int32_t id : waves) table.Expect(t.FindWave(id), row, "there is no wave {0}", id);
}

template <class Row>
void CheckDropLimits(const Tables& t, const Table<Row>& table, const typename Table<Row>::Entry& row) {
    for (const DropsumeConf& limit : row.dropsume)
        table.Expect(t.drops.Find(limit.dropId) || t.dropGroups.Find(limit.dropId), row, "dropsume: there is no drop {0}", limit.dropId);
}

bool IsMusic(const Tables& t, int32_t id) {
    const SoundTemplate* sound = t.sounds.Find(id);
    return sound && sound->type == SoundTemplate::Music;
}

void CheckMainStages(const Tables& t) {
    t.stages.ExpectOfAll(t.stages.Find(firstStage), "there is no stage {0}", firstStage);
    for (const auto& stage : t.stages) {
        t.stages.Expect(LeadsToAStart(t, stage), stage, "nobody can reach it: prevID {0}", stage.prevID);
        t.stages.Expect(!stage.IsHiddenStage() || t.stages.Find(stage.settledID), stage, "settledID: no stage {0} reveals it", stage.settledID);
        t.stages.Expect(HasItemOfType(t, stage.runConsume.itemType), stage, "its price can't be paid");
        t.stages.Expect(t.decks.Find(stage.skillPool), stage, "there is no deck {0}", stage.skillPool);
        t.stages.Expect(IsMusic(t, stage.backgroundMusicID), stage, "{0} is no music", stage.backgroundMusicID);
        t.stages.Expect(size_t(stage.unlockPlayerLevel) <= t.playerLevels.size(), stage, "no player reaches level {0}", stage.unlockPlayerLevel);
        CheckWaveIds(t, t.stages, stage, stage.waveId);
        CheckDropLimits(t, t.stages, stage);
        for (const int32_t group : stage.sweepReward) t.stages.Expect(t.dropGroups.Find(group), stage, "sweepReward: there is no drop group {0}", group);
    }
}

void CheckInfiniteStages(const Tables& t) {
    for (const auto& stage : t.infiniteStages) {
        t.infiniteStages.Expect(IsMusic(t, stage.backgroundMusicID), stage, "{0} is no music", stage.backgroundMusicID);
        t.infiniteStages.Expect(t.infiniteDecks.Find(stage.skillPool), stage, "there is no deck {0}", stage.skillPool);
        t.infiniteStages.Expect(t.equipmentPools.Find(stage.equipPool), stage, "there is no equipment pool {0}", stage.equipPool);
        t.infiniteStages.Expect(t.equipmentUpgradePools.Find(stage.equipUpdPool), stage, "there is no upgrade pool {0}", stage.equipUpdPool);
        const bool loops =
            std::any_of(stage.segments.begin(), stage.segments.end(), [](const StageData::Segment& segment) { return segment.type == StageData::SegmentType::Loop; });
        t.infiniteStages.Expect(loops, stage, "without a segment that loops it would end");
        for (const StageData::Segment& segment : stage.segments) CheckWaveIds(t, t.infiniteStages, stage, segment.waveIds);
        CheckDropLimits(t, t.infiniteStages, stage);
    }
}

// --- Waves ---------------------------------------------------------------------------------------

bool Brings(const Tables& t, const StageData::BatchTrigger& trigger) {
    const auto isBatch = [&t](int32_t id) { return t.batches.Find(id) != nullptr; };
    if (trigger.groupID > 0) return t.batchGroups.Find(trigger.groupID);
    return !trigger.batchIDs.empty() && std::all_of(trigger.batchIDs.begin(), trigger.batchIDs.end(), isBatch);
}

// In each variant of a wave somebody must count, or the wave never ends; and nobody may come after its end.
void CheckEnd(const Tables& t, const Table<StageData::WaveTemplate>& table, const Table<StageData::WaveTemplate>::Entry& wave) {
    for (const BatchTriggerWeight& weight : wave.batchTriggerWeight) {
        bool counts = false;
        for (const StageData::BatchTrigger& trigger : wave.batchTrigger) {
            if (trigger.weightGroup != weight.group) continue;
            counts |= trigger.groupID > 0;
            for (const int32_t id : trigger.batchIDs) {
                const auto* batch = t.batches.Find(id);
                if (!batch) continue;
                counts |= !batch->notCounted;
                const float last = trigger.time + batch->interval * float(batch->unitCount - 1);
                table.Expect(wave.finishWay != StageData::WaveFinishWay::Countdown || last < wave.duration, wave, "batch {0} still comes when the countdown has ended",
                             id);
            }
        }
        table.Expect(counts, wave, "group {0} has nobody who counts, so it can't be cleared", weight.group);
    }
}

// A battle passes over a share of HP below 0: whoever is meant to be softer would be as tough as all others.
template <class Row>
void CheckToughness(const Table<Row>& table, const typename Table<Row>::Entry& row, const BattleAttribute& attribute) {
    table.Expect(attribute.hpMAXP >= 0, row, "hpMAXP {0} takes no HP away; a lower level does", attribute.hpMAXP);
}

void CheckWaves(const Tables& t, const Table<StageData::WaveTemplate>& table) {
    using enum StageData::WaveType;
    for (const auto& wave : table) {
        const bool isPause = wave.waveType == Store || wave.waveType == Surprise || wave.waveType == SurprisePlus;
        table.Expect(isPause || !wave.batchTrigger.empty(), wave, "nobody comes in it, so it can't be cleared");
        table.Expect(wave.finishWay != StageData::WaveFinishWay::Countdown || wave.duration > 0, wave, "it ends by its countdown, which has no duration");
        for (const StageData::BatchTrigger& trigger : wave.batchTrigger) {
            table.Expect(Brings(t, trigger), wave, "the trigger at {0} s brings nobody, or somebody unknown", trigger.time);
            const bool isWeighted = std::any_of(wave.batchTriggerWeight.begin(), wave.batchTriggerWeight.end(),
                                                [&](const BatchTriggerWeight& weight) { return weight.group == trigger.weightGroup; });
            table.Expect(trigger.weightGroup == 0 || isWeighted, wave, "group {0} has no weight", trigger.weightGroup);
        }
        const bool isBoss = wave.waveType == Boss || wave.waveType == FinalBoss;
        table.Expect(!isBoss || wave.finishDelay == 0, wave, "in its finishDelay somebody could still shoot down who has beaten the boss");
        CheckEnd(t, table, wave);
        CheckToughness(table, wave, wave.waveAttribute);
        table.Expect(wave.landsDropIds.size() == wave.landsDroptimes.size(), wave, "each ground drop has a number of times, or none has");
        for (const auto* ids : {&wave.waveDropIds, &wave.waveRewardIds, &wave.landsDropIds})
            for (const int32_t id : *ids) table.Expect(t.dropGroups.Find(id), wave, "there is no drop group {0}", id);
    }
}

void CheckBatches(const Tables& t) {
    for (const auto& batch : t.batches) {
        t.batches.Expect(batch.unitCount > 0, batch, "it has no units");
        CheckToughness(t.batches, batch, batch.attribute);
        t.batches.Expect(batch.unitAI == 0 || t.ai.Find(batch.unitAI), batch, "there is no behaviour {0}", batch.unitAI);
    }
    for (const auto& group : t.batchGroups) {
        t.batchGroups.Expect(group.weight > 0, group, "without a weight it is never drawn");
        for (const int32_t id : group.batchIDs) t.batchGroups.Expect(t.batches.Find(id), group, "there is no batch {0}", id);
        t.batchGroups.Expect(group.batchTime.empty() || group.batchTime.size() == group.batchIDs.size(), group, "each batch has its time, or none has");
    }
    for (const auto& trigger : t.landTriggers) {
        t.landTriggers.Expect(t.stages.Find(trigger.ownerStage) || t.infiniteStages.Find(trigger.ownerStage), trigger, "there is no stage {0}", trigger.ownerStage);
        for (const int32_t id : trigger.batchIDs) t.landTriggers.Expect(t.landBatches.Find(id), trigger, "there is no ground unit {0}", id);
    }
}

void CheckRewards(const Tables& t) {
    for (const auto& row : t.stageRewards) {
        const auto* stage = t.stages.Find(row.stageId);
        t.stageRewards.Expect(stage && Contains(stage->waveId, row.waveId), row, "stage {0} has no wave {1}", row.stageId, row.waveId);
        for (const ItemRewardConf& reward : row.rewards) t.stageRewards.Expect(IsRealReward(t, reward), row, "a reward is nothing");
    }
    for (const auto& row : t.infiniteRewards)
        for (const ItemRewardConf& reward : row.rewards) t.infiniteRewards.Expect(IsRealReward(t, reward), row, "a reward is nothing");
}

}  // namespace

void CheckStages(const Tables& tables) {
    CheckMainStages(tables);
    CheckInfiniteStages(tables);
    CheckWaves(tables, tables.waves);
    CheckWaves(tables, tables.otherWaves);
    CheckBatches(tables);
    CheckRewards(tables);
}

}  // namespace Check
