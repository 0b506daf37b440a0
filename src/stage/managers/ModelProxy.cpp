#include "stage/managers/ModelProxy.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

ModelProxy& ModelProxy::Inst() { /* NOT BUILT YET */
    throw std::logic_error("ModelProxy::Inst");
}
const UnitData::EntityLevel* ModelProxy::GetEntityLevel(int32_t id, int32_t level, std::string_view unitName) const { /* NOT BUILT YET */
    throw std::logic_error("ModelProxy::GetEntityLevel");
}
const ShooterBuff* ModelProxy::GetShooterBuff(int32_t id) const { /* NOT BUILT YET */
    throw std::logic_error("ModelProxy::GetShooterBuff");
}
bool ModelProxy::IsMainStage(int32_t stageId) const { /* NOT BUILT YET */
    throw std::logic_error("ModelProxy::IsMainStage");
}
const StageData::WaveTemplate* ModelProxy::GetWaveTemplate(int32_t waveId) const { /* NOT BUILT YET */
    throw std::logic_error("ModelProxy::GetWaveTemplate");
}
void ModelProxy::GetBatchGroups(int32_t groupId, std::vector<const StageData::BatchGroup*>& coll) const { /* NOT BUILT YET */
    throw std::logic_error("ModelProxy::GetBatchGroups");
}
void ModelProxy::GetLandBatchTriggers(int32_t ownerStageId, std::vector<const StageData::LandBatchTrigger*>& coll) const { /* NOT BUILT YET */
    throw std::logic_error("ModelProxy::GetLandBatchTriggers");
}
const StageData::Template* ModelProxy::NextStageTemplate(int32_t stageId) const { /* NOT BUILT YET */
    throw std::logic_error("ModelProxy::NextStageTemplate");
}
const StageData::Batch* ModelProxy::GetBatchTemplate(int32_t factoryId) const { /* NOT BUILT YET */
    throw std::logic_error("ModelProxy::GetBatchTemplate");
}
const StageData::LandBatchTemplate* ModelProxy::GetLandBatchTemplate(int32_t factoryId) const { /* NOT BUILT YET */
    throw std::logic_error("ModelProxy::GetLandBatchTemplate");
}
std::vector<BatchTriggerWeight> ModelProxy::TrimLandBathTriggerWeight(int32_t ownerStageId, std::string_view mapTileName,
                                                                      std::span<const BatchTriggerWeight> weights) const { /* NOT BUILT YET */
    throw std::logic_error("ModelProxy::TrimLandBathTriggerWeight");
}
void ModelProxy::GetLandBatchTriggers(int32_t ownerStageId, std::string_view mapTileName, int32_t weightGroup,
                                      std::vector<const StageData::LandBatchTrigger*>& coll) const { /* NOT BUILT YET */
    throw std::logic_error("ModelProxy::GetLandBatchTriggers");
}

}  // namespace Kestrune
