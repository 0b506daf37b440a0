// Windows, widgets, notices and the loading bar: all that the view manager shows above the screen.
#include <algorithm>

#include "toolkit/views/SolidColorModalOverlay.hpp"
#include "toolkit/views/UIManager.hpp"

namespace Tillgrove::UI {

// --- What windows and widgets share --------------------------------------------------------------------------------

UIView* UIManager::NamedIn(const Popups& popups, std::string_view viewName) {
    // A popup stays listed for a while after its view has gone, so the view is checked before its
    // name is read.
    const auto found = std::find_if(popups.begin(), popups.end(), [&](const auto& popup) { return popup->view && popup->view->ViewName() == viewName; });
    return found == popups.end() ? nullptr : (*found)->view.get();
}

// The popup that shows the template's cached view; null if none does.
const UIManager::Popup* UIManager::KeptIn(const Popups& popups, std::string_view tmplName) const {
    const UIViewBase* kept = Cached(tmplName);
    const auto found = std::find_if(popups.begin(), popups.end(), [kept](const auto& popup) { return kept && popup->view.get() == kept; });
    return found == popups.end() ? nullptr : found->get();
}

// Puts the view into its list, the sorter and, for a window, above an overlay. OnLoad comes last,
// when all of this is in place, but before Open shows the view.
std::shared_ptr<UIManager::Popup> UIManager::Add(UIView& view, bool isWindow, const Payload& args) {
    auto popup = std::make_shared<Popup>();
    popup->view = &view;
    popup->isWindow = isWindow;
    popup->sortingOrder = NeedTemplate(view.TemplateName()).sortingOrder;
    Popups& popups = ListOf(*popup);
    // The list rises by sortingOrder, and a newcomer goes after its equals: with 0, 0, 10 listed,
    // another 0 becomes the third.
    const auto above = std::find_if(popups.begin(), popups.end(), [&](const auto& other) { return other->sortingOrder > popup->sortingOrder; });
    popups.insert(above, popup);
    sorter_->RegisterChild(view.transform(), isWindow ? PopupSortingLayer::Dialog : PopupSortingLayer::Widget);
    if (isWindow) ShowOverlay();
    SortPopups();
    view.OnLoad(args);
    return popup;
}

// Opening and closing may overlap. Both routines share the popup, so its fields can still be read
// after it has left its list, and the view is checked anew after a wait because it may have gone.
Routine UIManager::Open(std::shared_ptr<Popup> popup, std::string effectTag) {
    co_await NextFrame();
    // A window that opens below another one leaves the overlay as it is.
    if (overlay_ && popup->isWindow && popup->view && popup->view == GetTopWindow()) {
        overlay_->Enter();
        co_await NextFrame();
    }
    if (popup->view) {
        popup->view->SetVisible(true);
        popup->view->OnEnterBegin();
    }
    const std::shared_ptr<bool> entered = PlayEffect(popup->view.get(), effectTag);
    while (!*entered) co_await NextFrame();
    co_await NextFrame();
    if (popup->view) popup->view->OnEnterEnd();
    // Has to come before TrySetEnable, which gives input back only when nothing is in transit any
    // more.
    popup->isOpening = false;
    if (popup->isWindow) TrySetEnable();
}

void UIManager::Close(const Popups& popups, const UIView* view, std::string effectTag) {
    // Without the check for null, a null view would match a popup whose view has gone.
    const auto found = std::find_if(popups.begin(), popups.end(), [&](const auto& popup) { return view && popup->view == view; });
    // The first call marks the popup; a second one for the same popup finds the mark and does
    // nothing.
    if (found == popups.end() || std::exchange((*found)->isClosing, true)) return;
    if ((*found)->isWindow) SetInteractable(false);
    StartRoutine(CloseLater(*found, std::move(effectTag)));
}

Routine UIManager::CloseLater(std::shared_ptr<Popup> popup, std::string effectTag) {
    co_await NextFrame();
    // Close has marked this window already, so the test asks whether any other window is staying.
    // With several windows closing together, the first to get here sends the overlay away.
    const bool isLast = popup->isWindow && std::all_of(windows_.begin(), windows_.end(), [](const auto& window) { return window->isClosing; });
    if (isLast && overlay_) {
        // Giving up overlay_ before Exit lets a window that opens during the fade get a new
        // overlay instead of the one that is about to go.
        std::exchange(overlay_, nullptr)->Exit();
        co_await NextFrame();
    }
    if (popup->view) popup->view->OnExitBegin();
    const std::shared_ptr<bool> left = PlayEffect(popup->view.get(), effectTag);
    while (!*left) co_await NextFrame();
    co_await NextFrame();
    if (popup->view) popup->view->OnExitEnd();
    co_await NextFrame();
    // The view is unloaded and cached or destroyed while the popup is still listed; it leaves the
    // list only below.
    if (popup->view) CloseView(*popup->view);
    UndoEffect(std::exchange(popup->view, nullptr).get(), effectTag);  // so an enter effect that still plays tells nobody of its end
    std::erase(ListOf(*popup), popup);
    SortPopups();
    if (!popup->isWindow) co_return;
    // The flag holds only while windows are left, so PopupWindow works again after the last one
    // has closed.
    allWindowClosing_ &= !windows_.empty();
    // If the top window is closing already, this call does nothing, and that window's own routine
    // goes on with the rest when it ends.
    if (allWindowClosing_) Close(windows_, GetTopWindow(), {});
    else TrySetEnable();
}

// The overlay lies right below the topmost window.
void UIManager::SortPopups() {
    for (const Popups* popups : {&windows_, &widgets_})
        for (const auto& popup : *popups)
            if (popup->view) sorter_->SetSortingOrder(popup->view->transform(), popup->sortingOrder);
    if (const UIView* top = GetTopWindow(); top && overlay_) {
        // With the window's own order, only the place within the layer decides between the two.
        // The first Sort makes these places agree with the drawing order before they are read.
        sorter_->SetSortingOrder(overlay_->transform(), windows_.back()->sortingOrder);
        sorter_->Sort();
        const int below = sorter_->LayerNaturalIndexOf(top->transform()), now = sorter_->LayerNaturalIndexOf(overlay_->transform());
        // SetLayerNaturalIndex takes the overlay out before it counts, so the window moves down by
        // one if the overlay lay before it. For overlay, A, B the window B has index 2 and the
        // overlay gets 1; for A, B, overlay it is 1 and 1. Both end as A, overlay, B.
        sorter_->SetLayerNaturalIndex(overlay_->transform(), now < below ? below - 1 : below);
    }
    sorter_->Sort();
}

// --- Windows -----------------------------------------------------------------------------------------------------------

std::string UIManager::PopupWindow(std::string_view tmplName, std::string effectTag, const Payload& args) {
    // An empty name tells the caller that no window was opened.
    if (allWindowClosing_) return {};
    // A template's cached view can't be shown twice, so a second request gets the name of the
    // window that already shows it, or none while that one closes.
    if (const Popup* kept = KeptIn(windows_, tmplName)) return kept->isClosing ? std::string() : kept->view->ViewName();
    WindowView& view = TakeView<WindowView>(*popupLayer_, tmplName, false);
    // Input stays blocked until the end of a transition calls TrySetEnable and finds no other one
    // running.
    SetInteractable(false);
    StartRoutine(Open(Add(view, true, args), std::move(effectTag)));
    return view.ViewName();
}

void UIManager::CloseWindow(UIView* view, std::string effectTag) {
    if (!allWindowClosing_) Close(windows_, view, std::move(effectTag));
}

void UIManager::CloseAllWindow() {
    // From here until the last window has closed, PopupWindow and CloseWindow do nothing.
    if (windows_.empty() || std::exchange(allWindowClosing_, true)) return;
    Close(windows_, GetTopWindow(), {});  // when a window has closed, CloseLater closes the next one
}

bool UIManager::IsWindowOpening() const {
    return std::any_of(windows_.begin(), windows_.end(), [](const auto& window) { return window->isOpening; });
}

bool UIManager::IsWindowClosing() const {
    return std::any_of(windows_.begin(), windows_.end(), [](const auto& window) { return window->isClosing; });
}

void UIManager::ShowOverlay() {
    if (overlay_) return;
    SceneObject& object = m_ModelOverlayTemplate ? Clone(*m_ModelOverlayTemplate, popupLayer_.get()) : SceneObject::CreateRect("Overlay", popupLayer_.get());
    object.SetActive(true);
    overlay_ = object.Get<ModalOverlay>();
    // A template that has no ModalOverlay of its own, or no template at all, gets the plain dark
    // one.
    if (!overlay_) overlay_ = &object.Add<SolidColorModalOverlay>();
    overlay_->uiManager = this;
    sorter_->RegisterChild(overlay_->transform(), PopupSortingLayer::Dialog);
}

// --- Widgets -----------------------------------------------------------------------------------------------------------

std::string UIManager::AddWidget(std::string_view tmplName, std::string effectTag, const Payload& args) {
    // Widgets follow the same rule as windows here, but neither block input nor bring an overlay.
    if (const Popup* kept = KeptIn(widgets_, tmplName)) return kept->isClosing ? std::string() : kept->view->ViewName();
    WidgetView& view = TakeView<WidgetView>(*popupLayer_, tmplName, false);
    StartRoutine(Open(Add(view, false, args), std::move(effectTag)));
    return view.ViewName();
}

void UIManager::RemoveWidget(UIView* view, std::string effectTag) { Close(widgets_, view, std::move(effectTag)); }

// --- Notices -----------------------------------------------------------------------------------------------------------

void UIManager::PopupMessage(std::string msg, std::string title, Payload args) {
    if (!m_MessageTemplate) return Log::Warning("UIManager has no template for its messages: " + msg);
    MessageData data{std::move(msg), std::move(title), std::move(args)};
    if (messages_.empty()) StartRoutine(FinishPopupMessage(std::move(data)));
    else waitingMessages_.push_back(std::move(data));
}

Routine UIManager::FinishPopupMessage(MessageData data) {
    co_await NextFrame();
    MessageView& message = TakeView<MessageView>(*popupLayer_, messageTemplate_.name, true);
    sorter_->RegisterChild(message.transform(), PopupSortingLayer::Message);
    sorter_->Sort();
    messages_.emplace_back(&message);
    message.OnLoad({});
    // The notice may outlast the manager, so the callback holds a reference that can be tested and
    // not a bare pointer.
    message.Show(data.msg, data.title, data.args, [self = Ref<UIManager>(this), closed = &message] {
        if (self) self->OnMessageClosed(closed);
    });
}

void UIManager::OnMessageClosed(MessageView* closed) {
    // The notice leaves the list before CloseView, which may destroy it.
    std::erase(messages_, closed);
    CloseView(*closed);
    if (waitingMessages_.empty()) return;
    MessageData next = std::move(waitingMessages_.front());
    // The oldest waiting notice goes first, and each closing starts at most one.
    waitingMessages_.erase(waitingMessages_.begin());
    StartRoutine(FinishPopupMessage(std::move(next)));
}

// --- Waiting -----------------------------------------------------------------------------------------------------------

UILoadingBar& UIManager::ShowLoadingBar(float cancelTime, bool allowAndroidBackCancelDirectly, std::string message) {
    // A bar that already shows is kept and gets the new terms through OnLoad.
    if (!loadingBar_) {
        loadingBar_ = &TakeView<UILoadingBar>(*popupLayer_, loadingBarTemplate_.name, true);
        loadingBar_->SetIgnoreParentInteractable(true);  // the loading bar can be used while all else is blocked
        sorter_->RegisterChild(loadingBar_->transform(), PopupSortingLayer::Loading);
        sorter_->Sort();
    }
    loadingBar_->OnLoad(UILoadingBar::Wait{cancelTime, allowAndroidBackCancelDirectly, std::move(message)});
    return *loadingBar_;
}

void UIManager::HideLoadingBar() {
    // loadingBar_ is emptied before the view is closed, so a further call, even one made while it
    // unloads, finds nothing to close.
    if (UILoadingBar* bar = std::exchange(loadingBar_, nullptr).get()) CloseView(*bar);
}

}  // namespace Tillgrove::UI
