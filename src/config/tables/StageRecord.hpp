// What a player has reached in one stage.
#pragma once
#include <cstdint>

#include "config/Names.hpp"
#include "config/tables/StageData.hpp"

namespace Kestrune::Data {

struct StageRecord {
    int32_t stageID = 0;
    bool isFinished = false;
    float enemyDestroyedHighest = 0;
    float damagedLowest = 0;
    int32_t waveHighest = 0;
    bool allPeopleRescued = false;
    int32_t topStarRating = 0;
    bool isSettled = false;

    int32_t GetId() const { return stageID; }
    // Worked out from stageID on each call, so it has no entry in FIELDS.
    LevelMode levelMode() const;
    // Compares every field, the floats exactly, so two records differ as soon as one value does.
    bool operator==(const StageRecord&) const = default;
    FIELDS(stageID, isFinished, enemyDestroyedHighest, damagedLowest, waveHighest, allPeopleRescued, topStarRating, isSettled)
};

}  // namespace Kestrune::Data
