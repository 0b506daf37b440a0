#include "foundation/helpers/GameUtil.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

Vector3 GameUtil::Interp3D(std::span<const Vector3> pts, float t) { /* NOT BUILT YET */
    throw std::logic_error("GameUtil::Interp3D");
}
float GameUtil::AngleSigned(Vector3 v1, Vector3 v2) { /* NOT BUILT YET */
    throw std::logic_error("GameUtil::AngleSigned");
}
float GameUtil::ToFinalLevel(CameraShakeLevel level) { /* NOT BUILT YET */
    throw std::logic_error("GameUtil::ToFinalLevel");
}
int32_t GameUtil::CompareVersion(std::string_view version1, std::string_view version2) { /* NOT BUILT YET */
    throw std::logic_error("GameUtil::CompareVersion");
}
SceneObject* GameUtil::CreatChild(const SceneObject* prefab, Transform* parent, Vector3 localPosition, Vector3 localScale) { /* NOT BUILT YET */
    throw std::logic_error("GameUtil::CreatChild");
}
void GameUtil::ClearChild(SceneObject* object) { /* NOT BUILT YET */
    throw std::logic_error("GameUtil::ClearChild");
}
int32_t GameUtil::ActiveChild(const SceneObject* parent) { /* NOT BUILT YET */
    throw std::logic_error("GameUtil::ActiveChild");
}
SceneObject* GameUtil::FindInActiveObjectByName(std::string_view name) { /* NOT BUILT YET */
    throw std::logic_error("GameUtil::FindInActiveObjectByName");
}
SceneObject* GameUtil::CreatePrefab(std::string_view path, Transform* parent) { /* NOT BUILT YET */
    throw std::logic_error("GameUtil::CreatePrefab");
}
std::string GameUtil::Base64Encode(std::string_view bytes) { /* NOT BUILT YET */
    throw std::logic_error("GameUtil::Base64Encode");
}
std::vector<int32_t> GameUtil::GetRandomArray(int32_t number, int32_t minNum, int32_t maxNum) { /* NOT BUILT YET */
    throw std::logic_error("GameUtil::GetRandomArray");
}
void GameUtil::LogTime(const std::string& what, std::string_view id) { /* NOT BUILT YET */
    throw std::logic_error("GameUtil::LogTime");
}
const std::string& GameUtil::logTimeString() { /* NOT BUILT YET */
    throw std::logic_error("GameUtil::logTimeString");
}

}  // namespace Kestrune
