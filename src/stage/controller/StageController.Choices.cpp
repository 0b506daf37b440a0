// What the screens call when the player has decided. A screen may call too late, or twice: then nothing happens.
#include "stage/controller/StageController.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/OtherConfig.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune {

// Takes the player's decisions into the running stage. Each answer to a choice or a revival first
// passes Awaits, which accepts it only while the stage is in that state and the state isn't yet
// finished. The answer then changes battleData or the fighter and marks the state finished;
// UpdateState makes the actual transition later. That is why a repeated call finds the state
// finished and is dropped. Skills are different: they depend on a battling state and finish
// nothing.
bool StageController::Awaits(StageState state) const {
    if (currState == state && !IsStateFinished(state)) return true;
    Log::Info(Format("the stage doesn't wait for that: it is {0}, not {1}", NameOf(currState), NameOf(state)));
    return false;
}

void StageController::HandleEnterBattleAction() {
    if (!Awaits(StageState::Ready)) return;
    vpController->CalcPlayerOffset();
    MarkStateFinished(StageState::Ready);
}

// --- Cards and equipment -------------------------------------------------------------------------------------

// A card that was picked up, or that a supply ship brings, doesn't replace the card of a new level.
void StageController::TakeCard(int32_t cardId, const BattleSkillDef* skillDef, bool saveBattlingData) {
    const bool isLevelsCard = rewardSource == RewardSource::Normal || rewardSource == RewardSource::BattleReady;
    // Takes the flag down while the card is used and remembers that it was up. For a level's own
    // card the exchange isn't evaluated, so the flag stays up until LeaveWaitSkillSelect clears
    // it.
    const bool isLevelsCardDue = !isLevelsCard && std::exchange(battleData.IsWaveLevelUp, false);
    battleData.UseBattleSkill(cardId, skillDef, false, saveBattlingData);
    if (!isLevelsCardDue) return;
    battleData.IsWaveLevelUp = true;
    // A save made while the card was used would hold the lowered flag, and a resumed battle would
    // lose the choice that is still due. This one stores it raised.
    if (saveBattlingData) battleData.SaveBattlingData(false);
}

bool StageController::FinishSkillReward(int32_t cardId, const BattleSkillDef* skillDef) {
    // isDoubleOffered also blocks a second first card while the double offer is open, as the state
    // isn't finished until that is answered.
    if (!Awaits(StageState::WaitSkillSelect) || isDoubleOffered || !skillDef) return false;
    TakeCard(cardId, skillDef, true);
    ++battleData.showDoubleBtnCount;
    playerReward.Invoke(currStageId(), skillDef->id);
    screens->HideChoiceView();
    // A surprise card counts but brings no offer itself. The count returns to 0 only when a double
    // card is taken, so after a skipped offer the next card that isn't a surprise brings another.
    if (rewardSource != RewardSource::Surprise && battleData.showDoubleBtnCount >= GameConst::SHOW_DOUBLE_REWARD_BTN_COUNT) {
        int32_t doubleCardId = -1;
        const BattleSkillDef* doubleSkillDef = nullptr;
        battleData.SelectBattleSkill(skillDef->kindId, doubleCardId, doubleSkillDef);
        // Both values start out invalid, so if no second card is found the choice simply ends
        // here.
        isDoubleOffered = doubleCardId >= 0 && doubleSkillDef;
        if (isDoubleOffered) screens->ShowBattleSkillDoubleView(doubleCardId, doubleSkillDef);
    }
    if (!isDoubleOffered) MarkStateFinished(StageState::WaitSkillSelect);
    // True tells the caller that a second choice is open and the stage still waits.
    return isDoubleOffered;
}

void StageController::FinishDoubleSkillReward(int32_t cardId, const BattleSkillDef* skillDef) {
    if (!Awaits(StageState::WaitSkillSelect) || !isDoubleOffered) return;
    TakeCard(cardId, skillDef, true);
    battleData.showDoubleBtnCount = 0;
    playerReward.Invoke(currStageId(), skillDef->id);
    // Closes the view and finishes the state. It checks isDoubleOffered itself, so the flag must
    // still be set here.
    SkipDoubleSkillReward();
}

