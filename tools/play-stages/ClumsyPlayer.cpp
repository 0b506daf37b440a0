/*
 * Answers the stage's questions twice and throws calls at it at random moments, to see that it
 * copes with both. Update decides when something happens, and DoSomethingSilly what. A pause is
 * the one act that lasts beyond its call: pausedFrames carries it from frame to frame until Update
 * ends it.
 */
#include "ClumsyPlayer.hpp"

#include "Battle.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "engine/core/Random.hpp"

namespace PlayStages {

void ClumsyPlayer::ShowBattleSkillView(RewardSource source) {
    StageScene::ShowBattleSkillView(source);
    StageScene::ShowBattleSkillView(source);
}

void ClumsyPlayer::ShowBattleEquipView() {
    StageScene::ShowBattleEquipView();
    StageScene::ShowBattleEquipView();
}

void ClumsyPlayer::ShowBattleRevivalView() {
    Stage().RevivalPlayer();
    Stage().DiamondRevivalPlayer();
}

void ClumsyPlayer::Update() {
    // The counter is tested before it is lowered, so the pause is lifted once, in the update that
    // brings it to 0, and a count of 0 stays at rest.
    if (pausedFrames > 0 && --pausedFrames == 0) Stage().SetPause(false);
    // DoSomethingSilly uses the aircraft without a check of its own and relies on this one.
    if (Random::Range(0, 120) == 0 && Stage().GetPlayerAircraft()) DoSomethingSilly();
}

void ClumsyPlayer::DoSomethingSilly() {
    StageController& stage = Stage();
    switch (Random::Range(0, 9)) {
        case 0: pausedFrames = Random::Range(1, 60); return stage.SetPause(true);
        case 1: return stage.FinishBattleShop();
        case 2: return stage.SkipDoubleSkillReward();
        case 3: return void(stage.DiamondRevivalPlayer());
        case 4: return stage.HandleEnterBattleAction();
        case 5: return stage.ReleaseUltimateSkill(stage.battleData.ultimateSkillData);
        case 6:
            if (Random::Range(0, 5) == 0) stage.AcquireSkillRewardItem();
            return;
        case 7:
            if (Random::Range(0, 10) == 0 && stage.IsBattlingState()) stage.GetPlayerAircraft()->SetState(BattleUnit::BattleUnitState::PrepareDestroy);
            return;
        default: return stage.FinishMultiSkillReward({}, "");
    }
}

}  // namespace PlayStages
