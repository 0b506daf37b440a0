/*
 * Answers the questions of battle and stage about units, buffs, waves and batches by passing each
 * call on to one of two config tables that DataManager holds. Units and buffs come from the unit
 * table, all the rest from the stage table. Nothing is cached or checked here: the tables are
 * looked up anew at each call, and what a table answers is returned as it is.
 */
#include "stage/managers/ModelProxy.hpp"

#include "config/DataManager.hpp"
#include "config/tables/BattleUnitConfig.hpp"
#include "config/tables/StageConfig.hpp"

namespace Kestrune {

namespace {

// The pointer is followed unchecked, here and in Units, so DataManager must have both tables
// before the first question is asked.
const StageConfig& Stages() { return *DataManager::Instance().stageConfig; }
const BattleUnitConfig& Units() { return *DataManager::Instance().unitConfig; }

}  // namespace

ModelProxy& ModelProxy::Inst() {
    // Made at the first call and never deleted, so no destructor runs at exit and code that still
    // asks then finds a living object.
    static ModelProxy& instance = *new ModelProxy;
    return instance;
}

const UnitData::EntityLevel* ModelProxy::GetEntityLevel(int32_t id, int32_t level, std::string_view unitName) const {
    return Units().GetEntityLevel(id, level, unitName);
}
const ShooterBuff* ModelProxy::GetShooterBuff(int32_t id) const { return Units().GetShooterBuff(id); }

bool ModelProxy::IsMainStage(int32_t stageId) const { return Stages().IsMainStage(stageId); }
const StageData::WaveTemplate* ModelProxy::GetWaveTemplate(int32_t waveId) const { return Stages().GetWaveTemplate(waveId); }
void ModelProxy::GetBatchGroups(int32_t groupId, std::vector<const StageData::BatchGroup*>& coll) const { Stages().GetBatchGroups(groupId, coll); }

void ModelProxy::GetLandBatchTriggers(int32_t ownerStageId, std::vector<const StageData::LandBatchTrigger*>& coll) const {
    Stages().GetLandBatchTriggers(ownerStageId, coll);
}

const StageData::Template* ModelProxy::NextStageTemplate(int32_t stageId) const { return Stages().NextStageTemplate(stageId); }
const StageData::Batch* ModelProxy::GetBatchTemplate(int32_t factoryId) const { return Stages().GetBatchTemplate(factoryId); }
const StageData::LandBatchTemplate* ModelProxy::GetLandBatchTemplate(int32_t factoryId) const { return Stages().GetLandBatchTemplate(factoryId); }

std::vector<BatchTriggerWeight> ModelProxy::TrimLandBathTriggerWeight(int32_t ownerStageId, std::string_view mapTileName,
                                                                      std::span<const BatchTriggerWeight> weights) const {
    return Stages().TrimLandBathTriggerWeight(ownerStageId, mapTileName, weights);
}

void ModelProxy::GetLandBatchTriggers(int32_t ownerStageId, std::string_view mapTileName, int32_t weightGroup,
                                      std::vector<const StageData::LandBatchTrigger*>& coll) const {
    Stages().GetLandBatchTriggers(ownerStageId, mapTileName, weightGroup, coll);
}

}  // namespace Kestrune
