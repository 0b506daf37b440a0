#include "foundation/helpers/ResourceManager.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

std::shared_ptr<SoundClip> ResourceManager::LoadAudioClip(std::string_view path) { /* NOT BUILT YET */
    throw std::logic_error("ResourceManager::LoadAudioClip");
}
std::string ResourceManager::LoadText(std::string_view path) { /* NOT BUILT YET */
    throw std::logic_error("ResourceManager::LoadText");
}
std::string ResourceManager::LoadTextData(std::string_view path) { /* NOT BUILT YET */
    throw std::logic_error("ResourceManager::LoadTextData");
}
std::shared_ptr<const BezierPath> ResourceManager::LoadBezierPathData(std::string_view path) { /* NOT BUILT YET */
    throw std::logic_error("ResourceManager::LoadBezierPathData");
}
SceneObject* ResourceManager::LoadPrefab(std::string_view path) { /* NOT BUILT YET */
    throw std::logic_error("ResourceManager::LoadPrefab");
}
std::shared_ptr<const SpriteSheet> ResourceManager::LoadSpriteAtlas(std::string_view path) { /* NOT BUILT YET */
    throw std::logic_error("ResourceManager::LoadSpriteAtlas");
}
std::shared_ptr<const Sprite> ResourceManager::GetSprite(const std::shared_ptr<const SpriteSheet>& atlas, std::string_view name) { /* NOT BUILT YET */
    throw std::logic_error("ResourceManager::GetSprite");
}
std::shared_ptr<const Sprite> ResourceManager::LoadCacheSprite(std::string_view path, std::string_view name) { /* NOT BUILT YET */
    throw std::logic_error("ResourceManager::LoadCacheSprite");
}
std::shared_ptr<const Sprite> ResourceManager::LoadCacheSprite(std::string_view fullPath) { /* NOT BUILT YET */
    throw std::logic_error("ResourceManager::LoadCacheSprite");
}

}  // namespace Kestrune
