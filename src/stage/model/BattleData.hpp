// All that one battle knows: the chosen stage and its waves, what the player has collected, how strong his fighter is, and
// the snapshot from which an interrupted battle goes on. The stage controller owns the only one and empties it between two
// battles; screens read it and get their choices from it.
// The sources: BattleData.cpp has the stage and the snapshot, BattleData.Items.cpp what is collected, BattleData.Stats.cpp the
// fighter's strength, BattleData.Choices.cpp the cards and the equipment on offer.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "battle/Names.hpp"
#include "battle/player/UltimateSkillData.hpp"
#include "config/Events.hpp"
#include "config/tables/BattleAttribute.hpp"
#include "config/tables/EquipData.hpp"
#include "config/tables/ItemType.hpp"
#include "config/tables/StageData.hpp"
#include "engine/core/OrderedMap.hpp"
#include "playerdata/records/BattlePrstData.hpp"
#include "stage/selectors/IBattleSkillSelector.hpp"

namespace Kestrune::Data {

class BattleEquipSelector;

class BattleData : public Tracked {
public:
    using ItemCounts = OrderedMap<int32_t, int32_t>;
    using CompEntity = EquipData::CompEntity;
    using CompEntities = EquipData::CompEntities;

    BattleData();
    ~BattleData() override;

    // --- What the developers' console has set; it outlives battles
    static inline BattleAttribute prstDebugAttr;
    int32_t debugBattleStar = 0;  // battle stars at the start; 0: as usual
    int32_t debugInfWave = 0;     // where an infinite stage starts, from 1; 0: as usual

    // --- The stage. The controller sets these three, then PrepareStageData fills the rest
    StageData::StageType currStageType = StageData::StageType::Normal;
    const StageData::Template* currStageTmpl = nullptr;
    const StageData::InfiniteTemplate* currInfStageTmpl = nullptr;

    void PrepareStageData();
    void InitStage(const BattlingPrstData* prevBattlingData);  // goes on with that battle, if the snapshot has one
    bool IsNormalStage() const { return currStageType == StageData::StageType::Normal; }
    bool IsInfiniteStage() const { return currStageType == StageData::StageType::Infinite; }
    int32_t currStageId = 0;
    int32_t currSkillPoolId = 0;
    int32_t currBackgroundMusicId = 0;
    MapSettings currMapSettings;
    float combatPowerRatio = 1;  // scales all damage (see DamageCalculator::Scale); at present it is always 1

    // --- Its waves. An infinite stage goes from segment to segment, in the end from loop to loop
    std::vector<const StageData::WaveTemplate*> currWaves;  // of the stage or segment
    int32_t currWaveIndex = 0;                              // over the whole battle
    int32_t currWaveIndexOfSegment = 0;
    int32_t waveTotals = 0;         // -1: infinite
    int32_t nonLoopWaveTotals = 0;  // how many waves come before the loops
    OrderedMap<int32_t, const StageData::Segment*> currInfSegments;
    std::vector<int32_t> currInfSegmentIds;  // in the order of play
    std::vector<int32_t> currInfLoopSegmentIds;
    int32_t currInfSegmentId = 0;

    const StageData::WaveTemplate* currWaveTmpl() const { return WaveAt(currWaveIndexOfSegment); }  // null outside the list
    const StageData::WaveTemplate* nextWaveTmpl() const { return WaveAt(currWaveIndexOfSegment + 1); }
    StageData::WaveFinishWay currWaveFinishWay() const { return currWaveTmpl() ? currWaveTmpl()->finishWay : StageData::WaveFinishWay::Clearing; }
    float currWaveDuration() const { return currWaveTmpl() ? currWaveTmpl()->duration : 0; }
    const StageData::Segment* currInfSegment() const { return currInfSegments.At(currInfSegmentId); }
    int32_t currInfSegmentIndex() const;  // -1 in a loop
    bool IsLastWave() const { return waveTotals > 0 && currWaveIndex >= waveTotals - 1; }
    bool IsLastWaveOfSegment() const { return currWaveIndexOfSegment >= int32_t(currWaves.size()) - 1; }
    void NextWave();
    void NextSegment();

    float waveElapsedTime = 0;       // the stage controller keeps this value and the next
    float waveFinishDelayTimer = 0;  // seconds until a cleared wave ends

    // --- What was shot down, and how it ended
    int32_t enemyTotalsOfWave = 0, enemykilledOfWave = 0;  // only enemies that count
    int32_t enemyTotals = 0, enemyKilled = 0;              // of the whole battle
    std::vector<int32_t> destroyBattleUnitIdList;          // the unit type of each air enemy shot down
    void AirBattleUnitKilled(BattleUnit* unit);
    bool isFinished = false;
    bool isVictory = false;
    void FinishBattle(bool victory);

