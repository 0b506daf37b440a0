/*
 * Keeps one chest's picture, prices and waiting time in step with the player's data. Show does it
 * all in a fixed order: it finds the offer, switches the boxes to it, then writes prices and the
 * wait, which depends on the offer just stored. A tap acts on that stored offer and goes to the
 * shop's OpenChest, by way of a video if the free chest has an ad point.
 */
#include "app/screens/hub/shop/ShopChest.hpp"

#include "app/ads/AdManagerBase.hpp"
#include "engine/core/Format.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "services/AppData.hpp"
#include "ui/items/CellIcon.hpp"
#include "ui/items/PriceText.hpp"
#include "ui/items/RewardAdBtnCtr.hpp"

namespace Kestrune {

COMPONENT(ShopChest, Component)

void ShopChest::Awake() {
    // Taken once, before any shift. Later shifts start from this place, so repeated calls of Show
    // don't push the picture higher and higher.
    iconPlace = icon->anchoredPosition();
    getBtn->onClick.AddListener(this, &ShopChest::OnGetBtnClick);
}

void ShopChest::Show(std::shared_ptr<const ShopViewProperties> shown) {
    // A hidden chest is skipped entirely and keeps its old state, so its parents must be switched
    // on before this call.
    if (!object().activeInHierarchy()) return;
    shop = std::move(shown);
    ShowOffer(FindOffer());
    ShowPrices();
    ShowWait();
}

// --- What the button offers ---------------------------------------------------------------------------------

ShopChest::Offer ShopChest::FindOffer() const {
    // A key wins over a free chest, but only if the chest type is in the table and the player has
    // enough keys for one opening.
    const OpenChestDef* withKey = Def(keyChest);
    if (withKey && shop->userData->CheckItem(withKey->itemConsumed.itemType, withKey->itemConsumed.itemCount)) return Offer::Key;
    return shop->userData->IsFreeChestCanOpen(int32_t(freeChest)) ? Offer::Free : Offer::Diamonds;
}

void ShopChest::ShowOffer(Offer next) {
    constexpr float roomForDesc = 35;
    const bool isFree = next == Offer::Free;
    // Must run before offer is overwritten: the comparison with the old offer counts the ad button
    // once when it appears, not at each refresh.
    if (isFree && offer != next && adPoint != AdPoint::None) AnalyticsProxy::TrackAdBtnShow(adPoint);
    offer = next;
    keyBox->SetActive(next == Offer::Key);
    freeBox->SetActive(isFree);
    diamondBox->SetActive(next == Offer::Diamonds);
    redDot->SetActive(next != Offer::Diamonds);
    if (adPoint != AdPoint::None) freeBox->Get<RewardAdBtnCtr>()->SetState(AdManagerBase::IsNoAdsItemAvaliable());
    if (!descBox) return;
    descBox->SetActive(isFree);
    if (isFree) icon->SetAnchoredPosition(iconPlace + Vector2(0, roomForDesc));  // and there it stays, instead of jumping up and down
}

void ShopChest::ShowPrices() {
    // A chest type that isn't in the table leaves its labels as they were.
    if (const OpenChestDef* chest = Def(diamondChest)) PriceText::Show(*diamondText, chest->itemConsumed, *shop->userData);
    if (const OpenChestDef* chest = Def(keyChest)) {
        keyText->text = Format("{0}/{1}", shop->userData->GetItemCount(chest->itemConsumed.itemType), chest->itemConsumed.itemCount);
        CellIcon::OfItem(chest->itemConsumed.itemType).ShowIn(keyImg.get());
    }
}

// --- The next free one --------------------------------------------------------------------------------------

namespace {

std::string WaitText(int32_t seconds, bool hasHours) {
    // A wait that is already over counts as zero instead of giving negative parts. With hours,
    // 3725 seconds become 1, 2 and 5; without them, 125 seconds become 2 and 5.
    const int32_t left = std::max(0, seconds);
    if (!hasHours) return TextLocalization::FormatLocalization("free_time_MS", left / 60 % 60, left % 60);
    return TextLocalization::FormatLocalization("free_time_HMS", left / 3600, left / 60 % 60, left % 60);
}

}  // namespace

void ShopChest::ShowWait() {
    const OpenChestDef* chest = Def(freeChest);
    if (!chest) return;
    const OpenChestRecord record = shop->userData->GetOpenChestRecord(chest->id);
    // Last opening plus cooldown, less the present: opened at 1000 with a cooldown of 600, at 1300
    // there are 300 seconds left. Zero or less means the wait is over.
    const int32_t wait = record.openTime + chest->openCD - AppData::nowUtcSec();
    // A chest with a descBox shows this line during any wait and keeps the template's wording. One
    // without it hides the line while a key is offered.
    freeTimeText->object().SetActive(wait > 0 && (descBox || offer != Offer::Key));
    if (!descBox) {  // the small ones only say that there will be more
        const bool comesToday = chest->IsInfiniteOpenCount() || record.remainCount > 0;
        freeTimeText->text = comesToday ? WaitText(wait, adPoint == AdPoint::None) : TextLocalization::GetLocalization("daily_count_exhausted");
    }
    if (!freeCountText) return;
    freeCountText->object().SetActive(offer != Offer::Key);
    freeCountText->text = TextLocalization::FormatLocalization("freereward_remain", record.remainCount);
}

// --- Taps -----------------------------------------------------------------------------------------------------

// Does what the button says. If that has just become impossible, the shop refuses it.
void ShopChest::OnGetBtnClick() {
    // Nothing has been shown yet, so there is no offer to act on. Show sets shop and offer
    // together, so past this line the offer is Key, Diamonds or Free.
    if (!shop) return;
    if (offer == Offer::Key) shop->OpenChest(keyChest, false, 0);
    else if (offer == Offer::Diamonds) shop->OpenChest(diamondChest, false, 0);
    else if (adPoint == AdPoint::None) shop->OpenChest(freeChest, false, 0);
    else AdManagerBase::Inst().ShowRewardAd(adPoint, {this, &ShopChest::OnVideoEnd});
}

void ShopChest::OnVideoEnd(bool isRewarded) {
    // A video broken off without a reward opens nothing. The true tells the shop that this opening
    // was earned by a video.
    if (isRewarded) shop->OpenChest(freeChest, true, 0);
}

}  // namespace Kestrune
