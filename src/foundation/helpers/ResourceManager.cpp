/*
 * Turns the game's paths into calls to the engine's loaders. Curves and templates have their path
 * mapped and its folder cut off, while sounds and sprite sheets get the path as given. Sprites are
 * found in two steps, first the sheet and then the name in it.
 */
#include "foundation/helpers/ResourceManager.hpp"

#include "engine/assets/Assets.hpp"
#include "engine/templates/Template.hpp"

namespace Kestrune {

namespace {

// A path below one of the asset folders, as the engine's loaders want it.
std::string NameIn(std::string_view folder, std::string_view path) {
    std::string name = Assets::Map(path);
    // Only a leading folder is cut: a mapped "prefabs/Unit/Mantis" becomes "Unit/Mantis".
    if (name.starts_with(folder)) name.erase(0, folder.size());
    return name;
}

}  // namespace

std::shared_ptr<SoundClip> ResourceManager::LoadAudioClip(std::string_view path) { return SoundClip::Load(path); }
std::shared_ptr<const BezierPath> ResourceManager::LoadBezierPathData(std::string_view path) { return BezierPath::Load(NameIn("paths/", path)); }
SceneObject* ResourceManager::LoadPrefab(std::string_view path) { return Template::Find(NameIn("prefabs/", path)); }

std::string ResourceManager::LoadData(std::string_view path) {
    // The bare path is tried first, so one that already has its ending works; then the first
    // ending that yields a text wins.
    for (const char* ending : {"", ".txt", ".json", ".jsonc", ".csv"})
        if (std::optional<std::string> data = Assets::ReadText(std::string(path) + ending)) return std::move(*data);
    return {};
}

// --- Sprites -----------------------------------------------------------------------------------------

std::shared_ptr<const SpriteSheet> ResourceManager::LoadSpriteAtlas(std::string_view path) { return SpriteSheet::Load(path); }

std::shared_ptr<const Sprite> ResourceManager::GetSprite(const std::shared_ptr<const SpriteSheet>& atlas, std::string_view name) {
    return atlas ? atlas->Find(name) : nullptr;
}

std::shared_ptr<const Sprite> ResourceManager::LoadCacheSprite(std::string_view path, std::string_view name) { return GetSprite(LoadSpriteAtlas(path), name); }

std::shared_ptr<const Sprite> ResourceManager::LoadCacheSprite(std::string_view fullPath) {
    const size_t slash = fullPath.rfind('/');
    // "UISprite/Battling/star" is split into the sheet "UISprite/Battling" and the sprite "star";
    // without a slash there is no sheet to look in.
    return slash == fullPath.npos ? nullptr : LoadCacheSprite(fullPath.substr(0, slash), fullPath.substr(slash + 1));
}

}  // namespace Kestrune
