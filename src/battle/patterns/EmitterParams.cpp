#include "battle/patterns/EmitterParams.hpp"

#include "engine/core/Random.hpp"

namespace Kestrune::BattleCore {

float EmitterParams::RangeFloat::Draw() const { return Random::Range(min, max); }

}  // namespace Kestrune::BattleCore
