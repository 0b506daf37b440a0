/*
 * Drives the buttons around the map: where a tap leads, which buttons are shown and when their red
 * dots are lit. Most taps go straight to GameController, while visibility and dots are read afresh
 * from the player data in the window's properties. RefreshSides sets the whole group, then badge
 * events and the lottery's clock update single parts of it. The properties must therefore be
 * filled before any of the refreshing methods run.
 */
#include "app/screens/battle/levels/LevelSelectVC.hpp"
#include "app/hub/GameController.hpp"
#include "config/GameConst.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "ui/framework/ViewConst.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune::UI {

void LevelSelectVC::BindSides() {
    GameController* hub = &GameController::Instance();
    achieveBtn->onClick.AddListener(this, &LevelSelectVC::OnAchieveBtnClick);
    dailyGiftBtn->onClick.AddListener(hub, &GameController::OpenDailyGiftView);
    luckyLotteryBtn->onClick.AddListener(hub, &GameController::OpenLuckyLotteryView);
    dailyMissionBtn->onClick.AddListener(hub, &GameController::OpenDailyMissionView);
    activityBtn->onClick.AddListener(hub, &GameController::ShowActivityView);
    fighterPosterBtn->onClick.AddListener(hub, &GameController::ShowFighterPosterView);
    // A lambda, because this call needs an argument that the tap does not supply.
    sevenDaysBtn->onClick.AddListener([hub] { hub->OpenSevenDaysLoginView(ViewConst::VIEW_LEVEL); });
}

void LevelSelectVC::RefreshSides() {
    IUserDataProxy& player = *Properties().userData;
    dailyGiftBtn->object().SetActive(!player.DailyGiftLocked());
    luckyLotteryBtn->object().SetActive(!player.LuckyLotteryLocked());
    SevenDaysLoginRecord days;
    player.GetSevenDaysLoginRecord(days);
    sevenDaysBtn->object().SetActive(GameConst::IS_SHOW_SEVEN_DAYS_LOGIN && !days.IsClaimedAll());
    fighterPosterBtn->object().SetActive(GameConst::IS_SHOW_FIGHTER_POSTER);
    activityBtn->object().SetActive(GameConst::IS_SHOW_ACTIVITY_BTN && !player.ActivityNavToggleLocked());
    // The badge handler called next has no branch for this dot, so it stays off.
    activityRedDot->SetActive(false);
    OnViewBadgeStageChanged(ViewBadgeFlag::All);
}

// All is compared on its own, so a full refresh enters each branch whatever Has makes of it.
void LevelSelectVC::OnViewBadgeStageChanged(ViewBadgeFlag flag) {
    IUserDataProxy& player = *Properties().userData;
    const auto concerns = [flag](ViewBadgeFlag badge) { return flag == ViewBadgeFlag::All || Has(flag, badge); };
    if (concerns(ViewBadgeFlag::DailyGift)) {  // every second
        dailyGiftRedDot->SetActive(player.HaveCanGetDailyGift());
        // Follows the daily gift's flag, as the login reward has none of its own here.
        sevenDaysRedDot->SetActive(player.HasAvaliableSevenDaysReward());
    }
    if (concerns(ViewBadgeFlag::StageAchieve)) RefreshAchieveBtn();
    if (concerns(ViewBadgeFlag::LuckyLottery)) luckyLotteryRedDot->SetActive(player.HaveCanGetLuckyLottery(int32_t(OpenChestType::LuckyLottery)));
    if (concerns(ViewBadgeFlag::DailyMission)) dailyMissionRedDot->SetActive(player.GetDailyMissionModel().HasCanGetPointOrReward());
}

// --- The next reward for a milestone ------------------------------------------------------------------------------------------

void LevelSelectVC::OnAchieveBtnClick() { GameController::Instance().ShowAchieveRewardView("", 0); }

void LevelSelectVC::RefreshAchieveBtn() {
    const StageConfig& stages = *Properties().stageConfig;
    const StageData::StageRewardsTemplate* next = stages.GetStageRewardTemplate(Properties().userData->StageRewardId());
    const bool isReached = Properties().userData->HaveGetAchieveReward();
    // With no milestone left the button goes, but the dot and the shaking are still settled before
    // the early return.
    achieveBtn->object().SetActive(next != nullptr);
    achieveRedDot->SetActive(isReached);
    ShakeAchievement(isReached && GameConst::IS_SHOW_STAGE_REWARDS_ANI && object().activeInHierarchy());
    if (!next) return;
    // Both lookups count from 0 and the player from 1: stage index 4 with wave index 9 reads as 5
    // and 10.
    achieveText->SetKeyAndParams("achieve_desc", true, stages.StageTemplateIndexOf(next->stageId) + 1, stages.GetWaveIndexById(next->stageId, next->waveId) + 1);
}

// Safe to call on every refresh: if the tween already is in the wanted state nothing happens, so a
// running shake does not start over.
void LevelSelectVC::ShakeAchievement(bool shake) {
    if (shake == achieveShakeTweener.isAlive()) return;
    achieveShakeTweener.Kill();
    // A tween killed halfway would leave the image tilted.
    achieveImg->transform().SetLocalEuler(Vector3(0));
    if (!shake) return;
    achieveShakeTweener = Tween::RotateThrough(achieveImg->transform(), {0, 0, 20}, 1.5f).SetEase(achieveShakeCurve).SetLoops(Tween::endless);
}

// --- The wheel: its name, or how long until the next turn ---------------------------------------------------------------------

void LevelSelectVC::ShowLotteryName(bool visible) {
    // The name coming back means that the wait is over, so the dot is checked again. This has to
    // precede SetEnabled, which overwrites the state being tested.
    if (visible && !luckyLotteryName->enabled()) OnViewBadgeStageChanged(ViewBadgeFlag::LuckyLottery);
    luckyLotteryName->SetEnabled(visible);
    luckyLotteryCD->SetEnabled(!visible);
}

void LevelSelectVC::UpdateLuckyLotteryCDTime(int32_t nowUtcSec) {
    constexpr int32_t wheel = int32_t(OpenChestType::LuckyLottery);
    IUserDataProxy& player = *Properties().userData;
    const OpenChestRecord record = player.GetLuckyLotteryRecord(wheel);
    // Without turns left there is nothing to wait for, so the name is shown instead of a
    // countdown.
    const bool isWaiting = !player.HaveCanGetLuckyLottery(wheel) && record.remainCount > 0;
    ShowLotteryName(!isWaiting);
    // Seconds left: opened at 1000 with a cooldown of 300, at 1100 there are 200 to go.
    if (isWaiting) luckyLotteryCD->text = CountdownText::MinutesSeconds(record.openTime + Properties().openChestConfig->GetOpenChestDef(wheel)->openCD - nowUtcSec);
}

}  // namespace Kestrune::UI
