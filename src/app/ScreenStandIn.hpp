// Takes the messages that a screen's clips send, until the screen has its code. It goes with the line in the template that names it.
#pragma once
#include "engine/scene/Component.hpp"
#include "foundation/Names.hpp"

namespace Kestrune {

class ScreenStandIn : public Component {
public:
    MESSAGES(OnWindowAnimationComplete, OnPopupAnimationEnd, ShowModuleItem, ShowAppearEffectEvent, SetAppearEffect00)

    void OnWindowAnimationComplete() {}
    void OnPopupAnimationEnd() {}
    void ShowModuleItem() {}
    void ShowAppearEffectEvent() {}
    void SetAppearEffect00(bool) {}
};

}  // namespace Kestrune
