// One group: its two gems, what they bring alone and together, and the gems that could sit there.
#pragma once
#include "app/screens/hub/gems/GemGroupProperties.hpp"
#include "engine/ui/ScrollRect.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/items/GemSlot.hpp"
#include "ui/list/GridView.hpp"

namespace Kestrune {

class GemGroupVC : public AWindowController<GemGroupProperties> {
    void AddListeners() override;
    void OnPropertiesSet() override;
    void ShowSlots();
    void ShowFittingGems();
    void ShowGem(SceneObject& cell, int index);
    void ShowAttributes();
    void OnChangeLanguage();
    void OnGemClick(GemSlot& slot);

    std::vector<Ref<GemSlot>> gemSlots;
    Ref<SceneObject> emptyText;
    Ref<Text> gemAttrText, gemGroupAttrText;
    Ref<TextLocalization> titleText;
    Ref<Button> mergeBtn;
    Ref<GridView> gemGridView;
    Ref<RectTransform> attrlayoutGroup;
    Ref<ScrollRect> attrListScrollRect;
    FIELDS_OF(AWindowController, gemSlots, emptyText, gemAttrText, gemGroupAttrText, titleText, mergeBtn, gemGridView, attrlayoutGroup, attrListScrollRect)

    GemData::GemEntities ownedGemEntities;  // those in the grid
};

}  // namespace Kestrune
