#include "foundation/framework/TransformExtension.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Tillgrove::Common {

void TransformExtension::ToFull(RectTransform& transform) { /* NOT BUILT YET */
    throw std::logic_error("TransformExtension::ToFull");
}
Vector2 TransformExtension::CalcScrollPostion(const ScrollRect& scrollRect) { /* NOT BUILT YET */
    throw std::logic_error("TransformExtension::CalcScrollPostion");
}

}  // namespace Tillgrove::Common
