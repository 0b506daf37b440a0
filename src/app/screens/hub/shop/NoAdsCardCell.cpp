/*
 * Shows one card with its name, price and remaining time, and passes a tap on to the shop. Init
 * must come first, since it stores the item and the properties that later time updates read; it
 * ends with the first such update itself.
 */
#include "app/screens/hub/shop/NoAdsCardCell.hpp"

#include <algorithm>

#include "services/AppData.hpp"

namespace Kestrune {

COMPONENT(NoAdsCardCell, Component)

void NoAdsCardCell::Init(const StoreItemDef& shown, std::shared_ptr<const ShopViewProperties> shop, Callback<const StoreItemDef*> onClickCellBtn) {
    item = &shown;
    properties = std::move(shop);
    priceLabel->text = shown.viewPrice.empty() ? "$--" : shown.viewPrice;
    nameLabel->SetKey(shown.itemname, true);
    specialDescText->SetKey(shown.desc, true);
    // Init may run again on the same cell; without this a tap would call the shop once for each
    // run.
    cellBtn->onClick.RemoveAllListeners();
    cellBtn->onClick.AddListener([onClickCellBtn, card = item] { onClickCellBtn(card); });
    OnAdsCardDurationUpdate(AppData::nowUtcSec());
}

// Asks about every card in the store, not just this one, so a single endless card hides the button
// on all of them.
bool NoAdsCardCell::IsOwnedForGood() const {
    const auto cards = properties->storeConfig->GetStoreItems(StoreItemType::SubscriptItem);
    return std::any_of(cards.begin(), cards.end(),
                       [this](const StoreItemDef* card) { return card->IsEndLessDuration() && properties->userData->GetStoreItemRecord(card->id).hasBought; });
}

void NoAdsCardCell::OnAdsCardDurationUpdate(int32_t now) {
    if (!item) return;
    const int32_t left = properties->userData->GetStoreItemRecord(item->id).endTime - now;
    const bool isForGood = IsOwnedForGood();
    cellBtn->object().SetActive(!isForGood);
    timeLeftLabel->object().SetActive(!isForGood && left > 0);
    // With 93784 seconds left this gives 1 day, 2 hours and 3 minutes; the odd 4 seconds are
    // dropped.
    timeLeftLabel->text = TextLocalization::FormatLocalization("no_ads_card_remain_time", left / 86400, left / 3600 % 24, left / 60 % 60);
}

}  // namespace Kestrune
