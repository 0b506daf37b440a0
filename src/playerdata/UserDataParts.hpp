// The parts of the player's record, each stored as one JSON text under a key of its own. The members' names and their order
// are those of the stored text; a member that an older text lacks keeps the value it has here.
// Only the record's own sources include this, and its tests.
//
// Where a new number has to be added, with openGameCount as the example:
// 1. here, with its default, and once more in FIELDS;
// 2. UserData.hpp and one of its sources: a getter, and a setter that stores it;
// 3. IUserDataProxy.hpp: the getter by `using`, the setter as a virtual function. Now the game has it.
// A player with a new phone has it again only if the server knows it too:
// 4. records/RmtUserData.hpp: in what is sent (RunningDataMinor) and in what comes back (RunningData);
// 5. server/UserDataProxy.hpp and .Minor.cpp: the setter marks the part as changed, SaveMinorData sends it;
// 6. server/UserDataProxy.Sync.cpp takes it over at the login;
// 7. WireRecord.cpp and tests/responder/ServerRecord.cpp: the test server gives it back and keeps it.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "config/tables/ActivityConfig.hpp"
#include "config/tables/StageRecord.hpp"
#include "engine/core/OrderedMap.hpp"
#include "playerdata/UserParts.hpp"
#include "playerdata/growth/GemPrstData.hpp"
#include "playerdata/records/BattlePrstData.hpp"
#include "playerdata/records/PlayerRecords.hpp"
#include "playerdata/records/RmtUserData.hpp"

namespace Kestrune::Data {

struct CorePrstData : PrstData {
    int32_t isNewUser = 1;  // until a new player's first things were given
    int32_t fighterId = 0;  // the one in use
    int32_t faceID = 0;
    int32_t currLevel = 0;
    int64_t expInLevel = 0;
    int64_t expTotal = 0;
    std::vector<ItemBundle> itemBundles;  // one a type
    std::vector<FighterRecord> fighterRecords;
    int32_t guideId = 0;
    int32_t stageRewardId = 1;  // the next to be claimed
    int32_t rewardedLevel = 0;  // the rewards for new levels have been collected up to this one
    FIELDS(isNewUser, fighterId, faceID, currLevel, expInLevel, expTotal, itemBundles, fighterRecords, guideId, stageRewardId, rewardedLevel)
};

struct EquipPrstData : PrstData {
    EquipData::CompEntities ownedComps;
    std::vector<EquipUsedRecord> usedComps;
    FIELDS(ownedComps, usedComps)
};

struct TalentPrstData : PrstData {
    int32_t upgradeCount = 0;
    std::vector<AttrLevelRecord> skillAttrLevels;
    FIELDS(upgradeCount, skillAttrLevels)
};

struct StagePrstData : PrstData {
    int32_t selectedStageID = 0;
    std::vector<StageRecord> records;
    FIELDS(selectedStageID, records)
};

// For which player this record was last synchronised with the server.
struct UserPropertyPrstData : PrstData {
    std::string loginUserId;
    FIELDS(loginUserId)
};

// Times are seconds since 1970: UTC, unless they say local.
struct RunningPrstData : PrstData {
    int32_t freeEquipBoxCount = 0;  // these three belong to older versions
    int32_t lastFreeEquipTime = 0;
    int32_t remainFreeHighEquipTime = 0;
    int32_t lastQuitGameTime = 0;
    int32_t lastPowerRcvrSec = 0;
    int32_t remainFreeEnergyCount = 0;
    int32_t openGameCount = 0;
    bool isRated = false;
    std::vector<DailyGiftRecord> dailyGiftRecord;
    int32_t lastDailyGiftTime = 0;
    int32_t lastChooseSortType = 0;
    bool isComposeBtnShow = false;
    std::vector<OpenChestRecord> openChestRecords;
    std::vector<OpenChestRecord> getLuckyLotteryRecords;
    std::vector<ActivityRecord> activityRecords;
    std::vector<StoreItemRecord> storeItemRecords;
    std::vector<HiddenLevelBtnAnimPlayerRecord> hiddenLevelBtnAnimPlayerRecords;
    SevenDaysLoginRecord sevenDaysLoginRecord;
    int32_t latestDayTime = 0;  // local
    int32_t lastRefreshOfflineRewardTime = 0;
    int32_t playingTimeForOfflineReward = 0;  // seconds since then
    int32_t minorDataChangedFlag = 0;         // RmtUserData::TypeFlag
    int32_t rvCompleteCount = 0;
    bool isCustomRegistEventSended = false;
    bool isEquipLocked = true;
    LevelMode levelMode = LevelMode::Normal;
    bool isGMVersionInited = false;
    int32_t remainHiddenLevelEnterCount = 2;
    std::string curLanguage;
    std::vector<DailyMissionRecord> dailyMissionRecords;
    std::vector<DailyMissionRewardRecord> dailyMissionRewardRecords;
    std::vector<FirebaseCustomEventRecord> firebaseCustomEventRecords;
    int32_t userRegistTime = 0;
    int32_t enterNormalStageCount = 0;
    int32_t upgradeEquipCount = 0;
    bool isAntiIndulgencePassed = false;
    std::vector<std::string> todayPoppedViews;
    int32_t latestSeenTime = 0;  // the highest that the clock ever showed
    FIELDS(freeEquipBoxCount, lastFreeEquipTime, remainFreeHighEquipTime, lastQuitGameTime, lastPowerRcvrSec, remainFreeEnergyCount, openGameCount, isRated,
           dailyGiftRecord, lastDailyGiftTime, lastChooseSortType, isComposeBtnShow, openChestRecords, getLuckyLotteryRecords, activityRecords, storeItemRecords,
           hiddenLevelBtnAnimPlayerRecords, sevenDaysLoginRecord, latestDayTime, lastRefreshOfflineRewardTime, playingTimeForOfflineReward, minorDataChangedFlag,
           rvCompleteCount, isCustomRegistEventSended, isEquipLocked, levelMode, isGMVersionInited, remainHiddenLevelEnterCount, curLanguage, dailyMissionRecords,
           dailyMissionRewardRecords, firebaseCustomEventRecords, userRegistTime, enterNormalStageCount, upgradeEquipCount, isAntiIndulgencePassed, todayPoppedViews,
           latestSeenTime)
};

// What the server hasn't confirmed yet: what was collected since the last report, and the report that may be on its way.
struct OfflinePrstData : PrstData {
    std::vector<RmtUserData::BattleSettleStageInfo> battleStages;
    std::vector<ItemBundle> unclearedConsumeItems;
    std::vector<ItemBundle> unclearedPlayerUpdReward;

