#include "foundation/device/TapticEngine.hpp"

#include "foundation/device/AndroidTapticEngine.hpp"
#include "foundation/framework/FrameworkConsole.hpp"

namespace Tillgrove::Native {

std::shared_ptr<ITapticEngine> TapticEngine::impl = std::make_shared<AndroidTapticEngine>();

template <class Feedback>
void TapticEngine::Play(Feedback&& feedback) {
    if (!enable) return;
    try {
        feedback();
    } catch (const std::exception& failure) {
        Common::FrameworkConsole::Log(logTag, failure.what());
    }
}

void TapticEngine::Impact(ImpactFeedback feedback) {
    Play([=] { impl->Impact(feedback); });
}
void TapticEngine::Notification(NotificationFeedback feedback) {
    Play([=] { impl->Notification(feedback); });
}
void TapticEngine::Selection() {
    Play([] { impl->Selection(); });
}

std::shared_ptr<ITapticEngine> TapticEngine::Replace(std::shared_ptr<ITapticEngine> engine) {
    if (!engine) engine = std::make_shared<AndroidTapticEngine>();
    return std::exchange(impl, std::move(engine));
}

}  // namespace Tillgrove::Native
