// Decodes groups of image files ahead, one a frame, and keeps them for the TextureLoaders that name the same files.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Event.hpp"
#include "engine/core/OrderedMap.hpp"
#include "toolkit/assets/TextureLoader.hpp"

namespace Tillgrove::Common {

class TexturePreloader : public Component {
public:
    using LoadCompleteEvent = Event<const std::string&>;  // the group's name

    static TexturePreloader* Instance();  // the first in the scenes; null if there is none

    void LoadTextures(const std::string& groupName);  // forgets all pictures that were kept before
    void UnloadTextures(const std::string& groupName);
    const std::vector<TextureLoader::PreloadItem>* GetPreloadItems(std::string_view groupName) const;  // null: no such group

    // `source` is the path of an image file.
    bool HasCache(std::string_view source) const { return texDict.Contains(source); }
    std::shared_ptr<const Texture> FetchTexture(std::string_view source) const;
    std::shared_ptr<const Sprite> FetchSprite(std::string_view source) const;
    void CacheTexture(std::string_view source, std::shared_ptr<const Texture> texture);  // null is not remembered

    LoadCompleteEvent& onLoadComplete() { return m_OnLoadComplete; }

private:
    Routine LoadGroup(std::string groupName, std::vector<TextureLoader::PreloadItem> items);

    LoadCompleteEvent m_OnLoadComplete;
    std::vector<TextureLoader::PreloadGroup> m_TexPreloadGroups;
    OrderedMap<std::string, std::shared_ptr<const Texture>> texDict;

    FIELDS(m_OnLoadComplete, m_TexPreloadGroups)
    MESSAGES(LoadTextures, UnloadTextures)
};

}  // namespace Tillgrove::Common
