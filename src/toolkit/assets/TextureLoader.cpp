/*
 * Reads an image file into a texture, wraps it in a sprite if asked, and puts it into a material's
 * texture slot or a named field of a component. Start settles the receiver before the first load.
 * Load prefers a picture that the TexturePreloader keeps under the same path, and Unload sends
 * null down the same way as the picture came.
 */
#include "toolkit/assets/TextureLoader.hpp"

#include "engine/core/Log.hpp"
#include "engine/graphics/Renderer.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "toolkit/assets/TexturePreloader.hpp"

namespace Tillgrove::Common {

COMPONENT(TextureLoader, Component)

std::shared_ptr<const Texture> TextureLoader::TextureFromBytes(std::string_view bytes) { return Texture::FromBytes(bytes); }
std::shared_ptr<const Texture> TextureLoader::TextureFromFile(const std::string& path) {
    // The path comes without its ending. The first file with any bytes decides: if the .png has
    // some, the .jpg isn't tried, even when decoding gives null.
    for (const char* ending : {".png", ".jpg"})
        if (const std::string bytes = Kestrune::ResourceManager::LoadTextData(path + ending); !bytes.empty()) return TextureFromBytes(bytes);
    return nullptr;
}
std::shared_ptr<const Sprite> TextureLoader::SpriteFromTexture(std::shared_ptr<const Texture> texture) { return Sprite::Whole(std::move(texture)); }

void TextureLoader::Start() {
    if (!m_ReceiveComponent) m_ReceiveComponent = Get<Graphic>();
    if (auto* renderer = Get<Renderer>(); renderer && !m_ReceiveMaterial && m_ReceiveType == ReceiveType::Material) {
        // OwnMaterial has to come before the material is read, so that m_ReceiveMaterial is the
        // one the renderer holds after that call.
        renderer->OwnMaterial();
        m_ReceiveMaterial = renderer->material;
    }
    if (m_LoadOnStart) Load();
}

void TextureLoader::Load(std::string_view resourcePath) {
    // Empties the receiver first, so a path that can't be loaded leaves it without a picture
    // instead of with the previous one.
    Unload();
    m_SourceType = SourceType::ResourcePath;
    m_ResourcePath = resourcePath;
    Load();
}

void TextureLoader::Load() {
    const std::string& source = m_SourceType == SourceType::BytesAsset ? m_BytesAsset : m_ResourcePath;
    TexturePreloader* preloader = TexturePreloader::Instance();
    const bool isKept = preloader && preloader->HasCache(source);
    loadedTex = isKept ? preloader->FetchTexture(source) : TextureFromFile(source);
    if (!loadedTex) return;
    if (m_TextureType == TextureType::Sprite) loadedSprite = SpriteFromTexture(loadedTex);
    if (m_CacheTexture && preloader && !isKept) preloader->CacheTexture(source, loadedTex);
    Deliver(loadedTex, loadedSprite);
}

void TextureLoader::Unload() {
    // A loader that has loaded nothing leaves alone whatever picture its receiver got elsewhere.
    if (loadedTex) Deliver(nullptr, nullptr);
    loadedTex = nullptr;
    loadedSprite = nullptr;
}

void TextureLoader::Deliver(const std::shared_ptr<const Texture>& texture, const std::shared_ptr<const Sprite>& sprite) {
    if (m_ReceiveType == ReceiveType::Material && m_ReceiveMaterial) m_ReceiveMaterial->SetTexture(m_ReceiveMaterialTexName, texture);
    if (m_ReceiveType != ReceiveType::Component || !m_ReceiveComponent) return;
    // The field is found by its name at run time; an unknown name ends the delivery without a
    // warning.
    const Field* field = m_ReceiveComponent->classInfo().record->Find(m_ReceiveComponentFieldName);
    if (!field) return;
    void* place = field->In(m_ReceiveComponent.get());
    // The copy works on untyped pointers, so the field's type must be exactly that of the picture.
    // A sprite meant for a texture field, or the reverse, is only logged.
    if (m_TextureType == TextureType::Sprite && field->type == &typeOf<std::shared_ptr<const Sprite>>) field->type->copy(place, &sprite);
    else if (m_TextureType == TextureType::Default && field->type == &typeOf<std::shared_ptr<const Texture>>) field->type->copy(place, &texture);
    else Log::Warning('"' + name() + "\": " + m_ReceiveComponentFieldName + " can't take the picture");
}

}  // namespace Tillgrove::Common
