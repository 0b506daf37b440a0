// A view manager that needs nothing but templates: one screen at a time, modal windows and widgets above it, notices and a
// loading bar on top. The game's own screens go through UIFrame; this one is for tools and small programs.
//   manager->InitAsync();
//   manager->GoToScreenNormalEffect("Home");
//   manager->PopupWindowNormalEffect("Settings");
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "toolkit/assets/L10NSetting.hpp"
#include "toolkit/views/MessageView.hpp"
#include "toolkit/views/ModalOverlay.hpp"
#include "toolkit/views/PopupSorter.hpp"
#include "toolkit/views/UILoadingBar.hpp"
#include "toolkit/views/UIViewTransitionAnim.hpp"
#include "toolkit/views/ViewTemplate.hpp"
#include "toolkit/views/WindowView.hpp"

namespace Tillgrove::UI {

class UIManager : public UIViewBase {
public:
    static constexpr const char *enterEffect = "enter", *exitEffect = "exit";
    static inline bool logEnable = false;  // views log how they stay clear of notches

    // Of those that are active, the one whose object has "root" in its tag, or else the first. It stays the same as long as it exists.
    static UIManager* Main();
    static void ShowMessage(const std::string& msg, const std::string& title = {}, const Payload& args = {});

    void InitAsync();  // builds the layers and preloads templates, one a frame
    bool Initialized() const { return initialized_; }
    Event<> onInitialized;

    const ViewSounds& DefaultAudio() const { return m_DefaultAudio; }
    Common::L10NSetting& L10N() const { return *l10n_; }  // texts of the views; without any, all are "UNDEFINED"
    void SetL10NSetting(std::shared_ptr<Common::L10NSetting> setting) { l10n_ = std::move(setting); }
    std::vector<ViewTemplate>& ViewTemplates() { return m_ViewTemplates; }  // more may be added while it runs
    const ViewTemplate* GetViewTemplate(std::string_view tmplName) const;   // also "Message" and "UILoadingBar", which it has from the start
    enum class LayerName { Screen = 1, Popup = 2 };
    Transform* GetLayer(LayerName layerName) const { return (layerName == LayerName::Screen ? screenLayer_ : popupLayer_).get(); }

    int disableFlag = 0;  // above 0, everything below the manager stays blocked: add 1 to block it, and take 1 away afterwards
    void TrySetEnable();  // ends the blocking, unless a change or disableFlag still needs it; call it after disableFlag was lowered

    // --- Parts of views: made where they belong, and visible. A kept one that shows elsewhere moves here ----------------
    template <class T>
    T& AddView(Transform& parent, std::string_view tmplName) {  // to be loaded by the caller, with whatever it needs
        return TakeView<T>(parent, tmplName, true);
    }
    void CloseView(UIViewBase& view);  // unloads it too

    // --- Screens: a change blocks everything below the manager until it has ended -------------------------------
    // Gives the new view's name; empty while another change runs. An unknown template throws.
    std::string GoToScreen(std::string_view tmplName, std::string enterEffectTag = {}, std::string exitEffectTag = {}, const Payload& args = {});
    std::string GoToScreenNormalEffect(std::string_view tmplName, const Payload& args = {}) { return GoToScreen(tmplName, enterEffect, exitEffect, args); }
    ScreenView* CurrentScreen() const { return currentScreen_.get(); }
    ScreenView* GetScreen(std::string_view viewName) const;                    // also the one that is coming
    const std::string& PrevScreenTemplateName() const { return prevScreen_; }  // empty if that screen wasn't kept
    bool IsTransiting() const { return nextScreen_ || IsWindowClosing(); }

