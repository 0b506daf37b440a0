// The hub between the battles. It opens every screen, leads from the home screen into a battle and back, keeps the clock of
// energy and timers, and hears the phone's notices. Screens find most of its events and callbacks in their records, where the
// binder in each screen's source puts them (ScreenBinder). Sources by theme:
//   GameController.cpp          start, the tick, pause and resume, the player's settings, tips
//   GameController.Home.cpp     home screen, into a battle and back, reward for absence
//   GameController.Battle.cpp   the battle's own screens        GameController.Panels.cpp   what lies above all screens
//   GameController.Meta.cpp     the tabs and what they open     GameController.Rewards.cpp  rewards, and pop-ups that wait
//   GameController.Notifications.cpp  what reminds the player while he is away
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "app/hub/HubComponent.hpp"
#include "config/DataManager.hpp"
#include "config/Events.hpp"
#include "config/tables/ItemType.hpp"
#include "engine/core/Callback.hpp"
#include "foundation/camera/CameraCullingFixer.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/EquipCompSort.hpp"
#include "stage/IStageScreens.hpp"
#include "ui/graphics/PreviewGenerator.hpp"

namespace Kestrune {

namespace Data {
class LocalUserDataProxy;
}

namespace UI {
enum class LoadingCloseType : int32_t;
struct DialogViewProperties;
}  // namespace UI

class GameController : public HubComponent<GameController>, public IStageScreens {
public:
    using NavigateViewStateEvent = Event<bool /*top strip*/, bool /*tabs*/>;
    using EnergyEvent = Event<int32_t /*seconds to the next point*/>;
    using CompEntity = EquipData::CompEntity;

    // --- What the panels that are always there, and the screens, listen to
    StringEvent ShowTipsEvent;
    StringFormatEvent ShowTipsByArgsEvent;
    CombatPowerChangeEvent onCombatPowerChange;
    NavigateViewStateEvent onNavigateViewStateChanged;
    ViewBadgeStateEvent onViewBadgeStageChanged;
    EnergyEvent onEnergyRcvrTimeUpdate;  // every second
    ChangeNavigationByEvent changeNavigationByEvent;
    CheckGuide checkGuide;  // another screen is on top: the tutorial looks where to point

    // --- What others ask for
    static IUserDataProxy& userDataProxy() { return DataManager::Instance().userDataProxy(); }
    static BattleData& battleData();
    PreviewGenerator* previewGenerator() const { return m_PreviewGenerator.get(); }
    LocalUserDataProxy* localUserDataProxy() const;  // null while a server keeps the record

    // --- Start and clock
    Routine InitAsync();  // once the player has logged in
    void OnUpdate();
    void OnTick();
    int32_t GetEnergyRcvrRemaining() const { return energyRcvrRemaining; }
    void OnAppResume();
    void OnAppPauseOrQuit();
    void QuitWithoutSaving();  // for when the stored record is no longer this player's
    void RegisterLocalNotifications();
    void ClearAllNotification();
    void AddAndScheduleAllNotification();

    // --- Tips, sounds, the player's settings
    void ShowTipsText(std::string_view key) override;
    void ShowTipsText(std::string_view key, const std::vector<FormatValue>& args);
    void ShowNotEnoughTipsByItemType(ItemType itemType);
    void ShowPreLoadingMsg(std::string_view key) override;  // below the start's progress bar; does nothing once the bar is gone
    bool ChangeNavigationBarState(bool infoVisible, bool navVisible);
    void ShowCombatPowerView(int32_t startPower, int32_t increasePower);
    void PlaySound(int32_t id) override;
    void PreLoadSound(int32_t id) override;
    void SetMusicState(bool on);
    bool GetMusicState() const;
    void SetSoundState(bool on);
    bool GetSoundState() const;
    void SetShakeState(bool on);
    bool GetShakeState() const;
    void SetLanguage(const std::string& languageType);
    std::string GetLanguage() const;

    // --- Home screen, into a battle and back
    static bool IsNewPlayer();  // his first battle comes before the home screen
    void StartGame();
    void EndPreloading();  // takes the loading picture away
    void EnterBattle();
    void ContinueUnfinishedBattle();
    bool IsInBattle() const;  // from loading to its result
    void CheckBattlingStage(const std::string& triggerScreenId);
    void OnStageResourceLoadFinished();
    void StageLoadFailed() override;
    void ActiveCameraCulling(bool isOn) override;
    void ReturnFromSettleView();
    void RestartFromSettleView();
    void ShowOfflineRewardView();
    void RefreshOfflineReward();
    void OnRefreshOfflineRewardResponsed(int32_t sendId, bool success);
    void GetOfflineReward(bool byRv);

