/*
 * Shows the day's missions as a sorted list and the chests along a points bar, and lets the player
 * claim both. ShowDay() redraws the list, the chests and the remaining time from the player's
 * records, on opening and when the records or the day change. A press on a chest only calls the
 * mission model; the display follows when the matching event arrives. A collected mission then
 * moves to the end and its medals fly, while an opened chest plays its effect before the reward
 * window. InitRewards() has to link chests to rewards before UpdateRewardInfo() can draw them.
 */
#include "app/screens/hub/missions/DailyMissionView.hpp"

#include <algorithm>

#include "app/hub/GameController.hpp"
#include "app/hub/ProductController.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "services/AppData.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/framework/ViewConst.hpp"

namespace Kestrune {

COMPONENT(DailyMissionView, WindowController)

SCREEN_BINDER(DailyMissionProperties& props) {
    GameController& hub = GameController::Instance();
    ProductController& products = ProductController::Instance();
    props.dailyMissionConfig = DataManager::Instance().dailyMissionConfig.get();
    props.userData = &GameController::userDataProxy();
    props.onDailyMissionRemainTimeUpdate = &products.onDailyMissionRemainTimeUpdate;
    props.onDailyMissionPointGeted = &products.onDailyMissionPointGeted;
    // Read through props.userData, which therefore has to be assigned first.
    props.onDailyMissionRewardGeted = &props.userData->onDailyMissionRewardGeted;
    props.changeNavigationBarState = {&hub, &GameController::ChangeNavigationBarState};
    props.ShowRewardWindow = {&hub, &GameController::ShowRewardWindow};
}

// Some missions are done, some are collected, and two chests can be opened.
SAMPLE_RECORD(DailyMissionProperties& record) {
    // Progress on mission 2 means that the record is already filled, so it is not overwritten.
    if (record.userData->GetDailyMissionRecord(2).curCount > 0) return;
    for (const DailyMissionRecord& mission : {DailyMissionRecord{2, 40, false}, {3, 2, false}, {4, 15, true}, {5, 2, true}, {6, 1, true}})
        record.userData->SetDailyMissionRecord(mission.dailyMissionId, mission.curCount, mission.isGeted);
}

void DailyMissionView::AddListeners() {
    m_ListView->Init();
    m_RewardPreviewListView->Init();
    m_CloseBtn->onClick.AddListener(this, &DailyMissionView::CloseWindow);
    m_TipsWindowCloseBtn->onClick.AddListener(this, &DailyMissionView::CloseTipsWindow);
    // Captures the index and not the reward, because InitRewards() sets each def only later.
    for (size_t i = 0; i < missionRewardItemViews.size(); ++i) missionRewardItemViews[i].btn->onClick.AddListener([this, i] { OnGetMissionRewardBtnClick(i); });
}

void DailyMissionView::OnPropertiesSet() {
    const DailyMissionProperties& props = Properties();
    // Keeps the top strip and hides the tabs; CloseWindow() brings the tabs back.
    props.changeNavigationBarState(true, false);
    Listen(props.onDailyMissionRemainTimeUpdate, &DailyMissionView::OnTick);
    Listen(props.onDailyMissionPointGeted, &DailyMissionView::OnDailyMissionPointGeted);
    Listen(props.onDailyMissionRewardGeted, &DailyMissionView::OnDailyMissionRewardGeted);
    Listen(&Player().refreshDailyMissionInfo, &DailyMissionView::ShowDay);
    Listen(&AppData::onDayChanged, &DailyMissionView::onDayChanged);
    // Comes before ShowDay(), since chests without a def are skipped when the rewards are drawn.
    InitRewards();
    ShowDay();
    StageController::Instance()->HideGuide.Invoke();
}

void DailyMissionView::WhileHiding() {
    Properties().onDailyMissionRemainTimeUpdate->RemoveListener(this, &DailyMissionView::OnTick);
    for (MissionRewardItemView& box : missionRewardItemViews) {
        // The shaking loops endlessly, so it has to be paused when the window hides.
        Rest(box);
        if (box.eff) box.eff->SetActive(false);
    }
    CloseTipsWindow();
}

void DailyMissionView::CloseWindow() {
    UI_Close();
    Properties().changeNavigationBarState(true, true);
}

// --- The missions -------------------------------------------------------------------------------------------------

void DailyMissionView::ShowDay() {
    if (!showing()) return;
    InitListView();
    UpdateRewardInfo();
    OnTick();
}

void DailyMissionView::onDayChanged(int32_t days) {
    // A change of zero or fewer days leaves the list as it is.
    if (days > 0) ShowDay();
}

// The missions nearest to their goal come first, the collected ones last.
void DailyMissionView::InitListView() {
    std::vector<std::shared_ptr<CustomData>> missions;
    for (const auto& [id, mission] : Properties().dailyMissionConfig->dailyMissionDic) {
        const DailyMissionRecord record = Player().GetDailyMissionRecord(id);
        missions.push_back(std::make_shared<CustomData>(CustomData{&mission, record.curCount, record.isGeted}));
    }
    // Smaller keys come first. A mission at 3/4 gets -0.75 and stands before one at 1/4 with
    // -0.25, while a collected one gets 1 and follows them all. The ratio is not capped, so 6/3
    // gives -2 and precedes 3/3. Equal keys are ordered by id, which keeps the order stable
    // between rebuilds.
    const auto place = [](const CustomData& mission) { return std::pair(mission.isAlreadyGet ? 1 : -mission.ratio(), mission.def->id); };
    std::sort(missions.begin(), missions.end(), [&](const auto& a, const auto& b) { return place(*a) < place(*b); });
    m_ListView->RemoveAllItems();
    for (const auto& mission : missions) m_ListView->AddItem(std::to_string(mission->def->id), mission, false);
}

// Shows the time until midnight. If the clock was set back, it is the midnight after the last day that the record knows.
void DailyMissionView::OnTick() {
    constexpr int64_t day = 24 * 3600;
    // Whole days are cut off and one is added. At 90000 seconds the day number is 1, so midnight
    // is 172800, and 82800 seconds or 23 hours remain. If the last recorded day time were 180000,
    // midnight would be 259200 and 47 hours would be shown.
    const int64_t now = AppData::nowLocalSec(), midnight = (std::max<int64_t>(now, Player().GetLastDayTime()) / day + 1) * day;
    // Seconds are dropped, so the last minute reads as 0 hours and 0 minutes.
    const int64_t minutes = (midnight - now) / 60;
    m_RemainResetTimeText->text = TextLocalization::FormatLocalization("ui_daily_mission_remaintime", minutes / 60, minutes % 60);
}

void DailyMissionView::OnDailyMissionPointGeted(int32_t missionId) {
    // Tracked before the check below, so it also counts when the window is not showing.
    AnalyticsProxy::TrackDailyMissionPoint(missionId);
    if (!showing()) return;
    for (int i = 0; i < m_ListView->ItemCount(); ++i)
        if (const auto item = m_ListView->GetItem(i); item->CustomObjectAs<CustomData*>()->def->id == missionId) {
            // This changes the list that is being walked, so the loop has to end right after it.
            // It also sets the place from which FlyMedals() starts.
            MoveToEnd(item);
            break;
        }
    UpdateRewardInfo();
    FlyMedals();
}

void DailyMissionView::MoveToEnd(const std::shared_ptr<ListItem>& item) {
    // Holds a share of the mission, so the data outlives the removal of its item and can go into
    // the new one.
    const auto mission = item->CustomObjectAs<std::shared_ptr<CustomData>>();
    const DailyMissionRecord record = Player().GetDailyMissionRecord(mission->def->id);
    mission->completeCount = record.curCount;
    mission->isAlreadyGet = record.isGeted;
    // Taken before the row is removed. If the item has no view of this kind, fromTrans keeps its
    // former place.
    if (const auto* row = dynamic_cast<const UI::DailyMissionItemView*>(item->view())) fromTrans->SetPosition(row->MedalPlace());
    // Earlier rises are ended before the heights are read, so no row is moved by two tweens at
    // once.
    for (Tween& rise : rises) rise.Kill();
    rises.clear();
    std::vector<std::pair<Ref<Transform>, float>> below;  // these rows rise into its place
    // Notes the old heights while the rows are still in place. Items without a view are left out,
    // as there is nothing to move.
    for (int i = m_ListView->ItemIndexOf(*item) + 1; i < m_ListView->ItemCount(); ++i)
        if (const auto* row = m_ListView->ItemToView(i)) below.emplace_back(&row->transform(), row->transform().localPosition().y);
    m_ListView->RemoveItem(*item);
    m_ListView->AddItem(item->Caption(), mission, false);
    // Lays the rows out at once, so that the heights read below are the new ones.
    m_ListView->UpdateNow();
    // Each row is already at its new height and is animated from the old one: a row that went from
    // -200 to -100 starts at -200 and rises to -100. A row whose transform is gone by now is
    // skipped.
    for (const auto& [row, from] : below)
        if (row) rises.push_back(Tween::LocalMoveY(*row, row->localPosition().y, 0.22f).SetEase(Ease::OutCubic).SetUnscaled().From(from));
}

void DailyMissionView::FlyMedals() {
    constexpr float scaleFrom = 0.8f, scaleTo = 0.65f;
    flyingAnim->FlyCoin(fromTrans->position(), toTrans->position(), scaleFrom, scaleTo, quantity, duration, blastDuration, interval);
}

// --- The chests ---------------------------------------------------------------------------------------------------

void DailyMissionView::InitRewards() {
    size_t index = 0;
    for (const auto& [id, reward] : Properties().dailyMissionConfig->dailyRewardDic) {
        // Rewards beyond the number of chests are not shown.
        if (index == missionRewardItemViews.size()) break;
        MissionRewardItemView& box = missionRewardItemViews[index++];
        box.def = &reward;
        box.countText->text = std::to_string(reward.medalNumber);
    }
    // With four rewards and five chests, index ends at 4 and the fifth chest is hidden. Its def
    // stays null, which the other methods test for.
    for (size_t i = 0; i < missionRewardItemViews.size(); ++i) missionRewardItemViews[i].btn->object().SetActive(i < index);
}

// The reward was taken, or its chest was opened elsewhere today.
bool DailyMissionView::IsEmpty(const DailyMissionReward& reward) const {
    return Player().GetDailyMissionRewardRecord(reward.id).isGeted || Player().GetOpenChestRecord(reward.chestID).remainCount < 1;
}

bool DailyMissionView::CanOpen(const DailyMissionReward& reward) const {
    // Both conditions are read afresh from the player's records, so the red dot, the shaking and a
    // press follow the same rule.
    return !IsEmpty(reward) && Player().GetDailyMissionModel().GetTotalGetedDailyMissionPoint() >= reward.medalNumber;
}

void DailyMissionView::UpdateRewardInfo() {
    constexpr float wholeBar = 100;
    const int32_t points = Player().GetDailyMissionModel().GetTotalGetedDailyMissionPoint();
    m_MissionPointText->text = std::to_string(points);
    // The bar is full at 100 points, whatever the chests need: 45 points give 0.45.
    m_MissionPointProgress->SetValue(float(points) / wholeBar);
    const size_t count = Properties().dailyMissionConfig->dailyRewardDic.size();
    // The chest of the table's last reward gets the special sprites. With five rewards that is
    // index 4.
    for (size_t i = 0; i < missionRewardItemViews.size(); ++i)
        if (missionRewardItemViews[i].def) UpdateReward(missionRewardItemViews[i], i + 1 >= count);
}

void DailyMissionView::UpdateReward(MissionRewardItemView& box, bool isLast) {
    const bool isEmpty = IsEmpty(*box.def);
    const auto& closed = isLast ? m_LastClosedBoxSprite : m_ClosedBoxSprite;
    const auto& opened = isLast ? m_LastOpenedBoxSprite : m_OpenedBoxSprite;
    box.boxIcon->overrideSprite = isEmpty ? opened : closed;
    box.redDot->SetActive(CanOpen(*box.def));
    if (showing() && CanOpen(*box.def)) Shake(box);
    else Rest(box);
}

void DailyMissionView::Shake(MissionRewardItemView& box) {
    constexpr float seconds = 1.5f, degrees = 20;
    // Rest() only pauses the tween, so a later call finds it alive and starts it over. A new one
    // is made just when none is alive.
    if (!box.tweener.isAlive()) box.tweener = Tween::RotateThrough(box.boxIcon->transform(), {0, 0, degrees}, seconds).SetEase(m_ShakeCurve).SetLoops(Tween::endless);
    else {
        box.tweener.Restart();
        box.tweener.Play();
    }
}

void DailyMissionView::Rest(MissionRewardItemView& box) {
    box.tweener.Pause();
    // Pausing stops the icon at whatever angle it has reached, so it is set upright by hand.
    box.boxIcon->transform().SetLocalEuler(Vector3(0));
}

void DailyMissionView::OnGetMissionRewardBtnClick(size_t index) {
    MissionRewardItemView& box = missionRewardItemViews[index];
    if (!AppData::CheckTimeValid()) return;
    // Too few points or an emptied chest lead to the preview of its contents.
    if (!CanOpen(*box.def)) return InitTipsWindow(*box.def);
    // Stops the shaking right at the press; UpdateRewardInfo() decides again once the event has
    // come.
    Rest(box);
    Player().GetDailyMissionModel().GetDailyMissionReward(box.def->id);
}

void DailyMissionView::OnDailyMissionRewardGeted(int32_t chestId, const ItemBundles& items) {
    // The event names the chest and not the reward, so the box is looked up by chestID. If none
    // matches, the reward is tracked with id 0 and shown without an effect.
    const auto box =
        std::find_if(missionRewardItemViews.begin(), missionRewardItemViews.end(), [&](const auto& view) { return view.def && view.def->chestID == chestId; });
    const bool isKnown = box != missionRewardItemViews.end();
    for (const ItemBundle& item : items)
        if (item.itemType == ItemType::Diamond) AnalyticsProxy::TrackDiamondOutput(GameConst::DiamondOutputPoint::DailyMission, item.itemCount);
    std::vector<ItemDropBundle> drops;
    for (const ItemBundle& item : items) drops.push_back(item.ToItemDropBundle());
    AnalyticsProxy::TrackItemOutput(GameConst::ItemOutputPoint::DailyMission, drops);
    AnalyticsProxy::TrackDailyMissionReward(isKnown ? box->def->id : 0, chestId);
    // The tracking above is done in either case, but a hidden window starts no effect and opens no
    // reward window.
    if (!showing()) return;
    UpdateRewardInfo();
    StartRoutine(ShowGetReward(isKnown ? box->eff : nullptr, items));
}

// Takes its arguments by value, because the routine goes on after the event's own list may be
// gone.
Routine DailyMissionView::ShowGetReward(Ref<SceneObject> effect, ItemBundles items) {
    if (effect) {
        // The effect gets one second before the reward window opens; a chest without one opens it
        // straight away.
        effect->SetActive(true);
        co_await Seconds(1);
        effect->SetActive(false);
    }
    Properties().ShowRewardWindow(items);
}

void DailyMissionView::InitTipsWindow(const DailyMissionReward& reward) {
    m_TipsTitleText->SetKey(reward.descKey, true);
    // The same list serves all chests, so the previous chest's items are cleared first.
    m_RewardPreviewListView->RemoveAllItems();
    for (const ItemRewardConf& item : reward.itemShow) m_RewardPreviewListView->AddItem("", item, false);
    m_TipsWindowObj->SetActive(true);
    UIFrame::Main()->IgnoreDoubleTap();
}

}  // namespace Kestrune
