#include "foundation/pools/ReusableMono.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Common {

COMPONENT(ReusableMono, Component)

void ReusableMono::SetActive(bool value, const Callback<ReusableMono*>& callback) { /* NOT BUILT YET */
    throw std::logic_error("ReusableMono::SetActive");
}
void ReusableMono::OnRelease() { /* NOT BUILT YET */
    throw std::logic_error("ReusableMono::OnRelease");
}
void ReusableMono::OnRetrieve() { /* NOT BUILT YET */
    throw std::logic_error("ReusableMono::OnRetrieve");
}
void ReusableMono::PlayLegacyAnimation() { /* NOT BUILT YET */
    throw std::logic_error("ReusableMono::PlayLegacyAnimation");
}
void ReusableMono::PlayLegacyAnimation(std::string_view animation) { /* NOT BUILT YET */
    throw std::logic_error("ReusableMono::PlayLegacyAnimation");
}
void ReusableMono::PlayParticle(bool withChildren) { /* NOT BUILT YET */
    throw std::logic_error("ReusableMono::PlayParticle");
}
void ReusableMono::Awake() { /* NOT BUILT YET */
    throw std::logic_error("ReusableMono::Awake");
}
void ReusableMono::InternalSetActive(bool value) { /* NOT BUILT YET */
    throw std::logic_error("ReusableMono::InternalSetActive");
}
void ReusableMono::CommitActive() { /* NOT BUILT YET */
    throw std::logic_error("ReusableMono::CommitActive");
}

}  // namespace Kestrune::Common
