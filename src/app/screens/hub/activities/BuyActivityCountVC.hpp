// Offers one more entry for diamonds when today's free entries are used up.
#pragma once
#include "app/screens/hub/activities/BuyActivityCountProperties.hpp"
#include "engine/ui/Button.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

class BuyActivityCountVC : public AWindowController<BuyActivityCountProperties> {
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnDiamondPurchaseBtnClick() { Properties().buyActivityFunc(Properties().activityDef->id); }

    Ref<Button> m_DiamondPurchaseBtn;
    Ref<TextLocalization> m_RemainCountText;
    Ref<Text> m_DiamondCostText;
    FIELDS_OF(AWindowController, m_DiamondPurchaseBtn, m_RemainCountText, m_DiamondCostText)
};

}  // namespace Kestrune