    bool hasReport = false;
    RmtUserData::BattleSettleInfo report;

    RmtUserData::BattleSettleStageInfo fallenFlight;  // the result of a lost battle, until the player has chosen whether to fly on

    bool IsCollected() const { return !battleStages.empty() || !unclearedConsumeItems.empty() || !unclearedPlayerUpdReward.empty(); }
    bool IsCleared() const { return !IsCollected() && !hasReport; }
    void Clear();  // forgets what was collected, not the report
    FIELDS(battleStages, unclearedConsumeItems, unclearedPlayerUpdReward, hasReport, report, fallenFlight)
};

struct UserDataParts {
    CorePrstData core;
    EquipPrstData equip;
    TalentPrstData talent;
    StagePrstData stage;
    UserPropertyPrstData userProperty;
    RunningPrstData running;
    BattlingPrstData battling;
    InfBattlingPrstData infBattling;
    UserSettingPrstData userSetting;
    OfflinePrstData offline;
    GemPrstData gem;

    OrderedMap<int32_t, ActivityData::State> activityStates;  // not stored

    // Calls visit(part, key) for each stored part.
    void Each(const auto& visit) {
        using Key = UserParts::PrefsKey;
        visit(core, Key::CORE);
        visit(stage, Key::STAGE);
        visit(equip, Key::EQUIP);
        visit(talent, Key::TALENT);
        visit(userProperty, Key::USERPROPERTY);
        visit(running, Key::RUNNING);
        visit(battling, Key::BATTLING);
        visit(infBattling, Key::INFBATTLING);
        visit(userSetting, Key::USERSETTING);
        visit(offline, Key::OFFLINE);
        visit(gem, Key::GEM);
    }
};

}  // namespace Kestrune::Data
