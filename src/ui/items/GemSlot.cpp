/*
 * Switches one socket between a gem and its empty look, and keeps the gem in gemEntity for whoever
 * handles the click.
 */
#include "ui/items/GemSlot.hpp"

#include "config/GameConst.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(GemSlot, Component)

void GemSlot::Refresh(std::shared_ptr<GemData::GemEntity> gem, bool canClick) {
    gemEntity = std::move(gem);
    const bool isFilled = gemEntity != nullptr;
    gemIcon->SetEnabled(isFilled);
    starGroup->object().SetActive(isFilled);
    if (plusImage) plusImage->SetEnabled(!isFilled);
    if (usedSign) usedSign->SetActive(isFilled && gemEntity->IsUsed());
    SetInteractable(canClick);
    // The last gem's sprite and stars can stay in an empty socket, because both were switched off
    // above.
    if (!isFilled) return;
    gemIcon->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_GEMS, gemEntity->GetIconRes());
    UIUtil::DisplayRatingItems(*starGroup, *starImage, gemEntity->level);
}

void GemSlot::SetRedSpot(bool on) {
    if (redSpot) redSpot->SetEnabled(on);
}

}  // namespace Kestrune::UI
