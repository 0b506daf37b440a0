// The missions of the day. Finished missions are collected for medals. Chests stand along the medals' bar, and a chest shakes
// when there are enough medals to open it; a touch on any other chest shows what is in it.
#pragma once
#include "app/screens/hub/missions/DailyMissionItemView.hpp"
#include "app/screens/hub/missions/DailyMissionProperties.hpp"
#include "engine/animation/Curve.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Slider.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/list/UIListView.hpp"
#include "ui/widgets/CoinFlyingAnim.hpp"

namespace Kestrune {

class DailyMissionView : public AWindowController<DailyMissionProperties> {
public:
    Button* BackButton() const override { return m_TipsWindowObj->activeSelf() ? m_TipsWindowCloseBtn.get() : m_CloseBtn.get(); }

private:
    using CustomData = UI::DailyMissionItemView::CustomData;

    // A chest on the bar. There is one for each row of the rewards' table, in its order.
    struct MissionRewardItemView {
        Ref<Button> btn;
        Ref<Image> boxIcon;
        Ref<Text> countText;
        Ref<SceneObject> redDot, eff;
        FIELDS(btn, boxIcon, countText, redDot, eff)
        OPTIONAL(eff)

        const DailyMissionReward* def = nullptr;  // null: the table has no reward for this chest
        Tween tweener;
    };

    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;
    IUserDataProxy& Player() const { return *Properties().userData; }

    // --- The missions
    void ShowDay();
    void InitListView();
    void OnTick();
    void OnDailyMissionPointGeted(int32_t missionId);
    void MoveToEnd(const std::shared_ptr<ListItem>& item);
    void FlyMedals();
    void onDayChanged(int32_t days);

    // --- The chests
    void InitRewards();
    void UpdateRewardInfo();
    void UpdateReward(MissionRewardItemView& box, bool isLast);
    void Shake(MissionRewardItemView& box);
    static void Rest(MissionRewardItemView& box);
    bool CanOpen(const DailyMissionReward& reward) const;
    bool IsEmpty(const DailyMissionReward& reward) const;
    void OnGetMissionRewardBtnClick(size_t index);
    void OnDailyMissionRewardGeted(int32_t chestId, const ItemBundles& items);
    Routine ShowGetReward(Ref<SceneObject> effect, ItemBundles items);
    void InitTipsWindow(const DailyMissionReward& reward);
    void CloseTipsWindow() { m_TipsWindowObj->SetActive(false); }
    void CloseWindow();

    Ref<Button> m_CloseBtn, m_TipsWindowCloseBtn;
    Ref<UIListView> m_ListView, m_RewardPreviewListView;
    Ref<Text> m_RemainResetTimeText, m_MissionPointText;
    Ref<Slider> m_MissionPointProgress;
    std::vector<MissionRewardItemView> missionRewardItemViews;
    std::shared_ptr<const Sprite> m_ClosedBoxSprite, m_OpenedBoxSprite, m_LastClosedBoxSprite, m_LastOpenedBoxSprite;
    Curve m_ShakeCurve;
    Ref<CoinFlyingAnim> flyingAnim;
    Ref<Transform> fromTrans, toTrans;
    int32_t quantity = 10;
    float duration = 0.6f, blastDuration = 0.1f, interval = 0.01f;
    Ref<SceneObject> m_TipsWindowObj;
    Ref<TextLocalization> m_TipsTitleText;
    FIELDS_OF(AWindowController, m_CloseBtn, m_TipsWindowCloseBtn, m_ListView, m_RewardPreviewListView, m_RemainResetTimeText, m_MissionPointText, m_MissionPointProgress,
              missionRewardItemViews, m_ClosedBoxSprite, m_OpenedBoxSprite, m_LastClosedBoxSprite, m_LastOpenedBoxSprite, m_ShakeCurve, flyingAnim, fromTrans, toTrans,
              quantity, duration, blastDuration, interval, m_TipsWindowObj, m_TipsTitleText)

    std::vector<Tween> rises;  // of rows into the place of one that was collected
};

}  // namespace Kestrune
