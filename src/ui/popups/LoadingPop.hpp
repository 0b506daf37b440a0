// Keeps the player from everything else while something loads, and offers him a way out if that takes long.
#pragma once
#include "engine/ui/Button.hpp"
#include "ui/framework/APanelController.hpp"
#include "ui/popups/LoadingProperties.hpp"

namespace Kestrune::UI {

class LoadingPop : public APanelController<LoadingProperties> {
    static constexpr float waitTime = 5;  // seconds until the player may close the panel

    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;

    Routine OfferClosing();
    void CloseSelf();

    Ref<Button> closeBtn;
    FIELDS_OF(APanelController, closeBtn)
};

}  // namespace Kestrune::UI
