// A modal window: its close button and the back key close it, unless somebody objects.
//   window->onBeginClose.AddListener(...);   // may call CancelClose()
#pragma once
#include "toolkit/views/UIView.hpp"

namespace Tillgrove::UI {

class WindowView : public UIView {
public:
    Event<int> onBeginClose, onClose;  // with closeDetail
    int closeDetail = 0;               // what the window has to tell: which button closed it

    virtual void NormalClose();
    void CancelClose();
    bool Closing() const { return closing_; }

    void OnBtnCloseClick() { NormalClose(); }
    void OnAndroidBack() override { NormalClose(); }
    void OnLoad(const Payload& args) override;
    void OnUnload() override;
    void OnExitEnd() override { onClose.Invoke(closeDetail); }

private:
    FIELDS_OF(UIView, onClose, onBeginClose)
    OPTIONAL(m_SafeAreaContainer)
    MESSAGES(OnBtnCloseClick)

    bool closing_ = false;
};

}  // namespace Tillgrove::UI
