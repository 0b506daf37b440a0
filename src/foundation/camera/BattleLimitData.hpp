// What the stage's camera can show on its whole way to the left and right: the corners of that area in the battle's plane,
// and the planes that close it in, a little widened. Worked out once a stage, and again when the screen's shape changes.
#pragma once
#include <array>
#include <optional>

#include "config/Names.hpp"
#include "engine/graphics/Camera.hpp"

namespace Kestrune::BattleCore {

class BattleLimitData {
public:
    void CalcData(const Camera& cam, const Plane& battlePlane, float limitX);  // limitX: how far the camera goes to a side
    bool IsPointInFrustum(Vector3 point) const;                                // false before CalcData

    std::array<Vector3, 2> camLimitPositions{};
    std::array<Vector3, 4> cornersInBattlePlane{};  // upper left, upper right, lower right, lower left
    std::array<Vector3, 4> cornersOfCamFarClipPlane{};
    std::optional<FrustumPlanes> frustumPlanes;
};

}  // namespace Kestrune::BattleCore
