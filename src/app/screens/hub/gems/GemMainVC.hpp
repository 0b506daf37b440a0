// The overview of all gems: each group with its two gems, and what all gems add up to. Opens from the gear tab.
#pragma once
#include "app/hub/CombatPowerController.hpp"
#include "app/screens/hub/gems/GemGroupCell.hpp"
#include "app/screens/hub/gems/GemMainProperties.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

class GemMainVC : public AWindowController<GemMainProperties>, public ICombatPowerView {
public:
    void UpdateCombatPowerDisplay() override;

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnBackBtnClick();
    void UpdateGroups();
    void CheckRedDot();
    void OnViewBadgeStateChanged(ViewBadgeFlag flag);

    Ref<Text> totalPowerText, totalAttrText;
    Ref<Button> backBtn, mergeBtn;
    std::vector<Ref<GemGroupCell>> gemGroupCells;  // in the order of the groups' table
    FIELDS_OF(AWindowController, totalPowerText, totalAttrText, backBtn, mergeBtn, gemGroupCells)
};

}  // namespace Kestrune
