// Shows what was in a chest. If the next chest is opened from that window, the same window shows it.
#include <optional>

#include "app/hub/GameController.hpp"
#include "app/hub/ProductController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "app/screens/hub/chests/GetEquipProperties.hpp"
#include "app/screens/hub/chests/GetItemsProperties.hpp"
#include "config/GameConst.hpp"
#include "playerdata/AnalyticsProxy.hpp"

namespace Kestrune {

namespace {

// A chest without a point here gives no value, and ReportCost then tracks nothing for it.
std::optional<GameConst::DiamondCostPoint> CostPointOf(OpenChestType chest) {
    using Point = GameConst::DiamondCostPoint;
    switch (chest) {
        case OpenChestType::DiamondLowEquip: return Point::BuyLowEquipBox;
        case OpenChestType::DiamondHighEquip: return Point::BuyHighEquipBox;
        case OpenChestType::DiamondHighEquip10: return Point::Buy10HighEquipBox;
        case OpenChestType::DiamondEquipModule: return Point::BuyEquipModuleBox;
        case OpenChestType::DiamondFighterRes: return Point::BuyFighterResBox;
        case OpenChestType::DiamondFighterMat10: return Point::Buy10FighterResBox;
        case OpenChestType::DiamondGemBox: return Point::BuyGemBox;
        default: return std::nullopt;
    }
}

// The amount is what the chest's definition asks for, since the callers pass only the chest.
void ReportCost(OpenChestType chest) {
    const OpenChestDef* def = DataManager::Instance().openChestConfig->GetOpenChestDef(chest);
    if (const auto point = CostPointOf(chest); point && def) AnalyticsProxy::TrackDiamondCost(*point, def->itemConsumed.itemCount);
}

// Refreshes the window in place if it is already on top, and opens it otherwise. A window with
// this id that lies under another one doesn't count.
void ShowResult(const std::string& screenId, const std::shared_ptr<WindowProperties>& record) {
    WindowController* current = UIFrame::Main()->CurrentWindows();
    if (!current || current->ScreenId() != screenId) return OpenScreen(screenId, record);
    current->SetShowSource(ShowSource::Normal);
    current->Show(record);
}

// The record carries OpenChest, through which the window can ask for another chest. If the window
// is still on top when that result arrives, ShowResult replaces its contents.
void ShowItems(OpenChestType chest, std::vector<ItemDropBundle> drops) {
    ShowResult(ViewConst::VIEW_GET_ITEMS_CHEST, NewRecord<GetItemsProperties>([&](auto& record) {
                   record.openChestType = chest;
                   record.itemDropBundles = std::move(drops);
                   record.OpenChest = {&ProductController::Instance(), &ProductController::OpenChest};
               }));
}

// Compares the enum's number: 4 counts as one piece, 5 only if it is one of the two keys.
// Renumbering OpenChestType therefore changes which window a chest gets.
bool ShowsOnePiece(OpenChestType chest) { return int32_t(chest) <= 4 || chest == OpenChestType::ChestKey1 || chest == OpenChestType::ChestKey2; }

}  // namespace

void ProductController::OnChestOpened(int32_t chestId, const std::vector<int32_t>& equipEntityIds) {
    const auto chest = OpenChestType(chestId);
    // Reported before the check for an empty result, so the cost counts even if no piece came.
    ReportCost(chest);
    EquipData::CompEntities pieces;
    for (const int32_t id : equipEntityIds) pieces.push_back(GameController::userDataProxy().GetOwnedEquipEntity(id));
    // pieces.front() below needs at least one piece.
    if (pieces.empty()) return;

    if (ShowsOnePiece(chest)) {
        ShowResult(ViewConst::VIEW_GETEQUIP, NewRecord<GetEquipProperties>([&](auto& record) {
                       record.openChestType = chest;
                       record.gotComp = pieces.front();
                       record.OpenChest = {this, &ProductController::OpenChest};
                   }));
    } else if (chest == OpenChestType::DiamondHighEquip10) {
        // Goes straight to OpenScreen instead of ShowResult, with all pieces in one record. Any
        // other chest that isn't shown as one piece opens no window here.
        OpenScreen(ViewConst::VIEW_GETEQUIP_TEN, NewRecord<GetEquipTenProperties>([&](auto& record) {
                       record.openChestType = chest;
                       record.gotComps = std::move(pieces);
                   }));
    }
}

void ProductController::OnItemChestOpened(int32_t chestId, const ItemBundles& bundles) {
    const auto chest = OpenChestType(chestId);
    ReportCost(chest);
    // This window takes the bundles as they are. For the others each bundle becomes one drop, so
    // three bundles give three drops.
    if (chest == OpenChestType::DiamondFighterMat10) {
        OpenScreen(ViewConst::VIEW_GETITEM_TEN, NewRecord<GetItemTenProperties>([&](auto& record) {
                       record.openChestType = chest;
                       record.itemBundles = bundles;
                   }));
        return;
    }
    std::vector<ItemDropBundle> drops;
    for (const ItemBundle& bundle : bundles) drops.push_back(bundle.ToItemDropBundle());
    ShowItems(chest, std::move(drops));
}

// The drops come ready for ShowItems, so nothing is converted. An empty list still reaches the
// window.
void ProductController::OnGemChestOpened(int32_t chestId, const std::vector<ItemDropBundle>& drops) {
    ReportCost(OpenChestType(chestId));
    ShowItems(OpenChestType(chestId), drops);
}

}  // namespace Kestrune
