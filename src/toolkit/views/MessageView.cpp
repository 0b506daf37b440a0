#include "toolkit/views/MessageView.hpp"

#include "engine/animation/Tween.hpp"

namespace Tillgrove::UI {

COMPONENT(MessageView, UIView)

void MessageView::Show(const std::string& msg, const std::string& title, const Payload&, Callback<> closeCallback) {
    constexpr float fadeSeconds = 0.3f, stays = 3;
    if (m_MessageText) m_MessageText->text = msg;
    if (m_TitleText) m_TitleText->text = title;
    Tween::Fade(group(), group().alpha, fadeSeconds).SetUnscaled().From(0);
    Tween::Fade(group(), 0, fadeSeconds).SetDelay(fadeSeconds + stays).SetUnscaled().OnComplete(std::move(closeCallback));
}

}  // namespace Tillgrove::UI
