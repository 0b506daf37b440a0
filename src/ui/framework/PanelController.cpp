/*
 * Registers PanelController as a component on top of ScreenController.
 */
#include "ui/framework/PanelController.hpp"

namespace Quillmere::UIFramework {

COMPONENT(PanelController, ScreenController)

}  // namespace Quillmere::UIFramework
