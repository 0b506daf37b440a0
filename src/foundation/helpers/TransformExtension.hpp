// Changes one number of an object's place, rotation or scale and keeps the others, and tells the distance and direction between
// two places. "Local" is relative to the parent. The interface's views have a TransformExtension of their own, in the toolkit.
#pragma once
#include <string_view>

#include "config/Names.hpp"
#include "engine/scene/SceneObject.hpp"
#include "engine/scene/Transform.hpp"

namespace Kestrune::BattleCore {

class TransformExtension {
public:
    // --- Numbers: SetPositionX, AddLocalEulerAnglesY, ClampLocalScaleZ and so on; or all three at once -----------------
#define ONE_NUMBER_OF(Name, Axis, index, get, set)                                                                       \
    static void Set##Name##Axis(Transform& self, float value) { self.set(With(self.get(), index, value)); }              \
    static void Add##Name##Axis(Transform& self, float value) { self.set(self.get() + With(Vector3(0), index, value)); } \
    static void Clamp##Name##Axis(Transform& self, float min, float max) { self.set(Within(self.get(), index, min, max)); }
#define NUMBERS_OF(Name, get, set)                                                                                     \
    static void Set##Name(Transform& self, float x, float y, float z) { self.set({x, y, z}); }                         \
    static void Add##Name(Transform& self, float x, float y, float z) { self.set(self.get() + Vector3(x, y, z)); }     \
    static void Clamp##Name(Transform& self, Vector3 min, Vector3 max) { self.set(glm::clamp(self.get(), min, max)); } \
    ONE_NUMBER_OF(Name, X, 0, get, set)                                                                                \
    ONE_NUMBER_OF(Name, Y, 1, get, set)                                                                                \
    ONE_NUMBER_OF(Name, Z, 2, get, set)

    NUMBERS_OF(Position, position, SetPosition)
    NUMBERS_OF(LocalPosition, localPosition, SetLocalPosition)
    NUMBERS_OF(EulerAngles, euler, SetEuler)
    NUMBERS_OF(LocalEulerAngles, localEuler, SetLocalEuler)
    NUMBERS_OF(LocalScale, localScale, SetLocalScale)
#undef NUMBERS_OF
#undef ONE_NUMBER_OF

    // z stays as it is.
    static void SetPosition(Transform& self, float x, float y) { SetPosition(self, x, y, self.position().z); }
    static void SetLocalPosition(Transform& self, float x, float y) { SetLocalPosition(self, x, y, self.localPosition().z); }
    static void ClampPosition(Transform& self, Vector2 min, Vector2 max) { self.SetPosition(ClampXY(self.position(), min, max)); }
    static void ClampLocalPosition(Transform& self, Vector2 min, Vector2 max) { self.SetLocalPosition(ClampXY(self.localPosition(), min, max)); }

    static Vector2 GetVector2PositionXY(const Transform& self) { return self.position(); }
    static Vector2 GetVector2LocalPositionXY(const Transform& self) { return self.localPosition(); }
    static Vector2 GetVector2PositionXZ(const Transform& self) { return XZ(self.position()); }
    static Vector2 GetVector2LocalPositionXZ(const Transform& self) { return XZ(self.localPosition()); }

    static void ResetTransform(Transform& self, bool worldSpace = false);
    static void ResetPosition(Transform& self, bool worldSpace = false);
    static void ResetRotation(Transform& self, bool worldSpace = false);
    static void ResetLocalScale(Transform& self) { self.SetLocalScale(Vector3(1)); }

    // --- Directions. LookAt2D turns the right side to the target in the plane of x and y, then further by the angle ------
    static void LookAt2D(Transform& self, Vector2 target, Vector3 axis = forward, float angle = 0);
    static void LookAt2D(Transform& self, Vector2 target, float angle) { LookAt2D(self, target, forward, angle); }
    static void LookAt2D(Transform& self, const Transform& target, Vector3 axis = forward, float angle = 0) { LookAt2D(self, Vector2(target.position()), axis, angle); }
    static void LookAt2D(Transform& self, const Transform& target, float angle) { LookAt2D(self, target, forward, angle); }

    static float Distance(const Transform& self, const Transform& other, bool localPosition = false) { return glm::length(Way(self, other, localPosition)); }
    static float DistanceXY(const Transform& self, const Transform& other, bool localPosition = false) { return glm::length(Vector2(Way(self, other, localPosition))); }
    static float DistanceXZ(const Transform& self, const Transform& other, bool localPosition = false) { return glm::length(XZ(Way(self, other, localPosition))); }

    // Whether the target lies on that side, at most so many degrees off.
    static bool IsFrontAngle(const Transform& self, Vector3 target, float checkAngle) { return IsTowards(self, target, self.forward(), checkAngle); }
    static bool IsBackAngle(const Transform& self, Vector3 target, float checkAngle) { return IsTowards(self, target, -self.forward(), checkAngle); }
    static bool IsRightAngle(const Transform& self, Vector3 target, float checkAngle) { return IsTowards(self, target, self.right(), checkAngle); }
    static bool IsLeftAngle(const Transform& self, Vector3 target, float checkAngle) { return IsTowards(self, target, -self.right(), checkAngle); }
    static bool IsUpAngle(const Transform& self, Vector3 target, float checkAngle) { return IsTowards(self, target, self.up(), checkAngle); }
    static bool IsDownAngle(const Transform& self, Vector3 target, float checkAngle) { return IsTowards(self, target, -self.up(), checkAngle); }

    // --- The tree -----------------------------------------------------------------------------------------------------------
    static Transform* FindInChildren(Transform& self, std::string_view name);  // depth first; null if there is none

    // Calls `changed` if the transform has changed since the last such call, and at the first. It takes the transform or nothing.
    template <class F>
    static void HasChanged(Transform& self, F&& changed) {
        if (!TakeChange(self)) return;
        if constexpr (std::is_invocable_v<F, Transform&>) changed(self);
        else changed();
        TakeChange(self);  // so that moves by the callback itself don't count next time
    }
    template <class F>
    static void HasChangedInChildren(Transform& self, F&& changed) {
        for (Transform* below : self.object().template AllBelow<Transform>()) HasChanged(*below, changed);
    }
    template <class F>
    static void HasChangedInParent(Transform& self, F&& changed) {
        for (Transform* above = &self; above; above = above->parent())
            if (above->object().activeInHierarchy()) HasChanged(*above, changed);
    }

private:
    static bool TakeChange(Transform& self);
    static Vector3 With(Vector3 numbers, int index, float value) { return numbers[index] = value, numbers; }
    static Vector3 Within(Vector3 numbers, int index, float min, float max) { return With(numbers, index, glm::clamp(numbers[index], min, max)); }
    static Vector2 XZ(Vector3 place) { return {place.x, place.z}; }
    static Vector3 ClampXY(Vector3 place, Vector2 min, Vector2 max) { return {glm::clamp(Vector2(place), min, max), place.z}; }
    static Vector3 Way(const Transform& from, const Transform& to, bool local) {
        return local ? to.localPosition() - from.localPosition() : to.position() - from.position();
    }
    static bool IsTowards(const Transform& self, Vector3 target, Vector3 side, float checkAngle) { return Angle(target - self.position(), side) <= checkAngle; }
};

}  // namespace Kestrune::BattleCore
