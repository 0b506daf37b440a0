// Stages, their waves, and the enemies that come in them: the rows of the stage tables.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "config/tables/BattleAttribute.hpp"
#include "config/tables/Bundles.hpp"
#include "config/tables/ShooterBuff.hpp"

namespace KRConfig {

ENUM(LevelMode, Normal = 1, Hidden = 2, Elite = 3, Infinite = 8)

struct StageWeather {
    static constexpr const char* Normal = "normal";
    static constexpr const char* Sandstorm = "sandstorm";
    static constexpr const char* Rain = "rain";
};

// How many times a drop may fall in one battle.
struct DropsumeConf {
    int32_t dropId = 0;
    int32_t count = 0;
    FIELDS(dropId, count)
};

// How often a group of triggers is drawn.
struct BatchTriggerWeight {
    int32_t group = 0;
    int32_t weight = 0;

    int32_t GetWeight() const { return weight; }
    FIELDS(group, weight)
};

// How an enemy walks and turns.
struct BattleAITemplate {
    int32_t id = 0;
    std::string walkPathRes;
    std::vector<float> walkCD;
    int32_t walkType = 0;
    bool isLook = false;
    float rotationSpeed = 0;
    FIELDS(id, walkPathRes, walkCD, walkType, isLook, rotationSpeed)
};

// What the loading of a map needs to know of a stage or segment.
struct MapSettings {
    std::string mapSceneName;
    bool useBossSpecialTile = false;
    bool isNeedResetCameraCulling = false;
    std::string weather;
    std::vector<std::string> envResList;  // the surroundings of its waves, each once
};

namespace StageData {

ENUM(StageType, Normal, Infinite)
ENUM(SegmentType, Normal, Loop)
ENUM(WaveType, Normal, Boss, FinalBoss, Surprise, Store, SurprisePlus)
ENUM(WaveFinishWay, Clearing, Countdown)

// A main or daily stage.
struct Template {
    int32_t id = 0;         // 10000 and on normal, 20000 and on hidden, 90001 and on daily
    int32_t prevID = 0;     // the stage to finish first; 0: none
    int32_t settledID = 0;  // of a hidden stage: the one that reveals it
    std::string name;
    std::string nameS1;
    std::string serialName;
    std::vector<int32_t> dropitemids;
    int32_t unlockPlayerLevel = 0;
    ItemBundle runConsume;
    int64_t recommendCombatPower = 0;
    std::vector<int64_t> powerImpactThreshold;
    int32_t backgroundMusicID = 0;
    std::string mapSceneName;
    std::vector<int32_t> waveId;
    int32_t skillPool = 0;
    std::vector<DropsumeConf> dropsume;
    bool useBossSpecialTile = false;
    bool isNeedResetCameraCulling = false;
    std::string weather;
    SpecialBuff specialBuff;
    std::vector<int32_t> sweepReward;

    bool IsHiddenStage() const { return id >= 20000 && id <= 29999; }
    LevelMode levelMode() const { return IsHiddenStage() ? LevelMode::Hidden : LevelMode::Normal; }
    int32_t levelNumber() const { return id % 10000; }
    FIELDS(id, prevID, settledID, name, nameS1, serialName, dropitemids, unlockPlayerLevel, runConsume, recommendCombatPower, powerImpactThreshold, backgroundMusicID,
           mapSceneName, waveId, skillPool, dropsume, useBossSpecialTile, isNeedResetCameraCulling, weather, specialBuff, sweepReward)
};

// A part of an infinite stage; the loop segments come again and again.
struct Segment {
    int32_t id = 0;
    int32_t group = 0;
    std::string mapSceneName;
    std::vector<int32_t> waveIds;
    SegmentType type = SegmentType::Normal;
    bool useBossSpecialTile = false;
    bool isNeedResetCameraCulling = false;
    std::string weather;
    FIELDS(id, group, mapSceneName, waveIds, type, useBossSpecialTile, isNeedResetCameraCulling, weather)
};

struct InfiniteTemplate {
    int32_t id = 0;
    int32_t backgroundMusicID = 0;
    int32_t skillPool = 0;
    int32_t skillMaxCount = 0;
    int32_t equipPool = 0;
    int32_t entryEquipMaxCount = 0;
    int32_t equipMaxCount = 0;
    int32_t equipUpdPool = 0;
    int32_t equipUpdMaxCount = 0;
    std::vector<DropsumeConf> dropsume;
    std::vector<Segment> segments;
    FIELDS(id, backgroundMusicID, skillPool, skillMaxCount, equipPool, entryEquipMaxCount, equipMaxCount, equipUpdPool, equipUpdMaxCount, dropsume, segments)
};

// Sends batches at a moment of the wave; one of the triggers of a weight group is drawn.
struct BatchTrigger {
    float time = 0;
    int32_t weightGroup = 0;
    int32_t groupID = 0;
    std::vector<int32_t> batchIDs;
    std::vector<BattleAttribute> batchAttributes;
    std::vector<float> batchTime;
    FIELDS(time, weightGroup, groupID, batchIDs, batchAttributes, batchTime)
};

struct WaveTemplate {
    int32_t id = 0;
    std::vector<BatchTrigger> batchTrigger;
    std::vector<BatchTriggerWeight> batchTriggerWeight;
    std::vector<BatchTriggerWeight> landBatchTriggerWeight;
    int32_t unitsLevel = 0;
    WaveType waveType = WaveType::Normal;
    int32_t landForbidTime = 0;
    WaveFinishWay finishWay = WaveFinishWay::Clearing;
    float duration = 0;
    float finishDelay = 0;
    BattleAttribute waveAttribute;  // added to every air unit
    std::vector<int32_t> waveDropIds;
    std::vector<int32_t> waveRewardIds;
    std::vector<int32_t> landsDropIds;
    std::vector<int32_t> landsDroptimes;
    float offlinestars = 0;
    std::string envRes;  // the surroundings of a boss; empty: none

