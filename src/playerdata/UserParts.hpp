// The stored parts of the player's record. The themes of the record build upon this, each upon those before it:
//   UserItems, UserStages, UserEquips, UserTalents, UserShop, UserDaily, and UserData on top
// A change counts at once. The parts that a frame changed are stored together at its end, so a killed process never leaves half
// an operation behind. "Saves" in the themes means: is stored at the end of the frame. The few operations that don't save say so.
// What the parts hold stands in UserDataParts.hpp, which only the record's own sources include: a new field there, or in a
// record, rebuilds no screen.
#pragma once
#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

#include "config/Names.hpp"

namespace Kestrune::Data {

class GemPrstData;
struct BattlingPrstData;
struct CorePrstData;
struct EquipPrstData;
struct InfBattlingPrstData;
struct OfflinePrstData;
struct RunningPrstData;
struct StagePrstData;
struct TalentPrstData;
struct UserDataParts;
struct UserPropertyPrstData;
struct UserSettingPrstData;

class UserParts {
public:
    struct PrefsKey {
        static constexpr const char* CORE = "core";
        static constexpr const char* STAGE = "stage";
        static constexpr const char* EQUIP = "equip";
        static constexpr const char* TALENT = "talent";
        static constexpr const char* RUNNING = "running";
        static constexpr const char* BATTLING = "battling";
        static constexpr const char* INFBATTLING = "infbattling";
        static constexpr const char* USERPROPERTY = "userproperty";
        static constexpr const char* USERSETTING = "usersetting";
        static constexpr const char* OFFLINE = "offline";
        static constexpr const char* GEM = "gem";
    };

    UserParts(const UserParts&) = delete;
    UserParts& operator=(const UserParts&) = delete;

    void SaveCoreData();
    void SaveStageData();
    void SaveEquipData();
    void SaveTalentData();
    void SaveUserPropertyData();
    void SaveRunningData();
    void SaveBattlingData();
    void SaveInfBattlingData();
    void SaveUsersettingData();
    void SaveOfflineInfo();
    void SaveAll();  // all that a new player begins with

protected:
    UserParts();
    ~UserParts();

    // Members and lists of the running part: each change saves it.
    template <class T>
    void SetRunning(T& member, std::type_identity_t<T> value) {
        member = std::move(value);
        SaveRunningData();
    }
    template <class T>
    void ClearRunning(std::vector<T>& list) {
        list.clear();
        SaveRunningData();
    }
    template <class T>
    void AddRunning(std::vector<T>& list, const std::type_identity_t<T>& record) {
        list.push_back(record);
        SaveRunningData();
    }
    template <class T>
    void PutRunning(std::vector<T>& list, std::type_identity_t<T> record) {
        SetRecord(list, std::move(record));
        SaveRunningData();
    }
    // The stored record with the id of `fresh`. If there is none, `fresh` is added to the list and returned.
    template <class T>
    T RunningRecord(std::vector<T>& list, std::type_identity_t<T> fresh) {
        const int32_t index = RecordIndexOf(list, fresh.GetId());
        if (index >= 0) return list[size_t(index)];
        AddRunning(list, fresh);
        return fresh;
    }

    const std::unique_ptr<UserDataParts> parts;
    CorePrstData& corePrstData;
    EquipPrstData& equipPrstData;
    TalentPrstData& talentPrstData;
    StagePrstData& stagePrstData;
    UserPropertyPrstData& userPropPrstData;
    RunningPrstData& runningPrstData;
    BattlingPrstData& battlingPrstData;
    InfBattlingPrstData& infBattlingPrstData;
    UserSettingPrstData& usersettingPrstData;
    OfflinePrstData& offlinePrstData;
    GemPrstData& gemData;
};

}  // namespace Kestrune::Data
