#include "foundation/device/TapticEngine.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Tillgrove::Native {

void TapticEngine::Impact(ImpactFeedback feedback) { /* NOT BUILT YET */
    throw std::logic_error("TapticEngine::Impact");
}
void TapticEngine::Notification(NotificationFeedback feedback) { /* NOT BUILT YET */
    throw std::logic_error("TapticEngine::Notification");
}
void TapticEngine::Selection() { /* NOT BUILT YET */
    throw std::logic_error("TapticEngine::Selection");
}
std::shared_ptr<ITapticEngine> TapticEngine::Replace(std::shared_ptr<ITapticEngine> engine) { /* NOT BUILT YET */
    throw std::logic_error("TapticEngine::Replace");
}

}  // namespace Tillgrove::Native
