// Small tools that fit nowhere else: paths through points, versions, shake strengths, children of objects.
#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Math.hpp"
#include "engine/core/Record.hpp"
#include "engine/scene/SceneObject.hpp"
#include "foundation/camera/CameraShakeLevel.hpp"

namespace Kestrune {

class GameUtil {
public:
    // A smooth way through four points or more; the first and the last only bend it. t from 0 to 1.
    static Vector3 Interp3D(std::span<const Vector3> pts, float t);
    static float AngleSigned(Vector3 v1, Vector3 v2);  // about the vertical axis

    static float ToFinalLevel(CameraShakeLevel level);
    // 1: the first is newer, -1: the second, 0: equal. 1.2.0 is newer than 1.2. A part that is no number ends its version.
    static int32_t CompareVersion(std::string_view version1, std::string_view version2);

    static SceneObject* CreatChild(const SceneObject* prefab, Transform* parent, Vector3 localPosition, Vector3 localScale);
    static void ClearChild(SceneObject* object);
    static int32_t ActiveChild(const SceneObject* parent);                // how many are switched on
    static SceneObject* FindInActiveObjectByName(std::string_view name);  // finds active objects too
    // A copy of the template at a path, "Prefabs/EvnEffect/Gate"; null if there is none.
    static SceneObject* CreatePrefab(std::string_view path, Transform* parent);
    template <class T>
    static T* CreatePrefab(std::string_view path, Transform* parent) {
        SceneObject* object = CreatePrefab(path, parent);
        return object ? object->Get<T>() : nullptr;
    }

    static std::string Base64Encode(std::string_view bytes);
    static std::vector<int32_t> GetRandomArray(int32_t number, int32_t minNum, int32_t maxNum);  // all different; throws if the range has too few
    template <class T>
    static T DeepCopy(const T& object) {
        T copy;
        FromJsonText(copy, ToJsonText(object));
        return copy;
    }

    static void LogTime(const std::string& what, std::string_view id);  // notes the time since the last call with the same `what`
    static const std::string& logTimeString();
};

}  // namespace Kestrune
