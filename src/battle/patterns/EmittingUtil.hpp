// The angles of patterns: in degrees, 0 ahead (+z, or +y for patterns that stand upright), growing to the left.
#pragma once
#include <cstdint>
#include <string_view>

#include "battle/Names.hpp"
#include "engine/core/Enum.hpp"
#include "engine/core/Math.hpp"

namespace Kestrune::BattleCore {

class EmittingUtil {
public:
    MEMBER_ENUM(AXIS, X_AND_Y, X_AND_Z)
    MEMBER_ENUM(TIME, DELTA_TIME, UNSCALED_DELTA_TIME, FIXED_DELTA_TIME)

    static float GetAngleFromTwoPosition(Vector3 fromPos, Vector3 toPos, AXIS axisMove);
    static float GetAngleFromTwoPosition(const Transform* fromTrans, const Transform* toTrans, AXIS axisMove);  // 0 if one is missing
    static float GetZangleFromTwoPosition(Vector3 fromPos, Vector3 toPos);
    static float GetYangleFromTwoPosition(Vector3 fromPos, Vector3 toPos);
    static float GetNormalizedAngle(float angle);  // 0 to 360, both included

    // The fan: way 0 in the middle, odd ways to one side and even ones to the other; places move against the angles.
    static float GetShiftedAngle(int32_t wayIndex, float baseAngle, float betweenAngle);
    static float GetShiftedPos(int32_t wayIndex, float basePos, float betweenPos);

    // An object with a tag: the first, any, or the nearest to selfTrans.
    static Transform* GetTransformFromTagName(std::string_view tagName, bool randomSelect, bool nearestSelect, const Transform* selfTrans);
    static bool IsMobilePlatform() { return true; }
};

}  // namespace Kestrune::BattleCore
