/*
 * Keeps decoded textures in a dictionary under their source paths. LoadTextures empties it and
 * starts a routine that fills it file by file, then reports the group's name. TextureLoader looks
 * here before it reads a file and can add what it read itself. Only textures are kept: FetchSprite
 * wraps one anew at each call.
 */
#include "toolkit/assets/TexturePreloader.hpp"

#include <algorithm>

#include "engine/scene/Scene.hpp"

namespace Tillgrove::Common {

COMPONENT(TexturePreloader, Component)

TexturePreloader* TexturePreloader::Instance() {
    static Ref<TexturePreloader> instance;
    // The search is repeated while the reference is empty, so a preloader that turns up later is
    // still found.
    if (!instance) instance = Scene::FindFirst<TexturePreloader>();
    return instance.get();
}

const std::vector<TextureLoader::PreloadItem>* TexturePreloader::GetPreloadItems(std::string_view groupName) const {
    const auto found = std::find_if(m_TexPreloadGroups.begin(), m_TexPreloadGroups.end(), [groupName](const auto& group) { return group.name == groupName; });
    return found == m_TexPreloadGroups.end() ? nullptr : &found->list.m_TextureItems;
}

void TexturePreloader::LoadTextures(const std::string& groupName) {
    // This happens even for an unknown or empty group, for which no routine starts and
    // m_OnLoadComplete stays silent.
    texDict.Clear();
    const std::vector<TextureLoader::PreloadItem>* items = GetPreloadItems(groupName);
    if (items && !items->empty()) StartRoutine(LoadGroup(groupName, *items));
}

// Both parameters are taken by value because the routine goes on after LoadTextures has returned,
// when references to the caller's data could dangle.
Routine TexturePreloader::LoadGroup(std::string groupName, std::vector<TextureLoader::PreloadItem> items) {
    for (const TextureLoader::PreloadItem& item : items) {
        // A file that can't be read gives null, which CacheTexture ignores, so the rest of the
        // group still loads.
        CacheTexture(item.source(), TextureLoader::TextureFromFile(item.source()));
        co_await NextFrame();
    }
    m_OnLoadComplete.Invoke(groupName);
}

void TexturePreloader::UnloadTextures(const std::string& groupName) {
    if (const std::vector<TextureLoader::PreloadItem>* items = GetPreloadItems(groupName))
        for (const TextureLoader::PreloadItem& item : *items) texDict.Erase(item.source());
}

std::shared_ptr<const Texture> TexturePreloader::FetchTexture(std::string_view source) const {
    const std::shared_ptr<const Texture>* found = texDict.Find(source);
    return found ? *found : nullptr;
}

std::shared_ptr<const Sprite> TexturePreloader::FetchSprite(std::string_view source) const {
    const std::shared_ptr<const Texture> texture = FetchTexture(source);
    return texture ? TextureLoader::SpriteFromTexture(texture) : nullptr;
}

void TexturePreloader::CacheTexture(std::string_view source, std::shared_ptr<const Texture> texture) {
    if (texture) texDict[source] = std::move(texture);
}

}  // namespace Tillgrove::Common
