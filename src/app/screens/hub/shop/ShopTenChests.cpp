/*
 * Writes a chest type's original amount and its current price side by side and sends a tap to the
 * shop's OpenChest; until Show has supplied the properties, taps do nothing.
 */
#include "app/screens/hub/shop/ShopTenChests.hpp"

#include "ui/items/PriceText.hpp"

namespace Kestrune {

COMPONENT(ShopTenChests, Component)

void ShopTenChests::Show(std::shared_ptr<const ShopViewProperties> shown) {
    shop = std::move(shown);
    const OpenChestDef* def = shop->openChestConfig->GetOpenChestDef(chest);
    if (!def) return;
    orignalDiamondText->text = std::to_string(def->itemOriginalconsumption.itemCount);
    PriceText::Show(*newDiamondText, def->itemConsumed, *shop->userData);
}

void ShopTenChests::OnGetBtnClick() {
    if (shop) shop->OpenChest(chest, false, 0);
}

}  // namespace Kestrune
