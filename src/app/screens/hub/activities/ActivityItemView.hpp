// One event: how long it is open, its difficulty, its possible rewards, and the way into it. The template names the group of
// activities that the panel shows; the player picks one of them by choosing a difficulty.
#pragma once
#include "app/screens/hub/activities/ActivityViewProperties.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Text.hpp"
#include "ui/items/RecommendPowerView.hpp"

namespace Kestrune {

class ActivityItemView : public Component {
public:
    Callback<ActivityItemView&> onDiffLevelBtnClick;

    void Show(std::shared_ptr<const ActivityViewProperties> shown);
    void UpdateTimeDisplay();  // every second
    const ActivityData::GroupDef* group() const { return events ? events->activityConfig->GetGroupDef(id) : nullptr; }
    RectTransform& diffLevelAnchor() const { return *diffLevelDdAnchor; }

    void Awake() override;

private:
    void ShowEntries(const ActivityData::Def& def);
    void UpdateDiffLevelDisplay();
    void ShowTime(bool isOpen, std::string text);
    bool IsActivyUnlockByStage() const;
    void OnEnterBtnClick() { events->enterButtonClickAction((*group())[0]->id, false); }
    void OnSweepBtnClick() { events->enterButtonClickAction((*group())[0]->id, true); }
    void OnRewardPreviewBtnClick() { events->rewardPreviewButtonClickAction((*group())[0]->id); }
    void OnDiffLevelBtnClick() { onDiffLevelBtnClick(*this); }

    int32_t id = 0;
    Ref<SceneObject> cont, unopenCont, cost, sweepCost;
    Ref<Text> nameText, descText, closeTimeText, openTimeText, remainCountText, enterConsumeText, sweepConsumeText, purchaseCountText, diffTitleText, diffDescText;
    Ref<Transform> rewardCont;  // its first child is the template of all
    Ref<RecommendPowerView> recommendPowerView;
    Ref<Button> enterButton, rewardPreviewButton, diffLevelBtn, sweepButton;
    Ref<RectTransform> diffLevelDdAnchor;
    FIELDS(id, cont, unopenCont, cost, sweepCost, nameText, descText, closeTimeText, openTimeText, remainCountText, enterConsumeText, sweepConsumeText, purchaseCountText,
           diffTitleText, diffDescText, rewardCont, recommendPowerView, enterButton, rewardPreviewButton, diffLevelBtn, sweepButton, diffLevelDdAnchor)
    OPTIONAL(recommendPowerView, sweepButton, sweepCost, sweepConsumeText)

    std::shared_ptr<const ActivityViewProperties> events;
};

}  // namespace Kestrune
