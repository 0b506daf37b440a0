// Where the player sees a unit, or a part of one: in the battle's plane, whatever height its model is drawn at. Each answer is
// worked out once and then holds until its owner forgets it, at the end of each of its updates.
#pragma once
#include "battle/Names.hpp"
#include "engine/core/Math.hpp"

namespace Kestrune::Obj {

class SeenPlace {
public:
    Vector3 InPlane(const BattleUnit& unit, const Transform& of) const;
    Vector3 InPlaneLocal(const BattleUnit& unit, const Transform& of) const;  // in the object's own space
    bool IsInFrustum(const BattleUnit& unit, const Transform& of) const;
    void Forget() { isPositionDirty = isLocalPositionDirty = isInFrustumDirty = true; }

private:
    mutable bool isPositionDirty = true, isLocalPositionDirty = true, isInFrustumDirty = true;
    mutable Vector3 position{0}, localPosition{0};
    mutable bool isInFrustum = false;
};

}  // namespace Kestrune::Obj
