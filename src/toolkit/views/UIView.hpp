// A view that is made from a template: it fills its layer, stays clear of notches, and hears its buttons by their names.
// A click on "ConfirmBtn" or "btn_confirm" calls the message OnBtnConfirmClick of its components.
#pragma once
#include <vector>

#include "engine/scene/RectTransform.hpp"
#include "toolkit/views/UIViewBase.hpp"
#include "toolkit/widgets/UIButton.hpp"

namespace Tillgrove::UI {

class UIView : public UIViewBase {
public:
    void OnPreload() override;
    void OnLoad(const Payload& args) override;
    void OnUnload() override;

    // Called before and after the view's enter and exit effects.
    virtual void OnEnterBegin() {}
    virtual void OnEnterEnd() {}
    virtual void OnExitBegin() {}
    virtual void OnExitEnd() {}
    virtual void OnAndroidBack() {}  // a message that the other components of its object may receive too

    static std::string MessageFor(std::string_view buttonName);  // empty if the name has no message

protected:
    bool m_PlayEnterAudio = true;
    FIELDS_OF(UIViewBase, m_PlayEnterAudio, m_SafeAreaContainer)
    OPTIONAL(m_SafeAreaContainer)
    MESSAGES(OnAndroidBack)

private:
    void Fill();
    void LogSafeArea() const;
    void OnActionBtnClick(UIButton& target);

    Ref<RectTransform> m_SafeAreaContainer;
    std::vector<Ref<UIButton>> actionButtons;
};

// A small view that shows beside others and never blocks them.
class WidgetView : public UIView {
    FIELDS_OF(UIView)
    OPTIONAL(m_SafeAreaContainer)
};

// A view that fills the screen; only one shows at a time.
class ScreenView : public UIView {
public:
    void OnLoad(const Payload& args) override;

private:
    FIELDS_OF(UIView)
    OPTIONAL(m_SafeAreaContainer)
};

}  // namespace Tillgrove::UI
