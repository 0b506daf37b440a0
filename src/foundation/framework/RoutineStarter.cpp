#include "foundation/framework/RoutineStarter.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Tillgrove::Common {

RoutineRef RoutineStarter::StartRoutine(Routine routine) { /* NOT BUILT YET */
    throw std::logic_error("RoutineStarter::StartRoutine");
}
Component& RoutineStarter::Inst() { /* NOT BUILT YET */
    throw std::logic_error("RoutineStarter::Inst");
}

}  // namespace Tillgrove::Common
