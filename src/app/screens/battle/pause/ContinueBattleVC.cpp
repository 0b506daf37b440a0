/*
 * Puts the question about an unfinished battle and carries out the answer: resume it through
 * GameController, or clear the battling stage in the user data.
 */
#include "app/screens/battle/pause/ContinueBattleVC.hpp"

#include "app/hub/GameController.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/framework/UIFrame.hpp"

namespace Kestrune::UI {

COMPONENT(ContinueBattleVC, WindowController)

SCREEN_BINDER(ContinueBattleProperties& props) {
    props.ContinueBattle = {&GameController::Instance(), &GameController::ContinueUnfinishedBattle};
    props.DropBattle = [] { GameController::userDataProxy().ClearBattlingStage(true); };
}

void ContinueBattleVC::AddListeners() {
    m_ConfirmBtn->onClick.AddListener(this, &ContinueBattleVC::OnConfirmBtnClick);
    m_CancelBtn->onClick.AddListener(this, &ContinueBattleVC::OnCancelBtnClick);
}

// Both answers come through here. The window is closed before the callback runs, so the question
// is dismissed by the time the battle resumes or is dropped.
void ContinueBattleVC::CloseAnd(Callback<> next) {
    UIFrame::Main()->CloseWindow(ScreenId());
    next();
}

}  // namespace Kestrune::UI
