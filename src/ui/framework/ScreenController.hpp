// All that screens have in common: their life, their coming and going. Derive from AWindowController or APanelController.
// A screen's object lives as long as the game; it is only switched on and off.
#pragma once
#include <memory>

#include "engine/scene/Component.hpp"
#include "ui/framework/ATransitionComponent.hpp"
#include "ui/framework/IUIScreenController.hpp"

namespace Engine {
class Button;
}

namespace Quillmere::UIFramework {

class ScreenController : public Component, public IUIScreenController {
public:
    static constexpr bool needsRect = true;

    const std::string& ScreenId() const final { return screenId_; }
    ShowSource showSource() const final { return showSource_; }
    bool showing() const final { return showing_; }
    bool IsVisible() const final { return isVisible_; }
    bool isInTransition() const;

    virtual void UI_Close();  // asks the layer to close this screen; buttons in templates call it
    // What the back key presses if nothing covers it: a button called CloseBtn or BackBtn, or the screen itself if a tap
    // anywhere closes it. Null: the key does nothing here.
    virtual Button* BackButton() const;

    // --- Called by the layers ------------------------------------------------------------------------
    void SetScreenId(std::string id) { screenId_ = std::move(id); }
    void SetShowSource(ShowSource source) { showSource_ = source; }
    // Without a record the screen shows the one that it holds. False, and an error in the log, if the record is another screen's.
    bool Show(const std::shared_ptr<IScreenProperties>& props = nullptr);
    void Hide(bool animate = true);
    virtual std::shared_ptr<IScreenProperties> NewProperties() const = 0;  // an empty record of this screen's class

    void Awake() final;
    void OnDestroy() final;

protected:
    // --- What a screen overrides ---------------------------------------------------------------------
    virtual void AddListeners() {}     // once, when the screen is made: listen to the game's events, set things up. Nobody has to remove the listeners
    virtual void OnPropertiesSet() {}  // each time it is shown: fill it from Properties()
    virtual void WhileHiding() {}      // each time it goes: stop what runs

    // Listens to an event of the record, or to none if it is null. However often the screen shows, the handler is called once.
    template <class Self, class... Args>
    void Listen(Event<Args...>* event, void (Self::*handler)(Args...)) {
        if (!event) return;
        event->RemoveListener(static_cast<Self*>(this), handler);
        event->AddListener(static_cast<Self*>(this), handler);
    }

    virtual bool SetProperties(const std::shared_ptr<IScreenProperties>& props) = 0;  // false if the record is another screen's
    virtual void HierarchyFixOnShow() {}
    bool RefuseProperties(const IScreenProperties& props, std::string_view wanted) const;  // logs the error and returns false

private:
    enum class Transition { None, In, Out };
    void DoAnimation(const Ref<ATransitionComponent>& animation, Transition transition);
    void EndTransition();  // at once
    void OnTransitionFinished();

    Ref<ATransitionComponent> animIn;
    Ref<ATransitionComponent> animOut;
    std::string screenId_;
    ShowSource showSource_ = ShowSource::Normal;
    bool showing_ = false;
    bool isVisible_ = false;
    Transition transition_ = Transition::None;
    FIELDS(animIn, animOut)
    OPTIONAL(animIn, animOut)
    MESSAGES(UI_Close)
};

}  // namespace Quillmere::UIFramework
