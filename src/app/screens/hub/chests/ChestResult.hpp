// A chest opens, shows what was in it, and the next one can be opened from here. Chests for diamonds get cheaper when the player
// opens several in a row, twice at most; the button shows the price. Both windows that show a single prize use this component.
#pragma once
#include "app/screens/hub/chests/ChestPrize.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/core/Callback.hpp"
#include "engine/ui/Button.hpp"

namespace Kestrune {

class ChestResult : public Component {
public:
    using Opener = Callback<OpenChestType, bool /*by a rewarded video*/, int32_t /*how many in a row*/>;

    void Show(OpenChestType opened, const ItemDropBundle& prize, Opener openNext);
    void Awake() override;
    void OnDisable() override;

    static OpenChestType GetNextChestType(OpenChestType opened);

private:
    void ShowBox(OpenChestType opened);
    void ShowPrice();
    void PlayOpening();
    void SkipOpening();
    void LotteryAgain();

    Ref<ChestPrize> prizeView;
    Ref<Animation> lotteryAnim;
    Ref<Image> boxOpenImg, boxCloseImg, priceImg;
    Ref<Button> getAgainBtn, skipBtn;
    Ref<SceneObject> flag, saleBox, orignalBox;
    Ref<Text> salePriceText, orignalPriceText, priceText;
    FIELDS(prizeView, lotteryAnim, boxOpenImg, boxCloseImg, priceImg, getAgainBtn, skipBtn, flag, saleBox, orignalBox, salePriceText, orignalPriceText, priceText)

    const OpenChestDef* nextOpenChestDef = nullptr;
    int32_t continuousLotteryCount = 0;
    bool hasOpenedOne = false;  // since the window opened
    Opener openChest;
};

}  // namespace Kestrune
