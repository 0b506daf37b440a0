/*
 * Shows a won fighter beside the pieces that it became, and hands control to the callback from the
 * properties once the player closes the window.
 */
#include "app/screens/hub/fighters/FigterToPiecesVC.hpp"

#include "app/hub/GameController.hpp"
#include "ui/framework/SampleRecord.hpp"

namespace Kestrune {

COMPONENT(FigterToPiecesVC, WindowController)

SAMPLE_RECORD(FigterToPiecesVCProperties& record) {
    std::vector<ItemDropBundle> won = {{.fighterId = 1}};
    ItemDropBundle fighter, pieces;
    GameController::userDataProxy().CheckAndTransferFighterToPieces(won, fighter, pieces);
    record.fighterItemVI = GameController::userDataProxy().GetItemViewInfo(fighter);
    record.pieceItemVI = GameController::userDataProxy().GetItemViewInfo(pieces);
}

void FigterToPiecesVC::OnPropertiesSet() {
    FighterRewardItem->Init(Properties().fighterItemVI);
    PiecesRewardItem->Init(Properties().pieceItemVI);
}

void FigterToPiecesVC::CloseWindow() {
    // Copied before UI_Close(), so the call below does not depend on what closing does to the
    // properties.
    const Callback<> showRewards = Properties().onClickCloseBtn;
    UI_Close();
    showRewards();
}

}  // namespace Kestrune
