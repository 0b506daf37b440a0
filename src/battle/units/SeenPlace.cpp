#include "battle/units/SeenPlace.hpp"

#include "battle/units/BattleUnit.hpp"

namespace Kestrune::Obj {

Vector3 SeenPlace::InPlane(const BattleUnit& unit, const Transform& of) const {
    if (std::exchange(isPositionDirty, false)) position = unit.CalcPosInBattlePlane(of.position());
    return position;
}

Vector3 SeenPlace::InPlaneLocal(const BattleUnit& unit, const Transform& of) const {
    if (std::exchange(isLocalPositionDirty, false)) localPosition = of.PointToLocal(InPlane(unit, of));
    return localPosition;
}

bool SeenPlace::IsInFrustum(const BattleUnit& unit, const Transform& of) const {
    if (std::exchange(isInFrustumDirty, false)) isInFrustum = unit.battleManager->IsInBattleFrustum(of.position());
    return isInFrustum;
}

}  // namespace Kestrune::Obj
