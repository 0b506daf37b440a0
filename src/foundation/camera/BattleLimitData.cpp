#include "foundation/camera/BattleLimitData.hpp"

#include <algorithm>

#include "foundation/camera/CameraExtensions.hpp"

namespace Kestrune::BattleCore {

namespace {

// How far each side's plane is moved outwards.
constexpr std::array<Vector3, 4> margins{{{0.05f, 0, 0}, {-0.05f, 0, 0}, {0, 0, 0.05f}, {0, 0, -0.05f}}};

Vector3 MirroredX(Vector3 point) { return {-point.x, point.y, point.z}; }

}  // namespace

void BattleLimitData::CalcData(const Camera& cam, const Plane& battlePlane, float limitX) {
    const Vector3 camPos = cam.transform().position();
    camLimitPositions = {Vector3(-limitX, camPos.y, camPos.z), Vector3(limitX, camPos.y, camPos.z)};
    const auto& [left, right] = camLimitPositions;

    const Vector3 upperRight = CameraExtensions::ViewportToPlanePoint(cam, {1, 1}, right, battlePlane);
    const Vector3 lowerRight = CameraExtensions::ViewportToPlanePoint(cam, {1, 0}, right, battlePlane);
    cornersInBattlePlane = {MirroredX(upperRight), upperRight, lowerRight, MirroredX(lowerRight)};

    cornersOfCamFarClipPlane = CameraExtensions::GetFOVCorners(cam, cam.farPlane);
    for (size_t i = 0; i < 4; ++i) cornersOfCamFarClipPlane[i] += (i == 0 || i == 3 ? left : right) - camPos;

    frustumPlanes = PlanesOf(cam.ViewFrom(right).worldToClip);
    frustumPlanes->front() = PlanesOf(cam.ViewFrom(left).worldToClip).front();
    for (size_t i = 0; i < margins.size(); ++i) (*frustumPlanes)[i].distance += glm::dot((*frustumPlanes)[i].normal, margins[i]);
}

bool BattleLimitData::IsPointInFrustum(Vector3 point) const {
    return frustumPlanes && std::all_of(frustumPlanes->begin(), frustumPlanes->end(), [point](const Plane& plane) { return plane.DistanceTo(point) > 0; });
}

}  // namespace Kestrune::BattleCore
