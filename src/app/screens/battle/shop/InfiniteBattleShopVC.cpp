/*
 * Runs the shop between the waves of an endless flight. Opening it picks the first equipment and
 * skills; each tab then builds its cells anew from these lists, from the battle or from the table
 * of star offers. A tap on a cell comes back here, where the price is taken, the goods are handed
 * to the battle and all cells are redrawn, since one purchase can change the others. A refresh is
 * paid in stars and replaces the list of the current tab. Closing hides the panel and lets the
 * fight go on.
 */
#include "app/screens/battle/shop/InfiniteBattleShopVC.hpp"

#include "app/ads/AdManagerBase.hpp"
#include "app/hub/GameController.hpp"
#include "app/screens/battle/GridRows.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune::UI {

COMPONENT(InfiniteBattleShopVC, PanelController)

SCREEN_BINDER(InfiniteBattleShopProperties& props) {
    StageController& stage = *StageController::Instance();
    props.FinishBattleShop = {&stage, &StageController::FinishBattleShop};
    props.battleData = &stage.battleData;
    props.userDataProxy = &DataManager::Instance().userDataProxy();
    props.battleShopConfig = DataManager::Instance().battleStarShopConfig.get();
}

void InfiniteBattleShopVC::AddListeners() {
    equipToggle->onValueChanged.AddListener(this, &InfiniteBattleShopVC::OnEquipToggleValueChanged);
    upgradeToggle->onValueChanged.AddListener(this, &InfiniteBattleShopVC::OnUpgradeToggleValueChanged);
    skillToggle->onValueChanged.AddListener(this, &InfiniteBattleShopVC::OnSkillToggleValueChanged);
    starToggle->onValueChanged.AddListener(this, &InfiniteBattleShopVC::OnStarToggleValueChanged);
    closeBtn->onClick.AddListener(this, &InfiniteBattleShopVC::OnClickCloseBtn);
    refreshBtn->onClick.AddListener(this, &InfiniteBattleShopVC::OnClickRefreshBtn);
    // What the sheet measures without its one row of cells: 900 with cells of 300 leaves 600. It
    // has to be read before FitSheet changes the size, or the added rows would be counted twice.
    sheetHeight = sheet->sizeDelta().y - itemContent->Get<GridLayoutGroup>()->cellSize.y;
}

void InfiniteBattleShopVC::OnPropertiesSet() {
    Data::BattleData& battle = *Properties().battleData;
    // Each opening starts over: refreshes are counted from 0 again, and offers of stars that were
    // bought last time can be bought once more.
    equipRefreshCount = skillRefreshCount = 0;
    selectEquips.clear();
    battle.SelectEquipEntities(0, selectEquips);
    battleSkillDefDic.Clear();
    // Without a stage template the list stays empty, and with it the skill page.
    if (battle.currInfStageTmpl) battle.SelectBattleSkills(battle.currInfStageTmpl->skillMaxCount, 0, battleSkillDefDic);
    battleStarShopDic.Clear();
    equipToggle->SetIsOn(true);
    // Called directly so that the page is filled with the new offers even if the toggle was on
    // already and reports no change.
    ShowTab(*equipToggle, TabType::SelectEquip, true);
}

// --- Pages ------------------------------------------------------------------------------------------------------------------------

void InfiniteBattleShopVC::SetToggleTextColor(const Toggle& toggle, bool on) {
    static constexpr Color chosen{1, 201 / 255.0f, 38 / 255.0f}, other{181 / 255.0f, 124 / 255.0f, 65 / 255.0f};
    toggle.transform().Find("Text")->object().Get<Text>()->color = on ? chosen : other;
}

void InfiniteBattleShopVC::ShowTab(Toggle& toggle, TabType tab, bool on) {
    SetToggleTextColor(toggle, on);
    // A change of tabs concerns two toggles; the one going off just loses its colour, and the one
    // going on fills the page.
    if (!on) return;
    currTab = tab;
    FillTab();
}

