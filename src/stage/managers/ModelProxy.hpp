// The unit and stage tables for the battle.
#pragma once
#include "battle/IBattleModelProxy.hpp"
#include "engine/core/Ref.hpp"
#include "stage/managers/IModelProxy.hpp"

namespace Kestrune {

// One object stands behind both interfaces, so battle and stage read the same tables. The methods
// marked override answer through an interface; those without it are called on ModelProxy itself.
class ModelProxy : public Tracked, public IBattleModelProxy, public IModelProxy {
public:
    static ModelProxy& Inst();

    const UnitData::EntityLevel* GetEntityLevel(int32_t id, int32_t level, std::string_view unitName) const override;
    const ShooterBuff* GetShooterBuff(int32_t id) const override;

    bool IsMainStage(int32_t stageId) const;
    const StageData::WaveTemplate* GetWaveTemplate(int32_t waveId) const;
    void GetBatchGroups(int32_t groupId, std::vector<const StageData::BatchGroup*>& coll) const;
    // Asks by stage alone. The overload further down narrows the choice by map tile and weight
    // group, and is the one an interface offers.
    void GetLandBatchTriggers(int32_t ownerStageId, std::vector<const StageData::LandBatchTrigger*>& coll) const;

    const StageData::Template* NextStageTemplate(int32_t stageId) const override;
    const StageData::Batch* GetBatchTemplate(int32_t factoryId) const override;
    const StageData::LandBatchTemplate* GetLandBatchTemplate(int32_t factoryId) const override;
    // The weights come in as a read-only span and the result is a new vector, so the caller's own
    // list stays as it was.
    std::vector<BatchTriggerWeight> TrimLandBathTriggerWeight(int32_t ownerStageId, std::string_view mapTileName,
                                                              std::span<const BatchTriggerWeight> weights) const override;
    void GetLandBatchTriggers(int32_t ownerStageId, std::string_view mapTileName, int32_t weightGroup,
                              std::vector<const StageData::LandBatchTrigger*>& coll) const override;
};

}  // namespace Kestrune
