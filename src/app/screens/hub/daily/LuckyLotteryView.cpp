/*
 * Runs the lucky wheel, whose prize is settled before the cursor moves. The start button asks for
 * a turn; the reward event then brings the prize, which is held back while Update moves the cursor
 * from field to field. When the cursor stops on the prize's field, a short delay leads to
 * FinishLuckyLottery, which shows the reward. If the window cannot show the turn, or hides during
 * it, the reward window still opens. UpdateTimes sets the buttons and countdown anew after each of
 * these changes.
 */
#include "app/screens/hub/daily/LuckyLotteryView.hpp"

#include "app/hub/GameController.hpp"
#include "app/hub/ProductController.hpp"
#include "config/tables/BaseConfig.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/core/Time.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "foundation/framework/EventCenter.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "services/AppData.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/items/CellIcon.hpp"

namespace Kestrune {

COMPONENT(LuckyLotteryView, WindowController)

SCREEN_BINDER(LuckyLotteryProperties& props) {
    GameController& hub = GameController::Instance();
    ProductController& products = ProductController::Instance();
    const DataManager& data = DataManager::Instance();
    props.userData = &data.userDataProxy();
    props.openChestConfig = data.openChestConfig.get();
    props.openChestChanceConfig = data.openChestChanceConfig.get();
    props.changeNavigationBarState = {&hub, &GameController::ChangeNavigationBarState};
    props.StartLuckyLottery = {&products, &ProductController::StartLuckyLottery};
    props.ShowRewardWindow = {&hub, &GameController::ShowRewardWindow};
    props.onLuckyLotteryCDUpdate = &products.onLuckyLotteryCDUpdate;
}

void LuckyLotteryView::AddListeners() {
    startBtn->onClick.AddListener(this, &LuckyLotteryView::OnStartBtnClick);
    backBtn->onClick.AddListener(this, &LuckyLotteryView::OnBackBtnClick);
}

void LuckyLotteryView::OnPropertiesSet() {
    const LuckyLotteryProperties& props = Properties();
    Listen(&props.userData->onLuckyLotteryRewardEvent, &LuckyLotteryView::OnLuckyLotteryReward);
    Listen(&props.userData->onLuckyLotteryInfosChanged, &LuckyLotteryView::UpdateTimes);
    Listen(props.onLuckyLotteryCDUpdate, &LuckyLotteryView::OnLuckyLotteryCDUpdate);
    Listen(&EventCenter::OnChangeLanguage, &LuckyLotteryView::UpdateTimes);
    // WhileHiding makes the matching call with true, true, so the two must stay a pair.
    props.changeNavigationBarState(true, false);
    cursorObj->object().SetActive(false);
    ShowPrizes();
    UpdateTimes();
}

void LuckyLotteryView::WhileHiding() {
    // Hiding in mid-turn cuts the turn short but still delivers the prize. The exchange also stops
    // Update from delivering it a second time.
    if (std::exchange(isStartLottery, false)) ShowPrizeSoon();
    Properties().changeNavigationBarState(true, true);
}

void LuckyLotteryView::OnBackBtnClick() {
    if (!HasHiddenPrize()) UI_Close();
}

// --- Prizes and turns ---------------------------------------------------------------------------------------

void LuckyLotteryView::ShowPrizes() {
    chestChanceDefList.clear();
    Properties().openChestChanceConfig->GetOpenChestChangeDefList(chest, chestChanceDefList);
    // The table may have more or fewer rows than the window has fields; only the pairs that exist
    // are filled.
    for (size_t i = 0; i < std::min(lotteryRewards.size(), chestChanceDefList.size()); ++i) {
        CellIcon::OfItem(chestChanceDefList[i]->itemID).ShowIn(lotteryRewards[i].icon.get());
        lotteryRewards[i].count->text = "x" + std::to_string(chestChanceDefList[i]->count);
    }
}

void LuckyLotteryView::UpdateTimes() {
    const LuckyLotteryProperties& props = Properties();
    const OpenChestDef* wheel = props.openChestConfig->GetOpenChestDef(chest);
    const OpenChestRecord record = props.userData->GetLuckyLotteryRecord(int32_t(chest));
    const bool canTurn = props.userData->HaveCanGetLuckyLottery(int32_t(chest));
    // Opened at 1000 with a pause of 600, at 1450 there are 150 seconds to wait, shown as 2 and
    // 30. Without a chest definition the wait is zero.
    const int32_t wait = wheel ? std::max(0, record.openTime + wheel->openCD - AppData::nowUtcSec()) : 0;
    remainTimesText->text = TextLocalization::FormatLocalization("ui_lucky_remain_times", record.remainCount);
    nextTimeText->text = TextLocalization::FormatLocalization("ui_lucky_next_time", wait / 60, wait % 60);
    // The countdown makes sense only while turns are left today but the next is not yet due.
    nextTimeText->SetEnabled(!canTurn && record.remainCount > 0);
    startBtn->interactable = canTurn && !HasHiddenPrize();
    backBtn->interactable = !HasHiddenPrize();
}

// --- The turn -------------------------------------------------------------------------------------------------

void LuckyLotteryView::OnLuckyLotteryReward(int32_t, int32_t chanceId, const ItemBundles& prize) {
    // Reported before the early return below, so a prize counts even if no turn is shown.
    Report(prize);
    curRewardItemBundles = prize;
    // The row's place in the list is also its field on the wheel, so the list, lotteryRewards and
    // rotateAngles must keep the same order. An unknown id gives the list's size.
    const auto won = std::find_if(chestChanceDefList.begin(), chestChanceDefList.end(), [chanceId](const OpenChestChanceDef* row) { return row->id == chanceId; });
    curRewardIndex = size_t(won - chestChanceDefList.begin());
    if (!showing() || curRewardIndex >= rotateAngles.size()) return FinishLuckyLottery();  // no field to stop on
    isStartLottery = true;
    // Time and steps start from zero, but curRotateIndex stays, so the cursor sets off from where
    // it last stopped.
    curDelta = 0;
    rotateLoopCount = 0;
    PointCursor();
    UpdateTimes();
}

void LuckyLotteryView::Report(const ItemBundles& prize) const {
    const OpenChestDef* wheel = Properties().openChestConfig->GetOpenChestDef(chest);
    for (const ItemBundle& item : prize)
        if (item.itemType == ItemType::Diamond) AnalyticsProxy::TrackDiamondOutput(GameConst::DiamondOutputPoint::LuckyLottery, item.itemCount);
    AnalyticsProxy::TrackItemOutput(GameConst::ItemOutputPoint::LuckyLottery, DataManager::Instance().baseConfig->GetItemDropDefFromItemBundle(prize));
    // Turns used today are the daily count less what remains: 5 a day with 3 left reports 2.
    if (wheel) AnalyticsProxy::TrackLuckyLottery(wheel->dailyCount - Properties().userData->GetLuckyLotteryRecord(wheel->id).remainCount);
}

// Switches the cursor off and on, so that it appears with its sound at each field.
void LuckyLotteryView::PointCursor() {
    cursorObj->object().SetActive(false);
    cursorObj->SetLocalEuler(Vector3(0, 0, rotateAngles[curRotateIndex]));
    cursorObj->object().SetActive(true);
}

void LuckyLotteryView::Update() {
    if (!isStartLottery) return;
    const int fields = int(rotateAngles.size());
    curDelta += Time::deltaTime();
    // The whole division gives the full rounds made. With 8 fields and 2 fast rounds, the waits
    // before the first 16 steps are short and the later ones long.
    if (curDelta < (rotateLoopCount / fields < fastLoopCount ? fastRotateDelay : slowRotateDelay)) return;
    curDelta = 0;
    curRotateIndex = (curRotateIndex + 1) % rotateAngles.size();
    PointCursor();
    // The rounds are a minimum: after them the cursor goes on to the prize's field. With 8 fields,
    // 2 fast rounds and 1 slow, it stops between step 24 and step 31. The step is counted first in
    // the condition, so it counts on every move.
    const bool isThere = ++rotateLoopCount / fields >= fastLoopCount + slowLoopCount && curRotateIndex == curRewardIndex;
    if (!isThere) return;
    isStartLottery = false;
    ShowPrizeSoon();
}

// Leaves the cursor on its field for a moment before the reward window covers it.
void LuckyLotteryView::ShowPrizeSoon() { Tween::Call(0.5f, {this, &LuckyLotteryView::FinishLuckyLottery}); }

void LuckyLotteryView::FinishLuckyLottery() {
    // The held prize is taken out and cleared in one go, before UpdateTimes decides on the buttons
    // again.
    Properties().ShowRewardWindow(std::exchange(curRewardItemBundles, {}));
    UpdateTimes();
}

}  // namespace Kestrune
