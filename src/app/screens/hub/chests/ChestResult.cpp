/*
 * Shows the prize of an opened chest and offers the next one at the price that fits the current
 * row. Show does the work in a fixed order: it counts the row, looks up the next chest, then draws
 * prize, box and price and starts the animation. The getAgainBtn button passes the next chest and
 * the count to the opener that came with the last Show. The row lasts until the component is
 * disabled.
 */
#include "app/screens/hub/chests/ChestResult.hpp"

#include <algorithm>

#include "config/DataManager.hpp"
#include "engine/core/Find.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/items/CellIcon.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune {

COMPONENT(ChestResult, Component)

namespace {

using enum OpenChestType;

// A free chest leads to the same chest for diamonds; chests for diamonds or keys lead to
// themselves. A new chest type needs a row here, or it keeps the old box pictures and is offered
// again as its own successor.
struct ChestKind {
    OpenChestType opened, next;
    const char* box;  // its pictures: "low_open", "low_closed"
};
constexpr ChestKind kinds[] = {
    {FreeLowEquip, DiamondLowEquip, "low"},
    {DiamondLowEquip, DiamondLowEquip, "low"},
    {ChestKey1, ChestKey1, "low"},
    {FreeHighEquip, DiamondHighEquip, "high"},
    {DiamondHighEquip, DiamondHighEquip, "high"},
    {ChestKey2, ChestKey2, "high"},
    {FreeEquipModule, DiamondEquipModule, "material"},
    {DiamondEquipModule, DiamondEquipModule, "material"},
    {ChestKey3, ChestKey3, "material"},
    {FreeFighterRes, DiamondFighterRes, "fighter"},
    {DiamondFighterRes, DiamondFighterRes, "fighter"},
    {ChestKey4, ChestKey4, "fighter"},
    {FreeGemBox, DiamondGemBox, "gem"},
    {DiamondGemBox, DiamondGemBox, "gem"},
    {ChestKey5, ChestKey5, "gem"},
};

const ChestKind* KindOf(OpenChestType opened) { return FindBy(kinds, &ChestKind::opened, opened); }

const OpenChestDef* DefOf(OpenChestType chest) { return DataManager::Instance().openChestConfig->GetOpenChestDef(chest); }

bool CostsDiamonds(OpenChestType chest) {
    const OpenChestDef* def = DefOf(chest);
    return def && def->itemConsumed.itemType == ItemType::Diamond && def->itemConsumed.itemCount > 0;
}

}  // namespace

void ChestResult::Awake() {
    getAgainBtn->onClick.AddListener(this, &ChestResult::LotteryAgain);
    skipBtn->onClick.AddListener(this, &ChestResult::SkipOpening);
}

void ChestResult::OnDisable() {  // the player has gone
    // Without this reset the next visit would begin in the middle of a row, with its discount.
    continuousLotteryCount = 0;
    hasOpenedOne = false;
}

OpenChestType ChestResult::GetNextChestType(OpenChestType opened) {
    const ChestKind* kind = KindOf(opened);
    return kind ? kind->next : opened;
}

void ChestResult::Show(OpenChestType opened, const ItemDropBundle& prize, Opener openNext) {
    constexpr int32_t mostDiscounts = 2;
    openChest = std::move(openNext);
    // The first chest counts 1 if it cost diamonds, otherwise 0; each further one adds 1, up to 2.
    // A free chest followed by three for diamonds gives 0, 1, 2, 2. This must come before
    // ShowPrice, which uses the count and sets hasOpenedOne.
    continuousLotteryCount = hasOpenedOne ? std::min(continuousLotteryCount + 1, mostDiscounts) : CostsDiamonds(opened);
    nextOpenChestDef = DefOf(GetNextChestType(opened));
    prizeView->Show(prize);
    ShowBox(opened);
    ShowPrice();
    PlayOpening();
}

void ChestResult::PlayOpening() {
    lotteryAnim->ResetPose();
    lotteryAnim->Play();
}

void ChestResult::SkipOpening() {
    // Moves the running states to their end instead of stopping them, so the prize appears in its
    // final pose.
    for (Animation::State& state : lotteryAnim->states())
        if (state.enabled) state.SetNormalizedTime(1);
}

// The false says that no video pays for this chest. The count is the one ShowPrice used, so the
// opener can reckon with the same discount.
void ChestResult::LotteryAgain() { openChest(OpenChestType(nextOpenChestDef->id), false, continuousLotteryCount); }

void ChestResult::ShowBox(OpenChestType opened) {
    const ChestKind* kind = KindOf(opened);
    if (!kind) return;
    boxOpenImg->sprite = ResourceManager::LoadCacheSprite("UISprite/Chests", kind->box + std::string("_open"));
    boxCloseImg->sprite = ResourceManager::LoadCacheSprite("UISprite/Chests", kind->box + std::string("_closed"));
}

void ChestResult::ShowPrice() {
    const int32_t full = nextOpenChestDef->itemConsumed.itemCount;
    const int32_t price = nextOpenChestDef->Price(continuousLotteryCount).itemCount;
    const bool isCheaper = price < full;
    // The flag is decided at the first chest after the window opened and then left as it is, while
    // the boxes below follow each price. The exchange also tells the next Show that a row is under
    // way.
    if (!std::exchange(hasOpenedOne, true)) flag->SetActive(isCheaper);
    saleBox->SetActive(isCheaper);
    orignalBox->SetActive(!isCheaper);
    const IUserDataProxy& player = DataManager::Instance().userDataProxy();
    const ItemType paidWith = nextOpenChestDef->itemConsumed.itemType;
    orignalPriceText->text = std::to_string(full);
    for (const Ref<Text>& text : {salePriceText, priceText}) PriceText::Show(*text, {paidWith, price}, player);
    CellIcon::OfItem(paidWith).ShowIn(priceImg.get());
}

}  // namespace Kestrune
