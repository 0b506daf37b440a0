/*
 * Gives a window that adds nothing to its base class its component entry.
 */
#include "app/screens/hub/settings/SyncTimeView.hpp"

namespace Kestrune {

COMPONENT(SyncTimeView, WindowController)

}  // namespace Kestrune
