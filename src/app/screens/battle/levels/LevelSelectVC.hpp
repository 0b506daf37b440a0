// The home screen ("LevelView"): the map of all stages, the one to fly next, and at the sides the ways to today's rewards.
// The sources: LevelSelectVC.cpp stages and the start, LevelSelectVC.Sides.cpp the buttons at the sides with their red dots.
#pragma once
#include "app/screens/battle/levels/HiddenLevelTips.hpp"
#include "app/screens/battle/levels/LevelMapView.hpp"
#include "app/screens/battle/levels/LevelSelectProperties.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/ScrollRect.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/items/RecommendPowerView.hpp"

namespace Kestrune::UI {

class LevelSelectVC : public AWindowController<LevelSelectProperties> {
public:
    void Update() override;

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override { hiddenLevelTips->object().SetActive(false); }

private:
    // --- Stages
    LevelMapView::Stages AllStages() const;
    const StageData::Template* SelectedStage() const;
    void OnStageSelected(int32_t stageId, bool isClick);
    void ShowTipsOf(const StageData::Template& stage, bool isClick);
    void LocateToSelectedLevel();
    void UpdateStartBtnDisplay();
    void UpdateHiddenLevelCountDisplay();
    void OnUserDataChanged(ItemChangeFlag) { UpdateStartBtnDisplay(); }
    void OnDayChanged(int32_t days);
    void OnStartBtnClick();
    bool IsRefused(const StageData::Template& stage) const;  // if so, tells the player why

    // --- Normal or hidden stages
    void OnClicklevelModeBtn();
    void RefreshUIByLevelMode();
    void RefreahlevelModeBtn();

    // --- The sides
    void BindSides();
    void RefreshSides();
    void OnViewBadgeStageChanged(ViewBadgeFlag flag);
    void RefreshAchieveBtn();
    void ShakeAchievement(bool shake);
    void UpdateLuckyLotteryCDTime(int32_t nowUtcSec);
    void ShowLotteryName(bool visible);
    void OnAchieveBtnClick();

    Ref<TextLocalization> stageNameText, consumeTex, hiddenLevelCountLabel, achieveText;
    Ref<RecommendPowerView> recommendPowerView;
    Ref<ScrollRect> mapScrollRect;
    Ref<Button> stageStartBtn;
    std::shared_ptr<Material> startBtnDisabledMat;
    Ref<LevelMapView> levelMapView;
    Ref<HiddenLevelTips> hiddenLevelTips;
    Ref<Button> levelModeSwitchBtn;
    Ref<Image> topLight, mainBgLight, achieveImg;
    Curve achieveShakeCurve;
    Ref<Button> achieveBtn, dailyGiftBtn, luckyLotteryBtn, sevenDaysBtn, dailyMissionBtn, activityBtn, fighterPosterBtn;
    Ref<SceneObject> achieveRedDot, dailyGiftRedDot, luckyLotteryRedDot, sevenDaysRedDot, dailyMissionRedDot, activityRedDot;
    Ref<Text> luckyLotteryName, luckyLotteryCD;
    FIELDS_OF(AWindowController, stageNameText, consumeTex, hiddenLevelCountLabel, achieveText, recommendPowerView, mapScrollRect, stageStartBtn, startBtnDisabledMat,
              levelMapView, hiddenLevelTips, levelModeSwitchBtn, topLight, mainBgLight, achieveImg, achieveShakeCurve, achieveBtn, dailyGiftBtn, luckyLotteryBtn,
              sevenDaysBtn, dailyMissionBtn, activityBtn, fighterPosterBtn, achieveRedDot, dailyGiftRedDot, luckyLotteryRedDot, sevenDaysRedDot, dailyMissionRedDot,
              activityRedDot, luckyLotteryName, luckyLotteryCD)

    int32_t curSelectHiddenBtnId = 0;  // the hidden stage whose bubble was opened last
    Tween achieveShakeTweener;
};

}  // namespace Kestrune::UI
