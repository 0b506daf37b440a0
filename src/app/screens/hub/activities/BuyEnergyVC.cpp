/*
 * Draws the energy window and keeps it current while it is open. The binder supplies the player
 * data, the two purchase actions and the countdown; OnPropertiesSet subscribes to the changes and
 * then draws both halves once. After that, item changes and countdown ticks redraw the energy
 * text, and running-data changes redraw the offers. The click handlers only call the bound actions
 * and redraw nothing themselves.
 */
#include "app/screens/hub/activities/BuyEnergyVC.hpp"

#include "app/ads/AdManagerBase.hpp"
#include "app/hub/GameController.hpp"
#include "config/GameConst.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/items/PriceText.hpp"
#include "ui/items/RewardAdBtnCtr.hpp"

namespace Kestrune {

COMPONENT(BuyEnergyVC, WindowController)

SCREEN_BINDER(BuyEnergyProperties& props) {
    GameController& hub = GameController::Instance();
    props.userData = &GameController::userDataProxy();
    props.getFreeEnergyFunc = [&hub] { hub.ShowVideoByFreeEnergy(); };
    props.diamondEnergyFunc = {&hub, &GameController::DiamondBuyEnergy};
    props.onEnergyRcvrTimeUpdate = &hub.onEnergyRcvrTimeUpdate;
    props.GetEnergyRcvrRemaining = {&hub, &GameController::GetEnergyRcvrRemaining};
}

void BuyEnergyVC::AddListeners() {
    m_WatchAdBtn->onClick.AddListener(this, &BuyEnergyVC::OnWatchAdBtnClick);
    m_DiamondBtn->onClick.AddListener(this, &BuyEnergyVC::OnDiamondBtnClick);
}

void BuyEnergyVC::OnPropertiesSet() {
    const BuyEnergyProperties& props = Properties();
    Listen(&props.userData->onItemDataChanged, &BuyEnergyVC::OnItemDataChanged);
    Listen(&props.userData->onRunningDataChanged, &BuyEnergyVC::OnRunningDataChanged);
    Listen(props.onEnergyRcvrTimeUpdate, &BuyEnergyVC::OnEnergyRcvrTimeUpdate);
    m_WatchAdBtn->Get<RewardAdBtnCtr>()->SetState(AdManagerBase::IsNoAdsItemAvaliable());
    AnalyticsProxy::TrackAdBtnShow(AdPoint::FreeEnergy);
    // The events report changes only, so both halves need this first drawing by hand.
    UpdateInfo();
    UpdateEnergyRcvrDisplay();
    StageController::Instance()->HideGuide.Invoke();
}

void BuyEnergyVC::UpdateInfo() {
    const int32_t freeLeft = Properties().userData->RemainFreeEnergyCount();
    m_FreeEnergyCountText->text = "x" + std::to_string(GameConst::ENERGY_FREE_COUNT);
    m_TodayRemainText->SetKeyAndParams("frequency", true, freeLeft);
    // At zero the button stops reacting; OnWatchAdBtnClick checks the count once more before it
    // calls the action.
    m_WatchAdBtn->interactable = freeLeft > 0;
    m_DiamondEnergyCountText->text = "x" + std::to_string(GameConst::ENERGY_DIAMOND_COUNT);
    PriceText::Show(*m_DiamondCostText, {ItemType::Diamond, GameConst::ENERGY_DIAMOND_COST}, *Properties().userData);
}

void BuyEnergyVC::UpdateEnergyRcvrDisplay() {
    const int32_t energy = Properties().userData->EnergyCount();
    const bool isFull = energy >= GameConst::ENERGY_LIMIT;  // no energy comes by itself then
    // The remaining time is asked for at each call, not taken from the event's argument, so item
    // changes can use this method too. Both keys get the same two parameters.
    m_RemainEnergyText->SetKeyAndParams(isFull ? "energy_full" : "energy_now", true, energy, CountdownText::MinutesSeconds(Properties().GetEnergyRcvrRemaining()));
}

}  // namespace Kestrune
