// One gem: what it brings, and the button that sets it into its group or takes it out.
#pragma once
#include "app/screens/hub/gems/GemDetailProperties.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/items/GemSlot.hpp"

namespace Kestrune {

class GemDetailVC : public AWindowController<GemDetailProperties> {
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnEmbedBtnClick();
    void OnMergeBtnClick();

    Ref<GemSlot> gemItem;
    Ref<TextLocalization> gemNameText, ratingText, powerText, descText, attrText, embedBtnText;
    Ref<Button> embedBtn, mergeBtn;
    FIELDS_OF(AWindowController, gemItem, gemNameText, ratingText, powerText, descText, attrText, embedBtnText, embedBtn, mergeBtn)
};

}  // namespace Kestrune
