// PlayerTest with the whole game behind the player: the proxy that settles everything on the device, and its rule models.
#pragma once
#include "PlayerTest.hpp"
#include "playerdata/LocalUserDataProxy.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "playerdata/growth/FighterModel.hpp"
#include "playerdata/growth/GemModel.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"

// Tests may also change what only the rules change.
class LocalPlayer : public LocalUserDataProxy {
public:
    using UserData::ClearAllFighterRecords, UserData::gemPrstData, UserData::ReplaceAllTalentSkills, UserData::SetCurrLevelAndExp, UserData::SetDailyGiftOpenCount,
        UserData::SetItemCount, UserData::SetOpenChestRecord, UserData::SetRemainFreeEnergyCount;

    // Marks every part of the record, as if each had changed. Whatever differs from the store now was changed and never saved.
    void SaveEveryPart() {
        SaveAll();
        SaveTalentData(), SaveUserPropertyData(), SaveInfBattlingData(), SaveOfflineInfo();
    }
};

class LocalPlayerTest : public PlayerTest {
protected:
    // A start of the game; what was stored before is there again.
    LocalPlayer& Begin() {
        player = nullptr;
        StartClock();
        player = std::make_unique<LocalPlayer>();
        player->Preinit();
        player->Init({}, {});
        return *player;
    }

    std::unique_ptr<LocalPlayer> player;
};
