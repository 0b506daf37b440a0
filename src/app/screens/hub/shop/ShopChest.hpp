// One kind of chest in the shop. Its button opens one: with the player's key if he has one, else free if that is due, else for
// diamonds. Until the next free one a large kind says how long to wait, a small one only that it will come. ShopVC brings both up
// to date every second.
#pragma once
#include "app/screens/hub/shop/ShopViewProperties.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "services/AdPoint.hpp"

namespace Kestrune {

class ShopChest : public Component {
public:
    void Show(std::shared_ptr<const ShopViewProperties> shown);
    void Awake() override;

private:
    enum class Offer { None, Key, Free, Diamonds };
    Offer FindOffer() const;
    void ShowOffer(Offer next);
    void ShowPrices();
    void ShowWait();
    void OnGetBtnClick();
    void OnVideoEnd(bool isRewarded);
    const OpenChestDef* Def(OpenChestType chest) const { return shop->openChestConfig->GetOpenChestDef(chest); }

    OpenChestType freeChest{}, diamondChest{}, keyChest{};
    AdPoint adPoint = AdPoint::None;  // the video for a free one; None: just free
    Ref<Button> getBtn;
    Ref<SceneObject> freeBox, diamondBox, keyBox, redDot;
    Ref<SceneObject> descBox;  // shows with a free offer, and the picture above makes room for it
    Ref<Text> diamondText, keyText, freeTimeText, freeCountText;
    Ref<Image> keyImg;
    Ref<RectTransform> icon;
    FIELDS(freeChest, diamondChest, keyChest, adPoint, getBtn, freeBox, diamondBox, keyBox, redDot, descBox, diamondText, keyText, freeTimeText, freeCountText, keyImg,
           icon)
    OPTIONAL(descBox, freeCountText)

    std::shared_ptr<const ShopViewProperties> shop;
    Offer offer = Offer::None;  // what the button says
    Vector2 iconPlace{0};
};

}  // namespace Kestrune
