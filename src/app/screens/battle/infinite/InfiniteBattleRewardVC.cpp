/*
 * Asks the stage for pieces, makes a toggle cell for each and gives the chosen one back to the
 * stage. The binder ties both callbacks to the StageController; each setting of the properties
 * drops the old choice, draws a new offer and rebuilds the cells. A cell reports its selection to
 * the panel, which then shows the confirm button, and the click sends the selection on.
 */
#include "app/screens/battle/infinite/InfiniteBattleRewardVC.hpp"

#include "config/GameConst.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/ScreenBinder.hpp"

namespace Kestrune::UI {

COMPONENT(InfiniteBattleRewardPart, Component)
COMPONENT(InfiniteBattleRewardVC, PanelController)

SCREEN_BINDER(InfiniteBattleRewardProperties& props) {
    StageController* stage = StageController::Instance();
    props.confirmSelectEquip = {stage, &StageController::FinishEquipReward};
    props.getRandomEquips = [stage](EquipData::CompEntities& offered) { stage->battleData.SelectEntryEquipEntities(offered); };
}

void InfiniteBattleRewardVC::AddListeners() { sureBtn->onClick.AddListener(this, &InfiniteBattleRewardVC::OnClickSureBtn); }

void InfiniteBattleRewardVC::OnPropertiesSet() {
    selectedEquip = nullptr;
    eqiups.clear();
    Properties().getRandomEquips(eqiups);
    InitEquipCells();
    sureBtn->object().SetActive(eqiups.empty());  // with nothing to choose, the flight goes on as it is
}

void InfiniteBattleRewardVC::InitEquipCells() {
    // Counts down so that removing a child cannot shift the index of one still to come. Every
    // child goes, so the template must not lie in this container.
    for (size_t i = equipCellContent->object().childCount(); i-- > 0;) Destroy(&equipCellContent->object().child(i));
    for (const Entity& entity : eqiups)
        Clone(*equipCellTemplate, equipCellContent.get())
            .Init(entity, equipCellContent->object().Get<ToggleGroup>(), {this, &InfiniteBattleRewardVC::OnSelectedEquipCell});
}

void InfiniteBattleRewardVC::OnSelectedEquipCell(const Entity& entity) {
    selectedEquip = entity;
    sureBtn->object().SetActive(true);
}

void InfiniteBattleRewardVC::OnClickSureBtn() {
    // The equipment is null here only if nothing was offered, because otherwise the button stays
    // hidden until a cell is chosen.
    if (showing()) Properties().confirmSelectEquip(selectedEquip);
}

// --- A piece ------------------------------------------------------------------------------------------------------------------------

void InfiniteBattleRewardPart::Awake() {
    defNameColor = rewardName->color;
    Get<Toggle>()->onValueChanged.AddListener(this, &InfiniteBattleRewardPart::OnValueChanged);
}

void InfiniteBattleRewardPart::Init(Entity entity, ToggleGroup* group, Callback<const Entity&> selected) {
    equipData = std::move(entity);
    selectedCallback = std::move(selected);
    Get<Toggle>()->SetGroup(group);
    selectedEffect->SetActive(false);
    // Reads equipData, as the parameter has been moved from by now.
    rewardIcon->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_EQUIP_COMP, EquipExtension::GetIconRes(*equipData));
    rewardName->SetKey(EquipExtension::GetName(*equipData), true);
}

void InfiniteBattleRewardPart::OnValueChanged(bool on) {
    rewardName->color = on ? highlightNameColor : defNameColor;
    transform().SetLocalScale(on ? highlightScale : Vector3(1));
    selectedEffect->SetActive(on);
    // When the choice passes from one cell to another, the old one only loses its highlight and
    // the new one reports itself.
    if (on) selectedCallback(equipData);
}

}  // namespace Kestrune::UI
