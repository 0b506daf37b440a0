/*
 * Loads the tables of stages, waves, batches, AI and rewards, and answers lookups on them. Rows
 * refer to each other by id, and such an id is resolved only when someone asks, so a wave that a
 * stage names but no table holds shows up as an exception at that point. The lookups hand out
 * pointers into the loaded tables, which should not be kept across another load. Stage order is
 * used in two ways: by position in stageDic, and by the prevID links.
 */
#include "config/tables/StageConfig.hpp"

#include <algorithm>

#include "config/Exceptions.hpp"
#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"

namespace Kestrune::Data {

namespace {

constexpr std::string_view doubleStage = "Duplicated id, stageId={0}";
constexpr std::string_view doubleBatch = "Duplicated id, batchId={0}";

// Never returns null: a missing row throws with the id put into the message, so callers may use
// the result unchecked.
template <class Row>
const Row* FindOrThrow(const OrderedMap<int32_t, Row>& map, int32_t id, std::string_view message) {
    if (const Row* row = map.Find(id)) return row;
    throw UndefinedException(Format(message, id));
}

}  // namespace

void StageConfig::StageFromJson(const TableText& stageJson, const TableText& infStageJson) {
    stageDic.Clear();
    dailyStageDic.Clear();
    // One table feeds two maps, so the rows are sorted and checked for duplicates here and not by
    // ReadRowsById.
    for (StageData::Template& row : ReadRows<StageData::Template>(stageJson)) {
        const int32_t id = row.id;
        // Ids from 30000 to 90000 are left out, both ends included: 29999 goes to stageDic, 30000
        // and 90000 are skipped, and 90001 goes to dailyStageDic.
        if (id >= 30000 && id <= 90000) continue;
        OrderedMap<int32_t, StageData::Template>& stages = id < 30000 ? stageDic : dailyStageDic;
        if (stages.Contains(id)) KRConfig::Detail::ThrowDuplicatedId(stageJson, doubleStage, id);
        stages.Add(id, std::move(row));
    }
    ReadRowsById(infiniteStageDic, infStageJson, &StageData::InfiniteTemplate::id, doubleStage);
}

// The waves are spread over several texts that fill one map, so it is cleared once up front and an
// id must be unique across all of them. Empty texts are passed over.
void StageConfig::StageWaveFromJson(std::span<const TableText> waveJson) {
    waveDic.Clear();
    for (const TableText& text : waveJson)
        if (!text.text.empty()) AddRowsById(waveDic, text, &StageData::WaveTemplate::id, "Duplicated id, waveId={0}");
}

void StageConfig::BatchFromJson(const TableText& batchGroupJson, const TableText& batchJson, const TableText& landBatchTriggerJson, const TableText& landBatchJson) {
    batchGroups = ReadRows<StageData::BatchGroup>(batchGroupJson);
    ReadRowsById(batchDic, batchJson, &StageData::Batch::id, doubleBatch);
    landBatchTriggers = ReadRows<StageData::LandBatchTrigger>(landBatchTriggerJson);
    ReadRowsById(landBatchDic, landBatchJson, &StageData::LandBatchTemplate::id, doubleBatch);
}

void StageConfig::BattleAIFromJson(const TableText& aiJson) { ReadRowsById(battleAIDic, aiJson, &BattleAITemplate::id); }

void StageConfig::LvAndRewardFromJson(const TableText& stageLvJson, const TableText& stageRewardJson, const TableText& infiniteRewardJson) {
    stageLevels = ReadRows<StageData::LevelTemplate>(stageLvJson);
    ReadRowsById(stageRewardDic, stageRewardJson, &StageData::StageRewardsTemplate::id, "Duplicated id, stageRewardId={0}");
    ReadRowsById(infiniteRewardDic, infiniteRewardJson, &StageData::InfiniteRewardsTemplate::id, "Duplicated id, infiniteRewardsArray={0}");
}

const StageData::Template* StageConfig::GetStageTemplate(int32_t stageId) const { return FindOrThrow(stageDic, stageId, "Not found StageTemplate definition, stageId={0}."); }
const StageData::Template* StageConfig::GetDailyStageTemplate(int32_t stageId) const {
    return FindOrThrow(dailyStageDic, stageId, "Not found StageTemplate definition, stageId={0}.");
}
const StageData::InfiniteTemplate* StageConfig::GetInfiniteStageTemplate(int32_t stageId) const {
    return FindOrThrow(infiniteStageDic, stageId, "Not found InfiniteStageTemplate definition, stageId={0}.");
}
const StageData::WaveTemplate* StageConfig::GetWaveTemplate(int32_t waveId) const { return FindOrThrow(waveDic, waveId, "Not found WaveTemplate definition, waveId={0}."); }
const StageData::Batch* StageConfig::GetBatchTemplate(int32_t factoryId) const { return FindOrThrow(batchDic, factoryId, "Not found BatchTemplate definition, factoryId={0}."); }
const StageData::LandBatchTemplate* StageConfig::GetLandBatchTemplate(int32_t factoryId) const {
    return FindOrThrow(landBatchDic, factoryId, "Not found LandBatchTemplate definition, factoryId={0}.");
}

// Gives the zero-based position of the wave in the stage's list, or -1 if the stage doesn't use
// it; an unknown stage throws instead. Daily stages aren't searched.
int32_t StageConfig::GetWaveIndexById(int32_t stageId, int32_t waveId) const {
    const StageData::Template* stage = stageDic.Find(stageId);
    if (!stage) throw UndefinedException(Format("Not found wave index, stageId={0}, waveId={1}.", stageId, waveId));
    const auto found = std::find(stage->waveId.begin(), stage->waveId.end(), waveId);
    return found == stage->waveId.end() ? -1 : int32_t(found - stage->waveId.begin());
}

const StageData::LevelTemplate* StageConfig::GetStageLevelTemplate(int32_t level) const {
    // Level rows carry ids offset by 1000: level 5 is the row with id 1005.
    return FindBy(stageLevels, &StageData::LevelTemplate::id, level + 1000);
}

// Several rows may share a group id. Matches are appended in table order, and coll keeps what it
// held before.
void StageConfig::GetBatchGroups(int32_t groupId, std::vector<const StageData::BatchGroup*>& coll) const {
    for (const StageData::BatchGroup& group : batchGroups)
        if (group.id == groupId) coll.push_back(&group);
}

void StageConfig::GetLandBatchTriggers(int32_t ownerStageId, std::string_view mapTileName, int32_t weightGroup,
                                       std::vector<const StageData::LandBatchTrigger*>& coll) const {
    for (const StageData::LandBatchTrigger& trigger : landBatchTriggers)
        if (trigger.ownerStage == ownerStageId && trigger.mapTile == mapTileName && trigger.weightGroup == weightGroup) coll.push_back(&trigger);
}

void StageConfig::GetLandBatchTriggers(int32_t ownerStageId, std::vector<const StageData::LandBatchTrigger*>& coll) const {
    for (const StageData::LandBatchTrigger& trigger : landBatchTriggers)
        if (trigger.ownerStage == ownerStageId) coll.push_back(&trigger);
}

// Keeps the weights whose group has at least one trigger for this stage and map tile, in their old
// order. A group drawn from the result therefore has something to offer in GetLandBatchTriggers
// with the same stage and tile.
std::vector<BatchTriggerWeight> StageConfig::TrimLandBathTriggerWeight(int32_t ownerStageId, std::string_view mapTileName,
                                                                       std::span<const BatchTriggerWeight> weights) const {
    std::vector<BatchTriggerWeight> trimmed;
    std::copy_if(weights.begin(), weights.end(), std::back_inserter(trimmed), [&](const BatchTriggerWeight& entry) {
        return std::any_of(landBatchTriggers.begin(), landBatchTriggers.end(), [&](const StageData::LandBatchTrigger& trigger) {
            return trigger.ownerStage == ownerStageId && trigger.weightGroup == entry.group && trigger.mapTile == mapTileName;
        });
    });
    return trimmed;
}

namespace {

// A template because a segment and a stage share the map fields but name their wave lists
// differently; the list is passed separately for that reason.
template <class Place>
MapSettings MakeMapSettings(const StageConfig& config, const Place& place, const std::vector<int32_t>& waves) {
    MapSettings settings{place.mapSceneName, place.useBossSpecialTile, place.isNeedResetCameraCulling, place.weather, {}};
    std::vector<std::string>& list = settings.envResList;
    for (const int32_t id : waves) {
        const StageData::WaveTemplate* wave = config.GetWaveTemplate(id);
        // Waves often share an environment, so each resource is listed once, in order of first
        // use.
        if (wave->hasEnv() && !Contains(list, wave->envRes)) list.push_back(wave->envRes);
    }
    return settings;
}

}  // namespace

MapSettings StageConfig::ToMapSettings(const StageData::Segment& segment) const { return MakeMapSettings(*this, segment, segment.waveIds); }
MapSettings StageConfig::ToMapSettings(const StageData::Template& stageTmpl) const { return MakeMapSettings(*this, stageTmpl, stageTmpl.waveId); }

int32_t StageConfig::GetFirstStageId() const { return GetStageIdByIndex(1); }

// Follows the prevID links, not the map order, and returns the first stage that names stageId as
// its predecessor. Without the check for ids above 0, passing 0 would match a stage whose prevID
// is 0.
const StageData::Template* StageConfig::NextStageTemplate(int32_t stageId) const {
    if (stageId > 0)
        for (const auto& [id, stage] : stageDic)
            if (stage.prevID == stageId) return &stage;
    return nullptr;
}

// Counts from 0, so the third stage gives 2, while GetStageIdByIndex counts from 1: add one before
// passing the result there. With no stages loaded it is -1.
int32_t StageConfig::StageTemplateIndexOf(int32_t stageId) const {
    int32_t index = -1;
    for (const auto& [id, stage] : stageDic) {
        ++index;
        if (id == stageId) break;
    }
    return index;
}

// Counts index down once per stage: 3 becomes 2, 1, then 0 at the third stage, whose id is
// returned. An index of 0 or one beyond the last stage never lands on 0 and gives -1.
int32_t StageConfig::GetStageIdByIndex(int32_t index) const {
    for (const auto& [id, stage] : stageDic)
        if (--index == 0) return id;
    return -1;
}

}  // namespace Kestrune::Data
