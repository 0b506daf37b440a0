// Makes a picture from an image file while the game runs, and hands it to a component or a material.
// Pictures are shared: one that a TexturePreloader keeps, or that another loader shows, stays as long as anybody uses it.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Enum.hpp"
#include "engine/graphics/Material.hpp"
#include "engine/graphics/Sprite.hpp"
#include "engine/scene/Component.hpp"
#include "engine/ui/Graphic.hpp"

namespace Tillgrove::Common {

class TextureLoader : public Component {
public:
    MEMBER_ENUM(SourceType, BytesAsset, ResourcePath)  // both name an image file, by m_BytesAsset or by m_ResourcePath
    MEMBER_ENUM(TextureType, Default, Sprite)
    MEMBER_ENUM(ReceiveType, Component, Material, Api)  // Api: code asks for the picture

    struct PreloadItem {
        SourceType sourceType = SourceType::BytesAsset;
        std::string bytesAsset;
        std::string resourcePath;
        TextureType textureType = TextureType::Sprite;

        const std::string& source() const { return sourceType == SourceType::BytesAsset ? bytesAsset : resourcePath; }
        FIELDS(sourceType, bytesAsset, resourcePath, textureType)
    };
    struct PreloadItemList {
        std::vector<PreloadItem> m_TextureItems;
        FIELDS(m_TextureItems)
    };
    struct PreloadGroup {
        std::string name;
        PreloadItemList list;
        FIELDS(name, list)
    };

    void Load();  // the file that the fields name
    void Load(std::string_view resourcePath);
    void Unload();  // takes the picture away from its receiver

    const std::shared_ptr<const Texture>& texture() const { return loadedTex; }
    const std::shared_ptr<const Sprite>& sprite() const { return loadedSprite; }

    static std::shared_ptr<const Texture> TextureFromBytes(std::string_view bytes);  // PNG or JPEG; null if it is neither
    static std::shared_ptr<const Texture> TextureFromFile(const std::string& path);  // null if there is none
    static std::shared_ptr<const Sprite> SpriteFromTexture(std::shared_ptr<const Texture> texture);

    // --- Hooks ---------------------------------------------------------------------------------------
    void Start() override;
    void OnDestroy() override { Unload(); }

private:
    void Deliver(const std::shared_ptr<const Texture>& texture, const std::shared_ptr<const Sprite>& sprite);

    SourceType m_SourceType = SourceType::BytesAsset;
    std::string m_BytesAsset;
    std::string m_ResourcePath;
    TextureType m_TextureType = TextureType::Sprite;
    ReceiveType m_ReceiveType = ReceiveType::Component;
    Ref<Graphic> m_ReceiveComponent;  // none: the one on its own object
    std::string m_ReceiveComponentFieldName = "sprite";
    std::shared_ptr<Material> m_ReceiveMaterial;  // none: that of the renderer on its own object
    std::string m_ReceiveMaterialTexName = "_MainTex";
    bool m_LoadOnStart = true;
    bool m_CacheTexture = false;

    std::shared_ptr<const Texture> loadedTex;
    std::shared_ptr<const Sprite> loadedSprite;

    FIELDS(m_SourceType, m_BytesAsset, m_ResourcePath, m_TextureType, m_ReceiveType, m_ReceiveComponent, m_ReceiveComponentFieldName, m_ReceiveMaterial,
           m_ReceiveMaterialTexName, m_LoadOnStart, m_CacheTexture)
    OPTIONAL(m_ReceiveComponent, m_ReceiveMaterial)
};

}  // namespace Tillgrove::Common
