// Ten chests at once. Beside their price stands what they would cost one by one.
#pragma once
#include "app/screens/hub/shop/ShopViewProperties.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune {

class ShopTenChests : public Component {
public:
    void Show(std::shared_ptr<const ShopViewProperties> shown);
    void Awake() override { getBtn->onClick.AddListener(this, &ShopTenChests::OnGetBtnClick); }

private:
    void OnGetBtnClick();

    OpenChestType chest{};
    Ref<Button> getBtn;
    Ref<Text> orignalDiamondText, newDiamondText;
    FIELDS(chest, getBtn, orignalDiamondText, newDiamondText)

    std::shared_ptr<const ShopViewProperties> shop;
};

}  // namespace Kestrune
