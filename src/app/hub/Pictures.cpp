#include "app/hub/Pictures.hpp"

#include <algorithm>
#include <string_view>

#include "engine/graphics/Texture.hpp"

namespace Kestrune {

namespace {

constexpr std::string_view startScreen = "Start";

// A battle may still show one of them, on a rare screen; it is then read as that opens.
constexpr std::string_view homeOnly[] = {"Chests", "DailyGift", "FighterUI", "GemsAtlas", "LevelSelect", "Lottery", "MainUI", "Map", "Shop", startScreen, "Talent"};

}  // namespace

void Pictures::ForHome() {
    for (const auto& picture : Engine::Texture::Loaded())
        if (picture->name() != startScreen) picture->ReadAhead();
}

void Pictures::ForBattle() {
    for (const auto& picture : Engine::Texture::Loaded()) std::ranges::find(homeOnly, picture->name()) == std::end(homeOnly) ? picture->ReadAhead() : picture->Release();
}

}  // namespace Kestrune
