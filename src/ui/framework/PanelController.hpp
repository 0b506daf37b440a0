// What all panels have in common. Any number of them is open at once, beside the windows.
#pragma once
#include "ui/framework/PanelProperties.hpp"
#include "ui/framework/ScreenController.hpp"

namespace Quillmere::UIFramework {

class PanelController : public ScreenController {
public:
    using BaseProperties = PanelProperties;

    PanelPriority Priority() const { return record().priority; }

protected:
    virtual const PanelProperties& record() const = 0;
    void TakeOver(PanelProperties&) const {}  // a panel stays where its template put it, whatever its records say
};

}  // namespace Quillmere::UIFramework
