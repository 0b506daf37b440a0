#include "battle/patterns/EmittingUtil.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

float EmittingUtil::GetAngleFromTwoPosition(Vector3 fromPos, Vector3 toPos, AXIS axisMove) { /* NOT BUILT YET */
    throw std::logic_error("EmittingUtil::GetAngleFromTwoPosition");
}
float EmittingUtil::GetAngleFromTwoPosition(const Transform* fromTrans, const Transform* toTrans, AXIS axisMove) { /* NOT BUILT YET */
    throw std::logic_error("EmittingUtil::GetAngleFromTwoPosition");
}
float EmittingUtil::GetZangleFromTwoPosition(Vector3 fromPos, Vector3 toPos) { /* NOT BUILT YET */
    throw std::logic_error("EmittingUtil::GetZangleFromTwoPosition");
}
float EmittingUtil::GetYangleFromTwoPosition(Vector3 fromPos, Vector3 toPos) { /* NOT BUILT YET */
    throw std::logic_error("EmittingUtil::GetYangleFromTwoPosition");
}
float EmittingUtil::GetNormalizedAngle(float angle) { /* NOT BUILT YET */
    throw std::logic_error("EmittingUtil::GetNormalizedAngle");
}
float EmittingUtil::GetShiftedAngle(int32_t wayIndex, float baseAngle, float betweenAngle) { /* NOT BUILT YET */
    throw std::logic_error("EmittingUtil::GetShiftedAngle");
}
float EmittingUtil::GetShiftedPos(int32_t wayIndex, float basePos, float betweenPos) { /* NOT BUILT YET */
    throw std::logic_error("EmittingUtil::GetShiftedPos");
}
Transform* EmittingUtil::GetTransformFromTagName(std::string_view tagName, bool randomSelect, bool nearestSelect, const Transform* selfTrans) { /* NOT BUILT YET */
    throw std::logic_error("EmittingUtil::GetTransformFromTagName");
}

}  // namespace Kestrune::BattleCore
