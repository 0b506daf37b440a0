/*
 * Shows the price of a reset and the items that it returns, then has the player data carry it out.
 * The press on OK only starts the reset; the outcome arrives through onResetFighterEvent, whose
 * handler closes the window, shows the rewards and reports spent diamonds. The binder supplies the
 * services, but the fighter must be set before the properties are shown.
 */
#include "app/screens/hub/fighters/ResetFighterView.hpp"

#include "app/hub/GameController.hpp"
#include "config/tables/BaseConfig.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/growth/FighterModel.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune {

COMPONENT(ResetFighterView, WindowController)

SCREEN_BINDER(ResetFighterProperties& props) {
    props.userData = &GameController::userDataProxy();
    props.fighterModel = props.userData->RetrieveModel<FighterModel>();
    props.ShowNotEnoughTipsByItemType = {&GameController::Instance(), &GameController::ShowNotEnoughTipsByItemType};
}

SAMPLE_RECORD(ResetFighterProperties& record) {
    record.userData->SetFighterRecord({1, 14, 2, 0});
    record.fighterEntity = record.userData->GetFighterEntity(1);
}

void ResetFighterView::AddListeners() { m_OkBtn->onClick.AddListener(this, &ResetFighterView::OnOkBtnClick); }

void ResetFighterView::OnPropertiesSet() {
    const ResetFighterProperties& props = Properties();
    Listen(&props.userData->onResetFighterEvent, &ResetFighterView::onFighterReseted);
    PriceText::Show(*m_CostText, props.fighterEntity->def->FighterReset, *props.userData);
    listView->Init();
    // The loop below only appends, so rows from an earlier opening have to go first.
    listView->RemoveAllItems();
    for (const ItemBundle& item : props.fighterModel->GetResetFighterReturnItemBundle(*props.fighterEntity))
        listView->AddItem("", ItemRewardConf{.itemType = item.itemType, .itemCount = item.itemCount}, false);
}

void ResetFighterView::OnOkBtnClick() {
    const ResetFighterProperties& props = Properties();
    const ItemBundle& price = props.fighterEntity->def->FighterReset;
    // The price is checked before the reset is asked for. A player who has too little gets the tip
    // for the missing item type, and the window stays open.
    if (props.userData->CheckItem(price.itemType, price.itemCount)) props.userData->ResetFighter(*props.fighterEntity);
    else props.ShowNotEnoughTipsByItemType(price.itemType);
}

void ResetFighterView::onFighterReseted(const UnitData::ResetFighterData& data) {
    // Taken from the event and not from Properties(), so the price and id used below do not depend
    // on the window after it has closed.
    const UnitData::FighterDef& fighter = *data.fighterEntity->def;
    // If the window is not showing, only the closing is skipped; rewards and tracking still
    // follow.
    if (showing()) UI_Close();
    GameController::Instance().ShowRewardWindow(DataManager::Instance().baseConfig->GetItemDropDefFromItemBundle(data.returnItems));
    if (fighter.FighterReset.itemType == ItemType::Diamond)
        AnalyticsProxy::TrackDiamondCost(GameConst::DiamondCostPoint::ResetFighter, fighter.FighterReset.itemCount, std::to_string(fighter.id));
}

}  // namespace Kestrune
