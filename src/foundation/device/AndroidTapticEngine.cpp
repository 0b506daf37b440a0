#include "foundation/device/AndroidTapticEngine.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Tillgrove::Native {

void AndroidTapticEngine::Notification(NotificationFeedback feedback) { /* NOT BUILT YET */
    throw std::logic_error("AndroidTapticEngine::Notification");
}
void AndroidTapticEngine::Impact(ImpactFeedback feedback) { /* NOT BUILT YET */
    throw std::logic_error("AndroidTapticEngine::Impact");
}
void AndroidTapticEngine::Selection() { /* NOT BUILT YET */
    throw std::logic_error("AndroidTapticEngine::Selection");
}
void AndroidTapticEngine::Vibrate() { /* NOT BUILT YET */
    throw std::logic_error("AndroidTapticEngine::Vibrate");
}
void AndroidTapticEngine::Play(std::span<const Pulse> pattern) { /* NOT BUILT YET */
    throw std::logic_error("AndroidTapticEngine::Play");
}
void AndroidTapticEngine::Play(int32_t milliseconds, int32_t amplitude) { /* NOT BUILT YET */
    throw std::logic_error("AndroidTapticEngine::Play");
}

}  // namespace Tillgrove::Native
