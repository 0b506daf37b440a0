// The base of a list's rows. A row is drawn from its item alone, in OnCommitData, because it may leave the view and come back:
//   void MissionRow::OnCommitData(ListItem& item) {
//       UIListItemViewBase::OnCommitData(item);
//       m_NameText->text = item.CustomObjectAs<MissionData*>()->name;
//   }
#pragma once
#include "engine/ui/CanvasGroup.hpp"
#include "engine/ui/Pointer.hpp"
#include "ui/list/ListItem.hpp"

namespace Tillgrove::UI {

class UIListItemViewBase : public Component, public ClickHandler, public PointerDownHandler, public PointerEnterHandler, public PointerExitHandler {
public:
    static constexpr bool needsRect = true;

    ListItem* Data() const { return data_.get(); }  // null before the first OnCommitData

    // --- What a row overrides -------------------------------------------------------------------------
    virtual void OnCommitData(ListItem& item);                       // an override calls this one first
    virtual void OnDataPropertyChanged(std::string_view /*key*/) {}  // of its item
    virtual void OnItemSelect() {}
    virtual void OnItemDeselect() {}
    virtual Vector2 MeasureSize(const ListItem&) { return Vector2(0); }  // for lists whose rows differ in size
    virtual float NoninteractableAlpha() const { return 0.5f; }

    // A row that isn't interactable takes no touches and is paler.
    bool interactable() const { return interactable_; }
    void SetInteractable(bool interactable);
    float Alpha() { return Group().alpha; }
    void SetAlpha(float alpha) { Group().alpha = alpha; }

    // --- Coming and going, on unscaled time; tag is free text from PlayItemsEnterAnim ------------------
    virtual void PlayEnterAnim(float delay, std::string_view tag);
    virtual void PlayExitAnim(float delay, std::string_view tag);

    Event<ListItem&> onPointerClick, onPointerDown, onPointerEnter, onPointerExit;

    void OnPointerClick(PointerEvent& event) override;
    void OnPointerDown(PointerEvent& event) override;
    void OnPointerEnter(PointerEvent& event) override;
    void OnPointerExit(PointerEvent& event) override;

private:
    CanvasGroup& Group() { return object().GetOrAdd<CanvasGroup>(); }
    float RestingAlpha() const { return interactable_ ? 1 : NoninteractableAlpha(); }

    std::shared_ptr<ListItem> data_;
    bool interactable_ = true;

    MESSAGES(OnCommitData, OnItemSelect, OnItemDeselect)
};

}  // namespace Tillgrove::UI

namespace Kestrune {
using Tillgrove::UI::UIListItemViewBase;
}
