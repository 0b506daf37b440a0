// Shows the rewards of an activity's stage that was won without being played ("SweepRewardView"), and offers to do it again.
#pragma once
#include "app/screens/battle/levels/SweepRewardProperties.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Text.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/items/BattleItemInfo.hpp"

namespace Kestrune::UI {

class SweepRewardVC : public AWindowController<SweepRewardProperties> {
public:
    Button* BackButton() const override { return confirmBtn.get(); }

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void ShowRewards();
    void ShowOffer();
    void OnClickConfirmBtn();
    void OnClickContinueBtn();

    Ref<BattleItemInfo> itemCellTemplate;
    Ref<Transform> itemRoot;
    Ref<Button> confirmBtn, continueBtn;
    Ref<Text> remainCountText, costText, purchaseCountText;
    FIELDS_OF(AWindowController, itemCellTemplate, itemRoot, confirmBtn, continueBtn, remainCountText, costText, purchaseCountText)
};

}  // namespace Kestrune::UI
