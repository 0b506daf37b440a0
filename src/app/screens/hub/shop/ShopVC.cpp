/*
 * Connects the shop window to the player's data, the store's tables and the product controller,
 * then fills the template from them. OnPropertiesSet subscribes to three events and draws
 * everything once; afterwards each event redraws only its own part: chests for the cooldown,
 * chests and star packs for changed items, remaining times for the cards. Purchases of cards and
 * diamond packs go straight to PurchestItem, while star packs ask for confirmation first.
 */
#include "app/screens/hub/shop/ShopVC.hpp"

#include "app/hub/GameController.hpp"
#include "app/hub/ProductController.hpp"
#include "app/screens/hub/shop/NoAdsCardCell.hpp"
#include "app/screens/hub/shop/ShopChest.hpp"
#include "app/screens/hub/shop/ShopTenChests.hpp"
#include "app/screens/hub/shop/StoreSmallCell.hpp"
#include "ui/framework/ScreenBinder.hpp"

namespace Kestrune {

COMPONENT(ShopVC, WindowController)

SCREEN_BINDER(ShopViewProperties& props) {
    ProductController& products = ProductController::Instance();
    const DataManager& data = DataManager::Instance();
    props.userData = &data.userDataProxy();
    props.openChestConfig = data.openChestConfig.get();
    props.storeConfig = data.storeConfig.get();
    props.OpenChest = {&products, &ProductController::OpenChest};
    props.PurchestItem = {&products, &ProductController::PurchaseItem};
    props.onChestCDUpdate = &products.onChestCDUpdate;
    props.onAdsCardDurationUpdate = &products.onAdsCardDurationUpdate;
}

void ShopVC::OnPropertiesSet() {
    Listen(&Properties().userData->onItemDataChanged, &ShopVC::OnItemDataChanged);
    Listen(Properties().onChestCDUpdate, &ShopVC::OnChestCDUpdate);
    Listen(Properties().onAdsCardDurationUpdate, &ShopVC::OnAdsCardDurationUpdate);
    // Rows come before chests, because ShopChest::Show skips a chest that isn't active in the
    // hierarchy. In the other order a chest in a row just switched on would stay unfilled until
    // the next refresh.
    ShowRows();
    ShowChests();
    ShowCards();
    ShowPacks(*m_diamondGroup, StoreItemType::DiamondItem);
    ShowPacks(*m_starGroup, StoreItemType::StarItem);
}

// --- What is on offer -----------------------------------------------------------------------------------------

void ShopVC::ShowRows() {
    // The position in this list is the row's number less one: row 1 is m_EquipBoxRoot, row 7 is
    // m_StarBoxRoot. Reordering it would switch the wrong groups.
    const Ref<SceneObject> roots[] = {m_EquipBoxRoot, m_TenEquipBoxRoot, m_MatBoxRoot, m_TenFighterMatBoxRoot, m_CardBoxRoot, m_DiamendBoxRoot, m_StarBoxRoot};
    constexpr int32_t lastChestRow = 3;
    bool hasChests = false;
    for (const auto& [rowId, row] : Properties().storeConfig->storeRowDic) {
        // The number is used as an index below, so one outside 1 to 7 is logged and skipped; the
        // other rows are still shown.
        if (rowId < 1 || rowId > int32_t(std::size(roots))) {
            Log::Error("No row id handle! id: " + std::to_string(rowId));
            continue;
        }
        roots[rowId - 1]->SetActive(row.active);
        hasChests |= row.active && rowId <= lastChestRow;
    }
    m_ShopTitle->SetActive(hasChests);
    // Boxes are paired with the row's items by position, so their order here must follow the
    // table's.
    ShowBoxes(1, {m_LowEquipBox, m_HighEquipBox});
    ShowBoxes(3, {m_EquipMatBox, m_FighterMatBox, m_GemBox});
}

void ShopVC::ShowBoxes(int32_t rowId, std::initializer_list<Ref<SceneObject>> boxes) {
    const StoreRowGroup* row = Properties().storeConfig->storeRowDic.Find(rowId);
    // The shorter list decides. With three boxes and two items the third box keeps its state, and
    // a missing row changes none.
    const size_t count = row ? std::min(row->itemList.size(), boxes.size()) : 0;
    for (size_t i = 0; i < count; ++i) boxes.begin()[i]->SetActive(row->itemList[i]->active);
}

void ShopVC::ShowChests() {
    for (ShopChest* chest : object().AllBelow<ShopChest>()) chest->Show(SharedProperties());
    for (ShopTenChests* chests : object().AllBelow<ShopTenChests>()) chests->Show(SharedProperties());
}

namespace {

// Shows the items in the group's cells, one in each, in their order.
template <class Cell, class Show>
void FillCells(const SceneObject& group, const std::vector<const StoreItemDef*>& items, Show&& show) {
    const std::vector<Cell*> cells = group.AllBelow<Cell>(true);
    // Cells without an item are reported and left as they are. Items beyond the last cell are
    // dropped without a message.
    if (cells.size() > items.size()) Log::Error("Dont have engough storeItemDefs ");
    for (size_t i = 0; i < std::min(cells.size(), items.size()); ++i) {
        cells[i]->object().SetActive(items[i]->active);
        // A cell whose item is switched off is only hidden, not filled.
        if (items[i]->active) show(*cells[i], *items[i]);
    }
}

}  // namespace

void ShopVC::ShowCards() {
    FillCells<NoAdsCardCell>(*m_noAdsCardGroup, Properties().storeConfig->GetStoreItems(StoreItemType::SubscriptItem),
                             [this](NoAdsCardCell& cell, const StoreItemDef& item) {
                                 cell.Init(item, SharedProperties(), {this, &ShopVC::Take});
                             });
}

void ShopVC::OnAdsCardDurationUpdate(int32_t now) {
    // Only the time and the button are refreshed; the cells keep the item and listener that Init
    // gave them.
    for (NoAdsCardCell* card : m_noAdsCardGroup->AllBelow<NoAdsCardCell>()) card->OnAdsCardDurationUpdate(now);
}

void ShopVC::ShowPacks(const SceneObject& group, StoreItemType type) {
    FillCells<StoreSmallCell>(group, Properties().storeConfig->GetStoreItems(type), [this](StoreSmallCell& cell, const StoreItemDef& item) {
        cell.Init(item, SharedProperties(), {this, &ShopVC::OnClickPack});
    });
}

// A price that the player could pay a moment ago may be too high now.
void ShopVC::OnItemDataChanged(ItemChangeFlag) {
    // Keys and diamonds decide what a chest offers and how its price is marked, and star packs are
    // paid for with items. Diamond packs show a store price, so they aren't redrawn.
    ShowChests();
    ShowPacks(*m_starGroup, StoreItemType::StarItem);
}

// --- Packs ------------------------------------------------------------------------------------------------------

void ShopVC::OnClickPack(const StoreItemDef* item) {
    if (item->typeid_ != StoreItemType::StarItem) return Take(item);
    // The number of stars is worked out when the dialog opens. The answer comes later, so the
    // callback holds its own share of the properties to keep them alive until then.
    GameController::Instance().ShowDialogView(
        TextLocalization::FormatLocalization("ui_Confirmquantity", StoreSmallCell::StarsIn(*item, *Properties().userData)),
        TextLocalization::GetLocalization("ui_Confirmpurchase"), [shop = SharedProperties(), item] { shop->PurchestItem(item->id); }, {}, true);
}

}  // namespace Kestrune
