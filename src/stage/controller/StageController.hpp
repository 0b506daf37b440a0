// Runs one battle after the other, from loading through its waves to victory or defeat. It stands in the scene "Start" for the
// whole run and owns the battle model and the spawners; battle objects know it as the IBattleManager. Screens call the
// operations below when the player has decided something, and listen to its events; what the controller wants of them goes through
// IStageScreens.
// The sources, by theme: StageController.cpp its life and what others ask, .States.cpp the states and the way through them,
// .Waves.cpp how waves come and go, .Choices.cpp what the screens call, .Units.cpp what happens to units, .Settle.cpp the end,
// and loading/StageController.Loading.cpp stages and segments.
#pragma once
#include <bitset>
#include <memory>
#include <string>
#include <vector>

#include "battle/BattleEvents.hpp"
#include "battle/IBattleManager.hpp"
#include "battle/player/ActiveSkillData.hpp"
#include "config/Events.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/core/Callback.hpp"
#include "engine/graphics/Camera.hpp"
#include "foundation/helpers/ProgressCollection.hpp"
#include "playerdata/records/RmtUserData.hpp"
#include "stage/IBattleUnitEventHandler.hpp"
#include "stage/IStageScreens.hpp"
#include "stage/loading/StageResCalculator.hpp"
#include "stage/loading/UnitPathManager.hpp"
#include "stage/managers/BattleUnitManager.hpp"
#include "stage/managers/BulletManager.hpp"
#include "stage/managers/EffectManager.hpp"
#include "stage/managers/ItemManager.hpp"
#include "stage/map/BackgroundManager.hpp"
#include "stage/map/StageWeatherHandler.hpp"
#include "stage/model/BattleData.hpp"
#include "stage/spawning/BatchFactory.hpp"
#include "stage/spawning/LandUnitFactory.hpp"
#include "stage/spawning/StageTriggers.hpp"
#include "stage/spawning/WaveDrops.hpp"
#include "stage/viewport/BattleViewportController.hpp"

namespace Kestrune {

class StageController : public Component, public IBattleManager, public IBattleUnitEventHandler {
public:
    using StageState = BattleCore::StageState;
    using CompEntity = EquipData::CompEntity;
    static constexpr int updateOrder = -20;  // before the patterns' clock

    static StageController* Instance() { return ins.get(); }  // the newest; null before the first
    Ref<IStageScreens> screens;                               // whoever starts the game sets it

    BattleData battleData;
    Ref<Camera> stageCamera;
    Ref<BattleViewportController> vpController;

    // --- From the choice of a stage to its end ---------------------------------------------------------
    Routine InitBaseResources(IProgressCollection* progressColl);  // once, while the game starts; segments 3, 4 and 5
    void SelectStage(const StageData::Template* aTmpl);
    void SelectStage(const StageData::InfiniteTemplate* aTmpl);
    void SelectStage(int32_t stageId);                         // of whatever kind; throws without such a stage
    void LoadStage(const BattlingPrstData* prevBattlingData);  // goes on with that battle; null: a new one
    Callback<> StageResourceLoadFinished;
    void ClearStage();
    void RestartStage();                                                                     // starts the stage that was selected last from its beginning
    void SweepStage(int32_t activityId, int32_t selectedId);                                 // settles a daily stage without a battle
    static RmtUserData::BattleSettleStageInfo ResultOf(BattleData& battle, bool isVictory);  // the battle's result, for the player and his record
    void SetPause(bool value);

    // --- What screens listen to. ClearStage removes the listeners of the first seven --------------------
    IntEvent battleEvent;         // 1 the fighter comes in, 2 it waits for the player's tap, 0 the fight begins
    BoolEvent playerRunaway;      // the finger is lifted: slow motion
    BattleIntEvent playerReward;  // the stage, the skill taken
    BattleWaveEvent waveInfo;     // a boss or a surprise comes
    BattleUnitEvent showInfo;     // a unit comes that is to be introduced to the player
    BattleIntEvent playerOver;    // the stage, the wave or 0
    IntEvent playerVictory;

    IntEvent battleInit;          // the stage is ready, with its fighter
    BattleIntEvent waveFinished;  // the stage, the wave
    BattleEvents::HPChangedEvent onBattleEntityHPChanged;
    BattleEvents::DamageDodgedEvent onBattleEntityDamageDodged;
    ShowGuideEvent ShowGuide;  // these two are raised and heard by screens only
    Event<> HideGuide;

