/*
 * Waits for the end of the frame, then rebuilds layoutGroup if set.
 */
#include "toolkit/widgets/LayoutCorrector.hpp"

namespace Kestrune::UI {

COMPONENT(LayoutCorrector, Component)

Routine LayoutCorrector::Correct() {
    co_await EndOfFrame();
    if (layoutGroup) Layout::Rebuild(*layoutGroup);
}

}  // namespace Kestrune::UI
