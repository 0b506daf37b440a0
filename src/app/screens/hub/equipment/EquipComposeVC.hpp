// The merge: three pieces of one kind and rating become one of the next. The list shows first what can be merged; a touch puts
// a piece into the next free place, and the result keeps the level of the piece in the first place. Two sources:
//   EquipComposeVC.cpp        choosing      EquipComposeVC.Result.cpp  what came out
#pragma once
#include <array>

#include "app/screens/hub/equipment/EquipComposeProperties.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/core/Find.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/items/PlaceItemView.hpp"
#include "ui/list/UIListView.hpp"
#include "ui/widgets/CountingNumber.hpp"

namespace Kestrune {

class EquipComposeVC : public AWindowController<EquipComposeProperties> {
public:
    using Piece = std::shared_ptr<EquipData::CompEntity>;

    Button* BackButton() const override { return composed ? nullptr : m_MergeAnimationPop->activeSelf() ? m_CloseMergeAnimationPopBtn.get() : m_BackButton.get(); }

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    IUserDataProxy& Player() const { return *Properties().userData; }

    // --- Choosing
    void UpdateListDisplay();
    void PutGroupsFirst(EquipData::CompEntities& pieces);
    void OnEquipEntityClick(ListItem& item) { Toggle(item.CustomObjectAs<Piece>()); }
    void Toggle(const Piece& piece);
    void OnPlaceButtonClick(size_t place);
    void OnComposeBtnClick();
    void QuickPutinBtnClick();
    void UpdateChoice();
    void UpdateItemViewsSelectionAndLocked();
    bool IsFull() const { return !Contains(uncompseEntities, nullptr); }

    // --- The result
    void OnEquipComposed(const EquipData::ComposeData& data);
    void SetNewEquipInfo(const EquipData::ComposeData& data);
    void SetReturnedItems(const std::vector<ItemBundle>& items);
    void MergeAnimationDone();  // sent by the clip at its end
    void OnCloseMergeAnimationPopBtnClick() { m_MergeAnimationPop->SetActive(composed); }

    std::vector<PlaceItemView> m_UncomposePlaceViews;
    Ref<UIListView> m_EquipListView;
    Ref<Button> m_BackButton, m_ComposeBtn, m_QuickPutinBtn;
    std::shared_ptr<Material> m_GrayMat;

    Ref<SceneObject> m_EmptyText, m_MergeAnimationPop, m_BackModuleBox;
    Ref<Animation> m_MergeAnimation;
    Ref<Button> m_CloseMergeAnimationPopBtn;
    std::vector<PlaceItemView> m_UncomposePlacePopViews;
    PlaceItemView m_ComposedPlaceView;
    Ref<TextLocalization> m_EquipNameText;
    Ref<Text> m_OldLvText, m_NewLvText, m_ParamNameText, m_OldParamText, m_BackStarText, m_BackModuleText;
    Ref<CountingNumber> m_NewParamText;
    Ref<Image> m_BackModuleImg;
    FIELDS_OF(AWindowController, m_UncomposePlaceViews, m_EquipListView, m_BackButton, m_ComposeBtn, m_QuickPutinBtn, m_GrayMat, m_EmptyText, m_MergeAnimationPop,
              m_BackModuleBox, m_MergeAnimation, m_CloseMergeAnimationPopBtn, m_UncomposePlacePopViews, m_ComposedPlaceView, m_EquipNameText, m_OldLvText, m_NewLvText,
              m_ParamNameText, m_OldParamText, m_BackStarText, m_BackModuleText, m_NewParamText, m_BackModuleImg)
    MESSAGES(MergeAnimationDone)

    std::array<Piece, 3> uncompseEntities;  // null: a free place
    EquipData::CompEntities nextThree_;     // what quick fill takes; empty if nothing can be merged
    bool composed = false;                  // a result is being shown, and takes no touch yet
};

}  // namespace Kestrune
