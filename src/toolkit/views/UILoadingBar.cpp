/*
 * Shows what is being waited for and lets a click or the back key cancel once cancelTime has
 * passed. Each load restarts the clock and clears the cancelled mark.
 */
#include "toolkit/views/UILoadingBar.hpp"

#include "engine/core/Time.hpp"
#include "toolkit/views/UIManager.hpp"

namespace Tillgrove::UI {

COMPONENT(UILoadingBar, UIView)

void UILoadingBar::OnLoad(const Payload& args) {
    UIView::OnLoad(args);
    wait_ = args.As<Wait>();
    if (m_MessageText) m_MessageText->text = wait_.message.empty() ? "Loading..." : wait_.message;
    beginTime_ = Time::time();
    cancelled_ = false;
    object().GetOrAdd<UIButton>().onClick.AddListener(this, &UILoadingBar::OnBtnCloseClick);
}

void UILoadingBar::OnBtnCloseClick(UIButton&) {
    if (wait_.cancelTime > 0 && Time::time() - beginTime_ >= wait_.cancelTime) CancelLoading();
}

void UILoadingBar::OnAndroidBack() {
    // With a cancelTime of 0, only the direct permission lets the key cancel.
    if (wait_.allowAdrbackCancelDirectly || (wait_.cancelTime > 0 && Time::time() - beginTime_ >= wait_.cancelTime)) CancelLoading();
}

void UILoadingBar::CancelLoading() {
    // Copied first, because hiding the bar may destroy this object.
    const Callback<> canceled = onCanceled;
    cancelled_ = true;
    if (OwnerManager()) OwnerManager()->HideLoadingBar();
    canceled();
}

}  // namespace Tillgrove::UI
