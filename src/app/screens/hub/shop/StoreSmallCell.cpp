/*
 * Fills one pack's cell from its store item. Star packs get a computed amount, a price in items
 * that is marked by whether the player can pay it, and the special description; other packs get a
 * fixed amount and the store's own price text. Init can be called again at any time to bring the
 * cell up to date.
 */
#include "app/screens/hub/shop/StoreSmallCell.hpp"

#include "config/GameConst.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune {

COMPONENT(StoreSmallCell, Component)

void StoreSmallCell::Init(const StoreItemDef& item, std::shared_ptr<const ShopViewProperties> shop, Take onClickCellBtn) {
    const bool isStarPack = item.typeid_ == StoreItemType::StarItem;
    numberLabel->text = isStarPack ? TextLocalization::FormatLocalization("stars", StarsIn(item, *shop->userData))
                                   : TextLocalization::FormatLocalization("diamonds", item.number.itemCount);
    priceLabel->text = isStarPack ? std::to_string(item.price.itemCount) : item.viewPrice.empty() ? "$--" : item.viewPrice;
    // Only a star pack is checked against what the player owns. Other packs always count as
    // affordable here.
    PriceText::Mark(*priceLabel, !isStarPack || shop->userData->CheckItem(item.price.itemType, item.price.itemCount));
    nameLabel->SetKey(item.itemname, true);
    specialDescText->SetKey(item.desc, true);
    specialDescGroup->SetActive(isStarPack);
    ShowPromise(item, *shop->userData);
    // The shop fills its star cells again whenever items change; without this, old listeners would
    // pile up and one tap would be passed on several times.
    cellBtn->onClick.RemoveAllListeners();
    // Captures the item by reference, so the store's table must outlive this listener.
    cellBtn->onClick.AddListener([onClickCellBtn, &item] { onClickCellBtn(&item); });
}

// The bonus for a first purchase is promised only to players who can still get it.
void StoreSmallCell::ShowPromise(const StoreItemDef& item, IUserDataProxy& player) {
    // Both must hold: a pack without such a bonus keeps its label even after it has been bought.
    const bool isGone = item.IsBonusNumberAvailable() && player.GetStoreItemRecord(item.id).hasBought;
    promLabelGroup->SetActive(GameConst::IS_SHOW_DIAMOND_PROM_LABEL && !item.promLabel.empty() && !isGone);
    promLabelText->text = item.promLabel;
}

}  // namespace Kestrune
