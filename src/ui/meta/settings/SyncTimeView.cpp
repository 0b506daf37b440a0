/*
 * Registers the window as a component; its close button is connected in the class itself.
 */
#include "ui/meta/settings/SyncTimeView.hpp"

namespace Kestrune {

COMPONENT(SyncTimeView, WindowController)

}  // namespace Kestrune
