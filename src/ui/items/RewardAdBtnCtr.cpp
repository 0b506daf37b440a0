#include "ui/items/RewardAdBtnCtr.hpp"

namespace Kestrune::UI {

COMPONENT(RewardAdBtnCtr, Component)

void RewardAdBtnCtr::SetState(bool noAds) {
    if (adIcon) adIcon->overrideSprite = noAds ? noAdsIconSprite : nullptr;
    Image* button = btnImage ? btnImage.get() : Get<Image>();
    if (button && noAdsBtnSprite) {
        if (!ownSprite_) ownSprite_ = button->sprite;
        button->sprite = noAds ? noAdsBtnSprite : ownSprite_;  // overrideSprite is taken: it shows whether the button is pressed
    }
    if (btnText) btnText->color = noAds ? noAdsTextColor : hasAdsTextColor;
}

}  // namespace Kestrune::UI
