/*
 * Shows the milestones as a row, with the next one in the middle, and lets the player collect its
 * reward, once or doubled by an ad. Collecting only asks the player data to do it; the answer
 * arrives as onStageRewardCollected, which shows the reward window and slides the row on.
 * curSelectItemIndex ties this together as both the milestone's id and its row in the list, and
 * one past the last means that everything is collected. StageRewardItemView draws a single row and
 * highlights it when selected.
 */
#include "app/screens/battle/levels/StageRewardVC.hpp"

#include "app/ads/AdManagerBase.hpp"
#include "app/hub/GameController.hpp"
#include "config/GameConst.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/core/Format.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/framework/ViewConst.hpp"
#include "ui/items/RewardAdBtnCtr.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(StageRewardVC, WindowController)
COMPONENT(StageRewardItemView, UIListItemViewBase)

static const StageConfig& Stages() { return *DataManager::Instance().stageConfig; }

static std::pair<int32_t, int32_t> PlaceOf(const StageData::StageRewardsTemplate& milestone) {  // stage and wave, from 1
    return {Stages().StageTemplateIndexOf(milestone.stageId) + 1, Stages().GetWaveIndexById(milestone.stageId, milestone.waveId) + 1};
}

void StageRewardVC::AddListeners() {
    m_BackBtn->onClick.AddListener(this, &StageRewardVC::CloseWindow);
    m_GetBtn->onClick.AddListener(this, &StageRewardVC::GetReward);
    m_GetBtn2->onClick.AddListener(this, &StageRewardVC::GetReward);
    m_DoubleBtn->onClick.AddListener(this, &StageRewardVC::OnDoubleRewardBtnClick);
}

void StageRewardVC::OnPropertiesSet() {
    Listen(&GameController::userDataProxy().onStageRewardCollected, &StageRewardVC::OnStageRewardCollected);
    GameController::Instance().ChangeNavigationBarState(true, false);
    StageController::Instance()->HideGuide.Invoke();
    m_DoubleBtn->Get<RewardAdBtnCtr>()->SetState(AdManagerBase::IsNoAdsItemAvaliable());
    AnalyticsProxy::TrackAdBtnShow(AdPoint::DoubleStageReward);
    // An ad that was started earlier may have left the buttons disabled, so each opening enables
    // them again.
    SetUsable(true);
    curSelectItemIndex = GameController::userDataProxy().StageRewardId();
    FillMilestones();
    // Needs the filled list, because the position is worked out from the size of its content.
    m_StageListView->ScrollTo(GetItemCenterPos(shownIndex()));
    ShowNext();
}

void StageRewardVC::CloseWindow() {
    // Gives back the navigation bar state that OnPropertiesSet changed.
    GameController::Instance().ChangeNavigationBarState(true, true);
    UIFrame::Main()->CloseWindow(ScreenId());
}

// --- The row ------------------------------------------------------------------------------------------------------------------

int32_t StageRewardVC::milestones() const { return int32_t(Stages().stageRewardDic.size()); }

void StageRewardVC::FillMilestones() {
    m_StageListView->Init();
    // Without this, opening the window again would add the same rows a second time.
    m_StageListView->RemoveAllItems();
    const auto add = [this](const StageData::StageRewardsTemplate* milestone) { m_StageListView->AddItem(m_StageListView->ItemCount(), milestone, false); };
    add(nullptr);  // so that the first one can lie in the middle
    // The empty row before takes index 0, so the first milestone gets row 1. Ids are also used as
    // row indices, so they must run from 1 without gaps, in the order of this loop.
    for (const auto& [id, milestone] : Stages().stageRewardDic) add(&milestone);
    add(nullptr);
}

// Gives the normalized scroll position that centres a row. With rows of 200, a view of 600 and a
// content of 2200, 1600 are hidden: row 1 gives (200 - 200) / 1600 = 0, row 5 gives 0.5 and row 9
// gives 1. Content that fits the view needs no scrolling and gives 0.
Vector2 StageRewardVC::GetItemCenterPos(int32_t index) const {
    const float row = m_StageListView->ItemSize().x, view = m_StageListView->ViewportSize().x, hidden = m_StageListView->ContentSize().x - view;
    return {hidden > 0 ? (float(index) * row - (view - row) / 2) / hidden : 0, 1};
}

bool StageRewardVC::IsCanGetReward() const { return GameController::userDataProxy().HaveGetAchieveReward(); }

void StageRewardVC::UpdateStage() {
    // Uses the capped index, so that the last milestone stays on show after everything is
    // collected: with 9 milestones, 10 becomes 9.
    const StageData::StageRewardsTemplate* milestone = Stages().GetStageRewardTemplate(shownIndex());
    if (!milestone) return;
    m_StageListView->SelectItem(shownIndex());
    const auto [stage, wave] = PlaceOf(*milestone);
    m_AchieveText->SetDynamic(stage, wave);
    m_BtnBox->SetActive(IsCanGetReward());
    m_TipsText->object().SetActive(!IsCanGetReward());
    if (IsMaxRewardGeted()) m_TipsText->SetKeyAndParams("stage_reward_max", true);
    else m_TipsText->SetKeyAndParams("stage_reward_tips", true, stage, wave);
}

