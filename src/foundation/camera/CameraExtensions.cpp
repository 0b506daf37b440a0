#include "foundation/camera/CameraExtensions.hpp"

#include <cmath>

namespace Kestrune::Common {

Vector2 CameraExtensions::GetFrustumSize(const Camera& cam, float distance) {
    const float height = 2 * distance * std::tan(glm::radians(cam.fieldOfView / 2));
    return {height * cam.aspect(), height};
}

std::array<Vector3, 4> CameraExtensions::GetFOVCorners(const Camera& cam, float distance) {
    const Transform& place = cam.transform();
    const Vector2 half = GetFrustumSize(cam, distance) * 0.5f;
    const Vector3 middle = place.position() + place.forward() * distance, side = place.right() * half.x, top = place.up() * half.y;
    return {middle - side + top, middle + side + top, middle + side - top, middle - side - top};
}

Vector3 CameraExtensions::WorldToViewportPoint(const Camera& cam, Vector3 wpos, Vector3 camPos) {
    return cam.ViewFrom(camPos).ToViewport(wpos);
}

Vector3 CameraExtensions::ViewportToPlanePoint(const Camera& cam, Vector2 vpos, Vector3 camPos, const Plane& inPlane) {
    return inPlane.Hit({camPos, cam.ViewFrom(camPos).RayThrough(vpos).direction}).value_or(camPos);
}

}  // namespace Kestrune::Common
