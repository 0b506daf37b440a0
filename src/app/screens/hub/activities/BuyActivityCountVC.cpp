/*
 * Shows how many more entries to an activity can be bought, and the price of one. The binder
 * supplies the player's data and the buying function but not activityDef, which must be set by
 * other means before OnPropertiesSet reads it.
 */
#include "app/screens/hub/activities/BuyActivityCountVC.hpp"

#include "app/hub/ActivityController.hpp"
#include "app/hub/GameController.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune {

COMPONENT(BuyActivityCountVC, WindowController)

SCREEN_BINDER(BuyActivityCountProperties& props) {
    props.userData = &GameController::userDataProxy();
    props.buyActivityFunc = {&ActivityController::Instance(), &ActivityController::BuyActivityCount};
}
SAMPLE_RECORD(BuyActivityCountProperties& record) { record.activityDef = &DataManager::Instance().activityConfig->activityDefDic.begin()->second; }

void BuyActivityCountVC::AddListeners() { m_DiamondPurchaseBtn->onClick.AddListener(this, &BuyActivityCountVC::OnDiamondPurchaseBtnClick); }

void BuyActivityCountVC::OnPropertiesSet() {
    const ActivityData::Def& activity = *Properties().activityDef;
    const int32_t bought = Properties().userData->ActivityRecordOrNew(activity.id).purchasedCount;
    // A limit of 3 with 1 bought leaves 2. If the limit is lower than what was already bought, the
    // count stops at 0.
    const int32_t left = std::max(0, activity.countPurchaseLimit - bought);
    m_RemainCountText->SetKeyAndParams("activity_purchase_remain_count", true, left);
    // Without a configured price, a default bundle is shown.
    const ItemBundle price = activity.countPurchaseConsume.empty() ? ItemBundle() : activity.countPurchaseConsume[0];
    PriceText::Show(*m_DiamondCostText, price, *Properties().userData);
}

}  // namespace Kestrune
