/*
 * Connects the event panels with the player's data, the config tables and the activity controller.
 * The binder gathers these into the properties, then OnPropertiesSet subscribes to changes and
 * draws the panels once. Changes of progress, items or language redraw the panels in full, while
 * the countdown event renews only their times.
 */
#include "app/screens/hub/activities/ActivityVC.hpp"

#include "app/hub/ActivityController.hpp"
#include "app/hub/GameController.hpp"
#include "foundation/framework/EventCenter.hpp"
#include "ui/framework/ScreenBinder.hpp"

namespace Kestrune {

COMPONENT(ActivityVC, WindowController)

SCREEN_BINDER(ActivityViewProperties& props) {
    GameController& hub = GameController::Instance();
    ActivityController& activities = ActivityController::Instance();
    const DataManager& data = DataManager::Instance();
    props.userData = &data.userDataProxy();
    props.activityConfig = data.activityConfig.get();
    props.stageConfig = data.stageConfig.get();
    props.onActivityCDUpdate = &activities.onActivityCDUpdate;
    props.enterButtonClickAction = {&activities, &ActivityController::HandleActivityEnterButtonClick};
    props.rewardPreviewButtonClickAction = {&activities, &ActivityController::HandleActivityRewardPreviewButtonClick};
    props.changeNavigationBarState = {&hub, &GameController::ChangeNavigationBarState};
}

void ActivityVC::OnPropertiesSet() {
    Listen(&Properties().userData->onActivityInfosChanged, &ActivityVC::UpdateItemsDisplay);
    Listen(&Properties().userData->onItemDataChanged, &ActivityVC::OnItemDataChanged);
    Listen(Properties().onActivityCDUpdate, &ActivityVC::OnActivityCDUpdate);
    Listen(&EventCenter::OnChangeLanguage, &ActivityVC::UpdateItemsDisplay);
    // The top strip stays and the tabs go while this screen is shown; WhileHiding brings both
    // back.
    Properties().changeNavigationBarState(true, false);
    UpdateItemsDisplay();
}

void ActivityVC::WhileHiding() {
    // The list's blocker is an object of its own that Close destroys, so leaving with the list
    // open mustn't skip this.
    m_DiffLevelDropdown->Close();
    Properties().changeNavigationBarState(true, true);
}

void ActivityVC::UpdateItemsDisplay() {
    for (ActivityItemView* panel : object().AllBelow<ActivityItemView>()) {
        // Assigned, not added, so repeated redraws don't pile up calls.
        panel->onDiffLevelBtnClick = {this, &ActivityVC::OnDiffLevelBtnClick};
        panel->Show(SharedProperties());
    }
}

// The argument isn't needed, as the panels work out their times from the clock themselves.
void ActivityVC::OnActivityCDUpdate(int32_t) {
    for (ActivityItemView* panel : object().AllBelow<ActivityItemView>()) panel->UpdateTimeDisplay();
}

void ActivityVC::OnDiffLevelBtnClick(ActivityItemView& panel) { m_DiffLevelDropdown->Open(panel, *Properties().userData, {this, &ActivityVC::UpdateItemsDisplay}); }

}  // namespace Kestrune