    // --- What the player has decided. What comes too late, or twice, changes nothing --------------------
    void HandleEnterBattleAction();
    bool FinishSkillReward(int32_t cardId, const BattleSkillDef* skillDef);  // true: a second card is offered
    void FinishDoubleSkillReward(int32_t cardId, const BattleSkillDef* skillDef);
    void SkipDoubleSkillReward();
    void FinishMultiSkillReward(const BattleSkills& skills, const std::string& closeViewName);
    void FinishEquipReward(const std::shared_ptr<CompEntity>& compEntity);
    void FinishBattleShop();
    bool RevivalPlayer();
    bool DiamondRevivalPlayer();  // false: too few diamonds
    bool SetStageFailed();
    void ReleaseUltimateSkill(const std::shared_ptr<UltimateSkillData>& skillData);
    void ReleaseActiveSkill(const std::shared_ptr<ActiveSkillData>& skillData);
    void CameraShake(float duration, float level) { vpController->CameraShake(duration, level); }

    void AcquireSkillRewardItem() { ++battleData.waitingRewards; }  // the battle model has got a reward: a choice follows

    // --- The battle, in short --------------------------------------------------------------------------
    bool IsNormalStage() const { return battleData.IsNormalStage(); }
    bool IsInfiniteStage() const { return battleData.IsInfiniteStage(); }
    StageData::StageType currStageType() const { return battleData.currStageType; }
    int32_t currStageId() const { return battleData.currStageId; }
    const StageData::Template* currStageTmpl() const { return battleData.currStageTmpl; }
    const StageData::InfiniteTemplate* currInfStageTmpl() const { return battleData.currInfStageTmpl; }
    const StageData::WaveTemplate* currWaveTmpl() const { return battleData.currWaveTmpl(); }
    const std::vector<Ref<BattleUnit>>& units() const { return unitM->units(); }

    // --- The stage, as battle objects see it -------------------------------------------------------------
    int32_t GenerateObjectUniqueId() override { return ++objectUniqueId; }
    bool IsInBattleFrustum(Vector3 wpos) const override { return vpController->IsInBattleFrustum(wpos); }
    float CalcLimitPosAxisX(Vector3 wpos) const override { return vpController->CalcLimitPosAxisX(wpos); }
    Vector2 CalcLimitPosAxisY(Vector3 wpos) const override { return vpController->CalcLimitPosAxisY(wpos); }
    Light* GetMainLight() const override { return bgM->mainLight(); }
    void HandleAnimationEvent(BattleUnit* unit, const std::string& evtParam) override;
    void HandleFeedbackEffectEvent(BattleUnit* unit, const std::string& evtParam) override;
    bool IsPaused() const override { return isPause; }
    StageState GetCurrState() const override { return currState; }
    bool IsBattlingState() const override;
    bool IsFlyingState() const override { return IsBattlingState(); }
    bool CanMoveCamera() const override;
    bool CanSwitchTimeScale() const override;
    PlayerAircraft* GetPlayerAircraft() const override { return battleData.currPlayer.get(); }
    RewardSource currRewardSource() const override { return rewardSource; }
    float combatPowerRatio() const override { return battleData.combatPowerRatio; }
    void AddUnit(BattleUnit* unit) override { stageCurUnit.emplace_back(unit); }
    void RemoveUnit(BattleUnit* unit) override { std::erase(stageCurUnit, unit); }

    void OnBattleEntityHPChanged(BattleUnit* unit, BattleEntity* entity, int64_t hp, bool isPlayer) override;
    void OnBattleEntityDamageDodged(BattleUnit* unit, BattleEntity* entity, bool isPlayer) override;
    void OnBattleUnitRevival(BattleUnit* unit) override;
    void OnBattleUnitBeginToDied(BattleUnit* unit) override;
    void OnBattleEntityDestory(BattleEntity* entity) override;
    void OnItemCollided(BattleItem* item) override;

    // --- Hooks -------------------------------------------------------------------------------------------
    void Awake() override;
    void Update() override;

private:
    PlayerAircraft& player() const;
    void Clear();
    void SetManagersPause(bool value);
    void RunField(bool value);  // the ground, and all that the managers move

    // --- Loading
    Routine LoadAsync(Routine work, StageState state);  // marks the state as finished, or leaves the stage if the work failed
    Routine InitStageResources();
    Routine InitSegmentResources();
    Routine InitBattleResources();
    Routine SwapPools();
    Routine InitMap(IProgressCollection* progressColl);
    Routine StartStageAsync();
    void FailLoading();
    void NextSegment();
    void LoadSegment();
    void InitStageData();
    void CreatePlayerAircraft();
    void InitPetsOf(PlayerAircraft& fighter);
    void InitUnitProperties(BattleUnit* unit, BattleObjectId id, int32_t level, const BattleUnitProperty& unitProperty);
    BattleUnit* CreateLandUnit(BattleObjectId id, const std::string& unitName, int32_t level, const BattleUnitProperty& unitProperty);
    BattleUnit* CreateUnit(BattleObjectId id, const std::string& unitName, int32_t level, const BattleUnitProperty& unitProperty);

