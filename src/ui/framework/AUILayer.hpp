// Keeps the screens of one kind by their ids. UIFrame has two: WindowUILayer and PanelUILayer.
#pragma once
#include <string>

#include "engine/core/OrderedMap.hpp"
#include "ui/framework/ScreenController.hpp"

namespace Quillmere::UIFramework {

template <class TScreen>
class AUILayer : public Component {
public:
    static constexpr bool needsRect = true;

    void RegisterScreen(const std::string& screenId, TScreen& screen) {
        if (GetScreen(screenId)) return Log::Error("[AUILayerController] Screen controller already registered for id: " + screenId);
        screen.SetScreenId(screenId);
        registeredScreens[screenId] = &screen;
        screen.ScreenDestroyed.AddListener(this, &AUILayer::OnScreenDestroyed);
        screen.CloseRequest.AddListener(this, &AUILayer::OnCloseRequestedByScreen);
        ReparentScreen(screen);
    }

    // Null if there is no such screen here.
    TScreen* GetScreen(const std::string& screenId) const {
        const Ref<TScreen>* found = registeredScreens.Find(screenId);
        return found ? found->get() : nullptr;
    }

    // Calls visit for every screen, in the order of their registration.
    template <class F>
    void ForEach(F&& visit) const {
        for (const auto& [id, screen] : registeredScreens)
            if (screen) visit(*screen);
    }

    virtual void HideAll(bool animate) {
        ForEach([animate](TScreen& screen) { screen.Hide(animate); });
    }
    virtual void HideAllVisible(bool animate) {
        ForEach([animate](TScreen& screen) {
            if (screen.IsVisible()) screen.Hide(animate);
        });
    }
    virtual void HideScreen(TScreen& screen) = 0;

protected:
    virtual void ReparentScreen(TScreen& screen) = 0;  // puts a new screen below the object where it stays

private:
    void OnScreenDestroyed(IUIScreenController* screen) { registeredScreens.Erase(screen->ScreenId()); }
    void OnCloseRequestedByScreen(IUIScreenController* screen) {
        if (TScreen* found = GetScreen(screen->ScreenId())) HideScreen(*found);
    }

    OrderedMap<std::string, Ref<TScreen>> registeredScreens;
};

}  // namespace Quillmere::UIFramework