    // --- The tabs of the navigation bar, and what lies behind them
    void HandleNavigateTabValueChanged(int32_t newIndex);  // a NavigationToggleType
    void HandleStarPlusBtnClick() {}
    void HandleDiamondPlusBtnClick() {}
    void HandleEnergyPlusBtnClick();
    void HandleSettingBtnClick();
    void HandleEquipComposeBtnClick();
    void HandleBackEquipBtnClick();
    void HandleFighterUpgradeBtnClick(int32_t selectedFid);
    void OpenResetFighterWindow(const UnitData::FighterEntity* fighterEntity);
    void OpenDailyGiftView();
    void OpenLuckyLotteryView();
    void OpenDailyMissionView();
    void ShowActivityView();
    void ShowBuyActivityCountView(int32_t activityId);
    void ShowGemMainView();
    void ShowGemGroupView(const GemData::GemGroupEntity* gemGroupEntity);
    void ShowGemDetailView(const std::shared_ptr<GemData::GemEntity>& gemEntity, const GemData::GemGroupEntity* groupEntity);
    void ShowGemMergeView();
    void ShowBackdoorView();
    void SortEquipComp(EquipSortType sortType, EquipData::CompEntities& equipCompEntities);

    // --- Energy
    void DiamondBuyEnergy();
    bool ShowVideoByFreeEnergy();
    void AddFreeEnergy(bool isSuccess);

    // --- The battle's screens
    void ShowBattleView() override;
    void ShowBattleSkillView(RewardSource source) override;
    void ShowBattleSkillDoubleView(int32_t doubleCardId, const BattleSkillDef* doubleSkillDef) override;
    void ShowBattleEquipView() override;
    void ShowBattleShopView() override;
    void HideChoiceView(std::string_view screenId) override;
    void ShowBattleEquipDetailWindow(const std::shared_ptr<CompEntity>& compEntity);
    void ShowBattleRevivalView() override;
    void ShowBattleVictoryView() override;
    void ShowBattleFailedView() override;
    void ShowSweepView(int32_t activityId) override;
    void ShowBattleSceneLoading(BattleData& battleData, IProgressCollection& progress, Callback<> onAnimationComplete) override;
    void HideBattleSceneLoading() override;

    // --- Rewards
    void ShowRewardWindow(const ItemBundles& itemBundles);
    void ShowRewardWindow(std::vector<ItemDropBundle> itemDropBundles);  // a fighter that the player already owns is turned into pieces first

    // --- Pop-ups that wait until their trigger screen shows, and open one after the other. Without a trigger they open at once
    void OpenSevenDaysLoginView(const std::string& triggerScreenId);
    void ShowFighterPosterView();
    void ShowStageUnlockView(const StageData::Template& next) override;
    void ShowPlayerUpgradeView(int32_t oldLv, int32_t newLv, const std::string& triggerScreenId);
    void ShowAchieveRewardView(const std::string& triggerScreenId, int32_t displayScene);  // displayScene 1: over the result of a battle
    void CreateRateView(const std::string& triggerScreenId);
    void ShowRateWindow(int32_t /*battleWinStageId*/, int32_t /*nextStageId*/) override {}  // nobody is asked for a rating
    void ShowActivityTipsView(const std::string& triggerScreenId);

    // --- Panels above all screens
    void OpenNavigate();
    void PreperTipsTextView();
    void PrepareCombatPowerView();
    void ShowGuideView();
    void ShowLoading(LoadingCloseType closeType, Callback<> closeAction);
    void HideLoading();
    void SetWaitNetResponView(bool visible);
    void ShowSyncTimeView();
    void ShowDialogView(const std::string& content, const std::string& title, Callback<> confirmCallback, Callback<> cancelCallback, bool needCancel);
    void ShowDialogView(const std::shared_ptr<DialogViewProperties>& dep);

private:
    void ListenToRecord();
    void PublishEnergyCountdown(int32_t now);
    void OnEnergyGot(EnergyAcquireWay way);
    void RaiseBadge(ViewBadgeFlag flag);
    void OnCoreDataChenged(CoreDataChangeFlag flag);
    void OnItemDataChenged(ItemChangeFlag flag);
    void OnEquipDataChanged(EquipDataChangedFlag flag);
    void OnTalentDataChanged(int32_t talent);
    void UpdateForEquipCompose();
    void OnUserDataVerifyNotCorrect();
    Routine TellSyncError();  // once the player is out of the battle
    void WarnIfNotStored();   // warns the player that his progress isn't being saved
    void LoadSelectedStage();
    void OnBattleInit(int32_t stageId);
    void ShowHomeScreen();
    void QueueStartPopups();

    Ref<PreviewGenerator> m_PreviewGenerator;
    Ref<CameraCullingFixer> cullingFixer;
    int32_t entryCost = 0;          // energy for the stage that is loading, paid once it has loaded
    bool isHiddenEntry = false;     // the stage also costs one of the day's entries to hidden stages
    int32_t lastEnergyRcvrSec = 0;  // when the wait for the next point of energy began
    int32_t energyLimit = 25;       // this and the interval are replaced in InitAsync
    int32_t energyRcvrInterval = 1800;
    int32_t energyRcvrRemaining = 0;
    bool hasWarned = false;  // that progress isn't saved, since the last resume
    RoutineRef syncError;    // waits until the player can be told
    float deltaTime = 0;     // seconds since the last tick
    int32_t sessionSec = 0;  // playing time that isn't stored yet
    FIELDS(m_PreviewGenerator, cullingFixer)
    OPTIONAL(cullingFixer)
};

}  // namespace Kestrune
