/*
 * Takes a battle from the chosen template through its waves to the snapshot and back to an empty
 * state. PrepareStageData reads the template, then InitStage creates battlingData, copies an
 * earlier snapshot into it if that is valid, and settles the wave to start with. From there
 * NextWave and NextSegment move the wave indices, which in an infinite stage are kept both for the
 * whole battle and for the current segment. RecordToBattlingData writes the running state into
 * battlingData, and InitStage and InitPlayer read it back from there. Clear has to come between
 * two battles, because some totals are added up and not set.
 */
#include "stage/model/BattleData.hpp"

#include "battle/player/PlayerAircraft.hpp"
#include "config/DataManager.hpp"
#include "config/tables/BattleConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Random.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "stage/managers/ModelProxy.hpp"
#include "stage/selectors/BattleEquipSelector.hpp"

namespace Kestrune::Data {

BattleData::BattleData() { Clear(); }
// Defined here because the header only declares BattleEquipSelector, and its unique_ptr needs the
// full type to destroy it.
BattleData::~BattleData() = default;

// --- The stage -----------------------------------------------------------------------------------------

void BattleData::PrepareStageData() {
    currWaves.clear();
    currInfSegments.Clear();
    currInfSegmentIds.clear();
    currInfLoopSegmentIds.clear();
    if (IsInfiniteStage()) PrepareInfiniteStage();
    else PrepareNormalStage();
}

void BattleData::PrepareNormalStage() {
    currStageId = currStageTmpl->id;
    currSkillPoolId = currStageTmpl->skillPool;
    currBackgroundMusicId = currStageTmpl->backgroundMusicID;
    currMapSettings = DataManager::Instance().stageConfig->ToMapSettings(*currStageTmpl);
    waveTotals = int32_t(currStageTmpl->waveId.size());
    // Added to what is there, so preparing a second stage without Clear would keep the first one's
    // buff as well.
    stageSpecialBuff.Add(currStageTmpl->specialBuff);
    SetWaves(currStageTmpl->waveId);
}

void BattleData::PrepareInfiniteStage() {
    currStageId = currInfStageTmpl->id;
    currSkillPoolId = currInfStageTmpl->skillPool;
    currBackgroundMusicId = currInfStageTmpl->backgroundMusicID;
    // A negative total keeps IsLastWave false for good. The map and the waves are left to
    // PrepareDataForSegment, since the starting segment is known only after SetCurrWaveIndex.
    waveTotals = -1;
    ChooseSegments();
}

// One segment of each group, then all loops.
void BattleData::ChooseSegments() {
    OrderedMap<int32_t, std::vector<const StageData::Segment*>> groups;
    for (const StageData::Segment& segment : currInfStageTmpl->segments)
        if (segment.type == StageData::SegmentType::Normal) groups[segment.group].push_back(&segment);
    for (const auto& [group, segments] : groups) {
        const StageData::Segment* segment = segments[size_t(Random::Range(0, int32_t(segments.size())))];
        // The maps keep pointers into the template's own list, so the template must outlive the
        // battle.
        currInfSegments[segment->id] = segment;
        currInfSegmentIds.push_back(segment->id);
        // Chosen segments of 10 and 15 waves make 25. Only Clear sets the sum back to 0.
        nonLoopWaveTotals += int32_t(segment->waveIds.size());
    }
    for (const StageData::Segment& segment : currInfStageTmpl->segments) {
        if (segment.type != StageData::SegmentType::Loop) continue;
        currInfSegments[segment.id] = &segment;
        currInfLoopSegmentIds.push_back(segment.id);
    }
}

void BattleData::SetWaves(const std::vector<int32_t>& waveIds) {
    currWaves.clear();
    for (const int32_t id : waveIds) currWaves.push_back(ModelProxy::Inst().GetWaveTemplate(id));
}

void BattleData::InitStage(const BattlingPrstData* prevBattlingData) {
    // The type follows the stage being played, not the old snapshot, because RecordToBattlingData
    // recognises an infinite battle by it.
    if (IsInfiniteStage()) battlingData = std::make_shared<InfBattlingPrstData>();
    else battlingData = std::make_shared<BattlingPrstData>();
    const bool isResumed = prevBattlingData && prevBattlingData->IsValid();
    const auto* infinite = dynamic_cast<const InfBattlingPrstData*>(prevBattlingData);
    // Copied as the derived type, so that the equipment comes along; the plain assignment below
    // takes only the common part.
    if (isResumed && infinite && IsInfiniteStage()) static_cast<InfBattlingPrstData&>(*battlingData) = *infinite;
    else if (isResumed) *battlingData = *prevBattlingData;

    // The list of drops is set up before SetItemsByBattlingData adds the saved counts to it.
    InitDropsumeArry();
    InitSelectors();
    SetItemsByBattlingData();
    // The saved wave is done, so waveIndex 4 goes on with 5. A debugInfWave of 30 counts from 1
    // and becomes index 29; a valid snapshot goes before it.
    SetCurrWaveIndex(isResumed ? battlingData->waveIndex + 1 : IsInfiniteStage() && debugInfWave > 0 ? debugInfWave - 1 : 0);
    if (IsInfiniteStage()) PrepareDataForSegment();
}

// --- Waves and segments ----------------------------------------------------------------------------------

void BattleData::SetCurrWaveIndex(int32_t idx) {
    currWaveIndex = currWaveIndexOfSegment = idx;
    if (!IsInfiniteStage()) return;
    // Takes the length of each segment off the index until it fits. With segments of 10 and 15
    // waves, index 12 is wave 2 of the second segment.
    for (const int32_t id : currInfSegmentIds) {
        const int32_t count = int32_t(currInfSegments.At(id)->waveIds.size());
        currInfSegmentId = id;
        if (currWaveIndexOfSegment < count) return;
        currWaveIndexOfSegment -= count;
    }
    currInfSegmentId = RandomLoopSegment(0);
    // Past the normal segments the rest is wrapped into a random loop: index 30 leaves 30 - 25 =
    // 5, which in a loop of 3 waves is wave 2. The max avoids a division by zero for a loop
    // without waves.
    currWaveIndexOfSegment %= std::max(1, int32_t(currInfSegment()->waveIds.size()));
}

int32_t BattleData::RandomLoopSegment(int32_t exceptId) const {
    std::vector<int32_t> ids = currInfLoopSegmentIds;
    // With several loops the excluded one isn't played twice running; a single loop repeats. The
    // template needs at least one loop, since the result indexes the list.
    if (ids.size() > 1) std::erase(ids, exceptId);
    return ids[size_t(Random::Range(0, int32_t(ids.size())))];
}

void BattleData::PrepareDataForSegment() {
    // Reads the segment through currInfSegmentId, so that has to be set first.
    currMapSettings = DataManager::Instance().stageConfig->ToMapSettings(*currInfSegment());
    SetWaves(currInfSegment()->waveIds);
}

int32_t BattleData::currInfSegmentIndex() const {
    const auto found = std::find(currInfSegmentIds.begin(), currInfSegmentIds.end(), currInfSegmentId);
    return found == currInfSegmentIds.end() ? -1 : int32_t(found - currInfSegmentIds.begin());
}

void BattleData::NextWave() {
    ++currWaveIndex;
    ++currWaveIndexOfSegment;
    if (!IsInfiniteStage()) return;
    // After the increment the index equals the number of waves passed. Up to 50 each is reported,
    // then 55, 60 and so on to 100, then 110, 120.
    const int32_t reportedEach = currWaveIndex <= 50 ? 1 : currWaveIndex <= 100 ? 5 : 10;
    if (currWaveIndex % reportedEach == 0) AnalyticsProxy::TrackBattlePassWave(currWaveIndex);
}

void BattleData::NextSegment() {
    if (!IsInfiniteStage()) return;
    // In a loop the index is -1, and adding 1 gives 0, which would look like the first segment.
    // The test of currWaveIndex below is what keeps the battle in the loops.
    const size_t next = size_t(currInfSegmentIndex()) + 1;
    const bool isLoop = currWaveIndex >= nonLoopWaveTotals - 1 || next >= currInfSegmentIds.size();
    currInfSegmentId = isLoop ? RandomLoopSegment(currInfSegmentId) : currInfSegmentIds[next];
    // Stands before the first wave, so the next NextWave makes it 0. Until then currWaveTmpl() is
    // null and nextWaveTmpl() gives wave 0.
    currWaveIndexOfSegment = -1;
    PrepareDataForSegment();
}

// --- The battle's course ---------------------------------------------------------------------------------

void BattleData::AirBattleUnitKilled(BattleUnit* unit) {
    if (!unit->notCounted()) {
        ++enemyKilled;
        ++enemykilledOfWave;
    }
    // Units that don't count as kills are listed here all the same.
    destroyBattleUnitIdList.push_back(unit->unitType());
}

void BattleData::FinishBattle(bool victory) {
    isFinished = true;
    isVictory = victory;
}

// --- The snapshot ------------------------------------------------------------------------------------------

namespace {

template <class Bundle>
void Write(const BattleData::ItemCounts& from, std::vector<Bundle>& to) {
    to.clear();
    for (const auto& [id, count] : from) to.push_back({id, count});
}

template <class Bundle>
void Read(const std::vector<Bundle>& from, BattleData::ItemCounts& to) {
    // Overwrites the entries it finds and leaves others alone, so the target should be empty
    // beforehand.
    for (const Bundle& bundle : from) to[bundle.GetId()] = bundle.GetCount();
}

}  // namespace

const BattlingPrstData& BattleData::RecordToBattlingData(bool recordWave) {
    // Needs InitStage to have run. The result refers to battlingData itself, and the next
    // recording changes it.
    BattlingPrstData& snapshot = *battlingData;
    snapshot.stageId = currStageId;
    // Without recordWave the snapshot keeps the wave and the kills last recorded, so a resumed
    // battle repeats the wave in progress.
    if (recordWave) {
        snapshot.waveIndex = currWaveIndex;
        snapshot.enemyTotals = enemyTotals;
        snapshot.enemyKilled = enemyKilled;
    }
    snapshot.stageLevel = currLevel();
    if (currPlayer) {
        snapshot.revivalCount = currPlayer->revivalCount;
        snapshot.playerHP = currPlayer->hp();
        snapshot.playerHPMax = currPlayer->hpMAX();
    }
    Write(itemDicWithType, snapshot.items);
    Write(itemEquipDic, snapshot.equipItems);
    Write(itemGemDic, snapshot.gemItems);
    snapshot.usedSkills.clear();
    for (const BattleSkillDef* skill : GetUsedSkills()) snapshot.usedSkills.push_back(skill->id);
    snapshot.dropsumes = dropsumeArray;
    snapshot.destroyBattleUnitIds = destroyBattleUnitIdList;
    snapshot.isCardDue = IsWaveLevelUp;
    // With 1 recorded and 3 waiting now, 1 stays, as the other two can be won again; with none
    // left waiting it becomes 0.
    snapshot.rewardsDue = recordWave ? waitingRewards : std::min(snapshot.rewardsDue, waitingRewards);  // an unfinished wave is played again, with its rewards
    if (auto* infinite = dynamic_cast<InfBattlingPrstData*>(&snapshot)) RecordEquipment(*infinite);
    return snapshot;
}

void BattleData::RecordEquipment(InfBattlingPrstData& snapshot) const {
    snapshot.entryEquipPool = _battleEquipSelector->GetEntryEquipEnumerable();
    snapshot.equipPool = _battleEquipSelector->GetEquipEnumerable();
    BattleEquipSelector::Places places;
    _battleEquipSelector->GetUsedEquipEntities(places);
    snapshot.usedEquips.clear();
    for (const auto& [place, entityId] : places) snapshot.usedEquips.push_back({.placeID = int32_t(place), .compEntityID = entityId});
}

void BattleData::SaveBattlingData(bool recordWave) { DataManager::Instance().userDataProxy().SetBattlingData(RecordToBattlingData(recordWave)); }

void BattleData::SetItemsByBattlingData() {
    if (!battlingData->IsValid()) return;
    Read(battlingData->items, itemDicWithType);
    Read(battlingData->equipItems, itemEquipDic);
    Read(battlingData->gemItems, itemGemDic);
    for (const DropsumeConf& drop : battlingData->dropsumes) AddDropItemCount(drop.dropId, drop.count);
}

// Takes the skills of the snapshot again, in their order. Ids from an earlier version become those that replace them now.
void BattleData::ReuseBattlingSkills(std::vector<int32_t> skillIds) {
    const BattleConfig& config = *DataManager::Instance().battleConfig;
    for (int32_t& id : skillIds)
        if (!config.ContainsSkillId(id)) id = config.ConvertSkillIdFromCmpt(id);
    // Ids without a usable replacement end up at 0 or below and are dropped.
    std::erase_if(skillIds, [](int32_t id) { return id <= 0; });
    for (const int32_t id : skillIds) {
        int32_t cardId;
        const BattleSkillDef* skill;
        SelectBattleSkill(config.SkillKindOf(id), cardId, skill);
        // Taken without healing, as InitPlayer sets the HP afterwards, and without saving, which
        // would overwrite the snapshot while it is still being restored.
        if (cardId >= 0 && skill) UseBattleSkill(cardId, skill, true, false);
    }
}

// --- Between two battles -----------------------------------------------------------------------------------

void BattleData::Clear() {
    // battlingData isn't reset here; InitStage replaces it. The developers' settings stay as well.
    currPlayer = nullptr;
    showRefreshBtnCount = showDoubleBtnCount = 0;
    enemyTotals = enemyKilled = enemyTotalsOfWave = enemykilledOfWave = 0;
    isVictory = isFinished = false;
    currWaveIndex = -1;
    itemDicWithType.Clear();
    itemEquipDic.Clear();
    itemGemDic.Clear();
    ClearUsedEquipComps();
    usedAssistSkillConfIds.clear();
    usedSkillSetIds.clear();
    destroyBattleUnitIdList.clear();
    // A new list instead of an emptied one, since the fighter of the last battle may still hold
    // the old one.
    delayShowEffectList = std::make_shared<std::vector<std::string>>();
    IsWaveLevelUp = false;
    waitingRewards = 0;

    currStageType = StageData::StageType::Normal;
    currStageTmpl = nullptr;
    currInfStageTmpl = nullptr;
    currWaves.clear();
    currInfSegments.Clear();
    currInfSegmentIds.clear();
    currInfLoopSegmentIds.clear();
    currMapSettings = {};
    currInfSegmentId = currBackgroundMusicId = currStageId = currSkillPoolId = waveTotals = nonLoopWaveTotals = 0;
    combatPowerRatio = 1;
    ultimateSkillData = nullptr;
    currLevel_ = 1;
    mCurrLevelTmpl = nullptr;

    for (BattleAttribute* layer : {&levelAttr, &fighterAttr, &talentAttr, &equipAttr, &skillAttr, &gemAttr, &activeSkillAttr, &debugAttr}) layer->Clear();
    for (SpecialBuff* layer : {&fighterSpecailBuff, &skillSpecialBuff, &stageSpecialBuff}) layer->Clear();
    for (ShooterBuffs* layer : {&equipShooterBuffDic, &fighterShooterBuffDic, &gemShooterBuffDic, &skillShooterBuffDic}) layer->Clear();
    elecShooterBuff.Clear();
    hpMAXShooterBuff.Clear();
    emittingPresetDic.Clear();
}

}  // namespace Kestrune::Data
