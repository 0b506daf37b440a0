/*
 * Fills in the texts, then fades in, waits and fades out; the end of each step starts the next,
 * and the last one calls closeCallback.
 */
#include "toolkit/views/MessageView.hpp"

#include "engine/animation/Tween.hpp"

namespace Tillgrove::UI {

COMPONENT(MessageView, UIView)

void MessageView::Show(const std::string& msg, const std::string& title, const Payload&, Callback<> closeCallback) {
    constexpr float fadeSeconds = 0.3f, stays = 3;
    if (m_MessageText) m_MessageText->text = msg;
    if (m_TitleText) m_TitleText->text = title;
    const auto leave = [this, closeCallback = std::move(closeCallback)] { Tween::Fade(group(), 0, fadeSeconds).SetUnscaled().OnComplete(closeCallback); };
    // Fades up to the alpha that the group has now, not necessarily to 1.
    Tween::Fade(group(), group().alpha, fadeSeconds).SetUnscaled().From(0).OnComplete([this, leave] { WaitForSecondsDo(stays, leave); });
}

}  // namespace Tillgrove::UI
