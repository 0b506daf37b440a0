#include "foundation/helpers/TransformExtension.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

void TransformExtension::ResetTransform(Transform& self, bool worldSpace) { /* NOT BUILT YET */
    throw std::logic_error("TransformExtension::ResetTransform");
}
void TransformExtension::ClampPosition(Transform& self, Vector2 min, Vector2 max) { /* NOT BUILT YET */
    throw std::logic_error("TransformExtension::ClampPosition");
}
void TransformExtension::ClampLocalPosition(Transform& self, Vector2 min, Vector2 max) { /* NOT BUILT YET */
    throw std::logic_error("TransformExtension::ClampLocalPosition");
}
void TransformExtension::HasChanged(Transform& self, const std::function<void(Transform&)>& changed) { /* NOT BUILT YET */
    throw std::logic_error("TransformExtension::HasChanged");
}
void TransformExtension::HasChangedInChildren(Transform& self, const std::function<void(Transform&)>& changed) { /* NOT BUILT YET */
    throw std::logic_error("TransformExtension::HasChangedInChildren");
}
void TransformExtension::HasChangedInParent(Transform& self, const std::function<void(Transform&)>& changed) { /* NOT BUILT YET */
    throw std::logic_error("TransformExtension::HasChangedInParent");
}
void TransformExtension::LookAt2D(Transform& self, Vector2 target, Vector3 axis, float angle) { /* NOT BUILT YET */
    throw std::logic_error("TransformExtension::LookAt2D");
}
Transform* TransformExtension::FindInChildren(const Transform& self, std::string_view name) { /* NOT BUILT YET */
    throw std::logic_error("TransformExtension::FindInChildren");
}
float TransformExtension::Distance(const Transform& self, const Transform& other, bool localPosition) { /* NOT BUILT YET */
    throw std::logic_error("TransformExtension::Distance");
}
float TransformExtension::DistanceXY(const Transform& self, const Transform& other, bool localPosition) { /* NOT BUILT YET */
    throw std::logic_error("TransformExtension::DistanceXY");
}
float TransformExtension::DistanceXZ(const Transform& self, const Transform& other, bool localPosition) { /* NOT BUILT YET */
    throw std::logic_error("TransformExtension::DistanceXZ");
}

}  // namespace Kestrune::BattleCore
