/*
 * Shows which login rewards are collected and which one is due, and lets the player take it alone
 * or together with an extra one for watching an ad. RefreshCells finds the due day from the
 * record; a press on the receive button fixes it as chosenDay and opens the window with the two
 * choices. Both choices end in Claim, which only asks the user data for the reward. The result
 * comes back as an event to OnClaimRewardFinish, which counts the rewards for analytics and shows
 * them.
 */
#include "app/screens/hub/daily/SevenDaysLoginVC.hpp"

#include "app/ads/AdManagerBase.hpp"
#include "app/hub/GameController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "app/screens/battle/rewards/ExtraRewardVCProperties.hpp"
#include "config/tables/BaseConfig.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "services/AppData.hpp"
#include "stage/controller/StageController.hpp"

namespace Kestrune {

COMPONENT(SevenDaysLoginVC, WindowController)

SCREEN_BINDER(SevenDaysLoginProperties& props) {
    props.userData = &GameController::userDataProxy();
    props.sevenDaysConfig = DataManager::Instance().sevenDaysLoginConfig.get();
}

void SevenDaysLoginVC::AddListeners() { receiveButton->onClick.AddListener(this, &SevenDaysLoginVC::OnReceiveBtnClick); }

void SevenDaysLoginVC::OnPropertiesSet() {
    Listen(&Properties().userData->onReceiveSevenDaysRewardEvent, &SevenDaysLoginVC::OnClaimRewardFinish);
    Properties().userData->GetSevenDaysLoginInfo();
    RefreshCells();
    StageController::Instance()->HideGuide.Invoke();
}

void SevenDaysLoginVC::RefreshCells() {
    using enum SevenDaysRewardCell::CellState;
    const SevenDaysLoginProperties& props = Properties();
    SevenDaysLoginRecord record;
    props.userData->GetSevenDaysLoginRecord(record);
    lastAvaliabeDayIndex = -1;
    // Goes from the last day to the first, so that the first uncollected day found is the latest
    // one due. With currentDay 4 and days 1 and 3 collected, day 4 (index 3) is Selected, and day
    // 2 stays Normal although it can still be collected later. A record shorter than the row of
    // cells counts as not collected.
    for (int32_t i = int32_t(sevenDaysRewardCells.size()) - 1; i >= 0; --i) {
        const SevenDaysDef* day = props.sevenDaysConfig->GetSevenDaysDefByIndex(i);
        if (!day) continue;
        const bool isCollected = size_t(i) < record.claimedRewards.size() && record.claimedRewards[size_t(i)] != 0;
        const bool isDue = !isCollected && lastAvaliabeDayIndex < 0 && i < record.currentDay;
        if (isDue) lastAvaliabeDayIndex = i;
        sevenDaysRewardCells[size_t(i)]->Refresh(*day, ViewOf(day->rewards, day->icon), isCollected ? Cleared : isDue ? Selected : Normal);
    }
    receiveButton->interactable = lastAvaliabeDayIndex >= 0;
}

ItemViewInfo SevenDaysLoginVC::ViewOf(const ItemRewardConf& reward, const std::string& icon) const {
    ItemViewInfo info = Properties().userData->GetItemViewInfo(reward.ToItemDropBundle());
    info.spriteFullPath = icon;
    return info;
}

// --- Collecting -------------------------------------------------------------------------------------------------

void SevenDaysLoginVC::OnReceiveBtnClick() {
    const SevenDaysDef* day = Properties().sevenDaysConfig->GetSevenDaysDefByIndex(lastAvaliabeDayIndex);
    if (!day) return;
    // Keeps the day's own number, not its index: the claim and its answer both look the day up by
    // number.
    chosenDay = day->day;
    auto choice = std::make_shared<ExtraRewardVCProperties>();
    choice->oriItemVI = ViewOf(day->rewards, day->icon);
    choice->extraItemVI = ViewOf(day->extraRewards, day->extraicon);
    choice->onClickClaimSingle = {this, &SevenDaysLoginVC::ClaimSingle};
    choice->onClickClaimAll = {this, &SevenDaysLoginVC::ClaimAll};
    OpenScreen(ViewConst::VIEW_EXTRA_REWARD, choice);
}

void SevenDaysLoginVC::ClaimAll() {
    // The time is checked before the ad, so that nobody watches one in vain, and once more in
    // Claim, because time passes while it runs.
    if (AppData::CheckTimeValid()) AdManagerBase::Inst().ShowRewardAd(AdPoint::SevenDaysLogin, {this, &SevenDaysLoginVC::OnVideoEnd});
}

void SevenDaysLoginVC::OnVideoEnd(bool isRewarded) {
    if (isRewarded) Claim(true);
}

void SevenDaysLoginVC::Claim(bool byRv) {
    if (AppData::CheckTimeValid()) Properties().userData->ClaimSevenDaysLoginReward(chosenDay, byRv);
}

void SevenDaysLoginVC::OnClaimRewardFinish(int32_t dayNumber, bool byRv, bool success) {
    const SevenDaysDef* day = Properties().sevenDaysConfig->GetSevenDaysDef(dayNumber);
    if (!success || !day) return;
    // The answer says which choice was made, so the list is built from byRv and not from anything
    // this window remembers.
    const std::vector<ItemDropBundle> rewards = byRv ? day->totleRewardBundles() : day->rewards.ToItemDropBundle().ToArray();
    for (const ItemDropBundle& reward : rewards)
        if (reward.isItem() && DataManager::Instance().baseConfig->GetItemDef(reward.itemId)->type == ItemType::Diamond)
            AnalyticsProxy::TrackDiamondOutput(GameConst::DiamondOutputPoint::SevenDaysLogin, reward.itemCount);
    AnalyticsProxy::TrackItemOutput(GameConst::ItemOutputPoint::SevenDaysLogin, rewards);
    AnalyticsProxy::TrackSevenDaysReward(dayNumber, byRv ? 1 : 0);
    GameController::Instance().ShowRewardWindow(rewards);
}

}  // namespace Kestrune
