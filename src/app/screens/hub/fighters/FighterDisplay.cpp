/*
 * Holds the drawing and the arithmetic shared by the fighters' windows and list cells. It keeps no
 * state: callers pass in the widgets, the rows and the player's data.
 */
#include "app/screens/hub/fighters/FighterDisplay.hpp"

#include "engine/core/Numbers.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune {

void FighterDisplay::ShowModel(PreviewGenerator* preview, QuadGraphic& graphic, int32_t fighterId) {
    if (!preview) return;
    const Rect place = graphic.rect();
    preview->Active();
    graphic.OverrideTexture = preview->SetRenderTexture(int(place.width), int(place.height));
    preview->Refresh(fighterId);
}

// With five images, 2 stars and a top star of 4, images 0 and 1 are lit, 2 and 3 are empty places,
// and 4 shows neither. Without a top row no empty places appear. The shorter list sets the limit,
// so unequal lists are not overrun.
void FighterDisplay::ShowStars(std::span<const Ref<Image>> lit, std::span<const Ref<Image>> places, int32_t stars, const AttributeLevel* topStar) {
    const int32_t possible = topStar ? topStar->levelValue : 0;
    for (int32_t i = 0; i < int32_t(std::min(lit.size(), places.size())); ++i) {
        lit[size_t(i)]->SetEnabled(i < stars);
        places[size_t(i)]->SetEnabled(i >= stars && i < possible);
    }
}

std::string FighterDisplay::LevelText(int32_t level, const AttributeLevel* topLevel) {
    // Without a top row the level counts as its own maximum, so 7 gives 7 and 7.
    return TextLocalization::FormatLocalization("level_format", level, topLevel ? topLevel->levelValue : level);
}

FighterStrength FighterStrength::Of(const IUserDataProxy& player, int32_t fighterId) {
    BattleAttribute attribute;
    player.AddToAttributeWithFighter(fighterId, attribute);
    // The bonus is a fraction added to 1, and the product is cut, not rounded: 201 attack with a
    // bonus of 0.25 is 251.25 and gives 251.
    return {TruncToInt((attribute.atkP + 1) * float(attribute.atk)), TruncToInt((attribute.hpMAXP + 1) * float(attribute.hpMAX))};
}

}  // namespace Kestrune
