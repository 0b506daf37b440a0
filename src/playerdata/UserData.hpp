// The player's record: all that a player has earned, owns and chose, and the rules that change it. Only the proxy holds one;
// everybody else reaches it through IUserDataProxy, which also raises the events.
// Each theme of the record has a class and a header of its own (see UserParts.hpp); here they come together, are loaded,
// brought up to date and stored, with the settings and what a server hasn't confirmed yet.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Event.hpp"
#include "playerdata/UserDaily.hpp"

namespace Kestrune::Data {

namespace GemData {
class GemEntity;
}
namespace RmtUserData {
struct BattleSettleInfo;
struct BattleSettleStageInfo;
}

class UserData : public UserDaily {
public:
    using BattlingPrstData = Data::BattlingPrstData;
    using InfBattlingPrstData = Data::InfBattlingPrstData;
    using UserSettingPrstData = Data::UserSettingPrstData;

    UserData();
    ~UserData();

    // --- Loading and storing
    void Preinit();  // the running part alone: language, and whether the age check was passed
    void Init();     // everything, once the tables are read
    // Sets stored times to now if they would keep the player waiting for more than a day: the device's clock was wrong when they
    // were stored. Called at every start and return; without it a chest could stay shut for a year. Grants nothing.
    void MendStoredTimes();

    bool IsLocalNewUser() const { return isLocalNewUser; }  // the record began in this run
    GemPrstData& gemPrstData() { return gemData; }
    void ReplaceSavedGemData(const std::vector<std::shared_ptr<GemData::GemEntity>>& entities);

    // --- Settings
    bool MusicOn() const;
    bool SoundOn() const;
    bool ShakeOn() const;
    void SetMusicOn(bool on);
    void SetSoundOn(bool on);
    void SetShakeOn(bool on);
    const UserSettingPrstData& GetUserSettingData() const { return usersettingPrstData; }
    const std::string& CurrLanguage() const;
    void SetCurrLanguage(std::string id);

    // --- Flags and counters
    int32_t OpenGameCount() const;
    void SetOpenGameCount(int32_t count);
    int32_t RVCompleteCount() const;
    void SetRVCompleteCount(int32_t count);
    bool IsRated() const;
    void SetIsRated(bool is);
    bool IsGMVersionInited() const;
    void SetIsGMVersionInited(bool is);
    bool IsCustomRegistEventSended() const;
    void SetIsCustomRegistEventSended(bool is);
    bool IsAntiIndulgencePassed() const;
    void SetIsAntiIndulgencePassed(bool is);

    // --- What the device alone decides and a server is told later: RmtUserData::TypeFlag
    int32_t MinorDataChangedFlag() const;
    void MarkMinorDataChange(int32_t typeFlag);
    void ClearMinorDataChangedFlag();

    // --- The result of a lost battle, until the player has chosen whether to fly on. Its stage_id is 0 if there is none
    const RmtUserData::BattleSettleStageInfo& FallenFlight() const;
    void KeepFallenFlight(RmtUserData::BattleSettleStageInfo result);
    void ForgetFallenFlight();

    // --- What a server hasn't confirmed yet
    const std::string& LoginUserId() const;
    void SetLoginUserId(std::string id);
    bool IsOfflineDataCleared() const;
    const std::vector<RmtUserData::BattleSettleStageInfo>& GetOfflineBattleStageInfos() const;
    void AddOfflineBattleStageInfo(const RmtUserData::BattleSettleStageInfo& stageInfo);
    int32_t GetOfflineUnclearedConsume(ItemType itemType) const;
    void AddOfflineUnclearedConsume(ItemType itemType, int32_t count);
    const std::vector<ItemBundle>& OfflineUnclearedPlayerUpdReward() const;
    int32_t GetOfflineUnclearedPlayerUpdReward(ItemType itemType) const;
    void AddOfflineUnclearedPlayerUpdReward(ItemType itemType, int32_t count);
    void ClearOfflineBattleInfo();
    // All that was collected becomes a report, which may then be sent. There is one at a time.
    void MakeOfflineReport();
    bool HasOfflineReport() const;
    const RmtUserData::BattleSettleInfo& OfflineReport() const;
    void ForgetOfflineReport();    // the server has settled it
    void TakeBackOfflineReport();  // the server hasn't counted it: its contents go into the next report
    // What the server's record lacks: the report, and what was collected since. Items are sums, below 0 for what was spent.
    std::vector<RmtUserData::BattleSettleStageInfo> GetUnreportedStages() const;
    int64_t GetUnreportedExp() const;
    std::vector<ItemBundle> GetUnreportedItems() const;
    std::vector<ItemBundle> GetReportedItems() const;  // only those in the report

private:
    // Loading, step by step
    void LoadParts();
    void GiveFirstThings();  // to a new player; never twice
    void GiveFirstEquipment();
    void Repair();
    void MigrateOldChests();
    void StoreChangedParts();
    void OnValuesDeleted();

    bool isLoaded = false;
    bool isLocalNewUser = false;
    bool isForgotten = false;  // the stored values were deleted while this record was in use
    ListenerToken storeListener = 0;
    ListenerToken deleteListener = 0;
};

}  // namespace Kestrune::Data
