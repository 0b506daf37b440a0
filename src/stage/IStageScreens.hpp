// What a running stage asks of the screens around it. The game's controller answers; a test answers at once. Whatever the
// player decides comes back through the operations of the StageController that the screens were given.
#pragma once
#include <cstdint>
#include <string_view>

#include "battle/StageState.hpp"
#include "config/IProgressCollection.hpp"
#include "config/tables/BattleSkillData.hpp"
#include "config/tables/StageData.hpp"
#include "engine/core/Callback.hpp"

namespace Kestrune {

namespace Data {
class BattleData;
}

class IStageScreens {
public:
    virtual ~IStageScreens() = default;

    // --- The fight and its choices
    virtual void ShowBattleView() = 0;
    virtual void ShowBattleSkillView(RewardSource source) = 0;  // cards: three, two of a surprise, or three of six
    virtual void ShowBattleSkillDoubleView(int32_t doubleCardId, const BattleSkillDef* def) = 0;
    virtual void ShowBattleEquipView() = 0;
    virtual void ShowBattleShopView() = 0;
    virtual void HideChoiceView(std::string_view screenId = {}) = 0;  // without a name: closes every view that offers a choice, even one that still appears
    virtual void ShowBattleRevivalView() = 0;

    // --- Its end
    virtual void ShowBattleVictoryView() = 0;
    virtual void ShowBattleFailedView() = 0;
    virtual void ShowSweepView(int32_t activityId) = 0;
    virtual void ShowStageUnlockView(const StageData::Template& next) = 0;           // once the player is back at the level select
    virtual void ShowRateWindow(int32_t battleWinStageId, int32_t nextStageId) = 0;  // likewise back at the level select

    // --- Loading
    virtual void ShowPreLoadingMsg(std::string_view key) = 0;  // while the game starts
    // The panel fills up as the segments of `progress` do; it calls back when it covers the screen.
    virtual void ShowBattleSceneLoading(BattleData& battleData, IProgressCollection& progress, Callback<> onAnimationComplete) = 0;
    virtual void HideBattleSceneLoading() = 0;
    virtual void StageLoadFailed() = 0;  // tells the player, and leads back to the level select

    // --- Messages and sounds
    virtual void ShowTipsText(std::string_view key) = 0;
    virtual void PlaySound(int32_t id) = 0;  // a row of the sound table; music goes on for ever
    virtual void PreLoadSound(int32_t id) = 0;
    virtual void ActiveCameraCulling(bool isOn) = 0;
};

}  // namespace Kestrune
