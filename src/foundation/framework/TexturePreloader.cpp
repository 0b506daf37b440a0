#include "foundation/framework/TexturePreloader.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Tillgrove::Common {

COMPONENT(TexturePreloader, Component)

TexturePreloader* TexturePreloader::Instance() { /* NOT BUILT YET */
    throw std::logic_error("TexturePreloader::Instance");
}
void TexturePreloader::LoadTextures(const std::string& groupName) { /* NOT BUILT YET */
    throw std::logic_error("TexturePreloader::LoadTextures");
}
void TexturePreloader::UnloadTextures(const std::string& groupName) { /* NOT BUILT YET */
    throw std::logic_error("TexturePreloader::UnloadTextures");
}
const std::vector<TextureLoader::PreloadItem>* TexturePreloader::GetPreloadItems(std::string_view groupName) const { /* NOT BUILT YET */
    throw std::logic_error("TexturePreloader::GetPreloadItems");
}
std::shared_ptr<const Texture> TexturePreloader::FetchTexture(std::string_view source) const { /* NOT BUILT YET */
    throw std::logic_error("TexturePreloader::FetchTexture");
}
std::shared_ptr<const Sprite> TexturePreloader::FetchSprite(std::string_view source) const { /* NOT BUILT YET */
    throw std::logic_error("TexturePreloader::FetchSprite");
}
void TexturePreloader::CacheTexture(std::string_view source, std::shared_ptr<const Texture> texture) { /* NOT BUILT YET */
    throw std::logic_error("TexturePreloader::CacheTexture");
}
void TexturePreloader::CacheSprite(std::string_view source, std::shared_ptr<const Sprite> sprite) { /* NOT BUILT YET */
    throw std::logic_error("TexturePreloader::CacheSprite");
}
Routine TexturePreloader::LoadGroup(std::string groupName) { /* NOT BUILT YET */
    throw std::logic_error("TexturePreloader::LoadGroup");
}

}  // namespace Tillgrove::Common
