// The gear tab: the fighter with what it carries, all pieces that aren't in use, and the materials. A touch on a piece opens
// EquipDetailVC, where it is put on, taken off and upgraded. Everything scrolls as one. Two sources:
//   EquipCompVC.cpp         the lists, and what opens from here
//   EquipCompVC.Places.cpp  the places on the fighter, the choice of a side, the tutorial
#pragma once
#include "app/screens/hub/equipment/EquipCompProperties.hpp"
#include "engine/ui/LayoutGroup.hpp"
#include "engine/ui/ScrollRect.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/items/PlaceItemView.hpp"
#include "ui/list/UIListView.hpp"

namespace Kestrune {

class EquipCompVC : public AWindowController<EquipCompProperties> {
public:
    using CompEntity = EquipData::CompEntity;

    void OnDisable() override;
    void OnRectChanged() override { hasNewSize = true; }  // a phone was unfolded, or the window pulled larger
    void LateUpdate() override;

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;
    IUserDataProxy& Player() const { return *Properties().userData; }

    // --- The lists
    void SortByType();
    void ShowModules();
    void FitContent();
    float FitPart(UIListView& list, LayoutElement* header, LayoutElement& place) const;
    void OnMainScrollRectChanged(Vector2);
    void UpdateListItemUpgradeable();
    void UpdateFlags();
    void OnViewBadgeStageChanged(ViewBadgeFlag flag);
    void OnSortBtnClick();
    void OnComposeBtnClick() { Properties().composeBtnAction(); }
    void OnEquipEntityClick(ListItem& item);
    void OnModuleItemClick(ListItem& item);
    void OpenCompDetailWindow(const std::shared_ptr<CompEntity>& piece);

    // --- The places
    void UpdatePlacesDisplay();
    void UpdateSummary();
    void OnPlaceButtonClick(EquipData::PlaceId place);
    Routine OpenPlace(EquipData::PlaceId place);
    void WaitForChangeEquip(const std::shared_ptr<CompEntity>& piece);  // until the player has chosen a side
    void OnChosePlaceBtnClick(EquipData::PlaceId place);
    void EndChoice() { WaitForChangeEquip(nullptr); }
    void ScrollToTop() { m_MainScrollRect->SetVerticalNormalizedPosition(1); }
    Routine CheckGuide();
    void PutGuidePieceFirst();
    const RectTransform* GuideTarget() const;

    Ref<QuadGraphic> m_FighterGraphic;
    Ref<Text> m_AtkText, m_HpText;
    std::vector<PlaceItemView> placeItemViews;
    std::vector<PlaceItemView> chosePlaceViews;  // the same pieces, lit up while the player chooses a side
    Ref<SceneObject> m_WaitChosePanel, m_EmptyText;
    Ref<Button> m_CancelWaitChoseBtn, m_ButtonBarBtn;

    Ref<UIListView> m_EquipListView, m_ModuleListView;
    Ref<Button> m_SortBtn, m_ComposeBtn, m_GemViewBtn;
    Ref<TextLocalization> m_SortText, m_MyCollectText;
    Ref<Graphic> m_ComposeFlag, m_GemFlag;
    Ref<ScrollRect> m_MainScrollRect;
    std::vector<Ref<LayoutElement>> m_LayoutElements;  // from above: fighter, buttons, a list's header, the list, the other's header
    Ref<LayoutElement> m_EquipLayoutElement, m_ModuleLayoutElement;
    FIELDS_OF(AWindowController, m_FighterGraphic, m_AtkText, m_HpText, placeItemViews, chosePlaceViews, m_WaitChosePanel, m_EmptyText, m_CancelWaitChoseBtn,
              m_ButtonBarBtn, m_EquipListView, m_ModuleListView, m_SortBtn, m_ComposeBtn, m_GemViewBtn, m_SortText, m_MyCollectText, m_ComposeFlag, m_GemFlag,
              m_MainScrollRect, m_LayoutElements, m_EquipLayoutElement, m_ModuleLayoutElement)

    EquipSortType curSortType = EquipSortType::Place;
    bool hasNewSize = false;
    std::shared_ptr<CompEntity> curChoseEquip;  // the piece that waits for the choice of a side
    RoutineRef openUpgRoutine;
};

}  // namespace Kestrune
