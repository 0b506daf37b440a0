/*
 * Keeps separate flags for loaded, enabled, visible and interactable, and derives the engine state
 * from them in Commit. The loaded flag overrules the others, so a setting made while unloaded
 * takes effect at the next load.
 */
#include "toolkit/views/UIViewBase.hpp"

#include "toolkit/views/UIManager.hpp"

namespace Tillgrove::UI {

COMPONENT(UIViewBase, Component)

void UIViewBase::Awake() {
    object().GetOrAdd<Canvas>();
    SetIgnoreParentInteractable(ignoreParentInteractable);
    Commit();
}

void UIViewBase::OnLoad(const Payload&) {
    ++loadCount_;
    SetViewActive(true);
}

void UIViewBase::OnUnload() {
    // Also drops calls still pending from AfterFrames and AfterSeconds.
    StopAllRoutines();
    SetViewActive(false);
}

void UIViewBase::SetViewActive(bool active) {
    active_ = active;
    Commit();
}

void UIViewBase::SetEnabled(bool enabled) {
    enabled_ = enabled;
    Commit();
}

void UIViewBase::SetVisible(bool visible) {
    visible_ = visible;
    Commit();
}

void UIViewBase::SetInteractable(bool interactable) {
    interactable_ = interactable;
    Commit();
}

void UIViewBase::SetIgnoreParentInteractable(bool ignore) {
    ignoreParentInteractable = ignore;
    group().SetIgnoreParentGroups(ignore);
}

void UIViewBase::Commit() {
    group().SetInteractable(Interactable());
    group().SetBlocksRaycasts(Interactable());
    // Before Awake there may be no canvas yet; Awake adds one and commits again.
    if (Canvas* canvas = Get<Canvas>()) canvas->SetEnabled(visible_ && active_);
    // The qualified call matters: this class's own SetEnabled would call Commit again without end.
    Component::SetEnabled(enabled_ && active_);
}

Routine UIViewBase::AfterFrames(int frameCount, Callback<> call) {
    for (int i = 0; i < frameCount; ++i) co_await NextFrame();
    call();
}

Routine UIViewBase::AfterSeconds(float seconds, Callback<> call) {
    co_await Seconds(seconds);
    call();
}

}  // namespace Tillgrove::UI
