// Loads assets by the paths that the game's code and tables use: "Prefabs/Unit/Mantis", "UISprite/Battling/star".
// A missing asset gives null or an empty text and isn't logged here. The battle loads its patterns by EmittingSystemPreset::Load.
#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "config/Names.hpp"
#include "engine/animation/BezierPath.hpp"
#include "engine/audio/SoundClip.hpp"
#include "engine/graphics/Sprite.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Kestrune {

class ResourceManager {
public:
    static std::shared_ptr<SoundClip> LoadAudioClip(std::string_view path);
    static std::string LoadText(std::string_view path) { return LoadData(path); }  // empty without such a text
    static std::string LoadTextData(std::string_view path) { return LoadData(path); }
    static std::shared_ptr<const BezierPath> LoadBezierPathData(std::string_view path);

    // The template's own object: clone it, don't change it. The engine keeps what was loaded.
    static SceneObject* LoadPrefab(std::string_view path);
    static SceneObject* LoadCachePrefab(std::string_view path) { return LoadPrefab(path); }
    static SceneObject* LoadCacheFighter(std::string_view path) { return LoadPrefab(path); }

    static std::shared_ptr<const SpriteSheet> LoadSpriteAtlas(std::string_view path);
    static std::shared_ptr<const Sprite> GetSprite(const std::shared_ptr<const SpriteSheet>& atlas, std::string_view name);
    static std::shared_ptr<const Sprite> LoadCacheSprite(std::string_view path, std::string_view name);
    static std::shared_ptr<const Sprite> LoadCacheSprite(std::string_view fullPath);  // the sprite's name after the last '/'

private:
    static std::string LoadData(std::string_view path);  // the file's bytes, whatever its ending is
};

}  // namespace Kestrune
