// Asks whether an interrupted battle goes on ("ContinueBattleView").
#pragma once
#include "app/screens/battle/pause/ContinueBattleProperties.hpp"
#include "engine/ui/Button.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune::UI {

// Each button picks a callback from the properties and hands it to CloseAnd, which does the rest
// for both.
class ContinueBattleVC : public AWindowController<ContinueBattleProperties> {
protected:
    void AddListeners() override;

private:
    void OnConfirmBtnClick() { CloseAnd(Properties().ContinueBattle); }
    void OnCancelBtnClick() { CloseAnd(Properties().DropBattle); }
    // Takes the callback by value, so the call after closing does not lean on the properties.
    void CloseAnd(Callback<> next);

    Ref<Button> m_ConfirmBtn, m_CancelBtn;
    FIELDS_OF(AWindowController, m_ConfirmBtn, m_CancelBtn)
};

}  // namespace Kestrune::UI
