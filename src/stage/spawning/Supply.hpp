// Waves that are a break: a supply ship's cards or the shop, and no fight.
#pragma once
#include "config/tables/StageData.hpp"

namespace Kestrune {

inline bool IsSupply(const StageData::WaveTemplate* wave) { return wave && wave->waveType >= StageData::WaveType::Surprise; }

}  // namespace Kestrune
