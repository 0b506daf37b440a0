/*
 * Draws the choice state on top of a gem slot: a check when selected, a lock and a mask when
 * locked, which also blocks presses.
 */
#include "app/screens/hub/gems/SelectableGemSlot.hpp"

namespace Kestrune::UI {

COMPONENT(SelectableGemSlot, GemSlot)

void SelectableGemSlot::Refresh(std::shared_ptr<GemData::GemEntity> gem, bool canClick) {
    GemSlot::Refresh(std::move(gem), canClick);
    // Applies the kept state again after the base class has redrawn the slot.
    SetState(state);
}

void SelectableGemSlot::SetState(SlotState next) {
    state = next;
    checkImage->SetEnabled(state == SlotState::Selected);
    lockImage->SetEnabled(state == SlotState::Locked);
    maskImage->SetEnabled(state == SlotState::Locked);
    SetInteractable(state != SlotState::Locked);
}

}  // namespace Kestrune::UI