    // --- What was collected
    PlayerAircraftExpEvent onBattleExpChanged;
    void AcquireItem(BattleItem* item);                                          // one that the fighter has touched
    void AcquireItem(ItemType type, int32_t count, BattleItem* item = nullptr);  // given
    void AddItem(int32_t typeInt, int32_t count);
    void AddEquip(int32_t id, int32_t count);
    void AddGem(int32_t id, int32_t count);
    int32_t ItemCount(ItemType type) const;
    int32_t ItemEquipCount(int32_t equipId) const;
    bool CheckItems(const std::vector<ItemBundle>& items) const;
    bool TryConsumeBattleStar(int32_t cost);
    const ItemCounts& ItemData() const { return itemDicWithType; }  // by ItemType
    const ItemCounts& ItemEquipData() const { return itemEquipDic; }
    const ItemCounts& ItemGemData() const { return itemGemDic; }
    const ItemCounts& InfiniteItemData();  // what an infinite stage pays for the waves passed
    const ItemCounts& InfiniteEquipData();
    const ItemCounts& InfiniteGemData();
    bool IsCanDropItem(int32_t dropId) const;  // its cap for this battle isn't reached
    void AddDropItemCount(int32_t dropId, int32_t count);

    // --- The level within the battle
    int32_t currLevel() const { return currLevel_; }
    void SetCurrLevel(int32_t level);
    void SetLevel(int32_t lv);   // also gives the fighter the strength of that level
    bool IsWaveLevelUp = false;  // a level gained that hasn't been answered with a card
    int32_t waitingRewards = 0;  // rewards that were picked up, but not yet answered with a choice

    // --- The snapshot
    std::shared_ptr<BattlingPrstData> battlingData;
    const BattlingPrstData& RecordToBattlingData(bool recordWave);
    void SaveBattlingData(bool recordWave);
    void SaveWonBattle(const std::vector<Ref<BattleItem>>& loot);  // also with the loot that hasn't reached the fighter yet

    // --- The fighter and his strength
    struct ChangeFlag {
        static constexpr int32_t FIGHTER = 1, TALENT = 2, EQUIP = 4, GEM = 8, SKILL = 16, DEBUG = 32, ALL = 255;
    };
    Ref<PlayerAircraft> currPlayer;
    Transform* GetPlayerTransform() const;
    void InitPlayer(PlayerAircraft* player);
    void FetchAttributesAndBuffs(int32_t changeFlag);
    void SetAttributesAndBuffs();
    void SetupEmittingSystem(bool setPreset, bool setBuff);
    void CheckPlayerHP(bool toFull, bool recoverDiff);
    void DelayShowEffect();  // shows the effects of the cards taken since the last wave

    std::shared_ptr<UltimateSkillData> ultimateSkillData;  // null without one
    UltimatePowerEvent onUltimatePowerChanged;
    Event<> onUltimateDataSet;
    void ConsumeUltimateSkillPowerPoint(int32_t value);

    // --- Skill cards
    int32_t showRefreshBtnCount = 0;  // panels shown since the last offer was exchanged
    int32_t showDoubleBtnCount = 0;   // cards taken since the last double
    void SelectBattleSkills(int32_t count, int32_t reselectCount, BattleSkills& coll);
    void SelectBattleSkills(int32_t count, int32_t reselectCount, const std::vector<int32_t>& excludes, BattleSkills& coll);
    void SelectBattleSkill(int32_t kindId, int32_t& cardId, const BattleSkillDef*& skillDef);
    void UseBattleSkill(int32_t cardId, const BattleSkillDef* skill, bool ignoreHPRecover, bool saveBattlingData);
    void ReplaceToEquivalentSkills(BattleSkills& skills);
    std::vector<const BattleSkillDef*> GetUsedSkills() const;
    BattleSkillData::CardState GetSkillCardState(int32_t skillCardId) const;
    const std::vector<ItemBundle>* GetSkillReselectCost(int32_t reselectCount) const;  // null: free
    int32_t GetSkillReselectMaxCount() const;

