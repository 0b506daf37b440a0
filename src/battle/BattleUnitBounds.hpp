// The corners of a unit's footprint in the world; all zero for a unit without a bounds box.
#pragma once
#include "config/Names.hpp"
#include "engine/core/Math.hpp"

namespace Kestrune::BattleCore {

struct BattleUnitBounds {
    Vector3 p1{0};  // left, near
    Vector3 p2{0};  // left, far
    Vector3 p3{0};  // right, near
    Vector3 p4{0};  // right, far
};

}  // namespace Kestrune::BattleCore
