// Lets the player take the reward of a login day, or two for a video ("ExtraRewardView").
#pragma once
#include "app/screens/battle/rewards/ExtraRewardVCProperties.hpp"
#include "engine/ui/Button.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/items/ItemInfoGroupPanel.hpp"

namespace Kestrune::UI {

class ExtraRewardVC : public AWindowController<ExtraRewardVCProperties> {
protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void CloseWindow();
    void OnGetAllBtnClick();
    void OnGetSingleBtnClick();

    Ref<Button> getAllBtn, getSingleBtn;
    Ref<ItemInfoGroupPanel> oriRewardItem, extraRewardItem;
    FIELDS_OF(AWindowController, getAllBtn, getSingleBtn, oriRewardItem, extraRewardItem)
    MESSAGES(CloseWindow)
};

}  // namespace Kestrune::UI
