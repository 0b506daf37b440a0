// The base of all panels: what lies beside the windows, as the navigation bar or the tips line do. Written like a window (see
// AWindowController.hpp), with a record derived from PanelProperties, COMPONENT(X, PanelController) and UIFrame::ShowPanel.
#pragma once
#include "ui/framework/AUIScreenController.hpp"
#include "ui/framework/PanelController.hpp"

namespace Quillmere::UIFramework {

template <class TProps = PanelProperties>
class APanelController : public AUIScreenController<TProps, PanelController> {};

}  // namespace Quillmere::UIFramework
