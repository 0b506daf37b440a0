#include "app/hub/Pictures.hpp"

#include <string_view>

#include "engine/core/Find.hpp"
#include "engine/graphics/Texture.hpp"

namespace Kestrune {

namespace {

constexpr std::string_view startScreen = "Start";

// A rare screen in a battle may still show one of these pictures, which is then read when the screen opens.
constexpr std::string_view homeOnly[] = {"Chests", "DailyGift", "EquipPart", "FighterUI", "GemsAtlas", "LevelSelect", "Lottery", "MainUI", "Map", "Shop", "Sky", startScreen, "Talent"};
constexpr std::string_view alsoEndless[] = {"BattleShopAtlas", "EquipComp"};  // only endless battles offer equipment on the way

}  // namespace

void Pictures::ForHome() {
    for (const auto& picture : Engine::Texture::Loaded())
        if (picture->name() != startScreen) picture->ReadAhead();
}

void Pictures::ForBattle(bool isEndless) {
    for (const auto& picture : Engine::Texture::Loaded()) {
        const bool isShown = !Engine::Contains(homeOnly, picture->name()) && (isEndless || !Engine::Contains(alsoEndless, picture->name()));
        isShown ? picture->ReadAhead() : picture->Release();
    }
}

}  // namespace Kestrune
