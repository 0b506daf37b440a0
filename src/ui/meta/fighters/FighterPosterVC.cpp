/*
 * Both buttons close the poster; the jump button then asks GameController for the daily missions,
 * after the poster has been told to close.
 */
#include "ui/meta/fighters/FighterPosterVC.hpp"

#include "app/hub/GameController.hpp"

namespace Kestrune {

COMPONENT(FighterPosterVC, WindowController)

void FighterPosterVC::AddListeners() {
    jumpBtn->onClick.AddListener(this, &FighterPosterVC::OnClickGotoBtn);
    closeBtn->onClick.AddListener(this, &FighterPosterVC::UI_Close);
}

void FighterPosterVC::OnClickGotoBtn() {
    UI_Close();
    GameController::Instance().OpenDailyMissionView();
}

}  // namespace Kestrune
