// A short notice: it appears, stays for three seconds and goes. Its texts are optional; a class derived from it may show
// what else the caller gave.
#pragma once
#include "engine/ui/Text.hpp"
#include "toolkit/views/UIView.hpp"

namespace Tillgrove::UI {

class MessageView : public UIView {
public:
    virtual void Show(const std::string& msg, const std::string& title, const Payload& args, Callback<> closeCallback);

private:
    Ref<Text> m_MessageText, m_TitleText;
    FIELDS_OF(UIView, m_MessageText, m_TitleText)
    OPTIONAL(m_MessageText, m_TitleText, m_SafeAreaContainer)
};

}  // namespace Tillgrove::UI
