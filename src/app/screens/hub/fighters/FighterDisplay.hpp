// What the fighters' screens show alike: the model that turns, its stars, its attack and HP.
#pragma once
#include <cstdint>
#include <span>
#include <string>

#include "config/tables/UnitData.hpp"
#include "engine/ui/Image.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/graphics/PreviewGenerator.hpp"

namespace Kestrune {

struct FighterDisplay {
    static void ShowModel(PreviewGenerator* preview, QuadGraphic& graphic, int32_t fighterId);
    static void ShowStars(std::span<const Ref<Image>> lit, std::span<const Ref<Image>> places, int32_t stars, const AttributeLevel* topStar);
    static std::string LevelText(int32_t level, const AttributeLevel* topLevel);  // "Level 14/40"
};

struct FighterStrength {
    int32_t attack = 0, hp = 0;

    static FighterStrength Of(const IUserDataProxy& player, int32_t fighterId);
};

}  // namespace Kestrune