    // --- Windows: the topmost one takes all touches. A kept one that shows already isn't opened twice --------------
    std::string PopupWindow(std::string_view tmplName, std::string effectTag = {}, const Payload& args = {});  // its name; empty while all windows close
    std::string PopupWindowNormalEffect(std::string_view tmplName, const Payload& args = {}) { return PopupWindow(tmplName, enterEffect, args); }
    void CloseTopWindow(std::string effectTag = {}) { CloseWindow(GetTopWindow(), std::move(effectTag)); }
    void CloseWindow(std::string_view viewName, std::string effectTag = {}) { CloseWindow(GetWindow(viewName), std::move(effectTag)); }
    void CloseWindow(UIView* view, std::string effectTag = {});
    void CloseWindowNormalEffect(std::string_view viewName) { CloseWindow(viewName, exitEffect); }
    void CloseDialogNormalEffect(WindowView& view) { CloseWindow(&view, exitEffect); }
    void CloseAllWindow();  // one after the other, from the top
    int GetWindowCount() const { return int(windows_.size()); }
    UIView* GetTopWindow() const { return TopOf(windows_); }
    UIView* GetWindow(int index) const { return At(windows_, index); }  // 0: the lowest
    UIView* GetWindow(std::string_view viewName) const { return NamedIn(windows_, viewName); }
    bool IsWindowOpening() const;
    bool IsWindowClosing() const;

    // --- Widgets: above all windows; they block nothing ---------------------------------------------------------------
    std::string AddWidget(std::string_view tmplName, std::string effectTag = {}, const Payload& args = {});
    std::string AddWidgetNormalEffect(std::string_view tmplName, const Payload& args = {}) { return AddWidget(tmplName, enterEffect, args); }
    void RemoveWidget(std::string_view viewName, std::string effectTag = {}) { RemoveWidget(GetWidget(viewName), std::move(effectTag)); }
    void RemoveWidget(UIView* view, std::string effectTag = {});
    int GetWidgetCount() const { return int(widgets_.size()); }
    UIView* GetTopWidget() const { return TopOf(widgets_); }
    UIView* GetWidget(int index) const { return At(widgets_, index); }
    UIView* GetWidget(std::string_view viewName) const { return NamedIn(widgets_, viewName); }

    // --- Notices, one after the other (those of one frame show together); waiting ----------------------------------
    void PopupMessage(std::string msg, std::string title = {}, Payload args = {});
    MessageView* GetMessage(int index) const { return index >= 0 && index < int(messages_.size()) ? messages_[size_t(index)].get() : nullptr; }
    MessageView* GetTopMessage() const { return GetMessage(int(messages_.size()) - 1); }
    UILoadingBar& ShowLoadingBar(float cancelTime = 8, bool allowAndroidBackCancelDirectly = false, std::string message = {});
    void HideLoadingBar();
    bool LoadingBarShown() const { return loadingBar_ != nullptr; }

    std::vector<UIView*> GetAllUIViews() const { return AllViews(false); }  // the screen, then windows, widgets and the notice, each from the top down
    UIView* GetCurrScreenOrWindow() const { return GetTopWindow() ? GetTopWindow() : currentScreen_.get(); }
    // The views of one class, in the same order; the screen that is coming follows the present one.
    template <class T>
    std::vector<T*> GetUIViews() const {
        std::vector<T*> found;
        for (UIView* view : AllViews(true))
            if (T* wanted = dynamic_cast<T*>(view)) found.push_back(wanted);
        return found;
    }
    template <class T>
    T* GetUIView() const {
        const std::vector<T*> found = GetUIViews<T>();
        return found.empty() ? nullptr : found.front();
    }

    void Update() override;  // handles the back key

private:
    struct Popup {
        Ref<UIView> view;
        bool isWindow = true;  // else a widget
        int sortingOrder = 0;
        bool isOpening = true, isClosing = false;
    };
    using Popups = std::vector<std::shared_ptr<Popup>>;
    struct MessageData {
        std::string msg, title;
        Payload args;
    };

    template <class T>
    T& TakeView(Transform& parent, std::string_view tmplName, bool visible);
    template <class T>
    T& MakeView(Transform& parent, const ViewTemplate& source);
    const ViewTemplate& NeedTemplate(std::string_view tmplName) const;
    UIViewBase* Cached(std::string_view tmplName) const;
    void CacheView(UIViewBase& view);  // unless its template has a kept view already
    std::vector<UIView*> AllViews(bool alsoNextScreen) const;
    Transform& MakeLayer(const char* layerName);
    Routine Preload();
    Routine ChangeScreen(std::string enterEffectTag, std::string exitEffectTag);
    static std::shared_ptr<bool> PlayEffect(UIView* view, const std::string& effectTag);
    static void UndoEffect(UIView* view, const std::string& effectTag);

