// Offers a few pieces of equipment to take off with ("InfinityBattleRewardView").
#pragma once
#include "app/screens/battle/infinite/InfiniteBattleRewardPart.hpp"
#include "app/screens/battle/infinite/InfiniteBattleRewardProperties.hpp"
#include "ui/framework/APanelController.hpp"

namespace Kestrune::UI {

// The offer and the choice last for one showing: OnPropertiesSet replaces both.
class InfiniteBattleRewardVC : public APanelController<InfiniteBattleRewardProperties> {
protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    using Entity = InfiniteBattleRewardPart::Entity;

    // Needs eqiups filled first, and a ToggleGroup on equipCellContent for the cells to join.
    void InitEquipCells();
    void OnSelectedEquipCell(const Entity& entity);
    void OnClickSureBtn();

    Ref<InfiniteBattleRewardPart> equipCellTemplate;
    Ref<Button> sureBtn;
    Ref<Transform> equipCellContent;
    FIELDS_OF(APanelController, equipCellTemplate, sureBtn, equipCellContent)

    EquipData::CompEntities eqiups;
    // Shares ownership of the piece; null until a cell reports its selection.
    Entity selectedEquip;
};

}  // namespace Kestrune::UI
