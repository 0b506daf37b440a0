#include "app/hub/Pictures.hpp"

#include <algorithm>
#include <string_view>

#include "engine/graphics/Texture.hpp"

namespace Kestrune {

namespace {

constexpr std::string_view startScreen = "Start";

// A rare screen in a battle may still show one of these pictures, which is then read when the screen opens.
constexpr std::string_view homeOnly[] = {"Chests", "DailyGift", "EquipPart", "FighterUI", "GemsAtlas", "LevelSelect", "Lottery", "MainUI", "Map", "Shop", "Sky", startScreen, "Talent"};
constexpr std::string_view alsoEndless[] = {"BattleShopAtlas", "EquipComp"};  // only endless battles offer equipment on the way

template <size_t n>
bool Has(const std::string_view (&names)[n], const std::string& name) {
    return std::ranges::find(names, name) != std::end(names);
}

}  // namespace

void Pictures::ForHome() {
    for (const auto& picture : Engine::Texture::Loaded())
        if (picture->name() != startScreen) picture->ReadAhead();
}

void Pictures::ForBattle(bool isEndless) {
    for (const auto& picture : Engine::Texture::Loaded()) {
        const bool isShown = !Has(homeOnly, picture->name()) && (isEndless || !Has(alsoEndless, picture->name()));
        isShown ? picture->ReadAhead() : picture->Release();
    }
}

}  // namespace Kestrune
