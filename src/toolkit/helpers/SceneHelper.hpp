// Questions to the scene, the device and the platform.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Kestrune {

class SceneHelper {
public:
    static int32_t GetRandom(int32_t num1, int32_t num2);  // both ends can come, in any order
    static void ClearMemory();                             // empties the caches of assets; what is in use stays

    // Finds the first object of that name below the parent, direct children first. If there is none, all three give null.
    static Transform* FindTheChild(const SceneObject& goParent, std::string_view childName) { return goParent.transform().FindDescendant(childName); }
    template <class T>
    static T* GetTheChildComponent(const SceneObject& goParent, std::string_view childName) {
        const Transform* child = FindTheChild(goParent, childName);
        return child ? child->Get<T>() : nullptr;
    }
    template <class T>
    static T* AddTheChildComponent(const SceneObject& goParent, std::string_view childName) {  // replaces those of class T
        const Transform* child = FindTheChild(goParent, childName);
        if (!child) return nullptr;
        for (Component* old : std::vector(child->object().components()))
            if (dynamic_cast<T*>(old)) Destroy(old);
        return &child->object().Add<T>();
    }
    static void AddChildToParent(Transform& parentTrs, Transform& childTrs);  // without offset, rotation or scale

    static bool IsTouchIn(const Transform* responseArea);  // whether the selected object lies there
    static bool IsPointerOverUIObject();

    static std::string GetScreenshotPath();
    static std::string GetPlatformPersistentDataPath();
    static std::string GetNetWorkTypeName();
    static std::string GetDeviceName() { return Platform::DeviceModel(); }
    static std::string GetDeviceSystem() { return Platform::OperatingSystem(); }
    static std::string GetPlatformName();
    static std::string GetActivePlatformName() { return "Android"; }
    static bool IsEditor() { return false; }
    static bool IsAndroid() { return !IsIOS(); }  // a desktop counts as Android
    static bool IsIOS();
    static bool IsActiveAndroid() { return true; }
    static bool IsActiveIos() { return false; }
    static float BatteryLevel() { return Platform::BatteryLevel(); }

    // Compares the game's version with another one: (">=", "1.2.0"), or ">=1.2.0" in one text.
    static bool VersionMatching(std::string_view theOperator, std::string_view theVersion);
    static bool VersionMatching(std::string_view version);

    static std::string String2Unicode(std::string_view source);          // "A" gives "\u0041"
    static std::string GetMD5HashFromFile(const std::string& fileName);  // throws if it can't be read
    static void LogToTxt(std::string_view, std::string_view) {}          // content, file name: only an editor writes
};

}  // namespace Kestrune