    // --- UIManager.Popups.cpp
    UIView* TopOf(const Popups& popups) const { return popups.empty() ? nullptr : popups.back()->view.get(); }
    static UIView* At(const Popups& popups, int index) { return index >= 0 && index < int(popups.size()) ? popups[size_t(index)]->view.get() : nullptr; }
    static UIView* NamedIn(const Popups& popups, std::string_view viewName);
    Popups& ListOf(const Popup& popup) { return popup.isWindow ? windows_ : widgets_; }
    const Popup* KeptIn(const Popups& popups, std::string_view tmplName) const;
    std::shared_ptr<Popup> Add(UIView& view, bool isWindow, const Payload& args);
    Routine Open(std::shared_ptr<Popup> popup, std::string effectTag);
    void Close(const Popups& popups, const UIView* view, std::string effectTag);
    Routine CloseLater(std::shared_ptr<Popup> popup, std::string effectTag);
    void ShowOverlay();
    void SortPopups();
    Routine FinishPopupMessage(MessageData data);
    void OnMessageClosed(MessageView* closed);

    Ref<Transform> m_ViewRoot;  // none: its own object
    Ref<SceneObject> m_ModelOverlayTemplate, m_LoadingBarTemplate, m_MessageTemplate;
    std::vector<ViewTemplate> m_ViewTemplates;
    float m_AndroidBackInterval = 0.3f;
    ViewSounds m_DefaultAudio;
    FIELDS_OF(UIViewBase, m_ViewRoot, m_ModelOverlayTemplate, m_LoadingBarTemplate, m_MessageTemplate, m_ViewTemplates, m_AndroidBackInterval, m_DefaultAudio,
              onInitialized)
    OPTIONAL(m_ViewRoot, m_ModelOverlayTemplate, m_LoadingBarTemplate, m_MessageTemplate)

    ViewTemplate messageTemplate_{.name = "Message", .value = {}}, loadingBarTemplate_{.name = "UILoadingBar", .value = {}};
    std::shared_ptr<Common::L10NSetting> l10n_ = std::make_shared<Common::L10NSetting>();
    Ref<Transform> screenLayer_, popupLayer_;
    std::unique_ptr<PopupSorter> sorter_;
    std::vector<Ref<UIViewBase>> cache_;
    int lastViewId_ = 0;
    bool initialized_ = false, allWindowClosing_ = false;
    Ref<ScreenView> currentScreen_, nextScreen_;
    std::string prevScreen_;
    Popups windows_, widgets_;  // the topmost last
    Ref<ModalOverlay> overlay_;
    Ref<UILoadingBar> loadingBar_;
    std::vector<Ref<MessageView>> messages_;  // the oldest first
    std::vector<MessageData> waitingMessages_;
    double lastBackTime_ = -1;
};

template <class T>
T& UIManager::MakeView(Transform& parent, const ViewTemplate& source) {
    SceneObject& object = Clone(*source.value, &parent);
    object.SetActive(true);
    T& view = object.GetOrAdd<T>();
    object.SetName(source.name + '_' + std::to_string(++lastViewId_));
    view.owner_ = this;
    view.templateName_ = source.name;
    return view;
}

// Uses the cached view of the template again, if there is one.
template <class T>
T& UIManager::TakeView(Transform& parent, std::string_view tmplName, bool visible) {
    const ViewTemplate& source = NeedTemplate(tmplName);
    T* view = dynamic_cast<T*>(Cached(tmplName));
    if (!view) {
        view = &MakeView<T>(parent, source);
        if (source.cache) CacheView(*view);
    }
    if (view->transform().parent() != &parent) view->transform().SetParent(&parent);
    view->SetVisible(visible);
    return *view;
}

}  // namespace Tillgrove::UI
