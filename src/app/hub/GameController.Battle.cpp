// What a running stage asks for (IStageScreens): its own screens, and the choices that it waits for.
#include <array>

#include "app/hub/GameController.hpp"
#include "app/hub/Pictures.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "app/screens/battle/cards/BattleRewardMoreProperties.hpp"
#include "app/screens/battle/infinite/BattleSceneLoadingProperties.hpp"
#include "app/screens/battle/levels/SweepRewardProperties.hpp"
#include "app/screens/battle/shop/BattleEquipDetailProperties.hpp"
#include "stage/controller/StageController.hpp"

namespace Kestrune {

void GameController::ShowBattleView() {
    UIFrame::Main()->CloseAllWindows(true);
    Open(ViewConst::BATTLE_MAIN);
}

void GameController::ShowBattleSkillView(RewardSource source) {
    // Raised on each call, whichever of the three pop-ups the source selects; a source other than
    // MultiChoose and Surprise gets the plain reward pop-up.
    ++battleData().showRefreshBtnCount;
    Open(source == RewardSource::MultiChoose ? ViewConst::BATTLE_MULTI_REWARD_POP
         : source == RewardSource::Surprise  ? ViewConst::BATTLE_REWARD_SURP_POP
                                             : ViewConst::BATTLE_REWARD_POP);
}

void GameController::ShowBattleSkillDoubleView(int32_t doubleCardId, const BattleSkillDef* doubleSkillDef) {
    // The callback refers to the parameters of this call, so it must not be kept after the call
    // returns.
    Open<BattleRewardMoreProperties>(ViewConst::BATTLE_REWARD_DOUBLE_POP, [&](auto& record) {
        record.doubleCardId = doubleCardId;
        record.doubleSkillDef = doubleSkillDef;
    });
}

void GameController::ShowBattleEquipView() { Open(ViewConst::INFINITE_BATTLE_REWARD_POP); }
void GameController::ShowBattleShopView() { Open(ViewConst::INFINITE_BATTLE_SHOP_POP); }

// An empty screenId hides all the choice screens. An id from the list hides that one alone, and an
// id that isn't in the list hides nothing.
void GameController::HideChoiceView(std::string_view screenId) {
    // The choice screens opened by the methods above. A new one has to be added here too, or
    // neither its own id nor the empty id will hide it.
    static constexpr std::array choices{ViewConst::BATTLE_REWARD_POP,        ViewConst::BATTLE_REWARD_SURP_POP,     ViewConst::BATTLE_MULTI_REWARD_POP,
                                        ViewConst::BATTLE_REWARD_DOUBLE_POP, ViewConst::INFINITE_BATTLE_REWARD_POP, ViewConst::INFINITE_BATTLE_SHOP_POP};
    for (const std::string_view choice : choices)
        if (screenId.empty() || screenId == choice) HidePanel(std::string(choice));
}

void GameController::ShowBattleEquipDetailWindow(const std::shared_ptr<CompEntity>& compEntity) {
    Open<BattleEquipDetailProperties>(ViewConst::VIEW_BATTLE_EQUIP_DETAIL, [&](auto& record) { record.compEntity = compEntity; });
}

void GameController::ShowBattleRevivalView() { Open(ViewConst::BATTLE_REVIVAL); }
void GameController::ShowBattleVictoryView() {
    Open(ViewConst::BATTLE_VICTORY);
    // Called while the result screen is already open; ShowHomeScreen calls it again when the
    // player leaves the battle.
    Pictures::ForHome();
}

void GameController::ShowBattleFailedView() {
    Open(ViewConst::BATTLE_FAILED);
    Pictures::ForHome();
}

void GameController::ShowSweepView(int32_t activityId) {
    Open<SweepRewardProperties>(ViewConst::VIEW_SWEEP_REWERD_VIEW, [&](auto& record) { record.activityId = activityId; });
}

void GameController::ShowBattleSceneLoading(BattleData& battleData, IProgressCollection& progress, Callback<> onAnimationComplete) {
    auto record = std::make_shared<BattleSceneLoadingProperties>();
    // The record points to the caller's battle data and progress without owning them, so both have
    // to outlive the loading screen. The callback, in contrast, is moved into the record.
    record->battleData = &battleData;
    record->progressCollection = &progress;
    record->onAnimationComplete = std::move(onAnimationComplete);
    OpenScreen(ViewConst::BATTLE_SCENE_LOADING_VIEW, record);
}

void GameController::HideBattleSceneLoading() { HidePanel(ViewConst::BATTLE_SCENE_LOADING_VIEW); }

}  // namespace Kestrune
