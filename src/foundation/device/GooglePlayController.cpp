#include "foundation/device/GooglePlayController.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Brenvale::GooglePlay {

GooglePlayController& GooglePlayController::Inst() { /* NOT BUILT YET */
    throw std::logic_error("GooglePlayController::Inst");
}
void GooglePlayController::OpenGooglePlayStore() { /* NOT BUILT YET */
    throw std::logic_error("GooglePlayController::OpenGooglePlayStore");
}

}  // namespace Brenvale::GooglePlay
