/*
 * Wires the poster's one button, which closes the window and then has the hub open the daily
 * missions.
 */
#include "app/screens/hub/fighters/FighterPosterVC.hpp"

#include "app/hub/GameController.hpp"

namespace Kestrune {

COMPONENT(FighterPosterVC, WindowController)

void FighterPosterVC::AddListeners() { jumpBtn->onClick.AddListener(this, &FighterPosterVC::OnClickGotoBtn); }

void FighterPosterVC::OnClickGotoBtn() {
    UI_Close();
    GameController::Instance().OpenDailyMissionView();
}

}  // namespace Kestrune
