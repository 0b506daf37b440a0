// The events: the endless battle and the day's special flights, a panel each.
#pragma once
#include "app/screens/hub/activities/ActivityDiffLevelDropdown.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

class ActivityVC : public AWindowController<ActivityViewProperties> {
    void OnPropertiesSet() override;
    void WhileHiding() override;
    void UpdateItemsDisplay();
    void OnItemDataChanged(ItemChangeFlag) { UpdateItemsDisplay(); }  // energy for an entry may have come
    void OnActivityCDUpdate(int32_t now);
    void OnDiffLevelBtnClick(ActivityItemView& panel);

    Ref<ActivityDiffLevelDropdown> m_DiffLevelDropdown;
    FIELDS_OF(AWindowController, m_DiffLevelDropdown)
};

}  // namespace Kestrune
