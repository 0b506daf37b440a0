/*
 * Starts the view manager on the "Home" screen and lets the buttons of the sample views open and
 * close screens, windows, widgets and parts. The handlers keep no state of their own: where a
 * button works as a switch, it asks the manager or the children of m_Part what is open now, and
 * adds or removes accordingly.
 */
#include "toolkit/gallery/ViewsPage.hpp"

namespace Kestrune {

using Tillgrove::UI::UIManager;
using Tillgrove::UI::UIView;

COMPONENT(ViewsPage, Component)
COMPONENT(SampleViewButtons, Component)

void ViewsPage::Start() {
    // The manager has to sit on the same object as this page, since the result is dereferenced at
    // once.
    UIManager& manager = *Get<UIManager>();
    manager.InitAsync();
    manager.GoToScreen("Home");
}

void SampleViewButtons::OnBtnNextClick() {
    UIManager& manager = *UIManager::Main();
    manager.GoToScreenNormalEffect(manager.CurrentScreen()->TemplateName() == "Home" ? "Hangar" : "Home");
}

void SampleViewButtons::OnBtnWindowClick() { UIManager::Main()->PopupWindowNormalEffect("Window"); }
void SampleViewButtons::OnBtnAllClick() { UIManager::Main()->CloseAllWindow(); }

void SampleViewButtons::OnBtnWidgetClick() {
    UIManager& manager = *UIManager::Main();
    if (manager.GetWidgetCount()) manager.RemoveWidget(manager.GetTopWidget(), UIManager::exitEffect);
    else manager.AddWidgetNormalEffect("Widget");
}

void SampleViewButtons::OnBtnPartClick() {
    UIManager& manager = *UIManager::Main();
    // An empty m_Part gets a new part; otherwise its first child is closed, which must carry a
    // UIView.
    if (m_Part->childCount()) manager.CloseView(*m_Part->child(0).Get<UIView>());
    else manager.AddView<UIView>(*m_Part, "Part").OnLoad({});
}

void SampleViewButtons::OnBtnMessageClick() { UIManager::ShowMessage("Supplies are on their way"); }
void SampleViewButtons::OnBtnWaitClick() { UIManager::Main()->ShowLoadingBar(1, true, "Touch to stop waiting"); }

}  // namespace Kestrune
