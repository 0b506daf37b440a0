/*
 * Fills an event's panel and passes its button taps to the callbacks in the shared properties.
 * Show must come first, as it stores the properties that the other methods read. Name, rewards,
 * entries and times come from the first activity of the group, while the difficulty texts, the
 * power and the sweep button follow the selected one. UpdateTimeDisplay is also called on its own
 * between redraws, so it checks for the group again.
 */
#include "app/screens/hub/activities/ActivityItemView.hpp"

#include <algorithm>

#include "config/GameConst.hpp"
#include "config/tables/StageConfig.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "services/AppData.hpp"
#include "ui/items/PriceText.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune {

COMPONENT(ActivityItemView, Component)

void ActivityItemView::Awake() {
    enterButton->onClick.AddListener(this, &ActivityItemView::OnEnterBtnClick);
    rewardPreviewButton->onClick.AddListener(this, &ActivityItemView::OnRewardPreviewBtnClick);
    diffLevelBtn->onClick.AddListener(this, &ActivityItemView::OnDiffLevelBtnClick);
    if (sweepButton) sweepButton->onClick.AddListener(this, &ActivityItemView::OnSweepBtnClick);
}

void ActivityItemView::Show(std::shared_ptr<const ActivityViewProperties> shown) {
    events = std::move(shown);
    // An id without a group hides the content, and the return below keeps the rest from reading a
    // first activity that isn't there.
    cont->SetActive(group() != nullptr);
    if (!group()) return;
    const ActivityData::Def& def = *(*group())[0];
    nameText->text = TextLocalization::GetLocalization(def.name);
    descText->text = TextLocalization::GetLocalization(def.desc);
    UIUtil::DisplayObjPreviewIcon(*rewardCont, rewardCont->child(0).object(), def.rewardPreview);
    diffLevelBtn->object().SetActive(group()->activityCount() > 1);
    ShowEntries(def);
    UpdateDiffLevelDisplay();
    UpdateTimeDisplay();
}

// The first activity of a group keeps the count of entries for the whole group.
void ActivityItemView::ShowEntries(const ActivityData::Def& def) {
    const int32_t left = events->userData->EntriesLeft(def);
    cost->SetActive(left > 0);
    purchaseCountText->object().SetActive(left == 0);
    remainCountText->text = TextLocalization::FormatLocalization("activity_remain_count", left);
    purchaseCountText->text = TextLocalization::GetLocalization("activity_purchase_count");
    // Only the first item of the price is shown, and an empty list reads as 0.
    enterConsumeText->text = TextLocalization::FormatLocalization("energy_consume", def.enterConsume.empty() ? 0 : def.enterConsume[0].itemCount);
    const bool isPayable = events->userData->CanPayEntry(def);
    PriceText::Mark(*enterConsumeText, isPayable);
    // The button stands for all the optional sweep fields here: a layout that has it needs
    // sweepCost and sweepConsumeText too.
    if (!sweepButton) return;
    sweepCost->SetActive(left > 0);
    sweepConsumeText->text = enterConsumeText->text;
    PriceText::Mark(*sweepConsumeText, isPayable);
}

void ActivityItemView::UpdateDiffLevelDisplay() {
    constexpr Vector2 roomWithoutSweep{365, 110};
    const ActivityData::Def* selected = events->activityConfig->GetActivityDef(events->userData->GetActivitySelectedLevel(id));
    // With an unknown level, the difficulty texts, the power and the sweep button stay as they
    // were.
    if (!selected) return;
    diffTitleText->text = TextLocalization::GetLocalization(selected->diffTitle);
    diffDescText->text = TextLocalization::GetLocalization(selected->diffDesc);
    // A layout without the power view and a level without a stage both give null, so one test
    // covers the two.
    const StageData::Template* stage = recommendPowerView ? events->stageConfig->GetDailyStageTemplate(selected->stageId) : nullptr;
    if (stage)
        recommendPowerView->SetPower(stage->recommendCombatPower, events->userData->RetrieveModel<CombatPowerModel>()->GetDisplayRank(stage->recommendCombatPower));
    if (!sweepButton) return;
    sweepButton->object().SetActive(GameConst::IS_SHOW_SWEEP_BUTTON);
    if (!GameConst::IS_SHOW_SWEEP_BUTTON) enterButton->transform().asRect()->SetSizeDelta(roomWithoutSweep);
    // A sweep needs an earlier completion of this very difficulty; completing another one of the
    // group doesn't count.
    sweepButton->interactable = events->userData->ActivityRecordOrNew(selected->id).completeCount > 0;
}

// --- When it is open ----------------------------------------------------------------------------------------

bool ActivityItemView::IsActivyUnlockByStage() const {
    // One unlocked difficulty is enough to open the whole group.
    const auto& activities = group()->activityDefs;
    return std::any_of(activities.begin(), activities.end(), [this](const ActivityData::Def* def) { return events->userData->IsActivityUnlocked(*def); });
}

static std::string TimeText(std::string_view key, DateTime moment) {
    // A moment in the past counts as 0. With 7384 seconds left, the parts are 2 hours, 3 minutes
    // and 4 seconds; hours aren't split into days, so 90000 seconds give 25.
    const int64_t left = std::max<int64_t>(0, moment.ToSeconds() - AppData::LocalNow().ToSeconds());
    return TextLocalization::FormatLocalization(key, left / 3600, left / 60 % 60, left % 60);
}

void ActivityItemView::UpdateTimeDisplay() {
    if (!group()) return;
    const ActivityData::Def& def = *(*group())[0];
    const ActivityData::State state = events->userData->GetActivityState(def.id);
    // The first match wins. The clock comes first, since the opening times mean nothing without
    // it, and an event that is both too early and locked shows its countdown, not the stage it
    // needs.
    if (!AppData::IsTimeReliable()) ShowTime(false, TextLocalization::GetLocalization("timesync_failed"));
    else if (!def.isOn) ShowTime(false, "");
    else if (!state.inOpenTime) ShowTime(false, TimeText("activity_open_time", state.openTime));
    else if (!IsActivyUnlockByStage()) ShowTime(false, TextLocalization::FormatLocalization("activity_stage_unlock", def.unlockStage));
    else ShowTime(true, TimeText("activity_remain_time", state.closeTime));
}

// The label that isn't in use is emptied, so no old countdown stays when an event opens or closes.
void ActivityItemView::ShowTime(bool isOpen, std::string text) {
    unopenCont->SetActive(!isOpen);
    closeTimeText->text = isOpen ? text : "";
    openTimeText->text = isOpen ? "" : std::move(text);
}

}  // namespace Kestrune
