// Where something lies in a larger rectangle: texts in their box, children in a layout group.
#pragma once
#include "engine/core/Enum.hpp"
#include "engine/core/Math.hpp"

namespace Engine {

ENUM(Alignment, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight)

// 0 at the left or top, 1 at the right or bottom: the share of the free space that comes before.
inline Vector2 FractionOf(Alignment alignment) { return {float(int(alignment) % 3) / 2, float(int(alignment) / 3) / 2}; }

}  // namespace Engine