void StageRewardVC::UpdateReward() {
    // Past the last milestone there is no template, and the loop below dereferences it without a
    // test.
    if (IsMaxRewardGeted()) return;
    UIUtil::Counts items;
    for (const ItemRewardConf& reward : Stages().GetStageRewardTemplate(curSelectItemIndex)->rewards) items[int32_t(reward.itemType)] = reward.itemCount;
    UIUtil::DisplayModulesEquips(*itemRoot, itemCellTemplate->object(), nullptr, &items, nullptr);
}

// --- Collecting -----------------------------------------------------------------------------------------------------------------

void StageRewardVC::GetReward() { GameController::userDataProxy().CollectStageReward(curSelectItemIndex, false); }

void StageRewardVC::OnDoubleRewardBtnClick() {
    // Blocks further taps while the ad runs; the callback lifts this again.
    SetUsable(false);
    AdManagerBase::Inst().ShowRewardAd(AdPoint::DoubleStageReward, {this, &StageRewardVC::GetDoubleReward});
}

void StageRewardVC::GetDoubleReward(bool isSuccess) {
    // Done before the result is looked at, so that a failed or cancelled ad does not leave the
    // buttons dead.
    SetUsable(true);
    Log::Info(Format("GetDoubleReward_1:{0}", isSuccess));
    if (!isSuccess) return;
    Log::Info("GetDoubleReward_2:True");
    GameController::userDataProxy().CollectStageReward(curSelectItemIndex, true);
}

void StageRewardVC::OnStageRewardCollected(int32_t stageRewardId, bool byRv) {
    const StageData::StageRewardsTemplate* milestone = Stages().GetStageRewardTemplate(stageRewardId);
    // The event comes from the player data, not from this window, so it is ignored when the window
    // is not showing or the id is unknown.
    if (!milestone || !showing()) return;
    std::vector<ItemDropBundle> rewards;
    for (const ItemRewardConf& reward : milestone->rewards) {
        // The doubling for display and tracking is done here: 50 in the table becomes 100 after an
        // ad.
        rewards.push_back(ItemBundle{reward.itemType, reward.itemCount * (byRv ? 2 : 1)}.ToItemDropBundle());
        // Diamonds are tracked one by one as well; the other items appear only in the joint report
        // after the loop.
        if (reward.itemType != ItemType::Diamond) continue;
        using enum GameConst::DiamondOutputPoint;
        AnalyticsProxy::TrackDiamondOutput(byRv ? PassStageRewardDouble : PassStageReward, rewards.back().itemCount, std::to_string(stageRewardId));
    }
    AnalyticsProxy::TrackItemOutput(byRv ? GameConst::ItemOutputPoint::StageRewardDouble : GameConst::ItemOutputPoint::StageReward, rewards);
    GameController::Instance().ShowRewardWindow(rewards);
    MoveToNextItemTween();
}

void StageRewardVC::MoveToNextItemTween() {
    // Relies on the player data having moved on to the next id before it raised the event.
    curSelectItemIndex = GameController::userDataProxy().StageRewardId();
    // After the last milestone there is no row to slide to, so only the texts change.
    if (IsMaxRewardGeted()) return ShowNext();
    scrollFrom = m_StageListView->GetScrollRectPos();
    scrollTo = GetItemCenterPos(curSelectItemIndex);
    // Selection, texts and items change only when the slide is over; until then the collected
    // milestone stays selected.
    Tween::Value(0, 1, 0.3f, {this, &StageRewardVC::ScrollBetween}).SetOwner(*this).OnComplete(this, &StageRewardVC::ShowNext);
}

void StageRewardVC::ScrollBetween(float progress) { m_StageListView->ScrollTo(glm::mix(scrollFrom, scrollTo, progress)); }

void StageRewardVC::ShowNext() {
    UpdateStage();
    UpdateReward();
}

// --- A milestone ------------------------------------------------------------------------------------------------------------------

void StageRewardItemView::OnCommitData(ListItem& item) {
    UIListItemViewBase::OnCommitData(item);
    const auto* milestone = item.CustomObjectAs<const StageData::StageRewardsTemplate*>();
    m_Box->SetActive(milestone != nullptr);
    m_StageBox->SetActive(milestone != nullptr);
    // Set from the item on every commit, because the select and deselect callbacks report only
    // changes. It comes before the return so that the empty rows get a defined look too.
    Choose(item.Selected());
    if (!milestone) return;
    // The stage of a milestone must exist in the table, as the result is not tested for null.
    m_StageText->text = TextLocalization::GetLocalization(Stages().GetStageTemplate(milestone->stageId)->serialName);
    m_WaveText->text = std::to_string(PlaceOf(*milestone).second);
}

void StageRewardItemView::Choose(bool chosen) {
    m_Bg->SetEnabled(chosen);
    // Scales the parent of the row's content: full size when chosen, otherwise 0.8 in width and
    // height unless the layout sets another value.
    m_ItemParent->SetLocalScale(chosen ? Vector3(1) : unSelectedScale);
}

}  // namespace Kestrune::UI
