// The rewards for how far the player has come ("StageRewardView", and "BattleStageRewardView" over a victory): all milestones in a
// row, the next one in the middle.
#pragma once
#include "app/screens/battle/levels/StageRewardProperties.hpp"
#include "engine/ui/Button.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/items/BattleItemInfo.hpp"
#include "ui/list/UIListView.hpp"

namespace Kestrune::UI {

class StageRewardVC : public AWindowController<StageRewardProperties> {
protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void FillMilestones();
    void UpdateStage();
    void UpdateReward();
    bool IsCanGetReward() const;
    bool IsMaxRewardGeted() const { return curSelectItemIndex > milestones(); }
    int32_t milestones() const;
    int32_t shownIndex() const { return std::min(curSelectItemIndex, milestones()); }
    Vector2 GetItemCenterPos(int32_t index) const;

    void GetReward();
    void OnDoubleRewardBtnClick();
    void GetDoubleReward(bool isSuccess);
    void OnStageRewardCollected(int32_t stageRewardId, bool byRv);
    void MoveToNextItemTween();
    void ScrollBetween(float progress);
    void ShowNext();
    void SetUsable(bool usable) { m_GetBtn->interactable = m_DoubleBtn->interactable = usable; }
    void CloseWindow();

    Ref<TextLocalization> m_AchieveText, m_TipsText;
    Ref<UIListView> m_StageListView;
    Ref<Button> m_DoubleBtn, m_GetBtn, m_GetBtn2, m_BackBtn;
    Ref<SceneObject> m_BtnBox;
    Ref<BattleItemInfo> itemCellTemplate;
    Ref<Transform> itemRoot;
    FIELDS_OF(AWindowController, m_AchieveText, m_TipsText, m_StageListView, m_DoubleBtn, m_GetBtn, m_GetBtn2, m_BackBtn, m_BtnBox, itemCellTemplate, itemRoot)
    MESSAGES(CloseWindow)

    int32_t curSelectItemIndex = 1;  // the milestone that comes next: its id, and its place in the list
    Vector2 scrollFrom{0}, scrollTo{0};
};

// A milestone of the row: a stage and the wave to reach in it. The first and the last row of the list are empty.
class StageRewardItemView : public UIListItemViewBase {
public:
    void OnCommitData(ListItem& item) override;
    void OnItemSelect() override { Choose(true); }
    void OnItemDeselect() override { Choose(false); }
    float NoninteractableAlpha() const override { return 1; }

private:
    void Choose(bool chosen);

    Ref<Image> m_Bg;
    Ref<Text> m_WaveText, m_StageText;
    Ref<SceneObject> m_Box, m_StageBox;
    Ref<Transform> m_ItemParent;
    Vector3 unSelectedScale{0.8f, 0.8f, 1};
    FIELDS(m_Bg, m_WaveText, m_StageText, m_Box, m_StageBox, m_ItemParent, unSelectedScale)
};

}  // namespace Kestrune::UI
