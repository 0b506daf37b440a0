/*
 * Leads from the start button into the selected stage. The binder fills the properties with
 * tables, user data and callbacks into the controllers, and the click handler works through these
 * alone. It looks up the stage, checks the energy, and only then selects the stage and enters the
 * battle.
 */
#include "ui/battle/levels/LevelSelectVC.hpp"

#include "app/hub/GameController.hpp"
#include "app/hub/ProductController.hpp"
#include "config/tables/StageConfig.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/screens/ScreenBinder.hpp"

namespace Kestrune {

COMPONENT(LevelSelectVC, WindowController)

static const ScreenBinder<LevelSelectProperties> binder([](LevelSelectProperties& props) {
    GameController& hub = GameController::Instance();
    const DataManager& data = DataManager::Instance();
    props.userData = &data.userDataProxy();
    // Plain pointers: the data manager keeps owning the tables, so they must outlive the
    // properties.
    props.stageConfig = data.stageConfig.get();
    props.openChestConfig = data.openChestConfig.get();
    props.SelectedStage = {StageController::Instance(), &StageController::SelectStage};
    props.EnterBattle = {&hub, &GameController::EnterBattle};
    props.EnergyNotEnough = {&hub, &GameController::HandleEnergyPlusBtnClick};
    props.onViewBadgeStateChaged = &hub.onViewBadgeStageChanged;
    props.onLuckyLotteryCDUpdate = &ProductController::Instance().onLuckyLotteryCDUpdate;
});

void LevelSelectVC::AddListeners() { stageStartBtn->onClick.AddListener(this, &LevelSelectVC::OnStartBtnClick); }

void LevelSelectVC::OnStartBtnClick() {
    const LevelSelectProperties& props = Properties();
    const StageData::Template* stage = props.stageConfig->stageDic.Find(props.userData->SelectedStageID());
    // An id that the table doesn't have makes the tap do nothing.
    if (!stage) return;
    // This only checks the energy and takes none.
    if (!props.userData->CheckItem(ItemType::Energy, stage->runConsume.itemCount)) return props.EnergyNotEnough();
    // The stage is passed on before the battle is entered, as EnterBattle gets no stage of its
    // own.
    props.SelectedStage(stage);
    props.EnterBattle();
}

}  // namespace Kestrune
