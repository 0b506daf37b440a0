#include "foundation/camera/CameraExtensions.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Common {

Vector2 CameraExtensions::GetFrustumSize(const Camera& cam, float distance) { /* NOT BUILT YET */
    throw std::logic_error("CameraExtensions::GetFrustumSize");
}
std::array<Vector3, 4> CameraExtensions::GetFOVCorners(const Camera& cam, float distance) { /* NOT BUILT YET */
    throw std::logic_error("CameraExtensions::GetFOVCorners");
}
Vector3 CameraExtensions::WorldToViewportPoint(const Camera& cam, Vector3 wpos, Vector3 camPos) { /* NOT BUILT YET */
    throw std::logic_error("CameraExtensions::WorldToViewportPoint");
}
Vector3 CameraExtensions::ViewportToPlanePoint(const Camera& cam, Vector2 vpos, Vector3 camPos, const Plane& inPlane) { /* NOT BUILT YET */
    throw std::logic_error("CameraExtensions::ViewportToPlanePoint");
}

}  // namespace Kestrune::Common
