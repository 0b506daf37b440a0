// Settings, flags and counters, and what waits for a server to confirm it.
#include "playerdata/UserData.hpp"
#include "engine/core/Numbers.hpp"
#include "playerdata/UserDataParts.hpp"

namespace Kestrune::Data {

// --- Settings

bool UserData::MusicOn() const { return usersettingPrstData.musicOn; }
bool UserData::SoundOn() const { return usersettingPrstData.soundOn; }
bool UserData::ShakeOn() const { return usersettingPrstData.shakeOn; }
// The settings live in usersettingPrstData, apart from runningPrstData, so these three setters
// save them with SaveUsersettingData() instead of going through SetRunning.
void UserData::SetMusicOn(bool on) {
    usersettingPrstData.musicOn = on;
    SaveUsersettingData();
}
void UserData::SetSoundOn(bool on) {
    usersettingPrstData.soundOn = on;
    SaveUsersettingData();
}
void UserData::SetShakeOn(bool on) {
    usersettingPrstData.shakeOn = on;
    SaveUsersettingData();
}
const std::string& UserData::CurrLanguage() const { return runningPrstData.curLanguage; }
void UserData::SetCurrLanguage(std::string id) { SetRunning(runningPrstData.curLanguage, std::move(id)); }

// --- Flags and counters

int32_t UserData::OpenGameCount() const { return runningPrstData.openGameCount; }
void UserData::SetOpenGameCount(int32_t count) { SetRunning(runningPrstData.openGameCount, count); }
int32_t UserData::RVCompleteCount() const { return runningPrstData.rvCompleteCount; }
void UserData::SetRVCompleteCount(int32_t count) { SetRunning(runningPrstData.rvCompleteCount, count); }
bool UserData::IsRated() const { return runningPrstData.isRated; }
void UserData::SetIsRated(bool is) { SetRunning(runningPrstData.isRated, is); }
bool UserData::IsGMVersionInited() const { return runningPrstData.isGMVersionInited; }
void UserData::SetIsGMVersionInited(bool is) { SetRunning(runningPrstData.isGMVersionInited, is); }
bool UserData::IsCustomRegistEventSended() const { return runningPrstData.isCustomRegistEventSended; }
void UserData::SetIsCustomRegistEventSended(bool is) { SetRunning(runningPrstData.isCustomRegistEventSended, is); }
bool UserData::IsAntiIndulgencePassed() const { return runningPrstData.isAntiIndulgencePassed; }
void UserData::SetIsAntiIndulgencePassed(bool is) { SetRunning(runningPrstData.isAntiIndulgencePassed, is); }

// --- What the device alone decides

int32_t UserData::MinorDataChangedFlag() const { return runningPrstData.minorDataChangedFlag; }
// Each type is a bit, and marks gather until they are cleared. With 1 marked, marking 4 gives 5,
// and marking 4 again leaves 5.
void UserData::MarkMinorDataChange(int32_t typeFlag) { SetRunning(runningPrstData.minorDataChangedFlag, runningPrstData.minorDataChangedFlag | typeFlag); }
// Drops the marks of all types at once; there is no clearing of a single one.
void UserData::ClearMinorDataChangedFlag() { SetRunning(runningPrstData.minorDataChangedFlag, 0); }

const RmtUserData::BattleSettleStageInfo& UserData::FallenFlight() const { return offlinePrstData.fallenFlight; }
// There is room for one flight, so a new one replaces the one kept before.
void UserData::KeepFallenFlight(RmtUserData::BattleSettleStageInfo result) {
    offlinePrstData.fallenFlight = std::move(result);
    SaveOfflineInfo();
}
// A stage_id above 0 tells a kept flight from an empty one. Without the check, each call would
// save the offline data even with nothing to forget.
void UserData::ForgetFallenFlight() {
    if (FallenFlight().stage_id > 0) KeepFallenFlight({});
}

// --- What a server hasn't confirmed yet

const std::string& UserData::LoginUserId() const { return userPropPrstData.loginUserId; }
// The login id has its own store, userPropPrstData, and so its own save.
void UserData::SetLoginUserId(std::string id) {
    userPropPrstData.loginUserId = std::move(id);
    SaveUserPropertyData();
}
bool UserData::IsOfflineDataCleared() const { return offlinePrstData.IsCleared(); }
const std::vector<RmtUserData::BattleSettleStageInfo>& UserData::GetOfflineBattleStageInfos() const { return offlinePrstData.battleStages; }
const std::vector<ItemBundle>& UserData::OfflineUnclearedPlayerUpdReward() const { return offlinePrstData.unclearedPlayerUpdReward; }
void UserData::ClearOfflineBattleInfo() {
    offlinePrstData.Clear();
    SaveOfflineInfo();
}

// Stages are added at the end and so stay in the order they were played. As with the other changes
// to offlinePrstData here, a save follows at once.
void UserData::AddOfflineBattleStageInfo(const RmtUserData::BattleSettleStageInfo& stageInfo) {
    offlinePrstData.battleStages.push_back(stageInfo);
    SaveOfflineInfo();
}

// Counts only what has gathered since the last report was made. What a waiting report holds isn't
// included; GetUnreportedItems() has both.
int32_t UserData::GetOfflineUnclearedConsume(ItemType itemType) const { return CountIn(offlinePrstData.unclearedConsumeItems, itemType); }
int32_t UserData::GetOfflineUnclearedPlayerUpdReward(ItemType itemType) const { return CountIn(offlinePrstData.unclearedPlayerUpdReward, itemType); }

void UserData::AddOfflineUnclearedConsume(ItemType itemType, int32_t count) {
    AddTo(offlinePrstData.unclearedConsumeItems, itemType, count);
    SaveOfflineInfo();
}

void UserData::AddOfflineUnclearedPlayerUpdReward(ItemType itemType, int32_t count) {
    AddTo(offlinePrstData.unclearedPlayerUpdReward, itemType, count);
    SaveOfflineInfo();
}

// Moves what has gathered into a report, one at a time. While a report waits, the call does
// nothing, and new stages, rewards and costs go on gathering beside it.
void UserData::MakeOfflineReport() {
    OfflinePrstData& offline = offlinePrstData;
    if (offline.hasReport || !offline.IsCollected()) return;
    offline.hasReport = true;
    offline.report.battle_stages = offline.battleStages;
    offline.report.player_upgrade_reward.FromItemBundlesOverwrite(offline.unclearedPlayerUpdReward);
    // Only Energy and Diamond are carried over from the consumed items. Another consumed type
    // would need its own line here, in TakeBackOfflineReport() and in GetReportedItems().
    offline.report.consumed_energy = GetOfflineUnclearedConsume(ItemType::Energy);
    offline.report.consumed_diamond = GetOfflineUnclearedConsume(ItemType::Diamond);
    // Must come after the copying above, and must leave hasReport and report alone. The single
    // save that follows stores the report and the emptied lists together, so nothing is counted
    // twice.
    offline.Clear();
    SaveOfflineInfo();
}

bool UserData::HasOfflineReport() const { return offlinePrstData.hasReport; }
const RmtUserData::BattleSettleInfo& UserData::OfflineReport() const { return offlinePrstData.report; }

// From here on the report no longer counts in GetUnreportedStages() or GetUnreportedItems(), so
// its contents must have been settled or taken back before.
void UserData::ForgetOfflineReport() {
    offlinePrstData.hasReport = false;
    offlinePrstData.report.Clear();
    SaveOfflineInfo();
}

// Undoes MakeOfflineReport() without losing what has gathered since: with 5 energy in the report
// and 3 consumed after it, 8 are waiting again. The next report can then cover both.
void UserData::TakeBackOfflineReport() {
    OfflinePrstData& offline = offlinePrstData;
    // The report's stages are the older ones and come first, which keeps the order of play.
    offline.battleStages = GetUnreportedStages();
    AddTo(offline.unclearedPlayerUpdReward, offline.report.player_upgrade_reward.ToItemBundles());
    AddTo(offline.unclearedConsumeItems, ItemType::Energy, offline.report.consumed_energy);
    AddTo(offline.unclearedConsumeItems, ItemType::Diamond, offline.report.consumed_diamond);
    // Comes last, because the lines above still read the report. It also does the saving for this
    // whole operation.
    ForgetOfflineReport();
}

// A waiting report counts as unreported too, since it is still held here. Returns a new list, so
// TakeBackOfflineReport() can assign it to battleStages, one of its own sources.
std::vector<RmtUserData::BattleSettleStageInfo> UserData::GetUnreportedStages() const {
    std::vector<RmtUserData::BattleSettleStageInfo> stages = offlinePrstData.report.battle_stages;
    stages.insert(stages.end(), offlinePrstData.battleStages.begin(), offlinePrstData.battleStages.end());
    return stages;
}

// Stages worth 30 and 20 in the report and one worth 10 after it give 60. The sum is kept in 64
// bits.
int64_t UserData::GetUnreportedExp() const {
    int64_t exp = 0;
    for (const RmtUserData::BattleSettleStageInfo& stage : GetUnreportedStages()) exp = SaturatingAdd(exp, stage.acquired_exp);
    return exp;
}

// Gives net amounts for the waiting report: gains are added, and what was consumed goes in with a
// minus. With 10 diamonds from stages, 5 from upgrades and 8 consumed, the sum is 7.
std::vector<ItemBundle> UserData::GetReportedItems() const {
    const RmtUserData::BattleSettleInfo& report = offlinePrstData.report;
    std::vector<ItemBundle> sums;
    for (const RmtUserData::BattleSettleStageInfo& stage : report.battle_stages) AddTo(sums, stage.acquired_items.ToItemBundles());
    AddTo(sums, report.player_upgrade_reward.ToItemBundles());
    AddTo(sums, ItemType::Energy, -report.consumed_energy);
    AddTo(sums, ItemType::Diamond, -report.consumed_diamond);
    return sums;
}

// Goes on from the report's net amounts and adds what has gathered since. If the report comes to 7
// diamonds, and later a stage brought 4 and 6 were consumed, the sum is 5. Here every consumed
// type is taken off, not just Energy and Diamond.
std::vector<ItemBundle> UserData::GetUnreportedItems() const {
    std::vector<ItemBundle> sums = GetReportedItems();
    for (const RmtUserData::BattleSettleStageInfo& stage : offlinePrstData.battleStages) AddTo(sums, stage.acquired_items.ToItemBundles());
    AddTo(sums, offlinePrstData.unclearedPlayerUpdReward);
    for (const ItemBundle& item : offlinePrstData.unclearedConsumeItems) AddTo(sums, item.itemType, -item.itemCount);
    return sums;
}

}  // namespace Kestrune::Data
