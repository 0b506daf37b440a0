// The base of the view manager's views, and of the manager itself: whether a view is loaded, visible and usable becomes
// the state of the canvas and the canvas group on its object.
#pragma once
#include <string>

#include "engine/ui/Canvas.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "ui/list/Payload.hpp"

namespace Tillgrove::UI {

class UIManager;

class UIViewBase : public Component {
public:
    static constexpr bool needsRect = true;

    virtual void OnPreload() { preloaded_ = true; }  // once, for templates that are made at the start
    virtual void OnLoad(const Payload& args);
    virtual void OnUnload();
    bool Preloaded() const { return preloaded_; }
    int LoadCount() const { return loadCount_; }
    bool IsFirstLoad() const { return loadCount_ < 2; }
    bool ViewActiveSelf() const { return active_; }  // between OnLoad and OnUnload
    void SetViewActive(bool active);

    void SetEnabled(bool enabled);  // while it is loaded
    bool Visible() const { return visible_; }
    void SetVisible(bool visible);
    bool Interactable() const { return active_ && interactable_; }
    void SetInteractable(bool interactable);
    bool IsInteractable() const { return Interactable() && CanvasGroup::AllowInteraction(*this); }  // also asks the canvas groups above
    void SetIgnoreParentInteractable(bool ignore);
    float Alpha() const { return group().alpha; }
    void SetAlpha(float alpha) { group().alpha = alpha; }
    CanvasGroup& group() const { return object().GetOrAdd<CanvasGroup>(); }

    // Calls back after that time, unless the view is unloaded by then; 0: at once.
    void WaitForFramesDo(int frameCount, Callback<> call) { StartRoutine(AfterFrames(frameCount, std::move(call))); }
    void WaitForSecondsDo(float seconds, Callback<> call) { StartRoutine(AfterSeconds(seconds, std::move(call))); }

    UIManager* OwnerManager() const { return owner_.get(); }
    const std::string& ViewName() const { return name(); }  // the template's name and a number of its own
    const std::string& TemplateName() const { return templateName_; }

    void Awake() override;

private:
    friend class UIManager;
    void Commit();
    static Routine AfterFrames(int frameCount, Callback<> call);
    static Routine AfterSeconds(float seconds, Callback<> call);

    bool ignoreParentInteractable = false;
    FIELDS(ignoreParentInteractable)

    Ref<UIManager> owner_;
    std::string templateName_;
    int loadCount_ = 0;
    bool preloaded_ = false, active_ = true, enabled_ = true, visible_ = true, interactable_ = true;
};

}  // namespace Tillgrove::UI