void InfiniteBattleShopVC::FillTab() {
    // The callbacks of the cells hold references to them, so cells and callbacks go together here
    // and are made anew below.
    for (const Ref<BattleShopItemCell>& cell : battleShopItemCells) Destroy(&cell->object());
    battleShopItemCells.clear();
    // The other two pages settle the button themselves through ShowRefresh.
    if (currTab == TabType::UpgradeEquip || currTab == TabType::Star) refreshBtn->object().SetActive(false);
    switch (currTab) {
        case TabType::SelectEquip: FillSelectEquip(); break;
        case TabType::UpgradeEquip: FillUpgradeEquip(); break;
        case TabType::Skill: FillSkills(); break;
        case TabType::Star: FillStars(); break;
    }
    if (battleShopItemCells.empty()) refreshBtn->object().SetActive(false);  // he has all there is: other offers would be none either
    FitSheet();
}

void InfiniteBattleShopVC::FitSheet() {
    const GridLayoutGroup& grid = *itemContent->Get<GridLayoutGroup>();
    // Computed from the stored height, not from the present one, so that repeated calls do not add
    // up. With 600 stored and rows that take 620, the sheet becomes 1220 high.
    sheet->SetSizeDelta({sheet->sizeDelta().x, sheetHeight + HeightOfRows(grid, battleShopItemCells.size())});
    offers->SetVerticalNormalizedPosition(1);
}

BattleShopItemCell& InfiniteBattleShopVC::AddCell() {
    // The reference is to the cloned component, not to the element of the vector, so it stays
    // valid when the vector grows.
    BattleShopItemCell& cell = *battleShopItemCells.emplace_back(&Clone(*battleShopItemTemplate, itemContent.get()));
    cell.canPay = {this, &InfiniteBattleShopVC::CanPay};
    return cell;
}

void InfiniteBattleShopVC::FillSelectEquip() {
    const Data::BattleData& battle = *Properties().battleData;
    // The price asked for is that of the next refresh: after none, that of number 1.
    ShowRefresh(equipRefreshCount, battle.GetEquipReselectMaxCount(), battle.GetEquipReselectCost(equipRefreshCount + 1));
    for (const Entity& entity : selectEquips) {
        BattleShopItemCell& cell = AddCell();
        // The entity is captured by value, which keeps it alive even when a refresh clears
        // selectEquips.
        cell.InitSelectEquip(entity, [this, entity, &cell] { OnClickSelectEquipCell(entity, cell); });
    }
}

void InfiniteBattleShopVC::FillUpgradeEquip() {
    // Asked anew at each filling, because a purchase on the equipment page can change what may be
    // upgraded.
    upgradeableEquips.clear();
    Properties().battleData->GetUpgradeableEquipEntities(upgradeableEquips);
    for (const Entity& entity : upgradeableEquips) {
        BattleShopItemCell& cell = AddCell();
        cell.InitUpgradeEquip(entity, [this, entity, &cell] { OnClickUpgradeEquipCell(entity, cell); });
    }
}

void InfiniteBattleShopVC::FillSkills() {
    const Data::BattleData& battle = *Properties().battleData;
    ShowRefresh(skillRefreshCount, battle.GetSkillReselectMaxCount(), battle.GetSkillReselectCost(skillRefreshCount + 1));
    for (const auto& [card, skill] : battleSkillDefDic) {
        BattleShopItemCell& cell = AddCell();
        cell.InitSkill(card, skill, battle, [this, card = card, skill = skill, &cell] { OnClickSkillCell(card, skill, cell); });
    }
}

void InfiniteBattleShopVC::FillStars() {
    for (const auto& [id, offer] : Properties().battleShopConfig->BattleStarShopDefDic) {
        BattleShopItemCell& cell = AddCell();
        // Refers to the entry in the table, not to the loop's variable, so the table must stay
        // unchanged while the cells exist.
        cell.InitStar(offer, battleStarShopDic.Contains(id), [this, &offer = offer, &cell] { OnClickStarCell(offer, cell); });
    }
}

