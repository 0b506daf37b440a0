#include "foundation/device/TapTapController.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Brenvale::TapTap {

TapTapController& TapTapController::Inst() { /* NOT BUILT YET */
    throw std::logic_error("TapTapController::Inst");
}
void TapTapController::OpenTapUpdatePage() { /* NOT BUILT YET */
    throw std::logic_error("TapTapController::OpenTapUpdatePage");
}
void TapTapController::OpenTapWriteReviewPage() { /* NOT BUILT YET */
    throw std::logic_error("TapTapController::OpenTapWriteReviewPage");
}
TapTapController::TapTapController() {}  // NOT BUILT YET

}  // namespace Brenvale::TapTap
