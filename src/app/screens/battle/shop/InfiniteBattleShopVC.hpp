// The shop between the waves of an endless flight ("InfiniteBattleShopView"): four pages, paid with the stars of this flight.
#pragma once
#include <vector>

#include "app/screens/battle/shop/BattleShopItemCell.hpp"
#include "app/screens/battle/shop/InfiniteBattleShopProperties.hpp"
#include "engine/ui/ScrollRect.hpp"
#include "engine/ui/Toggle.hpp"
#include "ui/framework/APanelController.hpp"

namespace Kestrune::UI {

// Holds the state of a shop in which four toggles switch the page and one list of cells serves all
// of them. Each toggle handler hands its own toggle, its page and the new state to ShowTab, so
// switching pages has a single way in. Each page has its own Fill method and each kind of offer
// its own click handler, while the cell list, the current page and the refresh counters belong to
// the whole screen.
class InfiniteBattleShopVC : public APanelController<InfiniteBattleShopProperties> {
public:
    MEMBER_ENUM(TabType, SelectEquip, UpgradeEquip, Skill, Star)

    void Update() override;

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    using Entity = BattleShopItemCell::Entity;

    // The off state is passed on just like the on state, so ShowTab hears of a page being left as
    // well as of one being opened.
    void OnEquipToggleValueChanged(bool on) { ShowTab(*equipToggle, TabType::SelectEquip, on); }
    void OnUpgradeToggleValueChanged(bool on) { ShowTab(*upgradeToggle, TabType::UpgradeEquip, on); }
    void OnSkillToggleValueChanged(bool on) { ShowTab(*skillToggle, TabType::Skill, on); }
    void OnStarToggleValueChanged(bool on) { ShowTab(*starToggle, TabType::Star, on); }
    void ShowTab(Toggle& toggle, TabType tab, bool on);
    static void SetToggleTextColor(const Toggle& toggle, bool on);

    void FillTab();
    void FillSelectEquip();
    void FillUpgradeEquip();
    void FillSkills();
    void FillStars();
    BattleShopItemCell& AddCell();
    void ResetCells();
    void FitSheet();
    void ShowRefresh(int32_t done, int32_t most, const std::vector<ItemBundle>* cost);

    void OnClickSelectEquipCell(const Entity& entity, BattleShopItemCell& cell);
    void OnClickUpgradeEquipCell(const Entity& entity, BattleShopItemCell& cell);
    void OnClickSkillCell(int32_t cardId, const BattleSkillDef* skill, BattleShopItemCell& cell);
    void OnClickStarCell(const BattleStarShopDef& offer, BattleShopItemCell& cell);
    void SuccessPurchasedStar(const BattleStarShopDef& offer, BattleShopItemCell& cell);
    void Bought(BattleShopItemCell& cell, int32_t cost, int32_t id, int32_t level);
    // This is const and can't change the screen's own members, unlike TryConsumeStar, so it suits
    // a check that may run without a purchase.
    bool CanPay(const ItemBundle& price) const;
    void MarkRefreshCost();
    bool TryConsumeStar(int32_t cost);
    void OnClickRefreshBtn();
    void OnClickCloseBtn();

    Ref<Toggle> upgradeToggle, equipToggle, skillToggle, starToggle;
    Ref<BattleShopItemCell> battleShopItemTemplate;
    Ref<Transform> itemContent;
    Ref<RectTransform> sheet;
    Ref<ScrollRect> offers;
    Ref<Button> closeBtn, refreshBtn;
    Ref<Text> refreshCost;
    FIELDS_OF(APanelController, upgradeToggle, equipToggle, skillToggle, starToggle, battleShopItemTemplate, itemContent, sheet, offers, closeBtn, refreshBtn,
              refreshCost)

    EquipData::CompEntities selectEquips, upgradeableEquips;
    Data::BattleSkills battleSkillDefDic;
    OrderedMap<int32_t, bool> battleStarShopDic;  // which offers were bought since the shop opened
    std::vector<Ref<BattleShopItemCell>> battleShopItemCells;
    // Uses the same values that the toggle handlers pass, and names a valid page before any of
    // them has run.
    TabType currTab = TabType::SelectEquip;
    // Equipment and skills are counted apart, so a refresh of one needn't touch the count of the
    // other. The upgrade and star pages have no counter.
    int32_t equipRefreshCount = 0, skillRefreshCount = 0;
    int32_t currRefreshCost = 0, knownStars = 0;
    float sheetHeight = 0;  // without offers
};

}  // namespace Kestrune::UI
