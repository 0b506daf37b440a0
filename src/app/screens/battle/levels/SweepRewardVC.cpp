/*
 * Shows what the battle data holds after a sweep, and beside it what another entry into the same
 * activity would cost. The rewards are drawn when the properties are set, while the offer is drawn
 * again whenever the player's activity infos change. Both buttons close the window; the continue
 * button then hands the activity id to ActivityController.
 */
#include "app/screens/battle/levels/SweepRewardVC.hpp"

#include "app/hub/ActivityController.hpp"
#include "app/hub/GameController.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/items/PriceText.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(SweepRewardVC, WindowController)

SAMPLE_RECORD(SweepRewardProperties& record) { record.activityId = 1; }

void SweepRewardVC::AddListeners() {
    confirmBtn->onClick.AddListener(this, &SweepRewardVC::OnClickConfirmBtn);
    continueBtn->onClick.AddListener(this, &SweepRewardVC::OnClickContinueBtn);
}

void SweepRewardVC::OnPropertiesSet() {
    Listen(&GameController::userDataProxy().onActivityInfosChanged, &SweepRewardVC::ShowOffer);
    ShowRewards();
    ShowOffer();
}

// Also called when the day's entries change, since a new day may begin while the window is open.
void SweepRewardVC::ShowOffer() {
    const auto* activity = DataManager::Instance().activityConfig->GetActivityDef(Properties().activityId);
    const IUserDataProxy& player = GameController::userDataProxy();
    // An id without an activity definition counts as no entries left, so the window shows the
    // purchase text instead of a cost.
    const int32_t left = activity ? player.EntriesLeft(*activity) : 0;
    remainCountText->text = TextLocalization::FormatLocalization("activity_remain_count", left);
    // The parent is switched, so that whatever stands beside the cost goes with it. Of the two
    // blocks one shows at a time: 2 entries left show the cost, 0 show the purchase text.
    costText->object().parent()->SetActive(left > 0);
    purchaseCountText->object().SetActive(left <= 0);
    // The counts above are already right at this point. Only the price is skipped, since the first
    // entry of an empty list must not be read.
    if (!activity || activity->enterConsume.empty()) return;
    costText->text = TextLocalization::FormatLocalization("energy_consume", activity->enterConsume[0].itemCount);
    PriceText::Mark(*costText, player.CanPayEntry(*activity));
}

void SweepRewardVC::ShowRewards() {
    // Built on the first call and kept for later windows.
    static const std::vector<ItemType> shown = ItemUtil::MaterialsAndKeys({ItemType::Star, ItemType::Diamond});
    const Data::BattleData& battle = StageController::Instance()->battleData;
    UIUtil::DisplayModulesEquips(*itemRoot, itemCellTemplate->object(), &battle.ItemEquipData(), &battle.ItemData(), &battle.ItemGemData(), shown);
}

void SweepRewardVC::OnClickConfirmBtn() { UIFrame::Main()->CloseWindow(ScreenId()); }

void SweepRewardVC::OnClickContinueBtn() {
    // The close is asked for first, and the activity id is read from the properties after it, so
    // the properties must outlive that call.
    OnClickConfirmBtn();
    ActivityController::Instance().HandleActivityEnterButtonClick(Properties().activityId, true);
}

}  // namespace Kestrune::UI
