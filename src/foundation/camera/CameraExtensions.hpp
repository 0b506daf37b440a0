// What a camera would see from another place, and the measures of its view.
#pragma once
#include <array>

#include "config/Names.hpp"
#include "engine/graphics/Camera.hpp"

namespace Kestrune::Common {

class CameraExtensions {
public:
    static Vector2 GetFrustumSize(const Camera& cam, float distance);
    static std::array<Vector3, 4> GetFOVCorners(const Camera& cam, float distance);  // upper left, upper right, lower right, lower left
    static Vector3 WorldToViewportPoint(const Camera& cam, Vector3 wpos, Vector3 camPos);
    // Where the ray through a viewport point, begun at camPos, meets the plane; camPos itself if it doesn't.
    static Vector3 ViewportToPlanePoint(const Camera& cam, Vector2 vpos, Vector3 camPos, const Plane& inPlane);
};

}  // namespace Kestrune::Common