    bool hasEnv() const { return !envRes.empty(); }
    void GetBatchTrigger(int32_t weightGroup, std::vector<const BatchTrigger*>& coll) const;
    // Sorts the weights into those whose group has triggers, and the groups that have none.
    void TrimBatchTriggerWeights(std::vector<BatchTriggerWeight>& coll, std::vector<int32_t>& no) const;
    FIELDS(id, batchTrigger, batchTriggerWeight, landBatchTriggerWeight, unitsLevel, waveType, landForbidTime, finishWay, duration, finishDelay, waveAttribute,
           waveDropIds, waveRewardIds, landsDropIds, landsDroptimes, offlinestars, envRes)
};

// Puts ground units on a place of a map tile.
struct LandBatchTrigger {
    int32_t ownerStage = 0;
    std::string mapTile;
    int32_t unitPlace = 0;
    BattleAttribute placeAttribute;
    int32_t weightGroup = 0;
    std::vector<int32_t> batchIDs;
    FIELDS(ownerStage, mapTile, unitPlace, placeAttribute, weightGroup, batchIDs)
};

// Batches that come together; if several rows have the same id, one of them is drawn.
struct BatchGroup {
    int32_t id = 0;
    std::vector<int32_t> batchIDs;
    std::vector<BattleAttribute> batchAttributes;
    std::vector<float> batchTime;
    int32_t weight = 0;

    int32_t GetWeight() const { return weight; }
    FIELDS(id, batchIDs, batchAttributes, batchTime, weight)
};

struct LoopAttr {
    int32_t type = 0;
    float count = 0;
    BattleAttribute attr;
    FIELDS(type, count, attr)
};

// A few air units of one kind that follow each other.
struct Batch {
    int32_t id = 0;
    int32_t unitID = 0;
    std::string unitName;
    BattleAttribute attribute;
    std::string danmakuRes;
    int32_t unitCount = 0;
    float unitDuring = 0;  // how long a unit stays; below 0 until it is shot down
    int32_t unitAI = 0;
    bool unitInfoShow = false;
    float unitReentryTime = 0;
    float interval = 0;
    std::string pathRes;
    std::string pathExitRes;
    bool isLook = false;
    std::vector<LoopAttr> loopAttr;
    int32_t unitType = 0;
    UnitBranch unitBranch = UnitBranch::Defaut;
    bool notCounted = false;  // the wave doesn't wait for it
    float generateTime = 0;
    FIELDS(id, unitID, unitName, attribute, danmakuRes, unitCount, unitDuring, unitAI, unitInfoShow, unitReentryTime, interval, pathRes, pathExitRes, isLook, loopAttr,
           unitType, unitBranch, notCounted, generateTime)
};

// A ground unit.
struct LandBatchTemplate {
    int32_t id = 0;
    std::string unitName;
    std::string danmakuRes;
    bool isStay = false;
    bool unitInfoShow = false;
    int32_t unitType = 0;
    UnitBranch unitBranch = UnitBranch::Defaut;
    FIELDS(id, unitName, danmakuRes, isStay, unitInfoShow, unitType, unitBranch)
};

// The fighter's level within a battle.
struct LevelTemplate {
    int32_t id = 0;  // 1000 + level
    int32_t level = 0;
    int32_t expMax = 0;  // to the next level
    int32_t hpMAX = 0;
    int32_t atk = 0;
    int32_t def = 0;
    int32_t petAtk = 0;
    float petAtkP = 0;

    BattleAttribute ToAttribute() const;
    void AfterRead() { level = id - 1000; }
    FIELDS(id, level, expMax, hpMAX, atk, def, petAtk, petAtkP)
};

struct StageRewardsTemplate {
    int32_t id = 0;
    int32_t stageId = 0;
    int32_t waveId = 0;
    std::vector<ItemRewardConf> rewards;
    FIELDS(id, stageId, waveId, rewards)
};

struct InfiniteRewardsTemplate {
    int32_t id = 0;
    int32_t wave = 0;
    std::vector<ItemRewardConf> rewards;
    FIELDS(id, wave, rewards)
};

}  // namespace StageData

// What a clip of a boss tells the stage.
struct AnimationMessage {
    MEMBER_ENUM(Type, None = 0, SelfDestruct = 2, SetMapScrollSpeed = 3, ResetMapScrollSpeed = 4, SetMapScrollSpeedWithEase = 5, ActiveRootTile = 6)

    Type type = Type::None;
    bool boolVal1 = false;
    bool boolVal2 = false;
    int32_t intVal1 = 0;
    int32_t intVal2 = 0;
    float floatVal1 = 0;
    float floatVal2 = 0;
    FIELDS(type, boolVal1, boolVal2, intVal1, intVal2, floatVal1, floatVal2)
};

}  // namespace KRConfig