    // --- The way through the states. A state that waits for something is left once it has been marked as finished
    void UpdateState();
    void Enter(StageState state);
    void MarkStateFinished(StageState state) { stateFlag.set(size_t(state)); }
    bool IsStateFinished(StageState state) const { return stateFlag.test(size_t(state)); }
    Callback<> Finishes(StageState state);
    bool Awaits(StageState state) const;  // the stage is in this state, and nothing has marked it as finished yet
    void LeaveLoad();
    void LeaveLoadSegment();
    void LeaveStart();
    void LeaveReady();
    void LeaveEntering();
    void LeavePrepareSkillSelect();
    void LeaveWaitSkillSelect();
    void LeaveWaveFinishing();
    void LeaveWaveEntering();
    void LeaveWaitRevival();
    void LeaveNormal();
    void LeaveWaveClearing();
    void OfferReward();
    bool HasReadyChoice() const;
    bool HasOffer();
    void TakeCard(int32_t cardId, const BattleSkillDef* skillDef, bool saveBattlingData);
    void ApplyReadyState();
    void ApplyNormalState();
    void ApplyPrepareSkillSelectState(RewardSource source);
    void ApplyWaitRevivalState();
    void ApplyVictoryState();
    void ApplyFailedState();
    void ClearBullets();  // the ultimate skill's laser too

    // --- Waves
    void ApplyWaveEnteringState();
    void EnterBossWave(const StageData::WaveTemplate& wave);
    void EnterSurpriseWave(const StageData::WaveTemplate& wave);
    void CommitWave();
    StandardUnitAI::Data BehaviourOf(const StageData::Batch& batch) const;
    void UpdateWave(float deltaTime);
    bool IsWaveFinished();
    bool IsWaveUnitsDestroy() const;  // all units that count are dead or dying
    bool IsWaveUnitsCleared() const;  // all units that count are dead
    bool AreAllSent() const;
    void ClearField();
    void HandleWaveCleared();
    void FinishNonsurpriseWave();
    void FinishSurpriseWave();
    void UpdateSurpriseExit();
    float CalcPosByMapTile(float refPlaneDist, float tileOffsetZ) const;

    // --- Units
    void OnBattleUnitGenerated(int32_t batchIndex, BattleUnit* unit);
    void OnBattleUnitSleep(BattleUnit* unit);
    void ToDrop(const WaveDrops::Drops& aDrop, Vector3 aPos);
    void PlayItemEffects(BattleItem& item);
    void ChangeMapSpeed(float speed, float seconds);  // below 0: the usual one

    // --- The end
    void FinishStage();
    void CollectLoot();
    void SettleBattle(bool isVictory);
    void ReportShootDowns();
    void SetStageSweepDrops();
    void OfferNextStage(int32_t topFinishedStageId);

    Ref<BackgroundManager> bgM;
    Ref<EffectManager> effectM;
    Ref<ItemManager> itemM;
    Ref<BulletManager> bulletM;
    Ref<BattleUnitManager> unitM;  // its height is that of the battle's plane
    float tileRootPosy = -10;
    FIELDS(bgM, effectM, itemM, bulletM, unitM, tileRootPosy, stageCamera)

    static inline Ref<StageController> ins;
    static inline int32_t objectUniqueId = 0;

    Plane battlePlane;
    Ref<StageWeatherHandler> weatherHandler;
    UnitPathManager pathM;
    StageResCalculator resCalculator;
    ProgressCollection mapProgressCollection;  // of a segment's loading
    RoutineRef loading, poolSwap;
    const StageData::Template* selectedStage = nullptr;  // these two outlive the battle model, for another try
    const StageData::InfiniteTemplate* selectedInfStage = nullptr;

    StageState currState = StageState::None;
    std::bitset<size_t(StageState::Clear) + 1> stateFlag;
    StageState interruptedState = StageState::Normal;  // the state that the fighter's death has interrupted
    RewardSource rewardSource = RewardSource::Normal;
    bool isDoubleOffered = false;
    bool playerInited = false;
    bool isPause = false;

    StageTriggers triggers;
    std::vector<StageData::Batch> waveBatchs;  // the present wave's batches, in the order of their times
    WaveDrops drops;
    BatchFactory batchFactory;
    LandUnitFactory landUnitFactory;
    std::vector<Ref<BattleUnit>> stageCurUnit;  // the units for whose end a wave waits
    const StageData::WaveTemplate* enteringWaveTmpl = nullptr;
    bool isFirstWave = true;  // the wave that is entered next is the current one, not the one after it
    bool waveFinishTiming = false;
    bool bgScrollFinished = true;  // the ground has left the surroundings of a surprise
    Tween mapSpeedChange;
};

}  // namespace Kestrune
