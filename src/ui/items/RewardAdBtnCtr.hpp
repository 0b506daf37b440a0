// The face of a button that offers a reward for a video. Whoever has bought the card against advertising gets the reward without a
// video, and the button says so: screens call SetState each time they are shown. Sits on ui/VideoButton.
#pragma once
#include "config/Names.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune::UI {

class RewardAdBtnCtr : public Component {
public:
    void SetState(bool noAds);

private:
    Ref<Image> adIcon, btnImage;  // without a btnImage, the one on this object
    Ref<Text> btnText;
    std::shared_ptr<const Sprite> noAdsIconSprite, noAdsBtnSprite;  // none: looks the same as with a video
    Color noAdsTextColor{0.0667f, 0.2510f, 0.1137f}, hasAdsTextColor{0.4274f, 0.10196f, 0};
    FIELDS(adIcon, btnImage, btnText, noAdsIconSprite, noAdsBtnSprite, noAdsTextColor, hasAdsTextColor)
    OPTIONAL(adIcon, btnImage, btnText, noAdsIconSprite, noAdsBtnSprite)

    std::shared_ptr<const Sprite> ownSprite_;  // the button's picture while a video is needed
};

}  // namespace Kestrune::UI
