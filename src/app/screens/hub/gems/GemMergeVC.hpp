// The merge: three gems of one kind and level become one of the next. Opens from all other gem screens.
#pragma once
#include "app/screens/hub/gems/GemMergeDonePanel.hpp"
#include "app/screens/hub/gems/GemMergeProperties.hpp"
#include "app/screens/hub/gems/SelectableGemSlot.hpp"
#include "engine/animation/Animation.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/list/GridView.hpp"

namespace Kestrune {

class GemMergeVC : public AWindowController<GemMergeProperties> {
public:
    using Gem = std::shared_ptr<GemData::GemEntity>;

    Button* BackButton() const override;

private:
    void AddListeners() override;
    void OnPropertiesSet() override;

    // --- Choosing
    void Refresh();
    void ShowGem(SceneObject& cell, int index);
    SelectableGemSlot::SlotState StateOf(const GemData::GemEntity& gem) const;
    void OnGemClick(GemSlot& slot);
    void OnQuickPutinBtnClick();
    void OnMergeBtnClick();
    bool IsFull() const { return selectedGems.size() == readyToMergeSlots.size(); }

    // --- The result
    void OnGemMergeEnd(const Gem& gem);
    void EndPresentation();
    void HideResult();

    std::vector<Ref<GemSlot>> readyToMergeSlots;
    Ref<Button> backBtn, mergeBtn, quickPutinBtn;
    Ref<GridView> gemGridView;
    Ref<Animation> gemMergeAnimation;
    Ref<SceneObject> beforeMergePanel, composePanel, emptyText;
    Ref<GemMergeDonePanel> gemMergeDonePanel;
    FIELDS_OF(AWindowController, readyToMergeSlots, backBtn, mergeBtn, quickPutinBtn, gemGridView, gemMergeAnimation, beforeMergePanel, composePanel, emptyText,
              gemMergeDonePanel)

    GemData::GemEntities canMergeGems;  // those in the grid
    GemData::GemEntities selectedGems;  // three at most, as they were chosen
    Gem tempOldGemEntity;               // a copy of the first gem, to compare the result with
};

}  // namespace Kestrune
