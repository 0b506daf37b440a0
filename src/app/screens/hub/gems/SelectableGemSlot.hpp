// A gem to choose for a merge.
#pragma once
#include "ui/items/GemSlot.hpp"

namespace Kestrune::UI {

class SelectableGemSlot : public GemSlot {
public:
    MEMBER_ENUM(SlotState, Normal, Selected, Locked)

    void Refresh(std::shared_ptr<GemData::GemEntity> gem, bool canClick) override;
    // Call this after Refresh() when a cell gets another gem, because Refresh() applies the
    // previous gem's state again.
    void SetState(SlotState next);
    SlotState State() const { return state; }

private:
    // Survives Refresh(), so a reused cell keeps it until told otherwise.
    SlotState state = SlotState::Normal;
    Ref<Image> lockImage, checkImage, maskImage;
    FIELDS_OF(GemSlot, lockImage, checkImage, maskImage)
};

}  // namespace Kestrune::UI
