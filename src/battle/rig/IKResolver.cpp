#include "battle/rig/IKResolver.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Brenvale::CCDIK {

COMPONENT(IKResolver, Engine::Component)

void IKResolver::Init() { /* NOT BUILT YET */
    throw std::logic_error("IKResolver::Init");
}
void IKResolver::ResolveIK() { /* NOT BUILT YET */
    throw std::logic_error("IKResolver::ResolveIK");
}
Engine::Vector3 IKResolver::GetPositionRootSpace(const Engine::Transform& current) const { /* NOT BUILT YET */
    throw std::logic_error("IKResolver::GetPositionRootSpace");
}
void IKResolver::SetPositionRootSpace(Engine::Transform& current, Engine::Vector3 position) const { /* NOT BUILT YET */
    throw std::logic_error("IKResolver::SetPositionRootSpace");
}
Engine::Quaternion IKResolver::GetRotationRootSpace(const Engine::Transform& current) const { /* NOT BUILT YET */
    throw std::logic_error("IKResolver::GetRotationRootSpace");
}
void IKResolver::SetRotationRootSpace(Engine::Transform& current, Engine::Quaternion rotation) const { /* NOT BUILT YET */
    throw std::logic_error("IKResolver::SetRotationRootSpace");
}
void IKResolver::TurnRoot() const { /* NOT BUILT YET */
    throw std::logic_error("IKResolver::TurnRoot");
}
void IKResolver::Reach(Engine::Vector3 targetPosition) { /* NOT BUILT YET */
    throw std::logic_error("IKResolver::Reach");
}
void IKResolver::BendToPole() { /* NOT BUILT YET */
    throw std::logic_error("IKResolver::BendToPole");
}
void IKResolver::Apply() { /* NOT BUILT YET */
    throw std::logic_error("IKResolver::Apply");
}

}  // namespace Brenvale::CCDIK
