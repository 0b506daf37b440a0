// A piece of equipment in the gear tab's list: an arrow says that it can be upgraded now.
#pragma once
#include "ui/items/EquipCompItemView.hpp"

namespace Kestrune::UI {

class EquipCompItem : public EquipCompItemView {
protected:
    void UpdateUpdDisplay(const EquipData::CompEntity& entity) override;
};

}  // namespace Kestrune::UI
