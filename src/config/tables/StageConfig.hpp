// The stage tables. Main stages keep the table's order: the first is number 1, and unlocks count in these numbers.
#pragma once
#include <cstdint>
#include <span>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "config/language/TableText.hpp"
#include "config/tables/StageData.hpp"

namespace Kestrune::Data {

class StageConfig {
public:
    void StageFromJson(const TableText& stageJson, const TableText& infStageJson);
    void StageWaveFromJson(std::span<const TableText> waveJson);  // all into one map; empty texts are skipped
    void BatchFromJson(const TableText& batchGroupJson, const TableText& batchJson, const TableText& landBatchTriggerJson, const TableText& landBatchJson);
    void BattleAIFromJson(const TableText& aiJson);
    void LvAndRewardFromJson(const TableText& stageLvJson, const TableText& stageRewardJson, const TableText& infiniteRewardJson);

    // These throw UndefinedException without such a row.
    const StageData::Template* GetStageTemplate(int32_t stageId) const;
    const StageData::Template* GetDailyStageTemplate(int32_t stageId) const;
    const StageData::InfiniteTemplate* GetInfiniteStageTemplate(int32_t stageId) const;
    const StageData::WaveTemplate* GetWaveTemplate(int32_t waveId) const;
    const StageData::Batch* GetBatchTemplate(int32_t factoryId) const;
    const StageData::LandBatchTemplate* GetLandBatchTemplate(int32_t factoryId) const;
    int32_t GetWaveIndexById(int32_t stageId, int32_t waveId) const;  // -1 if the stage lacks the wave

    const BattleAITemplate* GetBattleAITemplate(int32_t aid) const { return battleAIDic.Find(aid); }
    const StageData::StageRewardsTemplate* GetStageRewardTemplate(int32_t id) const { return stageRewardDic.Find(id); }
    const StageData::InfiniteRewardsTemplate* GetInfiniteRewardsTemplate(int32_t id) const { return infiniteRewardDic.Find(id); }
    const StageData::LevelTemplate* GetStageLevelTemplate(int32_t level) const;

    // These append in the table's order.
    void GetBatchGroups(int32_t groupId, std::vector<const StageData::BatchGroup*>& coll) const;
    void GetLandBatchTriggers(int32_t ownerStageId, std::string_view mapTileName, int32_t weightGroup, std::vector<const StageData::LandBatchTrigger*>& coll) const;
    void GetLandBatchTriggers(int32_t ownerStageId, std::vector<const StageData::LandBatchTrigger*>& coll) const;
    // The weights whose group has a trigger on this map tile of the stage.
    std::vector<BatchTriggerWeight> TrimLandBathTriggerWeight(int32_t ownerStageId, std::string_view mapTileName, std::span<const BatchTriggerWeight> weights) const;

    MapSettings ToMapSettings(const StageData::Segment& segment) const;
    MapSettings ToMapSettings(const StageData::Template& stageTmpl) const;

    int32_t GetFirstStageId() const;  // -1 without stages
    const StageData::Template* NextStageTemplate(int32_t stageId) const;
    int32_t StageTemplateIndexOf(int32_t stageId) const;  // from 0; for an unknown stage the last index
    int32_t GetStageIdByIndex(int32_t index) const;       // index from 1; -1 if there is no such stage

    static bool IsMainStage(int32_t stageId) { return stageId >= 1 && stageId <= 29999; }
    static bool IsDailyStage(int32_t stageId) { return stageId >= 90001 && stageId <= 99998; }
    static bool IsInfiniteStage(int32_t stageId) { return stageId >= 80001 && stageId <= 89998; }

    OrderedMap<int32_t, StageData::Template> stageDic;  // the main stages
    OrderedMap<int32_t, StageData::Template> dailyStageDic;
    OrderedMap<int32_t, StageData::InfiniteTemplate> infiniteStageDic;
    OrderedMap<int32_t, StageData::WaveTemplate> waveDic;
    std::vector<StageData::BatchGroup> batchGroups;
    OrderedMap<int32_t, StageData::Batch> batchDic;
    std::vector<StageData::LandBatchTrigger> landBatchTriggers;
    OrderedMap<int32_t, StageData::LandBatchTemplate> landBatchDic;
    OrderedMap<int32_t, BattleAITemplate> battleAIDic;
    std::vector<StageData::LevelTemplate> stageLevels;
    OrderedMap<int32_t, StageData::StageRewardsTemplate> stageRewardDic;
    OrderedMap<int32_t, StageData::InfiniteRewardsTemplate> infiniteRewardDic;
};

}  // namespace Kestrune::Data
