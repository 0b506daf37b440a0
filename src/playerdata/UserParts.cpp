/*
 * Builds the UserDataParts object of a record and binds references to its parts, through which the
 * themes read and change them. Saving a part here just raises its isChanged flag, so repeated
 * calls within a frame add nothing. Gem data is the exception and goes through its own SaveData.
 */
#include "playerdata/UserParts.hpp"

#include "playerdata/UserDataParts.hpp"

namespace Kestrune::Data {

void OfflinePrstData::Clear() {
    battleStages.clear();
    unclearedConsumeItems.clear();
    unclearedPlayerUpdReward.clear();
}

// parts is declared before the references, so it is constructed first. Moved below them in the
// class, it would still be unset when they are bound.
UserParts::UserParts()
    : parts(std::make_unique<UserDataParts>()),
      corePrstData(parts->core),
      equipPrstData(parts->equip),
      talentPrstData(parts->talent),
      stagePrstData(parts->stage),
      userPropPrstData(parts->userProperty),
      runningPrstData(parts->running),
      battlingPrstData(parts->battling),
      infBattlingPrstData(parts->infBattling),
      usersettingPrstData(parts->userSetting),
      offlinePrstData(parts->offline),
      gemData(parts->gem) {}

// Defined here because destroying the unique_ptr needs the complete UserDataParts, which the
// header only declares.
UserParts::~UserParts() = default;

void UserParts::SaveCoreData() { corePrstData.isChanged = true; }
void UserParts::SaveStageData() { stagePrstData.isChanged = true; }
void UserParts::SaveEquipData() { equipPrstData.isChanged = true; }
void UserParts::SaveTalentData() { talentPrstData.isChanged = true; }
void UserParts::SaveUserPropertyData() { userPropPrstData.isChanged = true; }
void UserParts::SaveRunningData() { runningPrstData.isChanged = true; }
void UserParts::SaveBattlingData() { battlingPrstData.isChanged = true; }
void UserParts::SaveInfBattlingData() { infBattlingPrstData.isChanged = true; }
void UserParts::SaveUsersettingData() { usersettingPrstData.isChanged = true; }
void UserParts::SaveOfflineInfo() { offlinePrstData.isChanged = true; }

void UserParts::SaveAll() {
    SaveCoreData();
    SaveStageData();
    SaveEquipData();
    SaveRunningData();
    SaveBattlingData();
    SaveUsersettingData();
    gemData.SaveData();
}

}  // namespace Kestrune::Data
