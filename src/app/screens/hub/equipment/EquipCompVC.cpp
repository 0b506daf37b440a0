/*
 * Fills the gear tab with the pieces not in use and the training materials, and keeps both lists
 * in one common scroll area. OnPropertiesSet rebuilds everything from the user data; later badge
 * events only refresh the marks and flags. FitContent measures the filled lists and sets the
 * height of the content, and OnMainScrollRectChanged then places the visible part of the equipment
 * list at every scroll. Touches open the window of a piece or a material. The window of a piece
 * can hand its piece back through WaitForChangeEquip, which starts the choice of a side,
 * remembered in curChoseEquip.
 */
#include "app/screens/hub/equipment/EquipCompVC.hpp"

#include "app/hub/GameController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "app/screens/hub/equipment/EquipDetailProperties.hpp"
#include "app/screens/hub/equipment/ModuleDetailProperties.hpp"
#include "app/screens/hub/fighters/FighterDisplay.hpp"
#include "config/GameConst.hpp"
#include "playerdata/growth/GemModel.hpp"
#include "stage/controller/StageController.hpp"

namespace Kestrune {

COMPONENT(EquipCompVC, WindowController)

SCREEN_BINDER(EquipCompProperties& props) {
    GameController& hub = GameController::Instance();
    props.userData = &GameController::userDataProxy();
    props.composeBtnAction = {&hub, &GameController::HandleEquipComposeBtnClick};
    props.previewGenerator = hub.previewGenerator();
    props.Sort = {&hub, &GameController::SortEquipComp};
    props.onViewBadgeStateChanged = &hub.onViewBadgeStageChanged;
}

void EquipCompVC::AddListeners() {
    m_EquipListView->Init();
    m_ModuleListView->Init();
    m_EquipListView->onItemPointerClick.AddListener(this, &EquipCompVC::OnEquipEntityClick);
    m_ModuleListView->onItemPointerClick.AddListener(this, &EquipCompVC::OnModuleItemClick);
    m_MainScrollRect->onValueChanged.AddListener(this, &EquipCompVC::OnMainScrollRectChanged);
    m_SortBtn->onClick.AddListener(this, &EquipCompVC::OnSortBtnClick);
    m_ComposeBtn->onClick.AddListener(this, &EquipCompVC::OnComposeBtnClick);
    m_GemViewBtn->onClick.AddListener([] { GameController::Instance().ShowGemMainView(); });
    m_CancelWaitChoseBtn->onClick.AddListener(this, &EquipCompVC::EndChoice);
    m_ButtonBarBtn->onClick.AddListener(this, &EquipCompVC::EndChoice);
    for (const PlaceItemView& place : placeItemViews) {
        place.button->onClick.AddListener([this, id = place.id] { OnPlaceButtonClick(id); });
        // Not every place has this button, as the side is chosen only for some pieces.
        if (place.ChosePlaceBtn) place.ChosePlaceBtn->onClick.AddListener([this, id = place.id] { OnChosePlaceBtnClick(id); });
    }
}

// The order matters: the sort type is needed before the list is filled, and both lists must be
// filled before FitContent can measure them. WaitForChangeEquip restores the buttons to fit a
// choice that is open or over. CheckGuide comes last, since it may move a piece within the
// finished list.
void EquipCompVC::OnPropertiesSet() {
    Listen(Properties().onViewBadgeStateChanged, &EquipCompVC::OnViewBadgeStageChanged);
    curSortType = Player().LastChooseSortType();
    FighterDisplay::ShowModel(Properties().previewGenerator.get(), *m_FighterGraphic, Player().UsedFighterId());
    SortByType();
    ShowModules();
    FitContent();
    UpdatePlacesDisplay();
    UpdateFlags();
    WaitForChangeEquip(curChoseEquip);
    StartRoutine(CheckGuide());
}

void EquipCompVC::OnDisable() {
    if (Properties().previewGenerator) Properties().previewGenerator->Deactive();
    // A choice of side doesn't outlive the window; otherwise the next OnPropertiesSet would take
    // it up again.
    curChoseEquip = nullptr;
}

void EquipCompVC::WhileHiding() {
    // Takes away the hand only in the steps that belong to the equipment, so that a hint of
    // another step stays.
    if (const int32_t step = Player().GuideId(); step >= GameConst::GUIDE_5 && step <= GameConst::GUIDE_8) StageController::Instance()->HideGuide.Invoke();
}

// --- The lists -------------------------------------------------------------------------------------------------

void EquipCompVC::SortByType() {
    EquipData::CompEntities pieces;
    Player().GetUnusedEquipEntities(pieces);
    Properties().Sort(curSortType, pieces);
    m_SortText->SetKey(curSortType == EquipSortType::Quality ? "sort_by_level" : "sort_by_place", true);
    m_EquipListView->RemoveAllItems();
    for (const std::shared_ptr<CompEntity>& piece : pieces) {
        piece->upgradeable = Player().IsUpgradeable(*piece);
        // The pieces are shared objects, not copies, so marks set on them elsewhere would show up
        // in this list.
        piece->selected = piece->locked = false;
        m_EquipListView->AddItem("", piece);
    }
}

void EquipCompVC::ShowModules() {
    std::vector<ItemBundle> materials;
    Player().GetOwnedTrainingMaterial(materials);
    m_ModuleListView->RemoveAllItems();
    for (const ItemBundle& material : materials) m_ModuleListView->AddItem("", material);
}

// Returns the height of a list with its header. Both are hidden while the list is empty.
float EquipCompVC::FitPart(UIListView& list, LayoutElement* header, LayoutElement& place) const {
    const bool hasItems = list.ItemCount() > 0;
    header->object().SetActive(hasItems);
    place.object().SetActive(hasItems);
    place.minHeight = list.ContentSize().y;
    return hasItems ? header->minHeight + place.minHeight : 0;
}

// Sets the content's height to the parts above plus each list with its header. FitPart returns
// exactly 0 for an empty list, so the sum is 0 only when there is nothing to show, and then the
// empty text appears. The last call is needed because a new height changes what part of the list
// is visible.
void EquipCompVC::FitContent() {
    const float above = m_LayoutElements[0]->minHeight + m_LayoutElements[1]->minHeight;
    const float equipment = FitPart(*m_EquipListView, m_LayoutElements[2].get(), *m_EquipLayoutElement);
    const float modules = FitPart(*m_ModuleListView, m_LayoutElements[4].get(), *m_ModuleLayoutElement);
    m_EmptyText->SetActive(equipment + modules == 0);
    RectTransform& content = *m_MainScrollRect->content;
    content.SetSize({content.size().x, above + equipment + modules});
    OnMainScrollRectChanged(m_MainScrollRect->normalizedPosition());
}

// The list is only as high as its visible part, and scrolls inside: of hundreds of rows only a few exist.
void EquipCompVC::OnMainScrollRectChanged(Vector2 position) {
    const float before = m_LayoutElements[0]->minHeight + m_LayoutElements[1]->minHeight + m_LayoutElements[2]->minHeight;
    // Say 300 lie above the list, 1000 are hidden, the view is 800 high and the list 1500. At
    // position 1 top is 300, and the list gets the 500 that remain. At 0.5 top is 300 - 500 =
    // -200: 200 of the list have passed the upper edge, and it fills the whole 800. The clamp
    // keeps a position beyond either end from moving the list too far.
    const float top = before - Clamp01(1 - position.y) * m_MainScrollRect->hiddenSize().y;  // below the upper edge
    const float passed = std::max(0.0f, -top), whole = m_EquipListView->ContentSize().y;
    // Never higher than what is left of the list, and 0 once all of it has passed. The inner max
    // also keeps the upper bound of clamp from falling below the lower one, which isn't allowed.
    const float height = std::clamp(m_MainScrollRect->transform().asRect()->size().y - std::max(0.0f, top), 0.0f, std::max(0.0f, whole - passed));
    RectTransform& list = *m_EquipListView->transform().asRect();
    // Moves the list down by as much as its place has gone up, so that it stays at the upper edge
    // of the view.
    list.SetAnchoredPosition({list.anchoredPosition().x, -passed});
    list.SetSize({list.size().x, height});
    // Scrolls the inside by the same distance: 1 is the top and 0 the end. In the example this is
    // 1 - 200 / 700, about 0.71. A list that fits completely stays at 1, which also avoids
    // dividing by zero.
    m_EquipListView->ScrollTo(0, whole > height ? 1 - passed / (whole - height) : 1);
}

// Not in OnRectChanged: what a notch covers on the new screen is known only after that.
void EquipCompVC::LateUpdate() {
    // The flag is cleared even while the window isn't showing; OnPropertiesSet fits the content
    // anew in any case.
    if (std::exchange(hasNewSize, false) && showing()) OnMainScrollRectChanged(m_MainScrollRect->normalizedPosition());
}

// --- What can be improved ------------------------------------------------------------------------------------------

void EquipCompVC::UpdateListItemUpgradeable() {
    for (const auto& item : m_EquipListView->DataCollection()) {
        auto* piece = item->CustomObjectAs<CompEntity*>();
        piece->upgradeable = Player().IsUpgradeable(*piece);
        // The piece was changed in place, so its row has to be told. The list isn't rebuilt, and
        // its order stays.
        item->NotifyPropertyChanged("upgradeable");
    }
}

void EquipCompVC::UpdateFlags() {
    m_ComposeFlag->object().SetActive(Player().HaveCanMergeEquipComp());
    m_GemFlag->object().SetActive(Player().GetGemModel().CheckRedDot());
    m_GemViewBtn->object().SetActive(!Player().GemSystemLocked());
}

void EquipCompVC::OnViewBadgeStageChanged(ViewBadgeFlag flag) {
    // A hidden window can skip this, because OnPropertiesSet works out all marks and flags again.
    if (!showing()) return;
    if (Has(flag, ViewBadgeFlag::EquipUpgrade)) {
        UpdateListItemUpgradeable();
        UpdatePlacesDisplay();
    }
    if (Has(flag, ViewBadgeFlag::EquipCompose | ViewBadgeFlag::Gem)) UpdateFlags();
}

// --- Touches -------------------------------------------------------------------------------------------------------

void EquipCompVC::OnSortBtnClick() {
    curSortType = curSortType == EquipSortType::Place ? EquipSortType::Quality : EquipSortType::Place;
    // Stored as well, since OnPropertiesSet takes the order from the user data.
    Player().SetLastChooseSortType(curSortType);
    SortByType();
}

void EquipCompVC::OnEquipEntityClick(ListItem& item) {
    if (Player().GuideId() == GameConst::GUIDE_5) {
        // The step moves on before the window opens, so that the window already finds its own step
        // of the tutorial.
        Player().SetGuideId(GameConst::GUIDE_6);
        StageController::Instance()->HideGuide.Invoke();
    }
    OpenCompDetailWindow(item.CustomObjectAs<std::shared_ptr<CompEntity>>());
    EndChoice();
}

void EquipCompVC::OpenCompDetailWindow(const std::shared_ptr<CompEntity>& piece) {
    // A place can have become empty during the short wait in OpenPlace; then no window opens.
    if (!piece) return;
    Open<EquipDetailProperties>(ViewConst::VIEW_EQUIP_DETAIL, [&](EquipDetailProperties& record) {
        record.compEntity = piece;
        record.WaitChangeEquip = {this, &EquipCompVC::WaitForChangeEquip};
        record.ScrollToTop = {this, &EquipCompVC::ScrollToTop};
    });
}

void EquipCompVC::OnModuleItemClick(ListItem& item) {
    Open<ModuleDetailProperties>(ViewConst::VIEW_MODULE_DETAIL, [&](ModuleDetailProperties& record) {
        record.itemBundle = item.CustomObjectAs<ItemBundle>();
        // Looked up by the type in the bundle, so the bundle must be set first.
        record.itemDef = DataManager::Instance().GetItemDef(record.itemBundle.itemType);
        record.userData = &Player();
    });
}

}  // namespace Kestrune
