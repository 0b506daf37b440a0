// Rewards that are shown, and pop-ups that wait until the right screen shows.
#include "app/hub/GameController.hpp"
#include "app/hub/PopScreenController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "app/screens/battle/levels/StageRewardProperties.hpp"
#include "app/screens/battle/levels/StageUnlockProperties.hpp"
#include "app/screens/battle/rewards/GetRewardProperties.hpp"
#include "app/screens/hub/fighters/FigterToPiecesVCProperties.hpp"
#include "app/screens/hub/talents/PlayerUpgradeProperties.hpp"

namespace Kestrune {

void GameController::ShowRewardWindow(const ItemBundles& itemBundles) {
    auto record = std::make_shared<GetRewardProperties>();
    record->itemBundles = itemBundles;
    OpenScreen(ViewConst::VIEW_GETREWARD, record);
}

void GameController::ShowRewardWindow(std::vector<ItemDropBundle> itemDropBundles) {
    ItemDropBundle fighter, pieces;
    // Runs before the list is moved into the record, because it works on the list itself. The two
    // bundles are read further down only if it returns true.
    const bool isConverted = userDataProxy().CheckAndTransferFighterToPieces(itemDropBundles, fighter, pieces);
    auto rewards = std::make_shared<GetRewardProperties>();
    rewards->itemDropBundles = std::move(itemDropBundles);
    // Without a conversion the rewards are shown at once. Otherwise the conversion comes first and
    // the rewards follow when it is closed.
    if (!isConverted) return OpenScreen(ViewConst::VIEW_GETREWARD, rewards);

    auto conversion = std::make_shared<FigterToPiecesVCProperties>();
    conversion->fighterItemVI = userDataProxy().GetItemViewInfo(fighter);
    conversion->pieceItemVI = userDataProxy().GetItemViewInfo(pieces);
    // The lambda holds its own share of the rewards record, which keeps it alive after this method
    // has returned and until the player closes the view.
    conversion->onClickCloseBtn = [rewards] { OpenScreen(ViewConst::VIEW_GETREWARD, rewards); };
    OpenScreen(ViewConst::VIEW_FIGHTER_TO_PIECES_VIEW, conversion);
}

// --- Pop-ups that wait ----------------------------------------------------------------------------------

namespace {

// The pop-up is bound to the trigger screen and may appear long after this call, so a record must
// not refer to anything that is gone by then.
void Queue(const std::string& screenId, std::shared_ptr<IScreenProperties> record, const std::string& trigger) {
    PopScreenController::Instance().ShowPopScreenFromQueue(screenId, std::move(record), trigger);
}

}  // namespace

void GameController::OpenSevenDaysLoginView(const std::string& triggerScreenId) {
    Queue(ViewConst::VIEW_SEVEN_DAYS_LOGIN, NewRecord(ViewConst::VIEW_SEVEN_DAYS_LOGIN), triggerScreenId);
}

// Queued without a record, unlike the other pop-ups here.
void GameController::ShowFighterPosterView() { Queue(ViewConst::VIEW_FIGHTER_POSTER_VIEW, nullptr, ViewConst::VIEW_LEVEL); }

void GameController::ShowStageUnlockView(const StageData::Template& next) {
    auto record = std::make_shared<StageUnlockProperties>();
    // Only the address is kept, so the template has to live at least until the queued pop-up is
    // closed. A temporary copy must not be passed in.
    record->st = &next;
    Queue(ViewConst::VIEW_STAGE_UNLOCK, std::move(record), ViewConst::VIEW_LEVEL);
}

void GameController::ShowPlayerUpgradeView(int32_t oldLv, int32_t newLv, const std::string& triggerScreenId) {
    Queue(ViewConst::VIEW_PLAYERUPGRADE, NewRecord<PlayerUpgradeProperties>([&](auto& record) {
              // The levels are written into the record, so the pop-up doesn't depend on the
              // player's level at the time it appears.
              record.oldPlayerLv = oldLv;
              record.newPlayerLv = newLv;
          }),
          triggerScreenId);
}

void GameController::ShowAchieveRewardView(const std::string& triggerScreenId, int32_t displayScene) {
    // 0 selects the ordinary stage reward screen and any other value the battle one. The value is
    // also stored in the record for the screen itself.
    Queue(displayScene ? ViewConst::BATTLE_STAGE_REWARD_VIEW : ViewConst::VIEW_STAGEREWARD,
          NewRecord<StageRewardProperties>([&](auto& record) { record.displayScene = displayScene; }), triggerScreenId);
}

void GameController::CreateRateView(const std::string& triggerScreenId) { Queue(ViewConst::VIEW_RATEME, NewRecord(ViewConst::VIEW_RATEME), triggerScreenId); }

void GameController::ShowActivityTipsView(const std::string& triggerScreenId) {
    // The caller chooses the trigger here, whereas the stage unlock and the fighter poster always
    // wait for the level screen.
    Queue(ViewConst::VIEW_ACTIVITY_TIPS_VIEW, NewRecord(ViewConst::VIEW_ACTIVITY_TIPS_VIEW), triggerScreenId);
}

}  // namespace Kestrune
