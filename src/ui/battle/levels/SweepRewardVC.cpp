/*
 * Shows what the current battle data holds as rewards, and how many entries the activity has left.
 * Confirm closes the window; continue closes it too and then asks for the same activity again. The
 * rewards come from the stage controller and not from the properties, which give only the
 * activity's id.
 */
#include "ui/battle/levels/SweepRewardVC.hpp"

#include "app/hub/ActivityController.hpp"
#include "app/hub/GameController.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/screens/SampleRecord.hpp"
#include "ui/framework/screens/UIFrame.hpp"
#include "ui/framework/widgets/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(SweepRewardVC, WindowController)

static const SampleRecord<SweepRewardProperties> sample([](SweepRewardProperties& record) { record.activityId = 1; });

void SweepRewardVC::AddListeners() {
    confirmBtn->onClick.AddListener(this, &SweepRewardVC::OnClickConfirmBtn);
    continueBtn->onClick.AddListener(this, &SweepRewardVC::OnClickContinueBtn);
}

// Purchased entries don't use up the free limit: with a limit of 3, 4 entries made and 2
// purchased, 3 - (4 - 2) = 1 is left. Without a record the whole limit is left, and an unknown
// activity gives 0.
static int32_t EntriesLeft(int32_t activityId) {
    const auto* activity = DataManager::Instance().activityConfig->GetActivityDef(activityId);
    if (!activity) return 0;
    const auto record = GameController::userDataProxy().GetActivityRecord(activityId);
    return activity->countFreeLimit - (record ? record->enterCount - record->purchasedCount : 0);
}

void SweepRewardVC::OnPropertiesSet() {
    ShowRewards();
    // Worked out when the properties are set, not followed afterwards.
    remainCountText->text = TextLocalization::FormatLocalization("activity_remain_count", EntriesLeft(Properties().activityId));
}

void SweepRewardVC::ShowRewards() {
    // Static, so the list is put together once, at the first call, and kept for later windows.
    static const std::vector<ItemType> shown = ItemUtil::MaterialsAndKeys({ItemType::Star, ItemType::Diamond});
    const Data::BattleData& battle = StageController::Instance()->battleData;
    UIUtil::DisplayModulesEquips(*itemRoot, itemCellTemplate->object(), &battle.ItemEquipData(), &battle.ItemData(), &battle.ItemGemData(), shown);
}

void SweepRewardVC::OnClickConfirmBtn() { UIFrame::Main()->CloseWindow(ScreenId()); }

void SweepRewardVC::OnClickContinueBtn() {
    // The window goes first, before the activity is entered again.
    OnClickConfirmBtn();
    ActivityController::Instance().HandleActivityEnterButtonClick(Properties().activityId, true);
}

}  // namespace Kestrune::UI
