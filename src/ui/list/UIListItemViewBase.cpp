/*
 * Ties a row to its item and carries touches and animations. Committing links both sides, so that
 * the item's changes find the row and the row's touches find the item. A touch goes to the row's
 * own listeners first, then to the item's list if it still has one.
 */
#include "ui/list/UIListItemViewBase.hpp"

#include "engine/animation/Tween.hpp"
#include "ui/list/UIListView.hpp"

namespace Tillgrove::UI {

COMPONENT(UIListItemViewBase, Component)

void UIListItemViewBase::OnCommitData(ListItem& item) {
    // The former item lets go of this row only if it still points here; it may have got another
    // row since.
    if (data_ && data_->view_ == this) data_->view_ = nullptr;
    // Needs an item that a shared_ptr already owns.
    data_ = item.shared_from_this();
    item.view_ = this;
}

void UIListItemViewBase::SetInteractable(bool interactable) {
    interactable_ = interactable;
    CanvasGroup& group = Group();
    // A fade still running would overwrite the alpha set below.
    Tween::KillAll(group);
    group.SetInteractable(interactable);
    group.SetBlocksRaycasts(interactable);
    group.alpha = RestingAlpha();
}

// --- Touches -------------------------------------------------------------------------------------------

void UIListItemViewBase::OnPointerClick(PointerEvent&) {
    if (const std::shared_ptr<ListItem> item = data_) {  // a listener may take the row away
        onPointerClick.Invoke(*item);
        // Only the local item is used after the listeners ran, as this row may be gone. owner_ is
        // tested now and not before them, so one that became null meanwhile ends the click here.
        if (item->owner_) item->owner_->ClickItem(*item);
    }
}

void UIListItemViewBase::OnPointerDown(PointerEvent&) {
    if (const std::shared_ptr<ListItem> item = data_) {
        onPointerDown.Invoke(*item);
        if (item->owner_) item->owner_->onItemPointerDown.Invoke(*item);
    }
}

void UIListItemViewBase::OnPointerEnter(PointerEvent&) {
    if (const std::shared_ptr<ListItem> item = data_) {
        onPointerEnter.Invoke(*item);
        if (item->owner_) item->owner_->onItemPointerEnter.Invoke(*item);
    }
}

void UIListItemViewBase::OnPointerExit(PointerEvent&) {
    if (const std::shared_ptr<ListItem> item = data_) {
        onPointerExit.Invoke(*item);
        if (item->owner_) item->owner_->onItemPointerExit.Invoke(*item);
    }
}

// --- Coming and going ------------------------------------------------------------------------------------

namespace {

constexpr Vector3 away{0.85f, 0.85f, 1};

}  // namespace

// The row moves as a whole; one without parts stays as it is.
void UIListItemViewBase::PlayEnterAnim(float delay, std::string_view) {
    if (!transform().childCount()) return;
    CanvasGroup& group = Group();
    // Leftover exit tweens would pull at the same scale and alpha.
    Tween::KillAll(group);
    Tween::KillAll(transform());
    Tween::Scale(transform(), 1, 0.3f).SetEase(Ease::OutBack).SetDelay(delay).SetUnscaled().From(away);
    // Ends at the resting alpha rather than 1, so a row that isn't interactable stays pale.
    Tween::Fade(group, RestingAlpha(), 0.3f).SetEase(Ease::OutSine).SetDelay(delay).SetUnscaled().From(0);
}

void UIListItemViewBase::PlayExitAnim(float delay, std::string_view) {
    if (!transform().childCount()) return;
    Tween::KillAll(Group());
    Tween::KillAll(transform());
    Tween::Scale(transform(), away, 0.2f).SetEase(Ease::InSine).SetDelay(delay).SetUnscaled();
    // Entering restores scale and alpha but not this shift; the list has to place the row again.
    Tween::LocalMoveY(transform(), transform().localPosition().y + 100, 0.2f).SetEase(Ease::InSine).SetDelay(delay).SetUnscaled();
    Tween::Fade(Group(), 0, 0.2f).SetEase(Ease::InSine).SetDelay(delay).SetUnscaled();
}

}  // namespace Tillgrove::UI
