// Changes one number of an object's place, angles or scale and keeps the others; and questions of distance and direction.
// Names with "Local" mean the values relative to the parent.
#pragma once
#include <functional>
#include <string_view>

#include "engine/core/Math.hpp"
#include "engine/scene/Transform.hpp"
#include "foundation/Names.hpp"

namespace Kestrune::BattleCore {

class TransformExtension {
public:
    static void ResetTransform(Transform& self, bool worldSpace);
    static void ResetPosition(Transform& self, bool worldSpace) { worldSpace ? self.SetPosition(Vector3(0)) : self.SetLocalPosition(Vector3(0)); }
    static void ResetRotation(Transform& self, bool worldSpace) { worldSpace ? self.SetRotation(noRotation) : self.SetLocalRotation(noRotation); }
    static void ResetLocalScale(Transform& self) { self.SetLocalScale(Vector3(1)); }

    static Vector2 GetVector2PositionXY(const Transform& self) { return Vector2(self.position()); }
    static Vector2 GetVector2LocalPositionXY(const Transform& self) { return Vector2(self.localPosition()); }
    static Vector2 GetVector2PositionXZ(const Transform& self) { return {self.position().x, self.position().z}; }
    static Vector2 GetVector2LocalPositionXZ(const Transform& self) { return {self.localPosition().x, self.localPosition().z}; }

    // SetPosition, SetPositionX, AddPosition, AddPositionX, ClampPosition, ClampPositionX and so on, for each kind of value.
#define VALUES_OF(Name, get, set)                                                                                                 \
    static void Set##Name(Transform& self, float x, float y, float z) { self.set({x, y, z}); }                                    \
    static void Set##Name##X(Transform& self, float x) { Set##Name(self, x, self.get().y, self.get().z); }                        \
    static void Set##Name##Y(Transform& self, float y) { Set##Name(self, self.get().x, y, self.get().z); }                        \
    static void Set##Name##Z(Transform& self, float z) { Set##Name(self, self.get().x, self.get().y, z); }                        \
    static void Add##Name(Transform& self, float x, float y, float z) { self.set(self.get() + Vector3(x, y, z)); }                \
    static void Add##Name##X(Transform& self, float x) { Add##Name(self, x, 0, 0); }                                              \
    static void Add##Name##Y(Transform& self, float y) { Add##Name(self, 0, y, 0); }                                              \
    static void Add##Name##Z(Transform& self, float z) { Add##Name(self, 0, 0, z); }                                              \
    static void Clamp##Name(Transform& self, Vector3 min, Vector3 max) { self.set(glm::clamp(self.get(), min, max)); }            \
    static void Clamp##Name##X(Transform& self, float min, float max) { Set##Name##X(self, glm::clamp(self.get().x, min, max)); } \
    static void Clamp##Name##Y(Transform& self, float min, float max) { Set##Name##Y(self, glm::clamp(self.get().y, min, max)); } \
    static void Clamp##Name##Z(Transform& self, float min, float max) { Set##Name##Z(self, glm::clamp(self.get().z, min, max)); }

    VALUES_OF(Position, position, SetPosition)
    VALUES_OF(LocalPosition, localPosition, SetLocalPosition)
    VALUES_OF(EulerAngles, euler, SetEuler)
    VALUES_OF(LocalEulerAngles, localEuler, SetLocalEuler)
    VALUES_OF(LocalScale, localScale, SetLocalScale)
#undef VALUES_OF

    // These keep z.
    static void SetPosition(Transform& self, float x, float y) { SetPosition(self, x, y, self.position().z); }
    static void SetLocalPosition(Transform& self, float x, float y) { SetLocalPosition(self, x, y, self.localPosition().z); }
    static void ClampPosition(Transform& self, Vector2 min, Vector2 max);
    static void ClampLocalPosition(Transform& self, Vector2 min, Vector2 max);

    // Calls once for each change of the object's place: on itself, on all below, on all above.
    static void HasChanged(Transform& self, const std::function<void(Transform&)>& changed);
    static void HasChangedInChildren(Transform& self, const std::function<void(Transform&)>& changed);
    static void HasChangedInParent(Transform& self, const std::function<void(Transform&)>& changed);

    // Turns the object's x axis to a point of the x-y plane; angle is added.
    static void LookAt2D(Transform& self, Vector2 target, Vector3 axis = forward, float angle = 0);
    static void LookAt2D(Transform& self, const Transform& target, Vector3 axis = forward, float angle = 0) { LookAt2D(self, Vector2(target.position()), axis, angle); }

    static Transform* FindInChildren(const Transform& self, std::string_view name);  // depth first

    static float Distance(const Transform& self, const Transform& other, bool localPosition = false);
    static float DistanceXY(const Transform& self, const Transform& other, bool localPosition = false);
    static float DistanceXZ(const Transform& self, const Transform& other, bool localPosition = false);

    // Whether a point lies in that direction, seen from the object, give or take checkAngle degrees.
    static bool IsFrontAngle(const Transform& self, Vector3 target, float checkAngle) { return Lies(self, target, self.forward(), checkAngle); }
    static bool IsBackAngle(const Transform& self, Vector3 target, float checkAngle) { return Lies(self, target, -self.forward(), checkAngle); }
    static bool IsRightAngle(const Transform& self, Vector3 target, float checkAngle) { return Lies(self, target, self.right(), checkAngle); }
    static bool IsLeftAngle(const Transform& self, Vector3 target, float checkAngle) { return Lies(self, target, -self.right(), checkAngle); }
    static bool IsUpAngle(const Transform& self, Vector3 target, float checkAngle) { return Lies(self, target, self.up(), checkAngle); }
    static bool IsDownAngle(const Transform& self, Vector3 target, float checkAngle) { return Lies(self, target, -self.up(), checkAngle); }

private:
    static bool Lies(const Transform& self, Vector3 target, Vector3 direction, float checkAngle) { return Angle(target - self.position(), direction) <= checkAngle; }
};

}  // namespace Kestrune::BattleCore
