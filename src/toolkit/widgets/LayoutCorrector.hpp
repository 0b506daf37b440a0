// Places a layout anew at the end of the frame in which it appears, for content that is filled in during that frame
// by something that layout groups don't notice.
#pragma once
#include "config/Names.hpp"
#include "engine/ui/Layout.hpp"

namespace Kestrune::UI {

class LayoutCorrector : public Component {
public:
    void OnEnable() override { StartRoutine(Correct()); }

private:
    Routine Correct();

    Ref<RectTransform> layoutGroup;
    FIELDS(layoutGroup)
};

}  // namespace Kestrune::UI
