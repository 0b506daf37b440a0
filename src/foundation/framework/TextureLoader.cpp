#include "foundation/framework/TextureLoader.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Tillgrove::Common {

COMPONENT(TextureLoader, Component)

void TextureLoader::Load() { /* NOT BUILT YET */
    throw std::logic_error("TextureLoader::Load");
}
void TextureLoader::Load(std::string_view resourcePath) { /* NOT BUILT YET */
    throw std::logic_error("TextureLoader::Load");
}
void TextureLoader::Unload() { /* NOT BUILT YET */
    throw std::logic_error("TextureLoader::Unload");
}
std::shared_ptr<const Texture> TextureLoader::TextureFromBytes(std::string_view bytes) { /* NOT BUILT YET */
    throw std::logic_error("TextureLoader::TextureFromBytes");
}
std::shared_ptr<const Sprite> TextureLoader::SpriteFromTexture(std::shared_ptr<const Texture> texture) { /* NOT BUILT YET */
    throw std::logic_error("TextureLoader::SpriteFromTexture");
}
void TextureLoader::Start() { /* NOT BUILT YET */
    throw std::logic_error("TextureLoader::Start");
}
void TextureLoader::Deliver(bool nothing) { /* NOT BUILT YET */
    throw std::logic_error("TextureLoader::Deliver");
}

}  // namespace Tillgrove::Common
