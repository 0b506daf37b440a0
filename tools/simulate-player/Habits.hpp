// A player of simple habits: half an hour a day in two sittings, a few videos, and everything that is earned goes into the
// next step that can be paid.
#pragma once
#include <cstdint>
#include <functional>
#include <vector>

#include "config/tables/StageData.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Simulation {

using namespace Kestrune;

// A stage won for the first time, and what the player makes of it before his next battle.
struct Win {
    int32_t stage = 0;
    int64_t before = 0, after = 0;  // his combat power
    int32_t battles = 0;            // since the win before
    int32_t steps = 0, starsLeft = 0;
    bool lacksParts = false;  // the stars left would pay for the fighter's next level
};

class Habits {
public:
    // pass lets so many seconds go by.
    Habits(IUserDataProxy& player, std::function<void(double seconds)> pass) : player(player), pass(std::move(pass)) {}

    void BeginDay(int32_t videos);
    void Sit(double minutes);

    bool onlyFights = false;  // and raises his fighter: no milestones, missions, gifts, videos or chests

    std::function<void()> onGrown;  // by one step
    std::function<void(const Win&)> onWon;
    int32_t upgrades = 0;  // steps taken today
    int32_t choices = 0;   // the most kinds of steps that could be paid at one time today

private:
    void TakeWhatIsFree();
    void WatchVideo();
    bool OpenVideoChest();
    void TakeLevelReward();
    void TakeMissionRewards();
    void OpenKeyChests();

    const StageData::Template* PlayActivity();  // null: there is none left today
    const StageData::Template* PlayStage();     // null: no energy
    const StageData::Template& ChooseStage();
    void Settle(const StageData::Template& stage, const RmtUserData::BattleSettleStageInfo& result);

    void Grow();
    void GrowAfter(int32_t stage);  // 0: nothing new was won
    bool LacksParts() const;
    int32_t CountChoices() const;
    bool CanRaise(const EquipData::CompEntity& piece) const;
    bool RaiseCheapest();
    void PlaceBestEquipment();
    void TakeBetterKind(int32_t place, const std::shared_ptr<EquipData::CompEntity>& current);
    void MergeEquipment();
    void UseGems();
    void GetFighters();
    void SpendDiamonds();

    IUserDataProxy& player;
    std::function<void(double seconds)> pass;
    int32_t videos = 0;
    int32_t newStage = 0;  // the stage that the last battle won for the first time; 0: none
    int32_t battles = 0;   // since the last new stage was won
};

}  // namespace Simulation
