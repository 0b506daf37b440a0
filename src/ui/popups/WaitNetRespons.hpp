// Lies over everything while the server is asked. Its sign only shows when the answer takes its time.
#pragma once
#include "engine/scene/SceneObject.hpp"
#include "ui/framework/APanelController.hpp"

namespace Kestrune::UI {

struct WaitNetResponsProperties : PanelProperties {};

class WaitNetRespons : public APanelController<WaitNetResponsProperties> {
    void OnPropertiesSet() override;
    void WhileHiding() override;
    Routine ShowLater();

    float delayShowTime = 0.5f;
    Ref<SceneObject> bg;
    RoutineRef showing_;
    FIELDS_OF(APanelController, delayShowTime, bg)
};

}  // namespace Kestrune::UI
