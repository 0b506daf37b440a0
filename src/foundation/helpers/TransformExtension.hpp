// Changes one number of an object's place or scale and keeps the others.
// The interface has a TransformExtension of its own, in foundation/framework.
#pragma once
#include "engine/scene/Transform.hpp"
#include "foundation/Names.hpp"

namespace Kestrune::BattleCore {

class TransformExtension {
public:
    // SetPositionX, SetLocalScaleZ and so on; "Local" is relative to the parent.
#define ONE_NUMBER_OF(Name, get)                                                                            \
    static void Set##Name##X(Transform& self, float x) { self.Set##Name({x, self.get().y, self.get().z}); } \
    static void Set##Name##Y(Transform& self, float y) { self.Set##Name({self.get().x, y, self.get().z}); } \
    static void Set##Name##Z(Transform& self, float z) { self.Set##Name({self.get().x, self.get().y, z}); }

    ONE_NUMBER_OF(Position, position)
    ONE_NUMBER_OF(LocalPosition, localPosition)
    ONE_NUMBER_OF(LocalScale, localScale)
#undef ONE_NUMBER_OF

    static Vector2 GetVector2LocalPositionXZ(const Transform& self) { return {self.localPosition().x, self.localPosition().z}; }
};

}  // namespace Kestrune::BattleCore
