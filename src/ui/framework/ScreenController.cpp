/*
 * Takes a screen through its appearing and disappearing. Show fills the active object and starts
 * animIn, Hide starts animOut, and both end in OnTransitionFinished, which sets the visibility and
 * fires the event. showing_ changes with the request, isVisible_ only when a transition ends.
 * UI_Close merely raises CloseRequest; the layer that listens then hides the screen.
 */
#include "ui/framework/ScreenController.hpp"

#include "engine/ui/Button.hpp"

namespace Quillmere::UIFramework {

COMPONENT(ScreenController, Component)

void ScreenController::Awake() {
    if (!classInfo().record->Find("properties"))
        Log::Error(std::string(classInfo().name) +
                   " lists fields without those of its base: write FIELDS_OF(AWindowController, ...) or FIELDS_OF(APanelController, ...)");
    AddListeners();
}

void ScreenController::OnDestroy() { ScreenDestroyed.Invoke(this); }

bool ScreenController::isInTransition() const { return transition_ != Transition::None && object().activeInHierarchy(); }

void ScreenController::UI_Close() { CloseRequest.Invoke(this); }

Button* ScreenController::BackButton() const {
    // CloseBtn goes before BackBtn. Once a name is found its answer stands, even if that object
    // has no Button.
    for (const char* name : {"CloseBtn", "BackBtn"})
        if (const Transform* found = transform().FindDescendant(name)) return found->Get<Button>();
    return Get<Button>();
}

bool ScreenController::RefuseProperties(const IScreenProperties& props, std::string_view wanted) const {
    Log::Error(std::string("Properties passed have wrong type! (") + typeid(props).name() + " instead of " + std::string(wanted) + ")");
    return false;
}

// The object is active while the screen is filled: routines can start, and sizes are right. The screen may close itself then.
bool ScreenController::Show(const std::shared_ptr<IScreenProperties>& props) {
    // Checked before anything changes, so a refused record leaves the screen as it was.
    if (props && !SetProperties(props)) return false;
    // Ending the way out switches the object off, so wasActive is false below and the screen
    // appears anew.
    if (transition_ == Transition::Out) EndTransition();
    const bool wasActive = object().activeSelf();
    showing_ = true;
    object().SetActive(true);
    HierarchyFixOnShow();
    Guard(screenId_, [this] { OnPropertiesSet(); });
    // A screen that closed itself in OnPropertiesSet must not start to appear: the end of that
    // transition would mark it visible again.
    if (!showing_) return true;
    // An active screen is refilled in place, without a second animation, but listeners still get
    // their event.
    if (wasActive) InTransitionFinished.Invoke(this);
    else if (transition_ != Transition::In) DoAnimation(animIn, Transition::In);
    return true;
}

void ScreenController::Hide(bool animate) {
    // Noted before EndTransition resets transition_: Hide(false) on a leaving screen completes
    // that exit and doesn't begin another.
    const bool isLeaving = transition_ == Transition::Out;
    if (transition_ != Transition::None && (!isLeaving || !animate)) EndTransition();
    if (isLeaving || (!showing_ && !object().activeSelf())) return;
    showing_ = false;
    // isVisible_ is still false if a screen closes itself while it is first filled; it then goes
    // without animOut.
    DoAnimation(animate && isVisible_ ? animOut : nullptr, Transition::Out);
    Guard(screenId_, [this] { WhileHiding(); });
}

// While an object above the screen is switched off, no animation plays, and it would never end: the transition then ends at once.
void ScreenController::DoAnimation(const Ref<ATransitionComponent>& animation, Transition transition) {
    transition_ = transition;
    const auto animate = [&] { animation->Animate(transform(), Callback<>(this, &ScreenController::OnTransitionFinished)); };
    // If Begin throws, Guard returns false and the screen comes or goes without an animation.
    if (!animation || !animation->isActiveAndEnabled() || !Guard(screenId_, animate)) OnTransitionFinished();
}

void ScreenController::EndTransition() {
    const Ref<ATransitionComponent> animation = transition_ == Transition::In ? animIn : animOut;
    if (animation) animation->Finish();
    // If the animation was running, Finish has already come here through the callback, and this
    // second call finds None and returns.
    OnTransitionFinished();
}

void ScreenController::OnTransitionFinished() {
    // Cleared before the event fires, so a listener can show or hide this screen again.
    const Transition ended = std::exchange(transition_, Transition::None);
    if (ended == Transition::None) return;
    isVisible_ = ended == Transition::In;
    // Must come before ATransitionComponent::Finish checks the object, which then puts the pose
    // back to its start.
    if (!isVisible_) object().SetActive(false);
    (isVisible_ ? InTransitionFinished : OutTransitionFinished).Invoke(this);
}

}  // namespace Quillmere::UIFramework