    // --- Equipment of an infinite stage
    void SelectEntryEquipEntities(CompEntities& coll);
    void SelectEquipEntities(int32_t reselectCount, CompEntities& coll);
    void UseEquipEntity(const std::shared_ptr<CompEntity>& equipEntity, bool saveBattlingData);
    void UpgradeEquipEntity(const std::shared_ptr<CompEntity>& equipEntity, bool saveBattlingData);
    void GetUsedEquipEntities(CompEntities& coll) const;
    void GetUpgradeableEquipEntities(CompEntities& coll) const;
    const std::vector<ItemBundle>* GetEquipReselectCost(int32_t reselectCount) const;  // null: free
    int32_t GetEquipReselectMaxCount() const;

    void Clear();

private:
    const StageData::WaveTemplate* WaveAt(int32_t index) const { return index >= 0 && size_t(index) < currWaves.size() ? currWaves[size_t(index)] : nullptr; }

    using ShooterBuffs = OrderedMap<EmittingPartType, ShooterBuff>;
    using Presets = OrderedMap<EmittingPartType, std::string>;

    // --- The stage and its snapshot
    void PrepareNormalStage();
    void PrepareInfiniteStage();
    void ChooseSegments();
    void SetWaves(const std::vector<int32_t>& waveIds);
    void SetCurrWaveIndex(int32_t idx);
    void PrepareDataForSegment();
    int32_t RandomLoopSegment(int32_t exceptId) const;
    void InitDropsumeArry();
    void SetItemsByBattlingData();
    void RecordEquipment(InfBattlingPrstData& snapshot) const;
    void ReuseBattlingSkills(std::vector<int32_t> skillIds);

    // --- What is collected
    static constexpr int32_t tenths = 10;  // the ultimate power is counted in tenths of a point
    const std::vector<DropsumeConf>& dropCaps() const;
    void AddLoot(ItemType type, int32_t count, const BattleItem* battleItem);
    void CollectUltimatePower(int32_t count);
    void CollectExperience();
    void RecoverByItem(int32_t count, const BattleItem* battleItem);
    void CollectInfiniteRewards(ItemCounts& result, SuperiorItemType superiorType) const;
    bool SettleLevel();

    // --- Strength
    void ResumePlayer();
    void GrantDeveloperWishes();
    void InitInherentAssistSkill();
    void FetchEmittingPresets();
    void FetchFighter();
    void FetchEquipment();
    void FetchSkills();
    void FetchElectricArmor();
    template <class F>
    auto WithEquipment(F&& call) const;
    std::shared_ptr<CompEntity> GetUsedEquipEntity(EquipData::PlaceId placeId) const;
    void ClearUsedEquipComps();
    void FetchUsedEquipComps();
    void PushAttributes();
    void SetupCompanions();
    void SetupAssistSkills();
    void SetUltimateSkillData();
    void SetActiveSkillData();
    void OnPlayerChangeForm(bool isBerserker);
    void OnPlayerHpChanged(BattleUnit* unit, BattleEntity* part, int64_t hp, bool isPlayer);
    void ApplyBerserkerEffect();

    // --- Choices
    void InitSelectors();
    void RecoverByCard(const BattleAttribute& card);
    void RecoverByLevelUp();

    ItemCounts itemDicWithType, itemEquipDic, itemGemDic;
    ItemCounts infiniteItemDicWithType, infinitEquipDic, infiniteGemDic;
    std::vector<DropsumeConf> dropsumeArray;  // what has fallen so far, in the order of the stage's caps
    int32_t currLevel_ = 1;
    const StageData::LevelTemplate* mCurrLevelTmpl = nullptr;

    // Each source of the fighter's strength has a layer of its own, which is emptied and filled anew.
    BattleAttribute levelAttr, fighterAttr, talentAttr, equipAttr, skillAttr, gemAttr, activeSkillAttr, debugAttr;
    SpecialBuff fighterSpecailBuff, skillSpecialBuff, stageSpecialBuff;
    ShooterBuffs equipShooterBuffDic, fighterShooterBuffDic, gemShooterBuffDic, skillShooterBuffDic;
    ShooterBuff elecShooterBuff, hpMAXShooterBuff;  // what the armour's weapon gains from the other weapons' fire, and from the fighter's HP
    Presets emittingPresetDic;

    std::vector<int32_t> usedEquipCompIds;
    OrderedMap<EmittingPartType, int32_t> usedEquipCompDic;  // 0: none
    std::vector<int32_t> usedSkillSetIds;                    // of the fighter
    std::vector<int32_t> usedAssistSkillConfIds;
    std::shared_ptr<std::vector<std::string>> delayShowEffectList = std::make_shared<std::vector<std::string>>();  // shared with the fighter, who plays them
    std::unique_ptr<IBattleSkillSelector> _skillSelector;
    std::unique_ptr<BattleEquipSelector> _battleEquipSelector;
};

}  // namespace Kestrune::Data
