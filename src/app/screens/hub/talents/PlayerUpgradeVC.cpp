/*
 * Settles the reward for a rise in level once, when the window opens, and hands it over when a
 * button is pressed. Both ways of taking it meet in ToGetReward, which passes the items to the
 * user data; the answer comes back through onRewardCollected, and OnRewardCollected then closes
 * this window and opens the reward window. ToGetReward relies on that answer arriving before
 * CollectReward returns.
 */
#include "app/screens/hub/talents/PlayerUpgradeVC.hpp"

#include "app/ads/AdManagerBase.hpp"
#include "app/console/Console.hpp"
#include "app/hub/GameController.hpp"
#include "config/GameConst.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/OtherConfig.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune {

COMPONENT(PlayerUpgradeVC, WindowController)

SCREEN_BINDER(PlayerUpgradeProperties& props) {
    props.userData = &GameController::userDataProxy();
    props.levels = DataManager::Instance().otherConfig.get();
}

// Reads the level before and after a console command that is given the current level's
// requiredExp, so it works on the real user data. The binder must have set userData by then.
SAMPLE_RECORD(PlayerUpgradeProperties& record) {
    record.oldPlayerLv = record.userData->CurrLevel();
    Console::Execute("itemexp " + std::to_string(record.userData->GetCurrUserLevelTemplate()->requiredExp));
    record.newPlayerLv = record.userData->CurrLevel();
}

void PlayerUpgradeVC::AddListeners() {
    m_GetBtn->onClick.AddListener(this, &PlayerUpgradeVC::GetReward);
    m_OneGetBtn->onClick.AddListener(this, &PlayerUpgradeVC::GetReward);
    m_DoubleBtn->onClick.AddListener(this, &PlayerUpgradeVC::OnDoubleRewardBtnClick);
}

// The reward is settled when the window opens; a player who comes back to the window finds the same.
void PlayerUpgradeVC::OnPropertiesSet() {
    // Returning here also keeps the level-up from being tracked a second time.
    if (showSource() == ShowSource::History) return;
    Listen(&Properties().userData->onRewardCollected, &PlayerUpgradeVC::OnRewardCollected);
    CalcReward();
    // CalcReward puts the diamonds first, even if they are 0, so there is an entry to show and the
    // energy stays out of sight.
    UIUtil::DisplayRwdItems(*itemRoot, *itemCellTemplate, std::span(reward).first(1));
    m_TitleText->SetKeyAndParams("player_lv_upgrade", true, Properties().newPlayerLv);
    m_LevelText->text = std::to_string(Properties().newPlayerLv);
    AnalyticsProxy::TrackPlayerLvUpgrade();
    ShowButtons();
}

// Adds up the rows above the old level up to and including the new one: from 4 to 6, rows 5 and 6
// count and row 4 doesn't. Energy is added only if some is missing: a limit of 30 and a count of
// 22 would give 8, and a full store gives no entry.
void PlayerUpgradeVC::CalcReward() {
    const PlayerUpgradeProperties& props = Properties();
    int32_t diamonds = 0;
    for (const auto& [level, row] : props.levels->userLevelDic)
        if (level > props.oldPlayerLv && level <= props.newPlayerLv) diamonds += row.Rewarddiamond;
    reward = {{ItemType::Diamond, diamonds}};
    const int32_t missing = GameConst::ENERGY_LIMIT - props.userData->EnergyCount();
    if (missing > 0) reward.emplace_back(ItemType::Energy, missing);
}

void PlayerUpgradeVC::ShowButtons() {
    const bool canDouble = Properties().userData->CurrLevel() >= GameConst::PLAYER_UPGRADE_DOUBLE_SKIP;
    m_DoubleBtnBox->SetActive(canDouble);
    m_OneBtnBox->SetActive(!canDouble);
    // An ad that was started earlier may have left the buttons off.
    SetButtonsInteractable(true);
    m_DoubleBtn->Get<UI::RewardAdBtnCtr>()->SetState(AdManagerBase::IsNoAdsItemAvaliable());
    AnalyticsProxy::TrackAdBtnShow(AdPoint::DoublePlayerUpgradeReward);
}

// --- Taking it ----------------------------------------------------------------------------------------------------

void PlayerUpgradeVC::ToGetReward(bool byRv) {
    // A copy, so that reward stays as settled whatever CollectReward does with the list.
    ItemBundles items = reward;
    Properties().userData->CollectReward(RewardType::PlayerUpgrade, byRv, items, {});
    // A collected reward has closed the window through OnRewardCollected by now. If it is still
    // showing, no reward was paid out, so nothing is tracked.
    if (showing()) return UI_Close();  // the reward had been given already
    AnalyticsProxy::TrackDiamondOutput(byRv ? GameConst::DiamondOutputPoint::PlayerLvUpRewardDouble : GameConst::DiamondOutputPoint::PlayerLvUpReward,
                                       items[0].itemCount);
}

void PlayerUpgradeVC::OnDoubleRewardBtnClick() {
    // Keeps a second tap from starting another ad or taking the single reward meanwhile.
    // m_OneGetBtn needs no lock, because its box is hidden while the double button is shown.
    SetButtonsInteractable(false);
    AdManagerBase::Inst().ShowRewardAd(AdPoint::DoublePlayerUpgradeReward, {this, &PlayerUpgradeVC::GetDoubleReward});
}

void PlayerUpgradeVC::GetDoubleReward(bool success) {
    // Comes before the check, so that after a failed ad the player can try again or take the
    // single reward.
    SetButtonsInteractable(true);
    if (success) ToGetReward(true);
}

void PlayerUpgradeVC::SetButtonsInteractable(bool on) { m_GetBtn->interactable = m_DoubleBtn->interactable = on; }

void PlayerUpgradeVC::OnRewardCollected(RewardType rewardType, const ItemBundles& items, const std::vector<int32_t>&) {
    if (rewardType != RewardType::PlayerUpgrade || !showing()) return;
    ItemBundles shown = items;
    std::erase_if(shown, [](const ItemBundle& item) { return item.itemType == ItemType::Energy; });
    UI_Close();
    GameController::Instance().ShowRewardWindow(DataManager::Instance().baseConfig->GetItemDropDefFromItemBundle(shown));
}

}  // namespace Kestrune
