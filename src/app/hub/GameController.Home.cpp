// The home screen, the way into a battle and back, and the reward for absence.
#include "app/hub/GameController.hpp"
#include "app/hub/ActivityController.hpp"
#include "app/hub/Pictures.hpp"
#include "app/hub/PopScreenController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "app/startup/AppPreloader.hpp"
#include "config/GameConst.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "services/AppData.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/popups/LoadingProperties.hpp"

namespace Kestrune {

namespace {

constexpr int32_t homeMusic = 70021;

// Dereferences the instance without a check, so nothing in here may run before the StageController
// exists.
StageController& Stage() { return *StageController::Instance(); }

// Whether the interrupted battle belongs to another stage than the selected one.
bool IsStale(const BattlingPrstData& snapshot) {
    // Each mode compares with its own selected template. With nothing selected the answer is no,
    // so a snapshot isn't thrown away just because there is nothing to compare it with.
    if (Stage().IsInfiniteStage()) return Stage().currInfStageTmpl() && snapshot.stageId != Stage().currInfStageTmpl()->id;
    const StageData::Template* selected = Stage().currStageTmpl();
    return selected && snapshot.stageId != selected->id;
}

// A snapshot with a maximum of 0 hit points holds no battle that could be resumed;
// LoadSelectedStage then starts the stage from its beginning.
bool HasTakenOff(const BattlingPrstData& snapshot) { return snapshot.playerHPMax > 0; }

}  // namespace

bool GameController::IsInBattle() const { return Stage().GetCurrState() != StageState::None && Stage().GetCurrState() != StageState::Clear; }

// --- The home screen ------------------------------------------------------------------------------------

bool GameController::IsNewPlayer() { return userDataProxy().GuideId() <= GameConst::GUIDE_0 && !userDataProxy().HasBattlingStage(); }

void GameController::StartGame() {
    PreperTipsTextView();
    PrepareCombatPowerView();
    Stage().stageCamera->SetEnabled(true);
    // Removed before it is added, so that a second StartGame doesn't leave two listeners that both
    // open the view.
    AppData::ShowSyncTimeView.RemoveListener(this, &GameController::ShowSyncTimeView);
    AppData::ShowSyncTimeView.AddListener(this, &GameController::ShowSyncTimeView);

    userDataProxy().SettleFallenFlight();
    // If the selected stage isn't in the table, even a new player lands on the home screen, though
    // without the start pop-ups.
    const StageData::Template* first = DataManager::Instance().stageConfig->stageDic.Find(userDataProxy().SelectedStageID());
    if (IsNewPlayer() && first) {
        Stage().SelectStage(first);
        EnterBattle();
    } else {
        ShowHomeScreen();
        if (!IsNewPlayer()) QueueStartPopups();
    }
}

// The loading picture stays until there is something to see: the home screen, or a new player's first battle.
void GameController::EndPreloading() {
    // The "Loading" scene serves as the sign that preloading isn't over. ShowHomeScreen and
    // OnBattleInit both call this each time, and without that scene the call ends here.
    Scene* loading = Scene::Find("Loading");
    if (!loading) return;
    Destroy(Scene::FindObject("PreloadObjects"));
    if (Scene* start = Scene::Find("Start")) Scene::Merge(*loading, *start);
    FrameLoop::targetFrameRate = 60;
    WarnIfNotStored();
}

void GameController::ShowHomeScreen() {
    Pictures::ForHome();
    EndPreloading();
    // The home screen is reached from the start, from a finished battle, after a failed load and
    // after a sync error, so whatever was open is closed first. A dialog that should lie above the
    // home screen must therefore be opened after this method, not before it.
    UIFrame::Main()->CloseAllWindows(true);
    Open(ViewConst::VIEW_LEVEL);
    OpenNavigate();
    // Opening the level screen doesn't move the toggle of the navigation bar; this event does.
    changeNavigationByEvent.Invoke(NavigationToggleType::Level);
    PlaySound(homeMusic);
}

void GameController::QueueStartPopups() {
    IUserDataProxy& player = userDataProxy();
    // Pop-ups are requested in this order: offline reward, seven days login, fighter poster,
    // interrupted battle. While a battle waits to be continued, the two in the middle are left
    // out.
    ShowOfflineRewardView();
    if (!player.HasBattlingStage()) {
        SevenDaysLoginRecord days;
        player.GetSevenDaysLoginRecord(days);
        if (GameConst::IS_SHOW_SEVEN_DAYS_LOGIN && GameConst::IS_AUTO_POP_SEVEN_DAYS_LOGIN && !days.IsClaimedAll() &&
            !player.IsPoppedViewToday(ViewConst::VIEW_SEVEN_DAYS_LOGIN)) {
            OpenSevenDaysLoginView(ViewConst::VIEW_LEVEL);
            // Recorded when the pop-up is queued, not when the player sees it, so a second pass on
            // the same day doesn't queue it again.
            player.RecordTodayPoppedView(ViewConst::VIEW_SEVEN_DAYS_LOGIN);
        }
        if (GameConst::IS_SHOW_FIGHTER_POSTER) ShowFighterPosterView();
    }
    CheckBattlingStage(ViewConst::VIEW_LEVEL);
}

// --- Into a battle --------------------------------------------------------------------------------------

void GameController::EnterBattle() {
    IUserDataProxy& player = userDataProxy();
    // Without a selected template for the current mode there is nothing to enter, and the
    // interrupted battle stays untouched.
    if (Stage().IsNormalStage() ? !Stage().currStageTmpl() : !Stage().currInfStageTmpl()) return;
    // This has to come before the cost is worked out. With a snapshot of stage 5 and stage 7
    // selected, the snapshot is cleared, HasBattlingStage turns false, and the entry into 7 is
    // charged as a new one.
    if (player.HasBattlingStage() && IsStale(player.GetBattlingData())) player.ClearBattlingStage(true);

    // Drops what an earlier entry left pending when its stage couldn't be loaded, so it isn't
    // charged for this one.
    entryCost = 0;
    isHiddenEntry = false;
    if (Stage().IsNormalStage()) {
        const StageData::Template& stage = *Stage().currStageTmpl();
        // Only a fresh entry into a main stage costs energy; a resumed battle and the guide battle
        // keep entryCost at 0.
        if (StageConfig::IsMainStage(stage.id) && !player.HasBattlingStage() && !player.IsGuideBattle()) {
            entryCost = stage.runConsume.itemCount;
            isHiddenEntry = stage.IsHiddenStage();
        }
        if (stage.isNeedResetCameraCulling) ActiveCameraCulling(true);
        AnalyticsProxy::TrackUsedEquip(player.GetUsedEquipRecord());
    }
    LoadSelectedStage();
}

void GameController::LoadSelectedStage() {
    // While the preloader exists, its picture still covers the screen and no second loading panel
    // is needed.
    if (!AppPreloader::inst()) ShowLoading(LoadingCloseType::CanNotClose, {});
    // Set before LoadStage, so the callback is in place however soon the loading ends.
    Stage().StageResourceLoadFinished = {this, &GameController::OnStageResourceLoadFinished};
    const bool resumes = userDataProxy().HasBattlingStage() && HasTakenOff(userDataProxy().GetBattlingData());
    // The snapshot is handed over only if it can be resumed; a null pointer stands for a start
    // from the beginning.
    Stage().LoadStage(resumes ? &userDataProxy().GetBattlingData() : nullptr);
}

// Paid only now: a stage that can't be loaded costs nothing.
void GameController::OnStageResourceLoadFinished() {
    // The exchange empties the pending cost as it is paid, so a further callback without a new
    // EnterBattle charges nothing.
    if (entryCost > 0) userDataProxy().ConsumeEnergyForStage(std::exchange(entryCost, 0));
    if (std::exchange(isHiddenEntry, false)) userDataProxy().ConsumeHiddenLevelEnterCount();
    ActivityController::Instance().PayForFlight(Stage().currStageId());
    // Only for a battle that has no snapshot yet and isn't the guide battle.
    if (!userDataProxy().HasBattlingStage() && !userDataProxy().IsGuideBattle()) userDataProxy().KeepPaidFlight(Stage().currStageId());
    HidePanel(ViewConst::VIEW_NAVIGATION);
}

void GameController::OnBattleInit(int32_t) {
    // The panel is up when the battle was entered from the home screen, the loading picture when a
    // new player came straight from StartGame. Both are ended here, and neither call needs to know
    // which case it is.
    HideLoading();
    EndPreloading();
    Pictures::ForBattle(Stage().IsInfiniteStage());
    m_PreviewGenerator->FreeMemory();
}

void GameController::StageLoadFailed() {
    HideLoading();
    ShowHomeScreen();
    // Opened after ShowHomeScreen, which closes all windows. Confirming leads to LoadSelectedStage
    // and not to EnterBattle, so the cost set there is still pending and is paid once the loading
    // succeeds.
    ShowDialogView(TextLocalization::GetLocalization("stage_load_failed"), "", {this, &GameController::LoadSelectedStage}, {}, true);
}

void GameController::ActiveCameraCulling(bool isOn) {
    if (cullingFixer) cullingFixer->object().SetActive(isOn);
}

// --- An interrupted battle ------------------------------------------------------------------------------

void GameController::CheckBattlingStage(const std::string& triggerScreenId) {
    // HasScreen keeps the question from being queued twice, since both the start and a sync error
    // come through here.
    if (userDataProxy().HasBattlingStage() && !PopScreenController::Instance().HasScreen(ViewConst::VIEW_CONTINUEBATTLE))
        PopScreenController::Instance().ShowPopScreenFromQueue(ViewConst::VIEW_CONTINUEBATTLE, NewRecord(ViewConst::VIEW_CONTINUEBATTLE), triggerScreenId);
}

void GameController::ContinueUnfinishedBattle() {
    if (!userDataProxy().HasBattlingStage()) return;
    const int32_t id = userDataProxy().GetBattlingData().stageId;
    if (!Guard("the interrupted battle", [id] { Stage().SelectStage(id); })) return userDataProxy().ClearBattlingStage(true);  // the stage no longer exists
    // The stage of the snapshot has just been selected, so IsStale finds equal ids and EnterBattle
    // keeps the snapshot to resume from.
    EnterBattle();
}

// --- Out of a battle ------------------------------------------------------------------------------------

void GameController::ReturnFromSettleView() {
    // The id and the culling flag describe the stage that is being left, so both are read before
    // ClearStage.
    const int32_t stageId = Stage().currStageId();
    const bool resetsCulling = battleData().currMapSettings.isNeedResetCameraCulling;
    Stage().ClearStage();
    ShowHomeScreen();
    // Daily and infinite stages lead back to the activity screen, which is opened on top of the
    // home screen.
    if (StageConfig::IsDailyStage(stageId) || StageConfig::IsInfiniteStage(stageId)) ShowActivityView();
    if (resetsCulling) ActiveCameraCulling(false);
}

void GameController::RestartFromSettleView() { Stage().RestartStage(); }

// --- The reward for absence -----------------------------------------------------------------------------

void GameController::ShowOfflineRewardView() {
    // Nothing is queued without stars, during a battle, or while the pop-up is already there, so
    // callers may ask at any time.
    if (userDataProxy().OfflineRewardStars() <= 0 || IsInBattle() || PopScreenController::Instance().HasScreen(ViewConst::VIEW_OFFLINE)) return;
    PopScreenController::Instance().ShowPopScreenFromQueue(ViewConst::VIEW_OFFLINE, NewRecord(ViewConst::VIEW_OFFLINE), ViewConst::VIEW_LEVEL);
}

void GameController::RefreshOfflineReward() {
    // Asks for a new reward only when none is waiting. The answer arrives in
    // OnRefreshOfflineRewardResponsed, by which time a battle may have begun.
    if (!IsInBattle() && userDataProxy().OfflineRewardStars() <= 0) userDataProxy().RefreshOfflineReward();
}

// A player who has gone into a battle meanwhile gets the stars without being asked.
void GameController::OnRefreshOfflineRewardResponsed(int32_t, bool success) {
    if (success) IsInBattle() ? GetOfflineReward(false) : ShowOfflineRewardView();
}

void GameController::GetOfflineReward(bool byRv) {
    userDataProxy().CollectOfflineReward(byRv);
    userDataProxy().ClearOfflineReward();
}

}  // namespace Kestrune
