// The battle happens in a flat plane, whatever height its models are drawn at. This finds the place in that plane at which the
// player sees a point.
#pragma once
#include "config/Names.hpp"
#include "engine/graphics/Camera.hpp"

namespace Kestrune::BattleCore {

class BattleUtil {
public:
    // Where the ray from the camera through the point meets the plane; the point itself if it doesn't meet it. A ray needs no
    // matrix, and this is called thousands of times a frame.
    static Vector3 CalcPosInPlane(Vector3 cameraPosition, const Plane& inPlane, Vector3 worldPos) {
        const Vector3 way = worldPos - cameraPosition;
        const float towards = glm::dot(inPlane.normal, way);
        const float share = towards != 0 ? -inPlane.DistanceTo(cameraPosition) / towards : -1;
        return share > 0 ? cameraPosition + way * share : worldPos;
    }
    static Vector3 CalcPosInPlane(const Camera& camera, const Plane& inPlane, Vector3 worldPos) {
        return CalcPosInPlane(camera.transform().position(), inPlane, worldPos);
    }
};

}  // namespace Kestrune::BattleCore
