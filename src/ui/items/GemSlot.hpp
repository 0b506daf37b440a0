// A gem in its socket, or the plus sign of an empty socket. The screen decides what a touch does.
#pragma once
#include "config/tables/GemData.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "playerdata/growth/GemGroup.hpp"

namespace Kestrune::UI {

class GemSlot : public Component {
public:
    Callback<GemSlot&> OnClickSlotBtnAction;
    std::shared_ptr<GemData::GemEntity> gemEntity;       // null: empty
    const GemData::GemSlotEntity* slotEntity = nullptr;  // the place in a group of gems that this socket shows, if any

    virtual void Refresh(std::shared_ptr<GemData::GemEntity> gem, bool canClick);
    void SetInteractable(bool canClick) { slotBtn->interactable = canClick; }
    void SetRedSpot(bool on);

    void Awake() override { slotBtn->onClick.AddListener(this, &GemSlot::OnClick); }

protected:
    void OnClick() { OnClickSlotBtnAction(*this); }

    Ref<Button> slotBtn;
    Ref<Image> gemIcon, starImage, plusImage, redSpot;
    Ref<Transform> starGroup;
    Ref<SceneObject> usedSign;  // on while the gem sits in a group
    FIELDS(slotBtn, gemIcon, starImage, plusImage, redSpot, starGroup, usedSign)
    OPTIONAL(plusImage, redSpot, usedSign)
};

}  // namespace Kestrune::UI
