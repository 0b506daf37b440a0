#include "config/GameConst.hpp"

#include "engine/graphics/Texture.hpp"
#include "engine/platform/Settings.hpp"

namespace Kestrune::Data {

std::u16string GameConst::GetDK() {
    constexpr int side = 4;          // the key's picture has 4 x 4 pixels
    constexpr char16_t offset = 33;  // keeps the key's units above the control characters
    const std::shared_ptr<const Texture> picture = Texture::Load(DK);
    if (!picture || picture->width() < side || picture->height() < side) return {};
    std::u16string key;
    for (int x = 0; x < side; ++x)
        for (int y = 0; y < side; ++y) key += char16_t(uint8_t(picture->PixelAt(x, y).r * 255) + offset);
    return key;
}

std::string GameConst::PAVLUNE_ID() { return Settings::GetString("gameId", "1000000000"); }

}  // namespace Kestrune::Data
