// A piece in the gear tab's list: a red dot says that a place for it is free, an arrow that it can be upgraded now.
#pragma once
#include "ui/items/EquipCompItemView.hpp"

namespace Kestrune::UI {

class EquipCompItem : public EquipCompItemView {
protected:
    void UpdateUpdDisplay(const EquipData::CompEntity& entity) override;

    Ref<SceneObject> redDot;
    FIELDS_OF(EquipCompItemView, redDot)
};

}  // namespace Kestrune::UI