void StageController::SkipDoubleSkillReward() {
    if (!Awaits(StageState::WaitSkillSelect) || !isDoubleOffered) return;
    screens->HideChoiceView();
    MarkStateFinished(StageState::WaitSkillSelect);
}

void StageController::FinishMultiSkillReward(const BattleSkills& skills, const std::string& closeViewName) {
    if (!Awaits(StageState::WaitSkillSelect)) return;
    for (const auto& [cardId, skill] : skills) {
        // No card is saved on its own; one save after the loop covers them all.
        TakeCard(cardId, skill, false);
        playerReward.Invoke(currStageId(), skill->id);
    }
    battleData.SaveBattlingData(false);
    screens->HideChoiceView(closeViewName);
    MarkStateFinished(StageState::WaitSkillSelect);
}

void StageController::FinishEquipReward(const std::shared_ptr<CompEntity>& compEntity) {
    if (!Awaits(StageState::WaitSkillSelect)) return;
    screens->HideChoiceView();
    // Null means that the player took no piece; the choice ends all the same.
    if (compEntity) battleData.UseEquipEntity(compEntity, true);
    MarkStateFinished(StageState::WaitSkillSelect);
}

void StageController::FinishBattleShop() {
    if (Awaits(StageState::WaitSkillSelect)) MarkStateFinished(StageState::WaitSkillSelect);
}

// --- Another life, or the end -----------------------------------------------------------------------------------

bool StageController::RevivalPlayer() {
    if (!Awaits(StageState::WaitRevival)) return false;
    player().Revival();
    MarkStateFinished(StageState::WaitRevival);
    battleData.SaveBattlingData(false);
    // Drops the result that ApplyWaitRevivalState kept in case the fighter wouldn't return.
    DataManager::Instance().userDataProxy().ForgetFallenFlight();
    AnalyticsProxy::TrackRevive(currStageId());
    return true;
}

bool StageController::DiamondRevivalPlayer() {
    // Checked before the price, so a second tap after a revival costs nothing.
    if (!Awaits(StageState::WaitRevival)) return false;
    IUserDataProxy& user = DataManager::Instance().userDataProxy();
    const int32_t cost = GameConst::REVIVAL_COST_DIAMOND;
    if (user.DiamondCount() < cost) {
        screens->ShowTipsText("diamond_not_enough");
        return false;
    }
    user.ConsumeDiamondInBattle(cost);
    AnalyticsProxy::TrackDiamondCost(GameConst::DiamondCostPoint::DiamondRevivalPlayer, cost);
    return RevivalPlayer();
}

bool StageController::SetStageFailed() {
    // Leaves a decided stage alone, so giving up late can't undo a victory. Failed isn't entered
    // here; the fighter is only set to Destroying.
    if (!playerInited || currState == StageState::Victory || currState == StageState::Failed) return false;
    if (isPause) SetPause(false);
    player().SetState(BattleUnit::BattleUnitState::Destroying);
    return true;
}

// --- Skills --------------------------------------------------------------------------------------------------------

void StageController::ReleaseUltimateSkill(const std::shared_ptr<UltimateSkillData>& skillData) {
    constexpr int32_t cost = 100;
    // With 99 points nothing happens. A skill still being released blocks the next one, so a
    // double tap pays once.
    if (!IsBattlingState() || !skillData || skillData->powerPoint < cost || player().isUltimateSkillReleasing) return;
    vpController->ResetTimeScale();
    vpController->SetIsSlow(false);
    if (skillData->def->id == UltimateSkillId::MegaBomb) {
        bulletM->ClearBullets(player().transform().position(), 1.3f);
        vpController->CameraShake(3, CameraShakeLevel::Light);
    }
    battleData.ConsumeUltimateSkillPowerPoint(cost);
    const SoundTemplate* sound = DataManager::Instance().otherConfig->GetSoundTemplate(skillData->def->skillAudioId);
    // Without a row in the sound table the path is emptied, so none is left over from before.
    skillData->soundClipPath = sound ? sound->res : std::string();
    player().ReleaseUltimateSkill(skillData);
}

void StageController::ReleaseActiveSkill(const std::shared_ptr<ActiveSkillData>& skillData) {
    // Outside a battling state the request is dropped without a message.
    if (IsBattlingState()) player().ReleaseActiveSkill(skillData);
}

}  // namespace Kestrune
