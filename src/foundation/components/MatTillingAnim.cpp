#include "foundation/components/MatTillingAnim.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Common {

COMPONENT(MatTillingAnim, Component)

void MatTillingAnim::Start() { /* NOT BUILT YET */
    throw std::logic_error("MatTillingAnim::Start");
}
void MatTillingAnim::Update() { /* NOT BUILT YET */
    throw std::logic_error("MatTillingAnim::Update");
}

}  // namespace Kestrune::Common
