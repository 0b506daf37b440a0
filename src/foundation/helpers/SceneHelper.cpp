#include "foundation/helpers/SceneHelper.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

int32_t SceneHelper::GetRandom(int32_t num1, int32_t num2) { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::GetRandom");
}
void SceneHelper::AddChildToParent(Transform& parent, Transform& child) { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::AddChildToParent");
}
bool SceneHelper::IsTouchIn(const Transform* responseArea) { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::IsTouchIn");
}
bool SceneHelper::IsPointerOverUIObject() { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::IsPointerOverUIObject");
}
std::string SceneHelper::GetScreenshotPath() { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::GetScreenshotPath");
}
std::string SceneHelper::GetPlatformPersistentDataPath() { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::GetPlatformPersistentDataPath");
}
std::string SceneHelper::GetNetWorkTypeName() { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::GetNetWorkTypeName");
}
std::string SceneHelper::GetDeviceName() { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::GetDeviceName");
}
std::string SceneHelper::GetDeviceSystem() { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::GetDeviceSystem");
}
std::string SceneHelper::GetPlatformName() { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::GetPlatformName");
}
bool SceneHelper::IsAndroid() { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::IsAndroid");
}
bool SceneHelper::IsIOS() { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::IsIOS");
}
float SceneHelper::BatteryLevel() { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::BatteryLevel");
}
bool SceneHelper::VersionMatching(std::string_view theOperator, std::string_view theVersion) { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::VersionMatching");
}
bool SceneHelper::VersionMatching(std::string_view version) { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::VersionMatching");
}
std::string SceneHelper::String2Unicode(std::string_view source) { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::String2Unicode");
}
std::string SceneHelper::GetMD5HashFromFile(const std::string& fileName) { /* NOT BUILT YET */
    throw std::logic_error("SceneHelper::GetMD5HashFromFile");
}

}  // namespace Kestrune
