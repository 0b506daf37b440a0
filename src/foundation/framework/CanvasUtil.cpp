#include "foundation/framework/CanvasUtil.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Tillgrove::Common {

void CanvasUtil::SetParentAndAlign(SceneObject& child, SceneObject* parent) { /* NOT BUILT YET */
    throw std::logic_error("CanvasUtil::SetParentAndAlign");
}
SceneObject& CanvasUtil::CreateUIObject(std::string name, SceneObject* parent) { /* NOT BUILT YET */
    throw std::logic_error("CanvasUtil::CreateUIObject");
}

}  // namespace Tillgrove::Common