// The last stars of the wave may still be on their way to the fighter.
void InfiniteBattleShopVC::Update() {
    if (!showing()) return;
    const int32_t stars = Properties().battleData->ItemCount(ItemType::BattleStar);
    // Stores the new number and compares the old one in a single step, so the cells are redrawn
    // only in a frame in which the number of stars differs.
    if (std::exchange(knownStars, stars) != stars) ResetCells();
}

void InfiniteBattleShopVC::ResetCells() {
    for (const Ref<BattleShopItemCell>& cell : battleShopItemCells) cell->ResetCell();
    MarkRefreshCost();
}

// --- Other offers, for stars ------------------------------------------------------------------------------------------------------

// A refresh without a price of its own leaves the button as it is: it costs what the one before did.
void InfiniteBattleShopVC::ShowRefresh(int32_t done, int32_t most, const std::vector<ItemBundle>* cost) {
    // With at most 2 refreshes, the button is there after 0 and 1 of them and gone after the
    // second.
    if (done >= most) return refreshBtn->object().SetActive(false);
    if (!cost || cost->empty()) return;
    refreshBtn->object().SetActive(true);
    currRefreshCost = cost->front().itemCount;
    refreshCost->text = std::to_string(currRefreshCost);
    MarkRefreshCost();
}

void InfiniteBattleShopVC::OnClickRefreshBtn() {
    // Has to come first: a refresh that cannot be paid leaves the offers and the counts as they
    // are.
    if (!TryConsumeStar(currRefreshCost)) return;
    Data::BattleData& battle = *Properties().battleData;
    const bool isSkills = currTab == TabType::Skill;
    if (isSkills) {
        battleSkillDefDic.Clear();
        // Raised before the call, because 0 stands for the selection made at opening and the first
        // refresh is number 1.
        battle.SelectBattleSkills(battle.currInfStageTmpl->skillMaxCount, ++skillRefreshCount, battleSkillDefDic);
    } else {
        selectEquips.clear();
        battle.SelectEquipEntities(++equipRefreshCount, selectEquips);
    }
    // Builds the cells for the new list and, through ShowRefresh, sets the price of the next
    // refresh or hides the button.
    FillTab();
    UIFrame::Main()->IgnoreDoubleTap();  // a second refresh costs more, and nobody has seen these offers yet
    AnalyticsProxy::TrackBattleRefreshStore(battle.currWaveIndex, currRefreshCost, int32_t(currTab), isSkills ? skillRefreshCount : equipRefreshCount);
}

// --- Buying -------------------------------------------------------------------------------------------------------------------------

bool InfiniteBattleShopVC::CanPay(const ItemBundle& price) const {
    const bool isOfBattle = price.itemType == ItemType::BattleStar;
    // Battle stars belong to the running battle, while other currencies, such as diamonds, come
    // from the player's own store.
    return price.itemCount <= (isOfBattle ? Properties().battleData->ItemCount(price.itemType) : Properties().userDataProxy->GetItemCount(price.itemType));
}

void InfiniteBattleShopVC::MarkRefreshCost() { PriceText::Mark(*refreshCost, CanPay({ItemType::BattleStar, currRefreshCost})); }

bool InfiniteBattleShopVC::TryConsumeStar(int32_t cost) {
    // CanPay would accept a negative price, since it is below any number of stars.
    if (cost < 0) return false;  // the offer has no price
    // The hint about missing stars appears both when the number is too small and when the battle
    // declines to take them.
    if (CanPay({ItemType::BattleStar, cost}) && Properties().battleData->TryConsumeBattleStar(cost)) return true;
    GameController::Instance().ShowNotEnoughTipsByItemType(ItemType::BattleStar);
    return false;
}

void InfiniteBattleShopVC::Bought(BattleShopItemCell& cell, int32_t cost, int32_t id, int32_t level) {
    cell.OnPurchaseSuccess();
    // Redraws the bought cell too, which is how it gets its final state or its next price.
    ResetCells();
    AnalyticsProxy::TrackBattleStarCost(Properties().battleData->currWaveIndex, cost, int32_t(currTab), id, level);
}

