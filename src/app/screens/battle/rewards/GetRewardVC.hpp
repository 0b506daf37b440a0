// Shows what the player has just been given ("GetRewardView"). A tap anywhere takes it.
#pragma once
#include "app/screens/battle/rewards/GetRewardProperties.hpp"
#include "engine/ui/Button.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/list/UIListView.hpp"

namespace Kestrune::UI {

class GetRewardVC : public AWindowController<GetRewardProperties> {
protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void CloseWindow();

    Ref<Button> m_CloseBtn;
    Ref<UIListView> rewardListView;
    FIELDS_OF(AWindowController, m_CloseBtn, rewardListView)
};

}  // namespace Kestrune::UI
