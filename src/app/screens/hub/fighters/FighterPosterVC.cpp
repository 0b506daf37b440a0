#include "app/screens/hub/fighters/FighterPosterVC.hpp"

#include "app/hub/GameController.hpp"

namespace Kestrune {

COMPONENT(FighterPosterVC, WindowController)

bool FighterPosterVC::IsNewsFor(const IUserDataProxy& player) {
    constexpr int32_t presented = 4;  // the Manta, which the poster's picture shows
    return !player.GetFighterRecord(presented);
}

void FighterPosterVC::AddListeners() { jumpBtn->onClick.AddListener(this, &FighterPosterVC::OnClickGotoBtn); }

void FighterPosterVC::OnClickGotoBtn() {
    UI_Close();
    GameController::Instance().OpenDailyMissionView();
}

}  // namespace Kestrune