void InfiniteBattleShopVC::OnClickSelectEquipCell(const Entity& entity, BattleShopItemCell& cell) {
    const int32_t cost = EquipExtension::GetBattleShopCostItemsCount(*entity);
    // The check for a bought piece comes first, so a late tap takes no stars.
    if (entity->IsBought() || !TryConsumeStar(cost)) return;
    Properties().battleData->UseEquipEntity(entity, true);
    // The cards on the skill page were picked for the former equipment, so they are matched again
    // once the new piece is in use.
    Properties().battleData->ReplaceToEquivalentSkills(battleSkillDefDic);
    Bought(cell, cost, entity->compId, entity->battleLevel);
}

void InfiniteBattleShopVC::OnClickUpgradeEquipCell(const Entity& entity, BattleShopItemCell& cell) {
    // Read before the upgrade, because the report needs the price that was paid and not that of
    // the level after.
    const int32_t cost = EquipExtension::GetBattleShopUpgCostItemCount(*entity, ItemType::BattleStar);
    if (!TryConsumeStar(cost)) return;
    Properties().battleData->UpgradeEquipEntity(entity, true);
    Bought(cell, cost, entity->compId, entity->battleLevel);
}

void InfiniteBattleShopVC::OnClickSkillCell(int32_t cardId, const BattleSkillDef* skill, BattleShopItemCell& cell) {
    // A card without a price cannot be bought; this also guards the call of front() below.
    if (skill->battleCostItems.empty()) return;
    const int32_t cost = skill->battleCostItems.front().itemCount;
    if (!TryConsumeStar(cost)) return;
    Properties().battleData->UseBattleSkill(cardId, skill, false, true);
    Bought(cell, cost, skill->id, 0);
}

void InfiniteBattleShopVC::OnClickStarCell(const BattleStarShopDef& offer, BattleShopItemCell& cell) {
    if (offer.isad) {
        // The answer comes after the video, when another tab may have destroyed the cell; the Ref
        // is therefore checked before the cell is used.
        AdManagerBase::Inst().ShowRewardAd(AdPoint::BattleStarShop, [this, &offer, shown = Ref<BattleShopItemCell>(&cell)](bool isRewarded) {
            if (isRewarded && shown) SuccessPurchasedStar(offer, *shown);
        });
        return;
    }
    IUserDataProxy& player = *Properties().userDataProxy;
    // Checked before anything is taken, so a player with too few diamonds gets the hint and loses
    // nothing.
    if (player.DiamondCount() < offer.price.itemCount) return GameController::Instance().ShowTipsText("diamond_not_enough");
    player.ConsumeDiamondInBattle(offer.price.itemCount);
    AnalyticsProxy::TrackDiamondCost(GameConst::DiamondCostPoint::BuyStarBattle, offer.price.itemCount);
    SuccessPurchasedStar(offer, cell);
}

void InfiniteBattleShopVC::SuccessPurchasedStar(const BattleStarShopDef& offer, BattleShopItemCell& cell) {
    Properties().battleData->AcquireItem(offer.number.itemType, offer.number.itemCount);
    // Must follow AcquireItem, so that the saved battle contains the new stars.
    Properties().battleData->SaveBattlingData(false);  // because the price that was paid is stored at once too
    // Outlives the cell: when the player leaves the tab and returns, FillStars marks the new cell
    // as bought from this entry.
    battleStarShopDic[offer.id] = true;
    cell.OnPurchaseSuccess();
    ResetCells();
}

void InfiniteBattleShopVC::OnClickCloseBtn() {
    // A second tap on a panel that is no longer showing must not finish the shop twice.
    if (!showing()) return;
    UIFrame::Main()->HidePanel(ScreenId());
    Properties().FinishBattleShop();
}

}  // namespace Kestrune::UI
