// The stage tables as the ground spawner sees them.
#pragma once
#include <cstdint>
#include <span>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "config/tables/StageData.hpp"

namespace Kestrune {

// An interface of const queries, so the spawner can't change the tables through it, and another
// source of data can stand in for them.
class IModelProxy {
public:
    virtual ~IModelProxy() = default;
    // The templates come back as pointers to const data, which the caller reads but doesn't own.
    virtual const StageData::Template* NextStageTemplate(int32_t stageId) const = 0;
    virtual const StageData::Batch* GetBatchTemplate(int32_t factoryId) const = 0;
    virtual const StageData::LandBatchTemplate* GetLandBatchTemplate(int32_t factoryId) const = 0;
    // The weights passed in stay as they are; the result is a list of its own.
    virtual std::vector<BatchTriggerWeight> TrimLandBathTriggerWeight(int32_t ownerStageId, std::string_view mapTileName,
                                                                      std::span<const BatchTriggerWeight> weights) const = 0;
    // Hands its triggers back through coll, as pointers and not as copies.
    virtual void GetLandBatchTriggers(int32_t ownerStageId, std::string_view mapTileName, int32_t weightGroup,
                                      std::vector<const StageData::LandBatchTrigger*>& coll) const = 0;
};

}  // namespace Kestrune
