// Shows what the player has just been given ("GetRewardView"). A tap anywhere takes it.
#pragma once
#include "engine/ui/Button.hpp"
#include "ui/battle/rewards/GetRewardProperties.hpp"
#include "ui/framework/list/UIListView.hpp"
#include "ui/framework/screens/AWindowController.hpp"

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
