// How stages and segments are loaded, a little in each frame, and how units come into the battle.
#include "stage/controller/StageController.hpp"
#include "battle/bullets/BulletPool.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/patterns/EmittingUpdater.hpp"
#include "battle/pickups/ItemPool.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "battle/units/BattleUnitPool.hpp"
#include "battle/units/EffectPool.hpp"
#include "config/DataManager.hpp"
#include "config/tables/BattleConfig.hpp"
#include "config/tables/OtherConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "foundation/audio/AudioManager.hpp"
#include "foundation/helpers/ShaderHelper.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "stage/loading/BattleSceneProgressSegment.hpp"
#include "stage/loading/LoadingClock.hpp"
#include "stage/managers/EffectPlayer.hpp"
#include "stage/managers/ModelProxy.hpp"
#include "stage/managers/ObjManagerProxy.hpp"

namespace Kestrune {

namespace {

// While a loading picture stands, frames follow each other without waiting for the display.
class Hurry {
public:
    // As a local of LoadAsync this lives as long as the coroutine, so the rate stays 0 through
    // each wait and the destructor sets 60 however the routine ends.
    Hurry() { FrameLoop::targetFrameRate = 0; }
    ~Hurry() { FrameLoop::targetFrameRate = 60; }
};

// A failed routine throws nothing into the one that waits for it: it only returns how it has ended. So this throws.
void Require(RoutineEnd end, const char* what) {
    // Any end other than Done counts, not just Failed. With "the map" the text is "the map
    // couldn't be loaded".
    if (end != RoutineEnd::Done) throw std::runtime_error(std::string(what) + " couldn't be loaded");
}

}  // namespace

// --- Once, while the game starts --------------------------------------------------------------------------------

Routine StageController::InitBaseResources(IProgressCollection* progressColl) {
    LoadingClock clock;
    // Stop returns the sum so far, so the events carry growing totals: steps of 200 and 300 ms are
    // reported as 200 and 500.
    const auto track = [&clock](const char* event) { AnalyticsProxy::TrackWithTime(event, clock.Stop()); };
    BulletPool::instance()->InitAssetSet(BulletAssetSet::Load("BattleAssetSet/BulletAssetSet"));
    BattleUnitPool::instance()->InitAssetSet(BattleUnitAssetSet::Load("BattleAssetSet/UnitAssetSet"));
    EffectPool::instance()->InitAssetSet(EffectAssetSet::Load("BattleAssetSet/EffectAssetSet"));
    effectM->Init();
    bulletM->Init();
    itemM->Init();
    unitM->Init(this, this);
    screens->ShowPreLoadingMsg("loading_1");
    track("Complete_loading_1");
    co_await NextFrame();
    // Leaves out the frame just waited for. Each Stop needs a new Run before the next Stop, or the
    // stretch since the old beginning would be added twice.
    clock.Run();
    screens->ShowPreLoadingMsg("loading_2");
    co_await ItemPool::instance()->InitAsync(1, progressColl, 3);
    track("Complete_loading_2");
    clock.Run();
    screens->ShowPreLoadingMsg("loading_3");
    if (AudioManager* audio = AudioManager::Instance()) co_await audio->InitAsync(&DataManager::Instance().otherConfig->soundDic, progressColl, 4);
    track("Complete_loading_3");
    screens->ShowPreLoadingMsg("loading_7");
    co_await NextFrame();
    clock.Run();
    co_await ShaderHelper::WarmUpAsync(progressColl, 5);
    // Stopped once and kept for both reports, because another Stop would add the warm-up again.
    const int64_t elapsed = clock.Stop();
    Log::Info(Format("^^Shader warmup elapsed ms:{0}", elapsed));
    AnalyticsProxy::TrackWithTime("Complete_WarmUp", elapsed);
}

// --- A stage -----------------------------------------------------------------------------------------------------

void StageController::SelectStage(const StageData::Template* aTmpl) {
    // selectedInfStage has to be cleared: RestartStage and FailLoading look at it first and would
    // otherwise bring back an endless stage chosen earlier.
    battleData.currStageTmpl = selectedStage = aTmpl;
    battleData.currStageType = StageData::StageType::Normal;
    selectedInfStage = nullptr;
}

void StageController::SelectStage(const StageData::InfiniteTemplate* aTmpl) {
    battleData.currInfStageTmpl = selectedInfStage = aTmpl;
    battleData.currStageType = StageData::StageType::Infinite;
}

void StageController::SelectStage(int32_t stageId) {
    const StageConfig& stages = *DataManager::Instance().stageConfig;
    if (StageConfig::IsInfiniteStage(stageId)) SelectStage(stages.GetInfiniteStageTemplate(stageId));
    else SelectStage(StageConfig::IsDailyStage(stageId) ? stages.GetDailyStageTemplate(stageId) : stages.GetStageTemplate(stageId));
}

// Prepares the data at once and leaves the slow part to a routine. The order matters, since
// InitStageResources reads the music, the map and the triggers set here.
void StageController::LoadStage(const BattlingPrstData* prevBattlingData) {
    Enter(StageState::Load);
    const bool isPrepared = Guard("preparing a stage", [&] {
        if (IsNormalStage() ? !currStageTmpl() : !currInfStageTmpl()) throw std::runtime_error("nobody chose a stage");
        battleData.PrepareStageData();
        battleData.InitStage(prevBattlingData);
        triggers.InitBattleBatchTriggers(battleData);
    });
    if (!isPrepared) return FailLoading();
    loading = StartRoutine(LoadAsync(InitStageResources(), StageState::Load));
}

void StageController::ClearStage() {
    Clear();
    Enter(StageState::Clear);
}

// The choice is written anew from the controller's own pointers, so it doesn't matter what
// clearing leaves of it in battleData. The null hands over no data of an earlier battle.
void StageController::RestartStage() {
    ClearStage();
    if (selectedInfStage) SelectStage(selectedInfStage);
    else SelectStage(selectedStage);
    LoadStage(nullptr);
}

// Runs the work of a whole stage or of a segment. Done finishes the state and Failed clears the
// stage; any other end does neither, so such a load leaves the state alone.
Routine StageController::LoadAsync(Routine work, StageState state) {
    const Hurry hurry;
    const RoutineEnd end = co_await std::move(work);
    if (end == RoutineEnd::Done) MarkStateFinished(state);
    else if (end == RoutineEnd::Failed) FailLoading();
}

// The id is logged before ClearStage, and the screens hear of it last, when the stage is chosen
// again.
void StageController::FailLoading() {
    Log::Error(Format("stage {0} can't be loaded", currStageId()));
    ClearStage();
    if (selectedInfStage) SelectStage(selectedInfStage);  // for another try
    else SelectStage(selectedStage);
    screens->StageLoadFailed();
}

Routine StageController::InitStageResources() {
    co_await InitBattleResources();
    // Looked for first, so that a restart doesn't put a second copy beside a scene that is still
    // there.
    if (!Scene::Find(BackgroundManager::surpriseScene)) Scene::LoadBeside(BackgroundManager::surpriseScene);
    screens->PreLoadSound(battleData.currBackgroundMusicId);
    Require(co_await InitMap(nullptr), "the map");
    unitM->unitCamera = itemM->itemCamera = stageCamera;
    itemM->SetLimits(vpController->itemLimitMin, vpController->itemLimitMax);
    weatherHandler = stageCamera->FindBelow<StageWeatherHandler>(true);
}

Routine StageController::InitMap(IProgressCollection* progressColl) {
    co_await bgM->InitAsync(battleData.currMapSettings, progressColl, BattleSceneProgressSegment::MapScene);
    bgM->SetBattlePlane(stageCamera.get(), battlePlane);
    bgM->SetEntranceEvnActive(true);
    // The tiles begin at the lower edge of the view, and the length is the distance to its upper
    // edge: edges at z -10 and z 30, otherwise alike, give 40.
    bgM->InitTiles(vpController->tileViewBtm, glm::distance(vpController->tileViewBtm, vpController->tileViewTop));
    // Without this check a map that has no tiles would count as loaded.
    if (bgM->curTiles().empty()) throw std::runtime_error("there is no ground in \"" + battleData.currMapSettings.mapSceneName + '"');
    co_await NextFrame();
}

// A change of pools that has begun goes on to its end, even if its stage was left: the next stage builds on what it has done.
Routine StageController::InitBattleResources() {
    while (poolSwap) co_await NextFrame();
    // Calculated only after the wait above, because it overwrites the plans that a running
    // SwapPools still reads from one pool to the next.
    resCalculator.CalcResourceReferences(battleData, triggers);
    // Started as a routine of unitM instead of being awaited directly, so the end of this routine
    // isn't the end of the swap. poolSwap tests false once it is through.
    poolSwap = unitM->StartRoutine(SwapPools());
    while (poolSwap) co_await NextFrame();
}

namespace {

// What is no longer wanted goes first; a few templates a frame are read, then their instances are made.
template <class Pool>
Routine SwapPool(Pool* pool, StageResCalculator::Plan plan, IProgressCollection* progressColl, int32_t removeSegment, int32_t createSegment) {
    // With 10 names the waits come after the 4th and the 8th (i = 3 and i = 7).
    constexpr size_t registeredPerFrame = 4;
    // Instances go before their templates are unregistered. The plan is this routine's own copy,
    // so its lists stay the same over all the waits.
    co_await pool->RemoveObjectsPool(plan.removed, progressColl, removeSegment);
    pool->UnregisterPrefabs(plan.removed);
    for (size_t i = 0; i < plan.added.size(); ++i) {
        pool->RegisterPrefab(plan.added[i]);
        if (i % registeredPerFrame == registeredPerFrame - 1) co_await NextFrame();
    }
    co_await pool->CreateObjectsPool(plan.added, progressColl, createSegment);
}

}  // namespace

// Takes one kind after another, each under its own progress numbers. For paths only the added
// names are handled here; the three pools also drop the removed ones.
Routine StageController::SwapPools() {
    IProgressCollection* progress = &mapProgressCollection;
    co_await pathM.InitAsyncByNames(&unitM->transform(), resCalculator.paths.added, 1, progress, BattleSceneProgressSegment::MapPath);
    co_await SwapPool(BattleUnitPool::instance(), resCalculator.units, progress, BattleSceneProgressSegment::UnitPoolUnload, BattleSceneProgressSegment::UnitPoolLoad);
    co_await SwapPool(BulletPool::instance(), resCalculator.bullets, progress, BattleSceneProgressSegment::BulletPoolUnload, BattleSceneProgressSegment::BulletPoolLoad);
    co_await SwapPool(EffectPool::instance(), resCalculator.effects, progress, BattleSceneProgressSegment::EffectPoolUnload, BattleSceneProgressSegment::EffectPoolLoad);
}

// --- Its start -----------------------------------------------------------------------------------------------------

Routine StageController::StartStageAsync() {
    Transform& camera = stageCamera->transform();
    camera.SetPosition({0, camera.position().y, camera.position().z});
    unitM->SetPause(false);
    InitStageData();
    screens->ShowBattleView();
    co_await NextFrame();
    CreatePlayerAircraft();
    screens->PlaySound(battleData.currBackgroundMusicId);
    weatherHandler->Init(battleData.currMapSettings.weather);
    AnalyticsProxy::TrackStageBegin(currStageId());
    IUserDataProxy& user = DataManager::Instance().userDataProxy();
    // Counted at the start, so a normal stage that is later lost or left counts too.
    if (IsNormalStage()) user.SetEnterNormalStageCount(user.EnterNormalStageCount() + 1);
    battleInit.Invoke(currStageId());
    battleEvent.Invoke(1);
    player().SetFlyingState(PlayerAircraft::FlyingState::Ready);
}

void StageController::InitStageData() {
    // Asks battleData at each call, so it can be set before the fighter exists.
    itemM->GetPlayer = [this] { return battleData.GetPlayerTransform(); };
    batchFactory.Clear();
    batchFactory.Init([this](const auto&... args) { return CreateUnit(args...); });
    // Taken off first so that it is registered once; otherwise a second start would run
    // OnBattleUnitGenerated twice for each unit.
    batchFactory.onUnitGenerated.RemoveListener(this, &StageController::OnBattleUnitGenerated);
    batchFactory.onUnitGenerated.AddListener(this, &StageController::OnBattleUnitGenerated);
    landUnitFactory.Clear();
    landUnitFactory.Init(&ModelProxy::Inst(), &ObjManagerProxy::Inst(), bgM.get(), stageCamera.get(), &battleData);
    landUnitFactory.SetCreateUnitFunc([this](const auto&... args) { return CreateLandUnit(args...); });
    // This points to the event itself, so listeners added to showInfo later are reached too.
    landUnitFactory.onLaunchUnit = &showInfo;
}

// --- An infinite stage's next part -----------------------------------------------------------------------------------

void StageController::NextSegment() {
    RunField(false);
    screens->ActiveCameraCulling(false);
    battleData.NextSegment();
    screens->ActiveCameraCulling(battleData.currMapSettings.isNeedResetCameraCulling);
    // Entered before the panel is shown, since its callback LoadSegment does nothing unless this
    // state is awaited.
    Enter(StageState::LoadSegment);
    screens->ShowBattleSceneLoading(battleData, mapProgressCollection, {this, &StageController::LoadSegment});
}

// Called once the loading panel covers the screen.
void StageController::LoadSegment() {
    // A callback that comes after the state has changed, or a second one during a load, starts
    // nothing.
    if (!Awaits(StageState::LoadSegment) || loading) return;
    triggers.InitBattleBatchTriggers(battleData);
    loading = StartRoutine(LoadAsync(InitSegmentResources(), StageState::LoadSegment));
}

// The last wave's loot stays: it is still on its way to the fighter.
Routine StageController::InitSegmentResources() {
    // Units and effects leave the field before InitBattleResources takes instances out of the
    // pools.
    unitM->ClearForSegment();
    effectM->Clear();
    stageCurUnit.clear();
    bgM->Clear();
    co_await NextFrame();
    co_await InitBattleResources();
    // If the map fails, this throws past HideBattleSceneLoading, and LoadAsync goes on to
    // FailLoading.
    Require(co_await InitMap(&mapProgressCollection), "the map");
    screens->HideBattleSceneLoading();
}

// --- Units -------------------------------------------------------------------------------------------------------------

void StageController::CreatePlayerAircraft() {
    IUserDataProxy& user = DataManager::Instance().userDataProxy();
    const std::string unitName = user.GetFighterUnitName(user.UsedFighterId());
    BattleUnitPool::instance()->RegisterPrefab(unitName);  // a login may have brought another fighter since the loading began
    // The cast gives null when the pool returns nothing and also when the unit is no
    // PlayerAircraft; both end in the exception below.
    auto* fighter = dynamic_cast<PlayerAircraft*>(BattleUnitPool::instance()->GetByName(unitName));
    if (!fighter) throw std::runtime_error("there is no fighter \"" + unitName + '"');
    InitUnitProperties(fighter, BattleObjectId::Null, 1, BattleUnitProperty::Null);
    unitM->AddUnit(fighter);
    EmittingUpdater::instance()->player = Ref<IBattleEntity>(fighter->curEntity());
    InitPetsOf(*fighter);
    battleData.InitPlayer(fighter);
    fighter->SetState(BattleUnit::BattleUnitState::Ready);
    fighter->InitPosition();
    fighter->ResetUAV();
    vpController->SetPlayer(fighter);
    playerInited = true;
    showInfo.Invoke(fighter);
}

// Pets come only from an inherent skill of type Assist whose id leads to a PetConfig; otherwise
// the fighter stays without them.
void StageController::InitPetsOf(PlayerAircraft& fighter) {
    IUserDataProxy& user = DataManager::Instance().userDataProxy();
    const UnitData::FighterExtraSkill* skill = user.GetFighterInherentSkill(user.UsedFighterId());
    if (!skill || skill->type != BattleSkillType::Assist) return;
    const auto* pets = DataManager::Instance().battleConfig->GetAssistSkillConfig<PetConfig>(skill->assistConfigId);
    if (pets) fighter.InitPets(pets, user.GetFighterStarAttrLevel(user.UsedFighterId()));
}

// Shared by the fighter and the units of the factories, so they all get the same proxies and this
// controller as their battle manager.
void StageController::InitUnitProperties(BattleUnit* unit, BattleObjectId id, int32_t level, const BattleUnitProperty& unitProperty) {
    unit->Ready();
    unit->Init(Ref<IBattleModelProxy>(&ModelProxy::Inst()), Ref<IBattleManager>(this), Ref<IObjManagerProxy>(&ObjManagerProxy::Inst()),
               Ref<IEffectPlayer>(&EffectPlayer::Inst()));
    unit->SetBattlePlane(stageCamera.get(), battlePlane);
    unit->InitProperties(id, level, unitProperty);
}

// Makes units for landUnitFactory and serves CreateUnit as its first step. If the pool returns
// nothing, the error is logged and null returned instead of an exception, so callers must test for
// it.
BattleUnit* StageController::CreateLandUnit(BattleObjectId id, const std::string& unitName, int32_t level, const BattleUnitProperty& unitProperty) {
    BattleUnit* unit = BattleUnitPool::instance()->GetByName(unitName);
    if (!unit) {
        Log::Error(Format("<color=red>Empty unit:{0}</color>", unitName));
        return nullptr;
    }
    InitUnitProperties(unit, id, level, unitProperty);
    unitM->AddUnit(unit);
    AddUnit(unit);
    return unit;
}

// Adds the attribute of the current wave, if there is one, to what CreateLandUnit makes; a null is
// passed on.
BattleUnit* StageController::CreateUnit(BattleObjectId id, const std::string& unitName, int32_t level, const BattleUnitProperty& unitProperty) {
    BattleUnit* unit = CreateLandUnit(id, unitName, level, unitProperty);
    if (unit && currWaveTmpl()) unit->AddAttribute(currWaveTmpl()->waveAttribute);
    return unit;
}

}  // namespace Kestrune
