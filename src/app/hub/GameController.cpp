// Start, the tick, pause and resume, what the record tells, the player's settings, tips and sounds.
#include "app/hub/GameController.hpp"

#include <algorithm>

#include "app/ads/AdManagerBase.hpp"
#include "app/hub/ActivityController.hpp"
#include "app/hub/CombatPowerController.hpp"
#include "app/hub/PopScreenController.hpp"
#include "app/hub/ProductController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "app/startup/AppPreloader.hpp"
#include "config/GameConst.hpp"
#include "config/tables/OtherConfig.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/storage/Preferences.hpp"
#include "foundation/audio/AudioManager.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "foundation/device/TapticEngine.hpp"
#include "foundation/framework/GlobalEventDetector.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/LocalUserDataProxy.hpp"
#include "services/AppData.hpp"
#include "services/notifications/LocalNotificationService.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/popups/DialogViewProperties.hpp"

namespace Kestrune {

using Tillgrove::Common::GlobalEventDetector;
using Tillgrove::Native::TapticEngine;

COMPONENT(GameController, Component)

static void ApplySoundSettings() {
    AudioManager* sounds = AudioManager::Instance();
    // Without an audio manager nothing is applied; the settings stay in the record, from which
    // each later call reads them again.
    if (!sounds) return;
    sounds->SetMusicIsOn(GameController::userDataProxy().MusicOn());
    sounds->SetSoundIsOn(GameController::userDataProxy().SoundOn());
}

BattleData& GameController::battleData() { return StageController::Instance()->battleData; }

// Null when the record is kept by another kind of proxy, so callers have to check the result.
LocalUserDataProxy* GameController::localUserDataProxy() const { return dynamic_cast<LocalUserDataProxy*>(&userDataProxy()); }

// --- Start ----------------------------------------------------------------------------------------------

Routine GameController::InitAsync() {
    // Everything below runs one frame after the routine has started. Until then there are no
    // listeners and no tick.
    co_await NextFrame();
    IUserDataProxy& player = userDataProxy();
    ApplySoundSettings();
    TapticEngine::enable = player.ShakeOn();
    ProductController::Instance().Init();
    ActivityController::Instance().Init();
    CombatPowerController::Instance().Init();

    // The limit, the interval and the starting time are set before the countdown is published,
    // since it is calculated from the last two.
    energyLimit = GameConst::ENERGY_LIMIT;
    energyRcvrInterval = GameConst::ENERGY_RECOVER_INTERVAL;
    lastEnergyRcvrSec = player.LastPowerRcvrSec();
    PublishEnergyCountdown(AppData::nowUtcSec());

    LocalNotificationService::Init();
    RegisterLocalNotifications();
    // The reminders planned at the last pause are for an absent player, and he is here now.
    // OnAppPauseOrQuit plans them anew.
    ClearAllNotification();

    ListenToRecord();
    // Called once by hand, because the listener added above reports only later changes to the
    // equipment.
    UpdateForEquipCompose();
    m_PreviewGenerator->Init();
    ShowGuideView();
    StageController::Instance()->battleInit.AddListener(this, &GameController::OnBattleInit);
    // The tick is added after the controllers have been initialised, since OnTick calls two of
    // them.
    GlobalEventDetector::AddOnUpdate({this, &GameController::OnUpdate}, 1);
    GlobalEventDetector::AddOnAppResume({this, &GameController::OnAppResume}, 1);
    GlobalEventDetector::AddOnAppPause({this, &GameController::OnAppPauseOrQuit}, 1);
    GlobalEventDetector::AddOnAppQuit({this, &GameController::OnAppPauseOrQuit}, 1);
}

void GameController::ListenToRecord() {
    IUserDataProxy& player = userDataProxy();
    player.onEnergyGot.AddListener(this, &GameController::OnEnergyGot);
    player.onCoreDataChanged.AddListener(this, &GameController::OnCoreDataChenged);
    player.onItemDataChanged.AddListener(this, &GameController::OnItemDataChenged);
    player.onEquipDataChanged.AddListener(this, &GameController::OnEquipDataChanged);
    player.onTalentDataChanged.AddListener(this, &GameController::OnTalentDataChanged);
    player.onUserDataVerifyNotCorrect.AddListener(this, &GameController::OnUserDataVerifyNotCorrect);
    player.onVideoSeenInVain.AddListener([] { AdManagerBase::Inst().OweReward(); });
    player.onRefreshOfflineRewardResponded.AddListener(this, &GameController::OnRefreshOfflineRewardResponsed);
    player.onViewBadgeStageChanged.AddListener(this, &GameController::RaiseBadge);
    Preferences::onTrouble.AddListener(this, &GameController::WarnIfNotStored);
}

// --- The tick -------------------------------------------------------------------------------------------

// Called once a minute too: a login may report the time at any moment, and the game may be killed without notice.
static void StorePlayingTime(IUserDataProxy& player, int32_t& seconds) {
    // Adding and resetting happen in one step, so no second is counted twice. The tick stores 60
    // after a minute; a pause 25 seconds later adds just those 25.
    player.SetPlayingTimeForOfflineReward(player.PlayingTimeForOfflineReward() + std::exchange(seconds, 0));
}

void GameController::OnUpdate() {
    deltaTime += Time::realDeltaTime();
    if (deltaTime < 1) return;
    // Set to 0 instead of reduced by 1, so a frame that lasted 3 seconds gives one tick, not
    // three. The energy countdown doesn't suffer from this, because OnTick compares clock times
    // instead of counting ticks.
    deltaTime = 0;
    OnTick();
}

void GameController::OnTick() {
    if (++sessionSec >= 60) StorePlayingTime(userDataProxy(), sessionSec);
    const int32_t now = AppData::nowUtcSec();
    const bool isFull = userDataProxy().EnergyCount() >= energyLimit;
    // The record knows when a point was spent. What lies in the future was counted by a phone's clock that a server has corrected.
    const int32_t spent = userDataProxy().LastPowerRcvrSec();
    // The later of the two times counts, unless the record's lies in the future. With now at 1000
    // and the last recovery at 900, a point spent at 950 makes the wait start at 950; a spent time
    // of 5000 is ignored and 900 stays.
    const int32_t waitingSince = spent > now ? lastEnergyRcvrSec : std::max(lastEnergyRcvrSec, spent);
    // With full energy the start moves along with the clock, so the first point spent begins a
    // whole interval. The minimum handles a clock that was set back: the start never lies ahead of
    // now, and the wait never exceeds one interval.
    lastEnergyRcvrSec = isFull ? now : std::min(now, waitingSince);
    PublishEnergyCountdown(now);
    if (!isFull && now - lastEnergyRcvrSec >= energyRcvrInterval) {
        // Moved on before the request, so the next tick doesn't ask again while the answer is
        // still on its way. OnEnergyGot then replaces it with the time from the record.
        lastEnergyRcvrSec = now;
        userDataProxy().GetEnergy(EnergyAcquireWay::AutoRecover);
    }
    ProductController::Instance().OnTick(now);
    ActivityController::Instance().OnTick(now);
}

void GameController::PublishEnergyCountdown(int32_t now) {
    // With an interval of 600 and a start 100 seconds ago, 500 remain. An overdue point shows 0,
    // not a negative time.
    energyRcvrRemaining = std::max(0, energyRcvrInterval + lastEnergyRcvrSec - now);
    onEnergyRcvrTimeUpdate.Invoke(energyRcvrRemaining);
}

void GameController::OnEnergyGot(EnergyAcquireWay way) {
    if (way == EnergyAcquireWay::AutoRecover) {
        // The record decides when the point was credited, so its time replaces the one guessed in
        // OnTick.
        lastEnergyRcvrSec = userDataProxy().LastPowerRcvrSec();
        return;
    }
    // Reached only for energy the player asked for; a point that recovers by itself must not close
    // the purchase window under his hands.
    CloseIfOnTop(ViewConst::VIEW_BUY_ENERGY);
    if (way == EnergyAcquireWay::Diamond) AnalyticsProxy::TrackDiamondCost(GameConst::DiamondCostPoint::BuyEnergy, GameConst::ENERGY_DIAMOND_COST);
}

// --- Pause, resume, quit. While a rewarded video plays, the player hasn't gone ------------------------------

void GameController::OnAppPauseOrQuit() {
    // A pause caused by a video is ignored, so neither the quit time nor the reminders are
    // touched. A real quit is stored even then, since there is no later chance.
    if (AppData::pauseFlag != AppData::PauseFlag::None && !FrameLoop::isQuitting()) return;
    IUserDataProxy& player = userDataProxy();
    player.SetLastQuitGameTime(AppData::nowUtcSec());
    StorePlayingTime(player, sessionSec);
    // Stops the tick, and with it the count of playing time, until OnAppResume adds it again.
    GlobalEventDetector::RemoveOnUpdate({this, &GameController::OnUpdate});
    // The old plan goes before the new one is made, so reminders from an earlier pause don't
    // remain beside it.
    ClearAllNotification();
    AddAndScheduleAllNotification();
}

void GameController::OnAppResume() {
    // The counterpart of the test in OnAppPauseOrQuit: after a video there is nothing to take up
    // again, because nothing was stopped.
    if (AppData::pauseFlag != AppData::PauseFlag::None) return;
    Log::Info("!--OnAppResume--");
    userDataProxy().MendStoredTimes();
    ClearAllNotification();
    RefreshOfflineReward();
    // Allows one more warning per resume, so trouble that lasts is told again, but not over and
    // over within one session.
    hasWarned = false;
    WarnIfNotStored();
    RegisterLocalNotifications();
    // Removed first, because a pause that returned early has left the tick in place; adding it
    // again would make time run twice as fast.
    GlobalEventDetector::RemoveOnUpdate({this, &GameController::OnUpdate});
    GlobalEventDetector::AddOnUpdate({this, &GameController::OnUpdate}, 1);
    AnalyticsProxy::ReportAppStart();
}

// The record was deleted: whatever is written now would be the next player's.
void GameController::QuitWithoutSaving() {
    GlobalEventDetector::RemoveOnAppQuit({this, &GameController::OnAppPauseOrQuit});
    // The tick goes too, because it stores the playing time once a minute.
    GlobalEventDetector::RemoveOnUpdate({this, &GameController::OnUpdate});
    Platform::Quit();
}

// --- What the record tells --------------------------------------------------------------------------------

void GameController::RaiseBadge(ViewBadgeFlag flag) { onViewBadgeStageChanged.Invoke(flag); }

void GameController::OnCoreDataChenged(CoreDataChangeFlag) { RaiseBadge(ViewBadgeFlag::TalentSkillUpgrade | ViewBadgeFlag::StageAchieve); }

void GameController::OnItemDataChenged(ItemChangeFlag flag) {
    // Any item change may concern the equipment badge; only a change in stars also concerns the
    // talents.
    RaiseBadge(Has(flag, ItemChangeFlag::Star) ? ViewBadgeFlag::EquipUpgrade | ViewBadgeFlag::TalentSkillUpgrade : ViewBadgeFlag::EquipUpgrade);
}

void GameController::OnEquipDataChanged(EquipDataChangedFlag) { UpdateForEquipCompose(); }

void GameController::OnTalentDataChanged(int32_t) { RaiseBadge(ViewBadgeFlag::TalentSkillUpgrade); }

void GameController::UpdateForEquipCompose() {
    IUserDataProxy& player = userDataProxy();
    // Refreshed before the question in the next line, so the answer fits the present equipment.
    player.RefreshCanMergeComp();
    if (!player.IsComposeBtnShow() && player.HaveCanMergeEquipComp()) player.SetIsComposeBtnShow(true);  // the button stays for good
    RaiseBadge(ViewBadgeFlag::EquipUpgrade | ViewBadgeFlag::EquipCompose);
}

void GameController::OnUserDataVerifyNotCorrect() {
    // As long as syncError holds a routine, further reports don't start a second one that would
    // show the dialog again.
    if (!syncError) syncError = StartRoutine(TellSyncError());
}

// Does nothing behind the loading picture: EndPreloading calls it again. In a battle a tip comes at once, and the dialog later
// on the home screen.
void GameController::WarnIfNotStored() {
    const Preferences::Trouble trouble = Preferences::trouble();
    // The exchange stands last on purpose: hasWarned is set only if there is trouble and the
    // preloader is gone. Placed earlier, a call behind the loading picture would use up the one
    // warning unseen.
    if (trouble == Preferences::Trouble::None || AppPreloader::inst() || std::exchange(hasWarned, true)) return;
    const char* key = trouble == Preferences::Trouble::NotRead ? "storage_unread" : "storage_full";
    if (IsInBattle()) ShowTipsText(key);
    auto record = std::make_shared<DialogViewProperties>();
    record->content = TextLocalization::GetLocalization(key);
    // Waits for the level screen. In a battle it therefore follows the tip, and on the home screen
    // it is the only notice.
    PopScreenController::Instance().ShowPopScreenFromQueue(ViewConst::VIEW_DIALOG, record, ViewConst::VIEW_LEVEL);
}

Routine GameController::TellSyncError() {
    while (IsInBattle()) co_await NextFrame();
    // The settings come from the record, which may be a different one now, so sound and vibration
    // are brought into line with it.
    ApplySoundSettings();
    TapticEngine::enable = userDataProxy().ShakeOn();
    StageController::Instance()->HideGuide.Invoke();  // in the new record the tutorial may be over
    ShowHomeScreen();
    // The tabs may have been hidden by the compose or gem screen that ShowHomeScreen has just
    // closed.
    ChangeNavigationBarState(true, true);
    co_await NextFrame();
    // Comes after ShowHomeScreen, which would have closed the dialog along with the other windows.
    ShowDialogView(TextLocalization::GetLocalization("tips_sync_error"), "", {}, {}, false);
    ShowOfflineRewardView();  // these two may have been open, and what they offer is still there
    CheckBattlingStage(ViewConst::VIEW_LEVEL);
}

// --- The player's settings --------------------------------------------------------------------------------

void GameController::SetMusicState(bool on) {
    userDataProxy().SetMusicOn(on);
    // Reads the setting back from the record, so it has to be stored first.
    ApplySoundSettings();
}

void GameController::SetSoundState(bool on) {
    userDataProxy().SetSoundOn(on);
    ApplySoundSettings();
}

void GameController::SetShakeState(bool on) {
    userDataProxy().SetShakeOn(on);
    // The vibration switch is a plain flag that doesn't follow the record, so both are set
    // together; InitAsync and TellSyncError copy it as well.
    TapticEngine::enable = on;
}

bool GameController::GetMusicState() const { return userDataProxy().MusicOn(); }
bool GameController::GetSoundState() const { return userDataProxy().SoundOn(); }
bool GameController::GetShakeState() const { return userDataProxy().ShakeOn(); }
void GameController::SetLanguage(const std::string& languageType) { userDataProxy().SetCurrLanguage(languageType); }
std::string GameController::GetLanguage() const { return userDataProxy().CurrLanguage(); }

// --- Tips and sounds --------------------------------------------------------------------------------------

void GameController::ShowTipsText(std::string_view key) { ShowTipsEvent.Invoke(std::string(key)); }

// The arguments travel beside the key through a second event, and the text is put together by
// whoever listens. PreperTipsTextView hands both events to the tips view.
void GameController::ShowTipsText(std::string_view key, const std::vector<FormatValue>& args) { ShowTipsByArgsEvent.Invoke(std::string(key), args); }

void GameController::ShowNotEnoughTipsByItemType(ItemType itemType) {
    if (itemType == ItemType::BattleStar) ShowTipsText("battle_star_not_enough");
    else if (itemType == ItemType::Diamond) ShowTipsText("diamond_not_enough");
    else ShowTipsText("Lack_Material");
}

void GameController::ShowPreLoadingMsg(std::string_view key) {
    // Works only during preloading; afterwards there is no preloader and the message is dropped.
    if (AppPreloader* start = AppPreloader::inst()) start->preloadView().SetLoadingHintText(TextLocalization::GetLocalization(key));
}

bool GameController::ChangeNavigationBarState(bool infoVisible, bool navVisible) {
    // The first value is for the info part, the second for the tabs. The result is always true and
    // says nothing about whether anyone listened.
    onNavigateViewStateChanged.Invoke(infoVisible, navVisible);
    return true;
}

// Takes the old power and the gain, not the old and the new power.
void GameController::ShowCombatPowerView(int32_t startPower, int32_t increasePower) { onCombatPowerChange.Invoke(startPower, increasePower); }

void GameController::PlaySound(int32_t id) { AudioManager::Sound(DataManager::Instance().otherConfig->GetSoundTemplate(id)); }

void GameController::PreLoadSound(int32_t id) {
    const SoundTemplate* sound = DataManager::Instance().otherConfig->GetSoundTemplate(id);
    // The clip is only fetched, not played. Without an audio manager or with an id that has no
    // template, nothing happens.
    if (AudioManager* sounds = AudioManager::Instance(); sounds && sound) sounds->GetAudioClip(sound->res);
}

}  // namespace Kestrune
