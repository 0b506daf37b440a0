#include "foundation/framework/GlobalEventDetector.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Tillgrove::Common {

COMPONENT(GlobalEventDetector, Component)

void GlobalEventDetector::AddOnUpdate(Action action, int32_t priority) { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::AddOnUpdate");
}
void GlobalEventDetector::RemoveOnUpdate(const Action& action) { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::RemoveOnUpdate");
}
void GlobalEventDetector::AddOnAppPause(Action action, int32_t priority) { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::AddOnAppPause");
}
void GlobalEventDetector::RemoveOnAppPause(const Action& action) { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::RemoveOnAppPause");
}
void GlobalEventDetector::AddOnAppResume(Action action, int32_t priority) { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::AddOnAppResume");
}
void GlobalEventDetector::RemoveOnAppResume(const Action& action) { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::RemoveOnAppResume");
}
void GlobalEventDetector::AddOnAppQuit(Action action, int32_t priority) { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::AddOnAppQuit");
}
void GlobalEventDetector::RemoveOnAppQuit(const Action& action) { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::RemoveOnAppQuit");
}
void GlobalEventDetector::AddOnUtcDayChanged(DayAction action, int32_t priority) { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::AddOnUtcDayChanged");
}
void GlobalEventDetector::RemoveOnUtcDayChanged(const DayAction& action) { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::RemoveOnUtcDayChanged");
}
void GlobalEventDetector::AddOnDayChanged(DayAction action, int32_t priority) { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::AddOnDayChanged");
}
void GlobalEventDetector::RemoveOnDayChanged(const DayAction& action) { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::RemoveOnDayChanged");
}
void GlobalEventDetector::Reset() { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::Reset");
}
void GlobalEventDetector::LateUpdate() { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::LateUpdate");
}
void GlobalEventDetector::OnAppQuit() { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::OnAppQuit");
}
void GlobalEventDetector::Init() { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::Init");
}
void GlobalEventDetector::HandleUpdate() { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::HandleUpdate");
}
void GlobalEventDetector::HandleTimeTick() { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::HandleTimeTick");
}
void GlobalEventDetector::HandleAppPauseOrResume(bool paused) { /* NOT BUILT YET */
    throw std::logic_error("GlobalEventDetector::HandleAppPauseOrResume");
}

}  // namespace Tillgrove::Common
