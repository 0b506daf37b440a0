#include "foundation/camera/BattleLimitData.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

void BattleLimitData::CalcData(const Camera& cam, const Plane& battlePlane, float limitX) { /* NOT BUILT YET */
    throw std::logic_error("BattleLimitData::CalcData");
}
bool BattleLimitData::IsPointInFrustum(Vector3 point) const { /* NOT BUILT YET */
    throw std::logic_error("BattleLimitData::IsPointInFrustum");
}

}  // namespace Kestrune::BattleCore
