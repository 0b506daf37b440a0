/*
 * Switches a reward button between its looks with and without ads.
 */
#include "ui/framework/widgets/RewardAdBtnCtr.hpp"

namespace Kestrune::UI {

COMPONENT(RewardAdBtnCtr, Component)

void RewardAdBtnCtr::SetState(bool noAds) {
    if (adIcon) adIcon->overrideSprite = noAds ? noAdsIconSprite : nullptr;
    // Without btnImage, the image on this object is used, if it has one.
    if (Image* button = btnImage ? btnImage.get() : Get<Image>()) button->overrideSprite = noAds ? noAdsBtnSprite : nullptr;
    if (btnText) btnText->color = noAds ? noAdsTextColor : hasAdsTextColor;
}

}  // namespace Kestrune::UI
