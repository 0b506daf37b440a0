#include "ui/items/RewardAdBtnCtr.hpp"

namespace Kestrune::UI {

COMPONENT(RewardAdBtnCtr, Component)

void RewardAdBtnCtr::SetState(bool noAds) {
    if (adIcon) adIcon->overrideSprite = noAds ? noAdsIconSprite : nullptr;
    Image* button = btnImage ? btnImage.get() : Get<Image>();
    if (button && noAdsBtnSprite) {
        if (!ownSprite_) ownSprite_ = button->sprite;
        button->sprite = noAds ? noAdsBtnSprite : ownSprite_;  // the other one belongs to the finger
    }
    if (btnText) btnText->color = noAds ? noAdsTextColor : hasAdsTextColor;
}

}  // namespace Kestrune::UI
