/*
 * Draws values from a range and stores it in JSON as a Vector2, with min as x and max as y.
 */
#include "battle/patterns/EmitterParams.hpp"

#include "engine/core/Random.hpp"

namespace Kestrune::BattleCore {

float EmitterParams::RangeFloat::Draw() const { return Random::Range(min, max); }

bool FromJson(EmitterParams::RangeFloat& to, const JsonValue& from) {
    Vector2 ends;
    // A failed read leaves the target range as it was.
    if (!Engine::FromJson(ends, from)) return false;
    to = {ends.x, ends.y};
    return true;
}

JsonValue ToJson(const EmitterParams::RangeFloat& from) { return Engine::ToJson(Vector2(from.min, from.max)); }

}  // namespace Kestrune::BattleCore
