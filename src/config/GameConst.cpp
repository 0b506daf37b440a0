#include "config/GameConst.hpp"

#include <SDL_image.h>

#include "engine/assets/Assets.hpp"
#include "engine/platform/Settings.hpp"

namespace Kestrune::Data {

namespace {

constexpr int keySide = 4;          // the key's picture has 4 x 4 pixels
constexpr char16_t keyOffset = 33;  // keeps the key's units above the control characters

using Picture = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

Picture LoadKeyPicture() {
    const std::string file = Assets::ReadText(std::string(GameConst::DK) + ".png").value_or("");
    const Picture loaded(IMG_Load_RW(SDL_RWFromConstMem(file.data(), int(file.size())), 1), &SDL_FreeSurface);
    return Picture(loaded ? SDL_ConvertSurfaceFormat(loaded.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr, &SDL_FreeSurface);
}

}  // namespace

std::u16string GameConst::GetDK() {
    const Picture picture = LoadKeyPicture();
    if (!picture || picture->w < keySide || picture->h < keySide) return {};
    std::u16string key;
    for (int x = 0; x < keySide; ++x)
        for (int y = 0; y < keySide; ++y) key += char16_t(static_cast<const uint8_t*>(picture->pixels)[y * picture->pitch + x * 4] + keyOffset);
    return key;
}

std::string GameConst::PAVLUNE_ID() { return Settings::GetString("gameId", "1000000000"); }

}  // namespace Kestrune::Data
