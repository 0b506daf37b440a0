// How much room a grid's rows get in a scroll area: up to two and the beginning of a third, so that the player sees there is more.
#pragma once
#include <algorithm>
#include <cmath>

#include "engine/ui/LayoutGroup.hpp"

namespace Kestrune::UI {

inline float HeightOfRows(const GridLayoutGroup& grid, size_t cells) {
    constexpr float most = 2.2f;
    const float rows = std::clamp(std::ceil(float(cells) / float(grid.columns)), 1.0f, most);
    return rows * (grid.cellSize.y + grid.spacing.y) - grid.spacing.y;
}

}  // namespace Kestrune::UI
